/*
 * Draws one bill of the history as a card: rows that can be pressed, the action buttons beneath
 * them, and a modal with details. Bill and configuration decide where a press leads; what the card
 * doesn't do itself goes to the caller's functions along with the bill. The loading flag in the
 * store is shared, so one running download disables the download action on each card shown.
 */
import { useNavigation, useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { CardItem } from '@app/components/CardItem'
import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { statusPropsMapper } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  ORVEL,
} from '@app/services/analytics'
import type { Bill as BillRecord } from '@app/services/billTypes'
import { useAppSelector } from '@app/store/hooks'
import { QVLabel, QVModal, Touchable } from '@kit'

import { ActionButton } from '../ActionButton'
import type { DownloadOptions } from '../billDownload'
import { formatBillItemModal, formatBillItems } from '../billItems'
import { RowOfCard } from '../displayRows'

type Props = {
  bill: BillRecord
  /** Its place on the page. */
  index: number
  onDownloadBill: (bill: BillRecord, options?: DownloadOptions) => void
  onOpenBill: (bill: BillRecord) => void
  onSmartBillDetail: (bill: BillRecord) => void
}

/** A bill of the history. Its rows lead to what the bill is made of. */
export function Bill({ bill, index, onDownloadBill, onOpenBill, onSmartBillDetail }: Props) {
  const navigation: AnyNavigation = useNavigation()
  const { name: URL } = useRoute()
  const { flowId, flowUserId, userId } = useTrackedSession()
  const isDownloading = useAppSelector((state) => state.bill.downloadBillLoading)
  // Only an explicit `false` counts as a refusal; with no account or no such field this is true.
  const canDownload = useAppSelector((state) => state.account.currentAccount?.can_download_bill !== false)
  const [isDetailVisible, setIsDetailVisible] = useState(false)

  const { billViewer, withoutBorderColor } = UtilityConfiguration.billsAndPayments.parameters
  const { backgroundColor, colorTheme } = statusPropsMapper(bill.status)
  // A missing value leaves the details open, whereas `downloadable` further down has to be exactly
  // `true` to allow a download.
  const canAccessDetail = bill.can_access_detail !== false
  const dataTestId = `billCard.${index}`

  const openDetail = () => {
    // `||` makes an empty version count as V0 too. V0 shows the details in the modal on this card,
    // and other versions go to a screen that gets the external id and the period.
    if ((UtilityConfiguration.billDetails.version || 'V0') === 'V0') setIsDetailVisible(true)
    else navigation.navigate(ROUTES.BillDetails, { externalId: bill.external_id, period: bill.period })
  }

  const download = (options?: DownloadOptions) => {
    // Tracked ahead of the branch below, so opening the viewer and downloading both count.
    eventMultitracking(analyticsEvents.DESCARGA_FACTURA, {
      [MIXPANEL]: { URL },
      [ORVEL]: { ...generateDataForOrvelEvent(flowId, userId, flowUserId), data: { URL } },
    })
    // The viewer needs all three: the account's permission, the setting and a link on the bill.
    // Otherwise the caller gets the bill with the chosen options, which the viewer route doesn't
    // receive.
    const url = bill.bill_download_external_url
    if (canDownload && billViewer.enabled && url) navigation.navigate(ROUTES.BillViewer, { url })
    else onDownloadBill(bill, options)
  }

  // The status mapper gives the background as a key of `AppColors`, so it is looked up here, while
  // the colour theme is passed on by name.
  const rows = formatBillItems({
    bill,
    billStatusBackground: AppColors[backgroundColor],
    statusColor: colorTheme,
  })
  const closeDetail = () => setIsDetailVisible(false)

  // Only the first row is marked as a link, though the whole block of rows reacts to a press.
  // Titles serve as keys, so they must differ within a bill.
  return (
    <CardItem cardStyles={CARD} testID={dataTestId} withoutBorderColor={withoutBorderColor}>
      <Touchable
        accessibilityHint={t('BillsHistory:titleDetailModal')}
        accessibilityRole="button"
        disabled={!canAccessDetail}
        onPress={() => onOpenBill(bill)}
        testID={`${dataTestId}.open`}
      >
        {rows.map((row, place) => (
          <RowOfCard key={row.title} {...row} isLink={canAccessDetail && place === 0} />
        ))}
      </Touchable>
      <ActionButton
        billFormats={bill.bills_formats}
        canAccessDetail={canAccessDetail}
        dataTestId={dataTestId}
        isDownloadable={bill.downloadable === true && !isDownloading}
        onDetailPress={openDetail}
        onPress={download}
        onSmartBillDetail={() => onSmartBillDetail(bill)}
      />
      <QVModal
        acceptButton={{ onPress: closeDetail }}
        title={t('BillsHistory:titleDetailModal')}
        visible={isDetailVisible}
        onRequestClose={closeDetail}
      >
        {formatBillItemModal(bill).map(({ title, value }) => (
          <View key={title} style={styles.detail}>
            <QVLabel>{title}</QVLabel>
            <QVLabel>{value}</QVLabel>
          </View>
        ))}
      </QVModal>
    </CardItem>
  )
}

/**
 * It may stand below the component because it is read only on render, after the module has loaded.
 */
const CARD = { card: { paddingBottom: 0, paddingTop: 4 } }

const styles = StyleSheet.create({
  detail: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, paddingVertical: 4 },
})
