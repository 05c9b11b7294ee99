/*
 * Shows a usable voucher: its code for scanning, its dates, at most one banner, and the buttons to
 * order with it or transfer it. While the screen has focus a timer reads the voucher again, and a
 * status that goes from available to redeemed between two renders starts the full-screen
 * animation. The parent keeps this view in place through setForceAvailableDetail, set on mount and
 * withdrawn when the animation completes, when the status falls outside both status lists, or on
 * unmount. Ordering runs apart from that: a tap prepares and simulates an order in the store, and
 * only a simulation that succeeds opens the next screen.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { getProductsFormatted } from '@app/components/orders/records'
import { QRCode } from '@app/components/QRCode'
import { STATUS_ICONS } from '@app/components/StatusBanner'
import { AppColors } from '@app/components/theme/colors'
import { Heading, Page } from '@app/components/vouchers/Page'
import { paymentMethod } from '@app/components/vouchers/paymentMethod'
import type { Voucher } from '@app/components/vouchers/records'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, mixpanelDynamicData } from '@app/services/analytics'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as orderActions } from '@app/store/order/actions'
import { voucherActions } from '@app/store/order/vouchers'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { trackUserEvent } from '@app/store/userEvents'
import { ERROR_CODES, existsErrorCode } from '@common/errors'
import { QVBanner, QVButton, QVLabel, Surface } from '@kit'

import { DashedSeparator } from './DashedSeparator'
import { ScanAnimation } from './ScanAnimation'

/**
 * Read once when the module loads, so the functions below share one set of status lists and
 * switches.
 */
const { availableStatuses, quickOrder, redeemedStatuses, refreshInterval, renderQrAsImage, transferVoucher } =
  UtilityConfiguration.digitalVouchers.parameters

/**
 * Used for the image and for the drawn code, so the card keeps its size whichever way the code is
 * shown.
 */
const QR_SIZE = 200

type Notices = { expiresToday: boolean; withoutDirections: boolean; showErrorBanner: boolean }

/** What stands in the way of using the voucher, the weightiest first. */
function getBannerProps({ expiresToday, showErrorBanner, withoutDirections }: Notices) {
  // The order of the checks is the priority, since the first match returns. A refused voucher that
  // also expires today shows the error alone. The kind serves as colour theme and as key into
  // STATUS_ICONS, which is why the literal types are kept with "as const".
  if (showErrorBanner)
    return { kind: 'error', text: t('DigitalVouchers:availableVoucherDetailError') } as const
  if (withoutDirections)
    return { kind: 'information', text: t('DigitalVouchers:availableVoucherDetailInformation') } as const
  if (expiresToday)
    return { kind: 'warning', text: t('DigitalVouchers:availableVoucherDetailWarning') } as const
  return undefined
}

/** Reads the voucher again and again while it is shown, to notice that the driver has scanned it. */
function useRefresh(token: string, status: string, release: () => void) {
  const dispatch = useAppDispatch()
  // useFocusEffect runs its callback again whenever the function changes. Without useCallback each
  // render would stop the timer and start a new one, and frequent renders could keep a reading
  // from ever coming due.
  useFocusEffect(
    useCallback(() => {
      // A status in neither list, an empty one included, starts no timer and gives up the parent's
      // hold. A redeemed status must not do so here: the parent could then replace this view
      // before the animation has run.
      if (!availableStatuses.includes(status) && !redeemedStatuses.includes(status)) {
        release()
        return undefined
      }
      // On a slow connection the next reading waits for the one before.
      let isReading = false
      // The first reading comes one full interval after focus. Ticks that fall into a running
      // reading are dropped, not queued: with an interval of 5 s and an answer that takes 12 s,
      // the reading begun at 5 s ends at 17 s, the ticks at 10 s and 15 s do nothing, and the next
      // reading starts at 20 s.
      const timer = setInterval(() => {
        if (isReading) return
        isReading = true
        void dispatch(
          voucherActions.getStoredPaymentMethod({ gateway: DIGITAL_VOUCHER_CODE, id: token }),
        ).finally(() => {
          // In finally, so that a rejected reading also frees the way for the next tick; otherwise
          // one failure would end the refreshing.
          isReading = false
        })
      }, refreshInterval)
      // Runs when the screen loses focus, on unmount and when a dependency changes. After a change
      // of status a new timer starts with its own isReading flag.
      return () => clearInterval(timer)
    }, [dispatch, release, status, token]),
  )
}

