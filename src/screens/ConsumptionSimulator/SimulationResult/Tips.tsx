/*
 * Lists only the categories that hold loads, and a press opens CategoryTips for the one chosen.
 * With nothing loaded the list is empty, without a message.
 */
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { QVIcon } from '@kit'

import { CategoryCard } from '../CategoryCard'
import { useSimulatorContext } from '../SimulatorContext'

/** The kinds of appliances in the simulation, each leading to the advice about them. */
export function Tips() {
  const navigation = useNavigation<AppNavigation>()
  const { bottom } = useSafeAreaInsets()
  const { categories } = useSimulatorContext()
  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      showsVerticalScrollIndicator={false}
    >
      {categories.map((category) => {
        // The title and the selections travel as route params, so selectedCategory in the context
        // is neither needed nor changed on this path. This differs from ApplianceSelection, which
        // sets the category before it navigates.
        const { id, selections, title } = category
        return selections?.length ? (
          <CategoryCard
            key={id}
            category={category}
            mark={<QVIcon colorTheme="accent" name="IconChevronRight" />}
            withoutConsumption
            onPress={() => navigation.navigate(ROUTES.CategoryTips, { title, selections })}
          />
        ) : null
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 16 } })
