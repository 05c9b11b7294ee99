/*
 * Lays out a bill on one page as a column of cards, running from its period and issue date down to
 * the rate. BillSummary passes the same bill to each card, while Header and BillRate fetch their
 * own texts from useSmartBill, so the page must be rendered where that context is available. The
 * validators decide whether the power graphic and the banner appear and which sentence goes with
 * the comparison. Setting temporalyDisabled takes away the comparison and the banner, and is also
 * handed to Period.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, QVStatus } from '@kit'

import { DebtStatusBadge } from '../../components/badges'
import { Card, Cards } from '../../components/Card'
import { Label } from '../../components/Label'
import { Banner } from '../../components/links'
import { PercentageComparison } from '../../components/PercentageComparison'
import { Period } from '../../components/Period'
import { type StepProps, useSmartBill } from '../../context'
import { getCurrentPeriod, getSavingsPercentage } from '../../record'
import { stringOrDash, writeDay } from '../../writing'
import { AmountData } from '../MainBillData/AmountData'
import { ConsumptionCard } from '../MainBillData/ConsumptionCard'
import { PowerConsumptionGraphic } from '../MainBillData/PowerConsumptionGraphic'
import { ConceptSummary } from './ConceptSummary'

function Header({ bill, temporalyDisabled }: StepProps) {
  const { texts } = useSmartBill().config
  const period = getCurrentPeriod(bill)
  // The issue date of the current settlement goes before that of the period. Only null or
  // undefined falls through the ??, so an empty string in the settlement would be kept.
  const issuedOn = writeDay(period.settlements?.current?.issued_on ?? period.issued_on)
  return (
    <Card>
      <Period bill={bill} temporalyDisabled={temporalyDisabled} />
      <View style={styles.row}>
        <QVLabel
          colorTheme="gray"
          variant="small"
        >{`${texts.issuedOnDate}: ${stringOrDash(issuedOn)}`}</QVLabel>
        <DebtStatusBadge statusLabel={bill.debt_status_label} warning={bill.warning} />
      </View>
    </Card>
  )
}

function BillRate({ bill: { client } }: StepProps) {
  const { texts } = useSmartBill().config
  // The empty object stands in for a client or a rate that is missing, so that the destructuring
  // does not throw; category and purchased are then undefined.
  const { category, purchased } = client?.rate ?? {}
  return (
    <Card>
      <View style={styles.row}>
        <View style={styles.rate}>
          <QVLabel weight="semibold">{texts.rate}</QVLabel>
          <QVStatus withoutIcon labelProps={{ variant: 'small', weight: 'medium' }} style={PILL}>
            {`${texts.category} ${stringOrDash(category)}`}
          </QVStatus>
        </View>
        <Label colorTheme="accent" variant="title1" weight="semibold">
          {purchased}
        </Label>
      </View>
    </Card>
  )
}

/** The explanation on one page. */
export function BillSummary({ bill, temporalyDisabled = false }: StepProps) {
  const { assets, config } = useSmartBill()
  const { externalLinks, texts, validators } = config
  // Compared with undefined below rather than tested for truth, because savings of 0 are a result
  // to show while undefined leaves the comparison out.
  const savings = getSavingsPercentage(getCurrentPeriod(bill))
  return (
    <Cards>
      <Header bill={bill} temporalyDisabled={temporalyDisabled} />
      <AmountData bill={bill} />
      <ConceptSummary bill={bill} />
      <ConsumptionCard bill={bill} />
      {savings === undefined || temporalyDisabled ? null : (
        <PercentageComparison
          savings={savings}
          sentence={
            validators.withPowerComparison(bill)
              ? texts.powerComparisonWithLastYearPeriod
              : texts.comparisonWithLastYearPeriod
          }
        />
      )}
      {validators.showPowerConsumptionGraphic(bill) ? <PowerConsumptionGraphic bill={bill} /> : null}
      <BillRate bill={bill} />
      {validators.showBillSummaryBanner(bill) && !temporalyDisabled ? (
        <Banner
          image={assets.ConsumptionDetailBanner}
          label={texts.consumptionTitle}
          url={externalLinks.consumptionDetailLink}
        />
      ) : null}
    </Cards>
  )
}

/**
 * The const assertion keeps 'flex-start' a literal type; widened to string it would no longer fit
 * a style's alignSelf.
 */
const PILL = { container: { alignSelf: 'flex-start', borderRadius: 20 } } as const

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  rate: { gap: 4 },
})
