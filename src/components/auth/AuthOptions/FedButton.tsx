/*
 * Draws one option in either of two shapes from the same parts: `lookOf` settles the colours by
 * the option's name and the theme, the picture is built once from them, and the variant then
 * decides what surrounds it. The button shows a text made from the name, whereas the shortcut
 * shows the option's label as a caption. The component keeps no state and leaves the press to its
 * caller.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, Surface, Touchable } from '@kit'

import { QVAsset } from '@app/components/QVAsset'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { capitalize } from '@common/text'

/** A round picture with a caption, several in a row; or a button as wide as its column. */
export type Variant = 'shortcut' | 'button'

/** What an option needs to be drawn: a provider, or one of the ways beside them. */
export type Option = { name: string; label: string; logo: string }

/**
 * A shortcut is a circle of this width, and its radius is half of it.
 */
const CIRCLE = 48
const PICTURE = 24

/**
 * `fill` colours the picture and falls back to the theme's accent; `label` is the shade of the
 * button's text, chosen to stand out from `background`. With `fillsCircle` the picture takes up
 * the whole shortcut and not just its middle.
 */
type Look = { background: string; fill?: string; label: 'dark' | 'light'; fillsCircle?: boolean }

/** Each provider's colours, as it asks for them; anything else stands on white. */
function lookOf(name: string): Look {
  const { socialMedia, white, black } = AppColors
  const plain: Look = { background: white, label: 'dark' }
  const looks: Record<string, { dark: Look; light: Look }> = {
    apple: {
      dark: { background: socialMedia.apple.dark, fill: white, label: 'light' },
      light: { background: socialMedia.apple.light, fill: black, label: 'dark' },
    },
    google: {
      dark: { background: socialMedia.google.dark, label: 'dark' },
      light: { background: socialMedia.google.light, label: 'dark' },
    },
    facebook: {
      dark: { background: socialMedia.facebook.dark, fill: white, label: 'light', fillsCircle: true },
      light: {
        background: socialMedia.facebook.light,
        fill: socialMedia.facebook.dark,
        label: 'dark',
        fillsCircle: true,
      },
    },
    outlook: {
      dark: { background: socialMedia.outlook.dark, label: 'light' },
      light: { background: socialMedia.outlook.light, label: 'dark' },
    },
  }
  // The theme's options are turned into a map so that any name can be looked up, including "email"
  // and "more", which may have no section there.
  const chosen = new Map(Object.entries(AppTheme.auth.authOptions.options)).get(name)?.colorTheme
  const look = Object.hasOwn(looks, name) ? looks[name] : undefined
  // Both are needed: colours known here and a choice in the theme. "more" has no entry in `looks`,
  // so it is plain whatever the theme says, and so is "google" while the theme names no
  // `colorTheme` for it.
  if (!look || !chosen) return plain
  return chosen === 'dark' ? look.dark : look.light
}

type Props = { option: Option; variant: Variant; isFlat?: boolean; onPress: () => void }

/** One way to sign in or up. */
export function FedButton({ option: { name, label, logo }, variant, isFlat = false, onPress }: Props) {
  const look = lookOf(name)
  const isButton = variant === 'button'
  // For "facebook" this gives 48 in a shortcut, edge to edge, but 24 in a button, where the
  // picture stands beside the text. Other names get 24 in both.
  const size = look.fillsCircle && !isButton ? CIRCLE : PICTURE
  const picture = (
    <QVAsset
      colorTheme="accent"
      fill={look.fill ?? AppColors.actionAccent04}
      height={size}
      name={logo}
      resizeMode="contain"
      width={size}
    />
  )
  // Made from the name alone, so an option has the same identifier in the row and in a list of
  // wide buttons.
  const testID = `${TEST_IDS.authOptions.fedButton}.${name}`

  if (isButton) {
    // "more" isn't a provider to continue with, so it has a text of its own.
    const text = name === 'more' ? t('FedAuth:withMás') : `${t('FedAuth:continueWith')} ${capitalize(name)}`
    return (
      <Surface
        elevation={isFlat ? 0 : 1}
        style={[
          styles.wide,
          isFlat && { borderWidth: 1, borderColor: AppColors.light04 },
          { backgroundColor: look.background },
        ]}
      >
        <Touchable accessibilityRole="button" onPress={onPress} style={styles.wideContent} testID={testID}>
          {picture}
          <QVLabel colorTheme={look.label} variant="small" weight="medium">
            {text}
          </QVLabel>
        </Touchable>
      </Surface>
    )
  }
  return (
    <View style={styles.shortcut}>
      <Surface elevation={1} style={[styles.circle, { backgroundColor: look.background }]}>
        <Touchable
          accessibilityLabel={label}
          accessibilityRole="button"
          onPress={onPress}
          style={styles.circleContent}
          testID={testID}
        >
          {picture}
        </Touchable>
      </Surface>
      <QVLabel colorTheme="neutral" variant="xsmall">
        {label}
      </QVLabel>
    </View>
  )
}

/**
 * `wideContent` repeats the radius of `wide` because the touchable lies on top of the surface. In
 * the circle the clipping is on the touchable: a picture of full size would otherwise show its
 * corners, and on iOS a view that clips its content loses its own shadow.
 */
const styles = StyleSheet.create({
  wide: { borderRadius: 4 },
  wideContent: {
    minHeight: 48,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
  },
  shortcut: { alignItems: 'center', gap: 12 },
  circle: { borderRadius: CIRCLE / 2 },
  circleContent: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
