/*
 * Shows which account is current, as a title with a chevron over a line of details, and leads to
 * the list of accounts when pressed. Everything comes from the store: a placeholder is drawn while
 * an account loads or is being changed, and nothing at all when there is none. The configuration
 * decides whether an alias may replace the address, and the route decides whether the social rate
 * badge is drawn under the labels.
 */
import { getFocusedRouteNameFromRoute, useNavigation, useRoute } from '@react-navigation/native'
import type { ComponentProps } from 'react'
import { useWindowDimensions, View } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { isCollectiveAccount } from '@app/store/account/accounts'
import { useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel, QVSkeletonLoader, Touchable } from '@kit'

import type { AppNavigation } from '../params'
import { ROUTES } from '../routes'
import { TEST_IDS } from '../testIds'
import { BadgeWithCheckIcon } from './BadgeWithCheckIcon'

/**
 * The children are left out because the selector supplies the text itself.
 */
type LabelProps = Omit<ComponentProps<typeof QVLabel>, 'children'>
type Props = { labelProps?: { title?: LabelProps; subtitle?: LabelProps } }

const SKELETON_ITEMS = [
  [[{ width: 180, height: 16 }], [{ width: 18, height: 18 }]],
  [[{ width: 120, height: 12 }]],
]

/** The current account; a press opens the list to choose another one. */
export function AccountSelector({ labelProps }: Props) {
  const { navigate } = useNavigation<AppNavigation>()
  const route = useRoute()
  const { width } = useWindowDimensions()
  const account = useAppSelector((state) => state.account.currentAccount)
  const loading = useAppSelector(
    (state) => state.account.loadingGetAccount || state.account.changeAccountAndViewLoading,
  )

  // Tested before the account, so that during a change the placeholder covers the details of the
  // account still in the store.
  if (loading) {
    return (
      <QVSkeletonLoader
        loading
        spacing={0}
        items={SKELETON_ITEMS}
        dataTestId={TEST_IDS.Dashboard.accountSelector.skeletonLoader.container}
      />
    )
  }
  if (!account) return null

  const { parameters } = UtilityConfiguration.accountSelector
  // An empty or missing alias falls through to the address even when aliases are enabled.
  const title = (parameters.aliasInsteadOfAddress.enabled && account.alias) || account.address
  // Falsy parts are removed before joining, so no separator is left dangling: an account that is
  // not collective shows its city alone, and one without a city either gives an empty string.
  const place = [
    account.city,
    isCollectiveAccount(account) &&
      t('AccountSelector:accountInfoServicePoints', {
        countServicePoints: account.service_points_external_ids?.length,
      }),
  ]
    .filter(Boolean)
    .join(' · ')
  // This is undefined as long as the nested navigator has no state yet, which the next line counts
  // as being on the dashboard.
  const focusedChild = getFocusedRouteNameFromRoute(route)
  const isOnDashboard = !focusedChild || focusedChild === ROUTES.Dashboard

  // The caller's label props are spread last and so win over the defaults; the chevron takes the
  // title's colour theme to match. In a window 360 wide the title is cut at about 241.
  return (
    <View style={{ flexShrink: 1 }}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`${t('App:AccountSelectionList')}: ${title} ${place}`}
        testID={TEST_IDS.accountSelector.arrowButton}
        onPress={() => navigate(ROUTES.AccountSelectionList)}
      >
        <View style={{ minHeight: 44, justifyContent: 'center' }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <QVLabel
              colorTheme="light"
              weight="medium"
              numberOfLines={1}
              style={{ maxWidth: width * 0.67 }}
              dataTestId={TEST_IDS.accountSelector.address}
              {...labelProps?.title}
            >
              {title}
            </QVLabel>
            <QVIcon name="IconChevronDown" size={20} colorTheme={labelProps?.title?.colorTheme ?? 'light'} />
          </View>
          <QVLabel
            variant="small"
            colorTheme="light"
            numberOfLines={1}
            dataTestId={TEST_IDS.accountSelector.city}
            {...labelProps?.subtitle}
          >
            {place}
          </QVLabel>
        </View>
      </Touchable>
      {account.is_social_rate && isOnDashboard && (
        <BadgeWithCheckIcon
          label={t('AccountConfiguration:socialRate')}
          Icon="IconCheck"
          iconColor="success"
          dataTestId={TEST_IDS.accountSelector.socialRateBadge}
        />
      )}
    </View>
  )
}
