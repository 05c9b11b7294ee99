/** What each step of a charge shows, and what its buttons do. */
import type { ReactElement } from 'react'

import { Charger } from '@app/components/charging/Charger'
import { formatMinutes, getTotal } from '@app/components/charging/rates'
import { t } from '@app/i18n'
import { type ChargerSocket, type LocationCharger, SOCKET_STATUS } from '@app/services/locationsService'
import { getAlert, getSuccessMessage } from '@app/store/messages'
import { filterChargers } from '@app/store/locations/selection'
import type { StartedCharge } from '@app/store/locations/types'
import { QVStatusMessage, type QVWorkflowContainerProps } from '@kit'
import type { WorkflowButton } from '@kit/QVWorkflowContainer'

import { ChargeInputStep } from './ChargeInputStep'
import { ConnectionStep } from './ConnectionStep'
import { formatEnergy } from './energy'

/**
 * The order matters: the workflow takes the position of each value as its step number, so an entry
 * moved or inserted shifts the ones after it.
 */
export const STEPS = {
  SOCKET: 'socket',
  CONNECTION: 'connection',
  CHARGE_INPUT: 'chargeInput',
  LOADING: 'loading',
  CHARGE_ERROR: 'chargeError',
  /** The request went out, but whether the charge began isn't known. */
  CHARGE_UNKNOWN: 'chargeUnknown',
  CHECKING: 'checking',
  SOCKET_TAKEN: 'socketTaken',
  CHARGE_STATUS: 'chargeStatus',
} as const

/**
 * The union of the values, not of the keys. As `STEPS_CONTENT` is a record over it, a new step
 * without content doesn't compile.
 */
export type Step = (typeof STEPS)[keyof typeof STEPS]

/**
 * What the workflow hands to the content of each step at every render. The entries keep nothing
 * themselves: they read these values and call these functions.
 */
type Context = {
  charger: LocationCharger | null
  /**
   * Null until one is chosen, so the steps after the choice still have to allow for null.
   */
  socket: ChargerSocket | null
  /**
   * The answer to the start request as the store holds it; the last step reads its message from
   * it.
   */
  started: StartedCharge | null
  /**
   * The text as typed, for the field; `energyWh` is the same amount as a number, for sums and
   * checks.
   */
  text: string
  energyWh: number
  /** A charge is being started, from here or from a screen that was left. */
  isStarting: boolean
  setText: (text: string) => void
  goTo: (step: Step) => void
  /**
   * Sends the request without asking for the state of the socket first.
   */
  start: () => void
  /** Starts again only where no charge has begun. */
  startUnlessBegun: () => void
  leave: () => void
}

/**
 * The texts take their types from the container, because they are spread into it unchanged.
 */
type Content = Pick<QVWorkflowContainerProps, 'title' | 'subtitle' | 'summary'> & {
  nextButton?: WorkflowButton
  returnButton?: WorkflowButton
  view: ReactElement
}

/**
 * Styled as the secondary choice beside a retry. Steps where leaving is the main action reuse it
 * as `nextButton` and clear the colour.
 */
const leaveButton = ({ leave }: Context) => ({
  label: t('Base:goToDashboard'),
  colorTheme: 'secondary',
  onPress: leave,
})

/**
 * Functions rather than ready objects, so texts, limits and disabled states are worked out from
 * the current context at each render.
 */
