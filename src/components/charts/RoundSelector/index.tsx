/*
 * Draws a pressable anchor with the chosen option's label and hands the options to `QVMenu`, which
 * opens them. It holds no state of its own: `value` is matched against the options at each render,
 * and a pressed row reports through `onChange`. The label therefore changes only once the caller
 * passes the new value back.
 */
import { type ComponentType, memo } from 'react'
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon, QVLabel, SeparatorBar } from '@kit'
import { type MenuStyles, QVMenu, type SelectOption } from '@kit/QVMenu'
import { Surface } from '@kit/Surface'

export type RoundSelectorOption = SelectOption & {
  /** Drawn before the label in the menu: the name of a kit icon, or a drawing. */
  Icon?: string | ComponentType<{ fill?: string }>
}

function OptionIcon({ Icon }: Pick<RoundSelectorOption, 'Icon'>) {
  if (!Icon) return null
  // A name is drawn by the kit at a fixed size, while a component gets only a `fill` and settles
  // its own size.
  if (typeof Icon === 'string') return <QVIcon colorTheme="neutral" name={Icon} size={20} />
  return <Icon fill={AppColors.actionNeutral05} />
}

type RowProps = {
  item: RoundSelectorOption
  /**
   * The row writes only this; `item.label` isn't read here.
   */
  label?: string
  selected: boolean
  onPress: (item: RoundSelectorOption) => void
}

/**
 * `memo` compares the props by identity, so a new `item` object or `onPress` function redraws the
 * row even when its text is the same.
 */
export const MenuOption = memo(function MenuOption({ item, label, selected, onPress }: RowProps) {
  return (
    <Pressable
      accessibilityRole="menuitem"
      aria-selected={selected}
      style={({ pressed }) => [styles.option, pressed && styles.pressed]}
      onPress={() => onPress(item)}
    >
      <OptionIcon Icon={item.Icon} />
      <QVLabel
        colorTheme={selected ? 'accent' : 'dark'}
        style={styles.optionLabel}
        weight={selected ? 'semibold' : 'regular'}
      >
        {label}
      </QVLabel>
      {selected ? <QVIcon colorTheme="primary" name="IconCheck" size={20} /> : null}
    </Pressable>
  )
})

const Separator = () => <SeparatorBar style={styles.separator} />

type Props = {
  /** The chosen option's `value` or `id`. */
  value?: unknown
  options: RoundSelectorOption[]
  /** Gets the option's field named by `keySelector`, or the whole option without `withKeySelector`. */
  onChange: (value: unknown) => void
  /**
   * Ignored when `withKeySelector` is false. With 'id', the ids given to `onChange` can come
   * straight back as `value`, as both fields are matched.
   */
  keySelector?: keyof RoundSelectorOption
  withKeySelector?: boolean
  accessibilityLabel?: string
  borderless?: boolean
  /**
   * Hides the visible text only; the accessibility label still tells the chosen option.
   */
  hideLabel?: boolean
  /** Stands where nothing is chosen. */
  placeholder?: string
  withIcon?: boolean
  fullWidth?: boolean
  onOpen?: () => void
  onClose?: () => void
  style?: StyleProp<ViewStyle>
  propStyles?: MenuStyles
}

/** A small drop-down: the chosen option, and a chevron that opens the others. */
export function RoundSelector({
  value,
  options,
  onChange,
  keySelector = 'value',
  withKeySelector = true,
  accessibilityLabel,
  borderless = false,
  hideLabel = false,
  placeholder,
  withIcon = false,
  fullWidth,
  onOpen,
  onClose,
  style,
  propStyles,
}: Props) {
  // Without the check on `value`, an undefined one would match the first option that has no
  // `value` field. Ids are compared in any case, and the first match in list order wins.
  const selected = options.find((option) => (value && option.value === value) || option.id === value)

  return (
    <QVMenu
      accessibilityLabel={[accessibilityLabel, selected?.label].filter(Boolean).join(': ')}
      fullWidth={fullWidth}
      ItemSeparatorComponent={Separator}
      MenuOptionComponent={MenuOption}
      options={options}
      selectedOption={selected?.id}
      styles={propStyles}
      onClose={onClose}
      onOpen={onOpen}
      onPress={(option) => onChange(withKeySelector ? option[keySelector] : option)}
    >
      <Surface elevation={borderless ? 0 : 3} style={[styles.anchor, !borderless && styles.pill, style]}>
        {withIcon ? <QVIcon colorTheme="neutral" name="IconCalendarEvent" /> : null}
        {hideLabel ? null : (
          <QVLabel colorTheme="neutral" weight="semibold">
            {selected?.label ?? placeholder}
          </QVLabel>
        )}
        <QVIcon colorTheme="primary" name="IconChevronDown" />
      </Surface>
    </QVMenu>
  )
}

/**
 * `pill` follows `anchor` in the style list, so its white replaces the transparent background; the
 * caller's `style` comes last and overrides both.
 */
const styles = StyleSheet.create({
  anchor: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    backgroundColor: 'transparent',
  },
  pill: { paddingHorizontal: 16, borderRadius: 20, backgroundColor: 'white' },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 16 },
  optionLabel: { flex: 1 },
  pressed: { opacity: 0.5 },
  separator: { minHeight: 2 },
})
