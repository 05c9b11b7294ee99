import { getRequestReview } from '@app/components/storeReview'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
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

/** Routes can be opened with anything, so their parameters are looked at before they are used. */
export const asBill = (value: unknown): BillReference | undefined =>
  typeof value === 'object' && value && 'external_id' in value && typeof value.external_id === 'string'
    ? { ...value, external_id: value.external_id }
    : undefined

/** The bill of a consumption period. */
export const billIdOf = (period: unknown): string | undefined =>
  typeof period === 'object' &&
  period &&
  'bill_external_id' in period &&
  typeof period.bill_external_id === 'string'
    ? period.bill_external_id
    : undefined

type Props = {
  bill?: BillReference
  /** Names the bill where only a consumption period is known. */
  billExternalId?: string
}

// The large icon must not make the header grow when it appears.
const style = { root: { marginRight: 12, marginVertical: -2 }, icon: { size: 30 } }

/** Downloads the bill whose details are shown, once they are there. */
export function SBDownloadButton({ bill, billExternalId }: Props) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { currentUser, flowId, flowUserId } = useAppSelector((state) => state.auth)
  const isShown = useAppSelector((state) => !state.bill.smartBillLoading && !state.bill.smartBillError)
  const isDownloading = useAppSelector((state) => state.bill.downloadBillLoading)
  const wanted = billExternalId ? { external_id: billExternalId } : bill

  if (!isShown || !account || account.can_download_bill === false || !wanted) return null

  const handlePress = () => {
    const URL = navigationRef.getCurrentRoute()?.name
    eventMultitracking(analyticsEvents.DESCARGA_FACTURA, {
      [MIXPANEL]: { URL },
      [ORVEL]: { ...generateDataForOrvelEvent(flowId, currentUser?.id, flowUserId), data: { URL } },
    })
    const successCallback = () => getRequestReview(dispatch, currentUser?.preferences)
    void dispatch(billActions.downloadBill(account, wanted, { successCallback }))
  }

  return (
    <QVButton
      accessibilityLabel={t('BillDetails:downloadBill')}
      colorTheme="negative"
      Icon="IconDownload"
      loading={isDownloading}
      style={style}
      variant="text"
      onPress={handlePress}
    />
  )
}
