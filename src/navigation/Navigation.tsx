import { NavigationContainer } from '@react-navigation/native'
import { useCallback, useEffect, useRef, useState } from 'react'
import { Dimensions, useWindowDimensions } from 'react-native'
import { Drawer } from 'react-native-drawer-layout'

import { AboutModal } from '@app/components/AboutModal'
import { DrawerMenu } from '@app/components/DrawerMenu'
import { EdgeToEdgeProvider, getTopColor } from '@app/components/EdgeToEdgeProvider'
import { findMatchingRoute } from '@app/components/links/routes'
import { actionCreators as drawerActions } from '@app/store/drawer/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as surveyActions } from '@app/store/survey/actions'

import { navigationRef } from './navigationRef'
import { type RouteHistory, withRoute } from './routeHistory'
import { ROUTES } from './routes'
import { Screens } from './screens'

/** The share of the window that stays uncovered while the drawer is open. */
const UNCOVERED = Dimensions.get('window').height >= 850 ? 0.3 : 0.15

/** The navigation container, and what follows the user's way through it. */
function AppNavigator() {
  const dispatch = useAppDispatch()
  const surveyEvents = useAppSelector((state) => state.utility.surveyEvents)
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const [currentRouteName, setCurrentRouteName] = useState<string>()
  const history = useRef<RouteHistory>({})

  const offerSurvey = ({ current, previous, earlier }: RouteHistory) => {
    const key = current && findMatchingRoute(current)
    const destination = surveyEvents?.destinations?.find((entry) => entry.destination === key)
    // Coming back from the survey to the screen that offered it must not offer it again.
    const isReturning = current === earlier && previous === ROUTES.Survey
    if (!key || !destination || isReturning) return
    void dispatch(
      surveyActions.showSurvey({ accountId, surveyData: { name: key }, useDefaultRedirect: false }),
    )
  }

  const followRoute = () => {
    const next = withRoute(history.current, navigationRef.getCurrentRoute()?.name)
    if (next === history.current) return
    history.current = next
    setCurrentRouteName(next.current)
    offerSurvey(next)
  }

  return (
    <EdgeToEdgeProvider topColor={getTopColor({ currentRouteName })}>
      <NavigationContainer
        // In a browser the page keeps the app's name: not every screen has a title.
        documentTitle={{ enabled: false }}
        ref={navigationRef.container}
        onReady={followRoute}
        onStateChange={followRoute}
      >
        <Screens />
      </NavigationContainer>
    </EdgeToEdgeProvider>
  )
}

/** Loaded when it is first asked for: a start without a session has no use for it. */
function AssociationDialog() {
  const isAsked = useAppSelector((state) => state.account.associationPending)
  if (!isAsked) return null
  const { AccountAssociationDialog } =
    require('../components/accounts/AssociationDialog') as typeof import('../components/accounts/AssociationDialog')
  return <AccountAssociationDialog />
}

/** The side drawer around everything that the signed-in shell shows. Only the store opens it, never a swipe. */
export function DrawerContainer() {
  const { width } = useWindowDimensions()
  const dispatch = useAppDispatch()
  const open = useAppSelector((state) => state.drawer.present)
  const aboutModalVisible = useAppSelector((state) => state.drawer.aboutModalVisible)
  const isHandlingPress = useRef(false)

  const toggle = useCallback((present: boolean) => dispatch(drawerActions.drawerToggled(present)), [dispatch])

  useEffect(() => {
    if (open) isHandlingPress.current = false
  }, [open])

  useEffect(() => () => void toggle(false), [toggle])

  /** One menu action per opening: the second of two quick taps does nothing. */
  const wrapOnPress = (action?: () => void) => () => {
    if (isHandlingPress.current) return
    isHandlingPress.current = true
    action?.()
  }

  return (
    <>
      <Drawer
        open={open}
        onOpen={() => toggle(true)}
        onClose={() => toggle(false)}
        drawerType="front"
        swipeEnabled={false}
        drawerStyle={{ width: width * (1 - UNCOVERED) }}
        renderDrawerContent={() => <DrawerMenu wrapOnPress={wrapOnPress} />}
      >
        <AppNavigator />
      </Drawer>
      <AboutModal
        visible={aboutModalVisible}
        onCloseSuccessModal={() => dispatch(drawerActions.toggleVisibilityModal(false))}
      />
      <AssociationDialog />
    </>
  )
}
