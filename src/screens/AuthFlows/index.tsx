/*
 * Chooses which view the unified flow shows. The screen parameter decides, or the route's own name
 * when there is none, and a name that the table doesn't have falls back to the sign-in. The chosen
 * view receives the route's parameters inside an error boundary.
 */
import type { NavigationProp, ParamListBase } from '@react-navigation/native'
import type { ComponentType } from 'react'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { type RouteName, ROUTES } from '@app/navigation/routes'

import { ChangePassword } from './ChangePassword'
import type { AuthParams } from './params'
import { PasswordRecovery } from './PasswordRecovery'
import { SignIn } from './SignIn'
import { SignUp } from './SignUp'
import { useCancelledSignUp } from './useCancelledSignUp'
import { Confirmation, DocumentValidation, EmailValidation } from './UserRecovery'

export type ViewProps = { params: AuthParams }

/**
 * Partial, because most route names have no view here; a lookup may give undefined. The summary
 * shares SignUp with the sign-up route, and the recovery views fit although they take no props.
 */
const views: Partial<Record<RouteName, ComponentType<ViewProps>>> = {
  [ROUTES.AuthSignIn]: SignIn,
  [ROUTES.AuthSignUp]: SignUp,
  [ROUTES.SignUpSummary]: SignUp,
  [ROUTES.AuthPasswordRecovery]: PasswordRecovery,
  [ROUTES.AuthDocumentValidation]: DocumentValidation,
  [ROUTES.AuthEmailValidation]: EmailValidation,
  [ROUTES.AuthConfirmation]: Confirmation,
  [ROUTES.AuthChangePassword]: ChangePassword,
}

type Props = {
  navigation: Pick<NavigationProp<ParamListBase>, 'goBack'>
  route: { name: RouteName; params?: AuthParams }
}

/** Every view of the unified flow. Some have a route of their own too, and show the same there. */
export function AuthFlows({ route: { name, params = {} } }: Props) {
  // Called here, above the choice of view, so it runs whichever view is shown.
  useCancelledSignUp()
  const View = views[params.screen ?? name] ?? SignIn
  return (
    <QVErrorBoundary>
      <View params={params} />
    </QVErrorBoundary>
  )
}
