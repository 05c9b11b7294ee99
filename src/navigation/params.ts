import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native'

import type { RouteName } from './routes'

/**
 * The parameters of each route. A screen declares its own beside its component:
 *
 *   declare module '@app/navigation/params' {
 *     interface RouteParams { BillDetails: { externalId: string } }
 *   }
 */
// oxlint-disable-next-line typescript/no-empty-object-type, typescript/no-empty-interface
export interface RouteParams {}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : undefined

/** Every route with its parameters, as the navigation library wants them. */
export type AppParamList = { [Name in RouteName]: ParamsOf<Name> }

export type AppNavigation = NavigationProp<AppParamList>

/** What the navigator hands to the screen of a route. */
export type ScreenProps<Name extends RouteName> = {
  navigation: NavigationProp<AppParamList, Name>
  route: RouteProp<AppParamList, Name>
}

/** A route whose name isn't known: what headers and tab bars get. */
export type AnyRoute = { key?: string; name: string; params?: object }
export type AnyNavigation = Pick<NavigationProp<ParamListBase>, 'goBack' | 'navigate' | 'dispatch'>

/** The parameters of a route that may have been opened with anything. */
export const paramsOf = (route: AnyRoute): Record<string, unknown> => ({ ...route.params })
