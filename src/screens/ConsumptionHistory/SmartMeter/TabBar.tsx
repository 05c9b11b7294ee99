/*
 * Draws the row of tabs from the navigator's state, and below it the rounded top edge of the
 * content. It keeps no state of its own: a press navigates by route name, and the new index comes
 * back through the props. The label is translated by the lowercase route name, so "Period" needs
 * the key `ConsumptionHistory:period`, and a new tab needs its own.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { Pressable, StyleSheet, View } from 'react-native'

import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { translate } from '@app/i18n'
import { QVLabel } from '@kit'

/** The tabs of the smart meter's history, under which the content begins as a rounded sheet. */
export function TabBar({ state, navigation }: MaterialTopTabBarProps) {
  const { backgroundColor, label } = AppTheme.smartConsumption.tabBar
  return (
    <View style={{ backgroundColor }}>
      <View accessibilityRole="tablist" style={styles.row}>
        {state.routes.map(({ key, name }, index) => {
          // The inactive tabs keep a transparent indicator, so its 4 points of height stay
          // reserved and nothing shifts when the tab changes.
          const isActive = index === state.index
          return (
            <Pressable
              key={key}
              accessibilityRole="tab"
              aria-selected={isActive}
              style={styles.tab}
              onPress={() => navigation.navigate(name)}
            >
              <QVLabel
                colorTheme={label.colorTheme}
                variant="subtitle2"
                weight={isActive ? 'bold' : 'regular'}
              >
                {translate(`ConsumptionHistory:${name.toLowerCase()}`)}
              </QVLabel>
              <View
                style={[
                  styles.indicator,
                  { backgroundColor: isActive ? AppColors.actionAccent03 : AppColors.transparent },
                ]}
              />
            </Pressable>
          )
        })}
      </View>
      <View style={[styles.sheet, { backgroundColor: AppColors.white }]} />
    </View>
  )
}

/**
 * The sheet is as high as its corner radius, 16. The bar's background shows behind its corners,
 * and the white below them runs on into the white scenes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'space-between', paddingTop: 10 },
  indicator: {
    alignSelf: 'stretch',
    height: 4,
    marginHorizontal: 28,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
  },
  sheet: { height: 16, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
})
