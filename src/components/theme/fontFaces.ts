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

export type FontFaces = Record<'regular' | 'italic' | 'medium' | 'semibold' | 'light' | 'bold', string>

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

/** Free fonts, whose files come with the project. The others need files from their tenants. */
export const FREE_FAMILIES = ['Figtree', 'Blinker', 'OpenSans', 'Montserrat', 'Mulish'] as const

export type FreeFamily = (typeof FREE_FAMILIES)[number]

/** The free font of a distributor. Without one, its build takes the font that is installed on the phone. */
export const freeFamilyOf = (utility?: string): FreeFamily | undefined =>
  FREE_FAMILIES.find((family) => fontsOfUtility(utility).bold === `${family}-Bold`)

/** Android's own faces. */
export const INSTALLED_FACES: FontFaces = {
  regular: 'sans-serif',
  italic: 'sans-serif',
  medium: 'sans-serif-medium',
  semibold: 'sans-serif-medium',
  light: 'sans-serif-light',
  bold: 'sans-serif-medium',
}
