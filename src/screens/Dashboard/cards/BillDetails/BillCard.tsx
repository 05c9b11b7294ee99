/*
 * Shows the last bill in three stacked sections, header, body and link to the history, each with
 * its own skeleton under one shared loading flag. The account and bill arrive as props, and the
 * only local state is whether the restriction modal is open. A press on download passes through
 * the digital bill adherence hook, which is given the download function; that function then
 * chooses between the restriction, the viewer and a direct download. Opening the details takes a
 * different way depending on whether the legacy details are in use.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { ActionModal, useDigitalBillAdherence } from '@app/components/DigitalBillAdherence'
import { NumberWithSuperIndex } from '@app/components/formatting'
import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { getRequestReview } from '@app/components/storeReview'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  ORVEL,
} from '@app/services/analytics'
import type { Bill } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { isEmpty } from '@common/collections'
import { capitalize } from '@common/text'
import {
  Icon,
  QVButton,
  QVLabel,
  QVSkeletonLoader,
  type QVSkeletonLoaderProps,
  SeparatorBar,
  Surface,
  Touchable,
} from '@kit'

import { isLegacyBillDetails, useBillRoutes } from '../useBillRoutes'

/**
 * The brackets keep "de" as literal text; without them its letters could be read as parts of the
 * date pattern.
 */
const DATE_FORMAT = 'D [de] MMMM'
const CHEVRON_SIZE = 24
const NOTHING = '-'
const { lastBill: testIds } = TEST_IDS.Dashboard

/**
 * The plain text line reused by all three skeletons, so its height is changed in one place.
 */
const line = { height: 14, width: '100%' } as const

const HEADER_SKELETON_PROPS: QVSkeletonLoaderProps = {
  dataTestId: testIds.skeletonLoader.header,
  spacing: 0,
  items: [[[line]]],
  styles: { skeletonContainer: { paddingHorizontal: 16, paddingVertical: 12 } },
}

/**
 * Follows the layout of the body: a line for the period, two short lines beside an amount, then
 * two blocks for the buttons. The second block is drawn even where the tenant shows only the
 * download button.
 */
const BODY_SKELETON_PROPS: QVSkeletonLoaderProps = {
  alignment: 'spaceBetween',
  dataTestId: testIds.skeletonLoader.body,
  spacing: 0,
  items: [
    [[line]],
    [
      [
        { height: 14, width: 110, marginTop: 12 },
        { height: 14, width: 110, marginTop: 8 },
      ],
      [{ height: 16, width: 110, marginTop: 12 }],
    ],
    [[{ height: 38, width: '96%', marginTop: 13 }], [{ height: 38, width: '100%', marginTop: 13 }]],
  ],
  styles: { skeletonContainer: { paddingHorizontal: 16, paddingVertical: 16 } },
}

const ACTION_SKELETON_PROPS: QVSkeletonLoaderProps = {
  alignment: 'center',
  dataTestId: testIds.skeletonLoader.action,
  items: [[[line], [{ height: 24, width: 24 }]]],
  styles: { skeletonContainer: { paddingHorizontal: 24, paddingVertical: 12 } },
}

/**
 * The mapper returns the name of a colour, not the colour itself, so it is looked up in AppColors
 * here.
 */
function StatusBadge({ status }: { status: string }) {
  const { backgroundColor, colorTheme } = statusPropsMapper(status)
  return (
    <StatusBadgeItem
      backgroundColor={AppColors[backgroundColor]}
      colorTheme={colorTheme}
      testID={testIds.statusBadge}
      value={capitalize(status)}
    />
  )
}

/**
 * Accepts null so that the card keeps its shape without a bill: date and amount then both show a
 * dash. A bill without a usable date still shows its amount, since the two are decided apart.
 */
function Amount({ bill }: { bill: Bill | null }) {
  return (
    <View style={styles.row}>
      <View style={styles.dates}>
        <QVLabel weight="semibold">{t('BillsDetails:firstExpiration')}</QVLabel>
        <QVLabel dataTestId={testIds.expirationDate}>
          {writeDate(bill?.first_expiration_on, DATE_FORMAT) ?? NOTHING}
        </QVLabel>
      </View>
      {bill ? (
        <NumberWithSuperIndex
          colorTheme="dark"
          dataTestId={testIds.amount}
          decimalProps={{ variant: 'xsmall' }}
          shade="04"
          variant="subtitle1"
          weight="semibold"
        >
          {bill.amount}
        </NumberWithSuperIndex>
      ) : (
        <QVLabel dataTestId={testIds.amount}>{NOTHING}</QVLabel>
      )}
    </View>
  )
}

type Props = { currentAccount: Account | null; lastBill: Bill | null; loading: boolean }

