/** The kit's input for each type of field that a form of the backend can have. */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'

import { PhoneField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import {
  ImageRadio,
  QVAutocomplete,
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
import type { CBUValue } from '@kit/QVCBUInput'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

import { BoxLink } from './BoxLink'
import { CardField, type CardValue } from './CardField'
import { FileField, FileListField } from './FileFields'
import { bound, common, type InputProps, typed } from './fieldProps'
import { MapField } from './MapField'
import { PartedPhone } from './PartedPhone'

/**
 * The radio input hands this to each of its options as `radioProps`. It is built once at module
 * level, so every render passes the same object instead of a fresh one.
 */
const OPTION_TEXTS = {
  labelContainerStyles: { title: { variant: 'body', weight: 'regular' }, subtitle: { variant: 'small' } },
} as const

/** Within a form the cards stand as close as its other fields. */
const CARDS = {
  innerContainer: { padding: 0 },
  touchable: { marginTop: 8 },
  verticalTouchable: { flex: 1, marginHorizontal: 4, width: 'auto' },
} as const

/**
 * Spread into a text input as its settings, which win over what the backend configures. The limit
 * fits the pattern exactly: two digits, a slash, two digits, a slash and four digits make 10
 * characters. A longer pattern would need a larger `maxLength`, or the end of the date could not
 * be typed.
 */
const DATE = {
  type: 'numeric',
  maxLength: 10,
  placeholder: 'DD/MM/AAAA',
  alwaysShowPlaceholder: true,
} as const
/**
 * Keeps the numeric type and the lasting placeholder of `DATE` and replaces the other two. The
 * spread has to come first, since the later keys win. Two digits, a slash and two digits make the
 * 5 characters.
 */
const MONTH = { ...DATE, maxLength: 5, placeholder: 'MM/AA' } as const
/**
 * Applies where the backend gives a text area no `maxLength`. It is taken with `??`, so a
 * configured 0 would stay 0 and only null or undefined turn into 150.
 */
const TEXT_AREA_LENGTH = 150

/**
 * What an entry of `INPUTS` fixes for its text input, whatever the backend says. A key that is
 * present wins even when its value is undefined, so leave out a key that the backend should
 * decide. With `maxLength: 20` set here and 30 configured, the input gets 20; with no settings it
 * gets 30.
 */
type TextSettings = {
  alwaysShowPlaceholder?: boolean
  maxLength?: number
  placeholder?: string
  type?: 'numeric' | 'email'
}

/**
 * Works in two calls: the first fixes the settings, the second draws a field from its props. The
 * order of the spreads decides who wins. The backend's values come first, the settings override
 * them, then come the common props, and the form's binding is last so that nothing before it can
 * replace the value or the handlers.
 */
const text =
  (settings: TextSettings = {}) =>
  (props: InputProps) => (
    <FormField
      {...bound(props)}
      draw={(binding) => (
        <QVTextInput {...typed(props)} {...settings} {...common(props)} {...binding} version="V1" />
      )}
    />
  )

/** Types whose input has the field's help within its box. */
const TEXT_TYPES = ['Text', 'Email', 'Number', 'CreditCard', 'Date', 'TextArea', 'Password', 'CBU']
/**
 * Cuts the prefix and compares the whole remaining name, so `Fields::TextArea` needs its own entry
 * beside `Text`. `Fields::CBU` gives true and `Fields::Select` gives false. The list has to agree
 * with `INPUTS`: the types named in it are those whose entry there spreads `typed`, which carries
 * the tooltip. When an entry starts or stops doing so, change the list too.
 */
export const hasOwnTooltip = ({ type }: InputProps['field']) =>
  TEXT_TYPES.includes(type.replace('Fields::', ''))

/**
 * Looked up by the type string that the backend sends; an unknown type yields undefined, which the
 * caller has to handle. Most entries pass `bound` to a `FormField` and draw a kit input with the
 * binding it gives back. The type argument states the value held: a list for checklists and
 * multiple selects, a boolean for boxes and switches. Kit inputs differ in what they accept, hence
 * the conversions: image radios take numeric option ids and radios take strings, a switch gets
 * false for an empty value, and the CBU input gets null. That input also sets its `type` last,
 * over the configured one.
 */
export const INPUTS: Readonly<Record<string, ((props: InputProps) => ReactElement) | undefined>> = {
  'Fields::Text': text(),
  'Fields::Email': text({ type: 'email' }),
  'Fields::Number': text({ type: 'numeric' }),
  'Fields::CreditCard': text({ type: 'numeric', maxLength: 20 }),
  'Fields::Date': (props) => {
    const { configuration, placeholder } = props.field
    // A missing configuration counts as a full date; only a truthy `monthYearFormat` asks for
    // month and year.
    const settings = configuration?.monthYearFormat ? MONTH : DATE
    // The field's placeholder has to be merged into the settings, because these override what
    // `typed` passes on. An empty one falls back as well, thanks to `||`: a month field with an
    // empty placeholder shows `MM/AA`. `text` makes a new function on every render, but it is
    // called at once and not used as a component, so React still meets the same `FormField` and
    // keeps its state.
    return text({ ...settings, placeholder: placeholder || settings.placeholder })(props)
  },

  'Fields::TextArea': (props) => (
    <FormField
      {...bound(props)}
      draw={(binding) => (
        <QVTextArea
          {...typed(props)}
          maxLength={props.field.configuration?.maxLength ?? TEXT_AREA_LENGTH}
          {...common(props)}
          {...binding}
        />
      )}
    />
  ),

  'Fields::Password': (props) => (
    <FormField
      {...bound(props)}
      draw={(binding) => <QVPasswordField {...typed(props)} {...common(props)} {...binding} version="V1" />}
    />
  ),

  'Fields::Phone': (props) => {
    // The default here covers an undefined configuration only. A null one passes through and is
    // caught by the `??` on the following line, without which the destructuring would throw.
    const { child_keys, configuration = {}, placeholder } = props.field
    const { areaCode: withAreaCode, countryCode, helpText, maxLength } = configuration ?? {}
    // Picked by hand instead of through `typed`, as the phone inputs name the area code setting
    // differently. The tooltip is left out, which matches `hasOwnTooltip` answering false for
    // phones.
    const own = { countryCode, helpText, maxLength, placeholder, withAreaCode, ...common(props) }
    // With child keys the number is spread over several values of the form, and the parted input
    // needs those keys. Without them one input holds it under the field's own name.
    return child_keys ? (
      <PartedPhone {...own} {...bound(props)} childKeys={child_keys} />
    ) : (
      <PhoneField {...bound(props)} {...own} />
    )
  },

  'Fields::AnimatedCreditCard': (props) => (
    <FormField<CardValue>
      {...bound(props)}
      draw={(binding) => (
        <View style={styles.card}>
          <QVFieldLabel required={props.field.required}>{props.field.title}</QVFieldLabel>
          <CardField {...common(props)} {...binding} childKeys={props.field.child_keys} />
        </View>
      )}
    />
  ),

  'Fields::IdCode': (props) => (
    <FormField
      {...bound(props)}
      draw={({ error, ...binding }) => (
        <QVCuit
          {...binding}
          editable={!common(props).disabled}
          editableDocument={!props.field.configuration?.disable_document}
          formError={error}
          required={props.field.required}
          title={props.field.title}
        />
      )}
    />
  ),

  'Fields::CBU': (props) => (
    <FormField<CBUValue>
      {...bound(props)}
      draw={({ error, onBlur, onChange, value }) => (
        <QVCBUInput
          {...typed(props)}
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
            helpText={props.field.configuration?.helpText}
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
            helpText={props.field.configuration?.helpText}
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
          {...common(props)}
          autoCompletePlaceholder={t('Forms:searchPlaceholder')}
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
            disabled={common(props).disabled}
            options={(props.field.field_options ?? []).map((option) => ({
              ...option,
              id: Number(option.id),
            }))}
            style={CARDS}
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
          {...common(props)}
          error={error}
          options={props.options}
          selectAllLabel={t('App:selectAll')}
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
          options={props.field.field_options}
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

  'Fields::Attachment': FileField,
  'Fields::Image': FileField,
  'Fields::Pdf': FileField,

  'Fields::AttachmentList': FileListField,
}

/**
 * Declared below `INPUTS`, which works because the entries read it only while drawing, after the
 * module has loaded. Reading it directly in the table would throw. `switchLabel` takes the width
 * that the switch leaves, so a long title wraps beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  switch: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  switchLabel: { flex: 1 },
})