/** Whether the driver has just scanned the voucher. */
function useScan(status: string): boolean {
  // Starts out equal to the status, so a voucher that is already redeemed on the first render
  // doesn't count as just scanned.
  const [lastStatus, setLastStatus] = useState(status)
  const [isScanned, setIsScanned] = useState(false)
  // State is set while rendering, which React allows for a component's own state: it renders again
  // at once, before the children. The comparison is what ends this, as lastStatus equals status on
  // the second pass.
  if (status !== lastStatus) {
    setLastStatus(status)
    // lastStatus still holds the former value in this render, although its setter was called
    // above. Only a direct step from available to redeemed counts, and nothing sets isScanned back
    // while the view is mounted.
    if (availableStatuses.includes(lastStatus) && redeemedStatuses.includes(status)) setIsScanned(true)
  }
  return isScanned
}

/** Orders the voucher's products to the current address; the next screen confirms it. */
function useQuickOrder({ attributes, stored_payment_method_token: token }: Voucher) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const currentAddress = useAppSelector((state) => state.address.currentAddress)
  const [isRefused, setIsRefused] = useState(false)
  // A missing attributes object or flag counts as not applicable.
  const isApplicable = attributes?.applicable === true

  const [wasApplicable, setWasApplicable] = useState(isApplicable)
  // Follows the flag in the same way as useScan follows the status. When a later reading turns it
  // from false to true, an earlier refusal is withdrawn. A refusal that came from the simulation
  // stays while the flag remains true, because nothing has changed.
  if (isApplicable !== wasApplicable) {
    setWasApplicable(isApplicable)
    if (isApplicable) setIsRefused(false)
  }

  const start = () => {
    // Sent twice, as the event's data and among its properties, where it is spread last and so
    // wins over a dynamic property of the same name.
    const data = { premise_external_id: currentAddress.premise_external_id, voucher_id: token }
    dispatch(
      trackUserEvent(analyticsEvents.INICIO_FLUJO_PEDIDO_VALE_DIGITAL, {
        data,
        properties: { ...mixpanelDynamicData(), ...data },
      }),
    )
    // Comes after the tracking, so an attempt with a voucher that doesn't apply is still recorded.
    // Nothing in the order state has been touched by then.
    if (!isApplicable) {
      setIsRefused(true)
      return
    }
    // Nothing of an order that was begun and left may go along.
    dispatch(orderActions.cleanCurrentSimulation())
    // The price may not repeat where it goes and how it is paid.
    dispatch(orderActions.setCurrentAddress(currentAddress))
    dispatch(orderActions.setCurrentPaymentMethod(paymentMethod))
    void dispatch(
      orderActions.simulateOrder({
        additionalData: { products: attributes.products ?? [] },
        hideSnackbar: true,
        // Navigation waits for the simulation, so a failure leaves the customer on this screen.
        onDone: () => navigation.navigate(ROUTES.QuickOrder),
        onFailure: ({ error }) => {
          // An unprocessable order is taken as a refusal of the voucher: the banner appears and
          // the order button goes. Other failures show a snackbar and leave the button, so the
          // customer can try again.
          if (existsErrorCode(ERROR_CODES.UNPROCESSABLE_ENTITY, error)) setIsRefused(true)
          else dispatch(snackbar.displayError(getErrorMessage(error)))
        },
      }),
    )
  }
  return { isRefused, start }
}

const CodeCard = ({ voucher }: { voucher: Voucher }) => {
  // renderQrAsImage decides how scan_code is understood: as the base64 data of a finished PNG, or
  // as the text from which the QR code is drawn.
  const { products, scan_code: code = '' } = voucher.attributes ?? {}
  return (
    <Surface elevation={0} style={styles.card}>
      <View style={[styles.strip, { backgroundColor: AppColors.semanticSuccess04 }]}>
        <QVLabel colorTheme="negative" weight="medium">
          {t('DigitalVouchers:availableVoucherDetailStatus')}
        </QVLabel>
      </View>
      <View style={styles.code}>
        <QVLabel colorTheme="gray" variant="small">
          {t('DigitalVouchers:availableVoucherDetailID', { id: voucher.stored_payment_method_token })}
        </QVLabel>
        <QVLabel style={styles.centered} variant="subtitle1" weight="medium">
          {getProductsFormatted(products)}
        </QVLabel>
        {renderQrAsImage ? (
          <Image
            accessibilityLabel="Código QR"
            resizeMode="contain"
            source={{ uri: `data:image/png;base64,${code}` }}
            style={styles.picture}
          />
        ) : (
          <QRCode size={QR_SIZE} value={code} />
        )}
      </View>
    </Surface>
  )
}

