/*
 * Draws the drawer's header with the signed-in user and, below it, the entries from
 * `getDrawerOptions`. Whether it is open lives in the store; this component reads that flag and
 * dispatches `drawerToggled(false)` after a press or on the back button. Nothing is drawn until
 * the first opening, and from then on the content stays mounted. Presses pass through
 * `wrapOnPress` before the drawer is closed.
 */
import { useEffect, useState } from 'react'
import { Image, ImageBackground, ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { Icon, IconBadge, QVLabel, Touchable, verticalScale, WINDOW_HEIGHT } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { notificationsCountSelector } from '@app/navigation/TopBar/NotificationBell'
import { actionCreators as drawerActions } from '@app/store/drawer/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { onBackPress } from '@platform/backButton'

import { type DrawerOption, getCustomImageSize, getDrawerOptions } from './options'

const ICON_SIZE = 24

type Props = {
  /** Lets one action through for each time the drawer opens. */
  wrapOnPress: (action?: () => void) => () => void
}

/** What the side drawer shows: who is signed in, and the ways to the app's main areas. */
export function DrawerMenu({ wrapOnPress }: Props) {
  const dispatch = useAppDispatch()
  const user = useAppSelector((state) => state.auth.currentUser)
  const notificationsCount = useAppSelector(notificationsCountSelector)
  const open = useAppSelector((state) => state.drawer.present)
  // Starts from the current flag, so a drawer that is open on the first render is drawn right
  // away. It is never set back to false.
  const [wasOpen, setWasOpen] = useState(open)
  // `||` and not `??`, so an empty username also falls through to the first name. With neither,
  // the greeting is left out and the address stands alone.
  const userName = user?.username || user?.first_name

  // The back button is taken over only while the drawer is open. The effect returns what
  // `onBackPress` returns, which React calls as the cleanup when `open` changes or the menu
  // unmounts; a listener left behind would keep answering for a closed drawer.
  useEffect(() => {
    if (!open) return
    return onBackPress(() => {
      dispatch(drawerActions.drawerToggled(false))
      return true
    })
  }, [dispatch, open])

  // The drawer is always there, beside the screen; its pictures and entries only once somebody wants them.
  if (open && !wasOpen) setWasOpen(true)
  // Must stay below all the hooks, since React needs the same hooks on each render. Setting the
  // state during render, as above, makes React render again at once, and the condition on
  // `wasOpen` keeps that from looping.
  if (!wasOpen) return null

  // Wraps while rendering and runs on the press: `wrapOnPress` is called here once per entry and
  // render, and the returned function is what the touchable gets.
  const pressAndClose = (action?: () => void) => {
    const guarded = wrapOnPress(action)
    return () => {
      // The action goes first and the closing second. The closing isn't guarded, so it is
      // dispatched even on a press whose action isn't let through.
      guarded()
      dispatch(drawerActions.drawerToggled(false))
    }
  }

  // Being mounted while closed, the content is hidden from assistive technology by `aria-hidden`.
  // In the list, `onPress` and `notificationsCount` come after the spread so that the wrapped
  // press replaces the entry's bare one. Labels serve as keys and therefore have to differ from
  // each other.
  return (
    <View aria-hidden={!open} style={[styles.menu, { backgroundColor: AppColors.white }]}>
      <Touchable onPress={pressAndClose(() => navigationRef.navigate(ROUTES.Profile))} style={styles.header}>
        <ImageBackground
          resizeMode="cover"
          source={require('@app/assets/Drawer/DrawerMenu/kalvex_background_img.png')}
          style={styles.background}
          imageStyle={styles.picture}
        >
          <SafeAreaView edges={['top']} style={styles.headerContent}>
            <Image source={require('@app/assets/Drawer/DrawerMenu/kalvex_icon.png')} style={styles.brand} />
            <View style={styles.userRow}>
              <View style={styles.userTexts}>
                {userName ? (
                  <QVLabel
                    variant="subtitle1"
                    weight="medium"
                    colorTheme="light"
                    shade="01"
                    numberOfLines={1}
                  >
                    {t('Drawer:hello', { last_name: userName }).trim()}
                  </QVLabel>
                ) : null}
                <QVLabel variant="small" colorTheme="light" shade="01" numberOfLines={1}>
                  {user?.email}
                </QVLabel>
              </View>
              <Icon name="keyboard-arrow-right" color={AppColors.white} size={ICON_SIZE} />
            </View>
          </SafeAreaView>
        </ImageBackground>
      </Touchable>
      <ScrollView bounces={false} style={styles.options}>
        {getDrawerOptions(dispatch).map((option) => (
          <DrawerMenuOption
            key={option.label}
            {...option}
            notificationsCount={option.withBadge ? notificationsCount : 0}
            onPress={pressAndClose(option.onPress)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The count is required here: entries without `withBadge` get 0, which hides the badge.
 */
type OptionProps = DrawerOption & { notificationsCount: number }

function DrawerMenuOption({
  label,
  materialIcon,
  image,
  imageHeight,
  imageWidth,
  displaySeparator,
  notificationsCount,
  onPress,
}: OptionProps) {
  // A Material icon wins if an entry has both kinds. With neither, the 48-wide icon column stays
  // empty and the label still lines up with the others.
  return (
    <Touchable
      onPress={onPress}
      style={[styles.option, displaySeparator && { borderBottomWidth: 1, borderBottomColor: AppColors.gray }]}
    >
      <View style={styles.icon}>
        {materialIcon ? (
          <IconBadge
            mainElement={<Icon name={materialIcon} color={AppColors.gray} size={ICON_SIZE} />}
            visible={notificationsCount > 0}
            badgeLabel={String(notificationsCount)}
          />
        ) : (
          image && (
            <Image resizeMode="contain" source={image} style={getCustomImageSize(imageHeight, imageWidth)} />
          )
        )}
      </View>
      <QVLabel weight="bold">{label}</QVLabel>
    </Touchable>
  )
}

/**
 * The header takes a sixth of the window but at least 132: a height of 720 would give 120, so 132
 * applies, while 840 gives 140. The two limits meet at 792.
 */
const styles = StyleSheet.create({
  menu: { flex: 1 },
  header: { height: WINDOW_HEIGHT / 6, minHeight: 132 },
  background: { flex: 1, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  headerContent: { flex: 1, justifyContent: 'space-between', padding: 16 },
  brand: { alignSelf: 'flex-end', width: verticalScale(25), height: verticalScale(25) },
  userRow: { flexDirection: 'row', alignItems: 'center' },
  userTexts: { flex: 1 },
  options: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingHorizontal: 16 },
  icon: { width: 48, alignItems: 'flex-start' },
})
