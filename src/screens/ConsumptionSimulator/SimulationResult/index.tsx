/*
 * Shows the outcome of a finished simulation in top tabs and asks for a survey when the customer
 * leaves. The categories come from the simulator context, so these screens only work inside its
 * provider. Estimation has a tab in every case, while Tips gets one only if a chosen appliance has
 * tips. The tab bar is drawn by hand from the navigator's state, and it looks up each text by
 * route name.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs'
import { useEffect, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { CONSUMPTION_SIMULATOR_FINISHED_FLOW } from '@app/config/constants'
import { t } from '@app/i18n'
import { analyticsEvents, eventMultitracking, GOOGLE_ANALYTICS } from '@app/services/analytics'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { handleLabel } from '@common/collections'
import { QVLabel } from '@kit'

import { useSimulatorContext } from '../SimulatorContext'
import { Estimation } from './Estimation'
import { hasTipsInSelectedCategories } from './result'
import { Tips } from './Tips'

type Tabs = { Estimation: undefined; Tips: undefined }

const Tab = createMaterialTopTabNavigator<Tabs>()

/**
 * Keyed by the route names below, because the tab bar looks titles up by `name`. The type accepts
 * any string, so the compiler won't notice a tab that has no title here.
 */
const TITLES: Record<string, string> = {
  Estimation: t('ConsumptionSimulator:estimation'),
  Tips: t('ConsumptionSimulator:tips'),
}

function TabBar({ state, navigation }: MaterialTopTabBarProps) {
  return (
    <View accessibilityRole="tablist" style={[styles.tabs, { backgroundColor: AppColors.white }]}>
      {state.routes.map(({ key, name }, index) => {
        // `state.index` is the position of the open tab in `state.routes`, so exactly one tab is
        // drawn as selected.
        const isFocused = index === state.index
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isFocused}
            style={styles.tab}
            onPress={() => navigation.navigate(name)}
          >
            <QVLabel colorTheme={isFocused ? 'accent' : 'gray'} weight="semibold">
              {TITLES[name]}
            </QVLabel>
            <View style={[styles.bar, isFocused && { backgroundColor: AppColors.actionAccent04 }]} />
          </Pressable>
        )
      })}
    </View>
  )
}

/** What the simulation has come to, and how to use less with the appliances in it. */
export function SimulationResult() {
  const dispatch = useAppDispatch()
  const { categories } = useSimulatorContext()
  const currentId = useAppSelector((state) => state.account.currentAccount?.id)
  /** The account that was simulated. */
  const [accountId] = useState(currentId)

  // Both dependencies keep their value while the screen is mounted, so the event is sent on
  // arrival and the cleanup runs on leaving. The account id is held in state from the first
  // render: if the current account changes meanwhile, the survey still belongs to the simulated
  // one.
  useEffect(() => {
    void eventMultitracking(analyticsEvents.CONSUMPTION_SIMULATOR, {
      [GOOGLE_ANALYTICS]: { label: handleLabel(analyticsEvents.CONSUMPTION_SIMULATOR, true) },
    })
    return () => {
      const surveyData = { name: CONSUMPTION_SIMULATOR_FINISHED_FLOW }
      void dispatch(surveyActions.showSurvey({ surveyData, accountId }))
    }
  }, [accountId, dispatch])

  return (
    <Tab.Navigator
      screenOptions={{ sceneStyle: { backgroundColor: AppColors.background.appBackgroundColor } }}
      tabBar={(props) => <TabBar {...props} />}
    >
      <Tab.Screen component={Estimation} name="Estimation" />
      {hasTipsInSelectedCategories(categories) ? <Tab.Screen component={Tips} name="Tips" /> : null}
    </Tab.Navigator>
  )
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'space-between', paddingTop: 12 },
  bar: { alignSelf: 'stretch', height: 4 },
})
