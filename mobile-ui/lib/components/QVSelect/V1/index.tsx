/*
 * Shows the chosen labels in a read-only field and opens a bottom sheet to change them. The choice
 * stays with the caller: `value` becomes the list `chosen`, row presses and the select-all box
 * meet in `choose`, and `onChange` carries the result out. The clear button and the automatic
 * reset skip `choose` and report null. State here covers the sheet, the search term and the order
 * fixed at opening; options pass through that order and then the search filter before
 * `OptionsList` draws them.
 */
import { useCallback, useEffect, useId, useMemo, useRef, useState } from 'react'
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import {
  QVBaseInputField,
  type ActionProps,
  type AdornmentSpec,
  type InputFieldHandle,
} from '@kit/QVBaseInputField'
import { describeField } from '@kit/QVBaseInputField/describeField'
import { QVBottomSheet } from '@kit/QVBottomSheet'
import { pressWithSpace } from '@kit/QVCheckBox/pressWithSpace'
import { toggleOne } from '@kit/QVCheckList/selection'
import { QVFieldLabel, type FieldLabelProps } from '@kit/QVFieldLabel'
import { toSpokenText } from '@kit/QVFieldLabel/markdown'
import { QVLabel } from '@kit/QVLabel'
import { filterByQuery } from '@kit/QVMenu/filter'
import { QVSearchField } from '@kit/QVSearchField'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import {
  getShownText,
  orderOptions,
  shouldReset,
  toList,
  type Choice,
  type Option,
  type SelectValue,
} from './choice'
import { OptionsList } from './OptionsList'

export type SelectV1Props = {
  /** Names a field that shows no title. */
  accessibilityLabel?: string
  action?: ActionProps
  alwaysShowPlaceholder?: boolean
  /** The choice can be emptied. */
  clearable?: boolean
  closeButtonText?: string
  dataTestId?: string
  disabled?: boolean
  /** The caller loads the options that fit the search term. */
  disableFilterOptions?: boolean
  /**
   * `true` reaches the field and `describeField` but draws no message; a message needs a non-empty
   * string.
   */
  error?: string | boolean | null
  fieldLabelProps?: FieldLabelProps
  helpText?: string
  multiple?: boolean
  noMatchesText?: string
  noOptionsText?: string
  /** Receives a value, a list of values for a multiple choice, or null. */
  onChange?(value: SelectValue | SelectValue[] | null): void
  onChangeSearchTerm?: (term: string) => void
  options: readonly Option[]
  placeholder?: string
  prefix?: string
  required?: boolean
  searchPlaceholder?: string
  selectAllLabel?: string
  showSelectAll?: boolean
  style?: StyleProp<ViewStyle>
  suffix?: string
  title?: string
  value?: Choice
  /** Clears a choice that the options no longer offer. */
  withAutoReset?: boolean
}

/**
 * One array for all renders: a fresh [] would renew every memo that depends on `options` and never
 * match `opening.options`.
 */
const NO_OPTIONS: readonly Option[] = []
const NOTHING_CHOSEN = 'Sin elegir'

