import { buildKeys } from '@app/config/buildKeys'
import { moderateHorizontalScale } from '@kit/utils/scale'

/** The distributors that the platform serves. Tables that vary by distributor are keyed by these codes. */
export const UTILITIES = {
  TOVANDA: 'tovanda',
  DEMO: 'demo',
  ORQUEL: 'orquel',
  IVRA: 'ivra',
  PRAMOL: 'pramol',
  LUMBRA: 'lumbra',
  KALVEX: 'kalvex',
  VARNOT: 'varnot',
  QUINTEL: 'quintel',
  MERVANE: 'mervane',
  DOLBRIN: 'dolbrin',
  CAPREL: 'caprel',
  BORIX: 'borixcl',
  NIVOST: 'nivost',
  PELVANOCL: 'pelvanocl',
  FELWICK: 'felwick',
} as const

type FontFaces = Record<'regular' | 'italic' | 'medium' | 'semibold' | 'light' | 'bold', string>

const facesOf = (family: string): FontFaces => ({
  regular: `${family}-Regular`,
  italic: `${family}-Italic`,
  medium: `${family}-Medium`,
  semibold: `${family}-SemiBold`,
  light: `${family}-Light`,
  bold: `${family}-Bold`,
})

const emeric: FontFaces = { ...facesOf('FSEmeric'), regular: 'FSEmeric' }

const defaultFaces: FontFaces = {
  regular: 'NeueHaasDisplay-Roman',
  italic: 'NeueHaasDisplay-Italic',
  medium: 'NeueHaasDisplay-Medium',
  semibold: 'NeueHaasDisplay-Medium',
  light: 'NeueHaasDisplay-Light',
  bold: 'NeueHaasDisplay-Bold',
}

export const UTILITY_FONT_FAMILIES: Record<string, FontFaces> = {
  [UTILITIES.TOVANDA]: facesOf('Blinker'),
  [UTILITIES.DEMO]: facesOf('Figtree'),
  [UTILITIES.NIVOST]: facesOf('OpenSans'),
  [UTILITIES.KALVEX]: facesOf('Figtree'),
  [UTILITIES.FELWICK]: emeric,
  [UTILITIES.DOLBRIN]: emeric,
  [UTILITIES.MERVANE]: facesOf('Montserrat'),
  [UTILITIES.BORIX]: facesOf('Mulish'),
  [UTILITIES.PELVANOCL]: facesOf('Arial'),
  [UTILITIES.CAPREL]: {
    ...facesOf('TARVO-Rounded-BT'),
    regular: 'TARVO-Rounded-BT-Light',
    medium: 'TARVO-Rounded-BT-Regular',
  },
  default: defaultFaces,
}

/** The faces of a distributor; those without a font of their own share one. */
export const fontsOfUtility = (utility?: string): FontFaces =>
  utility !== undefined && Object.hasOwn(UTILITY_FONT_FAMILIES, utility)
    ? UTILITY_FONT_FAMILIES[utility]
    : defaultFaces

const faces = fontsOfUtility(buildKeys.UTILITY_NAME)

// On Android every weight is a font family of its own.
export const FONT_FAMILY = faces.regular
export const ITALIC_FONT_FAMILY = faces.italic
export const MEDIUM_FONT_FAMILY = faces.medium
export const MEDIUM_BOLD_FONT_FAMILY = faces.medium
export const SEMI_BOLD_FONT_FAMILY = faces.semibold
export const BOLD_FONT_FAMILY = faces.bold
export const LIGHT_FONT_FAMILY = faces.light

export const HEADER_FONT_SIZE = moderateHorizontalScale(18)
export const BASE_FONT_SIZE = moderateHorizontalScale(16)
export const MEDIUM_FONT_SIZE = moderateHorizontalScale(14)
export const SMALL_FONT_SIZE = moderateHorizontalScale(13)
