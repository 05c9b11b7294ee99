/*
 * Builds the header of the home tabs from a table keyed by route name. The focused route selects
 * an entry, the entry names what goes into up to four slots, and the slots are filled with the
 * selector, bell, title, banner or logo, coloured by one shared theme. The store only affects the
 * layout: having accounts can decide whether the bottom row exists, and the social rate whether
 * the height gets a limit.
 */
import { getFocusedRouteNameFromRoute } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { ImageBackground, useWindowDimensions, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { PemoStep, useAssistantTour } from '@app/components/walkthrough'
import { UtilityConfiguration } from '@app/config'
import { useAppSelector } from '@app/store/hooks'

import { ScreenStatusBar } from '../headers/ScreenStatusBar'
import type { AnyRoute } from '../params'
import { ROUTES } from '../routes'
import { AccountSelector } from './AccountSelector'
import { NotificationBell } from './NotificationBell'
import { RouteNameLabel } from './RouteNameLabel'
import { findTopbarConfig, type TopbarColorTheme, type TopbarSlot, VARIANT_TOPBAR } from './topbarRoutes'
import { UserBanner } from './UserBanner'
import { UtilityIcon } from './UtilityIcon'

/**
 * Minimum height while there is no bottom row; with one, the content and its padding set the
 * height.
 */
const SINGLE_ROW_HEIGHT = 68
const HIGHEST_WITH_SOCIAL_RATE = 160

/** The look of the bar and of what stands in it, over a light or a dark background. */
export const getThemedStyles = (colorTheme: TopbarColorTheme = 'light') =>
  colorTheme === 'light'
    ? {
        backgroundColor: AppColors.light01,
        labelProps: { title: { colorTheme: 'dark' }, subtitle: { colorTheme: 'dark' } },
        bellTheme: 'neutral',
      }
    : {
        backgroundColor: AppColors.actionNeutral05,
        labelProps: { title: { colorTheme: 'light' }, subtitle: { colorTheme: 'light' } },
        bellTheme: 'negative',
      }

type Props = { route: AnyRoute; showContent?: boolean; statusBarColor?: string }

/** The coloured band above the home tabs. What it shows depends on the tab in front. */
export function TopBar({
  route,
  showContent = true,
  statusBarColor = AppColors.statusBar.statusBarColor,
}: Props) {
  const window = useWindowDimensions()
  const hasAccounts = useAppSelector((state) => state.account.accounts.length > 0)
  const hasSocialRate = useAppSelector((state) => Boolean(state.account.currentAccount?.is_social_rate))

  // Before the nested navigator has state, the name of the containing route is used for the
  // lookup.
  const focused = getFocusedRouteNameFromRoute(route) ?? route.name
  // Fields missing from the route's entry come from the default one, but an explicit null does
  // not: it leaves that slot empty.
  const config = findTopbarConfig(focused)
  const { backgroundColor, labelProps, bellTheme } = getThemedStyles(config.topbarOptions?.colorTheme)

  const isDrawn = showContent && !config.hide
  // Called ahead of the early return because hooks must run in the same order on every render; the
  // flag tells it whether the bar is drawn.
  useAssistantTour(isDrawn)
  if (!isDrawn) return null

  // Functions rather than elements, so that only the slots named by the entry are created.
  const slots: Record<TopbarSlot, () => ReactNode> = {
    accountSelector: () => <AccountSelector labelProps={labelProps} />,
    notificationBell: () => <NotificationBell bellTheme={bellTheme} />,
    routeName: () => <RouteNameLabel route={route} />,
    userBanner: () => <UserBanner labelProps={labelProps} />,
    utilityIcon: () => <UtilityIcon />,
  }
  const draw = (slot?: TopbarSlot | null) => (slot ? slots[slot]() : null)
  // One filled bottom slot is enough. The Dashboard entry inherits the account selector at the
  // bottom left, yet its flag drops the row while the user has no accounts, and the bar goes back
  // to a single row.
  const hasBottomRow =
    Boolean(config.bottomLeft ?? config.bottomRight) &&
    (hasAccounts || !config.noBottomComponentsWithoutAccounts)
  // The social rate badge adds a line under the account selector, so the height limit applies just
  // in this case: a window 800 high allows 200, while one of 600 would give 150 and is raised to
  // 160.
  const needsRoom = hasBottomRow && hasSocialRate && focused !== ROUTES.Profile

  const rows = (
    <View
      style={{
        justifyContent: 'center',
        gap: 4,
        paddingHorizontal: 16,
        paddingVertical: hasBottomRow ? 8 : 0,
        minHeight: hasBottomRow ? undefined : SINGLE_ROW_HEIGHT,
        maxHeight: needsRoom ? Math.max(HIGHEST_WITH_SOCIAL_RATE, window.height / 4) : undefined,
      }}
    >
      <View style={{ flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' }}>
        <View style={{ flex: 1 }}>{draw(config.topLeft)}</View>
        {draw(config.topRight)}
      </View>
      {hasBottomRow && (
        <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
          <View style={{ flex: 1 }}>{draw(config.bottomLeft)}</View>
          {draw(config.bottomRight)}
        </View>
      )}
    </View>
  )

  // Only the left and right insets are applied here. On the profile tab the status bar keeps the
  // standard colour, whatever colour the caller passed.
  return (
    <SafeAreaView edges={['left', 'right']} style={{ backgroundColor }}>
      <ScreenStatusBar
        color={focused === ROUTES.Profile ? AppColors.statusBar.statusBarColor : statusBarColor}
        barStyle={UtilityConfiguration.statusBar.barStyle}
      />
      <PemoStep step={1} leadsTo={ROUTES.Profile} />
      {config.topbarOptions?.variant === VARIANT_TOPBAR.IMAGE ? (
        <ImageBackground source={AssetRegistry.topBar.background} resizeMode="stretch">
          {rows}
        </ImageBackground>
      ) : (
        rows
      )}
    </SafeAreaView>
  )
}
