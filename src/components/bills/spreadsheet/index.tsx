/** Takes a history along as a spreadsheet. */
import { t } from '@app/i18n'
import { DOWNLOAD_FOLDER, openDocument, toFileName } from '@app/services/billDocuments'
import { logException } from '@app/services/logger'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppDispatch } from '@app/store/types'
import { QVButton } from '@kit'
import { saveFile } from '@platform/files'

import type { DisplayRow } from '../displayRows'
import { type SheetRecord, writeWorkbook } from './workbook'

const SHEET_NAME = 'Datos'
const TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet'

/** One record for each card, with a column for each of its rows. */
export const xlsTransformed = (rowLists: readonly (readonly DisplayRow[])[]): SheetRecord[] =>
  rowLists.map((rows) => Object.fromEntries(rows.map(({ title, value }) => [title, value])))

/** Writes the records where the customer finds downloads, over those of an earlier time, and shows them. */
export async function generateExcel(
  records: readonly SheetRecord[],
  title: string,
  dispatch: AppDispatch,
): Promise<void> {
  const path = `${DOWNLOAD_FOLDER}/${toFileName(title.replaceAll(' ', '_'))}.xlsx`
  try {
    await saveFile(path, writeWorkbook(records, SHEET_NAME), { type: TYPE, overwrite: true })
  } catch (error) {
    logException(error)
    dispatch(snackbar.displayError(t('Base:errorDownload')))
    return
  }
  dispatch(snackbar.displayInfo(t('Base:successDownload')))
  // The file is there, also on a phone without an app for it.
  await openDocument(path).catch(() => {})
}

type Props = { getRowLists: () => DisplayRow[][]; title: string; dataTestId: string }

export function ExportButton({ getRowLists, title, dataTestId }: Props) {
  const dispatch = useAppDispatch()
  return (
    <QVButton
      accessibilityLabel={t('PaymentsHistory:xlsDownload')}
      dataTestId={dataTestId}
      Icon="IconDownload"
      iconPlacement="right"
      style={{ root: { width: 40, height: 40 } }}
      variant="semitransparent"
      onPress={() => void generateExcel(xlsTransformed(getRowLists()), title, dispatch)}
    />
  )
}
