/*
 * Lists the drawer's entries as plain data, with label, picture and action, for the menu to draw.
 * Actions either navigate through the shared `navigationRef` or dispatch to the store, which is
 * why the list is built by a function that takes `dispatch`. Tab entries adapt to the tabs that
 * the home screen has, and the payment plan is left out in production.
 */
import type { ImageSourcePropType } from 'react-native'
import { horizontalScale, verticalScale } from '@kit'

import { IS_PROD } from '@app/config/environment'
import { t } from '@app/i18n'
import { isHomeTab } from '@app/navigation/homeTabs'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES, type RouteName } from '@app/navigation/routes'
import type { AppDispatch } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as drawerActions } from '@app/store/drawer/actions'

export type DrawerOption = {
  label: string
  /** A Material icon; an entry has this or a picture. */
  materialIcon?: string
  image?: ImageSourcePropType
  /**
   * Unscaled, like the width; `getCustomImageSize` fits both to the screen.
   */
  imageHeight?: number
  imageWidth?: number
  onPress?: () => void
  displaySeparator?: boolean
  /** Carries the number of unread notifications. */
  withBadge?: boolean
}

/**
 * Used for both sides, so a picture without sizes gets a square box.
 */
const DEFAULT_IMAGE_SIZE = verticalScale(25)

/**
 * Height and width are scaled along their own axes and fall back separately. An entry with only
 * `imageWidth: 25` gets `horizontalScale(25)` by `verticalScale(25)`, which need not be square. A
 * size of 0 counts as not given.
 */
export const getCustomImageSize = (imageHeight?: number, imageWidth?: number) => ({
  height: imageHeight ? verticalScale(imageHeight) : DEFAULT_IMAGE_SIZE,
  width: imageWidth ? horizontalScale(imageWidth) : DEFAULT_IMAGE_SIZE,
})

/**
 * Returns a function, so building the list navigates nowhere. `goToTab` below, in contrast, asks
 * `isHomeTab` while the list is being built; the press then follows the choice already made. For
 * accounts without a tab of their own, that choice is the dashboard inside the home screen.
 */
const goTo = (name: RouteName, params?: object) => () => navigationRef.navigate({ name, params })
/** Where the home screen has no such tab, the entry leads to what takes its place. */
const goToTab = (screen: RouteName, instead: () => void = goTo(screen)) =>
  isHomeTab(screen) ? goTo(ROUTES.Home, { screen }) : instead

/** The menu's entries, the same for every customer. */
export const getDrawerOptions = (dispatch: AppDispatch): DrawerOption[] => [
  {
    label: t('Drawer:accounts'),
    image: require('@app/assets/TabBar/accounts-unselected.png'),
    imageHeight: 20,
    imageWidth: 20,
    onPress: goToTab(ROUTES.Accounts, goTo(ROUTES.Home, { screen: ROUTES.Dashboard })),
  },
  {
    label: t('Drawer:addAccount'),
    materialIcon: 'add',
    // Opens a dialog through the store instead of navigating, so the current screen stays
    // underneath.
    onPress: () => dispatch(accountActions.openAccountAssociationDialog()),
  },
  {
    label: t('Drawer:billsAndPayments'),
    materialIcon: 'attach-money',
    onPress: goTo(ROUTES.BillsAndPayments),
  },
  ...(IS_PROD
    ? []
    : [
        {
          label: t('Drawer:paymentPlan'),
          image: require('@app/assets/Drawer/DrawerMenu/payment_plan_icon.png'),
          onPress: goTo(ROUTES.PaymentPlan, { useAccountSelector: false }),
        },
      ]),
  {
    label: t('Drawer:procedures'),
    image: require('@app/assets/TabBar/procedures-unselected.png'),
    onPress: goToTab(ROUTES.ProceduresTab),
  },
  {
    label: t('Drawer:technicalSupport'),
    image: require('@app/assets/TabBar/technicalService-unselected.png'),
    imageWidth: 25,
    onPress: goToTab(ROUTES.TechnicalService),
  },
  { label: t('Drawer:newNis'), materialIcon: 'add-box', onPress: goTo(ROUTES.CustomNewNisForm) },
  {
    label: t('Drawer:notifications'),
    materialIcon: 'notifications',
    displaySeparator: true,
    withBadge: true,
    onPress: goTo(ROUTES.Notifications),
  },
  {
    label: t('Drawer:about'),
    materialIcon: 'list',
    // The about entry also works through the store: it switches a modal's visibility on and leaves
    // the route alone.
    onPress: () => dispatch(drawerActions.toggleVisibilityModal(true)),
  },
]
