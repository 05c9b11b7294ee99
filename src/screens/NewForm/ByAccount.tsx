import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useStore } from 'react-redux'

import { AccountChoice } from '@app/components/filing/AccountChoice'
import { CategoryStepper } from '@app/components/filing/CategoryStepper'
import { KindCards } from '@app/components/filing/KindCards'
import { OptionList } from '@app/components/filing/OptionList'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { FormCategory, FormSummary, FormType } from '@app/services/formTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'
import { actionCreators } from '@app/store/forms/actions'
import { goToCustomProcedure } from '@app/store/forms/customProcedures'
import { FORM_SCOPES } from '@app/store/forms/formTypes'
import { findOnlyForm } from '@app/store/forms/loads'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { QVLabel, QVLoading } from '@kit'

import { toParams } from './params'

const ADDRESS_CARDS = {
  procedure: 'ProceduresAndClaimsWorkflow:newAddressProcedure',
  claim: 'ProceduresAndClaimsWorkflow:newAddressClaim',
  inquiry: 'ProceduresAndClaimsWorkflow:newAddressInquiry',
  complaint: 'ProceduresAndClaimsWorkflow:newAddressComplaint',
} as const

const STEPS = {
  kind: {
    number: 1,
    title: t('Forms:selectProcedure'),
    missing: t('Forms:selectFormCategoryError'),
  },
  account: {
    number: 2,
    title: t('CustomerSupport:accountsTitle'),
    missing: t('ProceduresAndClaimsWorkflow:accountRequired'),
  },
  form: {
    number: 3,
    title: t('Forms:procedureToFill'),
    missing: t('CustomerSupport:procedureValidation'),
  },
} as const

const INNER_STEPS = [t('CustomerSupport:categoriesTitle'), t('CustomerSupport:selectFormTitle')] as const

/** Something for an account, or one of the forms that need none. */
type Kind = 'account' | FormSummary

/** First whether it is about an account, then which one, and then what can be filed for it. */
export function ByAccount({ type }: { type: FormType }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const { categories, categoriesError, categoriesLoading, categoriesType } = useAppSelector(
    ({ forms }) => forms,
  )
  const [step, setStep] = useState<keyof typeof STEPS>('kind')
  /** There are forms that need no account, so that the first step is worth going back to. */
  const [hasKinds, setHasKinds] = useState(false)
  const [kind, setKind] = useState<Kind>()
  const [account, setAccount] = useState<Account>()
  const [category, setCategory] = useState<FormCategory>()
  const [form, setForm] = useState<FormSummary>()
  const [hasTried, setHasTried] = useState(false)

  const known = categoriesType === type ? categories : []
  const isLoading = step !== 'account' && (categoriesLoading || (known.length === 0 && !categoriesError))
  const chosenCategory = known.length === 1 ? known[0] : category
  const choice = { kind, account, form }[step]

  const goTo = (next: keyof typeof STEPS) => {
    setHasTried(false)
    setStep(next)
  }

  const open = async (chosen: FormSummary, owner?: Account) => {
    if (!chosen.custom) {
      navigation.navigate(ROUTES.UserForm, { ...toParams(chosen), accountId: owner?.id })
      return
    }
    // The app's own screens work on the current account.
    if (owner && owner.id !== currentAccount?.id)
      await dispatch(accountActions.changeCurrentAccount(owner.id))
    dispatch(goToCustomProcedure(chosen.code))
  }
  const replaceWith = useEffectEvent((only: FormSummary) => {
    const params = { ...toParams(only), accountId: account?.id }
    if (!only.custom) navigation.dispatch(StackActions.replace(ROUTES.UserForm, params))
    else {
      navigation.goBack()
      void open(only, account)
    }
  })

  /** Whoever has only one way to go doesn't choose it. */
  const decideKind = useEffectEvent(() => {
    const { categories: found, categoriesError: error } = store.getState().forms
    if (currentAccount) {
      setHasKinds(found.length > 0)
      if (found.length === 0 && !error) goTo('account')
      return
    }
    const only = findOnlyForm(found)
    if (only) replaceWith(only)
    else if (found.length === 0) navigation.goBack()
  })
  const accountId = account?.id
  useEffect(() => {
    if (step === 'account') return
    dispatch(actionCreators.cleanCategoriesForm())
    const request =
      step === 'kind'
        ? { type, scopes: [FORM_SCOPES.USER] }
        : {
            type,
            accountId,
            scopes: [FORM_SCOPES.ACCOUNT],
            openForm: (only: FormSummary) => replaceWith(only),
            screen: navigation,
          }
    void dispatch(actionCreators.getCategories(request)).then(() => {
      if (step === 'kind') decideKind()
    })
  }, [accountId, dispatch, navigation, step, type])
  useEffect(() => () => void dispatch(actionCreators.cleanCategoriesForm()), [dispatch])

  const goOn = () => {
    if (!choice) setHasTried(true)
    else if (step === 'account') {
      setCategory(undefined)
      setForm(undefined)
      goTo('form')
    } else if (step === 'form' && form) void open(form, account)
    else if (kind === 'account') goTo('account')
    else if (kind) void open(kind)
  }

  const drawKinds = () => (
    <KindCards
      accountTitle={currentAccount ? t(ADDRESS_CARDS[type]).replace(/\s+/g, ' ') : undefined}
      options={known.flatMap(({ forms = [] }) => forms)}
      selected={kind}
      onSelect={setKind}
    />
  )

  const drawAccounts = () => <AccountChoice selected={account} onSelect={setAccount} />

  const drawForms = () => (
    <CategoryStepper
      hasCategory={Boolean(chosenCategory)}
      steps={INNER_STEPS}
      onRestart={() => setCategory(undefined)}
    >
      {chosenCategory ? (
        <OptionList options={chosenCategory.forms ?? []} selected={form} onSelect={setForm} />
      ) : (
        <OptionList options={known} onSelect={setCategory} />
      )}
    </CategoryStepper>
  )

  const { missing, number, title } = STEPS[step]
  const draw = { kind: drawKinds, account: drawAccounts, form: drawForms }[step]
  return (
    <QVErrorBoundary>
      <Workflow
        hideStepCounter
        topSafeAreaDisabled
        Component={
          <QVLoading loading={isLoading} style={styles.loading}>
            {hasTried && !choice ? (
              <QVLabel colorTheme="error" style={styles.missing}>
                {missing}
              </QVLabel>
            ) : null}
            {draw()}
          </QVLoading>
        }
        currentStep={number}
        disabled={isLoading || (hasTried && !choice)}
        goToPrevStep={() => goTo(step === 'form' ? 'account' : 'kind')}
        handleGoToNextStep={goOn}
        hiddenPrev={step === 'account' && !hasKinds}
        stepsCount={3}
        tagline={t('Forms:stepTitle', { stepNumber: number })}
        title={title}
        version="V1"
      />
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  missing: { marginBottom: 12 },
})
