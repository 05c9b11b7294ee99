/** One field of a form that the backend defines, drawn by the kit's input for its type. */
import { useNavigation } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { PhoneField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { getDestinationAction } from '@app/components/quickActions'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { DEFAULT_FILE_TYPES, DEFAULT_MAX_FILE_SIZE } from '@app/services/billDocuments'
import type { FieldOption, FormField as Field } from '@app/services/formTypes'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { isPlainRecord } from '@common/merge'
import { getFieldRules } from '@forms/checks'
import { fieldName } from '@forms/values'
import {
  byteToMegabyte,
  FilePicker,
  ImageRadio,
  MultipleFilePicker,
  QVAutocomplete,
  QVButton,
  QVCBUInput,
  QVCheckBox,
  QVCheckList,
  QVCuit,
  QVLabel,
  QVPasswordField,
  QVRating,
  QVSelect,
  QVSwitch,
  QVTextArea,
  QVTextInput,
  RadioGroup,
} from '@kit'
import type { FileValue } from '@kit/FilePicker'
import type { FilesValue } from '@kit/MultipleFilePicker'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { bytesFormater } from '@kit/MultipleFilePicker'
import type { CBUValue } from '@kit/QVCBUInput'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

import { CardField, type CardValue } from './CardField'
import { DISPLAYS } from './displays'
import { MapField } from './MapField'
import { getAddresses, StoredFiles } from './StoredFiles'

type Props = {
  field: Field
  /** The whole form, of which the field's condition may speak. */
  allFields: readonly Field[]
  /** Those that the choices elsewhere in the form leave. */
  options: readonly FieldOption[]
  disabled: boolean
}
type DrawProps = Omit<Props, 'options'> & {
  options: (FieldOption & { label: string })[]
  onProblem: (message: string) => void
}

const OPTION_TEXTS = {
  labelContainerStyles: { title: { variant: 'body', weight: 'regular' }, subtitle: { variant: 'small' } },
} as const

const DATE_LENGTH = 10
const TEXT_AREA_LENGTH = 150

const bound = ({ allFields, field }: DrawProps) => ({
  name: fieldName(field),
  ...getFieldRules(field, allFields),
})

const common = ({ disabled, field }: DrawProps) => ({
  dataTestId: `form.${field.key}`,
  disabled: disabled || field.read_only || field.disabled,
  required: field.required,
  title: field.title,
})

type TextSettings = { type?: 'numeric' | 'email'; maxLength?: number; placeholder?: string }

const text =
  (settings: TextSettings = {}) =>
  (props: DrawProps) => (
    <FormField
      {...bound(props)}
      draw={(binding) => (
        <QVTextInput
          maxLength={props.field.configuration?.maxLength}
          placeholder={props.field.placeholder}
          tooltip={props.field.tooltip}
          {...settings}
          {...common(props)}
          {...binding}
          version="V1"
        />
      )}
    />
  )

const file = (props: DrawProps) => (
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

/** The picker with the files that were sent before; what is only read again shows them alone. */
function WithStored({ children, value, ...props }: DrawProps & { value: unknown; children: ReactElement }) {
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

/** ".png, .jpg o .pdf" */
const listTypes = (types: readonly string[]) => types.join(', ').replace(/, ([^,]*)$/, ' o $1')

const tooLarge = (size: number) => t('FilePicker:maxSizeError', { maxSize: byteToMegabyte(size) })

const INPUTS: Readonly<Record<string, ((props: DrawProps) => ReactElement) | undefined>> = {
  'Fields::Text': text(),
  'Fields::Email': text({ type: 'email' }),
  'Fields::Number': text({ type: 'numeric' }),
  'Fields::CreditCard': text({ type: 'numeric', maxLength: 20 }),
  'Fields::Date': text({ type: 'numeric', maxLength: DATE_LENGTH, placeholder: 'DD/MM/AAAA' }),

  'Fields::TextArea': (props) => (
    <FormField
      {...bound(props)}
      draw={(binding) => (
        <QVTextArea
          maxLength={props.field.configuration?.maxLength ?? TEXT_AREA_LENGTH}
          placeholder={props.field.placeholder}
          {...common(props)}
          {...binding}
        />
      )}
    />
  ),

  'Fields::Password': (props) => (
    <FormField
      {...bound(props)}
      draw={(binding) => <QVPasswordField {...common(props)} {...binding} version="V1" />}
    />
  ),

  'Fields::Phone': (props) => <PhoneField {...bound(props)} {...common(props)} />,

  'Fields::AnimatedCreditCard': (props) => (
    <FormField<CardValue>
      {...bound(props)}
      draw={(binding) => <CardField {...common(props)} {...binding} childKeys={props.field.child_keys} />}
    />
  ),

  'Fields::IdCode': (props) => (
    <FormField
      {...bound(props)}
      draw={({ error, ...binding }) => (
        <QVCuit {...binding} editable={!common(props).disabled} formError={error} title={props.field.title} />
      )}
    />
  ),

  'Fields::CBU': (props) => (
    <FormField<CBUValue>
      {...bound(props)}
      draw={({ error, onBlur, onChange, value }) => (
        <QVCBUInput
          {...common(props)}
          error={error}
          field={{ configuration: props.field.configuration ?? {} }}
          input={{ onBlur, onChange, value: value || null }}
          type="numeric"
        />
      )}
    />
  ),

  'Fields::Select': (props) =>
    props.field.configuration?.multiple ? (
      <FormField<string[]>
        {...bound(props)}
        draw={({ error, onChange, value }) => (
          <QVSelect
            {...QVSELECT_DEFAULT_PROPS}
            {...common(props)}
            multiple
            error={error}
            options={props.options}
            placeholder={props.field.placeholder}
            value={value}
            onChange={onChange}
          />
        )}
      />
    ) : (
      <FormField
        {...bound(props)}
        draw={({ error, onChange, value }) => (
          <QVSelect
            {...QVSELECT_DEFAULT_PROPS}
            {...common(props)}
            error={error}
            options={props.options}
            placeholder={props.field.placeholder}
            value={value}
            onChange={onChange}
          />
        )}
      />
    ),

  'Fields::AutoComplete': (props) => (
    <FormField
      {...bound(props)}
      draw={({ error, onBlur, onChange, value }) => (
        <QVAutocomplete
          filterOptions
          autoCompletePlaceholder={t('Forms:searchPlaceholder')}
          disabled={common(props).disabled}
          error={error}
          input={{ onBlur, onChange, value }}
          label={props.field.title}
          options={props.options}
        />
      )}
    />
  ),

  'Fields::ImageRadio': (props) => (
    <FormField
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <View>
          <QVFieldLabel required={props.field.required}>{props.field.title}</QVFieldLabel>
          <ImageRadio
            options={(props.field.field_options ?? []).map((option) => ({
              ...option,
              id: Number(option.id),
            }))}
            value={value}
            variant={{ transparent_background: true, vertical: true }}
            onChange={onChange}
          />
          <QVValidation validationData={error ? formatErrorToValidation(error) : null} />
        </View>
      )}
    />
  ),

  'Fields::Radio': (props) => (
    <FormField
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <View>
          {props.field.configuration?.ignoreTitle ? null : (
            <QVFieldLabel required={props.field.required}>{props.field.title}</QVFieldLabel>
          )}
          <RadioGroup
            dataTestId={`form.${props.field.key}`}
            disabled={common(props).disabled}
            keyField="value"
            options={props.options.map((option) => ({ ...option, id: String(option.id) }))}
            radioProps={OPTION_TEXTS}
            selectedOption={value}
            onOptionChange={onChange}
          />
          <QVValidation validationData={error ? formatErrorToValidation(error) : null} />
        </View>
      )}
    />
  ),

  'Fields::Checklist': (props) => (
    <FormField<string[]>
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <QVCheckList
          dataTestId={`form.${props.field.key}`}
          error={error}
          options={props.options}
          required={props.field.required}
          selectAllLabel={t('App:selectAll')}
          title={props.field.title}
          value={value}
          onChange={onChange}
        />
      )}
    />
  ),

  'Fields::Checkbox': (props) => (
    <FormField<boolean>
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <View>
          <QVCheckBox
            {...common(props)}
            error={error}
            title={props.field.configuration?.label || props.field.title}
            value={value}
            onChange={onChange}
          />
          <BoxLink action={props.field.configuration?.action} />
        </View>
      )}
    />
  ),

  'Fields::Switch': (props) => (
    <FormField<boolean>
      {...bound(props)}
      draw={({ onChange, value }) => (
        <View style={styles.switch}>
          <QVLabel style={styles.switchLabel} weight="medium">
            {props.field.title}
          </QVLabel>
          <QVSwitch
            accessibilityLabel={props.field.title}
            disabled={common(props).disabled}
            input={{ onChange, value: value || false }}
          />
        </View>
      )}
    />
  ),

  'Fields::Rating': (props) => (
    <FormField
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <QVRating
          {...common(props)}
          error={error}
          helpTextEnd={props.field.configuration?.helpTextEnd}
          helpTextStart={props.field.configuration?.helpTextStart}
          options={props.options}
          value={value}
          variant={props.field.configuration?.variant}
          onChange={onChange}
        />
      )}
    />
  ),

  'Fields::Map': (props) => (
    <FormField<unknown>
      {...bound(props)}
      draw={({ error, onChange, value }) => (
        <MapField
          {...common(props)}
          addressComponents={props.field.configuration?.address_components}
          error={error}
          options={props.options}
          value={value}
          onChange={onChange}
        />
      )}
    />
  ),

  'Fields::Attachment': file,
  'Fields::Image': file,
  'Fields::Pdf': file,

  'Fields::AttachmentList': (props) => {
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
  },
}

/** Leads from a box's text to what it speaks of, by the name of a shortcut. */
function BoxLink({ action }: { action: unknown }) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  if (!isPlainRecord(action) || typeof action.label !== 'string') return null
  const destination = String(action.route)
  return (
    <QVButton
      colorTheme="accent"
      style={{ root: styles.link }}
      variant="text"
      onPress={() => getDestinationAction({ currentAccount, destination, dispatch, navigation })}
    >
      {action.label}
    </QVButton>
  )
}

export function ServerField(props: Props) {
  const dispatch = useAppDispatch()
  const { field } = props
  const Display = DISPLAYS[field.type]
  const draw = INPUTS[field.type]
  if (Display) return <Display field={field} />
  if (!draw) return null

  return (
    <View style={styles.field}>
      {field.comment || field.feedback_message ? (
        <QVLabel colorTheme="error" variant="small">
          {field.comment || field.feedback_message}
        </QVLabel>
      ) : null}
      {draw({
        ...props,
        options: props.options.map((option) => ({ ...option, label: option.name })),
        onProblem: (message) => dispatch(snackbar.displayError(message)),
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: 8 },
  link: { alignSelf: 'flex-start', marginLeft: 32 },
  switch: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  switchLabel: { flex: 1 },
})
