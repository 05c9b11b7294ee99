/** What the summary's tabs take from the screen that shows them. */
import { createContext, type ComponentType, useContext } from 'react'
import type { ImageSourcePropType } from 'react-native'

import type { QVActionCardProps } from '@kit'

import type { SmartBill } from '../types'

type Text = (values: Record<string, string | number | undefined>) => string

export type ConsumptionTexts = {
  title: string
  description: string
  bimestral: {
    title: string
    description: string
    cards: { icon: string; title: string; description: string }[]
  }
  billing: {
    title: string
    tagLabel: (isBilled: boolean) => string
    periodDetail: Text
    clarification: Text
  }
  youConsumedTitle: string
  youConsumedDescription: Text
  comparisonTitle: string
  evolution: {
    title: string
    description: string
    noData: string
    decreased: Text
    increased: Text
    period: (number: string | undefined, isBimonthly: boolean) => string
  }
  reiteration: { title: string; description: string; button: string }
}

export type RateTexts = {
  title: string
  helpText: string
  unit: string
  yourConsumption: string
  yourRate: string
  startRateValueLabel: Text
  limitRateValueLabel: Text
  seeRatesTable: string
}

export type BillingTexts = {
  adhered: string
  notAdhered: string
  automaticDebit: string
  digitalBill: string
  downloadBill: string
  totalAmount: string
  firstExpiration: Text
  secondExpiration: Text
  rate: RateTexts
  titular: { title: string; address: string; holder: string; clientNumber: string; ivaCondition: string }
  account: { title: string; readingType: string; meterNumber: string }
}

export type HeaderTexts = {
  attachment: string
  billType: string
  issueDate: string
  accountNumber: string
  supplyAddress: string
}

export type SummaryContextValue = {
  bill: SmartBill
  texts: {
    consumptions: ConsumptionTexts
    billing: BillingTexts
    header: HeaderTexts
    glossary: { title: string; previous: string; next: string }
    questions: { title: string; generatedBy: string; open: string }
  }
  assets: {
    UtilityLogo: ImageSourcePropType
    /** Behind the cards about the bimonthly reading. */
    BackgroundVector: NonNullable<QVActionCardProps['BackgroundImage']>
    /** Behind a card, in the colour of what it says. */
    StatusBackground: ComponentType<{ variant?: string }>
  }
  formatters: {
    numberFormatter: (value?: number | string | null) => string | number | null | undefined
    formatAmount: (amount?: number) => string | false
    clientNumberFormatter: (clientNumber: string) => string
  }
  handlers: {
    handleGoToDigitalBill: () => void
    handleAutomaticDebitAdherence: () => void
    handleDownloadBill: () => void
    handleGoToReiteration: () => void
    trackRedirectionToExternalLink: (link: string) => void
  }
}

const SummaryContext = createContext<SummaryContextValue | undefined>(undefined)
export const SummaryProvider = SummaryContext.Provider

export function useSummary(): SummaryContextValue {
  const value = useContext(SummaryContext)
  if (!value) throw new Error('The tabs stand inside the summary')
  return value
}
