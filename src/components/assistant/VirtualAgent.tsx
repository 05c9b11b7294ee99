/*
 * Draws a card that opens the support agent's chat. The picture on it and the way the chat starts
 * both depend on the configuration, which is read once when the module loads. A press gathers the
 * route's parameters: always the reference for the web view and the navigation object, and with
 * `tarrelParams` enabled also an address suffix and a handler for leaving.
 */
import { useNavigation } from '@react-navigation/native'
import { useRef } from 'react'
import { useStore } from 'react-redux'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { chatbotPageRoute } from '@app/services/chatbotRoute'
import type { RootState } from '@app/store/types'
import { QVActionCard } from '@kit'
import type { Adornment } from '@kit/QVActionCard'
import type { WebViewReference } from '@platform/webview'

const { adornmentIconName, tarrelParams } = UtilityConfiguration.virtualAgent.parameters
const PICTURE_SIZE = 48

/**
 * A configured icon name wins; without one, or with an empty one, the card shows the bundled
 * picture.
 */
const getAdornmentProps = (): Adornment =>
  adornmentIconName
    ? {
        type: 'icon',
        position: 'left',
        props: { area: true, colorTheme: 'accent', name: adornmentIconName, size: 28, variant: 'outlined' },
      }
    : {
        type: 'image',
        position: 'left',
        props: { height: PICTURE_SIZE, width: PICTURE_SIZE, source: AssetRegistry.VirtualAgent.virtualAgent },
      }

/** Leads to a conversation with an agent. */
export function VirtualAgent() {
  const navigation = useNavigation<AppNavigation>()
  const store = useStore<RootState>()
  // Created here and handed on through the route's parameters, so this component holds the same
  // reference as the chat view; it is null until something fills it.
  const webviewRef = useRef<WebViewReference | null>(null)

  // The token is read from the store at the moment of the press. A selector would draw the card
  // again at each new token, and this way the suffix carries the one that counts now. With
  // `tarrelParams` disabled the spread of `false` adds no keys at all.
  const handlePress = () =>
    navigation.navigate(ROUTES.CustomerSupportAgentChat, {
      webviewRef,
      navigation,
      ...(tarrelParams.enabled && {
        routeSuffix: chatbotPageRoute(store.getState().auth.accessToken, 'auto_onboarding=true'),
        handleExitChatView: () => goToDashboardWithCleanStack(navigation),
      }),
    })

  return (
    <QVActionCard
      size="small"
      adornment={getAdornmentProps()}
      description={t('VirtualAgent:cardDescription')}
      descriptionProps={{ colorTheme: 'gray', variant: 'small' }}
      mainAction={handlePress}
      title={t('VirtualAgent:cardTitle')}
      titleProps={{ variant: 'subtitle1', weight: 'medium' }}
    />
  )
}
