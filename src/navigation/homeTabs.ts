/** The home screen's tabs and the groups of its shortcuts sheet. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

import { type RouteName, ROUTES } from './routes'

type TabName = Extract<
  RouteName,
  | 'ChargingLocationsMap'
  | 'ConsumptionHistory'
  | 'Dashboard'
  | 'Orders'
  | 'Profile'
  | 'Shortcuts'
  | 'TechnicalService'
>

export type HomeTab = { id: number; name: TabName }

/** `asset` names the button's picture in the image registry. */
export type ShortcutSheetGroup = { title: string; buttons: { label: string; asset: string }[] }

export const MAX_FOOTER_TABS = 5

const tabs: HomeTab[] = [
  { id: 1, name: ROUTES.Dashboard },
  { id: 2, name: ROUTES.ConsumptionHistory },
  { id: 3, name: ROUTES.TechnicalService },
  { id: 4, name: ROUTES.Profile },
]

if (UtilityConfiguration.chargingLocations.platform) {
  tabs.splice(3, 0, { id: 5, name: ROUTES.ChargingLocationsMap })
}

if (UtilityConfiguration.orders.enabled) {
  tabs.splice(1, 0, { id: 6, name: ROUTES.Orders })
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
