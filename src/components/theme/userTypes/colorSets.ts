// The colours of each user type. They are merged into the colour map, so what a set leaves out keeps its value.
import { UtilityConfiguration } from '@app/config'

import { AppColors } from '../colors'
import { colorSections, type FlatColors, flatColors } from '../fixedColors'
import { retrievedColors } from '../palettes'

/** A tenant's identity colours win over every fixed one that they name. */
const identityColors: Partial<FlatColors> = UtilityConfiguration.identityColors ?? {}
/**
 * The later spread wins, so a tenant's primary replaces the fixed one here. Whatever is read from
 * flat further down, such as the selected account or the step counter, then follows the tenant
 * without naming identityColors again.
 */
const flat: FlatColors = { ...flatColors, ...identityColors }
/**
 * Built from the merged map and not from flatColors, so that the nested sections are given the
 * tenant's colours as well.
 */
const sections = colorSections(flat)

/**
 * Matches names that start with chartSolidVariant, tone or gradientColor and go on with a digit,
 * and whatever starts with shadowColorLevel. So tone1 matches, while identitySolidTone1 does not,
 * because both alternatives are anchored to the start. The second needs its own anchor, as the
 * first one does not reach across the bar.
 */
const KEPT_COLORS = /^(chartSolidVariant|tone|gradientColor)\d|^shadowColorLevel/

/**
 * Drops the names matched above, so that merging the default set does not write them and the
 * colour map keeps the values it has. The type is partial because those names are gone.
 */
const flatDefault: Partial<FlatColors> = Object.fromEntries(
  Object.entries(flat).filter(([name]) => !KEPT_COLORS.test(name)),
)

/** The fills of charts without a smart meter: two gradients, which the chart defines by these names. */
const CURRENT_YEAR = 'url(#currentYearGrad)'
/**
 * Only the default set fills last year's bar with this gradient; premium gives that bar a plain
 * colour.
 */
const LAST_YEAR = 'url(#lastYearGrad)'

/**
 * The order of the spreads decides: retrieved colours replace fixed ones, and the tenant's replace
 * both. Spreading identityColors once more also brings back a name that KEPT_COLORS filtered out,
 * if the tenant sets it. The nested sections come last and win over a flat entry of the same name.
 * Within workflow and tabBar the section is spread first, so the keys written after it replace its
 * own. What premium sets and this set omits outlives a switch back to default.
 */
export const defaultColors = {
  ...flatDefault,
  ...retrievedColors.default,
  ...identityColors,
  linksColor: { color: flat.primary05 },
  statusBadge: sections.statusBadge,
  button: sections.button,
  customModal: sections.customModal,
  customModalAlternative: sections.customModalAlternative,
  formSuccessModal: sections.formSuccessModal,
  icon: sections.icon,
  rating: sections.rating,
  banner: sections.banner,
  tab: sections.tab,
  separatorBar: sections.separatorBar,
  background: sections.background,
  providers: sections.providers,
  text: sections.text,
  power: sections.power,
  references: sections.references,
  notifications: sections.notifications,
  profileMenu: sections.profileMenu,
  rightArrowIcon: sections.rightArrowIcon,
  Dashboard: sections.Dashboard,
  AccountSelectionList: { selected: flat.primary },
  associationMethod: sections.associationMethod,
  tabBar: { ...sections.tabBar, label: flat.actionAccent05 },
  addressBadge: sections.addressBadge,
  headerWithAddressBadge: sections.headerWithAddressBadge,
  paymentFlow: sections.paymentFlow,
  workflow: {
    ...sections.workflow,
    backgroundWorkflow: '#FAFBFC',
    summaryTitleBackground: flat.primary05,
    progressBarColor: '#24BAE5',
    stepCounter: flat.primary,
  },
  InterbankingVoucher: sections.InterbankingVoucher,
  NoSmartConsumption: {
    linearData: '#677489',
    simpleBar: CURRENT_YEAR,
    prevSimpleBar: LAST_YEAR,
    simpleBarInit: flat.actionAccent04,
    simpleBarEnd: flat.identitySolidTone1,
    prevSimpleBarInit: flat.actionNeutral04,
    prevSimpleBarEnd: flat.identitySolidTone2,
    consumption_on_peak: '#001A45',
    consumption_remainder: '#406E8E',
    consumption_valley: '#BFCFD9',
    prev_consumption_on_peak: '#146176',
    prev_consumption_remainder: '#5BCBEB',
    prev_consumption_valley: '#C8EEF8',
    exceeded_power: '#FDAA29',
  },
}