export const STEPS_CONTENT: Record<Step, (context: Context) => Content> = {
  [STEPS.SOCKET]: (context) => {
    const { charger, goTo, socket } = context
    // At most one charger goes in, so the first result is the only one. None comes back when no
    // socket is available.
    const [free] = filterChargers(charger ? [charger] : [], SOCKET_STATUS.AVAILABLE)
    // With nothing to choose there is no next button, just the way out.
    if (!free)
      return {
        returnButton: leaveButton(context),
        view: (
          <QVStatusMessage
            description={t('ChargingLocations:LocationDetail:noAvailableChargers')}
            showHeader={false}
          />
        ),
      }
    // `Charger` gets no callback: the choice comes back through the store as `socket`, which
    // enables the button. Giving the socket up disables it again.
    return {
      title: t('ChargingLocations:ChargeWorkflow:socketStepTitle'),
      subtitle: t('ChargingLocations:ChargeWorkflow:socketStepSubtitle', { name: free.name }),
      nextButton: { label: t('Base:next'), disabled: !socket, onPress: () => goTo(STEPS.CONNECTION) },
      view: <Charger {...free} showHeader={false} />,
    }
  },

  [STEPS.CONNECTION]: ({ goTo, socket }) => ({
    nextButton: { label: t('Base:next'), onPress: () => goTo(STEPS.CHARGE_INPUT) },
    view: <ConnectionStep socket={socket} />,
  }),

  // The subtitle tells the limits of the socket: a `max_energy` of 22000 is shown as 22 kWh. The
  // button waits for an amount above 0, which an empty field or a lone "." doesn't give, and for
  // any start still running, so that two requests don't overlap.
  [STEPS.CHARGE_INPUT]: ({ energyWh, isStarting, setText, socket, start, text }) => ({
    title: t('ChargingLocations:ChargeWorkflow:chargeInputStepTitle'),
    subtitle: t('ChargingLocations:ChargeWorkflow:chargeInputStepSubtitle', {
      energyKwh: formatEnergy(socket?.max_energy ?? 0),
      time: formatMinutes(socket?.max_time ?? 0),
    }),
    summary: {
      title: t('ChargingLocations:ChargeWorkflow:chargeInputStepTotal'),
      mainInfo: socket ? getTotal(socket, energyWh) : undefined,
    },
    nextButton: {
      label: t('ChargingLocations:ChargeWorkflow:chargeInputStepNext'),
      disabled: energyWh === 0 || isStarting,
      onPress: start,
    },
    view: socket ? (
      <ChargeInputStep energyWh={energyWh} socket={socket} text={text} onChange={setText} />
    ) : (
      <></>
    ),
  }),

  // Has no buttons; the answer to the request is what moves the workflow on.
  [STEPS.LOADING]: () => ({
    view: (
      <QVStatusMessage
        loading
        description={t('ChargingLocations:ChargeWorkflow:loadingStepDescription')}
        title={t('ChargingLocations:ChargeWorkflow:loadingStepTitle')}
      />
    ),
  }),

  // Reached when the error isn't an unconfirmed one, so the retry may send the request again at
  // once.
  [STEPS.CHARGE_ERROR]: (context) => ({
    nextButton: { label: t('Base:retry'), colorTheme: 'error', onPress: context.start },
    returnButton: leaveButton(context),
    view: (
      <QVStatusMessage
        description={t('ChargingLocations:ChargeWorkflow:chargeErrorStepDescription')}
        showHeader={false}
        title={t('ChargingLocations:ChargeWorkflow:chargeErrorStepTitle')}
      />
    ),
  }),

  // Reached after an unconfirmed start, and again when the check of the socket gives no clear
  // answer. Its retry goes through that check, since a plain `start` could ask for a second
  // charge.
  [STEPS.CHARGE_UNKNOWN]: (context) => ({
    nextButton: { label: t('Base:retry'), onPress: context.startUnlessBegun },
    returnButton: leaveButton(context),
    view: (
      <QVStatusMessage
        colorTheme="warning"
        description={t('ChargingLocations:ChargeWorkflow:chargeUnknownStepDescription')}
        icon="IconAlertTriangle"
        showBanner={false}
        title={t('ChargingLocations:ChargeWorkflow:chargeUnknownStepTitle')}
      />
    ),
  }),

  // As in the loading step there is nothing to press; `startUnlessBegun` picks the next step from
  // what it learns.
  [STEPS.CHECKING]: () => ({
    view: <QVStatusMessage loading title={t('ChargingLocations:ChargeWorkflow:checkingStepTitle')} />,
  }),

  // Offers no retry, as the socket is in use. `colorTheme` must come after the spread, or
  // "secondary" would win.
  [STEPS.SOCKET_TAKEN]: (context) => ({
    nextButton: { ...leaveButton(context), colorTheme: undefined },
    view: (
      <QVStatusMessage
        colorTheme="info"
        description={t('ChargingLocations:ChargeWorkflow:socketTakenStepDescription')}
        showBanner={false}
        title={t('ChargingLocations:ChargeWorkflow:socketTakenStepTitle')}
      />
    ),
  }),

  // The amount is computed from the text that the workflow still holds, not from the answer: 12500
  // Wh is shown as 12.5 kWh, with the decimal mark of the number format.
  [STEPS.CHARGE_STATUS]: (context) => {
    const { energyWh, started } = context
    // A request can be taken with a remark, and no charge running yet.
    const isCharging = getAlert(started) === 'success'
    // Leaving is the one way on in both cases. Without a success the text comes from the answer
    // itself, and no amount is named.
    return {
      nextButton: { ...leaveButton(context), colorTheme: undefined },
      view: isCharging ? (
        <QVStatusMessage
          colorTheme="success"
          description={t('ChargingLocations:ChargeWorkflow:chargeStatusStepDescription', {
            energyKwh: formatEnergy(energyWh),
          })}
          icon="IconCircleCheck"
          showBanner={false}
          title={t('ChargingLocations:ChargeWorkflow:chargeStatusStepTitle')}
        />
      ) : (
        <QVStatusMessage
          colorTheme="info"
          description={getSuccessMessage(started)}
          showBanner={false}
          title={t('ChargingLocations:ChargeWorkflow:chargeReceivedStepTitle')}
        />
      ),
    }
  },
}
