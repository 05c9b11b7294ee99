/*
 * Lists the chart and then a folding card for each category, all read from the simulator context.
 * Categories without loads are listed too, as cards that can't be opened. Nothing can be changed
 * here, since the items get no edit or delete handlers.
 */
import { StyleSheet, View } from 'react-native'

import { Surface } from '@kit'

import { FoldingCategoryCard } from './CategoryCard'
import { SimulationChart } from './SimulationChart'
import { useSimulatorContext } from './SimulatorContext'

/** Everything that was loaded, for a last look before the result. */
export function CategoryCheck() {
  const { categories } = useSimulatorContext()
  return (
    <View style={styles.content}>
      <Surface elevation={2} style={styles.chart}>
        <SimulationChart />
      </Surface>
      {categories.map((category) => (
        <FoldingCategoryCard key={category.id} category={category} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  chart: { padding: 16, borderRadius: 10 },
})
