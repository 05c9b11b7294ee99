/*
 * Checks the helpers that decide which files are taken: by type, size, page format and extension.
 * The checks that report a refusal get a mocked `onError`, so their answer and their message are
 * tested together.
 */
import {
  byteToMegabyte,
  fitsPage,
  getMimeType,
  isFileSizeInvaid,
  isFileTypeInvalid,
  isImageByUri,
  normalizeTypes,
} from './index'

const A4 = { name: 'A4', heightInPt: 842, widthInPt: 595, toleranceInPercentage: 1 }

it.each([
  ['pdf', 'application/pdf'],
  ['.jpg', 'image/*'],
  ['.doc', 'application/msword'],
  ['.docx', 'application/vnd.openxmlformats-officedocument.wordprocessingml.document'],
  ['image', 'image/*'],
  ['application/pdf', 'application/pdf'],
  ['constructor', '*/*'],
  ['.nada', '*/*'],
  [undefined, '*/*'],
])('takes "%s" for %s', (value, type) => {
  // 'constructor' is a name that plain objects inherit, so a bare lookup in one would find a
  // function there instead of a type.
  expect(getMimeType(value)).toBe(type)
})

it('filters the document picker by real types only', () => {
  expect(normalizeTypes(['pdf', 'image/png'])).toEqual(['application/pdf', 'image/png'])
  expect(normalizeTypes([])).toEqual(['*/*'])
})

it.each([
  { allowed: ['pdf'], type: 'application/pdf', refused: false },
  { allowed: ['pdf'], type: 'image/jpeg', refused: true },
  { allowed: ['images'], type: 'image/heic', refused: false },
  { allowed: ['image/png'], type: 'image/jpeg', refused: true },
  { allowed: ['images'], type: undefined, refused: true },
  { allowed: [], type: undefined, refused: false },
])('refuses $type where $allowed are allowed: $refused', ({ allowed, refused, type }) => {
  const onError = jest.fn()
  expect(isFileTypeInvalid({ type }, allowed, undefined, onError)).toBe(refused)
  // An accepted file must not call `onError` at all; a refused one calls it once, with the default
  // text, as no text of its own is passed.
  expect(onError.mock.calls).toEqual(refused ? [['Tipo de archivo inválido.']] : [])
})

it('takes a file of exactly the greatest size', () => {
  const onError = jest.fn()
  expect([10, 11].map((size) => isFileSizeInvaid({ size }, 10, onError))).toEqual([false, true])
  // A greatest size of 0 means no limit.
  expect(isFileSizeInvaid({ size: 11 }, 0, onError)).toBe(false)
})

it.each([
  { width: 595, height: 842, fits: true },
  { width: 842, height: 595, fits: true },
  { width: 600, height: 842, fits: true },
  { width: 601, height: 842, fits: false },
])('takes a page of $width by $height for A4: $fits', ({ fits, ...page }) => {
  // 600 is 0.84 percent wider than 595 and within the tolerance of 1; 601 is 1.01 percent wider
  // and beyond it. A page on its side fits too.
  expect(fitsPage(page, A4)).toBe(fits)
})

it('knows a photo by its extension only', () => {
  expect(isImageByUri('file:///fotos/medidor.PnG')).toBe(true)
  expect(isImageByUri('file:///pngs/factura.pdf')).toBe(false)
})

it('counts started megabytes', () => {
  // 10485760 is 10 times 1024 times 1024, and one byte more starts the eleventh.
  expect([0, 1, 10485760, 10485761].map(byteToMegabyte)).toEqual([0, 1, 10, 11])
})