const DateColumn = ({ date, label }: { date?: string; label: string }) => (
  <View style={styles.column}>
    <QVLabel colorTheme="gray" variant="small">
      {label}
    </QVLabel>
    <QVLabel weight="medium">{writeDate(date)}</QVLabel>
  </View>
)

type Props = { voucher: Voucher; setForceAvailableDetail: (isForced: boolean) => void }

/** A voucher that can be used: the code for the driver, and the ways to order with it or to give it away. */
export function AvailableVoucherDetail({ setForceAvailableDetail, voucher }: Props) {
  const navigation = useNavigation<AppNavigation>()
  const { addresses, addressesError, addressesLoading } = useAppSelector((state) => state.address)
  const hasAddresses = addresses.length > 0
  const { simulateOrderLoading, validateOrder } = useAppSelector((state) => state.order)
  const { attributes, status = '', stored_payment_method_token: token } = voucher

  // It stays while the status moves on, until the customer has seen that the voucher was scanned.
  useEffect(() => {
    setForceAvailableDetail(true)
    // The flag lives in the parent and outlasts this view, so it has to be withdrawn on unmount.
    return () => setForceAvailableDetail(false)
  }, [setForceAvailableDetail])
  // useRefresh has this function among its dependencies, so it must keep its identity between
  // renders or the timer would restart with each of them.
  const release = useCallback(() => setForceAvailableDetail(false), [setForceAvailableDetail])
  useRefresh(token, status, release)
  const isScanned = useScan(status)
  const order = useQuickOrder(voucher)

  // Both dates are compared as written text, which reduces them to the day: an expiry of
  // 2026-05-31 matches throughout the day that is written the same way. Without an expiry date
  // there is no warning.
  const expiry = writeDate(attributes?.expires_in)
  // Worked out once on mount, so renders caused by the refreshing don't repeat it.
  const [today] = useState(() => writeDate(new Date().toISOString()))
  const notice = getBannerProps({
    expiresToday: expiry !== undefined && expiry === today,
    showErrorBanner: order.isRefused,
    // Of a list that never arrived nobody knows whether it is empty.
    withoutDirections: !hasAddresses && !addressesLoading && !addressesError,
  })
  // While the addresses are loading, or after they failed to load, an empty list hides the button
  // without showing the banner about missing addresses.
  const canOrder = !order.isRefused && hasAddresses && validateOrder && quickOrder.enabled
  return (
    <View style={styles.screen}>
      <Page>
        <Heading
          subtitle={t('DigitalVouchers:availableVoucherDetailSubtitle')}
          title={t('DigitalVouchers:availableVoucherDetailTitle')}
        />
        <View style={[styles.ticket, { backgroundColor: AppColors.white }]}>
          <CodeCard voucher={voucher} />
          <DashedSeparator />
          <View style={styles.dates}>
            <DateColumn
              date={attributes?.assigned_on}
              label={t('DigitalVouchers:availableVoucherDetailAssigned')}
            />
            <DateColumn
              date={attributes?.expires_in}
              label={t('DigitalVouchers:availableVoucherDetailExpiration')}
            />
          </View>
        </View>
        {notice ? (
          <QVBanner
            colorTheme={notice.kind}
            icon={{ name: STATUS_ICONS[notice.kind], colorTheme: notice.kind }}
            size="small"
            text={notice.text}
          />
        ) : null}
        <View style={styles.actions}>
          {canOrder ? (
            <QVButton colorTheme="primary" loading={simulateOrderLoading} size="large" onPress={order.start}>
              {t('DigitalVouchers:quickOrder')}
            </QVButton>
          ) : null}
          {transferVoucher.enabled ? (
            <QVButton
              Icon="IconShare"
              size="large"
              variant="semitransparent"
              onPress={() => navigation.navigate(ROUTES.TransferVoucher)}
            >
              {t('DigitalVouchers:transferVoucher')}
            </QVButton>
          ) : null}
        </View>
      </Page>
      <ScanAnimation visible={isScanned} onComplete={release} />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  ticket: { borderRadius: 16, overflow: 'hidden', boxShadow: '0px 2px 12px rgba(0, 0, 0, 0.12)' },
  card: { alignItems: 'stretch' },
  strip: { alignItems: 'center', paddingVertical: 8 },
  code: { alignItems: 'center', gap: 8, padding: 16 },
  centered: { textAlign: 'center' },
  picture: { width: QR_SIZE, height: QR_SIZE },
  dates: { flexDirection: 'row', padding: 16 },
  column: { flex: 1, alignItems: 'center', gap: 4 },
  actions: { gap: 12 },
})
