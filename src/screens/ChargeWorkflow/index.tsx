/** Starting the charge of a vehicle at the chosen socket. */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useIsArmed } from '@app/components/payments/steps/guards'
import { AppColors } from '@app/components/theme/colors'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { SOCKET_STATUS } from '@app/services/locationsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as locationsActions } from '@app/store/locations/actions'
import { filterChargers } from '@app/store/locations/selection'
import { isUnconfirmed } from '@app/store/messages'
import type { Answer } from '@app/store/requests'
import { QVWorkflowContainer } from '@kit'
import type { WorkflowButton } from '@kit/QVWorkflowContainer'

import { normalizeEnergy } from './energy'
import { type Step, STEPS, STEPS_CONTENT } from './steps'

/**
 * Follows the order in which `STEPS` is declared: socket is 0, connection 1, chargeInput 2. The
 * index is both the container's `currentStep` and the argument of `useIsArmed`.
 */
const ORDER = Object.values(STEPS)

/**
 * Holds the current step and the typed text, while charger, socket and answer live in the store.
 * Each render asks `STEPS_CONTENT` for the content of the step and passes it the functions that
 * move on.
 */
export function ChargeWorkflow() {
  const dispatch = useAppDispatch()
  const { activeCharger, activeSocket, startCharge, startChargeLoading } = useAppSelector(
    (state) => state.locations,
  )
  // Worked out once, at mount. With sockets "unavailable" and "available" it is the second one;
  // with two free ones, or one already chosen, it is undefined and nothing is chosen for the
  // customer.
  const [onlySocket] = useState(() => {
    const free = filterChargers(activeCharger ? [activeCharger] : [], SOCKET_STATUS.AVAILABLE)
    const sockets = free.flatMap((charger) => charger.sockets)
    return !activeSocket && sockets.length === 1 ? sockets[0] : undefined
  })
  // The effect below puts the socket in the store after the first render, so `onlySocket` is
  // looked at as well; otherwise the choice of socket would be shown first.
  const [step, setStep] = useState<Step>(activeSocket || onlySocket ? STEPS.CONNECTION : STEPS.SOCKET)
  const [text, setText] = useState('')
  const isArmed = useIsArmed(ORDER.indexOf(step))

  useEffect(() => {
    if (onlySocket) dispatch(locationsActions.setActiveSocket(onlySocket))
  }, [dispatch, onlySocket])

  // The input step has already held the text to the socket's maximum, so no limit is applied here.
  const energyWh = normalizeEnergy(text, Infinity) ?? 0

  const start = () => {
    if (!activeSocket) return
    // The loading step has no buttons, so showing it before the request goes out keeps a second
    // press from sending another.
    setStep(STEPS.LOADING)
    const onAnswer = ({ error }: Answer<object>) => {
      // An unconfirmed error means that the charge may have begun, so it leads to the step whose
      // retry checks the socket first.
      if (error) setStep(isUnconfirmed(error) ? STEPS.CHARGE_UNKNOWN : STEPS.CHARGE_ERROR)
      else setStep(STEPS.CHARGE_STATUS)
    }
    const limits = { energyLimit: energyWh, socketId: activeSocket.id }
    void dispatch(locationsActions.startCharge(limits, { onAnswer }))
  }

  // Asks for the state of the socket before sending anything. Just the answer "free" starts again,
  // "taken" ends the attempt, and anything else returns to the unknown step, where it can be
  // repeated.
  const startUnlessBegun = async () => {
    setStep(STEPS.CHECKING)
    const socket = await dispatch(locationsActions.checkActiveSocket())
    if (socket === 'free') start()
    else setStep(socket === 'taken' ? STEPS.SOCKET_TAKEN : STEPS.CHARGE_UNKNOWN)
  }

  // The entries are called as plain functions, not rendered as components, so they can't use
  // hooks. What remains in `container` is the title, the subtitle and the summary.
  const { nextButton, returnButton, view, ...container } = STEPS_CONTENT[step]({
    charger: activeCharger,
    socket: activeSocket,
    started: startCharge,
    text,
    energyWh,
    isStarting: startChargeLoading,
    setText,
    goTo: setStep,
    start,
    startUnlessBegun: () => void startUnlessBegun(),
    leave: () => navigationRef.navigate(ROUTES.ChargingLocationsMap),
  })
  // A step without a button stays without one. A button's own `disabled` still holds once the step
  // is armed.
  const arm = (button?: WorkflowButton): WorkflowButton | undefined =>
    button && { ...button, disabled: button.disabled || !isArmed }

  return (
    <QVWorkflowContainer
      {...container}
      currentStep={ORDER.indexOf(step)}
      nextButton={arm(nextButton)}
      returnButton={arm(returnButton)}
      style={{ container: { backgroundColor: AppColors.light01 }, content: styles.content }}
      version="V1"
    >
      <View style={styles.step}>{view}</View>
    </QVWorkflowContainer>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  step: { flexGrow: 1, justifyContent: 'center', width: '100%' },
})
