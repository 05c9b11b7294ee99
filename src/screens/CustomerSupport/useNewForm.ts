/*
 * Gives a screen what it needs to start a form: an open function for the button and the props for
 * a restriction modal. Opening records the intention, then checks the profile's permission and
 * either navigates or marks the attempt as refused.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import {
  eventMultitracking,
  getFormEvent,
  INTENTION_OF_GENERATE_NEW,
  MIXPANEL,
} from '@app/services/analytics'
import type { FormType } from '@app/services/formTypes'
import { useAppSelector } from '@app/store/hooks'

type NewFormParams = { type: FormType } | undefined

/**
 * Adds the four form routes to the shared map; the type may be left out when navigating to them.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    NewClaim: NewFormParams
    NewProcedure: NewFormParams
    NewComplaint: NewFormParams
    NewInquiry: NewFormParams
  }
}

/**
 * Ties a form type to its route and to the account field that permits it.
 */
const NEW_FORMS = {
  claim: { route: ROUTES.NewClaim, permission: 'can_create_claims' },
  procedure: { route: ROUTES.NewProcedure, permission: 'can_create_procedures' },
  complaint: { route: ROUTES.NewComplaint, permission: 'can_create_complaints' },
  inquiry: { route: ROUTES.NewInquiry, permission: 'can_create_inquiries' },
} as const

/** Begins a new claim, procedure…, which not every profile of an account may. */
export function useNewForm(type: FormType, isTracked = true) {
  const navigation = useNavigation<AppNavigation>()
  const { permission, route } = NEW_FORMS[type]
  // Only an explicit false refuses. A missing field, or no current account, counts as allowed.
  const isAllowed = useAppSelector((state) => state.account.currentAccount?.[permission] !== false)
  const [isRefused, setIsRefused] = useState(false)

  // The event is sent before the permission check, so refused attempts are tracked too. Nothing is
  // sent when tracking is off or getFormEvent yields no event.
  const open = () => {
    const event = isTracked ? getFormEvent(INTENTION_OF_GENERATE_NEW, type) : undefined
    if (event) eventMultitracking(event, { [MIXPANEL]: { name: event, 'form type': type } })
    if (isAllowed) navigation.navigate(route, { type })
    else setIsRefused(true)
  }

  return { open, restriction: { visible: isRefused, onRequestClose: () => setIsRefused(false) } }
}