/**
 * Premium has a main colour of its own: this constant, not the tenant's identity colour, fills the
 * links, buttons, headers and tab labels of the premium set.
 */
const primary = '#0E59A3'
/**
 * A quarter of primary over white. For red, 255 - 0.25 × (255 - 14) is 194.75, rounded to 195,
 * which is C3. It does not follow by itself when primary changes.
 */
const primary25 = '#C3D5E8'
/**
 * A tenth of primary over white: red is 255 - 0.1 × (255 - 14), about 230, which is E6.
 */
const primary10 = '#E6EEF5'
/**
 * Index 0 to 4 stands for shade 01 to 05, so blue[3] becomes actionAccent04. The accent and
 * neutral families both take these values and look alike for premium users. The last two entries
 * are equal, so shades 04 and 05 cannot be told apart. As a readonly tuple it lets the compiler
 * reject an index past 4.
 */
const blue = ['#E6EEF5', '#C3D5E8', '#4B83BA', '#2C67A6', '#2C67A6'] as const

/**
 * Spread into both the stacked bar chart and the pie chart, so that a concept has the same colour
 * in each. Two concepts, other_concepts and previous_balance, share one colour.
 */
const billConcepts = {
  fixed_amount: '#21c7e4',
  power_amount: '#afb1b3',
  variable_amount: '#274658',
  adjustments: '#47AAEB',
  taxes: '#9cb0ff',
  default: '#587392',
  other_concepts: '#ffe05d',
  previous_balance: '#ffe05d',
  power_excess_fee: '#FF9C00',
  purchased_power_amount: '#02db00',
  exceeded_power_amount: '#fdaa29',
  hired_power_amount: '#00C48C',
}
/**
 * The pie chart and the circular chart refer to this same object, so writing to it through one
 * would show in the other. The circular chart also spreads the pair on its own level.
 */
const dailyAverage = { initColor: '#2F90EA', stopColor: '#0357A5' }

/**
 * Error and negative shades come from flatColors and not from flat, so a tenant's identity colours
 * do not alter them here. Retrieved premium colours can replace the flat entries above their
 * spread, but not a nested section below it. Entries read from AppColors are evaluated once, when
 * this module loads: they hold the map's values of that moment and do not follow later merges.
 */
