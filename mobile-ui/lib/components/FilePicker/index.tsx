/*
 * Lets the user pick one document, checks its type, size and page format, and hands it to the
 * owner. `handleShowPicker` takes the choice through `getValue` and reports the result with
 * `onChange`. Refusals are thrown and end as a text in `onError`, except for size, which has its
 * own callback. The shown name is local state that follows `value`.
 */
import { useState } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { pickDocuments } from '@platform/pickers'

import {
  blobToFile,
  DEFAULT_ALLOWED_TYPES,
  DEFAULT_MAX_SIZE,
  getContentSize,
  FileRefusal,
  getFailureText,
  getFormatMessage,
  isImageByUri,
  normalizeTypes,
  onlyPDFAllowed,
  pdfAspectRatioValidation,
  retrieveFile,
  toPickedDocument,
  UNREADABLE_FILE,
  UPLOAD_ICON,
  type PDFPageSize,
  type PickedDocument,
} from '@kit/FileUtils'
import { Picker, type PickerProps } from '@kit/Picker'

/** `document` in place of `file` when the content is not read. */
export type FileValue = { file?: { name?: string }; document?: PickedDocument }

type Props = Pick<
  PickerProps,
  'disabled' | 'error' | 'filePlaceholder' | 'markdownStyles' | 'title' | 'withMarkdownTitle'
> & {
  /**
   * Null or an empty list skips the check of the page format.
   */
  allowedPDFUploadSizes?: readonly PDFPageSize[] | null
  allowedTypes?: readonly string[]
  /** Hands over where the document is, without reading it. */
  avoidRetrieveFile?: boolean
  fileTypeError?: string
  /**
   * 0 lifts the limit.
   */
  maxFileByteSize?: number
  onChange?: (value: FileValue | null) => void
  onError: (message: string) => void
  onMaxSizeError: (size: number, maxSize: number) => void
  pdfFormatError?: string
  style?: StyleProp<ViewStyle>
  value?: FileValue | '' | null
}

/**
 * The name comes from `file` when there is one, even if that has no name; `document` is only
 * looked at without it.
 */
const getName = (value: Props['value']) => (value && (value.file ?? value.document)?.name) || ''

/** One document of the device, checked and read. */
export function FilePicker({
  allowedPDFUploadSizes,
  allowedTypes = DEFAULT_ALLOWED_TYPES,
  avoidRetrieveFile = false,
  fileTypeError,
  maxFileByteSize = DEFAULT_MAX_SIZE,
  onChange,
  onError,
  onMaxSizeError,
  pdfFormatError,
  style,
  value,
  ...field
}: Props) {
  const [given, setGiven] = useState(value)
  const [fileName, setFileName] = useState(() => getName(value))

  // Compared by identity. A name set by a pick stays until the owner passes another value.
  if (value !== given) {
    setGiven(value)
    setFileName(getName(value))
  }

  // An unknown size passes here, and so does one equal to the maximum.
  const isTooLarge = (size?: number) => {
    if (!maxFileByteSize || !size || size <= maxFileByteSize) return false
    onMaxSizeError(size, maxFileByteSize)
    return true
  }

  /** The new value; nothing when the document was refused as too large. Other refusals are thrown. */
  const getValue = async (document: PickedDocument): Promise<FileValue | undefined> => {
    const isPDF = document.type.includes('pdf')
    const isImage = document.type.includes('image') || isImageByUri(document.uri)
    if (onlyPDFAllowed(allowedTypes) && !isPDF) {
      throw new FileRefusal(fileTypeError || 'El tipo de archivo debe ser PDF.')
    }
    if (!isPDF && !isImage) throw new FileRefusal(fileTypeError || 'Tipo de archivo inválido.')
    // A size that is told is checked before reading, so that a document too large is not loaded
    // first.
    if (isTooLarge(document.size)) return undefined
    // From here on the content is needed, so this way out skips the check of an untold size and
    // that of the page format.
    if (avoidRetrieveFile) return { document }

    const content = await retrieveFile(document.uri, document.type)
    if (!content) throw new FileRefusal(UNREADABLE_FILE)
    // Some apps hand over documents without telling their size.
    if (document.size === undefined && isTooLarge(getContentSize(content))) return undefined
    if (isPDF && allowedPDFUploadSizes?.length) {
      const isRefused = await pdfAspectRatioValidation(content, allowedPDFUploadSizes)
      if (isRefused) throw new FileRefusal(pdfFormatError || getFormatMessage(allowedPDFUploadSizes))
    }
    return { file: blobToFile(content, document.type, document.name) }
  }

  const handleShowPicker = async () => {
    try {
      // With PDF alone allowed, a wrong choice gets a better answer than a greyed-out list.
      const types = onlyPDFAllowed(allowedTypes) ? DEFAULT_ALLOWED_TYPES : normalizeTypes(allowedTypes)
      const [picked] = (await pickDocuments({ types })) ?? []
      // Nothing picked: the present value and name stay, without an error.
      if (!picked) return
      const document = toPickedDocument(picked)
      const next = await getValue(document)
      if (!next) return
      // Set only after `getValue` has accepted the document, so a refused one leaves the former
      // name on show.
      setFileName(document.name)
      onChange?.(next)
    } catch (failure) {
      onError(getFailureText(failure))
    }
  }

  const handleDeleteFile = () => {
    setFileName('')
    onChange?.(null)
  }

  return (
    <View style={style}>
      <Picker
        {...field}
        fileName={fileName}
        icon={UPLOAD_ICON}
        onAdd={handleShowPicker}
        onDelete={handleDeleteFile}
      />
    </View>
  )
}
