/*
 * Renders every banner variant in every colour theme, then each size with long texts and a button,
 * and last a banner without props. The lists come from the kit's own constants, so a new variant,
 * theme or size appears here without an edit.
 */
import { QVBanner } from '@kit'
import { COLOR_THEMES, SIZES, VARIANTS } from '@kit/QVBanner'

import { Sample } from '../Sample'

const noop = () => {}

export function QVBannerPage() {
  // The icon is light on the `dark` variant and dark otherwise, for contrast. The long description
  // sits in braces because `\n` is a line break only in a JavaScript string, not in a quoted JSX
  // attribute.
  return (
    <>
      {Object.values(VARIANTS).map((variant) => (
        <Sample key={variant} style={{ backgroundColor: '#5F7F86', padding: 8 }} title={variant}>
          {Object.values(COLOR_THEMES).map((colorTheme) => (
            <QVBanner
              key={colorTheme}
              colorTheme={colorTheme}
              description="Con una descripción"
              icon={{ name: 'IconInfoCircle', colorTheme: variant === 'dark' ? 'light' : 'dark' }}
              text={colorTheme}
              variant={variant}
            />
          ))}
        </Sample>
      ))}
      <Sample title="Sizes, long texts, button">
        {Object.values(SIZES).map((size) => (
          <QVBanner
            key={size}
            button={{ title: 'Validar', onPress: noop, size: 'small' }}
            colorTheme="warning"
            description={'Necesitamos tu **segundo documento** para darte los beneficios.\nEs un minuto.'}
            icon={{ name: 'IconAlertTriangle', colorTheme: 'warning' }}
            size={size}
            title="Validá tu documento para seguir usando los vales digitales"
            withMarkdown
          />
        ))}
        <QVBanner />
      </Sample>
    </>
  )
}
