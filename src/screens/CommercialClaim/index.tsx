/*
 * Leads the customer through disputing a bill, one step at a time. `selectSteps` gives the list of
 * steps and `index` the current one; `drawn` renders it and `submits` handles its form. Answers
 * are copied from the forms into the claim flow in the store, from which the claim is validated
 * and created. The period has to come first, since choosing it starts the flow and loads the bill
 * that later steps use. A rejected validation replaces the whole workflow with an error message.
 */
import { useEffect, useMemo, useState } from 'react'
import { View } from 'react-native'
import { destroy, hasSubmitFailed, isInvalid, reset, submit } from 'redux-form'

import { StepForm } from '@app/components/forms/StepForm'
import { NoResults } from '@app/components/NoResults'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { useStepsContext } from '@app/components/smartBill/useStepsContext'
import { Workflow } from '@app/components/Workflow'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { CLAIMS, type ClaimType } from '@app/services/commercialClaimService'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { commercialClaimActionCreators as claimActions } from '@app/store/commercialClaim/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { QVLoading, QVModal, QVStatusMessage } from '@kit'
import { SmartBillProvider } from '@smart-bill/index'

import {
  BillingConcepts,
  ClaimTypeSelection,
  Comments,
  MeterReading,
  PAY,
  PayOrClaim,
  PeriodSelection,
} from './questions'
import {
  CLAIM_TYPE_FIELD,
  COMMENTS_FIELD,
  COMMERCIAL_CLAIM_BILLING_CONCEPTS,
  COMMERCIAL_CLAIM_COMMENTS,
  COMMERCIAL_CLAIM_CONSUMPTION_VALUES,
  COMMERCIAL_CLAIM_PAY_OR_CLAIM,
  COMMERCIAL_CLAIM_PERIOD_SELECTION,
  CONTINUE_CLAIM_FIELD,
  getClaimableLines,
  LINES_FIELD,
  PERIOD_SELECTION,
  READING_FIELD,
  selectSteps,
} from './steps'

type Values = Record<string, unknown>

/** What belongs to one bill and means nothing for another. */
const BILL_FORMS = [
  COMMERCIAL_CLAIM_PAY_OR_CLAIM,
  COMMERCIAL_CLAIM_BILLING_CONCEPTS,
  COMMERCIAL_CLAIM_CONSUMPTION_VALUES,
  COMMERCIAL_CLAIM_COMMENTS,
]

