/*
 * Offers the download only when the store holds details that belong to the bill on screen and both
 * account and bill permit it. A press goes through the digital bill adherence hook, which receives
 * `download` as a callback and also supplies the state of the dialog drawn beside the button.
 */
import { ActionModal, useDigitalBillAdherence } from '@app/components/DigitalBillAdherence'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

/** Downloads the bill whose details are shown; the tenant can have it offer the digital bill first. */
export function DownloadButton({ hasBill }: { hasBill: boolean }) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const bill = useAppSelector((state) => state.bill)
  const { billDetails, downloadBillLoading } = bill
  // Then the record is still that of the bill that was looked at before.
  const isOutdated = !hasBill || bill.billDetailsLoading || bill.billDetailsError

  // Does nothing without an account or a bill id. The checked `external_id` is put back into the
  // copied details, so the action receives it as a value known to be present.
  const download = () => {
    const { external_id } = billDetails
    if (!account || !external_id) return
    const successCallback = () => getRequestReview(dispatch, preferences)
    void dispatch(billActions.downloadBill(account, { ...billDetails, external_id }, { successCallback }))
  }
  const settings = UtilityConfiguration.billDetails.parameters.downloadBill
  const adherence = useDigitalBillAdherence(account?.client_number, download, settings)

  // These exits come after all the hooks, which React needs to run in the same order on each
  // render. Only an explicit `false` forbids the download; an undefined permission lets it
  // through.
  if (!account || account.can_download_bill === false) return null
  if (isOutdated || !billDetails.downloadable) return null

  return (
    <>
      <QVButton
        accessibilityLabel={t('BillDetails:downloadBill')}
        colorTheme="negative"
        dataTestId={TEST_IDS.billDetails.downloadButton}
        Icon="IconDownload"
        loading={downloadBillLoading}
        size="small"
        onPress={adherence.handleClickDownload}
      />
      <ActionModal {...adherence.dialog} />
    </>
  )
}
