/*
 * Presents a telephone number as one form field made of two inputs. `value` is split into parts;
 * an edit in either input makes new parts, which `change` composes into one text, keeps and
 * reports. Focus is pooled too, so the owner hears of focus and blur for the pair. The number
 * stays disabled until the area code is valid, unless the field is read-only, and an area code
 * error goes before the owner's `error`. With `withAreaCode` false there is a single input and no
 * area code check.
 */
import { useCallback, useId, useRef, type Ref } from 'react'
import { StyleSheet, View, type TextInputSubmitEditingEvent } from 'react-native'

import {
  QVBaseInputField,
  type AdornmentSpec,
  type IconSource,
  type InputFieldHandle,
} from '@kit/QVBaseInputField'
import { useComposedValue } from '@kit/QVBaseInputField/useComposedValue'
import { QVFieldLabel, TITLE_VARIANTS, type TitleVariant } from '@kit/QVFieldLabel'
import { toSpokenText } from '@kit/QVFieldLabel/markdown'
import { QVLabel } from '@kit/QVLabel'
import { formatErrorToValidation, QVValidation, type ValidationGroup } from '@kit/QVValidation'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import {
  changeAreaCode,
  composePhone,
  getAreaCodeError,
  onlyDigits,
  readPhone,
  type PhoneParts,
} from './phone'
import { useGroupFocus } from './useGroupFocus'

/**
 * The longest known codes have four digits. A 0 typed before a three-digit code, as in 0221, still
 * fits.
 */
const AREA_CODE_LENGTH = 4

const TEXTS = {
  areaCodeWithoutZeroError: 'Ingrese el código sin 0',
  invalidAreaCodeError: 'Código de área inválido',
}

type Props = {
  areaCodePlaceholder?: string
  /** Stands before the number when there is no field for the area code. */
  countryCode?: string
  /**
   * Stem of the parts' ids: 'phone' gives `phone.areaCode` and `phone.phoneNumber`.
   */
  dataTestId?: string
  disabled?: boolean
  error?: string | boolean | null
  helpText?: string
  InputRef?: Ref<InputFieldHandle>
  /** Digits of area code and number together. */
  maxLength?: number
  onBlur?: (value: string) => void
  onChange?: (value: string) => void
  onFocus?: () => void
  onSubmitEditing?: (event: TextInputSubmitEditingEvent) => void
  placeholder?: string
  readOnly?: boolean
  required?: boolean
  RightIcon?: IconSource
  title?: string
  titleVariant?: TitleVariant
  /**
   * Replaces the default texts as a whole, with no merging, so both have to be given.
   */
  translations?: typeof TEXTS
  validations?: readonly ValidationGroup[] | null
  value?: string | null
  withAreaCode?: boolean
}

