/*
 * Draws a record as a raised card with a coloured top edge and, on request, a checkbox row above
 * the children. The checkbox is controlled: `selected` comes from the parent and a press only
 * calls `onPress`, so the tick doesn't change until the parent passes a new value. The body can
 * share that same handler.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native'
import { QVIcon, Surface, Touchable } from '@kit'

import { TextTooltip } from '@app/components/TextTooltip'
import { AppColors } from '@app/components/theme/colors'

type StyleEntries = Record<'card' | 'checkboxArea' | 'checkbox', StyleProp<ViewStyle>>

type Props = {
  children?: ReactNode
  selected?: boolean
  /**
   * Without it the header isn't drawn and nothing in the card calls `onPress`, even with
   * `isWhollyPressable`.
   */
  showCheckBox?: boolean
  /** One card of several can be chosen. */
  canOnlySelectOne?: boolean
  onPress?: () => void
  /** Names the record beside the checkbox, and takes presses with it. */
  header?: ReactNode
  /** All of the card takes presses, not only the checkbox with its header. */
  isWhollyPressable?: boolean
  /** What a screen reader says of the checkbox. */
  label?: string
  /**
   * Blocks presses and dims the checkbox.
   */
  disabled?: boolean
  /**
   * Dims the checkbox in the same way but leaves presses working.
   */
  disabledStyle?: boolean
  elevation?: number
  cardStyles?: Partial<StyleEntries>
  withoutBorderColor?: boolean
  /**
   * The tooltip is mounted only while both this and `tooltipVisible` are true; otherwise the
   * checkbox stands without a wrapper.
   */
  useTooltip?: boolean
  tooltipVisible?: boolean
  tooltipMessage?: string
  closeTooltip?: () => void
  testID?: string
}

/** A record to choose from a list, by its checkbox and the header beside it. */
export function CardItem({
  children,
  selected = false,
  showCheckBox = false,
  canOnlySelectOne = false,
  onPress,
  header,
  isWhollyPressable = false,
  label,
  disabled = false,
  disabledStyle = false,
  elevation = 3,
  cardStyles = {},
  withoutBorderColor = false,
  useTooltip = false,
  tooltipVisible = false,
  tooltipMessage = '',
  closeTooltip,
  testID,
}: Props) {
  const isDimmed = disabled || disabledStyle
  // Such a card offers nothing to select, so its top edge takes the same accent as a selected one
  // instead of looking unchosen.
  const isPlainRecord = !showCheckBox && !canOnlySelectOne
  const edge = {
    borderTopWidth: withoutBorderColor ? 0 : 5,
    borderTopColor: selected || isPlainRecord ? AppColors.actionAccent04 : AppColors.actionAccent01,
  }
  // Dimming shows in two ways: the filled box drops to half opacity, while the empty one keeps its
  // opacity and gets a lighter outline.
  const checkbox = (
    <View
      style={[
        styles.checkbox,
        selected
          ? { backgroundColor: AppColors.actionAccent04, opacity: isDimmed ? 0.5 : 1 }
          : { borderWidth: 2, borderColor: isDimmed ? AppColors.light05 : AppColors.gray04 },
        cardStyles.checkbox,
      ]}
    >
      {selected ? <QVIcon name="IconCheck" size={16} colorTheme="light" shade="01" /> : null}
    </View>
  )

  // The checkbox is the one control for assistive technology. The pressable around the body
  // repeats its action for touch, and stays out of the tab order and isn't an accessible element
  // itself, so the choice isn't offered twice.
  return (
    <Surface
      elevation={elevation}
      style={[styles.card, { backgroundColor: AppColors.white }, edge, cardStyles.card]}
      testID={testID}
    >
      {showCheckBox ? (
        <Touchable
          accessibilityRole="checkbox"
          accessibilityLabel={label}
          aria-checked={selected}
          disabled={disabled}
          hitSlop={12}
          onPress={onPress}
          style={[styles.checkboxArea, Boolean(header) && styles.headerArea, cardStyles.checkboxArea]}
          testID={testID && `${testID}.checkbox`}
        >
          {useTooltip && tooltipVisible ? (
            <TextTooltip
              forceVisible={tooltipVisible}
              onClose={closeTooltip}
              position="top"
              text={tooltipMessage}
            >
              {checkbox}
            </TextTooltip>
          ) : (
            checkbox
          )}
          {header}
        </Touchable>
      ) : null}
      {isWhollyPressable && showCheckBox ? (
        <Pressable accessible={false} disabled={disabled} tabIndex={-1} onPress={onPress}>
          {children}
        </Pressable>
      ) : (
        children
      )}
    </Surface>
  )
}

/**
 * `headerArea` follows `checkboxArea` in the style array, and its `stretch` replaces `flex-start`
 * so that the header gets the full width.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, padding: 16 },
  checkboxArea: { alignSelf: 'flex-start', paddingVertical: 4, marginBottom: 4 },
  headerArea: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 36 },
  checkbox: { width: 20, height: 20, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
})
