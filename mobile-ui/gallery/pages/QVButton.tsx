/*
 * Renders buttons as a grid of colour themes against variants, followed by samples of sizes,
 * icons, counts, disabled and loading states, and widths. The page holds no state and passes no
 * press handlers, so it shows looks only. Themes and variants are read from the kit's constants,
 * while the sizes are listed here by hand.
 */
import { View } from 'react-native'

import { QVButton } from '@kit'
import { COLORS_MAPPER, VARIANTS_NAMES } from '@kit/QVButton'

import { Sample } from '../Sample'

/**
 * Read once when the module loads, and used both for the colour grid and for the loading row.
 */
const variants = Object.values(VARIANTS_NAMES)
/**
 * A new size in the kit has to be added here to be shown.
 */
const SIZES = ['small', 'medium', 'large']

export function QVButtonPage() {
  // The `negative` theme alone gets a dark ground. Sizes are mapped twice, first with a label and
  // then with the icon alone. The last button sits in a box 220 wide, narrower than its label
  // needs, to show how a long text behaves.
  return (
    <>
      {Object.keys(COLORS_MAPPER).map((colorTheme) => (
        <Sample
          key={colorTheme}
          row
          style={colorTheme === 'negative' ? { backgroundColor: '#1B444F', padding: 12 } : undefined}
          title={colorTheme}
        >
          {variants.map((variant) => (
            <QVButton key={variant} colorTheme={colorTheme} variant={variant}>
              {variant}
            </QVButton>
          ))}
        </Sample>
      ))}
      <Sample row title="Sizes">
        {SIZES.map((size) => (
          <QVButton key={size} Icon="IconPlus" colorTheme="primary" size={size}>
            {size}
          </QVButton>
        ))}
        {SIZES.map((size) => (
          <QVButton key={size} Icon="IconX" size={size} variant="semitransparent" />
        ))}
      </Sample>
      <Sample row title="Icon at the right, count, disabled, loading">
        <QVButton Icon="IconChevronRight" iconPlacement="right" variant="text">
          Ver más
        </QVButton>
        <QVButton Icon="IconFilter" count={3} variant="outlined">
          Filtros
        </QVButton>
        <QVButton count={12} colorTheme="primary">
          Avisos
        </QVButton>
        <QVButton colorTheme="primary" disabled>
          Pagar
        </QVButton>
        {variants.map((variant) => (
          <QVButton key={variant} colorTheme="primary" loading variant={variant}>
            Continuar
          </QVButton>
        ))}
      </Sample>
      <Sample title="Full width, and a long label">
        <QVButton colorTheme="primary" size="large">
          Pagar $ 48.230,50
        </QVButton>
        <View style={{ width: 220 }}>
          <QVButton Icon="IconReceipt" variant="outlined">
            Descargar la factura completa del período anterior
          </QVButton>
        </View>
      </Sample>
    </>
  )
}
