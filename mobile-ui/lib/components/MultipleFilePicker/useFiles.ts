/*
 * Keeps the list of files of a form field and runs the picks that extend it. A pick passes each
 * document or photo through checks of type, size and, for documents, format; what passes goes to
 * `accept`, what fails goes to `onError` or `onMaxSizeError`. Additions and deletions both end in
 * `update`, which writes the ref, the state and `onChange` together. The list is also compared
 * with the `value` that the form hands down, so a reset from outside replaces it.
 */
import { useEffect, useRef, useState } from 'react'

import { pickDocuments } from '@platform/pickers'
import { askToConfirm, type Question } from '@platform/alert'

import {
  blobToFile,
  getContentSize,
  FileRefusal,
  getFailureText,
  getInitialValuesFrom,
  getPhoto,
  isFileFormatInvalid,
  isFileSizeInvaid,
  isFileTypeInvalid,
  normalizeTypes,
  retrieveFile,
  toPickedDocument,
  UNREADABLE_FILE,
  type PDFPageSize,
  type PhotoSource,
  type PickedDocument,
} from '@kit/FileUtils'

export type FilesValue = { files?: File[] }

export type PermissionPrompt = Partial<Question>

export type FilesOptions = {
  allowedPDFUploadSizes?: readonly PDFPageSize[] | null
  allowedTypes?: readonly string[] | null
  fileTypeError?: string
  maxFileByteSize: number
  maxFiles?: number
  onChange?: (value: FilesValue | null) => void
  onError: (message: string) => void
  onMaxSizeError: (maxSize: number) => void
  /** Explains a permission before the system asks for it. */
  permissionPrompt?: { cameraPrePrompt?: PermissionPrompt; galleryPrePrompt?: PermissionPrompt }
  value?: FilesValue | '' | null
}

/** A listed file: its content, and what the list says of it. */
export type ListedFile = { file: File; name?: string; size?: number }

/**
 * Reported when a pick starts with no place left, whereas the next text is for a pick that was
 * added in part.
 */
const NO_PLACE = 'La cantidad de archivos supera al máximo permitido'
const SOME_LEFT_OUT = 'Algunos archivos no se agregaron por superar el máximo permitido'

const PROMPTS: Record<PhotoSource, Question> = {
  camera: {
    title: 'Permiso de cámara',
    message: 'Necesitamos acceso a la cámara para tomar fotos.',
    cancelText: 'Cancelar',
    confirmText: 'Continuar',
  },
  gallery: {
    title: 'Acceso a fotos',
    message: 'Necesitamos acceder a tu galería para seleccionar imágenes.',
    cancelText: 'Cancelar',
    confirmText: 'Continuar',
  },
}

/**
 * An empty string, null or a value without files gives an empty list. The names and sizes are
 * matched to the files by index.
 */
const readValue = (value: FilesOptions['value']): ListedFile[] => {
  const files = (value && value.files) || []
  const shown = getInitialValuesFrom(files)
  return files.map((file, index) => ({ file, ...shown[index] }))
}

