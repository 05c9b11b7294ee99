/*
 * Builds the billing tab out of cards, in the order and selection that the layout gives.
 * BillingTab looks up each enabled name in a map of its cards and skips those it doesn't know.
 * Most cards read the bill, the texts and the formatters from the summary context; what the
 * context isn't asked for, such as the stages and the state of the download, is handed down as
 * props. Values that the record lacks are dropped, or written as a dash where their place has to
 * stay.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVActionCard, QVLabel, Surface, useTheme } from '@kit'

import { DASH, writeDay } from '../../writing'
import { useSummary } from '../context'
import type { LayoutEntry } from '../layout'
import type { Stage } from './rate'
import { RateCard } from './RateCard'

function TotalCard() {
  const { bill, formatters, texts } = useSummary()
  // Matches by the number of the expiration, not by its place in the list, so the order in the
  // record doesn't matter. A bill with number 1 alone leaves second undefined, and no date is
  // written for it.
  const [first, second] = [1, 2].map((wanted) => bill.expirations?.find(({ number }) => number === wanted))
  return (
    <Surface style={styles.card}>
      <View style={styles.row}>
        <QVLabel variant="subtitle1" weight="medium">
          {texts.billing.totalAmount}
        </QVLabel>
        <QVLabel colorTheme="accent" variant="title1" weight="medium">
          {formatters.formatAmount(bill.detail?.total_amount) || DASH}
        </QVLabel>
      </View>
      <View>
        {[
          first && texts.billing.firstExpiration({ date: writeDay(first.date) ?? DASH }),
          second && texts.billing.secondExpiration({ date: writeDay(second.date) ?? DASH }),
        ].map((expiration, index) => (
          <QVLabel key={index} colorTheme="gray" variant="small" weight="medium">
            {expiration}
          </QVLabel>
        ))}
      </View>
    </Surface>
  )
}

type Action = {
  title: string
  description?: string
  icon?: string
  /**
   * Has three states: true shows the card as adhered and takes away its action, false shows it as
   * pending and keeps the action, and undefined means that adherence doesn't apply, so no status
   * is drawn.
   */
  isAdhered?: boolean
  isBusy?: boolean
  onPress: () => void
}

/**
 * Both come from outside the bill, unlike the adherence to the digital bill, which is read from
 * the client.
 */
type ActionProps = { hasAutomaticDebit: boolean; isDownloading: boolean }

/** What is adhered already is only told; the others lead on. */
function ActionCards({ hasAutomaticDebit, isDownloading }: ActionProps) {
  const { bill, handlers, texts } = useSummary()
  const { Palette } = useTheme()
  const { adhered, automaticDebit, digitalBill, downloadBill, notAdhered } = texts.billing
  // The title is also the React key of a card, so the three texts must differ. The download has no
  // isAdhered, which keeps it free of a status and pressable at any time as far as adherence goes.
  const actions: Action[] = [
    {
      title: digitalBill,
      description: bill.client?.email_digital_bill,
      isAdhered: Boolean(bill.client?.adherence_to_digital_bill),
      onPress: handlers.handleGoToDigitalBill,
    },
    { title: automaticDebit, isAdhered: hasAutomaticDebit, onPress: handlers.handleAutomaticDebitAdherence },
    {
      title: downloadBill,
      icon: 'IconDownload',
      isBusy: isDownloading,
      onPress: handlers.handleDownloadBill,
    },
  ]
  // Spread into the card only when adherence is known. Badge text, background and colour are
  // chosen from the same flag here, so they can't disagree.
  const adherenceOf = (isAdhered: boolean) => ({
    status: isAdhered ? 'active' : 'pending',
    statusLabel: isAdhered ? adhered : notAdhered,
    statusAlignment: 'center' as const,
    statusProps: {
      backgroundColor: isAdhered ? Palette.success['01'] : Palette.light['04'],
      colorTheme: isAdhered ? 'success' : 'gray',
    },
  })
  return (
    <View style={styles.actions}>
      {actions.map(({ description, icon = 'IconChevronRight', isAdhered, isBusy, onPress, title }) => (
        <QVActionCard
          key={title}
          {...(isAdhered === undefined ? {} : adherenceOf(isAdhered))}
          classNames={CENTERED}
          description={description}
          headerActions={isAdhered ? [] : [{ id: 'open', isPrimary: true, Icon: icon, colorTheme: 'accent' }]}
          loading={isBusy}
          mainAction={isAdhered ? undefined : onPress}
          title={title}
          titleProps={{ variant: 'subtitle1', weight: 'medium' }}
        />
      ))}
    </View>
  )
}

