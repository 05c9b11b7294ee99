import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useStore } from 'react-redux'

import { filterAccountsBySearchString } from '@app/components/accounts/search'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { AccountItem } from '@app/screens/AccountSelectionList/AccountItem'
import type { FormCategory, FormSummary, FormType } from '@app/services/formTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'
import { actionCreators } from '@app/store/forms/actions'
import { goToCustomProcedure } from '@app/store/forms/customProcedures'
import { FORM_SCOPES } from '@app/store/forms/formTypes'
import { findOnlyForm } from '@app/store/forms/loads'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { QVLabel, QVLoading, QVSearchField, Surface } from '@kit'
import { QVSelectableCard } from '@kit/QVSelectableCard'
import { QVStepFeedback } from '@kit/QVStepFeedback'

import { OptionList } from './OptionList'
import { toParams } from './params'

const IDS = TEST_IDS.CustomerSupport.createForm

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

const INNER_STEPS = [
  { step: 'Categories', stepDescription: t('CustomerSupport:categoriesTitle') },
  { step: 'Forms', stepDescription: t('CustomerSupport:selectFormTitle') },
]

/** Something for an account, or one of the forms that need none. */
type Kind = 'account' | FormSummary

/** First whether it is about an account, then which one, and then what can be filed for it. */
export function ByAccount({ type }: { type: FormType }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const store = useStore<RootState>()
  const { accounts, currentAccount } = useAppSelector((state) => state.account)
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
  const [search, setSearch] = useState('')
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
    <View accessibilityRole="radiogroup" style={styles.options}>
      {currentAccount ? (
        <QVSelectableCard
          dataTestId={`${IDS.procedureTypeSelection.cardOption}accountForms`}
          Icon={{ name: 'IconFilePlus' }}
          selected={kind === 'account'}
          titleText={t(ADDRESS_CARDS[type]).replace(/\s+/g, ' ')}
          onPress={() => setKind('account')}
        />
      ) : null}
      {known
        .flatMap(({ forms = [] }) => forms)
        .map((option) => (
          <QVSelectableCard
            key={option.id}
            dataTestId={`${IDS.procedureTypeSelection.cardOption}${option.id}`}
            Icon={{ name: 'IconFileArrowRight' }}
            selected={kind === option}
            titleText={option.name}
            onPress={() => setKind(option)}
          />
        ))}
    </View>
  )

  const drawAccounts = () => (
    <View style={styles.options}>
      <QVSearchField
        dataTestId={IDS.addressAccountSelection.searchField}
        placeholder={t('AccountSelectionList:search')}
        value={search}
        variant="gray"
        onChange={setSearch}
      />
      <Surface elevation={1} style={styles.accounts}>
        {filterAccountsBySearchString(accounts, search).map((option) => (
          <AccountItem
            key={option.id}
            account={option}
            active={option.id === account?.id}
            onPress={setAccount}
          />
        ))}
      </Surface>
    </View>
  )

  const drawForms = () => (
    <View style={styles.options}>
      <QVStepFeedback
        hideStepNumber
        labelsCentered
        currentStep={chosenCategory ? 1 : 0}
        disableTriangle={UtilityConfiguration.QVStepFeedback.disableTriangle}
        steps={INNER_STEPS}
        onStepPress={() => setCategory(undefined)}
      />
      {chosenCategory ? (
        <OptionList options={chosenCategory.forms ?? []} selected={form} onSelect={setForm} />
      ) : (
        <OptionList options={known} onSelect={setCategory} />
      )}
    </View>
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
  options: { gap: 16 },
  accounts: { borderRadius: 8, overflow: 'hidden' },
})
