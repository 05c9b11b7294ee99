/*
 * Checks which font pair a utility name selects, and that switching the user type changes the
 * shared AppColors and AppTheme objects themselves. The second test runs default, premium and
 * default again in one go, because each step builds on what the merge before it left behind.
 */
import { mergeInPlace } from '@common/merge'

import { fontsOfUtility } from './fonts'
import { AppColors } from './colors'
import { AppTheme } from './index'
import { paletteMapper, USER_CONFIGURATIONS } from './userTypes'

const apply = (type: keyof typeof USER_CONFIGURATIONS) => {
  const { theme } = USER_CONFIGURATIONS[type]
  // Colours go first: paletteMapper reads AppColors, so the other way round Palette would hold the
  // shades of the previous type.
  mergeInPlace(AppColors, theme.colors)
  mergeInPlace(AppTheme, theme, { Palette: paletteMapper(AppColors) })
}

// The lookup minds upper and lower case: KALVEX gets the same fonts as undefined, not those of
// kalvex.
it.each([
  ['kalvex', 'Figtree-Regular', 'Figtree-Medium'],
  ['caprel', 'TARVO-Rounded-BT-Light', 'TARVO-Rounded-BT-Regular'],
  ['felwick', 'FSEmeric', 'FSEmeric-Medium'],
  ['ivra', 'NeueHaasDisplay-Roman', 'NeueHaasDisplay-Medium'],
  ['KALVEX', 'NeueHaasDisplay-Roman', 'NeueHaasDisplay-Medium'],
  [undefined, 'NeueHaasDisplay-Roman', 'NeueHaasDisplay-Medium'],
])('%s writes in %s and %s', (utility, regular, medium) => {
  expect(fontsOfUtility(utility)).toMatchObject({ regular, medium })
})

it('follows the user type in place, and keeps what only premium brings', () => {
  // Taken before the merges, so the checks made through it show that an early import sees later
  // changes.
  const imported = AppTheme
  const selectedLoad = () => AppTheme.consumptionSimulator.applianceLoad.load.selectedBackgroundColor

  apply('default')
  expect(AppTheme.colors.disabled).toBe('#C1C7D0')
  expect(AppTheme.fonts.customVariants.primary.color).toBe('#1B444F')
  expect(selectedLoad()).toBeUndefined()

  apply('premium')
  expect(AppColors.primary).toBe('#0E59A3')
  expect(AppColors.defaultButtonColor).toBe('#0E59A3')
  expect(imported.Palette?.accent['04']).toBe('#2C67A6')
  expect(imported.Palette?.dark['05']).toBe('#0F0F0F')
  expect(selectedLoad()).toBe('#C3D5E8')

  apply('default')
  expect(AppColors.primary).toBe('#1B444F')
  expect(AppColors.topBarStart).toBe('#1D1D1B')
  expect(imported.Palette?.accent['04']).toBe('#0D6759')
})