/**
 * An entry stands or falls with value: without it, also is dropped too, even if it has text. When
 * both are equal, the text is written once, as for a postal address that repeats the account's.
 * The helpText is the key, so it must be unique within one list.
 */
type Value = { value?: string; also?: string; helpText: string }

/** What the record lacks is left out. */
const Values = ({ children }: { children: Value[] }) => (
  <>
    {children
      .filter(({ value }) => value)
      .map(({ also, helpText, value }) => (
        <View key={helpText} style={styles.value}>
          <QVLabel weight="semibold">{value}</QVLabel>
          <QVLabel>{also === value ? undefined : also}</QVLabel>
          <QVLabel colorTheme="gray" variant="small">
            {helpText}
          </QVLabel>
        </View>
      ))}
  </>
)

/**
 * Gives the titular and account cards the same frame and heading; the children decide how their
 * values are laid out.
 */
function DataCard({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Surface style={styles.card}>
      <QVLabel accessibilityRole="header" variant="title3" weight="medium">
        {title}
      </QVLabel>
      {children}
    </Surface>
  )
}

function TitularCard() {
  const { bill, formatters, texts } = useSummary()
  const { address, clientNumber, holder, ivaCondition, title } = texts.billing.titular
  // Without a client all five are undefined, so the card keeps its title and shows no values.
  const { account_address, client_number, holder_name, iva_condition, postal_address } = bill.client ?? {}
  return (
    <DataCard title={title}>
      <Values>
        {[
          { value: account_address, also: postal_address, helpText: address },
          { value: holder_name, helpText: holder },
        ]}
      </Values>
      <View style={styles.columns}>
        <Values>
          {[
            {
              value: client_number && formatters.clientNumberFormatter(client_number),
              helpText: clientNumber,
            },
            { value: iva_condition, helpText: ivaCondition },
          ]}
        </Values>
      </View>
    </DataCard>
  )
}

/**
 * The reading type is taken from the first reading period alone. Either value may be lacking, and
 * the other then has the row to itself.
 */
function AccountCard() {
  const { bill, texts } = useSummary()
  const { meterNumber, readingType, title } = texts.billing.account
  return (
    <DataCard title={title}>
      <View style={styles.columns}>
        <Values>
          {[
            { value: bill.meter_number, helpText: meterNumber },
            { value: bill.reading_periods?.[0]?.type, helpText: readingType },
          ]}
        </Values>
      </View>
    </DataCard>
  )
}

type Props = ActionProps & {
  layout: readonly LayoutEntry[]
  stages: readonly Stage[]
  ratesTableLink?: string
}

/** What the bill charges, and what can be done about it. */
export function BillingTab({ layout, stages, ratesTableLink, hasAutomaticDebit, isDownloading }: Props) {
  // The keys are the names that a layout uses, so renaming one here makes the matching entry
  // vanish without an error. The order of the map has no effect, since the layout is what gets
  // walked.
  const cards = new Map([
    ['AccountCard', () => <AccountCard />],
    [
      'ActionCards',
      () => <ActionCards hasAutomaticDebit={hasAutomaticDebit} isDownloading={isDownloading} />,
    ],
    ['RateCard', () => <RateCard ratesTableLink={ratesTableLink} stages={stages} />],
    ['TitularCard', () => <TitularCard />],
    ['TotalCard', () => <TotalCard />],
  ])
  return (
    <View style={styles.tab}>
      {layout.map(({ enabled, name }) => {
        // The function is called, not used as a component. These arrows are new at each render,
        // and React would take a new component type for another card and mount it afresh, losing
        // state such as that of a pending debounce. Hooks still run inside the cards, as each call
        // just returns an element. The name is the key, so a layout should list a card once.
        const Card = enabled ? cards.get(name) : undefined
        return Card ? <View key={name}>{Card()}</View> : null
      })}
    </View>
  )
}

const CENTERED = { headerTitles: { justifyContent: 'center' } } as const

/**
 * The cards of a row of values grow and shrink to share its width, and wrap when they no longer
 * fit.
 */
const styles = StyleSheet.create({
  tab: { gap: 24 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  actions: { gap: 16 },
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  value: { flexGrow: 1, flexShrink: 1 },
})
