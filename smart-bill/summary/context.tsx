/** What the summary's tabs take from the screen that shows them. */
import { createContext, type ComponentType, type ReactNode, useContext } from 'react'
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
    /** Their texts may name the first and the last day of the reading, and how many there are. */
    cards: { icon: string; title: string; description: Text }[]
  }
  billing: {
    title: string
    dateRange?: Text
    tagLabel: (isBilled: boolean) => string
    /** Without a month while the settlement's bill isn't issued. */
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
  /** Where the bill charges more than the month that rates are about. */
  yourMonthlyConsumption?: string
  yourRate: string
  startRateValueLabel: Text
  limitRateValueLabel: Text
  /** For rates with a limit instead of stages. */
  currentValueWithUnitLabel?: Text
  maxValueWithUnitLabel?: Text
  tooltipContent?: string
  seeRatesTable: string
  seeBill?: string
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
    glossary: { position: Text; previous: string; next: string }
    questions: { title: string; generatedBy: string; open: string; retry: string }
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

/** What the cards take that also stand on their own, such as for a bill that is only expected. */
export type BillCardValue = {
  bill: SmartBill
  texts: {
    consumptions: Pick<ConsumptionTexts, 'billing'>
    billing: Pick<BillingTexts, 'rate'>
  }
  formatters: Pick<SummaryContextValue['formatters'], 'formatAmount' | 'numberFormatter'>
  handlers: Pick<SummaryContextValue['handlers'], 'trackRedirectionToExternalLink'>
}

const BillCardContext = createContext<BillCardValue | undefined>(undefined)
export const BillCardProvider = BillCardContext.Provider

export function useBillCard(): BillCardValue {
  const value = useContext(BillCardContext)
  if (!value) throw new Error('The card stands inside the summary, or a provider of its own')
  return value
}

const SummaryContext = createContext<SummaryContextValue | undefined>(undefined)

export const SummaryProvider = ({ value, children }: { value: SummaryContextValue; children: ReactNode }) => (
  <SummaryContext.Provider value={value}>
    <BillCardProvider value={value}>{children}</BillCardProvider>
  </SummaryContext.Provider>
)

export function useSummary(): SummaryContextValue {
  const value = useContext(SummaryContext)
  if (!value) throw new Error('The tabs stand inside the summary')
  return value
}
