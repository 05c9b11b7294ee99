// Leaf module: the colour map and the colour sets of the user types both build on it.

const semanticWarning = {
  semanticWarning01: '#FFF9E6',
  semanticWarning02: '#FFEFC1',
  semanticWarning03: '#FED24F',
  semanticWarning04: '#A86600',
  semanticWarning05: '#6F4708',
}

/**
 * Both palettes spread this pair, so the gradient is the same whichever of them is chosen, and an
 * edit here changes both.
 */
const successGradient = {
  baseSuccessGradientStart: '#00E1A4',
  baseSuccessGradientEnd: '#A9FA5C',
}

/**
 * In each numbered family a higher number is a darker shade: light01 is white and light05 a grey.
 * Keep that order, since shades are picked by number. The shadow repeats dark04 in decimal,
 * #182C49 being 24, 44, 73, so the two have to be changed together.
 */
const cold = {
  dark01: '#42536C',
  dark02: '#334661',
  dark03: '#263954',
  dark04: '#182C49',
  dark05: '#091E42',
  gray01: '#B3BAC6',
  gray02: '#A5ADBB',
  gray03: '#8893A5',
  gray04: '#677489',
  gray05: '#556072',
  light01: '#FFFFFF',
  light02: '#FAFBFC',
  light03: '#F4F5F7',
  light04: '#E4E6EA',
  light05: '#C1C7D0',
  semanticSuccess01: '#E6F9F3',
  semanticSuccess02: '#C0F0E2',
  semanticSuccess03: '#49D2AA',
  semanticSuccess04: '#118460',
  semanticSuccess05: '#055F43',
  semanticError01: '#FFEBEE',
  semanticError02: '#FECED5',
  semanticError03: '#FD6F85',
  semanticError04: '#E80C2C',
  semanticError05: '#A0041B',
  ...semanticWarning,
  semanticInformation01: '#EBF8FD',
  semanticInformation02: '#CEEDFB',
  semanticInformation03: '#6BC9F3',
  semanticInformation04: '#037DB4',
  semanticInformation05: '#035B83',
  shadow: 'rgb(24, 44, 73)',
  ...successGradient,
}

/**
 * Without "as const" the values widen to string, so the type fixes the names and leaves the
 * colours free. A name added to cold itself has to be added to warm too, or warm no longer
 * compiles.
 */
export type BasePalette = typeof cold

/**
 * Differs from cold in the neutral, success, error and information shades; light01, the warning
 * family and the gradient are equal. Its shadow is again dark04: #313130 is 49, 49, 48.
 */
const warm: BasePalette = {
  dark01: '#575757',
  dark02: '#4A4A4A',
  dark03: '#3D3D3D',
  dark04: '#313130',
  dark05: '#0F0F0F',
  gray01: '#BDBDBD',
  gray02: '#B0B0B0',
  gray03: '#969696',
  gray04: '#787878',
  gray05: '#646464',
  light01: '#FFFFFF',
  light02: '#FCFBFA',
  light03: '#F6F6F5',
  light04: '#E7E7E7',
  light05: '#C9C9C9',
  semanticSuccess01: '#EEF9E6',
  semanticSuccess02: '#D3F0C0',
  semanticSuccess03: '#80D249',
  semanticSuccess04: '#3F8411',
  semanticSuccess05: '#245702',
  semanticError01: '#FFF0EB',
  semanticError02: '#FED9CE',
  semanticError03: '#FD906F',
  semanticError04: '#D03607',
  semanticError05: '#852001',
  ...semanticWarning,
  semanticInformation01: '#EBFAFD',
  semanticInformation02: '#CEF3FB',
  semanticInformation03: '#6BDBF3',
  semanticInformation04: '#037C96',
  semanticInformation05: '#025F73',
  shadow: 'rgb(49, 49, 48)',
  ...successGradient,
}

/** The neutral and semantic shades that a distributor chooses between. */
export const basePalette = { cold, warm }

/** Colours laid over those of each user type; this distributor has none. */
export const retrievedColors: Record<'default' | 'premium', Record<string, string>> = {
  default: {},
  premium: {},
}
