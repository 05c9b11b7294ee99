import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'

import { AccountChoice } from '@app/components/filing/AccountChoice'
import { CategoryStepper } from '@app/components/filing/CategoryStepper'
import { KindCards } from '@app/components/filing/KindCards'
import { OptionList } from '@app/components/filing/OptionList'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Workflow } from '@app/components/Workflow'
import { t, translate } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { UserFormParams } from '@app/screens/UserForm/params'
import type { CaseCategory, CaseConfigSummary, CaseType } from '@app/services/casesService'
import type { Account } from '@app/store/account/types'
import { actionCreators } from '@app/store/cases/actions'
import { isWorkflowForm } from '@app/store/forms/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLabel, QVLoading } from '@kit'

const ADDRESS_CARDS = {
  procedure: 'CasesProceduresAndClaimsWorkflow:newAddressProcedure',
  claim: 'CasesProceduresAndClaimsWorkflow:newAddressClaim',
} as const

const STEPS = {
  kind: { number: 1, title: t('Forms:selectProcedure'), missing: t('CasesForms:selectFormCategoryError') },
  account: {
    number: 2,
    title: t('CustomerSupportCases:accountsTitle'),
    missing: t('CasesProceduresAndClaimsWorkflow:accountRequired'),
  },
  config: {
    number: 3,
    title: t('Forms:procedureToFill'),
    missing: t('CustomerSupportCases:procedureValidation'),
  },
} as const

const INNER_STEPS = [
  t('CustomerSupportCases:categoriesTitle'),
  t('CustomerSupportCases:selectFormTitle'),
] as const

/** What to begin at once, or for one of several accounts; then the account, and then what to begin for it. */
export function ByAccount({ type }: { type: CaseType }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const { caseCategories: categories, caseCategoriesError: error } = useAppSelector(({ cases }) => cases)
  const [step, setStep] = useState<keyof typeof STEPS>('kind')
  const [isKindOffered, setIsKindOffered] = useState(false)
  const [kind, setKind] = useState<'account' | CaseConfigSummary>()
  const [account, setAccount] = useState<Account>()
  const [category, setCategory] = useState<CaseCategory>()
  const [config, setConfig] = useState<CaseConfigSummary>()
  const [hasTried, setHasTried] = useState(false)

  const choice = { kind, account, config }[step]
  const isLoading = step !== 'account' && !categories && !error
  const chosenCategory = categories?.length === 1 ? categories[0] : category

  const goTo = (next: keyof typeof STEPS) => {
    setHasTried(false)
    setStep(next)
  }
  const toParams = ({ id, name, user_case_config }: CaseConfigSummary, code?: string): UserFormParams => ({
    formId: id,
    formCode: code,
    formType: type,
    title: name,
    userForm: user_case_config,
    accountId: account?.id,
  })

  /** Whoever has only one way to go doesn't choose it. */
  const decideKind = useEffectEvent((found?: CaseCategory[]) => {
    setIsKindOffered(Boolean(found?.length))
    if (currentAccount) {
      if (!found?.length) goTo('account')
      return
    }
    if (!found) return
    const [only, ...others] = found.flatMap(({ case_configs = [] }) => case_configs)
    if (!only) {
      dispatch(snackbar.displayInfo(translate(`CustomerSupportCases:${type}sNotFound`)))
      navigation.goBack()
    } else if (others.length === 0) {
      navigation.dispatch(StackActions.replace(ROUTES.UserForm, toParams(only, only.code)))
    }
  })
  const accountId = currentAccount?.id
  useEffect(() => {
    if (step === 'account') return undefined
    let isCurrent = true
    // With an account there is a way on, whatever the answer.
    const screen = step === 'kind' && accountId === undefined ? navigation : undefined
    void dispatch(actionCreators.getCaseCategories({ accountId, screen, type })).then((found) => {
      if (isCurrent && step === 'kind') decideKind(found)
    })
    return () => {
      isCurrent = false
      dispatch(actionCreators.cleanCaseCategories())
    }
  }, [accountId, dispatch, navigation, step, type])

  const goOn = () => {
    if (!choice) setHasTried(true)
    else if (step === 'account') {
      setCategory(undefined)
      setConfig(undefined)
      goTo('config')
    } else if (step === 'config' && config) {
      const code = isWorkflowForm(config.code, type) ? config.code : undefined
      navigation.navigate(ROUTES.UserForm, toParams(config, code))
    } else if (kind === 'account') goTo('account')
    else if (kind) navigation.navigate(ROUTES.UserForm, toParams(kind, kind.code))
  }

  const drawKinds = () => (
    <KindCards
      accountTitle={currentAccount ? t(ADDRESS_CARDS[type]) : undefined}
      options={(categories ?? []).flatMap(({ case_configs = [] }) => case_configs)}
      selected={kind}
      onSelect={setKind}
    />
  )

  const drawAccounts = () => <AccountChoice selected={account} onSelect={setAccount} />

  const drawConfigs = () => (
    <CategoryStepper
      hasCategory={Boolean(chosenCategory)}
      steps={INNER_STEPS}
      onRestart={() => {
        setCategory(undefined)
        setConfig(undefined)
      }}
    >
      {chosenCategory ? (
        <OptionList options={chosenCategory.case_configs ?? []} selected={config} onSelect={setConfig} />
      ) : (
        <OptionList options={categories ?? []} onSelect={setCategory} />
      )}
    </CategoryStepper>
  )

  const { missing, number, title } = STEPS[step]
  const draw = { kind: drawKinds, account: drawAccounts, config: drawConfigs }[step]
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
            {step === 'config' && error ? (
              <NoResults
                message={error}
                style={styles.failed}
                onRefresh={() => dispatch(actionCreators.getCaseCategories({ accountId, type }))}
              />
            ) : (
              draw()
            )}
          </QVLoading>
        }
        currentStep={number}
        disabled={isLoading || (hasTried && !choice)}
        goToPrevStep={() => goTo(step === 'config' ? 'account' : 'kind')}
        handleGoToNextStep={goOn}
        hiddenPrev={step === 'account' && !isKindOffered}
        stepsCount={3}
        subtitle={step === 'config' && account?.address}
        title={title}
        version="V1"
      />
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  failed: { backgroundColor: 'transparent' },
  missing: { marginBottom: 12 },
})
