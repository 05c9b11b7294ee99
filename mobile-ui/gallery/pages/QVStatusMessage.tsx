/*
 * Shows QVStatusMessage in its colour themes, then with its banner, header, texts, actions and
 * loading state varied. Some colour themes rely on palette entries that not every tenant has, so
 * the page wraps those samples in a ThemeProvider with IDENTITY added to the palette. Samples
 * outside a provider use the surrounding theme as it is, which lets the two cases be compared.
 */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { QVStatusMessage, ThemeProvider, useTheme } from '@kit'
import { STATUS_MESSAGE_COLOR_THEMES } from '@kit/QVStatusMessage'

import { Sample } from '../Sample'

const noop = () => {}

/** Colours of their own that only some tenants have. */
const IDENTITY = {
  identitySolid: {
    '01': AppColors.identitySolidTone1,
    '02': AppColors.identitySolidTone2,
    '03': AppColors.identitySolidTone3,
  },
  identityGradient: { '01': AppColors.gradientColor01, '02': AppColors.gradientColor02 },
}

/**
 * Defined at module level so its identity is stable between renders. Created inside the page, it
 * would be a new component type on each render and React would remount it.
 */
const Picture = () => <AssetRegistry.CustomerSupport.FormSuccessModal.Info height={90} width={120} />

export function QVStatusMessagePage() {
  // Read outside the providers below, so it is the surrounding theme; the extended themes are
  // built from it and do not affect one another.
  const theme = useTheme()
  // The nested spread copies the palette before adding IDENTITY, so the shared theme object is not
  // changed and other palette colours remain. IDENTITY comes last and therefore replaces entries
  // of the same name. 'neutral' is appended by hand to the listed themes, and as colorTheme is
  // also the key, it must not be among them already. The identity1 sample is placed outside the
  // provider on purpose of its title: it shows what happens when the surrounding palette has no
  // such colour.
  return (
    <>
      <ThemeProvider theme={{ ...theme, Palette: { ...theme.Palette, ...IDENTITY } }}>
        {[...Object.values(STATUS_MESSAGE_COLOR_THEMES), 'neutral'].map((colorTheme) => (
          <Sample key={colorTheme} title={colorTheme}>
            <QVStatusMessage colorTheme={colorTheme} title="Ya pagaste esta factura" />
          </Sample>
        ))}
      </ThemeProvider>
      <Sample title="Identity colours that the tenant lacks; a gradient circle; no header">
        <QVStatusMessage colorTheme="identity1" title="Ya pagaste esta factura" />
        <ThemeProvider theme={{ ...theme, Palette: { ...theme.Palette, ...IDENTITY } }}>
          <QVStatusMessage colorTheme="gradient" showBanner={false} title="Ya pagaste esta factura" />
        </ThemeProvider>
        <QVStatusMessage showHeader={false} title="Solo un título" />
      </Sample>
      <Sample title="A header of its own">
        <QVStatusMessage
          HeaderComponent={Picture}
          showBanner={false}
          title="Recibimos tu trámite"
          description="Te avisamos cuando haya novedades."
        />
      </Sample>
      <Sample title="Without banner, every text, both actions">
        <QVStatusMessage
          colorTheme="error"
          icon="IconX"
          showBanner={false}
          title="No pudimos traer tus consumos del período que elegiste"
          description="Revisá tu conexión y volvé a intentarlo en unos minutos. Si sigue sin andar, escribinos."
          helpText="Código 503"
          primaryAction={noop}
          primaryActionText="Reintentar"
          secondaryAction={noop}
          secondaryActionText="Volver al inicio"
        />
      </Sample>
      <Sample title="Loading">
        <QVStatusMessage
          loading
          title="Conectando con el cargador"
          primaryAction={noop}
          primaryActionText="Cancelar"
        />
      </Sample>
    </>
  )
}
