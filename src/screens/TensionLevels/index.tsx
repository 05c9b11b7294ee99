/*
 * Leads the customer through the steps of a claim and sends them as one form. The chosen reason
 * decides the list of steps, and index points into it; one position past the end is the summary.
 * Each step is its own redux-form form: the next button submits it from outside, and its onSubmit
 * moves on, or sends when it is the last. The answers stay in the store, where send collects them,
 * so a retry from the summary needs no new input.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { useStore } from 'react-redux'
import {
  destroy,
  formValueSelector,
  getFormValues,
  hasSubmitFailed,
  isInvalid,
  reset,
  submit,
} from 'redux-form'

import { DamagedAppliancesField } from '@app/components/damagedAppliances'
import { StepForm } from '@app/components/forms/StepForm'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import { useSending } from '@app/components/serverForm/useSending'
import { Workflow } from '@app/components/Workflow'
import { DAMAGE_APPLIANCES_SELECTIONS_FORM, SELECT_REASON_CLAIM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as formsActions } from '@app/store/forms/actions'
import { CLAIM_TYPE } from '@app/store/forms/formTypes'
import type { LoadedForm } from '@app/store/forms/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { fieldName } from '@forms/values'
import { QVModal } from '@kit'

import { APPLIANCE_FIELDS, APPLIANCES_KEY, REASON_KEY } from './fields'
import { CLAIM_FORMS, getSteps, getTopbarTitle, TENSION_LEVELS_FORM_ID } from './steps'
import { type Outcome, Summary } from './Summary'

const selectReason = formValueSelector(SELECT_REASON_CLAIM)
/**
 * Must match the key of a field in APPLIANCE_FIELDS.
 */
const CARD_ROWS = ['tipo_electrodomestico']