/** A telephone number: the area code and, once that is known, the number. Its value is "code-number". */
export function QVPhoneInput({
  areaCodePlaceholder,
  countryCode,
  dataTestId,
  disabled = false,
  error,
  helpText,
  InputRef,
  maxLength = 10,
  onBlur,
  onChange,
  onFocus,
  onSubmitEditing,
  placeholder,
  readOnly = false,
  required,
  RightIcon,
  title,
  titleVariant = 'large',
  translations = TEXTS,
  validations,
  value,
  withAreaCode = true,
}: Props) {
  const numberField = useRef<InputFieldHandle>(null)
  const messageId = useId()
  // Keeps its identity until `withAreaCode` changes, the one setting here that decides how a text
  // is split.
  const read = useCallback(
    (text: string, before?: PhoneParts) => readPhone(text, withAreaCode, before),
    [withAreaCode],
  )
  const [parts, keep] = useComposedValue(value, read)
  // The length of `areaCode` is taken off the number's limit: with `maxLength` 10, code 11 leaves
  // eight digits and 2202 leaves six.
  const { areaCode, isValidCode, phoneNumber } = parts

  // Both inputs spread these handlers, so moving from one to the other is no blur for the owner.
  // The blur passes on the composed text, such as '11-45678901', and not the part of the input
  // that was left.
  const group = useGroupFocus(
    () => onFocus?.(),
    () => onBlur?.(composePhone(parts, withAreaCode)),
  )

  // The way out for both inputs: code 221 and number 4567890 leave as '221-4567890'. The parts are
  // kept with their text before `onChange` runs, so they are in place when the owner sends that
  // text back as `value`.
  const change = (next: PhoneParts) => {
    const text = composePhone(next, withAreaCode)
    keep(next, text)
    onChange?.(text)
  }

  const areaCodeError = withAreaCode ? getAreaCodeError(areaCode, translations) : undefined
  const ownError = areaCodeError ?? (typeof error === 'string' ? error : undefined)
  // Given `validations` are shown as they are; with null or undefined the one error text, if there
  // is one, becomes the list.
  const messages = validations ?? (ownError ? formatErrorToValidation(ownError) : [])
  // As a text, a screen reader says it with the field.
  const shownError = messages.length > 0 && (ownError || true)

  const rightAdornments: AdornmentSpec[] = [{ name: 'Icon', props: { Icon: RightIcon, changeOnError: true } }]
  // Each input adds its own part after a comma; `filter(Boolean)` drops an empty name, so no label
  // starts with the comma.
  const name = toSpokenText(title)
  // `messageId` is also the `id` of the `QVValidation` below, so both inputs refer to the same
  // messages.
  const shared = {
    ...group,
    alwaysShowPlaceholder: true,
    filter: onlyDigits,
    messageId,
    required,
    rightAdornments,
    type: 'number',
  }

  return (
    <View style={styles.column}>
      {title ? (
        <QVFieldLabel
          colorTheme={readOnly ? 'gray' : 'dark'}
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
          required={required}
          variant={TITLE_VARIANTS[titleVariant]}
        >
          {title}
        </QVFieldLabel>
      ) : null}
      <View style={styles.fields}>
        {withAreaCode ? (
          <View style={styles.areaCode}>
            <QVBaseInputField
              {...shared}
              accessibilityLabel={[name, 'código de área'].filter(Boolean).join(', ')}
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.areaCode)}
              disabled={disabled}
              error={shownError}
              isNarrow
              maxLength={AREA_CODE_LENGTH}
              onChange={(text) => change(changeAreaCode(text, parts))}
              onSubmitEditing={() => {
                // With an error the focus stays on the code, as the number is disabled until the
                // code is valid.
                if (!areaCodeError) numberField.current?.focus()
              }}
              placeholder={areaCodePlaceholder}
              readOnly={readOnly}
              ref={InputRef}
              returnKeyType="next"
              value={areaCode}
            />
          </View>
        ) : null}
        <View style={styles.number}>
          <QVBaseInputField
            {...shared}
            accessibilityLabel={withAreaCode ? [name, 'número'].filter(Boolean).join(', ') : name}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.phoneNumber)}
            disabled={disabled || (withAreaCode && !isValidCode && !readOnly)}
            error={!areaCodeError && shownError}
            leftAdornments={
              countryCode && !withAreaCode ? [{ name: 'Prefix', props: { text: countryCode } }] : undefined
            }
            maxLength={withAreaCode ? maxLength - areaCode.length : maxLength}
            onChange={(text) => change({ ...parts, phoneNumber: text })}
            onSubmitEditing={onSubmitEditing}
            placeholder={placeholder}
            readOnly={readOnly}
            ref={numberField}
            returnKeyType="done"
            value={phoneNumber}
          />
        </View>
      </View>
      {helpText ? (
        <QVLabel
          colorTheme="gray"
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.helpText)}
          variant="small"
        >
          {helpText}
        </QVLabel>
      ) : null}
      <QVValidation
        dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.validation)}
        id={messageId}
        validationData={messages}
      />
    </View>
  )
}

/**
 * The number takes two shares of the row to the area code's one, and the whole row when it stands
 * alone.
 */
const styles = StyleSheet.create({
  column: { gap: 12 },
  fields: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  areaCode: { flex: 1 },
  number: { flex: 2 },
})
