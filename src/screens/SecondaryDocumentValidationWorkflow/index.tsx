/** Proves the customer's identity, once, by a number that only stands on the identity card. */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { submit } from 'redux-form'

import { StepForm } from '@app/components/forms/StepForm'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { statusHeader } from '@app/components/StatusBanner'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { benefitActions } from '@app/store/order/benefits'
import type { ErrorValue } from '@common/errors'
import { QVLabel, QVModal, QVWorkflowContainer } from '@kit'

import { FIELDS, ValidationForm, ValidationOutcome, ValidationSummary } from './steps'

declare module '@app/navigation/params' {
  interface RouteParams {
    /**
     * The route may be opened without params at all, hence the optional chaining wherever they are
     * read.
     */
    SecondaryDocumentValidationWorkflow:
      | {
          /** Goes on after the validation; without it the home screen follows. */
          onSuccess?: () => void
          /** Leaves without it. */
          onFailure?: () => void
          hideArrow?: boolean
        }
      | undefined
  }
}

const ids = TEST_IDS.SecondaryDocumentValidationWorkflow
const FORM = 'VALIDATION_FORM'

const { orders, secondaryDocumentValidationWorkflow } = UtilityConfiguration
const { steps: switches } = secondaryDocumentValidationWorkflow.parameters
/**
 * The filter keeps the order and runs once, when the module loads. With the summary switched off
 * the list is the form and the outcome, so index 0 is the form: compare steps by name, never by
 * index.
 */
const STEPS = (['VALIDATION_SUMMARY', FORM, 'VALIDATION_OUTCOME'] as const).filter(
  (step) => switches[step].enabled,
)

/**
 * Looks at the first error alone, and only a literal true counts as blocked. An empty list of
 * errors gives undefined and so false.
 */
const isBlocked = ({ errors: [first] }: ErrorValue) =>
  typeof first?.meta === 'object' && first.meta.temporarily_blocked === true

export function SecondaryDocumentValidationWorkflow({
  navigation,
  route,
}: ScreenProps<'SecondaryDocumentValidationWorkflow'>) {
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.auth.currentUser)
  const loading = useAppSelector((state) => state.order.validateDocumentNumberLoading)
  const error = useAppSelector((state) => state.order.validateDocumentNumberError)
  // A place in STEPS, not a fixed step number.
  const [index, setIndex] = useState(0)
  // Kept apart from the stored error, because other failures set that too and must not open the
  // blocking modal.
  const [showsBlocking, setShowsBlocking] = useState(false)
  // Tied to the index, as Next stands in the same place on every step and is disabled until the
  // current one is armed.
  const isArmed = useIsArmed(index)
  // Undefined when the configuration switches off every step; the container then gets no Next
  // button, but still the one to abandon.
  const step = STEPS[index]

  // The Orders route is handed along only if orders are switched on; otherwise the dashboard is
  // opened without a further target.
  const goHome = () =>
    goToDashboardWithCleanStack(navigation, orders.enabled ? { name: ROUTES.Orders } : undefined)
  // A given onFailure replaces the way home and isn't followed by it, so the caller has to
  // navigate itself. The same holds for onSuccess in finish.
  const abandon = route.params?.onFailure ?? goHome
  const finish = () => (route.params?.onSuccess ?? goHome)()
  // With three steps, index 1 moves on to 2, while at index 2 the test 3 < 3 fails and the
  // workflow finishes. If the outcome step is switched off, a passed validation finishes straight
  // from the form.
  const goToNextStep = () => {
    if (index + 1 < STEPS.length) setIndex(index + 1)
    else finish()
  }

  // Receives the form's values, but sends only the secondary number; the document number is there
  // for the customer to see.
  const validate = (values: Record<string, unknown>) => {
    const attributes = { numero_tramite: values[FIELDS.SECONDARY_DOCUMENT_NUMBER] }
    void dispatch(
      benefitActions.validateDocumentNumber(
        { custom_attributes: attributes },
        {
          formName: FORM,
          hideSnackbar: true,
          // The failure is taken from the argument, because the error selected above belongs to
          // the render in which the request was sent.
          onAnswer: ({ error: failure }) => {
            // A failure that doesn't block sets this to false, which leaves the customer on the
            // form to try again.
            if (failure) setShowsBlocking(isBlocked(failure))
            // Whoever sent the customer here asks the user's record whether it is still needed.
            else void dispatch(authActions.getUser())
          },
          onDone: goToNextStep,
        },
      ),
    )
  }

  const isForm = step === FORM
  // Looked up by step name, so each step that can be in STEPS needs an entry here.
  const onNext = {
    VALIDATION_SUMMARY: goToNextStep,
    // Submitting doesn't move on by itself: redux-form runs the field rules first, then validate
    // sends the request, and its onDone goes to the next step. The name must match the form prop
    // of StepForm below.
    [FORM]: () => dispatch(submit(FORM)),
    VALIDATION_OUTCOME: finish,
  }
  return (
    <View style={styles.screen} testID={ids.container}>
      <QVWorkflowContainer
        currentStep={index}
        nextButton={
          step && {
            label: t('Base:next'),
            dataTestId: ids.nextButton,
            disabled: loading || !isArmed,
            onPress: onNext[step],
          }
        }
        returnButton={
          step !== 'VALIDATION_OUTCOME' && {
            label: t('SecondaryDocumentValidationWorkflow:abandonWorkflow'),
            dataTestId: ids.returnButton,
            variant: 'text',
            onPress: abandon,
          }
        }
        stackedBottomActions
        style={styles}
        subtitle={isForm && t('SecondaryDocumentValidationWorkflow:formSubtitle')}
        title={isForm && t('SecondaryDocumentValidationWorkflow:formTitle')}
        version="V1"
      >
        {step === 'VALIDATION_SUMMARY' ? <ValidationSummary /> : null}
        {isForm ? (
          <StepForm
            destroyOnUnmount
            form={FORM}
            initialValues={{ [FIELDS.DOCUMENT_NUMBER]: user?.document_number }}
            onSubmit={validate}
          >
            <ValidationForm />
            {loading ? <LoadingRender style={StyleSheet.absoluteFill} /> : null}
          </StepForm>
        ) : null}
        {step === 'VALIDATION_OUTCOME' ? <ValidationOutcome /> : null}
      </QVWorkflowContainer>
      <QVModal
        {...statusHeader('information')}
        acceptButton={{
          text: t('App:done'),
          // Hides the modal before navigating. A blocked customer goes home even if the caller
          // gave an onFailure, since abandon isn't used here.
          onPress: () => {
            setShowsBlocking(false)
            goHome()
          },
        }}
        dataTestId={ids.blockingModal.modal}
        disableTouchable
        title={t('SecondaryDocumentValidationWorkflow:blockingModalTitle')}
        visible={showsBlocking}
      >
        <QVLabel colorTheme="gray" dataTestId={ids.blockingModal.message} withMarkdown>
          {error ? getErrorMessage(error) : ''}
        </QVLabel>
      </QVModal>
    </View>
  )
}

/**
 * The whole object is also handed to QVWorkflowContainer as its style, which is how content gets
 * there; renaming a key can therefore change the container's layout.
 */
const styles = StyleSheet.create({ screen: { flex: 1 }, content: { flexGrow: 1 } })
