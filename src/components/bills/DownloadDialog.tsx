import { useIsFocused } from '@react-navigation/native'

import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { QVModal } from '@kit'

/** Tells that a bill is on its way, for as long as the screen that offers it is in front. */
export function DownloadDialog() {
  const isFocused = useIsFocused()
  const isDownloading = useAppSelector((state) => state.bill.downloadBillLoading)
  return (
    <QVModal loading loadingText={t('BillsHistory:downloadLoading')} visible={isFocused && isDownloading} />
  )
}
