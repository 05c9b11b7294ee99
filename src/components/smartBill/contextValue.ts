/** What the app hands to the steps that explain a bill. Whoever shows them adds the bill's own rate stages. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { SmartBillContextValue as ContextValue } from '@smart-bill/context'
import { LINK_NAMES, TEXT_NAMES } from '@smart-bill/texts'
import type { SmartBill } from '@smart-bill/types'

import { formatters } from './formatters'

/**
 * Joins both name lists, so that `textsOf` refuses a name that is in neither.
 */
type TextName = (typeof TEXT_NAMES)[number] | (typeof LINK_NAMES)[number]

/**
 * Translates each name under the `SmartBill` namespace and keeps the name as the key. It runs
 * while this module loads, so the texts stay in the language of that moment. The cast restores the
 * key names, which `Object.fromEntries` loses.
 */
const textsOf = <Name extends TextName>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, t(`SmartBill:${name}`)])) as Record<Name, string>

/** Whether the period is billed at once. One that is divided into bills has no power and no network of its own. */
const isOneSettlement = ({ periods }: SmartBill) => periods?.[0]?.settlements?.total_settlements === 1
const never = () => false

/**
 * Most of these share `isOneSettlement`, which is true only for a count of exactly 1 in the first
 * period. A bill without periods or settlements therefore counts as divided, and those parts stay
 * hidden.
 */
const validators: ContextValue['config']['validators'] = {
  // A missing client or rate gives false, since undefined is not equal to `T2`.
  useCosinePhi: ({ client }) => client?.rate?.purchased === 'T2',
  // The reverse of the checks below: a bill with 2 settlements shows this banner, and so does one
  // whose count is missing.
  showBillSummaryBanner: (bill) => !isOneSettlement(bill),
  showBanner: UtilityConfiguration.lastBill.parameters.smartBill.showBanner,
  showPowerConsumptionGraphic: isOneSettlement,
  showPowerConsumptionData: isOneSettlement,
  withPowerComparison: isOneSettlement,
  showTransformationCenter: isOneSettlement,
  showFeederLine: isOneSettlement,
  showSupplyTitle: isOneSettlement,
  showSimplePeriod: isOneSettlement,
  showActiveReactiveComparison: isOneSettlement,
  showRateDescription: never,
  showPeriodWithMonth: never,
  showConsumptionDays: never,
  showNisNumber: never,
}

const pictures = AssetRegistry.SmartBill

/**
 * Built once on load and shared by all who import it, so extend a copy and leave this object
 * unchanged.
 */
export const SmartBillContextValue: ContextValue = {
  assets: {
    AccountIcon: pictures['account-icon'],
    AlertIcon: pictures['alert-icon'],
    ConsumptionIncrementIcon: pictures['consumption-increment-icon'],
    ConsumptionInvariantIcon: pictures['consumption-invariant-icon'],
    ConsumptionReductionIcon: pictures['consumption-reduction-icon'],
    EmailIcon: pictures['email-icon'],
    EnergyIcon: pictures['energy-icon'],
    FeederLineIcon: pictures['feeder-line-icon'],
    HolderIcon: pictures['holder-icon'],
    IdeaIcon: pictures['idea-icon'],
    LocationIcon: pictures['location-icon'],
    MailIcon: pictures['mail-icon'],
    MeasurementIcon: pictures['measurement-icon'],
    MeterIcon: pictures['meter-icon'],
    MiniCheck: pictures['minicheck-icon'],
    ParticularConditionsIcon: pictures['particular-conditions-icon'],
    ReadingDateIcon: pictures['reading-date-icon'],
    ReadingTypeIcon: pictures['reading-type-icon'],
    TaxIcon: pictures['smartbill-icon'],
    TimeIcon: pictures['time-icon'],
    UtilityLogo: pictures['utility-logo'],
    ConsumptionSimulatorBanner: pictures['consumption-simulator-banner'],
    ConsumptionDetailBanner: pictures['consumption-detail-banner'],
  },
  config: {
    texts: textsOf(TEXT_NAMES),
    externalLinks: textsOf(LINK_NAMES),
    formatters,
    validators,
    showZeroConcepts: false,
  },
}
