/** What the entries of the route tables are made of. */
import { NavigationTopbar } from '@app/navigation/headers/NavigationTopbar'
import { AppColors } from '@app/components/theme/colors'
import { translate } from '@app/i18n'

import { type AnyRoute, paramsOf } from '../params'
import type { RouteName } from '../routes'
import type { HeaderProps, IconChooser, RouteOptionsEntry, ScreenNavOptions, TabDrawing } from './types'

export const routeTitle = (name: string) => translate(`App:${name}`)

/** A parameter that must be a text to be shown; routes can be opened with anything. */
export const textParam = (route: AnyRoute, name: string): string | undefined => {
  const value = paramsOf(route)[name]
  return typeof value === 'string' && value !== '' ? value : undefined
}

export const actionParam = (route: AnyRoute, name: string): (() => void) | undefined => {
  const value = paramsOf(route)[name]
  return typeof value === 'function' ? () => value() : undefined
}

/** A header with title and back arrow, drawn with the route's merged options overlaid by `extra`. */
export const getHeader =
  (extra?: ScreenNavOptions) =>
  ({ navigation, route, options }: HeaderProps) => (
    <NavigationTopbar navigation={navigation} route={route} {...options} {...extra} />
  )

/** The app's simple header; screens also set it on themselves. */
export const simpleHeaderOptions: ScreenNavOptions = { header: getHeader() }

/** Colours are read when a table is built: a user type may have changed them since start. */
export const lightTopbarStyle = (): ScreenNavOptions => ({
  iconColor: 'neutral',
  labelColor: 'dark',
  backgroundContainerStyle: { backgroundColor: AppColors.light01 },
  statusBarColor: AppColors.light01,
})

export const whiteHeaderOptions = (): ScreenNavOptions => ({
  ...simpleHeaderOptions,
  title: '',
  backgroundContainerStyle: { backgroundColor: AppColors.white },
  iconColor: 'primary',
  withBackgroundImage: false,
})

export const getIcon =
  (icons: { Icon?: TabDrawing; FocusedIcon?: TabDrawing; PressedIcon?: TabDrawing }): IconChooser =>
  (active, pressed) => {
    if (pressed) return icons.PressedIcon
    return active ? icons.FocusedIcon : icons.Icon
  }

/** The same entry for several routes, each made for its own name. */
export const entriesFor = <Name extends RouteName>(
  names: readonly Name[],
  entry: (name: Name) => RouteOptionsEntry,
): Partial<Record<RouteName, RouteOptionsEntry>> =>
  Object.fromEntries(names.map((name) => [name, entry(name)])) as Partial<
    Record<RouteName, RouteOptionsEntry>
  >

/** Simple header with the route's own title. */
export const titled = (name: string, more: ScreenNavOptions = {}): ScreenNavOptions => ({
  ...simpleHeaderOptions,
  title: routeTitle(name),
  ...more,
})

/** Simple header whose title comes with the route. */
export const titledByParam =
  (fallback = '', more: () => ScreenNavOptions = () => ({})): RouteOptionsEntry =>
  ({ route }) => ({ ...simpleHeaderOptions, ...more(), title: textParam(route, 'title') ?? fallback })
