import { useEffect } from 'react'
import { useNavigation } from '@react-navigation/native'
import { QVButton } from '@kit'

import { Maintenance } from '@app/components/Maintenance'
import { t } from '@app/i18n'

import type { FallbackProps } from './ErrorBoundary'

/** Inside a screen: leaves it, or draws it again when nothing lies behind it. */
export function ErrorFallback({ resetErrorBoundary }: FallbackProps) {
  const navigation = useNavigation()

  useEffect(() => navigation.setOptions({ headerShown: false }), [navigation])

  const handlePress = () => (navigation.canGoBack() ? navigation.goBack() : resetErrorBoundary())

  return (
    <Maintenance>
      <QVButton colorTheme="primary" size="large" onPress={handlePress}>
        {t('ErrorHandling:reset')}
      </QVButton>
    </Maintenance>
  )
}

/** Around the whole app, where no navigation exists. */
export function AppErrorFallback({ resetErrorBoundary }: FallbackProps) {
  return (
    <Maintenance>
      <QVButton colorTheme="primary" onPress={resetErrorBoundary}>
        {t('ErrorHandling:reset')}
      </QVButton>
    </Maintenance>
  )
}
