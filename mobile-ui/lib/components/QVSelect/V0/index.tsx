/*
 * Shows the choice as the text of a field that takes no typing and wraps that field in a menu. The
 * caller owns the choice: `value` becomes a list through `toList`, a press makes the next list,
 * and `report` hands it back in the shape `onChange` expects. With `changeOnClose` the next list
 * waits in `pending`, which stands in for `value` in the field, the menu and the spoken label
 * until `close` reports and drops it.
 */
import { useState, type ComponentProps } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { Label } from '@kit/Label'
import { toggleOne } from '@kit/QVCheckList/selection'
import { QVMenu, type QVMenuProps, type SelectOption } from '@kit/QVMenu'
import type { TextInputV0Props } from '@kit/QVTextInput/V0'
import { QVTextInput } from '@kit/QVTextInput'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { toList, type Choice, type SelectValue } from '../V1/choice'
import { MultipleItem } from './MultipleItem'

type Option = SelectOption<SelectValue>

export type SelectV0Props = Pick<TextInputV0Props, 'error' | 'label' | 'variant'> & {
  /** Reports the choice when the menu closes instead of at each press. */
  changeOnClose?: boolean
  dataTestId?: string
  disabled?: boolean
  isMultiple?: boolean
  onChange?(value: SelectValue | SelectValue[] | null): void
  options?: Option[]
  /**
   * Spread after the component's own props, so an `onPress`, `onOpen` or `onClose` given here
   * replaces the handler that keeps the choice or the open state.
   */
  QVMenuProps?: Partial<QVMenuProps<Option>>
  QVTextInputProps?: Partial<TextInputV0Props>
  styles?: StyleProp<ViewStyle>
  title?: string
  titleProps?: ComponentProps<typeof Label>
  value?: Choice
  verticalOffset?: number
}

const NO_OPTIONS: Option[] = []
const ARROW = { type: 'font-awesome', name: 'caret-down' }

/** The earlier select: a text field that opens a menu beside it. */
export function SelectV0({
  changeOnClose = false,
  dataTestId,
  disabled = false,
  error,
  isMultiple = false,
  label,
  onChange,
  options = NO_OPTIONS,
  QVMenuProps,
  QVTextInputProps,
  styles: given,
  title,
  titleProps,
  value,
  variant,
  verticalOffset = 5,
}: SelectV0Props) {
  const [isOpen, setIsOpen] = useState(false)
  // Undefined means no press is waiting; an empty list means that the last tick was taken away,
  // which still has to be reported.
  const [pending, setPending] = useState<readonly SelectValue[]>()

  const chosen = pending ?? toList(value)
  // `||` lets an empty label fall back too, and a value without an option shows as itself: 7 reads
  // "7".
  const nameOf = (chosenValue: SelectValue) =>
    options.find((option) => option.value === chosenValue)?.label || String(chosenValue)

  const report = (next: readonly SelectValue[]) => {
    // An emptied multiple choice goes out as null, not as []. The copy turns the readonly list
    // into the mutable array that `onChange` takes.
    if (isMultiple) onChange?.(next.length ? [...next] : null)
    else if (next[0] !== undefined) onChange?.(next[0])
  }

  const press = ({ value: pressed }: Option) => {
    if (pressed === undefined) return
    // Starts from `chosen`, not `value`, so that with `changeOnClose` a second press builds on the
    // first.
    const next = isMultiple ? toggleOne(pressed, chosen) : [pressed]
    if (changeOnClose) setPending(next)
    else report(next)
  }

  const close = () => {
    setIsOpen(false)
    // Closing without a press reports nothing. An empty `pending` is truthy and gets through, to
    // go out as null.
    if (pending) report(pending)
    setPending(undefined)
  }

  return (
    <View style={[styles.container, given]}>
      {title ? (
        <Label dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)} medium primary {...titleProps}>
          {title}
        </Label>
      ) : null}
      <QVMenu
        accessibilityLabel={[label ?? title, ...chosen.map(nameOf)].filter(Boolean).join(', ')}
        dataTestId={partTestId(dataTestId, 'menu')}
        disabled={disabled}
        fullWidth
        isMultiple={isMultiple}
        MenuOptionComponent={isMultiple && MultipleItem}
        onClose={close}
        onOpen={() => setIsOpen(true)}
        onPress={press}
        options={options}
        selectedOption={isMultiple ? chosen : options.find((option) => option.value === chosen[0])?.id}
        verticalOffset={verticalOffset}
        withoutOpacity
        {...QVMenuProps}
      >
        <QVTextInput
          controlledFocus={isOpen}
          dataTestId={dataTestId}
          disabled={disabled}
          error={error}
          label={label}
          onChange={ignore}
          RightIcon={ARROW}
          select
          value={chosen.map(nameOf).join(', ')}
          variant={variant}
          {...QVTextInputProps}
        />
      </QVMenu>
    </View>
  )
}

/** Nothing is typed into a select. */
const ignore = () => undefined

const styles = StyleSheet.create({ container: { width: '100%' } })
