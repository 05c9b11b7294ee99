/*
 * Renders text labels in each variant, weight and colour shade, then long text and Markdown.
 * Variants, weights, themes and shades come from the kit's constants, and each sample text names
 * the entry it shows. The page has no state; its one handler shows the address of a pressed link
 * in an alert.
 */
import { View } from 'react-native'

import { COLOR_SHADES, COLOR_THEMES, QVLabel } from '@kit'
import { VARIANTS_SIZES, WEIGHTS } from '@kit/QVLabel'

import { Sample } from '../Sample'

/**
 * Rendered twice, once in full and once cut to two lines, so the two can be compared.
 */
const LONG_TEXT =
  'Tu factura de marzo vence el 15/04. Podés pagarla desde la app con tarjeta, con transferencia o en los comercios adheridos de tu zona.'

/**
 * Line breaks inside the template literal are part of the text: each list item must start its own
 * line, and indenting these lines would put spaces into the Markdown. The text also mixes in the
 * HTML tags `<br/>` and `<hr>`.
 */
const MARKDOWN = `Un texto con **negrita**, *cursiva* y un [enlace](https://example.com).<br/>Otra línea.
- Primer punto
- Segundo punto, que sigue en otro renglón porque es bastante más largo que la pantalla<hr>`

export function QVLabelPage() {
  // The themes `light` and `negative` get a dark ground, the others white. The headings text is
  // written in braces so that its `\n` escapes become real line breaks.
  return (
    <>
      <Sample title="Variants">
        {Object.keys(VARIANTS_SIZES).map((variant) => (
          <QVLabel key={variant} variant={variant}>
            {variant} Factura $ 48.230,50
          </QVLabel>
        ))}
      </Sample>
      <Sample title="Weights">
        {Object.keys(WEIGHTS).map((weight) => (
          <QVLabel key={weight} weight={weight}>
            {weight} Consumo del período
          </QVLabel>
        ))}
      </Sample>
      <Sample title="Colours: default shade, then each">
        {Object.keys(COLOR_THEMES).map((colorTheme) => (
          <View
            key={colorTheme}
            style={{
              flexDirection: 'row',
              flexWrap: 'wrap',
              gap: 8,
              padding: 8,
              backgroundColor: ['light', 'negative'].includes(colorTheme) ? '#1B444F' : '#FFFFFF',
            }}
          >
            <QVLabel colorTheme={colorTheme} weight="medium">
              {colorTheme}
            </QVLabel>
            {Object.values(COLOR_SHADES).map((shade) => (
              <QVLabel key={shade} colorTheme={colorTheme} shade={shade} variant="small">
                {shade} texto
              </QVLabel>
            ))}
          </View>
        ))}
      </Sample>
      <Sample title="Long, and cut after two lines">
        <QVLabel>{LONG_TEXT}</QVLabel>
        <QVLabel numberOfLines={2} variant="small">
          {LONG_TEXT}
        </QVLabel>
      </Sample>
      <Sample title="Markdown">
        <QVLabel withMarkdown onLinkPress={(address) => window.alert(address)}>
          {MARKDOWN}
        </QVLabel>
        <QVLabel colorTheme="accent" style={{ textAlign: 'center' }} variant="small" withMarkdown>
          {'Centrado y **en verde**, con un [enlace sin regla](https://example.com)'}
        </QVLabel>
        <QVLabel withMarkdown>{'# Título\n\n## Subtítulo\n\n1. Uno\n2. Dos'}</QVLabel>
      </Sample>
    </>
  )
}
