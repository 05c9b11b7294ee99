/*
 * Draws options as check boxes while the choice itself stays with the caller: ticks follow from
 * `value` on every render, and a press hands a whole new list to `onChange`. The rules for ticking
 * and toggling come from ./selection, and this component only joins them to rows, title and
 * messages. A value that arrives as text is parsed in an effect and reported through the same
 * `onChange`. Until the caller passes the list back, nothing counts as chosen.
 */
import { useCallback, useEffect, useMemo } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { BUTTON_VARIANT, QVCheckBox, SPACING, type QVCheckBoxProps } from '@kit/QVCheckBox'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { CheckListRow } from './CheckListRow'
import {
  convertIfIsString,
  getCoverage,
  isChecked,
  toggleAll,
  toggleOne,
  type CheckOption,
} from './selection'

export { convertIfIsString, isChecked } from './selection'
export type { CheckOption } from './selection'
export { SPACING }

export type QVCheckListProps<Value> = {
  dataTestId?: string
  /** Shows the choice without letting it be changed. */
  disabled?: boolean
  /**
   * A non-empty string is shown as the message; `true` shows no text here.
   */
  error?: string | boolean | null
  horizontalSpacing?: string
  /** One choice instead of several. */
  isSimple?: boolean
  onChange?: (value: Value[]) => void
  options: readonly CheckOption<Value>[]
  /**
   * Only passed to the title's label, so it shows nothing when there is no title.
   */
  required?: boolean
  reversed?: boolean
  selectAllLabel?: string
  /**
   * Has no effect on a simple or disabled list, which never draws the box for all.
   */
  showSelectAll?: boolean
  style?: {
    root?: StyleProp<ViewStyle>
    header?: StyleProp<ViewStyle>
    checkboxesContainer?: StyleProp<ViewStyle>
    item?: QVCheckBoxProps['style']
    selectAll?: QVCheckBoxProps['style']
  }
  title?: string
  /** Some forms keep the list as its text. */
  value?: readonly Value[] | string | null
  variant?: string
  /**
   * Null is not replaced by the default: the gap under the header is then 16, and a button-like
   * list sets its options 8 apart.
   */
  verticalSpacing?: string | null
}

/**
 * Rows are keyed by place, since a value may be an object and need not be unique. A reordered list
 * therefore reuses the row at each position.
 */
export const keyExtractor = (position: number) => `CB-${position}`

/** A button-like list has its boxes at the right edge and stands closer, unless told otherwise. */
export const getPropValueBasedOnVariant = <Prop,>(variant: string | undefined, prop: Prop, ofButton: Prop) =>
  variant === BUTTON_VARIANT ? (prop ?? ofButton) : prop

/**
 * Anything but the small spacing gives 16, null and undefined included.
 */
const getGap = (spacing?: string | null) => ({ gap: spacing === SPACING.SMALL ? 8 : 16 })

/** Options with check boxes; its value is the list of the chosen options' values, in the order of choosing. */
export function QVCheckList<Value>({
  dataTestId,
  disabled = false,
  error,
  horizontalSpacing = SPACING.MEDIUM,
  isSimple = false,
  onChange,
  options,
  required = false,
  reversed,
  selectAllLabel,
  showSelectAll = true,
  style,
  title,
  value,
  variant,
  verticalSpacing = SPACING.MEDIUM,
}: QVCheckListProps<Value>) {
  // Text and null count as an empty choice. The memo keeps that empty array the same between
  // renders, so `coverage` and `press` are not rebuilt for nothing.
  const chosen = useMemo(() => (value && typeof value !== 'string' ? value : []), [value])
  const coverage = useMemo(() => getCoverage(options, chosen), [options, chosen])
  const messages = useMemo(
    () =>
      error && typeof error === 'string' ? formatErrorToValidation(error, { withIcon: false }) : undefined,
    [error],
  )

  // Text that holds no list, and empty text, report nothing. The effect also runs when `onChange`
  // changes, so a caller that passes a new function on each render is called again for as long as
  // `value` stays text.
  useEffect(() => {
    const list = typeof value === 'string' && value ? convertIfIsString<Value>(value) : undefined
    if (list) onChange?.(list)
  }, [value, onChange])

  // A simple list replaces the choice, so pressing the ticked option keeps it ticked. Otherwise
  // the value is added at the end or taken out: with b and a chosen, pressing c gives b, a, c.
  const press = useCallback(
    (pressed: Value) => onChange?.(isSimple ? [pressed] : toggleOne(pressed, chosen)),
    [chosen, isSimple, onChange],
  )

  // Shared by the box for all and the rows, so that they line up. An explicit `reversed={false}`
  // survives in a button-like list, because only null and undefined give way to true.
  const look = {
    reversed: getPropValueBasedOnVariant(variant, reversed, true),
    spacing: horizontalSpacing,
    variant,
  }

  return (
    <View style={[getGap(verticalSpacing), style?.root]}>
      <View style={[styles.header, style?.header]}>
        {title ? (
          <QVFieldLabel dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)} required={required}>
            {title}
          </QVFieldLabel>
        ) : null}
        <QVValidation
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.validation)}
          validationData={messages}
        />
      </View>
      <View
        style={[
          styles.options,
          getGap(getPropValueBasedOnVariant(variant, verticalSpacing, SPACING.SMALL)),
          style?.checkboxesContainer,
        ]}
      >
        {showSelectAll && !isSimple && !disabled ? (
          <QVCheckBox
            {...look}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.selectAll)}
            indeterminate={coverage.isSome}
            onChange={() => onChange?.(toggleAll(options, chosen))}
            style={style?.selectAll}
            title={selectAllLabel}
            value={coverage.isAll}
          />
        ) : null}
        {options.map((option, position) => (
          <CheckListRow
            {...look}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.option, position)}
            disabled={disabled || option.disabled}
            isSimple={isSimple}
            isTicked={isChecked(option, chosen)}
            key={keyExtractor(position)}
            onPress={press}
            option={option}
            style={style?.item}
          />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: 8 },
  options: { alignItems: 'flex-start', width: '100%' },
})