/** A field that opens a sheet with its options, a search term and check boxes. */
export function SelectV1({
  accessibilityLabel,
  action,
  alwaysShowPlaceholder = true,
  clearable = true,
  closeButtonText,
  dataTestId,
  disabled = false,
  disableFilterOptions = false,
  error,
  fieldLabelProps,
  helpText,
  multiple = false,
  noMatchesText,
  noOptionsText,
  onChange,
  onChangeSearchTerm,
  options = NO_OPTIONS,
  placeholder,
  prefix,
  required,
  searchPlaceholder,
  selectAllLabel,
  showSelectAll = false,
  style,
  suffix,
  title,
  value = null,
  withAutoReset = true,
}: SelectV1Props) {
  const field = useRef<InputFieldHandle>(null)
  const messageId = useId()
  const [isOpen, setIsOpen] = useState(false)
  const [term, setTerm] = useState('')
  // The order is tied to the `options` array it was made from, compared by identity. When the
  // caller passes a new array, as with loaded search results, that array's own order is used until
  // the sheet opens again.
  const [opening, setOpening] = useState({ options, ordered: options })

  // `toList` wraps a single value in a new array on each call; the memo keeps `chosen` the same
  // between renders, which `press` and the rows depend on.
  const chosen = useMemo(() => toList(value), [value])
  const shownText = useMemo(() => getShownText(options, chosen), [options, chosen])
  // An empty `options` offers nothing, so it resets any choice. A caller that loads options later
  // must turn `withAutoReset` off or hold `value` back until they arrive.
  const mustReset = useMemo(
    () => withAutoReset && shouldReset(options, chosen),
    [chosen, options, withAutoReset],
  )

  // Waits for an effect because the caller's state mustn't change while this component renders. A
  // new `onChange` runs it again, so null is repeated if the caller keeps the choice.
  useEffect(() => {
    if (mustReset) onChange?.(null)
  }, [mustReset, onChange])

  // The chosen options come first when the sheet opens and stay where they are while it is used.
  const ordered = opening.options === options ? opening.ordered : options
  const listed = useMemo(
    () => (disableFilterOptions ? ordered : filterByQuery(ordered, term)),
    [disableFilterOptions, ordered, term],
  )

  const open = () => {
    // Taken from the choice at this moment: options 0, 1, 2 with 2 chosen open as 2, 0, 1, and
    // ticking 1 afterwards moves nothing.
    setOpening({ options, ordered: orderOptions(options, chosen) })
    setIsOpen(true)
  }

  const close = useCallback(() => {
    field.current?.truncate()
    setIsOpen(false)
  }, [])

  const choose = useCallback(
    (next: SelectValue[]) => {
      const [first] = next
      if (multiple) {
        // Without `clearable` the last tick can't be taken away, since an empty list is dropped.
        // With it the caller gets [], while the clear button sends null.
        if (clearable || next.length) onChange?.(next)
      } else if (first !== undefined) {
        // The test above lets 0 through. Pressing the option already chosen reports it again and
        // closes the sheet.
        onChange?.(first)
        close()
      }
    },
    [clearable, close, multiple, onChange],
  )

  const press = useCallback(
    (pressed: SelectValue) => choose(multiple ? toggleOne(pressed, chosen) : [pressed]),
    [choose, chosen, multiple],
  )

  // The caller hears of each term even when the filter runs here. With `disableFilterOptions` the
  // stored term still decides which of the two empty messages shows.
  const search = (next: string) => {
    onChangeSearchTerm?.(next)
    setTerm(next)
  }

  const name = accessibilityLabel ?? toSpokenText(title)
  // Goes by the text, so a lone value without a label, which shows as nothing, gets no clear
  // button.
  const canClear = !!shownText && !disabled && clearable

  const leftAdornments: AdornmentSpec[] = [{ name: 'Prefix', props: { text: prefix } }]
  if (multiple && chosen.length) {
    leftAdornments.unshift({ name: 'Badge', props: { text: chosen.length, colorTheme: 'identity' } })
  }

  const rightAdornments: AdornmentSpec[] = [
    { name: 'Suffix', props: { text: suffix } },
    { name: 'Icon', props: { Icon: 'IconChevronDown' } },
    { name: 'Action', props: { action } },
  ]
  // Index 1 puts it after the suffix and before the chevron, so the chevron and the caller's
  // action keep their places at the end.
  if (canClear) {
    rightAdornments.splice(1, 0, {
      key: 'clear',
      name: 'Action',
      props: {
        action: {
          accessibilityLabel: name ? `Borrar ${name}` : 'Borrar',
          Icon: 'IconX',
          onPress: () => onChange?.(null),
          size: 'small',
        },
      },
    })
  }

  // The pressable speaks for the whole field: its label joins the name with the chosen text, or
  // with the placeholder when nothing is chosen, as in "Servicio, Luz, Gas".
  return (
    <View style={[styles.column, style]}>
      {title ? (
        <QVFieldLabel
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
          required={required}
          variant="body"
          {...fieldLabelProps}
        >
          {title}
        </QVFieldLabel>
      ) : null}
      <Pressable
        {...pressWithSpace(open)}
        {...describeField({
          error,
          label: [name, shownText || placeholder].filter(Boolean).join(', '),
          messageId,
          required,
        })}
        accessibilityRole="combobox"
        aria-expanded={isOpen}
        disabled={disabled}
        onPress={open}
        testID={dataTestId}
      >
        <QVBaseInputField
          accessibilityLabel={shownText || placeholder || NOTHING_CHOSEN}
          alwaysShowPlaceholder={alwaysShowPlaceholder}
          dataTestId={partTestId(dataTestId, 'input')}
          disabled={disabled}
          editable={false}
          error={error}
          leftAdornments={leftAdornments}
          placeholder={placeholder}
          ref={field}
          rightAdornments={rightAdornments}
          value={shownText}
          variant="button"
        />
      </Pressable>
      {helpText ? (
        <QVLabel
          colorTheme="gray"
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.helpText)}
          variant="small"
        >
          {helpText}
        </QVLabel>
      ) : null}
      {error && typeof error === 'string' ? (
        <QVValidation
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.validation)}
          id={messageId}
          validationData={formatErrorToValidation(error)}
        />
      ) : null}
      <QVBottomSheet
        buttonText={closeButtonText}
        dataTestId={partTestId(dataTestId, 'bottomSheet')}
        description={helpText}
        onClose={close}
        title={title}
        visible={isOpen}
      >
        <View style={styles.body}>
          <QVSearchField
            dataTestId={partTestId(dataTestId, 'searchField')}
            onChange={search}
            placeholder={searchPlaceholder}
            value={term}
            variant="gray"
          />
          {listed.length ? (
            <OptionsList
              chosen={chosen}
              dataTestId={partTestId(dataTestId, 'optionsList')}
              multiple={multiple}
              onChange={choose}
              onPress={press}
              options={listed}
              selectAllLabel={selectAllLabel}
              showSelectAll={showSelectAll}
            />
          ) : (
            <QVLabel
              colorTheme="gray"
              dataTestId={partTestId(dataTestId, 'noOptionsMessage')}
              style={styles.message}
            >
              {term ? noMatchesText : noOptionsText}
            </QVLabel>
          )}
        </View>
      </QVBottomSheet>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  body: { flex: 1, gap: 16 },
  message: { textAlign: 'center', paddingHorizontal: 16, paddingVertical: 24 },
})
