/*
 * Stacks an optional title, the input box, an optional help text and the validation messages in
 * one column. Box and messages are tied together by one `messageId`, and the parts derive their
 * test ids from the field's `dataTestId`. An error goes two ways: to the box as it is and, if it
 * is text and no `validations` are given, to the messages below.
 */
import { useId, useMemo } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVFieldLabel, TITLE_VARIANTS, type FieldLabelProps, type TitleVariant } from '@kit/QVFieldLabel'
import { toSpokenText } from '@kit/QVFieldLabel/markdown'
import { QVLabel } from '@kit/QVLabel'
import { formatErrorToValidation, QVValidation, type ValidationGroup } from '@kit/QVValidation'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { TextInputField, type TextInputFieldProps } from './TextInputField'

/**
 * `editable` is left out because it is derived from `isAnchor`, and `style` because it gains a
 * `root` entry for the whole column.
 */
export type TextInputV1Props = Omit<TextInputFieldProps, 'editable' | 'style'> & {
  fieldLabelProps?: FieldLabelProps
  helpText?: string
  /** The field only shows a choice, and touches go to what it stands in. */
  isAnchor?: boolean
  style?: TextInputFieldProps['style'] & { root?: StyleProp<ViewStyle> }
  title?: string
  titleVariant?: TitleVariant
  /** The field's messages; they stand in place of the error's text. */
  validations?: readonly ValidationGroup[] | null
}

/** The current text field: title, box, help and messages. */
export function TextInputV1(props: TextInputV1Props) {
  const {
    dataTestId,
    error,
    fieldLabelProps,
    helpText,
    readOnly = false,
    required = false,
    style,
    title,
    titleVariant = 'large',
    validations,
  } = props
  // Runs even when the owner passes an id, since hooks must be called in the same order on every
  // render.
  const ownMessageId = useId()
  // Several fields may share the messages of their owner.
  const messageId = props.messageId ?? ownMessageId

  // An empty `validations` list still replaces the error's text; only null or undefined falls back
  // to it. An `error` of true yields no messages here, yet the box still receives it.
  const messages = useMemo(
    () => validations ?? (error && typeof error === 'string' ? formatErrorToValidation(error) : undefined),
    [error, validations],
  )

  // Properties are handed to the box one by one, so a new shared property doesn't reach it until
  // it is listed here. `fieldLabelProps` is spread last and can therefore override the title's
  // colour, variant and test id. A given `accessibilityLabel`, even an empty one, takes precedence
  // over the spoken form of the title.
  return (
    <View style={[styles.column, style?.root]}>
      {title ? (
        <QVFieldLabel
          colorTheme={readOnly ? 'gray' : 'dark'}
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
          required={required}
          variant={TITLE_VARIANTS[titleVariant]}
          {...fieldLabelProps}
        >
          {title}
        </QVFieldLabel>
      ) : null}
      <TextInputField
        accessibilityLabel={props.accessibilityLabel ?? toSpokenText(title)}
        action={props.action}
        alwaysShowPlaceholder={props.alwaysShowPlaceholder}
        autoCapitalize={props.autoCapitalize}
        autoComplete={props.autoComplete}
        blurOnSubmit={props.blurOnSubmit}
        dataTestId={dataTestId}
        disabled={props.disabled}
        editable={!props.isAnchor}
        error={error}
        filter={props.filter}
        id={props.id}
        inputRef={props.inputRef}
        inputSize={props.inputSize}
        isNarrow={props.isNarrow}
        LeftIcon={props.LeftIcon}
        maxLength={props.maxLength}
        maxRows={props.maxRows}
        messageId={messageId}
        onBlur={props.onBlur}
        onChange={props.onChange}
        onFocus={props.onFocus}
        onSubmitEditing={props.onSubmitEditing}
        placeholder={props.placeholder}
        prefix={props.prefix}
        readOnly={readOnly}
        required={required}
        returnKeyType={props.returnKeyType}
        RightIcon={props.RightIcon}
        showCharacterCount={props.showCharacterCount}
        style={style}
        suffix={props.suffix}
        tooltip={props.tooltip}
        tooltipProps={props.tooltipProps}
        type={props.type}
        value={props.value}
      />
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

const styles = StyleSheet.create({ column: { gap: 8 } })
