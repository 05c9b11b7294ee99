import type { ComponentType } from 'react'

import { useSmartFeatures } from '@app/components/hooks'
import { NoResults } from '@app/components/NoResults'
import { UTILITIES } from '@app/components/theme/fonts'
import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'

import { ConceptHistory } from './ByConcept'
import { DefaultConsumptionHistory } from './DefaultConsumptionHistory'
import { GasConsumptionHistory } from './GasConsumptionHistory'

declare module '@app/navigation/params' {
  interface RouteParams {
    /**
     * `initialTab` is the id of the first thing to show, such as "amount". The history of a smart meter has
     * screens of its own: `screen` names one, and `params` are for it.
     */
    ConsumptionHistory:
      | { initialTab?: string; screen?: 'Historic'; params?: { initialTab: string } }
      | undefined
  }
}

/** Where the metering data of the first generation is shown in another way. */
const TENANTS: Record<string, ComponentType | undefined> = { [UTILITIES.FELWICK]: GasConsumptionHistory }

const GENERATIONS: Record<string, ComponentType | undefined> = {
  V1: TENANTS[buildKeys.UTILITY_NAME] ?? DefaultConsumptionHistory,
  V2: ConceptHistory,
}

const { consumptionHistory, smartConsumptionHistory } = UtilityConfiguration

/** The consumption of the current account, in the generation that the tenant has chosen for its kind of meter. */
export function ConsumptionHistoryEntry() {
  const { version } = useSmartFeatures() ? smartConsumptionHistory : consumptionHistory
  const mayView = useAppSelector((state) => state.account.currentAccount?.can_view_consumptions !== false)
  if (!mayView) return <NoResults message={t('RestrictionModal:informationDescription')} />
  const History = GENERATIONS[version] ?? ConceptHistory
  return <History />
}
