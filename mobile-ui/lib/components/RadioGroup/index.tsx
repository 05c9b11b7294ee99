/*
 * Draws a row for each option and turns a press into the value of one field of that option. The
 * caller holds that value and passes it back as `selectedOption`, which is compared with the same
 * field to find the chosen row. React tells the rows apart by `id`, whatever `keyField` is.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'

import { QVLabel, type QVLabelProps } from '../QVLabel'
import { RadioButton, type RadioButtonProps } from '../RadioButton'
import { moderateVerticalScale } from '../utils/scale'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'

export type RadioOption = {
  id: string
  label: string
  sublabel?: string
  labelValue?: string
  /** In place of the row's texts. */
  Component?: ReactNode
  showSeparatorBar?: boolean
}

export const DEFAULT_KEY_FIELD = 'label'

export type RadioGroupProps<Option extends RadioOption, Key extends keyof Option> = {
  /** May hold Markdown. */
  title?: string
  titleProps?: QVLabelProps
  options: readonly Option[]
  /** The option's field that tells it apart. */
  keyField?: Key
  /**
   * Compared with `===`, so 1 doesn't match '1', and options with equal values in the key field
   * are all marked. With an optional key field, undefined matches the options that lack it.
   */
  selectedOption?: Option[Key] | null
  onOptionChange: (key: Option[Key]) => void
  error?: string | boolean
  disabled?: boolean
  /**
   * Spread last on each row, so it wins over what the group sets, including `status`, `disabled`
   * and `onPress`.
   */
  radioProps?: Partial<RadioButtonProps<Option>>
  dataTestId?: string
}

/** A titled list of choices with one chosen, and an error line. */
export function RadioGroup<Option extends RadioOption, Key extends keyof Option = 'label'>(
  props: RadioGroupProps<Option, Key>,
): ReactNode
/**
 * The signature above ties the callback's value to the chosen key; the body works with any field
 * of the option.
 */
export function RadioGroup<Option extends RadioOption>({
  title,
  titleProps,
  options,
  keyField = DEFAULT_KEY_FIELD,
  selectedOption,
  onOptionChange,
  error,
  disabled = false,
  radioProps,
  dataTestId,
}: RadioGroupProps<Option, keyof Option>) {
  // `withMarkdown` follows `titleProps`, which therefore can't turn it off. An `error` of true
  // draws no text of its own.
  return (
    <View accessibilityRole="radiogroup" style={{ margin: moderateVerticalScale(10) }}>
      {!!title && (
        <View style={{ marginBottom: moderateVerticalScale(12) }}>
          <QVLabel
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
            variant="medium"
            {...titleProps}
            withMarkdown
          >
            {title}
          </QVLabel>
        </View>
      )}
      {options.map((option) => (
        <RadioButton
          key={option.id}
          dataTestId={partTestId(dataTestId, `radioButton_${option.id}`)}
          descriptionComponent={option.Component}
          disabled={disabled}
          label={option.label}
          labelValue={option.labelValue}
          option={option}
          showSeparatorBar={option.showSeparatorBar}
          status={selectedOption === option[keyField]}
          style={{ marginLeft: 0 }}
          sublabel={option.sublabel}
          onPress={(pressed) => onOptionChange(pressed[keyField])}
          {...radioProps}
        />
      ))}
      <QVLabel
        accessibilityLiveRegion="polite"
        colorTheme="error"
        dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.error)}
        shade="05"
        variant="body"
      >
        {error === true ? undefined : error}
      </QVLabel>
    </View>
  )
}
