import { portraitModerateHorizontalScale } from '../utils/scale'

/** Share of the font size kept free above the text for the raised title. */
export const RATIO = 0.8
export const DURATION = 200
export const INPUT_ICON_MARGIN = portraitModerateHorizontalScale(5)
