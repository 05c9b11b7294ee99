/** One page per component, each in a file of its own under `pages/`. A page opens at `#<its name>`. */
import type { ComponentType } from 'react'

import { QVBadgePage } from './pages/QVBadge'
import { QVButtonPage } from './pages/QVButton'
import { QVIconPage } from './pages/QVIcon'
import { QVLabelPage } from './pages/QVLabel'

export const PAGES: Record<string, ComponentType> = {
  QVBadge: QVBadgePage,
  QVButton: QVButtonPage,
  QVIcon: QVIconPage,
  QVLabel: QVLabelPage,
}
