/*
 * Tries the pickers for one file, several files and a photo. Each choice has its own state, which
 * is handed back to its picker as the value, while the limit and the error callbacks are shared by
 * all the pickers, so their refusals end up in the same message at the top.
 */
import { useState } from 'react'

import { QVLabel } from '@kit'
import { FilePicker, type FileValue } from '@kit/FilePicker'
import { ImagePicker, type PhotoValue } from '@kit/ImagePicker'
import { MultipleFilePicker, type FilesValue } from '@kit/MultipleFilePicker'

import { Sample } from '../Sample'

/**
 * Page sizes in points, 72 to the inch: A4's 842 by 595 is 297 by 210 mm. One percent of that
 * height is about 8 points.
 */
const FORMATS = [
  { name: 'A4', heightInPt: 842, widthInPt: 595, toleranceInPercentage: 1 },
  { name: 'Carta', heightInPt: 792, widthInPt: 612, toleranceInPercentage: 1 },
  { name: 'Oficio', heightInPt: 935, widthInPt: 612, toleranceInPercentage: 1 },
]
/**
 * One mebibyte, 1,048,576 bytes.
 */
const MAX_SIZE = 1024 * 1024
const SOURCES = { camera: true, files: true, gallery: true }

/** Real files of the computer; what a picker refuses shows at the top. */
export function FilePickerPage() {
  // A new refusal replaces the earlier text; choosing a file doesn't clear it here.
  const [message, setMessage] = useState('')
  const [file, setFile] = useState<FileValue | null>(null)
  const [photo, setPhoto] = useState<PhotoValue | null>(null)
  const [files, setFiles] = useState<FilesValue | null>(null)

  // Spread first into each picker, so a prop written after it would win.
  const shared = {
    maxFileByteSize: MAX_SIZE,
    onError: setMessage,
    // The text is supplied here, whereas onError passes its own argument on as the message.
    onMaxSizeError: () => setMessage('El archivo es demasiado grande'),
  }

  // With no message the label holds a space, which keeps its line from collapsing and the samples
  // from jumping when a text arrives. The picker titled 'Con error' has neither value nor
  // onChange: it is there for its look.
  return (
    <>
      <QVLabel colorTheme="error" dataTestId="message">
        {message || ' '}
      </QVLabel>
      <Sample title="Un archivo">
        <FilePicker
          {...shared}
          allowedPDFUploadSizes={FORMATS}
          filePlaceholder="Elegí un archivo"
          onChange={setFile}
          title="Factura"
          value={file}
        />
      </Sample>
      <Sample title="Varios archivos">
        <MultipleFilePicker
          {...shared}
          allowedPDFUploadSizes={FORMATS}
          allowedTypes={['.pdf', '.png', '.jpg']}
          enabledInputs={SOURCES}
          helpText="Hasta tres archivos PDF, PNG o JPG"
          maxFiles={3}
          onChange={setFiles}
          pickerText="Adjuntá la documentación"
          title="Documentación"
          value={files}
        />
        <QVLabel dataTestId="files">{`Adjuntos: ${(files?.files ?? []).map(({ name }) => name).join(', ')}`}</QVLabel>
        <MultipleFilePicker {...shared} error="Falta la documentación" maxFiles={1} title="Con error" />
      </Sample>
      <Sample title="Una foto">
        <ImagePicker
          {...shared}
          deleteImageModalText="¿Querés quitar la foto?"
          deleteImageModalTitle="Quitar foto"
          filePlaceholder="Elegí una foto"
          onChange={setPhoto}
          title="Foto del medidor"
          value={photo}
        />
      </Sample>
    </>
  )
}
