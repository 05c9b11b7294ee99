/** What each tab of the home screen shows; it loads when the tab is first opened. */
import type { ComponentType } from 'react'

import { UtilityConfiguration } from '@app/config'

import type { HomeTab } from './homeTabs'

/** The state of the supply with its claims, or the claims alone. */
const withStatus = (claims: 'TechnicalService' | 'TechnicalServiceTab') => () => {
  const { cases, customerSupport } = UtilityConfiguration
  if (customerSupport.claim.technicalStatus.enabled) {
    return (require('../screens/TechnicalStatus') as typeof import('../screens/TechnicalStatus'))
      .TechnicalStatus
  }
  return cases.enabled
    ? (require('../screens/FormsCases') as typeof import('../screens/FormsCases')).ClaimCases
    : (require('../screens/CustomerSupport') as typeof import('../screens/CustomerSupport'))[claims]
}

export const technicalService = withStatus('TechnicalServiceTab')
/** Opened by itself it has no home screen around it, whose header says for which account a claim is. */
export const technicalStatus = withStatus('TechnicalService')

/** The shortcuts' button opens a sheet over the tab in front. */
const NoScreen = () => null

export const homeScreens: Record<HomeTab['name'], () => ComponentType> = {
  Dashboard: () => (require('../screens/Dashboard') as typeof import('../screens/Dashboard')).Dashboard,
  ConsumptionHistory: () =>
    (require('../screens/ConsumptionHistory') as typeof import('../screens/ConsumptionHistory'))
      .ConsumptionHistoryEntry,
  TechnicalService: technicalService,
  Profile: () => (require('../screens/Profile') as typeof import('../screens/Profile')).Profile,
  ChargingLocationsMap: () =>
    (require('../screens/ChargingLocationsMap') as typeof import('../screens/ChargingLocationsMap'))
      .ChargingLocationsMap,
  Shortcuts: () => NoScreen,
  Orders: () => (require('../screens/Orders') as typeof import('../screens/Orders')).Orders,
}
