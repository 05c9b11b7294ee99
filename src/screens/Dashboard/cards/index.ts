import type { FunctionComponent } from 'react'

import { CarouselBanner } from '@app/components/CarouselBanner'
import { PemoCard, VirtualAgent } from '@app/components/assistant'
import { QuickActions } from '@app/components/quickActions/QuickActions'
import type { QuickActionItem } from '@app/components/quickActions/types'

import { AccountStatus } from './AccountStatus'
import { BillDetails } from './BillDetails'
import { BillsAndPayments } from './BillsAndPayments'
import { ConsumptionEvolution } from './ConsumptionEvolution'
import { ConsumptionIndicators } from './ConsumptionIndicators'
import { EnergyProfile } from './EnergyProfile'
import { KeyboardBinding } from './KeyboardBinding'
import { NoAccountsLayout } from './NoAccountsLayout'
import { PrepaidAccount } from './PrepaidAccount'
import { Projection } from './Projection'

/** What every card gets; its layout may add to it or replace it. */
export type DashboardCardProps = {
  actions: readonly QuickActionItem[]
  flowId?: string | null
  flowUserId?: string | null
  isDashboard: boolean
  scope: string
  userId?: number
}

/** The cards by the names that layouts use. A layout may name cards that this app doesn't have. */
export const COMPONENTS: Record<string, FunctionComponent<DashboardCardProps> | undefined> = {
  AccountStatus,
  BillDetails,
  BillsAndPayments,
  CarouselBanner,
  ConsumptionEvolution,
  ConsumptionIndicators,
  EnergyProfile,
  KeyboardBinding,
  NoAccountsLayout,
  PemoCard,
  PrepaidAccount,
  Projection,
  QuickActions,
  VirtualAgent,
}
