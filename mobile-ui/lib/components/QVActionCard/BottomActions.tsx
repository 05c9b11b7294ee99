/*
 * Draws a strip of buttons with a border above it and a thin rule between neighbours. One boolean,
 * taken from the number of actions and the requested variant, settles the whole layout: the
 * direction of the strip, which way the rules run, and the side and default of each icon.
 * `getThemeStyles` supplies the styles that depend on that boolean and on the palette, and they
 * are merged over the static sheet at the end before the buttons are drawn.
 */
import { Fragment, memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVButton } from '../QVButton'
import { useTheme, type KitTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { ACTION_TYPES } from './constants'
import type { BottomAction } from './types'

const DEFAULT_REDIRECTION_ICON = 'IconChevronRight'

/** More than these don't fit beside each other. */
const MOST_IN_A_ROW = 2

/** What of the band depends on the theme and on its layout. */
export function getThemeStyles({ Palette }: KitTheme, isRedirection: boolean) {
  // The top border and the rules share this colour, so they read as one set of lines.
  const line = Palette.light['04']
  return isRedirection
    ? {
        container: { borderTopColor: line, flexDirection: 'column' },
        rule: { height: 1, backgroundColor: line },
      }
    : {
        container: { borderTopColor: line },
        button: { flex: 1, justifyContent: 'center' },
        rule: { width: 1, backgroundColor: line },
      }
}

type Props = { actions?: readonly BottomAction[]; bottomActionsVariant?: string }

/** The buttons along the card's lower edge: side by side, or as lines that lead on. */
export const BottomActions = memo(function BottomActions({
  actions = [],
  bottomActionsVariant = ACTION_TYPES.DEFAULT,
}: Props) {
  // The count outranks the variant: two actions follow `bottomActionsVariant`, but three are
  // stacked as lines even when it is the default.
  const isRedirection = actions.length > MOST_IN_A_ROW || bottomActionsVariant === ACTION_TYPES.REDIRECTION
  const styles = mergeMultipleStyles(own, getThemeStyles(useTheme(), isRedirection))

  return (
    <View style={styles.container}>
      {actions.map(({ label, onPress, Icon, colorTheme = 'primary', disabled, loading }, index) => (
        <Fragment key={label}>
          {index > 0 ? <View style={styles.rule} /> : null}
          <QVButton
            size="large"
            variant="text"
            colorTheme={colorTheme}
            disabled={disabled}
            loading={loading}
            Icon={isRedirection ? (Icon ?? DEFAULT_REDIRECTION_ICON) : Icon}
            iconPlacement={isRedirection ? 'right' : 'left'}
            style={{
              root: styles.button,
              childrenContainer: isRedirection ? styles.line : styles.centred,
              icon: isRedirection ? styles.farIcon : undefined,
            }}
            onPress={onPress}
          >
            {label}
          </QVButton>
        </Fragment>
      ))}
    </View>
  )
})

/**
 * `button` and `rule` are empty here because their content depends on the layout. The stacked
 * layout returns no `button` entry at all, so this one keeps the key defined for it.
 */
const own = StyleSheet.create({
  container: { flexDirection: 'row', borderTopWidth: 1 },
  button: {},
  rule: {},
  line: { width: '100%' },
  centred: { justifyContent: 'center' },
  farIcon: { marginLeft: 'auto' },
})
