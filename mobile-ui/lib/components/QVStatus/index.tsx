/*
 * Draws a chip of an icon and a label, both coloured by one `variant`. The variant also picks the
 * default icon and, together with `shade`, the background from the theme's palette. The
 * container's style is merged from the built-in one, the variant's, the theme's and the caller's.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { QVIcon } from '../QVIcon'
import { QVLabel, type QVLabelProps } from '../QVLabel'
import { isColorShade, isColorTheme, useTheme, type KitTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'

export const VARIANTS = {
  accent: 'accent',
  error: 'error',
  gray: 'gray',
  information: 'information',
  success: 'success',
  warning: 'warning',
} as const

/**
 * A variant outside this table has no default icon, so `Icon` stays undefined unless the caller
 * names one.
 */
const defaultIconMapper: Record<string, string | undefined> = {
  accent: 'IconInfoCircle',
  error: 'IconX',
  gray: 'IconArchive',
  information: 'IconInfoCircle',
  success: 'IconCheck',
  warning: 'IconAlertTriangle',
}

export type QVStatusProps = {
  children?: QVLabelProps['children']
  /** Colours the chip; any colour theme of the palette. */
  variant?: string
  shade?: string
  Icon?: string
  withoutIcon?: boolean
  /**
   * Spread after the variant's colour: a `colorTheme` given here recolours the label but not the
   * icon.
   */
  labelProps?: Partial<QVLabelProps>
  style?: { container?: StyleProp<ViewStyle> }
}

/**
 * Both names are plain strings, so they are checked before the lookup; reading a shade of an
 * unknown family would throw. 'success' with '01' gives `Palette.success['01']`, an unknown name
 * no background.
 */
const getVariantStyles = ({ Palette }: KitTheme, variant: string, shade: string) => ({
  container: {
    backgroundColor: isColorTheme(variant) && isColorShade(shade) ? Palette[variant][shade] : undefined,
  },
})

/** The state of something in one or two words. */
export function QVStatus({
  children,
  variant = VARIANTS.success,
  shade = '01',
  Icon = defaultIconMapper[variant],
  withoutIcon = false,
  labelProps,
  style,
}: QVStatusProps) {
  const theme = useTheme()
  const styles = mergeMultipleStyles(
    ownStyles,
    getVariantStyles(theme, variant, shade),
    theme.QVStatus,
    style,
  )

  return (
    <View style={styles.container}>
      {withoutIcon ? null : <QVIcon colorTheme={variant} name={Icon} />}
      <QVLabel colorTheme={variant} {...labelProps}>
        {children}
      </QVLabel>
    </View>
  )
}

const ownStyles: { container: ViewStyle } = {
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
}
