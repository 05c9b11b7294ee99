import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useCallback, useEffect, useState } from 'react'
import { View } from 'react-native'

import { withinBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { homeScreens } from '@app/navigation/homeScreens'
import { filterTabs, homeTabsConfig, initialTab } from '@app/navigation/homeTabs'
import { shouldValidateSecondaryDocument } from '@app/navigation/postSignIn'
import { ROUTES } from '@app/navigation/routes'
import { TabBar } from '@app/navigation/TabBar'
import { useFocusedRouteName } from '@app/navigation/useFocusedRouteName'
import { Shortcuts } from '@app/screens/Shortcuts'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as newsActions } from '@app/store/news/actions'

import { WelcomeWalkthrough } from './WelcomeWalkthrough'

const Tab = createBottomTabNavigator()
const tabs = filterTabs(homeTabsConfig.tabs)
const hasShortcuts = tabs.some(({ name }) => name === ROUTES.Shortcuts)

/** The list that this session has seen: a return to the home screen, after a payment say, must not open it again. */
let shownNews = ''
/** Who was asked to validate a second document. That may end on a home screen made anew, which must know it too. */
let askedUser: number | undefined

/** Opens the news once: after the welcome, and after a user who has to validate a second document was asked to. */
function useNewsOnArrival(isWelcoming: boolean) {
  const dispatch = useAppDispatch()
  const { accessToken, currentUser } = useAppSelector((state) => state.auth)
  const newsToShow = useAppSelector((state) => state.news.newsToShow)
  const newsVisible = useAppSelector((state) => state.news.newsVisible)
  const isValidating = useFocusedRouteName() === ROUTES.SecondaryDocumentValidationWorkflow

  useEffect(() => {
    if (isValidating) askedUser = currentUser?.id
    // The same news come in a new list each time that a session's data are loaded again.
    const news = [accessToken, ...newsToShow.map(({ id }) => id)].join()
    if (isWelcoming || isValidating || newsToShow.length === 0 || shownNews === news || newsVisible) return
    if (currentUser && shouldValidateSecondaryDocument(currentUser) && askedUser !== currentUser.id) return
    shownNews = news
    dispatch(newsActions.showNews())
  }, [accessToken, dispatch, currentUser, isValidating, isWelcoming, newsToShow, newsVisible])
}

/** The signed-in user's first screen: the tabs. */
export function Home() {
  const [shortcutsVisible, setShortcutsVisible] = useState(false)
  const [isWelcoming, setIsWelcoming] = useState(UtilityConfiguration.dashboard.parameters.includeWalkthrough)
  const endWelcome = useCallback(() => setIsWelcoming(false), [])
  useNewsOnArrival(isWelcoming)

  const welcome = isWelcoming ? <WelcomeWalkthrough onDone={endWelcome} /> : null

  if (tabs.length === 0) return <View style={{ flex: 1 }}>{welcome}</View>

  return (
    <>
      <Tab.Navigator
        initialRouteName={initialTab}
        backBehavior="none"
        screenLayout={withinBoundary}
        screenOptions={{ headerShown: false }}
        tabBar={(props) => (
          <TabBar
            {...props}
            shortcutsVisible={shortcutsVisible}
            onOpenShortcuts={() => setShortcutsVisible(true)}
          />
        )}
      >
        {tabs.map(({ id, name }) => (
          <Tab.Screen key={id} name={name} getComponent={homeScreens[name]} />
        ))}
      </Tab.Navigator>
      {welcome}
      {hasShortcuts && <Shortcuts visible={shortcutsVisible} onClose={() => setShortcutsVisible(false)} />}
    </>
  )
}
