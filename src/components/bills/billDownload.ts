/*
 * Decides whether a bill's formats call for a menu and turns them into its entries, each of which
 * hands its own format to the caller's callback when chosen; no download starts here.
 */
import { t } from '@app/i18n'
import { BILLS_FILE_TYPES } from '@app/services/billDocuments'

export type DownloadOptions = { fileType?: string }

/** A bill that comes as a PDF alone needs no choice. */
export const shouldShowDownloadMenu = (formats?: readonly string[] | null): boolean =>
  Boolean(formats?.length) && !(formats?.length === 1 && formats[0] === BILLS_FILE_TYPES.PDF)

export const getOptionsFormatted = (
  formats: readonly string[],
  onDownloadPress: (options: DownloadOptions) => void,
) =>
  formats.map((fileType) => ({
    id: fileType,
    label: t('BillsHistory:downloadBillFormat', { format: fileType.toUpperCase() }),
    action: () => onDownloadPress({ fileType }),
  }))
