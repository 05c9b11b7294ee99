import { ActionModal, useDigitalBillAdherence } from '@app/components/DigitalBillAdherence'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

/** Downloads the bill whose details are shown; the tenant can have it suggest the digital bill first. */
export function DownloadButton() {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const { billDetails, downloadBillLoading, lastBill } = useAppSelector((state) => state.bill)
  const { downloadBill } = UtilityConfiguration.billDetails.parameters

  const download = () => {
    const external_id = billDetails.external_id ?? lastBill?.external_id
    if (!account || !external_id) return
    const successCallback = () => getRequestReview(dispatch, preferences)
    void dispatch(billActions.downloadBill(account, { ...billDetails, external_id }, { successCallback }))
  }
  const adherence = useDigitalBillAdherence(account?.client_number, download, downloadBill)

  if (!account || account.can_download_bill === false || !billDetails.downloadable) return null

  return (
    <>
      <QVButton
        accessibilityLabel={t('BillDetails:downloadBill')}
        colorTheme="negative"
        dataTestId={TEST_IDS.billDetails.downloadButton}
        disabled={downloadBillLoading}
        Icon="IconDownload"
        loading={downloadBillLoading}
        size="small"
        onPress={adherence.handleClickDownload}
      />
      <ActionModal
        handleDownload={adherence.handleDownload}
        handleSubmit={adherence.handleSubmit}
        isOpen={adherence.isOpen}
        isRestricted={downloadBill?.digitalBillAdherenceDialog?.isRestricted}
        loading={adherence.ebillLoading}
        termsUrl={adherence.termsUrl}
        onRequestClose={adherence.handleCloseModal}
      />
    </>
  )
}
