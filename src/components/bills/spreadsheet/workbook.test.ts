import { writeWorkbook } from './workbook'

it('has a column for every title, in the order in which they come up', () => {
  const content = atob(writeWorkbook([{ Cuota: '2' }, { Importe: '<1 & 2', Cuota: '' }], 'Datos'))
  const cells = [...content.matchAll(/<t [^>]*>([^<]*)<\/t>/g)].map(([, text]) => text)
  expect(cells).toEqual(['Cuota', 'Importe', '2', '', '', '&lt;1 &amp; 2'])
})
