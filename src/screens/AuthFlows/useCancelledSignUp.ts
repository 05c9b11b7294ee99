import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'

import { useFlowIds } from '@app/components/auth/useFlowIds'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents } from '@app/services/analytics'
import { useAppSelector } from '@app/store/hooks'
import { onBackPress } from '@platform/backButton'

import { signUpTracker } from './SignUp/tracking'

/** Counts a press of the hardware back button before the sign-up has begun; its steps answer that press themselves. */
export function useCancelledSignUp() {
  const step = useAppSelector((state) => state.auth.currentRegistrationStep)
  const flowIds = useFlowIds()

  useFocusEffect(
    useCallback(() => {
      if (step !== ROUTES.SignUpSummary) return undefined
      return onBackPress(() => {
        signUpTracker(flowIds).track(analyticsEvents.FLUJO_REGISTRACION_CANCELADO, { step })
        return false
      })
    }, [flowIds, step]),
  )
}
