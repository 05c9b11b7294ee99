/*
 * Lays out a row of large icon buttons on a shared background and fills the one whose id equals
 * `selected`. The group keeps no selection itself: a press only calls that action's `onPress`, and
 * the owner passes the new `selected`. Corner styles from the shape and the theme are merged once,
 * then handed to each button according to its place in the row.
 */
import type { ComponentProps } from 'react'
import { View, type ViewStyle } from 'react-native'

import { QVButton } from '@kit/QVButton'
import { useTheme, type KitTheme } from '@kit/theme'
import { mergeMultipleStyles } from '@kit/utils/style'

export const DEFAULT_COLOR_THEME = 'primary'
export const SQUARE_TYPE = 'square'
export const CIRCLE_TYPE = 'circle'
export const DEFAULT_TYPE = SQUARE_TYPE

type ButtonProps = ComponentProps<typeof QVButton>

export type GroupAction = {
  /**
   * Also the React key, so it must be unique within the group.
   */
  id: number | string
  /** What a screen reader calls the button. */
  accessibilityLabel?: string
  Icon?: ButtonProps['Icon']
  /**
   * Called without the press event.
   */
  onPress?: () => void
}

type Props = {
  actions: readonly GroupAction[]
  colorTheme?: ButtonProps['colorTheme']
  /**
   * Compared strictly with the ids: '1' does not select the action with id 1. Without a match no
   * button is filled.
   */
  selected?: number | string
  shape?: typeof SQUARE_TYPE | typeof CIRCLE_TYPE | (string & {})
}

type GroupStyles = Partial<
  Record<'container' | 'buttonRoot' | 'firstButton' | 'lastButton' | 'button', ViewStyle>
>

/**
 * Radius 0 takes away the button's own rounding of 4, so that neighbours meet without gaps at the
 * corners.
 */
const ownStyles: GroupStyles = {
  container: { flexDirection: 'row', alignSelf: 'flex-start' },
  buttonRoot: { borderRadius: 0 },
}

/**
 * In a square group only the outer corners of the first and last buttons are round; a single
 * action is both and gets all four. In a circle group `button` is spread last, so its 100 replaces
 * the 0 of `buttonRoot`. An unknown shape adds nothing.
 */
const SHAPES: Record<string, GroupStyles | undefined> = {
  [SQUARE_TYPE]: {
    container: { borderRadius: 8 },
    firstButton: { borderTopLeftRadius: 7, borderBottomLeftRadius: 7 },
    lastButton: { borderTopRightRadius: 7, borderBottomRightRadius: 7 },
  },
  [CIRCLE_TYPE]: { container: { borderRadius: 100 }, button: { borderRadius: 100 } },
}

const getBackground = ({ Palette }: KitTheme, colorTheme?: string | null) =>
  colorTheme === 'negative' ? Palette.negative['02'] : Palette.light['03']

/** Icon buttons in one row, of which one is selected. */
export function QVButtonGroup({
  actions,
  colorTheme = DEFAULT_COLOR_THEME,
  selected,
  shape = DEFAULT_TYPE,
}: Props) {
  const theme = useTheme()
  const styles = mergeMultipleStyles(ownStyles, SHAPES[shape], theme.QVButtonGroup)

  return (
    <View style={[styles.container, { backgroundColor: getBackground(theme, colorTheme) }]}>
      {actions.map(({ accessibilityLabel, Icon, id, onPress }, index) => (
        <QVButton
          accessibilityLabel={accessibilityLabel}
          aria-selected={id === selected}
          colorTheme={colorTheme}
          Icon={Icon}
          key={id}
          onPress={() => onPress?.()}
          size="large"
          style={{
            root: {
              ...styles.buttonRoot,
              ...(index === 0 && styles.firstButton),
              ...(index === actions.length - 1 && styles.lastButton),
              ...styles.button,
            },
          }}
          variant={id === selected ? 'filled' : 'text'}
        />
      ))}
    </View>
  )
}
