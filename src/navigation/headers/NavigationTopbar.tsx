/*
 * Assembles a screen's top bar from its navigation options, with defaults from the theme and the
 * configuration. The same content goes over a background image or a plain colour. The route's
 * parameters, not the options, decide whether the address badge shows and for which account.
 * Hiding the header removes only the bar: the status bar is still set, so its colour and style
 * keep applying.
 */
import { ImageBackground, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVButton, QVLabel } from '@kit'

import { type AnyNavigation, type AnyRoute, paramsOf } from '../params'
import type { ScreenNavOptions } from '../routeOptions/types'
import { TEST_IDS } from '../testIds'
import { AddressBadge } from './AddressBadge'
import { ScreenStatusBar } from './ScreenStatusBar'

type Props = ScreenNavOptions & { navigation: AnyNavigation; route: AnyRoute }

/**
 * Anything but a non-null object gives undefined, and `AddressBadge` then shows the current
 * account's address.
 */
const accountOf = (route: AnyRoute): { address?: string | null } | undefined => {
  const { account } = paramsOf(route)
  return typeof account === 'object' && account !== null ? account : undefined
}

/** The bar of most screens: back arrow, title, one element at the right, and the account in context. */
export function NavigationTopbar({
  navigation,
  route,
  arrowAction = () => navigation.goBack(),
  backgroundContainerStyle,
  barStyle = UtilityConfiguration.statusBar.barStyle,
  headerRight,
  hideArrow = false,
  hideHeader = false,
  iconColor = 'negative',
  labelColor = 'light',
  statusBarColor = AppColors.statusBar.statusBarColor,
  title = route.name,
  withBackgroundImage = true,
}: Props) {
  // Both conditions must hold: a tenant with `has_dashboard_topbar_color` gets the plain bar even
  // when the screen leaves `withBackgroundImage` on.
  const hasImage =
    withBackgroundImage && !UtilityConfiguration.base.parameters.general.has_dashboard_topbar_color
  // `showBadge` is turned into a real boolean further down because `&&` would otherwise yield a
  // value such as 0 or an empty string, which React Native cannot render outside a text element.
  const content = (
    <>
      <View style={{ flexDirection: 'row', alignItems: 'center', minHeight: 44 }}>
        {!hideArrow && (
          <QVButton
            Icon="IconArrowLeft"
            variant="text"
            colorTheme={iconColor}
            accessibilityLabel={t('Base:back')}
            dataTestId={TEST_IDS.navigationTopbar.backButton}
            onPress={arrowAction}
          />
        )}
        <View style={{ flex: 1, marginLeft: hideArrow ? 0 : 8, paddingVertical: 8 }}>
          <QVLabel
            variant="subtitle1"
            weight="medium"
            colorTheme={labelColor}
            numberOfLines={2}
            accessibilityRole="header"
            dataTestId={TEST_IDS.navigationTopbar.label}
          >
            {title}
          </QVLabel>
        </View>
        {headerRight?.()}
      </View>
      {Boolean(paramsOf(route).showBadge) && (
        <AddressBadge form="topbar" accountInContext={accountOf(route)} />
      )}
    </>
  )
  // Shared by both variants. `backgroundContainerStyle` follows it in each style list, so a screen
  // can override this padding and, on the plain bar, the colour as well.
  const block = { paddingHorizontal: 16, paddingVertical: 8 }

  return (
    <SafeAreaView edges={['left', 'right']} style={{ backgroundColor: statusBarColor }}>
      <ScreenStatusBar color={statusBarColor} barStyle={barStyle} />
      {!hideHeader &&
        (hasImage ? (
          <ImageBackground
            source={AssetRegistry.topBar.background}
            resizeMode="stretch"
            style={[block, backgroundContainerStyle]}
          >
            {content}
          </ImageBackground>
        ) : (
          <View style={[block, { backgroundColor: AppColors.actionNeutral05 }, backgroundContainerStyle]}>
            {content}
          </View>
        ))}
    </SafeAreaView>
  )
}
