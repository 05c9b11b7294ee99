/** The files that forms accept, told by type and by how they begin. */

type FileKind = { inputType: string; validType: readonly string[]; signatures: readonly string[] }

/** `signatures` are first four bytes in hexadecimal; a kind without any accepts every content. */
export const inputFiles = {
  image: {
    inputType: '.png,.jpeg,.gif,image/jpeg,image/png,image/gif,.heic,image/heic',
    validType: ['image/jpeg', 'image/png', 'image/gif', 'image/heic'],
    signatures: ['89504E47', 'FFD8FFDB', 'FFD8FFE0', 'FFD8FFE1', '47494638', '00000018'],
  },
  pdf: { inputType: '.pdf,application/pdf', validType: ['application/pdf'], signatures: ['25504446'] },
  audio: {
    inputType: '.mp3, .wav',
    validType: ['audio/mpeg', 'audio/wav'],
    signatures: ['49443303', '49443304', '52494646'],
  },
  video: {
    inputType: '.mp4',
    validType: ['video/mp4', 'video/webm', 'video/quicktime'],
    signatures: ['00000008', '00000010', '00000018', '00000020', '0000001C', '1A45DFA3', '00000014'],
  },
  html: { inputType: '.html,text/html', validType: ['text/html'], signatures: ['3C68746D', '3C21444F'] },
  csv: { inputType: '.csv,text/csv', validType: ['text/csv'], signatures: [] },
  xls: {
    inputType: '.xls,application/vnd.ms-excel',
    validType: ['application/vnd.ms-excel'],
    signatures: ['D0CF11E0'],
  },
  xlsx: {
    inputType: '.xlsx,application/vnd.openxmlformats-officedocument.spreadsheetml.sheet,application/zip',
    validType: ['application/vnd.openxmlformats-officedocument.spreadsheetml.sheet', 'application/zip'],
    signatures: ['504B0304'],
  },
} as const satisfies Record<string, FileKind>

/** Paper sizes in points; each side may differ by so many per cent. */
export const pdfSizes = {
  A4: { name: 'A4', heightInPt: 842, widthInPt: 595, toleranceInPercentage: 1 },
  LETTER: { name: 'Carta', heightInPt: 792, widthInPt: 612, toleranceInPercentage: 1 },
  OFICIO: { name: 'Oficio', heightInPt: 935, widthInPt: 612, toleranceInPercentage: 1 },
} as const

type ReadableFile = {
  size: number
  slice: (start: number, end: number) => { arrayBuffer: () => Promise<ArrayBuffer> }
}

/** Whether a file begins as files of its declared type do. Fails when the file can't be read. */
export async function fileSignatureValidation(
  file: Pick<ReadableFile, 'slice'>,
  admitedTypes: readonly string[],
  fileType: string,
): Promise<boolean> {
  const head = new Uint8Array(await file.slice(0, 4).arrayBuffer())
  const signature = Array.from(head, (byte) => byte.toString(16).padStart(2, '0'))
    .join('')
    .toUpperCase()
  if (!signature || !fileType || fileType.length < 2) return false

  const kinds: Record<string, FileKind> = inputFiles
  const kind = admitedTypes
    .map((name) => (Object.hasOwn(kinds, name) ? kinds[name] : undefined))
    .find((candidate) => candidate?.validType.includes(fileType))
  return !!kind && (kind.signatures.length === 0 || kind.signatures.includes(signature))
}

export const fileSizeValidation = (file: Pick<ReadableFile, 'size'>, maxFileSize: number): boolean =>
  file.size <= maxFileSize
