import { mergeInPlace } from '@common/merge'

import {
  assistantGradients,
  chartGradients,
  colorSections,
  flatColors,
  type FlatColors,
  identitySections,
} from './fixedColors'
import { type defaultColors } from './userTypes/colorSets'
import { type BasePalette, basePalette, retrievedColors } from './palettes'

/** What the colour map takes from the distributor's configuration. */
export type ColorSettings = {
  /** "cold" or "warm"; any other name leaves the neutral and semantic shades out. */
  baseColorPalette?: string
  identityColors?: Record<string, string>
  /** Token name to the name of a colour, or to a colour itself. */
  designTokens?: Record<string, string>
}

/** Colours that only premium users bring along. */
type PremiumColors = {
  topBarStart?: string
  topBarEnd?: string
  primary75?: string
  primary25?: string
  primary10?: string
  roundView?: { outerContainer: { backgroundColor: string } }
  lastReadingInput?: { meterReading: { backgroundColor: string } }
  NotificationBadge?: { backgroundColor: string; borderColor: string }
  workflow: {
    returnButtonColor?: string
    returnButtonBackgroundColor?: string
    headerBackgroundColor?: string
  }
}

/** Sections that every user type brings along, so that they are there before the first screen draws. */
type UserTypeColors = Pick<typeof defaultColors, 'AccountSelectionList' | 'NoSmartConsumption'>

export type ColorMap = FlatColors &
  typeof assistantGradients &
  typeof chartGradients &
  BasePalette &
  ReturnType<typeof colorSections> &
  ReturnType<typeof identitySections> &
  PremiumColors &
  UserTypeColors & {
    /** The colour of main buttons as a text colour. */
    readonly defaultButtonColor: string
    [series: `chartSolidVariant${number}`]: string
    [tone: `identitySolidTone${number}`]: string
    [status: `semantic${string}0${number}`]: string
    [token: `${string}-${string}`]: string | undefined
  }

const isPaletteName = (name?: string): name is keyof typeof basePalette =>
  name !== undefined && Object.hasOwn(basePalette, name)

/** Lays the distributor's colours over the platform's. Sections keep the fixed colours they were built from. */
export const buildColorMap = ({
  baseColorPalette,
  identityColors,
  designTokens,
}: ColorSettings): ColorMap => {
  const identityFlat = { ...flatColors, ...assistantGradients, ...identityColors }
  const fixedFlat = { ...flatColors, ...chartGradients, ...retrievedColors.default }

  const colors = { ...identityFlat, ...colorSections(identityFlat), ...identitySections(identityFlat) }
  if (isPaletteName(baseColorPalette)) mergeInPlace(colors, basePalette[baseColorPalette])
  mergeInPlace(colors, { ...fixedFlat, ...colorSections(fixedFlat) })
  mergeInPlace(colors, retrievedColors.default)
  if (identityColors) mergeInPlace(colors, identityColors)

  const named = new Map<string, unknown>(Object.entries(colors))
  const tokens = Object.entries(designTokens ?? {}).map(([token, name]) => [token, named.get(name) || name])
  mergeInPlace(colors, Object.fromEntries(tokens))

  // Follows the button's colour when a user type brings its own.
  Object.defineProperty(colors, 'defaultButtonColor', {
    enumerable: true,
    get: () => colors.button.defaultButtonColor,
  })
  // The merges above completed it.
  return colors as ColorMap
}
