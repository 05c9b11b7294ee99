/*
 * Draws a pressable row with a box glyph, a label and an optional second line. It holds no state:
 * `checked` comes from the owner and decides the glyph, the colours and the bold texts, and a
 * press is only passed on to `onPress`. Until the owner renders it with another `checked`, the row
 * looks the same. Colours come from the props first, and some fall back to the theme.
 */
import type { ComponentType, ReactNode } from 'react'
import { View, type GestureResponderEvent, type StyleProp, type ViewStyle } from 'react-native'

import { Icon } from '../Icon'
import { Label, type LabelProps } from '../Label'
import { useTheme, type KitTheme } from '../theme'
import { Touchable } from '../Touchable'
import { moderateHorizontalScale, verticalScale } from '../utils/scale'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'

export const CHECKED_ICON = 'check-box'
export const UNCHECKED_ICON = 'check-box-outline-blank'

export type CheckboxProps = {
  label?: string
  /**
   * An empty text draws no second line.
   */
  subLabel?: string
  checked?: boolean
  disabled?: boolean
  /** The owner flips `checked`. */
  onPress?: (event: GestureResponderEvent) => void
  checkedColor?: string
  uncheckedColor?: string
  /**
   * Colours the glyph of a disabled box whether it is ticked or not.
   */
  disabledCheckedColor?: string
  /** Colours the texts by state. */
  coloredText?: boolean
  checkedLabelColor?: string
  uncheckedLabelColor?: string
  checkedSublabelColor?: string
  uncheckedSublabelColor?: string
  /** Bold while ticked. */
  boldLabel?: boolean
  /**
   * Bold while ticked, like `boldLabel`, but for the second line.
   */
  boldSublabel?: boolean
  iconSize?: number
  iconStyle?: StyleProp<ViewStyle>
  /** Texts first, the box at the end of the row. */
  reversed?: boolean
  style?: StyleProp<ViewStyle>
  labelsContainerStyle?: StyleProp<ViewStyle>
  backgroundColor?: string
  effectColor?: string
  /**
   * Replaces the first text only; the second line stays a `Label`. A replacement is given no test
   * id by the row, so one has to come through `textProps`.
   */
  LabelComponent?: ComponentType<LabelProps>
  /**
   * Spread after the row's own settings for the first text, so a `bold`, `color` or `disabled` in
   * here wins over them. The second line does not get these.
   */
  textProps?: LabelProps
  /** In place of the texts. */
  children?: ReactNode
  dataTestId?: string
}

/**
 * `disabled` is tested first, so a box that is both ticked and disabled never shows
 * `checkedColor`. An empty colour text counts as not given and falls back to the theme.
 */
function getGlyphColor(props: CheckboxProps, { colors }: KitTheme) {
  if (props.disabled) return props.disabledCheckedColor || colors.disabled
  if (props.checked) return props.checkedColor || colors.primary
  return props.uncheckedColor || colors.checkbox.unchecked
}

/** A row with a box to tick, a label and a second line. */
export function Checkbox(props: CheckboxProps) {
  const { checked = false, disabled = false, reversed = false, coloredText, dataTestId } = props
  const { label, subLabel, children, LabelComponent = Label } = props
  const theme = useTheme()
  // Without `coloredText` both texts get undefined as their colour, even when label colours are
  // given. With it, a ticked label falls back to the theme's primary colour; an unticked label and
  // the second line have no fallback here.
  const colorOf = (ticked?: string, unticked?: string) =>
    coloredText ? (checked ? ticked : unticked) : undefined

  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={checked}
      disabled={disabled}
      effectColor={props.effectColor}
      style={{ backgroundColor: props.backgroundColor }}
      testID={dataTestId}
      onPress={props.onPress}
    >
      <View style={[styles.row, reversed && styles.reversed, props.style]}>
        <Icon
          color={getGlyphColor(props, theme)}
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
          name={checked ? CHECKED_ICON : UNCHECKED_ICON}
          size={props.iconSize}
          style={[!reversed && styles.icon, props.iconStyle]}
        />
        {children ?? (
          <View style={[styles.labels, props.labelsContainerStyle]}>
            <LabelComponent
              bold={checked && props.boldLabel}
              color={colorOf(props.checkedLabelColor || theme.colors.primary, props.uncheckedLabelColor)}
              dataTestId={
                LabelComponent === Label ? partTestId(dataTestId, TEST_ID_CONSTANTS.label) : undefined
              }
              disabled={disabled}
              small
              {...props.textProps}
            >
              {label}
            </LabelComponent>
            {!!subLabel && (
              <Label
                bold={checked && props.boldSublabel}
                color={colorOf(props.checkedSublabelColor, props.uncheckedSublabelColor)}
                dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.subLabel)}
                disabled={disabled}
                xsmall
              >
                {subLabel}
              </Label>
            )}
          </View>
        )}
      </View>
    </Touchable>
  )
}

/**
 * `reversed` is applied after `row`, so its full width replaces the 95%. The icon's right margin
 * is left out in that case, because the box then stands at the right end.
 */
const styles = {
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingVertical: verticalScale(4),
    width: '95%',
  },
  reversed: {
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    paddingHorizontal: moderateHorizontalScale(10),
    width: '100%',
  },
  icon: { marginRight: moderateHorizontalScale(10) },
  labels: { flex: 1 },
} as const satisfies Record<string, ViewStyle>
