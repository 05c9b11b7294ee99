/** The fields that take files, beside those that were sent before. */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { FormField } from '@app/components/forms/FormField'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { DEFAULT_FILE_TYPES, DEFAULT_MAX_FILE_SIZE } from '@app/services/billDocuments'
import { byteToMegabyte, FilePicker, MultipleFilePicker } from '@kit'
import type { FileValue } from '@kit/FilePicker'
import { bytesFormater, type FilesValue } from '@kit/MultipleFilePicker'
import { QVFieldLabel } from '@kit/QVFieldLabel'

import { bound, common, type InputProps } from './fieldProps'
import { getAddresses, StoredFiles } from './StoredFiles'

/** ".png, .jpg o .pdf" */
const listTypes = (types: readonly string[]) => types.join(', ').replace(/, ([^,]*)$/, ' o $1')

const tooLarge = (size: number) => t('FilePicker:maxSizeError', { maxSize: byteToMegabyte(size) })

/** The picker with the files that were sent before; what is only read again shows them alone. */
function WithStored({ children, value, ...props }: InputProps & { value: unknown; children: ReactElement }) {
  const addresses = getAddresses(value)
  if (addresses.length === 0) return children
  const { disabled, title } = common(props)
  return (
    <View style={styles.field}>
      {disabled ? <QVFieldLabel>{title}</QVFieldLabel> : null}
      <StoredFiles addresses={addresses} />
      {disabled ? null : children}
    </View>
  )
}

export const FileField = (props: InputProps) => (
  <FormField<FileValue>
    {...bound(props)}
    draw={({ error, onChange, value }) => (
      <WithStored {...props} value={value}>
        <FilePicker
          allowedPDFUploadSizes={UtilityConfiguration.allowedPDFUploadSizes}
          disabled={common(props).disabled}
          error={error}
          filePlaceholder={t('FilePicker:filePlaceholder')}
          maxFileByteSize={UtilityConfiguration.maxFileSize}
          title={props.field.title}
          value={value}
          onChange={onChange}
          onError={props.onProblem}
          onMaxSizeError={(_size, maxSize) => props.onProblem(tooLarge(maxSize))}
        />
      </WithStored>
    )}
  />
)

export function FileListField(props: InputProps) {
  const { accepted_file_types, enable_camera, enable_files, enable_gallery, help_text, ...limits } =
    props.field.configuration ?? {}
  const allowedTypes = accepted_file_types ?? DEFAULT_FILE_TYPES
  const maxSize = limits.max_file_size ?? DEFAULT_MAX_FILE_SIZE
  return (
    <FormField<FilesValue>
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <WithStored {...props} value={value}>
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
            maxFiles={limits.max_files ?? UtilityConfiguration.maxFiles}
            pickerText={t('FilePicker:pickerText', {
              allowedTypes: listTypes(allowedTypes),
              maxSize: bytesFormater(maxSize),
            })}
            title={props.field.title}
            value={value}
            onChange={onChange}
            onError={props.onProblem}
            onMaxSizeError={(maxSize) => props.onProblem(tooLarge(maxSize))}
          />
        </WithStored>
      )}
    />
  )
}

const styles = StyleSheet.create({ field: { gap: 8 } })
