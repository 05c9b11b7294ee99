import { useState, type ComponentType, type FC, type ReactNode } from 'react'

import { PortalHost, useHasPortalHost } from '../Portal'
import { holdsTheSame, mergeRecords } from '../utils/merge'
import { ThemeContext, useTheme } from './context'
import { defaultTheme } from './defaultTheme'
import type { KitTheme } from './types'

export * from './colors'
export { defaultTheme, useTheme }
export type { KitTheme, MarkdownRule, MarkdownRules } from './types'

type Props = { theme: object; children?: ReactNode }

/** Gives everything below it the theme, laid over the kit's own. */
export function ThemeProvider({ theme, children }: Props) {
  // The app completes its theme in place, so whether it is the same object says nothing.
  const given = mergeRecords(defaultTheme, theme)
  const [current, setCurrent] = useState(given)
  const changed = !holdsTheSame(given, current)
  if (changed) setCurrent(given)

  const hasHost = useHasPortalHost()
  return (
    <ThemeContext.Provider value={changed ? given : current}>
      {hasHost ? children : <PortalHost>{children}</PortalHost>}
    </ThemeContext.Provider>
  )
}

type Themed = { theme: KitTheme }

/** Hands the theme to a component as its `theme` property. */
export function withTheme<Props extends Themed>(Component: ComponentType<Props>): FC<Omit<Props, 'theme'>>
export function withTheme(Component: ComponentType<Themed>): FC<object> {
  function WithTheme(props: object) {
    return <Component {...props} theme={useTheme()} />
  }
  WithTheme.displayName = `withTheme(${Component.displayName ?? Component.name})`
  return WithTheme
}
