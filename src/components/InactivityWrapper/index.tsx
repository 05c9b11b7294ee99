/*
 * Starts two independent timers on mount and starts both afresh whenever a touch begins or moves
 * inside the wrapper. When they run out, one sets a new flow id and the other offers a survey,
 * both through the store itself. Each fires once and then waits for the next touch to set it
 * again.
 */
import { type ReactNode, useCallback, useEffect, useRef } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { INACTIVITY } from '@app/config/constants'
import { analyticsEvents, eventMultitracking, generateFlowId } from '@app/services/analytics'
import { store } from '@app/store'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'

const { inactivityTimeUntilExpiration } = UtilityConfiguration.sessionFlowId
const { enabled, idleTime } = UtilityConfiguration.surveys.inactivitySurvey

/** What the customer does after a long pause counts as a new visit. */
const renewFlowId = () => store.dispatch(authActions.setFlowId(generateFlowId()))

/**
 * The user is read when the timer fires, not when it was set, so after signing out there is
 * neither event nor survey.
 */
const offerSurvey = () => {
  const { account, auth } = store.getState()
  if (!enabled || !auth.currentUser) return
  eventMultitracking(analyticsEvents.INACTIVIDAD_DE_USUARIO, {})
  void store.dispatch(
    surveyActions.showSurvey({
      surveyData: { name: INACTIVITY },
      accountId: account.currentAccount?.id,
    }),
  )
}

type Timers = ReturnType<typeof setTimeout>[]

/** Notices when the customer has stopped touching the app. It never takes a touch away from what it holds. */
export function IdleWrapper({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  // Held in a ref, so that replacing the timers at each touch doesn't draw the children again.
  const timers = useRef<Timers>([])

  const stop = useCallback(() => timers.current.forEach(clearTimeout), [])
  const restart = useCallback(() => {
    stop()
    timers.current = [
      setTimeout(renewFlowId, inactivityTimeUntilExpiration),
      setTimeout(offerSurvey, idleTime),
    ]
  }, [stop])

  useEffect(() => {
    restart()
    return stop
  }, [restart, stop])

  // The capture phase asks this outer view before its children, so touches that a child goes on to
  // handle count as well.
  const observe = () => {
    restart()
    return false
  }

  return (
    <View onStartShouldSetResponderCapture={observe} onMoveShouldSetResponderCapture={observe} style={style}>
      {children}
    </View>
  )
}
