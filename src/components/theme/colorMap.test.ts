/*
 * Checks the order in which colour layers win, using the real palettes and fixed colours. Each
 * case builds a fresh map, so the in-place merges of one can't reach another.
 */
import { buildColorMap, type ColorSettings } from './colorMap'

const designTokens = {
  'balanceToPay-card-color-bg': 'actionNeutral05',
  'balanceToPay-card-theme-text': 'negative',
  'chart-line-color-limit': 'chartSolidVariant7',
}
const own: ColorSettings = { baseColorPalette: 'warm', designTokens }

describe('the colour map', () => {
  // The token pointing to `actionNeutral05` ends as that colour, #1B444F, while "negative" names
  // no colour and stays as text.
  it.each([
    ['warm', 'dark05', '#0F0F0F'],
    ['warm', 'light02', '#FCFBFA'],
    ['warm', 'semanticError04', '#D03607'],
    ['warm', 'shadow', 'rgb(49, 49, 48)'],
    ['cold', 'dark05', '#091E42'],
    ['cold', 'semanticWarning04', '#A86600'],
    ['warm', 'gradientColor01', '#A6CDDC'],
    ['warm', 'chartGradient2end', '#A3D8D6'],
    ['warm', 'balanceToPay-card-color-bg', '#1B444F'],
    ['warm', 'balanceToPay-card-theme-text', 'negative'],
    ['warm', 'chart-line-color-limit', '#FDAA29'],
    ['warm', 'defaultButtonColor', '#1B444F'],
  ])('with the %s palette has %s as %s', (baseColorPalette, name, color) => {
    // The array makes the name a single key and not a path.
    expect(buildColorMap({ ...own, baseColorPalette })).toHaveProperty([name], color)
  })

  it('lets identity colours win by name, while sections keep the fixed colours', () => {
    const colors = buildColorMap({
      ...own,
      identityColors: { identitySolidTone1: '#123456', black: '#111111' },
    })

    expect(colors.identitySolidTone1).toBe('#123456')
    // Sections are built again from the fixed colours after the identity ones, which undoes
    // #123456 here; the social media section isn't rebuilt, so it keeps #111111.
    expect(colors.workflow.progressBarColor).toBe('#A6CDDC')
    expect(colors.charts.barChart.currentYearGradFinishColor).toBe('#A6CDDC')
    expect(colors.socialMedia.apple.dark).toBe('#111111')
  })

  it('keeps the name of a token whose colour is empty, and a null colour', () => {
    const colors = buildColorMap({ designTokens: { 'a-token': 'identitySolidTone4', 'b-token': '#ABCDEF' } })

    // An empty colour is falsy, so the lookup falls back to the token's own text.
    expect(colors['a-token']).toBe('identitySolidTone4')
    expect(colors['b-token']).toBe('#ABCDEF')
    expect(colors.yearBar.smartCurrentYear).toBeNull()
    // Without a palette name the neutral shades are never merged in.
    expect(colors).not.toHaveProperty('dark05')
  })
})
