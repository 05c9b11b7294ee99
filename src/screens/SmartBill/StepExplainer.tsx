/** Walks the customer through a bill, one page for each thing that there is to understand. */
import { useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef } from 'react'

import { useConditions } from '@app/components/hooks/useConditions'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { stepsByCharType } from '@app/components/smartBill/steps'
import { useStepsContext } from '@app/components/smartBill/useStepsContext'
import { Workflow } from '@app/components/Workflow'
import { UtilityConfiguration } from '@app/config'
import { SMART_BILL_ABANDONED_FLOW, SMART_BILL_FINISHED_FLOW } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { leaveScreen } from '@app/store/askingScreen'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { isEmpty } from '@common/collections'
import { QVLoading } from '@kit'
import { SmartBillProvider } from '@smart-bill/index'

import { DownloadBillButton } from './DownloadBillButton'
import { askForLastBill, useExplainedBill } from './useExplainedBill'

/** Offers the survey about the explanation when the customer leaves it, however that happens. */
function useSurveyOnLeaving(isLastStep: boolean) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector(({ account }) => account.currentAccount?.id)
  const opened = useRef({ accountId, hasFinished: false })
  useEffect(() => {
    if (isLastStep) opened.current.hasFinished = true
  }, [isLastStep])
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
  const { clientNumber, currentStep, externalId, isOfAccount, lastBill } = useExplainedBill()
  const chartType = useAppSelector(({ account }) => account.currentAccount?.chart_type)
  const bill = useAppSelector((state) => state.bill.smartBill)
  const context = useStepsContext()
  const isLoading = useAppSelector(
    (state) =>
      state.bill.smartBillLoading || state.bill.billRateStagesLoading || isEmpty(state.bill.smartBill),
  )

  const [disabling] = useConditions(UtilityConfiguration.temporalyDisabled)
  const temporalyDisabled = disabling?.enabled ?? false
  const steps = useMemo(() => stepsByCharType(chartType, temporalyDisabled), [chartType, temporalyDisabled])
  const step = steps[currentStep - 1]
  const isLastStep = currentStep === steps.length
  useSurveyOnLeaving(isLastStep)

  // Two requests can fail, and the customer may have left by then: that must not close the screen below.
  const leave = () => leaveScreen(navigation)

  const load = useEffectEvent(() => {
    if (!externalId || !clientNumber) {
      void dispatch(askForLastBill(clientNumber, navigation))
      return
    }
    // Opened without naming a bill, the explanation is about the last one.
    if (!isOfAccount) void dispatch(billActions.initSmartBillFlow(externalId, clientNumber, navigation))
    void dispatch(billActions.getSmartBill(externalId, { failureCallback: leave }))
    void dispatch(billActions.getBillRateStages(externalId, { failureCallback: leave }))
  })
  // Asked for before anything is drawn: the store still holds the bill that was looked at before.
  useLayoutEffect(() => load(), [externalId])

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
          topbar={{ goBack: leave, title: t('App:SmartBill') }}
          version="V1"
        />
        {UtilityConfiguration.lastBill.parameters.smartBill.showDownloadBill && !isLoading && lastBill ? (
          <DownloadBillButton bill={lastBill} />
        ) : null}
      </SmartBillProvider>
    </QVErrorBoundary>
  )
}
