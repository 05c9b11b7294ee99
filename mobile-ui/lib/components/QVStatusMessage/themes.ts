/*
 * Maps the name of a colour theme to the colours of a status message's picture. Themes with a
 * palette family of their own share one scheme through `family`, the numbered identity themes
 * another through `identity`, and the rest are spelled out in the switch.
 */
import type { Palette } from '../theme'

export const COLOR_THEMES = {
  ACCENT: 'accent',
  DEFAULT: 'default',
  ERROR: 'error',
  GRADIENT: 'gradient',
  GRAY: 'gray',
  IDENTITY_1: 'identity1',
  IDENTITY_2: 'identity2',
  IDENTITY_3: 'identity3',
  IDENTITY_4: 'identity4',
  INFO: 'info',
  NEGATIVE: 'negative',
  SUCCESS: 'success',
  WARNING: 'warning',
} as const

/**
 * `icon` is the name of a colour theme for `QVIcon`, while `circle` and `banner` are colour values
 * from the palette.
 */
type Look = { icon?: string; circle?: string; banner?: string }

/** The colours of the icon, of the circle behind it and of the banner behind both. */
export function getLook(colorTheme: string, { identitySolid, ...palette }: Palette): Look {
  // Not every tenant has identity colours; without them the icon stands on the screen's own ground.
  const identity = (shade: '01' | '02' | '03' | '04'): Look => ({
    icon: identitySolid?.[shade] && 'light',
    circle: identitySolid?.[shade],
    banner: identitySolid?.[shade],
  })
  // For 'error' this gives an icon in the 'error' theme on `palette.error['01']`, over a banner in
  // `palette.error['03']`.
  const family = (name: 'accent' | 'error' | 'information' | 'success' | 'warning'): Look => ({
    icon: name,
    circle: palette[name]['01'],
    banner: palette[name]['03'],
  })

  switch (colorTheme) {
    case COLOR_THEMES.ACCENT:
    case COLOR_THEMES.ERROR:
    case COLOR_THEMES.SUCCESS:
    case COLOR_THEMES.WARNING:
      return family(colorTheme)
    // The palette knows this family under a longer name, so the theme's own value cannot be passed
    // on as above.
    case COLOR_THEMES.INFO:
      return family('information')
    case COLOR_THEMES.DEFAULT:
      return { icon: 'dark', circle: palette.light['03'], banner: palette.gray['05'] }
    case COLOR_THEMES.GRAY:
      return { icon: 'gray', circle: palette.light['03'], banner: palette.gray['03'] }
    case COLOR_THEMES.NEGATIVE:
      return { icon: 'dark', circle: palette.light['01'], banner: palette.light['01'] }
    // Circle and banner are left out because the header paints the gradient itself.
    case COLOR_THEMES.GRADIENT:
      return { icon: palette.identityGradient && 'light' }
    case COLOR_THEMES.IDENTITY_1:
      return identity('01')
    case COLOR_THEMES.IDENTITY_2:
      return identity('02')
    case COLOR_THEMES.IDENTITY_3:
      return identity('03')
    case COLOR_THEMES.IDENTITY_4:
      return identity('04')
    // An unknown name yields no colours instead of an error.
    default:
      return {}
  }
}
