import { createStackNavigator } from '@react-navigation/stack'
import type { ComponentType, ReactElement } from 'react'

import type { AppParamList, ScreenProps } from './params'
import { resolveRouteOptions, toStackOptions } from './routeOptions'
import type { RouteOptionsTable } from './routeOptions/types'
import type { RouteName } from './routes'

export const Stack = createStackNavigator<AppParamList>()

type Draw = (table: RouteOptionsTable) => ReactElement
export type Screens = Partial<Record<RouteName, Draw>>

/** A route and the screen that it loads. Typed one by one, so that a screen can't stand under a wrong name. */
export const screen =
  <Name extends RouteName>(name: Name, load: () => ComponentType<ScreenProps<Name>> | ComponentType): Draw =>
  (table) => (
    <Stack.Screen
      key={name}
      name={name}
      getComponent={load}
      options={(place) => toStackOptions(resolveRouteOptions(table, place))}
    />
  )
