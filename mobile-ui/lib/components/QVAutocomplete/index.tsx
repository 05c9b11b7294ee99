/*
 * Binds a searchable menu to a form field. The form holds only the option's `value`; on each
 * render the matching option is looked up to supply the label shown in the anchor and the id
 * marked in the menu. The last option found or chosen is also kept in state, so a persistent field
 * can go on showing it when a new search replaces the options. A value that loaded options don't
 * contain is cleared through the form's `onChange`.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { FieldBinding } from '@kit/QVBaseInputField'
import { QVMenu, type MenuStyles, type QVMenuProps, type SelectOption } from '@kit/QVMenu'
import { QVTextInput } from '@kit/QVTextInput'
import { WINDOW_HEIGHT } from '@kit/utils/scale'

type Option = SelectOption<string>

type Props = Pick<
  QVMenuProps<Option>,
  | 'autoCompletePlaceholder'
  | 'avoidOverlappingAnchor'
  | 'disabled'
  | 'filterOptions'
  | 'ListEmptyComponent'
  | 'MenuOptionComponent'
  | 'options'
  | 'withGoogleAttribution'
> & {
  dataTestId?: string
  error?: string | boolean | null
  input: FieldBinding
  label?: string
  /** Keeps the chosen option when the options no longer hold it. */
  persistSelectedOption?: boolean
  required?: boolean
  styles?: { QVMenu?: MenuStyles }
}

/** A choice with a search term above its options; the caller may load them for the term. */
export function QVAutocomplete({
  dataTestId,
  disabled = false,
  error,
  input,
  label,
  options,
  persistSelectedOption = false,
  required = false,
  styles: given,
  ...menu
}: Props) {
  const { onBlur, onChange, onFocus, onQueryChange, value } = input
  // The whole option is remembered because the form's value alone has no label to show.
  const [kept, setKept] = useState<Option>()

  const found = options?.find((option) => option.value === value)
  // Setting state while rendering makes React render again at once, before the children. The
  // comparison ends this: on the next pass `found` and `kept` are the same object.
  if (found && found !== kept) setKept(found)
  // The current options come first. The remembered one steps in only for a persistent field with a
  // value, so emptying the value also empties the display.
  const chosen = found ?? (persistSelectedOption && value ? kept : undefined)

  // While the options are on their way nothing can be said about the value.
  const isGone = !!options && !!value && !found && !persistSelectedOption
  // Calls the form after rendering, not during it. With options 'ros' and 'lpl' and the value
  // 'cba', `isGone` is true and the form receives an empty string; once that comes back as the
  // value, `isGone` is false. An `onChange` that keeps its identity prevents repeated calls in
  // between.
  useEffect(() => {
    if (isGone) onChange('')
  }, [isGone, onChange])

  // Remembers the option at once, since the options may already have changed by the time the form
  // hands the new value back.
  const choose = (option: Option) => {
    setKept(option)
    onChange(option.value ?? '')
  }

  return (
    <View style={styles.root}>
      <QVMenu
        {...menu}
        accessibilityLabel={[label, chosen?.label].filter(Boolean).join(', ')}
        disabled={disabled}
        fullWidth
        maxHeight={WINDOW_HEIGHT / 4}
        onClose={() => onBlur?.()}
        onOpen={onFocus}
        onPress={choose}
        onQueryChange={onQueryChange}
        options={options}
        selectedOption={chosen?.id}
        styles={given?.QVMenu}
        withAutocomplete
      >
        <QVTextInput
          dataTestId={dataTestId}
          disabled={disabled}
          error={error}
          isAnchor
          required={required}
          RightIcon="IconChevronDown"
          title={label}
          value={chosen?.label ?? ''}
          version="V1"
        />
      </QVMenu>
    </View>
  )
}

const styles = StyleSheet.create({ root: { width: '100%' } })
