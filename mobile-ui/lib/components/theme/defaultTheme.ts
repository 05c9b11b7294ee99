/*
 * Builds the fallback theme once, when the module loads: first a palette of colour themes with
 * five shades each, then fonts, colours and component settings that largely take their values from
 * it. Those values are plain strings copied at that moment, so a theme that replaces only
 * `Palette` leaves `colors`, `alert` and the others on the old colours. The font sizes are
 * likewise computed by the scale helpers at load and stay fixed afterwards.
 */
import { moderateHorizontalScale, moderateVerticalScale } from '../utils/scale'
import type { Palette } from './colors'
import type { KitTheme } from './types'

/**
 * The position alone decides the key, so the order of the arguments matters: the third one is read
 * as `['03']`.
 */
const shades = (first: string, second: string, third: string, fourth: string, fifth: string) => ({
  '01': first,
  '02': second,
  '03': third,
  '04': fourth,
  '05': fifth,
})

/**
 * Within a theme the shades go from the faintest to the strongest, and `accent`, `neutral` and
 * `negative` repeat the fourth as the fifth, so moving from "04" to "05" changes nothing there.
 * `negative` is white at rising opacity, for use on dark backgrounds. Its first three shades are
 * `rgba` strings, which `withOpacity` gives back unchanged because it only extends the "#rrggbb"
 * form.
 */
const palette: Palette = {
  accent: shades('#E7F0EE', '#C3D9D5', '#4A8D83', '#0D6759', '#0D6759'),
  dark: shades('#575757', '#4A4A4A', '#3D3D3D', '#313130', '#0F0F0F'),
  error: shades('#FFEBEE', '#FECED5', '#FD6F85', '#E80C2C', '#A0041B'),
  gray: shades('#BDBDBD', '#B0B0B0', '#969696', '#787878', '#646464'),
  information: shades('#EBFAFD', '#CEF3FB', '#6BDBF3', '#037C96', '#025F73'),
  light: shades('#FFFFFF', '#FCFBFA', '#F6F6F5', '#E7E7E7', '#C9C9C9'),
  negative: shades(
    'rgba(255, 255, 255, 0.1)',
    'rgba(255, 255, 255, 0.25)',
    'rgba(255, 255, 255, 0.5)',
    '#FFFFFF',
    '#FFFFFF',
  ),
  neutral: shades('#E8ECED', '#C6D0D3', '#54737B', '#1B444F', '#1B444F'),
  success: shades('#EEF9E6', '#D3F0C0', '#80D249', '#3F8411', '#245702'),
  warning: shades('#FFF9E6', '#FFEFC1', '#FED24F', '#A86600', '#6F4708'),
}

/** The theme's own colour for what is disabled is too faint for a label that must be read. */
const earlierField = {
  inactive: { color: palette.gray['04'], labelColor: palette.gray['05'] },
  inputDisabled: { color: palette.gray['04'] },
}

/** What a component finds where the app's theme says nothing. */
export const defaultTheme: KitTheme = {
  Palette: palette,
  componentsProps: {},
  fonts: {
    fontFamily: undefined,
    fontColor: palette.dark['05'],
    fontDisabledColor: palette.gray['03'],
    fontSizes: {
      xbig: moderateHorizontalScale(26),
      base: moderateVerticalScale(16),
      medium: moderateVerticalScale(14),
      small: moderateVerticalScale(13),
      xsmall: moderateVerticalScale(10),
    },
    customVariants: {},
  },
  colors: {
    primary: palette.neutral['04'],
    secondary: palette.accent['04'],
    disabled: palette.gray['03'],
    error: palette.error['04'],
    effect: 'rgba(0, 0, 0, 0.2)',
    buttonLabelColor: '#FFFFFF',
    appBackgroundColor: palette.light['03'],
    inputBackground: 'transparent',
    overlayColor: '#00000066',
    separatorColor: palette.light['04'],
    checkbox: { unchecked: palette.gray['04'] },
  },
  button: { elevation: 2, borderWidth: 1 },
  // Without a colour of its own the spinner takes the app's primary one.
  loading: { color: undefined, thickness: 3 },
  modal: { accept: palette.neutral['04'], cancel: palette.gray['05'] },
  badge: { backgroundColor: palette.error['04'] },
  picker: { iconColor: palette.neutral['04'] },
  forms: { fieldsTitleProps: { small: true, midGray: true } },
  alert: {
    error: palette.error['04'],
    info: palette.information['04'],
    warning: palette.warning['04'],
    success: palette.success['04'],
  },
  switch: {
    container: { onColor: palette.accent['04'] },
    thumb: { onColor: '#FFFFFF', offColor: '#FFFFFF' },
  },
  QVTextInput: { standard: earlierField, filled: earlierField, outlined: earlierField },
}
