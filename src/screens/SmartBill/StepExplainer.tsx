/** Walks the customer through a bill, one page for each thing that there is to understand. */
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef } from 'react'

import { useConditions } from '@app/components/hooks/useConditions'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { stepsByCharType } from '@app/components/smartBill/steps'
import { useExplainedBill } from '@app/components/smartBill/useExplainedBill'
import { useStepsContext } from '@app/components/smartBill/useStepsContext'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { SMART_BILL_ABANDONED_FLOW, SMART_BILL_FINISHED_FLOW } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { FailureContext } from '@app/store/requests'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { isEmpty } from '@common/collections'
import { QVLoading } from '@kit'
import { SmartBillProvider } from '@smart-bill/index'

import { askForLastBill } from './askForLastBill'
import { DownloadBillButton } from './DownloadBillButton'

const { showDownloadBill } = UtilityConfiguration.lastBill.parameters.smartBill

/** Offers the survey about the explanation when the customer leaves it, however that happens. */
function useSurveyOnLeaving(isLastStep: boolean) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector(({ account }) => account.currentAccount?.id)
  // useRef takes its initial value on the first render only, so the survey stays tied to the
  // account that the screen was opened with, even if the current account changes meanwhile.
  const opened = useRef({ accountId, hasFinished: false })
  // The flag is set and never cleared: a customer who reaches the last step and then goes back
  // still counts as having finished.
  useEffect(() => {
    if (isLastStep) opened.current.hasFinished = true
  }, [isLastStep])
  // The work is in the cleanup, which runs on unmounting because dispatch stays the same. Adding
  // isLastStep to the dependencies would send a survey in the middle of the visit. The visit is
  // the same object that the effect above changes, so the cleanup sees the latest flag.
  useEffect(() => {
    const visit = opened.current
    return () => {
      const name = visit.hasFinished ? SMART_BILL_FINISHED_FLOW : SMART_BILL_ABANDONED_FLOW
      void dispatch(surveyActions.showSurvey({ surveyData: { name }, accountId: visit.accountId }))
    }
  }, [dispatch])
}

export function StepExplainer({ navigation }: ScreenProps<'SmartBill'>) {
  const dispatch = useAppDispatch()
  const { bill: explained, clientNumber, currentStep, externalId, isOfAccount } = useExplainedBill()
  const chartType = useAppSelector(({ account }) => account.currentAccount?.chart_type)
  const bill = useAppSelector((state) => state.bill.smartBill)
  const context = useStepsContext()
  // Covers both requests made below. An empty bill counts as loading too, which bridges the time
  // before the first request has marked itself as started.
  const isLoading = useAppSelector(
    (state) =>
      state.bill.smartBillLoading || state.bill.billRateStagesLoading || isEmpty(state.bill.smartBill),
  )

  const [disabling] = useConditions(UtilityConfiguration.temporalyDisabled)
  // When no condition applies there is no entry, and nothing is taken as disabled.
  const temporalyDisabled = disabling?.enabled ?? false
  const steps = useMemo(() => stepsByCharType(chartType, temporalyDisabled), [chartType, temporalyDisabled])
  // Steps are counted from 1 and the array from 0, so step 1 is steps[0]. If the list is empty or
  // the number is past its end, step is undefined; the page then shows NoResults and its button
  // offers to finish.
  const step = steps[currentStep - 1]
  const isLastStep = currentStep === steps.length
  useSurveyOnLeaving(isLastStep)

  // As an effect event it reads the latest navigation, dispatch and isOfAccount without making
  // them reasons to load again. Only a new client number or bill id does that. Without a bill id
  // it asks for the last bill and stops; once that gives an id, the effect below runs again and
  // takes the longer path.
  const load = useEffectEvent(() => {
    if (!clientNumber) return
    if (!externalId) {
      void dispatch(askForLastBill(clientNumber))
      return
    }
    // Opened without naming a bill, the explanation is about the last one.
    if (!isOfAccount) void dispatch(billActions.initSmartBillFlow(externalId, clientNumber, navigation))
    // Two requests can fail, but only the first one finds the customer still here.
    const onFailure = ({ navigation: back }: Pick<FailureContext, 'navigation'>) => back.goBack()
    // Neither request waits for the other. The bill fills the steps and the rate stages go with
    // it, and the page counts as loading until both are done.
    void dispatch(billActions.getSmartBill(externalId, { onFailure }))
    void dispatch(billActions.getBillRateStages(externalId, { onFailure }))
  })
  // Asked for before anything is drawn: the store still holds the bill that was looked at before.
  useLayoutEffect(() => load(), [clientNumber, externalId])

  // Since currentStep counts from 1, using it as an index gives the following step: on step 1 it
  // reads steps[1], the second one. On the last step there is nothing there, and the customer goes
  // to the dashboard. The action gets the current number along with the id of the step to come.
  const goToNextStep = () => {
    const next = steps[currentStep]
    if (next) dispatch(billActions.smartBillGoToNextStep(currentStep, next.id))
    else goToDashboardWithCleanStack(navigation)
  }

  return (
    <QVErrorBoundary>
      <SmartBillProvider context={context}>
        <Workflow
          topSafeAreaDisabled
          useMarkdown
          Component={
            <QVLoading loading={isLoading} style={{ flex: 1 }}>
              {step ? <step.Component bill={bill} temporalyDisabled={temporalyDisabled} /> : <NoResults />}
            </QVLoading>
          }
          confirmationStep={isLastStep}
          currentStep={currentStep}
          disabled={isLoading}
          goToPrevStep={() => dispatch(billActions.smartBillGoToPrevStep(currentStep))}
          handleGoToNextStep={goToNextStep}
          nextLabel={isLastStep || !step ? t('App:finish') : undefined}
          stepsCount={steps.length}
          subtitle={step?.subtitle}
          tagline={step && t('AccountAssociation:workflowStep', { stepNumber: currentStep })}
          title={step?.title}
          topbar={{
            action: showDownloadBill && !isLoading && explained && <DownloadBillButton bill={explained} />,
            goBack: navigation.goBack,
            title: t('App:SmartBill'),
          }}
          version="V1"
        />
      </SmartBillProvider>
    </QVErrorBoundary>
  )
}
