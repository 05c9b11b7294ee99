import type { ComponentProps } from 'react'
import type { PressableProps, StyleProp, ViewStyle } from 'react-native'

import type { QVLabel } from '@kit/QVLabel'

export const COLOR_THEMES = { ACCENT: 'accent', NEGATIVE: 'negative', NEUTRAL: 'neutral' } as const
export const HIERARCHIES = { PRIMARY: 'primary', SECONDARY: 'secondary' } as const

export type TabsColorTheme = (typeof COLOR_THEMES)[keyof typeof COLOR_THEMES]
export type Hierarchy = (typeof HIERARCHIES)[keyof typeof HIERARCHIES]

export type TabRecord = {
  /** A dot after the label. */
  badge?: boolean
  icon?: string
  label?: string
  /** Further properties of the tab's pressable area, as a walkthrough step needs them. */
  walkthrough?: Pick<PressableProps, 'onLayout'> & object
  walkthroughStyle?: StyleProp<ViewStyle>[]
}

export type QVTabsProps<Tab extends TabRecord> = {
  colorTheme?: TabsColorTheme
  hierarchy?: Hierarchy
  labelProps?: Partial<ComponentProps<typeof QVLabel>>
  onChange?: (tab: Tab) => void
  /** Tabs of natural width in a row that scrolls. */
  scrollableTabs?: boolean
  selectedIndex?: number
  style?: StyleProp<ViewStyle>
  tabs: readonly Tab[]
  withTabSliding?: boolean
}
