import type { ReactNode } from 'react'

export type TopbarPropTypes = {
  title?: string
  /** Called by the back button and by a press of the hardware one. */
  goBack?: () => void
  colorTheme?: string
  withBackButton?: boolean
  /** Name of the back button's icon. */
  Icon?: string
  /** At the bar's right end. */
  action?: ReactNode
}

/** Ids are positions counted from 1. */
export type StagesPropTypes = readonly { id: number; fields?: unknown }[]