/** A claim about the quality of the supply: voltage, outages, and what they damaged. */
export function TensionLevels({ navigation }: ScreenProps<'TensionLevels'>) {
  const dispatch = useAppDispatch()
  // Gives send the state at the moment it runs. Selecting the values of the forms instead would
  // render the screen again with each keystroke.
  const store = useStore<RootState>()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { isSending: loading, send: file } = useSending()
  const reason: unknown = useAppSelector((state) => selectReason(state, fieldName({ id: REASON_KEY })))
  // Counts from 0, while the Workflow below is given index + 1.
  const [index, setIndex] = useState(0)
  const [outcome, setOutcome] = useState<Outcome>()
  /** What the customer is asked to confirm, because it loses what was filled in. */
  const [exit, setExit] = useState<() => void>()

  const steps = getSteps(reason)
  // Undefined once index reaches the length: with 4 steps, index 4 has no step, and the summary is
  // drawn.
  const step = steps.at(index)
  const isFirst = index === 0
  // The first step is never the last, even when the list holds just one. Otherwise submitting the
  // reason alone would send the claim.
  const isLast = !isFirst && index === steps.length - 1
  // The summary has no form, but the hooks below still run and need a string.
  const formName = step?.formName ?? ''
  // Being invalid isn't enough to block the button. The first press has to go through so that the
  // errors appear; after that failed attempt it stays disabled until the form is valid.
  const isStuck = useAppSelector((state) => isInvalid(formName)(state) && hasSubmitFailed(formName)(state))
  const isArmed = useIsArmed(index)

  // Another reason may lead to other steps, and answers given for the old one must not be sent
  // with the new. It also runs on mount.
  useEffect(() => {
    for (const name of CLAIM_FORMS) dispatch(reset(name))
  }, [dispatch, reason])
  // The empty run returns a cleanup, so the forms are removed from the store only when the screen
  // unmounts. Opening it again then starts without the old answers.
  useEffect(() => () => void dispatch(destroy(SELECT_REASON_CLAIM, ...CLAIM_FORMS)), [dispatch])

  // Called by the last step and by the summary's retry. It reads everything again each time and
  // changes no form, so a failed claim can be repeated as it was.
  const send = () => {
    const state = store.getState()
    // getFormValues gives undefined for a form without values, which Object.assign skips: { a: 1
    // }, undefined and { b: 2 } become { a: 1, b: 2 }. For a repeated key the later step wins.
    const values = Object.assign({}, ...steps.map((one) => getFormValues(one.formName)(state)))
    const fields = steps.flatMap((one) => one.fields)
    // As a claim it is looked for in the list of claims before it is sent again.
    const form: LoadedForm = { id: TENSION_LEVELS_FORM_ID, name: '', type: CLAIM_TYPE, fields }
    file(
      formsActions.createForm(accountId, form.id, values, form, undefined, undefined, {
        preventDialog: true,
        statusMessageSuccessCallback: (answer) => setOutcome({ status: 'success', ...answer }),
        statusMessageFailureCallback: (answer) => setOutcome({ status: 'failure', ...answer }),
      }),
    )
  }
  // Runs when a step's form has been submitted without errors. On the last of 4 steps, index 3, it
  // starts sending and moves to index 4 without waiting, so the summary shows the loading and then
  // the outcome.
  const goOn = () => {
    if (isLast) send()
    setIndex(index + 1)
  }
  const goBack = () => setIndex(index - 1)

  // Ignored while sending. The first step and the summary leave at once; in between, the customer
  // is asked first. The extra arrow around navigation.goBack is needed because React calls a
  // function given to a state setter and stores its result.
  const leave = () => {
    if (loading) return
    if (isFirst || !step) navigation.goBack()
    else setExit(() => navigation.goBack)
  }
  const closeExit = () => setExit(undefined)
  // Shared by leaving the screen and stepping back from a step that asks first; exit holds
  // whichever was chosen. The claim's forms are reset before it runs, and clearing exit closes the
  // modal.
  const confirmExit = () => {
    for (const name of CLAIM_FORMS) dispatch(reset(name))
    exit?.()
    closeExit()
  }

  // The form name as key gives each step a fresh StepForm instead of reusing the previous one. The
  // step count adds one for the summary and stays undefined until a reason is chosen, since the
  // path isn't known before then.
  return (
    <QVErrorBoundary>
      <Workflow
        Component={
          step ? (
            <StepForm key={formName} form={formName} validate={step.validate} onSubmit={goOn}>
              <View style={{ flex: 1 }}>
                {formName === DAMAGE_APPLIANCES_SELECTIONS_FORM ? (
                  <DamagedAppliancesField
                    inputFormFields={APPLIANCE_FIELDS}
                    name={fieldName({ id: APPLIANCES_KEY })}
                    rows={CARD_ROWS}
                  />
                ) : (
                  <ServerFields fields={step.fields} />
                )}
              </View>
            </StepForm>
          ) : (
            <Summary loading={loading} outcome={outcome} onLeave={navigation.goBack} onRetry={send} />
          )
        }
        confirmationStep={isLast}
        currentStep={index + 1}
        disabled={isStuck || !isArmed}
        finalStep={!step}
        goToPrevStep={step?.withCheckGoBack ? () => setExit(() => goBack) : goBack}
        handleGoToNextStep={() => dispatch(submit(formName))}
        loading={loading}
        nextLabel={isLast ? t('Forms:send') : undefined}
        stepsCount={reason ? steps.length + 1 : undefined}
        title={step?.title}
        topbar={{ goBack: leave, title: getTopbarTitle(reason, isFirst) }}
        version="V1"
      />
      <QVModal
        hideCloseButton
        acceptButton={{ colorTheme: 'error', text: t('TensionLevels:confirm'), onPress: confirmExit }}
        cancelButton={{ onPress: closeExit }}
        subtitle={t('TensionLevels:exitSubtitle')}
        title={t('TensionLevels:exitTitle')}
        visible={exit !== undefined}
        onRequestClose={closeExit}
      />
    </QVErrorBoundary>
  )
}
