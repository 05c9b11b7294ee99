import type { DownloadOptions } from '../billDownload'

export type ActionButtonProps = {
  billFormats?: readonly string[]
  canAccessDetail: boolean
  /** The bill has a document, and no other one is being downloaded. */
  isDownloadable: boolean
  onDetailPress: () => void
  onPress: (options?: DownloadOptions) => void
  onSmartBillDetail: () => void
  /** The card's own id, before which those of the buttons stand. */
  dataTestId: string
}
