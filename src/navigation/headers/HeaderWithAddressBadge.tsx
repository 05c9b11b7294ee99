/*
 * Draws a back arrow and a title, with an address badge below when the route carries an account.
 * The title falls back to the translation for the route's name, also when it is an empty string.
 * The arrow goes back unless the caller passes `arrowAction`.
 */
import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t, translate } from '@app/i18n'
import { QVButton, QVLabel } from '@kit'

import { type AnyNavigation, type AnyRoute, paramsOf } from '../params'
import { AddressBadge } from './AddressBadge'

type Props = { navigation: AnyNavigation; route: AnyRoute; title?: string; arrowAction?: () => void }

/** A plain header that names the account a form or workflow acts on. */
export function HeaderWithAddressBadge({ navigation, route, title, arrowAction }: Props) {
  const { account } = paramsOf(route)
  // An empty object counts as no account, so the badge and its spacing both go. An account that
  // has fields but no address still gets a badge, which then shows the current account's address.
  const hasAccount = typeof account === 'object' && account !== null && Object.keys(account).length > 0

  return (
    <View
      style={{
        backgroundColor: AppColors.headerWithAddressBadge.containerBackgroundColor,
        paddingHorizontal: 16,
        paddingTop: 8,
        paddingBottom: hasAccount ? 12 : 0,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', marginBottom: hasAccount ? 8 : 0 }}>
        <QVButton
          Icon="IconArrowLeft"
          variant="text"
          accessibilityLabel={t('Base:back')}
          onPress={arrowAction ?? (() => navigation.goBack())}
        />
        <QVLabel variant="subtitle1" weight="medium" colorTheme="dark" style={{ flex: 1 }}>
          {title || translate(`App:${route.name}`)}
        </QVLabel>
      </View>
      {hasAccount && <AddressBadge accountInContext={account} />}
    </View>
  )
}