/** The files of the field and the ways to add and delete them. `onDone` runs after each result of a pick. */
export function useFiles(options: FilesOptions, onDone: () => void) {
  // Without `maxFiles` the limit is 0, so each pick ends in the refusal for lack of places.
  const { allowedPDFUploadSizes, allowedTypes, fileTypeError, maxFileByteSize, maxFiles = 0, value } = options
  const [given, setGiven] = useState(value)
  const [listed, setListed] = useState(() => readValue(value))
  // A pick goes on over several drawings and needs the list as it then is.
  const current = useRef(listed)
  useEffect(() => {
    current.current = listed
  }, [listed])

  // `setGiven` comes first so that the render it triggers finds both equal and doesn't enter here
  // again. Files are compared by identity: when the form returns the very files that were
  // reported, the list keeps its names and sizes.
  if (value !== given) {
    setGiven(value)
    // Mostly it is what was reported; a form may also be reset, or get back what another step held.
    const files = (value && value.files) || []
    if (files.length !== listed.length || files.some((file, index) => file !== listed[index].file))
      setListed(readValue(value))
  }

  // The ref is written at once, as the state only changes with the next render. Two files accepted
  // in a row would otherwise start from the same list, and the second would drop the first. An
  // empty list is reported as null, not as an empty array.
  const update = (next: ListedFile[]) => {
    current.current = next
    setListed(next)
    options.onChange?.(next.length ? { files: next.map(({ file }) => file) } : null)
  }

  const refuse = (message: string) => {
    options.onError(message)
    onDone()
  }
  const refuseSize = () => {
    options.onMaxSizeError(maxFileByteSize)
    onDone()
  }
  const accept = (file: ListedFile) => {
    update([...current.current, file])
    onDone()
  }

  /** Whether the document was added; a refusal has then been reported. */
  const addDocument = async (document: PickedDocument): Promise<boolean> => {
    const { name, size, type, uri } = document
    if (isFileTypeInvalid(document, allowedTypes, fileTypeError, refuse)) return false
    if (isFileSizeInvaid(document, maxFileByteSize, refuseSize)) return false
    // The type and the stated size are checked before the content is read, so a document refused
    // on those grounds costs no reading.
    const content = await retrieveFile(uri, type)
    if (!content) throw new FileRefusal(UNREADABLE_FILE)
    // Some apps hand over documents without telling their size.
    const known = size ?? getContentSize(content)
    if (isFileSizeInvaid({ size: known }, maxFileByteSize, refuseSize)) return false
    // The last check, as it needs the content itself and has to be awaited.
    if (await isFileFormatInvalid(content, allowedPDFUploadSizes, refuse)) return false
    accept({ file: blobToFile(content, type, name), name, size: known })
    return true
  }

  const pickFiles = async () => {
    const picked = await pickDocuments({ multiple: true, types: normalizeTypes(allowedTypes) }).catch(() => {
      refuse(UNREADABLE_FILE)
      return undefined
    })
    // Nothing more to do after a failure, as `refuse` has then already called `onDone`.
    if (!picked) return
    onDone()
    const before = current.current
    // Counted once for the whole pick. With a maximum of 5 and 3 files listed there are 2 places:
    // of four new valid documents two are added, and the third triggers the message and ends the
    // loop.
    const places = maxFiles - before.length
    if (places <= 0) {
      refuse(NO_PLACE)
      return
    }
    let added = 0
    for (const document of picked.map(toPickedDocument)) {
      // Names are compared with the list as it was before the pick, so a document already listed
      // is passed over without a message and takes no place.
      if (before.some(({ name }) => name === document.name)) continue
      if (added === places) {
        refuse(SOME_LEFT_OUT)
        return
      }
      try {
        // Documents go one after the other, which keeps their order in the list. A refused one
        // doesn't count, so its place stays free for the next.
        if (await addDocument(document)) added += 1
      } catch {
        refuse(UNREADABLE_FILE)
      }
    }
  }

  const mayAsk = async (source: PhotoSource) => {
    const { cameraPrePrompt, galleryPrePrompt } = options.permissionPrompt ?? {}
    const prompt = source === 'camera' ? cameraPrePrompt : galleryPrePrompt
    // The system's own question follows directly unless the caller gave a title or a message; what
    // the caller gave then overrides the default texts field by field.
    return prompt?.title || prompt?.message ? askToConfirm({ ...PROMPTS[source], ...prompt }) : true
  }

  const pickPhoto = async (source: PhotoSource) => {
    // Checked before the prompt and the camera, so nobody takes a photo that has no place.
    if (current.current.length >= maxFiles) {
      refuse(NO_PLACE)
      return
    }
    if (!(await mayAsk(source))) return
    try {
      const photo = await getPhoto(source)
      if (!photo) return
      onDone()
      // A failed read and an empty one end in the same refusal.
      const content = await retrieveFile(photo.uri, photo.type).catch(() => undefined)
      if (!content) throw new FileRefusal(UNREADABLE_FILE)
      // Measured on the content that was read, so a photo needs only one size check.
      const size = getContentSize(content)
      if (isFileTypeInvalid(photo, allowedTypes, fileTypeError, refuse)) return
      if (isFileSizeInvaid({ size }, maxFileByteSize, refuseSize)) return
      const file = blobToFile(content, photo.type, content.data?.name ?? photo.fileName)
      accept({ file, name: file.name, size })
    } catch (failure) {
      refuse(getFailureText(failure))
    }
  }

  // Goes by position, as two files of one pick may share a name.
  const deleteFile = (position: number) =>
    update(current.current.filter((_file, index) => index !== position))

  return { deleteFile, listed, pickFiles, pickPhoto }
}
