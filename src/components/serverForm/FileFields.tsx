/** The fields that take files, beside those that were sent before. */
import { type ReactNode, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { type Binding, FormField } from '@app/components/forms/FormField'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { DEFAULT_FILE_TYPES, DEFAULT_MAX_FILE_SIZE } from '@app/services/billDocuments'
import { sendErrorReport } from '@app/services/utilityService'
import { byteToMegabyte, FilePicker, MultipleFilePicker, QVImage, QVLabel } from '@kit'
import type { FileValue } from '@kit/FilePicker'
import { bytesFormater, type FilesValue } from '@kit/MultipleFilePicker'
import { QVFieldLabel } from '@kit/QVFieldLabel'

import { bound, common, type InputProps } from './fieldProps'
import { getAddresses, StoredFiles } from './StoredFiles'

/**
 * Both switches are read once, when the module loads, and apply alike to the single file field and
 * the list.
 */
const { previewImageNotEditable, showPreviewImage } = UtilityConfiguration.customerSupport.procedure

/** ".png, .jpg o .pdf" */
const listTypes = (types: readonly string[]) => types.join(', ').replace(/, ([^,]*)$/, ' o $1')

/**
 * Converts the limit from bytes, so that the message can name it in megabytes.
 */
const tooLarge = (size: number) => t('FilePicker:maxSizeError', { maxSize: byteToMegabyte(size) })

/** Tells the customer why a file wasn't taken, and the distributor that it wasn't. */
const refuse = ({ onProblem }: InputProps, reason?: string) => {
  // An empty reason falls back to the general text as well, which ?? would let through as a blank
  // message.
  const message = reason || t('FilePicker:pickFileError')
  onProblem(message)
  // Not awaited: the customer has the message already, whatever becomes of the report.
  void sendErrorReport(message)
}

type FrameProps = InputProps & {
  children: ReactNode
  /**
   * Entries go back to onRemove exactly as they stand here, so the caller can find the one to drop
   * by comparing it.
   */
  stored: readonly unknown[]
  onRemove: (file: unknown) => void
}

/** Title, what was sent before, the picker, and the stored picture where the distributor wants it shown. */
function Frame({ children, onRemove, stored, ...props }: FrameProps) {
  const { disabled, required, title } = common(props)
  // Once something is stored, a fixed field has neither a remove button nor a picker. While
  // nothing is stored the picker is still drawn, so with previewImageNotEditable alone a first
  // file can be chosen, but not exchanged after it was sent.
  const isFixed = disabled || previewImageNotEditable
  // The preview takes the first address alone: of two stored files [a, b], a is drawn under the
  // list.
  const [address] = getAddresses(stored)
  return (
    <View style={styles.field}>
      <QVFieldLabel required={required}>{title}</QVFieldLabel>
      <QVLabel colorTheme="error" variant="small" weight="bold">
        {props.field.feedback_message}
      </QVLabel>
      <StoredFiles files={stored} onRemove={isFixed ? undefined : onRemove} />
      {isFixed && stored.length > 0 ? null : children}
      {showPreviewImage && address ? (
        <QVImage heightSize={200} source={{ uri: address }} widthSize={200} />
      ) : null}
    </View>
  )
}

/**
 * The value is one file at a time, so a new pick overwrites a stored one through the same
 * onChange, and removing the stored one leaves null.
 */
export const FileField = (props: InputProps) => (
  <FormField<FileValue | string>
    {...bound(props)}
    draw={({ error, onChange, value }) => {
      // Tells a sent file from one just picked: a record with a `file` key yields no address. A
      // stored value goes to the frame and the picker gets null, so the same file never appears in
      // both.
      const isStored = getAddresses(value).length > 0
      return (
        <Frame {...props} stored={isStored ? [value] : []} onRemove={() => onChange(null)}>
          <FilePicker
            allowedPDFUploadSizes={UtilityConfiguration.allowedPDFUploadSizes}
            disabled={common(props).disabled}
            error={error}
            filePlaceholder={t('FilePicker:filePlaceholder')}
            maxFileByteSize={UtilityConfiguration.maxFileSize}
            value={typeof value === 'string' || isStored ? null : value}
            onChange={onChange}
            onError={(message) => refuse(props, message)}
            onMaxSizeError={(_size, maxSize) => refuse(props, tooLarge(maxSize))}
          />
        </Frame>
      )
    }}
  />
)

/** Before anything is added the value is the list that was sent; then the picked files follow the stored ones. */
const filesOf = (value: unknown): readonly unknown[] => {
  // Three shapes end up as one list: an array as it is, the files of { files }, or the addresses
  // found in a lone string or record. For null the last case gives [].
  if (Array.isArray(value)) return value
  const { files } = (value || {}) as { files?: readonly unknown[] }
  return files ?? getAddresses(value)
}

/**
 * Sorts the mixed list below: entries with an address were sent before, the others are still to be
 * uploaded.
 */
const isStored = (file: unknown) => getAddresses(file).length > 0

function FileList({ error, onChange, value, ...props }: InputProps & Binding<unknown>) {
  // The named settings are taken out so that `limits` keeps the size and number. Camera and
  // gallery must be switched on with true, while plain files stay on unless the setting is false.
  const { accepted_file_types, enable_camera, enable_files, enable_gallery, help_text, ...limits } =
    props.field.configuration ?? {}
  const allowedTypes = accepted_file_types ?? DEFAULT_FILE_TYPES
  const maxSize = limits.max_file_size ?? DEFAULT_MAX_FILE_SIZE
  // Stored files count towards this limit: with 5 allowed and 2 stored, the picker is given 3.
  const maxFiles = limits.max_files ?? UtilityConfiguration.maxFiles
  // Memoised on the value, so the picker gets the same `picked` object until the answer really
  // changes.
  const { picked, stored } = useMemo(() => {
    const files = filesOf(value)
    const added = files.filter((file): file is File => !isStored(file))
    return { picked: added.length > 0 ? { files: added } : null, stored: files.filter(isStored) }
  }, [value])

  // An emptied list becomes null and not { files: [] }, the same empty answer that the single
  // field gives.
  const update = (files: readonly unknown[]) => onChange(files.length > 0 ? { files } : null)
  // Filters the whole value, so files picked but not sent yet survive the removal of a stored one.
  const remove = (file: unknown) => update(filesOf(value).filter((held) => held !== file))
  // What the picker reports replaces all earlier picks, while stored files are put back in front
  // since the picker never sees them. With [a, b] stored and [c] reported, the value becomes {
  // files: [a, b, c] }.
  const handlePicked = (next: FilesValue | null) => update([...stored, ...(next?.files ?? [])])

  return (
    <Frame {...props} stored={stored} onRemove={remove}>
      <MultipleFilePicker
        allowedPDFUploadSizes={UtilityConfiguration.allowedPDFUploadSizes}
        allowedTypes={allowedTypes}
        disabled={common(props).disabled}
        enabledInputs={{
          camera: enable_camera === true,
          files: enable_files !== false,
          gallery: enable_gallery === true,
        }}
        error={error}
        filePlaceholder={t('FilePicker:filePlaceholder')}
        helpText={help_text}
        maxFileByteSize={maxSize}
        maxFiles={maxFiles - stored.length}
        pickerText={t('FilePicker:pickerText', {
          allowedTypes: listTypes(allowedTypes),
          maxSize: bytesFormater(maxSize),
        })}
        value={picked}
        onChange={handlePicked}
        onError={(message) => refuse(props, message)}
        onMaxSizeError={(limit) => refuse(props, tooLarge(limit))}
      />
    </Frame>
  )
}

/**
 * FileList is rendered as an element of its own, which gives its useMemo a component to belong to.
 */
export const FileListField = (props: InputProps) => (
  <FormField<unknown> {...bound(props)} draw={(binding) => <FileList {...props} {...binding} />} />
)

const styles = StyleSheet.create({ field: { gap: 8 } })
