/*
 * Takes the bill's id from `useExplainedBill` and dispatches its download, with the store's
 * loading flag driving the button. Until an id is known the button stays visible but disabled, and
 * the handler returns early too.
 */
import { useExplainedBill } from '@app/components/smartBill/useExplainedBill'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton } from '@kit'

/** Downloads the explanation of the bill that the screen below explains. */
export function DownloadSmartBillButton() {
  const dispatch = useAppDispatch()
  const isLoading = useAppSelector(({ bill }) => bill.printedSmartBillFromUrlLoading)
  const { externalId } = useExplainedBill()

  const handlePress = () => {
    if (!externalId) return
    // Handed to the download action, which decides when the clean-up is dispatched.
    const callback = () => dispatch(billActions.cleanDownloadSmartBill())
    void dispatch(billActions.downloadSmartBill(externalId, { callback }))
  }

  return (
    <QVButton
      accessibilityLabel="Descargar detalle de factura"
      colorTheme="negative"
      disabled={!externalId}
      Icon="IconFileDownload"
      loading={isLoading}
      size="small"
      onPress={handlePress}
    />
  )
}
