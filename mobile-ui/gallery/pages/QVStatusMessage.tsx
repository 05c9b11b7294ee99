import { QVStatusMessage } from '@kit'
import { STATUS_MESSAGE_COLOR_THEMES } from '@kit/QVStatusMessage'

import { Sample } from '../Sample'

const noop = () => {}

export function QVStatusMessagePage() {
  return (
    <>
      {[...Object.values(STATUS_MESSAGE_COLOR_THEMES), 'neutral'].map((colorTheme) => (
        <Sample key={colorTheme} title={colorTheme}>
          <QVStatusMessage colorTheme={colorTheme} title="Ya pagaste esta factura" />
        </Sample>
      ))}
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
