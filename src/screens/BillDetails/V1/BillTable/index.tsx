/*
 * Puts the bill table together from top to bottom: number and issue date, main data, concepts, and
 * the total. It splits the mapped data among these parts and leaves the error and empty cases to a
 * wrapper around them, which also receives the refresh handler.
 */
import { StyleSheet, View } from 'react-native'
import { QVLabel, Surface } from '@kit'

import { writeDate } from '@app/components/calendarDates'
import { formatMoney } from '@app/components/formatting'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { isEmpty } from '@common/collections'

import type { SectionProps } from '../types'
import { Concepts } from './Concepts'
import { MainBillData } from './MainBillData'

/**
 * The header and total use this branch of the test ids; MainBillData takes its own branch from the
 * same tree.
 */
const ids = TEST_IDS.billDetails.table

function Header({ externalId, issuedOn }: { externalId: string; issuedOn?: string }) {
  // Written before the layout so that the result can be tested: if no text comes out, the whole
  // right-hand block is left out, label included.
  const issued = writeDate(issuedOn)
  return (
    <View style={[styles.header, { backgroundColor: AppColors.light04 }]}>
      <View style={styles.number}>
        <QVLabel dataTestId={ids.header.bill.label}>{t('BillDetails:bill')}</QVLabel>
        <QVLabel dataTestId={ids.header.bill.value} weight="medium">
          {externalId}
        </QVLabel>
      </View>
      {issued ? (
        <View style={styles.issued}>
          <QVLabel dataTestId={ids.header.issuedOn.label}>{t('BillDetails:issuedOn')}</QVLabel>
          <QVLabel dataTestId={ids.header.issuedOn.value} weight="medium">
            {issued}
          </QVLabel>
        </View>
      ) : null}
    </View>
  )
}

function Amount({ amount }: { amount?: number }) {
  return (
    <View style={[styles.amount, { backgroundColor: AppColors.actionAccent01 }]}>
      <QVLabel dataTestId={ids.totalToPay.label} variant="subtitle1" weight="medium">
        {t('BillDetails:totalToPay')}
      </QVLabel>
      <QVLabel dataTestId={ids.totalToPay.value} variant="subtitle1" weight="medium">
        {formatMoney(amount)}
      </QVLabel>
    </View>
  )
}

/** The bill as a table. */
export function BillTable({ billDataTable, billDetails, error, onRefresh }: SectionProps) {
  // Takes out the four fields for the other parts; the rest matches what MainBillData accepts, so
  // a new field reaches it without a change here. This runs before the error is looked at, so
  // billDataTable has to be an object even when there is an error.
  const { amount, concepts, externalId, issuedOn, ...mainData } = billDataTable
  // The wrapper gets the error itself if there is one, and otherwise the result of the emptiness
  // check, so an empty bill is treated like a failure.
  return (
    <NoResultsWrapper error={error || isEmpty(billDetails)} onRefresh={onRefresh}>
      <Surface style={styles.card}>
        <Header externalId={externalId} issuedOn={issuedOn} />
        <MainBillData {...mainData} />
        <Concepts concepts={concepts} />
        <Amount amount={amount} />
      </Surface>
    </NoResultsWrapper>
  )
}

/**
 * Together with overflow on the card, this cuts the coloured header and total strip to the
 * corners; their own backgrounds are square.
 */
const RADIUS = 6
const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: RADIUS, overflow: 'hidden' },
  header: { flexDirection: 'row', gap: 32, justifyContent: 'space-between', padding: 16 },
  number: { flexShrink: 1 },
  issued: { alignItems: 'flex-end' },
  amount: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, padding: 16 },
})
