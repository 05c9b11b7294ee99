/*
 * Renders the icon sets of the kit: its own drawings with names and again small, icons on coloured
 * areas, filled ones, and the whole outline set. Most of the lists are the keys of the kit's
 * registries, so an icon added there appears here by itself. The filled samples and the area sizes
 * are picked by hand.
 */
import { View } from 'react-native'

import { COLOR_THEMES, QVIcon, QVLabel } from '@kit'
import { ENERGY_ICONS } from '@kit/QVIcon'
import { OUTLINE_ICONS } from '@kit/QVIcon/registry'

import { Sample } from '../Sample'

export function QVIconPage() {
  // The caption drops a leading `EnergyIcon` or `BrandIcon`, so `EnergyIconHome` reads `Home`; a
  // name without that prefix stays whole. The full name is still what `QVIcon` receives. In the
  // areas sample, theme names and sizes are keys of two separate arrays, so they can't clash.
  return (
    <>
      <Sample row title="The kit's drawings">
        {Object.keys(ENERGY_ICONS).map((name) => (
          <View key={name} style={{ alignItems: 'center', gap: 4, width: 82 }}>
            <QVIcon colorTheme="neutral" name={name} size={40} />
            <QVLabel style={{ textAlign: 'center' }} variant="xsmall">
              {name.replace(/^(Energy|Brand)Icon/, '')}
            </QVLabel>
          </View>
        ))}
      </Sample>
      <Sample row title="The same, small">
        {Object.keys(ENERGY_ICONS).map((name) => (
          <QVIcon key={name} colorTheme="accent" name={name} size={20} />
        ))}
      </Sample>
      <Sample row title="Areas">
        {Object.keys(COLOR_THEMES).map((colorTheme) => (
          <QVIcon key={colorTheme} area colorTheme={colorTheme} name="IconBolt" size={24} />
        ))}
        {[16, 24, 28, 32].map((size) => (
          <QVIcon key={size} area colorTheme="accent" name="IconReceipt" size={size} variant="outlined" />
        ))}
      </Sample>
      <Sample row title="Filled, and with a fill">
        {['IconCircleXFilled', 'IconStarFilled', 'IconMapPinFilled', 'EnergyIconMeterPlusFilled'].map(
          (name) => (
            <QVIcon key={name} colorTheme="error" name={name} size={28} />
          ),
        )}
        <QVIcon colorTheme="accent" fillTheme="accent" name="IconBell" size={28} />
        <QVIcon colorTheme="accent" fillTheme="accent" name="EnergyIconHome" size={28} />
      </Sample>
      <Sample row style={{ gap: 14 }} title="Outline icons">
        {Object.keys(OUTLINE_ICONS).map((name) => (
          <QVIcon key={name} name={name} />
        ))}
      </Sample>
    </>
  )
}
