/*
 * Renders options as checkboxes whose state lives in the caller's form field. The list keeps no
 * selection of its own: the helpers from selection read the field's value to tell what is ticked,
 * a press computes a new value from it, and onChange hands that back. The new value then has to
 * return through input for the ticks to change. On mounting, the value is normalized once before
 * the user touches anything.
 */
import { memo, useEffect, useEffectEvent, type ReactNode } from 'react'
import { FlatList, View, type FlatListProps, type StyleProp, type ViewStyle } from 'react-native'

import { CaptionLabel } from '../CaptionLabel'
import { Checkbox, type CheckboxProps } from '../Checkbox'
import type { LabelProps } from '../Label'
import { QVLabel } from '../QVLabel'
import { SeparatorBar } from '../SeparatorBar'
import { verticalScale } from '../utils/scale'
import {
  areAllChecked,
  isChecked,
  normalizeValue,
  toggleAll,
  toggleOption,
  type ListOption,
} from './selection'

export type CheckListOption = ListOption & {
  label?: string
  subLabel?: string
  disabled?: boolean
  /** In place of the row's texts. */
  Component?: ReactNode
}

export type CheckListProps = {
  /** The form field; its value is the list of the chosen options' values. */
  input: { value?: unknown; onChange: (value: unknown) => void }
  options: CheckListOption[]
  /**
   * Passed on to toggleOption for the rows. It doesn't hide the select-all row, which has
   * hideSelectAll for that.
   */
  isSimpleSelection?: boolean
  title?: string
  hideSelectAll?: boolean
  selectAllLabel?: string
  disabledSelectAll?: boolean
  reversedSelectAll?: boolean
  selectAllContainerStyle?: StyleProp<ViewStyle>
  selectAlllabelStyle?: StyleProp<ViewStyle>
  /**
   * A line below the select-all row, left out when that row is hidden. The lines between the
   * options depend on includesSeparator.
   */
  selectAllSeparator?: boolean
  includesSeparator?: boolean
  separatorStyle?: StyleProp<ViewStyle>
  checkedColor?: string
  disabledCheckedColor?: string
  reversed?: boolean
  labelsContainerStyle?: StyleProp<ViewStyle>
  checkboxContainerStyle?: StyleProp<ViewStyle>
  textProps?: LabelProps
  /** A background on the select-all row and on every second row. */
  alternateColors?: boolean
  /**
   * Replaces the default background as a whole. The select-all row is coloured, the option at
   * index 0 is not and the one at index 1 is, so the colours alternate from the top.
   */
  coloredStyle?: StyleProp<ViewStyle>
  /**
   * Disabled rows are dimmed only with this set; without it disabledStyle has no effect.
   */
  disabledStyleEnabled?: boolean
  disabledStyle?: StyleProp<ViewStyle>
  error?: string | boolean
  /**
   * Spread after the list's own properties, so it can replace any of them, even data and
   * renderItem.
   */
  flatListProps?: Partial<FlatListProps<CheckListOption>>
  style?: StyleProp<ViewStyle>
}

const COLORED: ViewStyle = { backgroundColor: '#F7F7F9' }
const DIMMED: ViewStyle = { opacity: 0.5 }

/** A coloured row ends where its list does. */
const styles = { wide: { width: '100%' } } as const

const Row = memo(function Row(props: CheckboxProps) {
  return <Checkbox {...props} />
})

/** A list of options to tick, with a row that ticks them all. */
export function CheckList({
  input,
  options,
  isSimpleSelection = false,
  title,
  hideSelectAll = false,
  alternateColors = false,
  coloredStyle = COLORED,
  disabledStyleEnabled = false,
  disabledStyle = DIMMED,
  separatorStyle,
  checkedColor,
  disabledCheckedColor,
  textProps,
  ...props
}: CheckListProps) {
  const { value, onChange } = input
  // An effect event sees the current value and onChange, which lets the effect below run with no
  // dependencies.
  const normalize = useEffectEvent(() => onChange(normalizeValue(value)))
  // Runs after mounting, not on later changes. With value as a dependency, the onChange it calls
  // could set it off again.
  useEffect(() => normalize(), [])

  // Given to the select-all row and the options alike, so that their colours and texts match.
  const common = { checkedColor, disabledCheckedColor, textProps }
  // Used in two ways: called directly below the select-all row, and handed to FlatList as the
  // component between rows.
  const separator = () => <SeparatorBar style={separatorStyle} />

  // The value goes to FlatList as extraData because a tick changes it while the options stay the
  // same. Keys are made from the index, so a row belongs to a place in the list, not to an option.
  // Without options the list is left out, but the select-all row and the caption remain.
  return (
    <View style={[{ flex: 1 }, props.style]}>
      {!!title && <QVLabel style={{ marginBottom: verticalScale(20) }}>{title}</QVLabel>}
      {!hideSelectAll && (
        <Checkbox
          {...common}
          boldLabel
          checked={areAllChecked(value, options)}
          disabled={props.disabledSelectAll}
          label={props.selectAllLabel}
          labelsContainerStyle={props.selectAlllabelStyle}
          reversed={props.reversedSelectAll}
          style={[
            props.selectAllContainerStyle,
            alternateColors && [styles.wide, coloredStyle],
            disabledStyleEnabled && props.disabledSelectAll && disabledStyle,
          ]}
          onPress={() => onChange(toggleAll(value, options))}
        />
      )}
      {!hideSelectAll && props.selectAllSeparator && separator()}
      {options.length > 0 && (
        <FlatList
          ItemSeparatorComponent={props.includesSeparator ? separator : undefined}
          bounces={options.length > 1}
          data={options}
          extraData={value}
          keyExtractor={(_option, index) => `CB-${index}`}
          renderItem={({ item, index }) => {
            // A required option is handed to its row as disabled and, with disabledStyleEnabled,
            // dimmed like one.
            const disabled = !!item.disabled || !!item.required
            // The order of the styles matters: the alternating background comes last and wins over
            // a background in checkboxContainerStyle or disabledStyle.
            return (
              <Row
                {...common}
                checked={isChecked(value, item)}
                disabled={disabled}
                label={item.label}
                labelsContainerStyle={props.labelsContainerStyle}
                reversed={props.reversed}
                style={[
                  alternateColors && styles.wide,
                  props.checkboxContainerStyle,
                  disabledStyleEnabled && disabled && disabledStyle,
                  alternateColors && index % 2 === 1 && coloredStyle,
                ]}
                subLabel={item.subLabel}
                onPress={() => onChange(toggleOption(value, item.value, isSimpleSelection))}
              >
                {item.Component}
              </Row>
            )
          }}
          {...props.flatListProps}
        />
      )}
      <CaptionLabel error={props.error} />
    </View>
  )
}
