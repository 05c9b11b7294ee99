import { View } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVIcon, QVLabel } from '@kit'

type Props = {
  /** The customer was at the gateway already and may have paid: the payment must not be handed over again. */
  mayHavePaid: boolean
  onLeave: () => void
  onRetry: () => void
}

/** In place of a gateway's page that can't be reached. */
export function ConnectionLost({ mayHavePaid, onLeave, onRetry }: Props) {
  return (
    <View accessibilityRole="alert" style={{ flex: 1, justifyContent: 'center', gap: 16, padding: 32 }}>
      <QVIcon name="IconWifiOff" size={56} colorTheme="accent" area style={{ alignSelf: 'center' }} />
      <QVLabel variant="subtitle1" weight="semibold" style={{ textAlign: 'center' }}>
        {t('FallbackCommonError:networkError')}
      </QVLabel>
      {mayHavePaid && <QVLabel style={{ textAlign: 'center' }}>{t('Payment:infoRedirection')}</QVLabel>}
      <QVButton colorTheme="primary" onPress={mayHavePaid ? onLeave : onRetry}>
        {t(mayHavePaid ? 'Base:goToDashboard' : 'Base:retry')}
      </QVButton>
    </View>
  )
}