/** The last bill with its ways on: its details, its document, and the bills before it. */
export function BillCard({ currentAccount, lastBill, loading }: Props) {
  const dispatch = useAppDispatch()
  const navigation: AnyNavigation = useNavigation()
  // The name of the current route under the key the events expect; it is not a web address.
  const { name: URL } = useRoute()
  const { flowId, flowUserId, userId } = useTrackedSession()
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const [isRestrictionVisible, setIsRestrictionVisible] = useState(false)
  const { goToBillDetails, goToBillsAndPayments } = useBillRoutes()

  // Tenant settings: canViewLastBillDetail and showStatus decide what is drawn, billViewer how a
  // document opens, and downloadBill is passed on to the adherence hook.
  const { billViewer, canViewLastBillDetail, downloadBill, showStatus } =
    UtilityConfiguration.lastBill.parameters
  // An empty object counts as no bill, so everything below can test for null alone. Use this
  // constant and not the lastBill prop, or an empty bill would enable the detail button.
  const bill = isEmpty(lastBill) ? null : lastBill
  // The row of date and amount can be pressed only with a bill, under the legacy details, and if
  // the tenant allows it. It holds the bill itself and not a boolean when the first test fails, so
  // it serves only as a condition.
  const isTouchable = bill && isLegacyBillDetails() && UtilityConfiguration.dashboard.parameters.touchableBill

  const download = () => {
    // Reported before any check, so the event counts the intention to download, including presses
    // that end in the restriction.
    eventMultitracking(analyticsEvents.DESCARGA_FACTURA, {
      [MIXPANEL]: { URL },
      [ORVEL]: { ...generateDataForOrvelEvent(flowId, userId, flowUserId), data: { URL } },
    })
    if (!currentAccount || !bill) return
    // Compared with false on purpose: an account that lacks the field may download. The same holds
    // for can_view_smart_bill below.
    if (currentAccount.can_download_bill === false) {
      setIsRestrictionVisible(true)
      return
    }
    // The viewer needs both the tenant's setting and an address on the bill; if either is missing,
    // the download further down takes over.
    if (billViewer.enabled && bill.bill_download_external_url) {
      navigation.navigate(ROUTES.BillViewer, { url: bill.bill_download_external_url })
      return
    }
    // Passed along as the success callback, so the request for a store review is tied to a
    // download that worked.
    const successCallback = () => getRequestReview(dispatch, preferences)
    void dispatch(billActions.downloadBill(currentAccount, bill, { successCallback }))
  }
  // The download button calls this hook's handler and never download directly, which lets the hook
  // put its dialog in between. Its dialog props feed the ActionModal at the end of the card.
  const adherence = useDigitalBillAdherence(currentAccount?.client_number, download, downloadBill)

  const openDetail = () => {
    // The button is already disabled without a bill, but the account may still be missing, and the
    // check narrows both types for the calls below.
    if (!currentAccount || !bill) return
    // Outside the legacy details the bill simply goes to its own screen, and the smart bill
    // restriction isn't consulted. Under the legacy ones a restricted account gets the modal, any
    // other starts the smart bill flow.
    if (!isLegacyBillDetails()) goToBillDetails(bill)
    else if (currentAccount.can_view_smart_bill === false) setIsRestrictionVisible(true)
    else {
      // The flow receives the navigation object because it is a store action and has no access to
      // the hook.
      void dispatch(billActions.initSmartBillFlow(bill.external_id, currentAccount.client_number, navigation))
    }
  }

  // Both modals sit outside the skeletons, so a reload that hides the sections doesn't take an
  // open dialog with it.
  return (
    <Surface style={styles.card} testID={testIds.container}>
      <QVSkeletonLoader loading={loading} {...HEADER_SKELETON_PROPS}>
        <View style={styles.header}>
          <QVLabel dataTestId={`${testIds.container}.title`} shade="04" variant="subtitle1" weight="semibold">
            {t('BillsDetails:myBills')}
          </QVLabel>
        </View>
      </QVSkeletonLoader>
      <SeparatorBar />
      <QVSkeletonLoader loading={loading} {...BODY_SKELETON_PROPS}>
        <View style={styles.body}>
          <View style={styles.row}>
            <QVLabel variant="subtitle1" weight="semibold">
              {t('BillsDetails:period')}
            </QVLabel>
            {showStatus && bill?.status ? <StatusBadge status={bill.status} /> : null}
          </View>
          {isTouchable ? (
            <Touchable accessibilityRole="button" onPress={() => goToBillDetails(bill)}>
              <View style={styles.touchable}>
                <View style={styles.grow}>
                  <Amount bill={bill} />
                </View>
                <Icon color={AppColors.lightNeutral} name="chevron-right" size={CHEVRON_SIZE} />
              </View>
            </Touchable>
          ) : (
            <Amount bill={bill} />
          )}
          <View style={styles.buttons}>
            {canViewLastBillDetail ? (
              <QVButton
                dataTestId={testIds.billDetail}
                disabled={!bill}
                size="large"
                style={{ root: styles.grow }}
                variant="semitransparent"
                onPress={openDetail}
              >
                {t('BillsDetails:billDetail')}
              </QVButton>
            ) : null}
            <QVButton
              dataTestId={testIds.downloadBill}
              disabled={!bill?.downloadable}
              size="large"
              style={{ root: styles.grow }}
              variant="semitransparent"
              onPress={adherence.handleClickDownload}
            >
              {t('BillsDetails:download')}
            </QVButton>
          </View>
        </View>
      </QVSkeletonLoader>
      <SeparatorBar />
      <QVSkeletonLoader loading={loading} {...ACTION_SKELETON_PROPS}>
        <Touchable accessibilityRole="button" testID={testIds.billsHistory} onPress={goToBillsAndPayments}>
          <View style={styles.history}>
            <QVLabel colorTheme="accent" weight="semibold">
              {t('BillsDetails:history')}
            </QVLabel>
            <Icon color={AppColors.actionAccent05} name="chevron-right" size={CHEVRON_SIZE} />
          </View>
        </Touchable>
      </QVSkeletonLoader>
      <ActionModal {...adherence.dialog} />
      <RestrictionModal
        visible={isRestrictionVisible}
        onRequestClose={() => setIsRestrictionVisible(false)}
      />
    </Surface>
  )
}

/**
 * The grow style gives each button an equal share of the row, so the download button fills the
 * whole width when the detail button is left out.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8, overflow: 'hidden' },
  header: { paddingHorizontal: 16, paddingVertical: 12 },
  body: { gap: 16, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  dates: { gap: 4 },
  touchable: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  buttons: { flexDirection: 'row', gap: 12 },
  history: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
})
