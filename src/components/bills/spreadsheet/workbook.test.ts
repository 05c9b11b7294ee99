/*
 * Unzips a written workbook again and compares the cell texts of its sheet, titles first, to check
 * the column order, the blank cells and the escaping.
 */
import { strFromU8, unzipSync } from 'fflate'

import { writeWorkbook } from './workbook'

it('has a column for every title, in the order in which they come up', () => {
  const workbook = writeWorkbook([{ Cuota: '2' }, { Importe: '<1 & 2', Cuota: '' }], 'Datos')
  const parts = unzipSync(Uint8Array.from(atob(workbook), (letter) => letter.charCodeAt(0)))
  const sheet = strFromU8(parts['xl/worksheets/sheet1.xml'])
  const cells = [...sheet.matchAll(/<t [^>]*>([^<]*)<\/t>/g)].map(([, text]) => text)
  expect(cells).toEqual(['Cuota', 'Importe', '2', '', '', '&lt;1 &amp; 2'])
})
