/*
 * Two cards lead into one bottom sheet, which explains the projected bill with the components that
 * explain a real one. Each render turns the projection into a bill through toExpectedBill, and the
 * provider hands that bill to Billing or RateCard together with the texts, formatters and handlers
 * fixed at module level. A tap opens the sheet when there is a bill and otherwise calls onMissing,
 * so that the parent can ask for a reading. The rates table comes separately, through the store,
 * and matters to the rate card alone.
 */
import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getComparableRates } from '@app/components/billEstimate'
import { formatMoney } from '@app/components/formatting'
import { formatters } from '@app/components/smartBill/formatters'
import { trackRedirectionToExternalLink } from '@app/components/smartBill/trackers'
import { UtilityConfiguration } from '@app/config'
import type { ConsumptionTab } from '@app/config/types'
import { t, type TextKey, type TextValues } from '@app/i18n'
import { type ConsumptionProjectionRecord, FORMAT_DATE } from '@app/services/consumptionTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as smartConsumptionActions } from '@app/store/smartConsumption/actions'
import { QVActionCard, QVBottomSheet } from '@kit'
import { BillCardProvider, type BillCardValue, Billing, RateCard } from '@smart-bill/index'

import { toExpectedBill } from './expectedBill'

const { periodSpan } = UtilityConfiguration.consumption.parameters

/**
 * Puts off the translation until the values are known. The plain t() calls in the table below are
 * resolved once, when the module loads, while these run each time a component calls them.
 */
const text = (key: TextKey) => (values: TextValues) => t(key, values)

const TEXTS: BillCardValue['texts'] = {
  consumptions: {
    billing: {
      title: t('ProjectionHistory:billingTitle'),
      // The flag comes from toExpectedBill, which sets it for a settlement that ended before
      // today.
      tagLabel: (isBilled) =>
        t(isBilled ? 'ProjectionHistory:billingTagLabelCurrent' : 'ProjectionHistory:billingTagLabel'),
      clarification: text('ProjectionHistory:billingClarification'),
      periodDetail: text('ProjectionHistory:billingPeriodDetail'),
      dateRange: text('ProjectionHistory:billingDateRange'),
    },
  },
  billing: {
    rate: {
      title: t('ProjectionHistory:rateCard'),
      helpText: t('ProjectionHistory:rateCardHelpText'),
      unit: t('ProjectionHistory:rateCardUnit'),
      yourConsumption: t('ProjectionHistory:rateCardYourConsumption'),
      yourRate: t('ProjectionHistory:rateCardYourRate'),
      startRateValueLabel: text('ProjectionHistory:rateCardStartRateValueLabel'),
      limitRateValueLabel: text('ProjectionHistory:rateCardLimitRateValueLabel'),
      seeRatesTable: t('ProjectionHistory:rateCardSeeRatesTable'),
      currentValueWithUnitLabel: text('ProjectionHistory:rateCardCurrentValueWithUnitLabel'),
      maxValueWithUnitLabel: text('ProjectionHistory:rateCardMaxValueWithUnitLabel'),
      seeBill: t('ProjectionHistory:rateCardSeeBillLink'),
    },
  },
}

const FORMATTERS = {
  numberFormatter: formatters.numberFormatter,
  // Fixes the second argument of formatMoney, so that a caller passes the amount alone.
  formatAmount: (amount?: number) => formatMoney(amount, true),
}
const HANDLERS = { trackRedirectionToExternalLink }

/**
 * The const assertion keeps the ids as literals, and the type of the open state is derived from
 * them. A further card would need its own branch in the sheet, where any id other than "rate"
 * shows Billing.
 */
const CARDS = [
  { id: 'bill', title: t('ProjectionHistory:billCardTitle'), icon: 'IconFileSearch' },
  { id: 'rate', title: t('ProjectionHistory:rateCardTitle'), icon: 'IconZoomMoney' },
] as const

type Props = {
  /**
   * May be missing, or present without settlements. In both cases there is no bill and a tap ends
   * in onMissing.
   */
  projection?: ConsumptionProjectionRecord
  tab?: ConsumptionTab
  /** Without a projection, a reading has to come first. */
  onMissing: () => void
}

/** What the next bill will say, explained like a bill that has come. */
export function ExpectedBill({ projection, tab, onMissing }: Props) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  // Filled through the store by the request below. While it is absent, getComparableRates gets an
  // empty list.
  const table = useAppSelector((state) => state.smartConsumption.consumptionLevels)
  // The id of the card being explained, which also picks the sheet's title. Undefined means that
  // the sheet is closed.
  const [open, setOpen] = useState<(typeof CARDS)[number]['id']>()

  // Runs when the component mounts and isn't awaited, so the cards can be used before the table
  // has come.
  useEffect(() => {
    void dispatch(smartConsumptionActions.getConsumptionLevels({ isQuiet: true }))
  }, [dispatch])

  // What the tab leaves out stays undefined here, which lets the defaults of toExpectedBill apply:
  // no constants, charges shown and kWh as the unit.
  const { constants, hasCharge } = tab?.parameters ?? {}
  // Today has to be written in the same form as the settlements' end dates, because toExpectedBill
  // compares them as strings.
  const bill =
    projection &&
    toExpectedBill(projection, {
      rate: account?.rate,
      unit: tab?.billingUnit,
      constants,
      hasCharge,
      today: dayjs().format(FORMAT_DATE),
    })

  // The sheet needs both a chosen card and a bill, so it hides if the projection goes away while
  // it is open.
  return (
    <>
      {CARDS.map(({ id, icon, title }) => (
        <QVActionCard
          key={id}
          adornment={{
            position: 'left',
            type: 'icon',
            alignment: 'center',
            props: { name: icon, area: true, colorTheme: 'neutral' },
          }}
          description={t('ProjectionHistory:accordingToConsumptionProjection')}
          descriptionProps={{ colorTheme: 'gray', variant: 'small' }}
          headerActions={[{ id: 'open', colorTheme: 'neutral', Icon: 'IconChevronRight', isPrimary: true }]}
          mainAction={() => (bill ? setOpen(id) : onMissing())}
          title={title}
          titleProps={{ weight: 'medium' }}
        />
      ))}
      <QVBottomSheet
        adjustableHeight
        scrolleable
        title={CARDS.find(({ id }) => id === open)?.title}
        visible={Boolean(open && bill)}
        onClose={() => setOpen(undefined)}
      >
        {bill ? (
          <BillCardProvider value={{ bill, texts: TEXTS, formatters: FORMATTERS, handlers: HANDLERS }}>
            <View style={styles.card}>
              {open === 'rate' ? (
                <RateCard
                  seeBillLink={t('ProjectionHistory:seeBillLink')}
                  ratesTableLink={t('ProjectionHistory:ratesTableLink')}
                  stages={getComparableRates(table ?? [], account)}
                />
              ) : (
                <Billing
                  periodSpan={periodSpan}
                  unitAlignment={tab?.unitAlignment === 'left' ? 'left' : 'right'}
                />
              )}
            </View>
          </BillCardProvider>
        ) : null}
      </QVBottomSheet>
    </>
  )
}

const styles = StyleSheet.create({ card: { padding: 4, paddingBottom: 16 } })
