/*
 * Shows an icon button that downloads the given bill for the current account. A press is tracked
 * first and then dispatches the download, whose progress comes back from the store as the button's
 * loading state. A successful download leads on to the request for a store review.
 */
import { getRequestReview } from '@app/components/storeReview'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  ORVEL,
} from '@app/services/analytics'
import type { BillReference } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

/** Gets the bill that is explained. */
export function DownloadBillButton({ bill }: { bill: BillReference }) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const isDownloading = useAppSelector((state) => state.bill.downloadBillLoading)
  const { currentUser, flowId, flowUserId } = useAppSelector((state) => state.auth)

  const download = () => {
    // The route's name, used as the place reported to both trackers.
    const URL = ROUTES.SmartBill
    eventMultitracking(analyticsEvents.DESCARGA_FACTURA, {
      [MIXPANEL]: { URL },
      [ORVEL]: { ...generateDataForOrvelEvent(flowId, currentUser?.id, flowUserId), data: { URL } },
    })
    // Comes after the tracking, so the press is counted even when there is no account to download
    // for.
    if (!account) return
    const successCallback = () => getRequestReview(dispatch, currentUser?.preferences)
    void dispatch(billActions.downloadBill(account, bill, { successCallback }))
  }

  return (
    <QVButton
      accessibilityLabel={t('SmartBill:downloadBill')}
      Icon="IconDownload"
      loading={isDownloading}
      size="small"
      variant="text"
      onPress={download}
    />
  )
}
