/*
 * Shows the running total of the simulation, a card for each category and the chart below them.
 * Pressing a card leads to ApplianceLoad to add something, while the pencil leads to
 * CategoryEdition for what is already loaded. Both paths store the category in the simulator
 * context first, because those screens get no route params. Counts and usage come back through the
 * same context, so this screen keeps no state of its own.
 */
import { useNavigation } from '@react-navigation/native'
import { StyleSheet, View } from 'react-native'

import { asLabel, formatNumberNoDecimals } from '@app/components/formatting'
import { NoResults } from '@app/components/NoResults'
import { AppTheme } from '@app/components/theme'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { ConsumptionCategory } from '@app/services/smartConsumptionService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as smartConsumptionActions } from '@app/store/smartConsumption/actions'
import { QVButton, QVLabel, QVLoading, SeparatorBar } from '@kit'

import { CategoryCard } from './CategoryCard'
import { SimulationChart } from './SimulationChart'
import { useSimulatorContext } from './SimulatorContext'

/** Tells what the month comes to so far, as the chart stands below all categories. */
function ApplianceCounter({ count, usage }: { count: number; usage: number }) {
  // The count is of selected appliances, while the usage is the total for the month in kWh, shown
  // without decimals.
  const { backgroundColor } = AppTheme.consumptionSimulator.applianceSelection.applianceCounter
  return (
    <View style={styles.counter}>
      <QVLabel variant="subtitle1">{t('ConsumptionSimulator:appliances')}</QVLabel>
      <View style={[styles.badge, { backgroundColor }]}>
        <QVLabel colorTheme="light" weight="bold">
          {String(count)}
        </QVLabel>
      </View>
      <QVLabel style={styles.total} variant="subtitle1" weight="semibold">
        {`${asLabel(formatNumberNoDecimals(usage))} kWh`}
      </QVLabel>
    </View>
  )
}

/** Where appliances are added to the reference consumption or taken from it, by kind. */
export function ApplianceSelection() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const { categories, selectCategory, selectedAppliancesCount, totalUsage } = useSimulatorContext()
  // Either request still running keeps the whole content behind the loading state. Combining the
  // flags inside the selector yields one boolean, so this subscription causes a render only when
  // the combined value changes.
  const isLoading = useAppSelector(
    ({ smartConsumption }) => smartConsumption.categoriesLoading || smartConsumption.consumptionLevelsLoading,
  )

  // Opens the form for a new load. selectedAppliance is not cleared here: CategoryEdition does
  // that whenever it gains focus, also on the way back from an edit. Without that, ApplianceLoad
  // would open with the old load and replace it instead of adding one.
  const load = (category: ConsumptionCategory) => {
    selectCategory(category)
    navigation.navigate(ROUTES.ApplianceLoad)
  }
  // Reached only from the pencil, which is drawn when the category has at least one selection.
  // CategoryEdition goes back by itself when it has none, so opening it for an empty category
  // would close it again.
  const edit = (category: ConsumptionCategory) => {
    selectCategory(category)
    navigation.navigate(ROUTES.CategoryEdition)
  }

  // An empty category list gives way to NoResults, whose refresh asks for the categories again but
  // not for the consumption levels. The chart stays below in both cases.
  return (
    <QVLoading loading={isLoading} style={styles.loading}>
      <View style={styles.content}>
        <ApplianceCounter count={selectedAppliancesCount} usage={totalUsage} />
        <SeparatorBar />
        {categories.length ? (
          categories.map((category) => (
            <CategoryCard
              key={category.name}
              action={
                category.selections?.length ? (
                  <QVButton
                    colorTheme="primary"
                    accessibilityLabel={`${t('ConsumptionSimulator:edit')} ${category.title}`}
                    Icon="IconPencil"
                    onPress={() => edit(category)}
                  />
                ) : null
              }
              category={category}
              onPress={() => load(category)}
            />
          ))
        ) : (
          <NoResults
            style={styles.nothing}
            onRefresh={() => void dispatch(smartConsumptionActions.getAppliancesCategories())}
          />
        )}
        <SimulationChart />
      </View>
    </QVLoading>
  )
}

/**
 * The badge radius is half its height, 28 / 2 = 14. With minWidth also 28, a short count sits in a
 * circle, and a longer one stretches it into a pill. Change these three numbers together.
 */
const styles = StyleSheet.create({
  loading: { minHeight: 120 },
  content: { gap: 12 },
  nothing: { backgroundColor: 'transparent' },
  counter: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  total: { flex: 1, textAlign: 'right' },
  badge: {
    minWidth: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 14,
  },
})