/** Disputes a bill, after it has been explained. */
export function CommercialClaim({ navigation }: ScreenProps<'CommercialClaim'>) {
  const dispatch = useAppDispatch()
  const { chart_type: chartType, client_number: clientNumber } =
    useAppSelector(({ account }) => account.currentAccount) ?? {}
  const {
    claimablePeriods,
    claimablePeriodsOf,
    newClaimFlow: flow,
  } = useAppSelector(({ commercialClaim }) => commercialClaim)
  const { billRateStagesLoading, smartBill, smartBillError, smartBillLoading } = useAppSelector(
    ({ bill }) => bill,
  )
  const [index, setIndex] = useState(0)
  const [isConfirming, setIsConfirming] = useState(false)
  const isArmed = useIsArmed(index)

  const context = useStepsContext()
  // Rebuilt when the claim type changes while `index` stays the same, so the steps up to the type
  // question must keep their places in either list.
  const steps = useMemo(() => selectSteps(chartType, flow.claimType), [chartType, flow.claimType])
  const step = steps[index]
  // A step without a form gets an empty name, which the code below takes to mean that the next
  // button moves on directly.
  const { Explanation, formName = '', id } = step
  // An invalid form blocks the button only after a failed submit. The first press therefore stays
  // possible and brings out the errors.
  const isStuck = useAppSelector((state) => isInvalid(formName)(state) && hasSubmitFailed(formName)(state))
  // The bill, its rate stages, the validation and the creation share one loading state, used by
  // both the content and the workflow's buttons.
  const isLoading = Boolean(
    smartBillLoading || billRateStagesLoading || flow.validateClaimLoading || flow.createClaimLoading,
  )
  const isConsumption = flow.claimType === CLAIMS.CONSUMPTION

  // A new visit starts with an empty flow. On leaving, the forms are destroyed too, the period's
  // included, so old answers don't come back.
  useEffect(() => {
    dispatch(claimActions.cleanNewClaimFlow())
    return () => void dispatch(destroy(COMMERCIAL_CLAIM_PERIOD_SELECTION, ...BILL_FORMS))
  }, [dispatch])
  // Stored periods count only if they were fetched for this account; after a change of account
  // they are asked for again.
  const isKnown = claimablePeriodsOf === clientNumber && claimablePeriods.length > 0
  useEffect(() => {
    if (!isKnown && clientNumber) void dispatch(claimActions.getClaimablePeriods(clientNumber))
    // Asked once for each account: an empty answer leads away from here.
    // oxlint-disable-next-line react-hooks/exhaustive-deps
  }, [clientNumber, dispatch])

  const goOn = () => setIndex((current) => current + 1)
  const goBack = () => setIndex((current) => current - 1)
  // Fetches the bill and its rate stages side by side without waiting. Also serves as the retry
  // when the explanation fails to load.
  const loadBill = (externalId: string) => {
    void dispatch(billActions.getSmartBill(externalId))
    void dispatch(billActions.getBillRateStages(externalId))
  }

  // Handlers for the steps that have a form. They run only after the form has passed its
  // validation, and each decides itself whether to move on.
  const submits: Partial<Record<typeof id, (values: Values) => void>> = {
    period: (values) => {
      const externalId = String(values[PERIOD_SELECTION])
      // Going back and confirming the same period keeps the answers and the loaded bill. Another
      // period resets the forms that belong to a bill, restarts the flow and loads again. The
      // period's own form isn't reset, as it holds the new choice.
      if (externalId !== flow.externalId) {
        for (const name of BILL_FORMS) dispatch(reset(name))
        const period = claimablePeriods.find(({ external_id }) => external_id === externalId)?.period
        dispatch(claimActions.initNewClaimFlow(period, externalId))
        loadBill(externalId)
        if (clientNumber) {
          // Told to the analytics; the explanation itself is part of this screen.
          const stay = { navigate: () => undefined }
          void dispatch(billActions.initSmartBillFlow(externalId, clientNumber, stay))
        }
      }
      goOn()
    },
    // Paying starts the payment flow and leaves `index` on this question; any other answer
    // continues the claim.
    payOrClaim: (values) => {
      if (values[CONTINUE_CLAIM_FIELD] === PAY) dispatch(paymentActions.initPaymentFlow())
      else goOn()
    },
    // `validateClaim` gets no argument, so the type is stored before it is called. Moving on
    // doesn't wait for the verdict: the next step shows as loading, and a refusal then replaces
    // the screen.
    type: (values) => {
      dispatch(claimActions.updateNewClaimFlow({ claimType: values[CLAIM_TYPE_FIELD] as ClaimType }))
      void dispatch(claimActions.validateClaim())
      goOn()
    },
    // The form holds places, not lines: with lines A, B and C, a choice of [0, 2] claims A and C.
    // `BillingConcepts` numbers the same `getClaimableLines` result, so both must see the same
    // bill and order.
    concepts: (values) => {
      const lines = getClaimableLines(smartBill)
      const chosen = new Set(values[LINES_FIELD] as number[])
      dispatch(
        claimActions.updateNewClaimFlow({ claimedLines: lines.filter((_, place) => chosen.has(place)) }),
      )
      goOn()
    },
    reading: (values) => {
      const inputValues = { [READING_FIELD]: values[READING_FIELD] }
      dispatch(claimActions.updateNewClaimFlow({ inputValues }))
      goOn()
    },
    // The last question doesn't move on by itself: it stores the comments and opens the
    // confirmation. An untouched field isn't a string and is stored as undefined.
    comments: (values) => {
      const comments = values[COMMENTS_FIELD]
      dispatch(
        claimActions.updateNewClaimFlow({ comments: typeof comments === 'string' ? comments : undefined }),
      )
      setIsConfirming(true)
    },
  }

  // Functions rather than elements, so only the current step is built. Each step id needs an entry
  // here, while `submits` covers only those with a form.
  const drawn = {
    period: () =>
      clientNumber ? (
        <QVLoading loading={claimablePeriods.length === 0}>
          <PeriodSelection periods={claimablePeriods} />
        </QVLoading>
      ) : (
        <NoResults message={t('CommercialClaim:noClaimablePeriods')} />
      ),
    explanation: () => (
      <NoResultsWrapper
        error={smartBillError}
        message={t('SmartBillNewExperience:getSmartBillFailure')}
        onRefresh={() => loadBill(flow.externalId ?? '')}
      >
        {Explanation ? (
          <SmartBillProvider context={context}>
            <Explanation bill={smartBill} />
          </SmartBillProvider>
        ) : null}
      </NoResultsWrapper>
    ),
    payOrClaim: () => <PayOrClaim />,
    type: () => <ClaimTypeSelection />,
    concepts: () => <BillingConcepts bill={smartBill} />,
    reading: () => <MeterReading />,
    comments: () => <Comments />,
    result: () => (
      <QVStatusMessage
        colorTheme="success"
        description={flow.claimInfo?.message}
        icon="IconCheck"
        primaryAction={navigation.goBack}
        primaryActionText={t('App:ok')}
        showBanner={false}
        style={{ container: { flex: 1, justifyContent: 'center' } }}
        title={t('FormSuccess:claimDone')}
      />
    ),
  }

  // Compared with `false` strictly, so a flow that hasn't been validated yet goes on as usual.
  if (flow.validClaim === false) {
    return (
      <QVStatusMessage
        colorTheme="error"
        description={flow.invalidClaimMsg ?? t('CommercialClaim:claimErrorSubtitle')}
        icon="IconX"
        primaryAction={navigation.goBack}
        primaryActionText={t('CommercialClaim:claimErrorGoBackText')}
        showBanner={false}
        style={{ container: { flex: 1, justifyContent: 'center', padding: 16 } }}
        title={t('CommercialClaim:claimErrorTitle')}
      />
    )
  }

  const content = (
    <QVLoading loading={isLoading} style={{ flex: 1 }}>
      {drawn[id]()}
    </QVLoading>
  )
  // The `key` remounts the content at each step, so no component state carries over. Steps count
  // from 0 here and from 1 in the workflow. With a form, the next button only dispatches its
  // submit, and the handler in `submits` does the rest.
  return (
    <QVErrorBoundary>
      <Workflow
        Component={
          <View key={index} style={{ flex: 1 }}>
            {formName ? (
              <StepForm form={formName} onSubmit={submits[id]}>
                {content}
              </StepForm>
            ) : (
              content
            )}
          </View>
        }
        currentStep={index + 1}
        disabled={!clientNumber || isStuck || !isArmed || (id === 'explanation' && Boolean(smartBillError))}
        finalStep={id === 'result'}
        goToPrevStep={goBack}
        handleGoToNextStep={() => (formName ? dispatch(submit(formName)) : goOn())}
        loading={isLoading}
        nextLabel={id === 'comments' ? t('Forms:send') : undefined}
        stepsCount={steps.length}
        subtitle={step.subtitle}
        title={step.title}
        topbar={{ goBack: navigation.goBack, title: t('App:CommercialClaim') }}
        useMarkdown={Explanation !== undefined}
        version="V1"
      />
      <QVModal
        hideCloseButton
        acceptButton={{
          text: t('Base:confirm'),
          // Closes the question before sending. `goOn` is handed to `createClaim` as a callback,
          // so the step to the result is not taken here.
          onPress: () => {
            setIsConfirming(false)
            void dispatch(claimActions.createClaim(goOn))
          },
        }}
        cancelButton={{ onPress: () => setIsConfirming(false) }}
        subtitle={t(
          isConsumption
            ? 'CommercialClaim:startClaimConfirmationConsumptionContent'
            : 'CommercialClaim:startClaimConfirmationBillingContent',
        )}
        title={t(
          isConsumption
            ? 'CommercialClaim:startClaimConfirmationConsumptionTitle'
            : 'CommercialClaim:startClaimConfirmationBillingTitle',
        )}
        visible={isConfirming}
        onRequestClose={() => setIsConfirming(false)}
      />
    </QVErrorBoundary>
  )
}
