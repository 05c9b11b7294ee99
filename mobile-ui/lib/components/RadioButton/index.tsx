/*
 * Draws one row of a choice and reports a press on it, while the caller keeps the selection and
 * passes it in as `status`. The mark is built once and placed by one of two layouts: before the
 * label texts, or behind a description that replaces them. A press hands `option` back and changes
 * nothing here, so the row looks chosen only after the caller draws it again with a new `status`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { Icon } from '../Icon'
import { QVLabel, type QVLabelProps } from '../QVLabel'
import { SeparatorBar } from '../SeparatorBar'
import { useTheme } from '../theme'
import { Touchable } from '../Touchable'
import { verticalScale } from '../utils/scale'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'

export const RADIO_CHECKED_ICON = 'radio-button-checked'
export const RADIO_UNCHECKED_ICON = 'radio-button-unchecked'

export type RadioButtonProps<Option> = {
  label?: string
  sublabel?: string | number
  /** A value at the end of the row. */
  labelValue?: string | number
  status?: boolean
  onPress?: (option: Option) => void
  /** Handed back on a press. */
  option: Option
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Stands on the label's own line, after the text; that line then takes 90% of the width of the
   * texts.
   */
  labelComponent?: ReactNode
  /**
   * Spread after the row's own settings, so these can replace the variant, the weight and even the
   * test id of either text.
   */
  labelContainerStyles?: { title?: QVLabelProps; subtitle?: QVLabelProps }
  /** In place of the texts, with the mark at its end. */
  descriptionComponent?: ReactNode
  showSeparatorBar?: boolean
  dataTestId?: string
}

/** A label draws no number 0, which is a value like any other here. */
const toText = (value?: string | number) => (value === undefined || value === null ? '' : String(value))

/** One choice among several: a mark, a label and a second line. */
export function RadioButton<Option>({
  label,
  sublabel,
  labelValue,
  status = false,
  onPress,
  option,
  disabled = false,
  style,
  labelComponent,
  labelContainerStyles,
  descriptionComponent,
  showSeparatorBar = false,
  dataTestId,
}: RadioButtonProps<Option>) {
  const { colors } = useTheme()
  // Shared by the label, the second line and the value, so that all three turn bold together when
  // the row is chosen.
  const weight = status ? 'bold' : 'regular'
  // Beside a description the mark has the primary colour even when it isn't chosen, so there only
  // the icon's name tells the two states apart.
  const mark = (
    <Icon
      color={status || descriptionComponent ? colors.primary : colors.disabled}
      dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
      name={status ? RADIO_CHECKED_ICON : RADIO_UNCHECKED_ICON}
      size={20}
      style={styles.mark}
    />
  )

  // The separator lies outside the touchable, so a press on the line chooses nothing.
  return (
    <>
      <Touchable
        accessibilityRole="radio"
        aria-checked={status}
        disabled={disabled}
        testID={dataTestId}
        onPress={() => onPress?.(option)}
      >
        <View style={[styles.row, style]}>
          {descriptionComponent ? (
            <View style={styles.description}>
              {descriptionComponent}
              {mark}
            </View>
          ) : (
            <>
              {mark}
              <View style={styles.labels}>
                <View style={styles.texts}>
                  <View style={[styles.labelLine, !!labelComponent && styles.sharedLine]}>
                    <QVLabel
                      dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.label)}
                      variant="xsmall"
                      weight={weight}
                      {...labelContainerStyles?.title}
                    >
                      {label}
                    </QVLabel>
                    {labelComponent}
                  </View>
                  <QVLabel
                    colorTheme="gray"
                    dataTestId={partTestId(dataTestId, 'sublabel')}
                    variant="xsmall"
                    weight={weight}
                    {...labelContainerStyles?.subtitle}
                  >
                    {toText(sublabel)}
                  </QVLabel>
                </View>
              </View>
              <QVLabel
                colorTheme={status ? 'accent' : 'dark'}
                dataTestId={partTestId(dataTestId, 'labelValue')}
                variant="small"
                weight={weight}
              >
                {toText(labelValue)}
              </QVLabel>
            </>
          )}
        </View>
      </Touchable>
      {showSeparatorBar && <SeparatorBar />}
    </>
  )
}

/**
 * `labels` takes the free width and so pushes the value to the end of the row; `texts` may shrink,
 * which lets a long label wrap inside that space.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 36,
    marginVertical: verticalScale(4),
    width: '95%',
  },
  mark: { margin: 6 },
  labels: { flex: 1, flexDirection: 'row', justifyContent: 'space-between', marginLeft: 16 },
  texts: { flexShrink: 1 },
  labelLine: { flexDirection: 'row', alignItems: 'center' },
  sharedLine: { width: '90%' },
  description: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    width: '100%',
  },
})
