/*
 * Lays out the bill held in the store as one card: number and issue date, client, consumption
 * period, concepts, and the total with its payment state. Each block is drawn only if its part of
 * the record is there, so a partial bill gives a shorter card. The bill and its current period
 * come from the store, while status comes from the caller and affects only the payment state.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVLabel, Surface } from '@kit'

import { writeDate } from '@app/components/calendarDates'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { capitalize } from '@common/text'

import { writeAmount } from './amounts'
import { ConceptCard } from './ConceptCard'
import { formatPeriodDate } from './dates'
import { getCurrentPeriod } from './period'

/**
 * Drops the title together with the value. An empty string counts as no value too, which the fare
 * relies on: with neither part known, the join gives '' and the line disappears.
 */
function Line({ title, children }: { title: string; children?: ReactNode }) {
  if (!children) return null
  return (
    <QVLabel>
      <QVLabel variant="small" weight="bold">
        {title}
      </QVLabel>
      {'  '}
      {children}
    </QVLabel>
  )
}

/** Until when the bill is to be paid; of a bill that is paid, that it is. */
function PaymentState({ expiresOn, status }: { expiresOn?: string; status?: string }) {
  // The mapper runs before status is checked, so it has to accept undefined. Success counts as
  // paid only when there is a status, whatever theme the mapper gives for a missing one.
  const { backgroundColor, colorTheme } = statusPropsMapper(status)
  if (status && colorTheme === 'success') {
    return (
      <StatusBadgeItem
        backgroundColor={AppColors[backgroundColor]}
        colorTheme={colorTheme}
        value={capitalize(status)}
      />
    )
  }
  // Reached only for bills not shown as paid. Without a date that can be written, nothing is
  // drawn.
  const until = writeDate(expiresOn)
  return until ? (
    <QVLabel colorTheme="gray" variant="small">
      {`${t('BillDetails:until')}${until}`}
    </QVLabel>
  ) : null
}

type Props = {
  /** Whether the bill is paid, where the screen before knew it. */
  status?: string
}

/** The bill as one list. What the record lacks is left out. */
export function FlatDetails({ status }: Props) {
  // The bill itself must be an object, as it is destructured at once; its fields may be missing.
  // Only the first expiration is used further down, and an empty list simply leaves the date out.
  const smartBill = useAppSelector(({ bill }) => bill.smartBill)
  const { client, detail, expirations = [] } = smartBill
  // May be undefined, so the dates read from it are chained. The issue date and the period are
  // then each left out on their own.
  const settlements = getCurrentPeriod(smartBill)?.settlements
  const issuedOn = writeDate(settlements?.current?.issued_on, 'DD/MM/YY')
  const period = formatPeriodDate(settlements?.start_date, settlements?.end_date)
  // The fare joins the parts that are known: "T1" and "R" give "T1-R", and "T1" alone gives "T1"
  // with no dash.
  const { purchased, category } = client?.rate ?? {}
  // For blocks with a line above them. The concepts block sets its own combination, because its
  // cards bring their vertical padding and it adds only the horizontal one.
  const rule = [styles.block, styles.rule, { borderColor: AppColors.light04 }]

  return (
    <Surface style={[styles.card, { backgroundColor: AppColors.white }]}>
      <View style={[styles.header, { backgroundColor: AppColors.primary }]}>
        <QVLabel colorTheme="light" variant="subtitle1" weight="semibold">
          {`${t('BillDetails:bill')} ${smartBill.bill_number ?? '-'}`}
        </QVLabel>
        {issuedOn ? <QVLabel colorTheme="light">{`${t('BillDetails:emitted')}${issuedOn}`}</QVLabel> : null}
      </View>

      {client ? (
        <View style={styles.block}>
          <QVLabel weight="semibold">{client.holder_name}</QVLabel>
          <QVLabel colorTheme="gray">
            {client.client_number && `${t('BillDetails:accountNumber')} ${client.client_number}`}
          </QVLabel>
          <QVLabel colorTheme="gray">{client.account_address}</QVLabel>
          <Line title={t('BillDetails:fare')}>{[purchased, category].filter(Boolean).join('-')}</Line>
          <Line title={t('BillDetails:ivaStatus')}>{client.iva_condition}</Line>
        </View>
      ) : null}

      {period ? (
        <View style={rule}>
          <QVLabel weight="semibold">{t('BillDetails:consumptionPeriod')}</QVLabel>
          <QVLabel weight="semibold">{period}</QVLabel>
        </View>
      ) : null}

      {detail?.concepts?.length ? (
        <View style={[styles.concepts, styles.rule, { borderColor: AppColors.light04 }]}>
          {detail.concepts.map((concept, index) => (
            <ConceptCard key={`${concept.title}-${index}`} concept={concept} />
          ))}
        </View>
      ) : null}

      {detail ? (
        <View style={styles.block}>
          <View style={styles.total}>
            <QVLabel weight="bold">{t('BillDetails:totalToPay')}</QVLabel>
            <PaymentState expiresOn={expirations[0]?.date} status={status} />
          </View>
          <QVLabel variant="title1" weight="bold">
            {writeAmount(detail.total_amount)}
          </QVLabel>
        </View>
      ) : null}
    </Surface>
  )
}

/**
 * Overflow hidden lets the card's rounded corners clip the coloured header, which has no radius of
 * its own.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  header: { gap: 2, padding: 16 },
  block: { gap: 4, padding: 16 },
  concepts: { paddingHorizontal: 16 },
  rule: { borderTopWidth: StyleSheet.hairlineWidth },
  total: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 12 },
})
