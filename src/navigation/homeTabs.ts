/** The home screen's tabs and the groups of its shortcuts sheet. */
import type { ComponentType } from 'react'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

import { type RouteName, ROUTES } from './routes'

export type HomeTab = {
  name: RouteName
  /** Loads the tab's screen when the tab is first opened. */
  getComponent: () => ComponentType
  id: number
}

/** `asset` names the button's picture in the image registry. */
export type ShortcutSheetGroup = { title: string; buttons: { label: string; asset: string }[] }

export const MAX_FOOTER_TABS = 5

/** The state of the supply with its claims, or the claims alone. */
export const technicalService = () => {
  const { cases, customerSupport } = UtilityConfiguration
  if (customerSupport.claim.technicalStatus.enabled) {
    return (require('../screens/TechnicalStatus') as typeof import('../screens/TechnicalStatus'))
      .TechnicalStatus
  }
  return cases.enabled
    ? (require('../screens/FormsCases') as typeof import('../screens/FormsCases')).ClaimCases
    : (require('../screens/CustomerSupport') as typeof import('../screens/CustomerSupport'))
        .TechnicalServiceTab
}

const tabs: HomeTab[] = [
  {
    id: 1,
    name: ROUTES.Dashboard,
    getComponent: () => (require('../screens/Dashboard') as typeof import('../screens/Dashboard')).Dashboard,
  },
  {
    id: 2,
    name: ROUTES.ConsumptionHistory,
    getComponent: () =>
      (require('../screens/ConsumptionHistory') as typeof import('../screens/ConsumptionHistory'))
        .ConsumptionHistoryEntry,
  },
  { id: 3, name: ROUTES.TechnicalService, getComponent: technicalService },
  {
    id: 4,
    name: ROUTES.Profile,
    getComponent: () => (require('../screens/Profile') as typeof import('../screens/Profile')).Profile,
  },
]

if (UtilityConfiguration.chargingLocations.platform) {
  tabs.splice(3, 0, {
    id: 5,
    name: ROUTES.ChargingLocationsMap,
    getComponent: () =>
      (require('../screens/ChargingLocationsMap') as typeof import('../screens/ChargingLocationsMap'))
        .ChargingLocationsMap,
  })
}

if (UtilityConfiguration.orders.enabled) {
  tabs.splice(1, 0, {
    id: 6,
    name: ROUTES.Orders,
    getComponent: () => (require('../screens/Orders') as typeof import('../screens/Orders')).Orders,
  })
}

const shortcuts: ShortcutSheetGroup[] = [
  {
    title: t('Shortcuts:comercialTitle'),
    buttons: [
      { label: t('Shortcuts:addAccount'), asset: 'addAccount' },
      { label: t('Shortcuts:newNis'), asset: 'newNis' },
      { label: t('Shortcuts:procedure'), asset: 'procedure' },
    ],
  },
  {
    title: t('Shortcuts:statusTitle'),
    buttons: [
      { label: t('Shortcuts:complaint'), asset: 'complaint' },
      { label: t('Shortcuts:outages'), asset: 'outages' },
      { label: t('Shortcuts:technicalService'), asset: 'technicalService' },
    ],
  },
  {
    title: t('Shortcuts:contactTitle'),
    buttons: [
      { label: t('Shortcuts:turns'), asset: 'turns' },
      { label: t('Shortcuts:agent'), asset: 'agent' },
      { label: t('Shortcuts:offices'), asset: 'offices' },
      { label: t('Shortcuts:phones'), asset: 'phones' },
    ],
  },
]

/** This build's own lists take the place of configured ones. */
export const homeTabsConfig = { tabs, shortcuts }

/** What the tab bar can show: five tabs, and the shortcuts button only where it stands in the middle. */
export function filterTabs<Tab extends { name: string }>(all: Tab[] = []): Tab[] {
  const kept = all.filter(({ name }) => name !== ROUTES.Shortcuts).slice(0, MAX_FOOTER_TABS)
  const sheet = all.find(({ name }) => name === ROUTES.Shortcuts)
  if (!sheet || kept.length % 2 === 1) return kept
  const half = kept.length / 2
  return [...kept.slice(0, half), sheet, ...kept.slice(half)]
}

export const isHomeTab = (name: string): boolean => homeTabsConfig.tabs.some((tab) => tab.name === name)

export const initialTab = UtilityConfiguration.base.parameters.dashboardRouteName
