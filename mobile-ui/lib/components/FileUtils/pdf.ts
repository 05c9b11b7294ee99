import { toBase64 } from '@platform/files'

import { FileRefusal } from './refusal'

/** An accepted page format; each side may differ by so many per cent. */
export type PDFPageSize = {
  name: string
  heightInPt: number
  widthInPt: number
  toleranceInPercentage?: number
}

type Page = { height: number; width: number }

const UNREADABLE = 'No es posible leer el archivo.'

async function readPages(content: Blob): Promise<Page[]> {
  try {
    // The package's ready bundle: its modules need a helper library that doesn't load in the browser build. It is
    // large, so the browser fetches it with the first document.
    const { PDFDocument } = await import('pdf-lib/dist/pdf-lib.min.js')
    // Protected documents still tell the size of their pages.
    const document = await PDFDocument.load(await toBase64(content), { ignoreEncryption: true })
    return document.getPages().map((page) => page.getSize())
  } catch {
    throw new FileRefusal(UNREADABLE)
  }
}

/** A format without a tolerance fits no page. */
export function fitsPage({ height, width }: Page, format: PDFPageSize) {
  const { heightInPt, toleranceInPercentage = 0, widthInPt } = format
  const fits = (expected: number, actual: number) =>
    Math.abs(expected - actual) < (expected * toleranceInPercentage) / 100
  const isUpright = fits(heightInPt, height) && fits(widthInPt, width)
  const isTurned = fits(heightInPt, width) && fits(widthInPt, height)
  return isUpright || isTurned
}

/** Whether some page of the document has none of the formats. Fails when the document can't be read. */
export async function pdfAspectRatioValidation(content: Blob, formats: readonly PDFPageSize[]) {
  const pages = await readPages(content)
  return pages.some((page) => !formats.some((format) => fitsPage(page, format)))
}

export const getFormatMessage = (formats: readonly PDFPageSize[]) =>
  `El formato de archivo es inválido. (Válidos: ${formats.map(({ name }) => name).join(' - ')})`
