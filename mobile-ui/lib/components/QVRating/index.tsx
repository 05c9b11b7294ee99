/*
 * Shows a scale of options as a radio group and reports the value of the pressed one. The choice
 * belongs to the caller: `onChange` hands over the value, and the marks move only when it comes
 * back as `value`. The one piece of state is the measured width of the row, from which
 * `getOptionSize` works out the boxes of longer scales. Icons, button variants and the rule for
 * what looks selected come from `options`.
 */
import { useState } from 'react'
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native'

import { QVButton } from '@kit/QVButton'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { toSpokenText } from '@kit/QVFieldLabel/markdown'
import { QVLabel } from '@kit/QVLabel'
import { formatErrorToValidation, QVValidation, type ValidationGroup } from '@kit/QVValidation'
import { useTheme } from '@kit/theme'

import { getIcon, getOptionSize, getVariant, looksSelected, RATING_VARIANTS } from './options'

export { getIcon, getVariant, RATING_VARIANTS } from './options'

/**
 * `value` is also the React key and must differ between options; `name` is the spoken label, and
 * the visible text in the text variant.
 */
export type RatingOption = { value: string; name?: string }

type Props = {
  classNames?: { container?: StyleProp<ViewStyle> }
  dataTestId?: string
  disabled?: boolean
  error?: string | boolean | null
  /** Under the end of the scale; shown only beside `helpTextStart`. */
  helpTextEnd?: string
  helpTextStart?: string
  onChange: (value: string) => void
  options?: readonly RatingOption[]
  required?: boolean
  title?: string
  validations?: readonly ValidationGroup[] | null
  value?: string | null
  variant?: string
}

const NO_OPTIONS: readonly RatingOption[] = []

/** One value on a scale of stars, faces or texts. */
export function QVRating({
  classNames,
  dataTestId,
  disabled = false,
  error,
  helpTextEnd,
  helpTextStart,
  onChange,
  options = NO_OPTIONS,
  required = false,
  title,
  validations,
  value,
  variant = RATING_VARIANTS.STAR,
}: Props) {
  const { Palette } = useTheme()
  // Stays 0 until the first layout. With more than five options the basis is then 0 as well, and
  // the minimum width carries the boxes for that moment.
  const [rowWidth, setRowWidth] = useState(0)

  // Gives -1 when no option matches, and then no position looks selected, not even for stars.
  const chosen = options.findIndex((option) => option.value === value)
  // Eleven options on a width of 360 make rows of six: (360 - 6 * 4) / 6 = 56 each, and six boxes
  // with five gaps take 356.
  const size = getOptionSize(options.length, rowWidth)
  const border = error ? { borderColor: Palette.error['05'], borderWidth: 2 } : undefined
  // `validations` win over `error`, even as an empty list. An `error` of true colours the borders
  // but brings no message.
  const messages = validations ?? (typeof error === 'string' && error ? formatErrorToValidation(error) : [])

  const measure = ({ nativeEvent }: LayoutChangeEvent) => setRowWidth(nativeEvent.layout.width)

  return (
    <View
      accessibilityLabel={toSpokenText(title)}
      accessibilityRole="radiogroup"
      style={[styles.column, classNames?.container]}
      testID={dataTestId}
    >
      {title ? (
        <QVFieldLabel colorTheme="dark" required={required}>
          {title}
        </QVFieldLabel>
      ) : null}
      <View onLayout={measure} style={styles.options}>
        {options.map((option, position) => {
          // With the third of five stars chosen, three look selected, but `aria-selected` is true
          // for the third alone.
          const isSelected = looksSelected(variant, position, chosen)
          return (
            <QVButton
              accessibilityLabel={option.name || option.value}
              aria-selected={position === chosen}
              colorTheme={isSelected ? 'primary' : 'secondary'}
              disabled={disabled}
              Icon={getIcon(variant, option.value, isSelected)}
              key={option.value}
              onPress={() => onChange(option.value)}
              style={{ root: { ...optionStyle, ...size, ...border } }}
              variant={getVariant(variant, isSelected)}
            >
              {variant === RATING_VARIANTS.TEXT ? option.name : undefined}
            </QVButton>
          )
        })}
      </View>
      {helpTextStart ? (
        <View style={styles.help}>
          <QVLabel colorTheme="gray" variant="small">
            {helpTextStart}
          </QVLabel>
          <QVLabel colorTheme="gray" variant="small">
            {helpTextEnd}
          </QVLabel>
        </View>
      ) : null}
      <QVValidation validationData={messages} />
    </View>
  )
}

/**
 * Without shrinking, boxes that find no room wrap to the next row instead of getting narrower.
 */
const optionStyle: ViewStyle = {
  flexDirection: 'row',
  flexShrink: 0,
  alignItems: 'center',
  justifyContent: 'center',
  minWidth: 48,
  minHeight: 48,
}

/**
 * The gap of 4 in `options` has to match `GAP` in the size calculation, or the boxes no longer
 * fill two rows as planned.
 */
const styles = StyleSheet.create({
  column: { gap: 8, width: '100%' },
  options: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4, width: '100%' },
  help: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
})
