/*
 * Renders the middle part of the bill table: the holder and account first, then a bordered block
 * each for the period, the last reading, its date and the expirations. Blocks without a value are
 * left out whole, label included, so the height varies with the bill. The data arrives already
 * mapped, and what is decided here is mostly visibility, partly by the tenant's configuration.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVIcon, QVLabel, QVTooltip } from '@kit'

import { writeDate } from '@app/components/calendarDates'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { formatPeriod } from '@common/collections'

import type { BillTableData } from '../mapping'

/** Customers without a tax category pay more, and are told so. */
export const NO_CATEGORIZED = 'NO CATEGORIZADO'

const ids = TEST_IDS.billDetails.table.mainBillData

/**
 * Hands a missing date on as undefined, so what is written for it is up to writeDate.
 */
export const dateFormatter = (date?: string) => writeDate(date)

/**
 * The line is on the top edge, so a block that is left out takes its separator with it and no
 * double line remains.
 */
function Block({ children }: { children: ReactNode }) {
  return <View style={[styles.block, { borderColor: AppColors.light04 }]}>{children}</View>
}

function TaxCondition({ value }: { value: string }) {
  // Compares with the exact text, capitals included; a differently written category is still
  // shown, but without the warning icon and its tooltip.
  const isExplained = UtilityConfiguration.billDetails.parameters.hasTooltip && value === NO_CATEGORIZED
  return (
    <View>
      <QVLabel colorTheme="gray">{t('BillDetails:ivaStatus')}</QVLabel>
      <View style={styles.line}>
        <QVLabel>{value}</QVLabel>
        {isExplained ? (
          <QVTooltip
            content={
              <QVLabel colorTheme="light" variant="small">
                {t('BillDetails:taxConditionTooltip')}
              </QVLabel>
            }
            position="bottom"
            styles={{
              tooltip: { backgroundColor: AppColors.dark04 },
              arrow: { borderTopColor: AppColors.dark04 },
            }}
          >
            <QVIcon colorTheme="warning" name="IconInfoTriangle" size={16} />
          </QVTooltip>
        ) : null}
      </View>
    </View>
  )
}

/**
 * Shares its name with the component below, which TypeScript allows because types and values live
 * in separate namespaces. The fields are picked from the table data, so they change along with it.
 */
type Expirations = Pick<BillTableData, 'firstExpiration' | 'secondExpiration' | 'status' | 'statusLabel'>

/** The dates until which the bill can be paid. */
function Expirations({ firstExpiration, secondExpiration, status, statusLabel }: Expirations) {
  const { showExpiration } = UtilityConfiguration.billDetails.parameters
  // A status label is enough to keep the block: without dates it then holds just the badge. With
  // the tenant's switch off, neither dates nor badge appear.
  if (!showExpiration || (!firstExpiration && !statusLabel)) return null

  // Turns the status into the badge's look. backgroundColor is the name of a palette entry, not a
  // colour, and is looked up in AppColors below.
  const { backgroundColor, colorTheme, shade } = statusPropsMapper(status)
  // Drops missing dates but keeps the order, as the position gives the number in the label. Two
  // dates are labelled with index 1 and 2; a first date alone gets the label without a number. The
  // position also serves as the key, so equal dates don't clash.
  const dates = [firstExpiration, secondExpiration].filter((date) => date !== undefined && date !== null)
  return (
    <Block>
      {dates.map((date, index) => (
        <View key={index} style={styles.line}>
          <QVLabel>
            {secondExpiration
              ? t('BillDetails:bothExpiration', { index: index + 1 })
              : t('BillDetails:expiration')}
          </QVLabel>
          <QVLabel colorTheme="gray">{dateFormatter(date)}</QVLabel>
        </View>
      ))}
      {dates.length > 0 ? (
        <QVLabel colorTheme="gray" variant="small">
          {t('BillDetails:expirationLabel')}
        </QVLabel>
      ) : null}
      {statusLabel ? (
        <StatusBadgeItem
          backgroundColor={AppColors[backgroundColor]}
          colorTheme={colorTheme}
          labelProps={{ shade }}
          styles={{ root: styles.status }}
          testID={`${ids.status}${statusLabel}`}
          value={statusLabel}
        />
      ) : null}
    </Block>
  )
}

/** Whose bill it is, and of when. */
export function MainBillData(data: Omit<BillTableData, 'amount' | 'concepts' | 'externalId' | 'issuedOn'>) {
  // The fields excluded from the type are shown by the table's other parts. The two last-reading
  // fields are tested separately, so a bill may show the reading without its date or the date
  // without the reading. As the test is for truthiness, an empty text hides its block as well.
  const { clientNumber, documentType, lastReading, lastReadingAt, period, taxCondition } = data
  return (
    <View style={{ backgroundColor: AppColors.light01 }}>
      <View style={styles.account}>
        <View>
          <QVLabel dataTestId={ids.holderName} weight="medium">
            {data.holderName}
          </QVLabel>
          <QVLabel colorTheme="gray" dataTestId={ids.address}>
            {data.address}
          </QVLabel>
        </View>
        <QVLabel>{`${t('BillDetails:fare')} ${data.normalizedRate}`}</QVLabel>
        {documentType ? <QVLabel>{`${t('BillDetails:documentType')}: ${documentType}`}</QVLabel> : null}
        <View>
          <QVLabel colorTheme="gray">{t('BillDetails:account')}</QVLabel>
          <QVLabel dataTestId={ids.clientNumber}>{clientNumber}</QVLabel>
        </View>
        {taxCondition ? <TaxCondition value={taxCondition} /> : null}
      </View>
      {period ? (
        <Block>
          <QVLabel dataTestId={ids.period.label}>{t('BillDetails:consumptionPeriod')}</QVLabel>
          <QVLabel colorTheme="gray" dataTestId={ids.period.value}>
            {formatPeriod(period)}
          </QVLabel>
        </Block>
      ) : null}
      {lastReading ? (
        <Block>
          <QVLabel>{t('BillDetails:lastReading')}</QVLabel>
          <QVLabel colorTheme="gray">{t('BillDetails:lastReadingValue', { lastReading })}</QVLabel>
        </Block>
      ) : null}
      {lastReadingAt ? (
        <Block>
          <QVLabel>{t('BillDetails:lastReadingAt')}</QVLabel>
          <QVLabel colorTheme="gray">{dateFormatter(lastReadingAt)}</QVLabel>
        </Block>
      ) : null}
      <Expirations
        firstExpiration={data.firstExpiration}
        secondExpiration={data.secondExpiration}
        status={data.status}
        statusLabel={data.statusLabel}
      />
    </View>
  )
}

/**
 * flex-start keeps the status badge as wide as its text; without it the column would stretch it
 * across the block.
 */
const styles = StyleSheet.create({
  account: { gap: 16, padding: 16 },
  block: { borderTopWidth: 1, gap: 4, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  status: { alignSelf: 'flex-start' },
})