export const premiumColors = {
  actionAccent01: blue[0],
  actionAccent02: blue[1],
  actionAccent03: blue[2],
  actionAccent04: blue[3],
  actionAccent05: blue[4],
  actionNeutral01: blue[0],
  actionNeutral02: blue[1],
  actionNeutral03: blue[2],
  actionNeutral04: blue[3],
  actionNeutral05: blue[4],
  actionError01: flatColors.actionError01,
  actionError02: flatColors.actionError02,
  actionError03: flatColors.actionError03,
  actionError04: flatColors.actionError04,
  actionError05: flatColors.actionError05,
  actionNegative01: flatColors.actionNegative01,
  actionNegative02: flatColors.actionNegative02,
  actionNegative03: flatColors.actionNegative03,
  actionNegative04: flatColors.actionNegative04,
  actionNegative05: flatColors.actionNegative05,
  identitySolidTone1: '#358AC2',
  identitySolidTone2: '#0F5294',
  identitySolidTone3: '#00CB00',
  identitySolidTone4: '#30DDB4',
  identitySolidTone5: '',
  shadow: 'rgba(211, 211, 211, 0.71)',
  primary,
  primary75: '#4B83BA',
  primary25,
  primary10,
  topBarStart: '#1D1D1B',
  topBarEnd: '#0CB3FA',
  ...retrievedColors.premium,
  roundView: { outerContainer: { backgroundColor: primary } },
  linksColor: { color: primary },
  button: { defaultButtonColor: primary },
  headerWithAddressBadge: { containerBackgroundColor: primary },
  paymentFlow: { headerBackgroundColor: primary, tooltipBackgroundColor: '#333333' },
  tabBar: { label: primary },
  lastReadingInput: { meterReading: { backgroundColor: primary } },
  Dashboard: {
    PrepaidAccount: { backgroundColor: primary },
    CommercialAlert: { backgroundColor: '#01579B' },
  },
  notifications: {
    notificationAccountCategory: primary,
    notificationBalanceCategory: primary,
    notificationOutageCategory: '#F44336',
    notSeenNotification: '#E8E8E8',
  },
  NotificationBadge: { backgroundColor: AppColors.green, borderColor: AppColors.white },
  workflow: {
    nextButtonbackgroundColor: AppColors.actionAccent04,
    returnButtonColor: AppColors.actionAccent05,
    returnButtonBackgroundColor: AppColors.actionAccent01,
    selectedItemBackgroundColor: primary,
    headerBackgroundColor: primary,
    summaryTitleBackground: primary,
    stepCounter: primary,
    disableButtonBackground: AppColors.actionAccent05,
  },
  yearBar: { smartCurrentYear: '#274658', smartPreviousYear: '#AFB1B3' },
  charts: {
    hiredPowerColor: '#274658',
    barChart: {
      stroke: '#02db00',
      lastYearStroke: '#FCC4AB',
      variableGranularityHistory: {
        overHiredPower: '#FF9B01',
        noSmartPreviousInit: '#afb1b3',
        noSmartPreviousFinish: '#afb1b3',
        noSmartCurrentInit: '#274658',
        noSmartCurrentFinish: '#21c7e4',
        smartPreviousInit: '#afb1b3',
        smartPreviousFinish: '#e6e5e5',
        smartCurrentInit: '#274658',
        smartCurrentFinish: '#274658',
      },
      simpleGranularityHistory: { smartCurrentInit: '#274658', smartCurrentFinish: '#274658' },
      period: {
        overHiredPower: '#FF9B01',
        smartCurrentInit: '#274658',
        smartCurrentFinish: '#274658',
        smartPreviousInit: '#afb1b3',
        smartPreviousFinish: '#e6e5e5',
      },
    },
    stackedBarChart: { ...billConcepts },
    pieChart: { ...billConcepts, dailyAverageChart: dailyAverage },
    horizontalBarsChart: {
      weeklyAverageChart: { initColor: '#196BAE', stopColor: '#196BAE' },
      dailyMax: { initColor: '#196BAE', stopColor: '#196BAE', exceededPower: '#FF9C00' },
    },
    circularChart: { ...dailyAverage, limitColor: '#FF9B00', dailyAverage },
  },
  periodChartDetail: { progressBar: '#2C67A6' },
  NoSmartConsumption: {
    linearData: '#00CB00',
    simpleBar: CURRENT_YEAR,
    prevSimpleBar: '#5C87AB',
    simpleBarInit: '#2F90EA',
    simpleBarEnd: '#0357A5',
    prevSimpleBarInit: '#00CB00',
    prevSimpleBarEnd: '#00CB00',
    consumption_on_peak: primary,
    consumption_remainder: '#4B83BA',
    consumption_valley: '#E6EEF5',
    prev_consumption_on_peak: '#006100',
    prev_consumption_remainder: '#00CB00',
    prev_consumption_valley: '#BFF2BF',
  },
}

/** Sections of the theme that only premium users change. */
export const premiumSections = {
  consumptionProjection: {
    billingProjectionDetail: {
      itemTitleProps: { selectedBackgroundColor: primary10 },
      projectionDetail: { selectedBackgroundColor: primary },
    },
  },
  consumptionSimulator: {
    periodConsumptionSelection: { selectedBackgroundColor: AppColors.primary },
    applianceSelection: { applianceCounter: { backgroundColor: AppColors.primary } },
    applianceLoad: {
      tooltipColor: AppColors.primary,
      load: {
        borderColor: AppColors.primary,
        unselectedBorderColor: AppColors.primary,
        selectedBackgroundColor: primary25,
        selectedBorderColor: AppColors.primary05,
      },
    },
    categoryEdition: {
      loadType: {
        addition: {
          backgroundColor: AppColors.semanticSuccess01,
          labelProps: { color: AppColors.semanticSuccess05 },
        },
        subtraction: {
          backgroundColor: AppColors.actionError01,
          labelProps: { color: AppColors.actionError05 },
        },
      },
    },
  },
}
