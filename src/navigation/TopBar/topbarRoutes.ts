/** What the top bar shows on each route. Names of slots instead of components: hooks read this table too. */
import { UtilityConfiguration } from '@app/config'

export type TopbarSlot = 'accountSelector' | 'notificationBell' | 'routeName' | 'userBanner' | 'utilityIcon'
export type TopbarColorTheme = 'light' | 'dark'

export const VARIANT_TOPBAR = { IMAGE: 'image', SOLID_COLOR: 'solid_color' } as const

export type TopbarRouteConfig = {
  topLeft?: TopbarSlot | null
  topRight?: TopbarSlot | null
  bottomLeft?: TopbarSlot | null
  bottomRight?: TopbarSlot | null
  topbarOptions?: {
    colorTheme: TopbarColorTheme
    variant: (typeof VARIANT_TOPBAR)[keyof typeof VARIANT_TOPBAR]
  }
  /** Draws no content. */
  hide?: boolean
  noBottomComponentsWithoutAccounts?: boolean
}

const solid = (colorTheme: TopbarColorTheme) => ({ colorTheme, variant: VARIANT_TOPBAR.SOLID_COLOR })
const onTab: TopbarRouteConfig = {
  topLeft: 'accountSelector',
  bottomLeft: null,
  topbarOptions: solid('dark'),
}
const home: TopbarRouteConfig = {
  topLeft: 'utilityIcon',
  topbarOptions: solid('light'),
  noBottomComponentsWithoutAccounts: true,
}
const hidden: TopbarRouteConfig = { hide: true }

const configuredTabs: { name: string }[] = UtilityConfiguration.dashboard.parameters.tabs

export const topbarRoutesConfig: Record<string, TopbarRouteConfig> = {
  ...Object.fromEntries(configuredTabs.map(({ name }) => [name, onTab])),
  default: {
    topLeft: 'routeName',
    topRight: 'notificationBell',
    bottomLeft: 'accountSelector',
    bottomRight: null,
    topbarOptions: solid('dark'),
  },
  // A charge belongs to no account.
  ChargingLocationsMap: { bottomLeft: null },
  // Orders go to addresses of their own.
  Orders: { bottomLeft: null },
  Dashboard: home,
  Home: home,
  ConsumptionHistory: { ...onTab, noBottomComponentsWithoutAccounts: true },
  Profile: { ...onTab, topLeft: 'userBanner' },
  TechnicalService: { ...onTab, noBottomComponentsWithoutAccounts: true },
  ApplianceLoad: hidden,
  CategoryEdition: hidden,
  ConsumptionSimulatorWorkflow: hidden,
  SimulationResult: hidden,
  Estimation: hidden,
  Tips: hidden,
  ProceduresTab: onTab,
}

/** The entry of a route, laid over the default one. */
export const findTopbarConfig = (name: string): TopbarRouteConfig => ({
  ...topbarRoutesConfig.default,
  ...(Object.hasOwn(topbarRoutesConfig, name) ? topbarRoutesConfig[name] : undefined),
})
