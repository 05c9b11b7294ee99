/**
 * What the steps of the explanation take from whoever shows them: texts, addresses, pictures, the tenant's way of
 * writing numbers, and which of their parts a bill gets.
 */
import { createContext, type ComponentType, type ReactNode, useContext } from 'react'
import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native'

import type { ExplainerLinks, ExplainerTexts } from './texts'
import type { RateStage, SmartBill } from './types'

/** A picture that is drawn, in its own colours unless it is given one. */
export type Drawing = ComponentType<{
  width?: number
  height?: number
  color?: string
  style?: StyleProp<ViewStyle>
}>

export type IconName =
  | 'AccountIcon'
  | 'AlertIcon'
  | 'ConsumptionIncrementIcon'
  | 'ConsumptionInvariantIcon'
  | 'ConsumptionReductionIcon'
  | 'EmailIcon'
  | 'EnergyIcon'
  | 'FeederLineIcon'
  | 'HolderIcon'
  | 'IdeaIcon'
  | 'LocationIcon'
  | 'MailIcon'
  | 'MeasurementIcon'
  | 'MeterIcon'
  | 'MiniCheck'
  | 'ParticularConditionsIcon'
  | 'ReadingDateIcon'
  | 'ReadingTypeIcon'
  | 'TaxIcon'
  | 'TimeIcon'

type Rule = (bill: SmartBill) => boolean

export type SmartBillContextValue = {
  assets: Record<IconName, Drawing> & {
    UtilityLogo: ImageSourcePropType
    ConsumptionSimulatorBanner: ImageSourcePropType
    ConsumptionDetailBanner: ImageSourcePropType
  }
  config: {
    texts: ExplainerTexts
    externalLinks: ExplainerLinks
    formatters: {
      numberFormatter: (value?: number | string | null) => string | number | null | undefined
      /** Takes a fraction of 1. */
      percentageFormatter: (ratio?: number | null) => string | number | null | undefined
      clientNumberFormatter: (clientNumber: string) => string
      rateFormatter: (rate: string, category: string) => string
    }
    validators: {
      useCosinePhi: Rule
      showPowerConsumptionGraphic: Rule
      showBillSummaryBanner: Rule
      showBanner: boolean
      showPowerConsumptionData: Rule
      withPowerComparison: Rule
      showTransformationCenter: Rule
      showFeederLine: Rule
      showSupplyTitle: Rule
      showSimplePeriod: Rule
      showActiveReactiveComparison: Rule
      showRateDescription: Rule
      showPeriodWithMonth: Rule
      showConsumptionDays: Rule
      /** Takes the client's number away from the holder's data and puts it beside the meter's. */
      showNisNumber: Rule
    }
    /** Also lists what was charged with 0. */
    showZeroConcepts: boolean
    /** Those of the bill that is explained. */
    rateStages?: readonly RateStage[]
  }
}

/** What every step gets. */
export type StepProps = {
  bill: SmartBill
  /** Leaves out what compares with the year before, and names periods by their last month. */
  temporalyDisabled?: boolean
}

const SmartBillContext = createContext<SmartBillContextValue | undefined>(undefined)

export const SmartBillProvider = ({
  context,
  children,
}: {
  context: SmartBillContextValue
  children?: ReactNode
}) => <SmartBillContext.Provider value={context}>{children}</SmartBillContext.Provider>

export function useSmartBill(): SmartBillContextValue {
  const value = useContext(SmartBillContext)
  if (!value) throw new Error('The steps of the explanation stand inside a SmartBillProvider')
  return value
}
