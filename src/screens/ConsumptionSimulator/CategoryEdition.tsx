/*
 * Lists the loads of the selected category with a search field, and lets each be edited or
 * deleted. Deletions go through changeLoads in the simulator context, and the shorter list comes
 * back as selectedCategory.selections. Edits are handed to ApplianceLoad by way of
 * selectedAppliance, which is cleared again when this screen regains focus. The screen closes
 * itself once the category holds nothing.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { NoResults } from '@app/components/NoResults'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { SelectedAppliance } from '@app/services/smartConsumptionService'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVSearchField, SeparatorBar } from '@kit'

import { ApplianceItem } from './ApplianceItem'
import { deleteLoad, filterAppliances } from './simulation'
import { useSimulatorContext } from './SimulatorContext'

/**
 * A single shared array stands in for missing selections, so it isn't created anew on each render.
 * It must not be mutated.
 */
const NO_LOADS: SelectedAppliance[] = []

/** The appliances that were loaded into a category, to change them or take them out. */
export function CategoryEdition() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { changeLoads, selectedCategory, setSelectedAppliance } = useSimulatorContext()
  const [text, setText] = useState('')
  const selections = selectedCategory?.selections ?? NO_LOADS
  // Counts the loads before the search is applied. Were the filtered list counted, a search
  // without matches would close the screen and typing would change the number in the title.
  const count = selections.length
  const shown = filterAppliances(selections, text)

  // The layout effect sets the title before the screen is painted, and again whenever the count
  // changes, so a deletion shows in the header at once.
  useLayoutEffect(
    () => navigation.setOptions({ title: `${count} ${t('App:CategoryEdition')}` }),
    [count, navigation],
  )
  // Deleting the last load takes the count from 1 to 0 and leads back. The same happens when the
  // screen opens with no category or an empty one.
  useEffect(() => {
    if (count === 0) navigation.goBack()
  }, [count, navigation])
  // Whoever comes back from an edit may load something new next.
  useFocusEffect(useCallback(() => setSelectedAppliance(undefined), [setSelectedAppliance]))

  // The load must be in the context before ApplianceLoad mounts, because that screen reads it only
  // at its first render. In the other order it could open as if for a new load.
  const edit = (load: SelectedAppliance) => {
    setSelectedAppliance(load)
    navigation.navigate(ROUTES.ApplianceLoad)
  }
  // Removes by id, so a load is found whatever its position in the filtered list. The snackbar is
  // shown only when there is a category to change.
  const remove = ({ id }: SelectedAppliance) => {
    if (!selectedCategory) return
    changeLoads(selectedCategory.name, (held) => deleteLoad(held, id))
    dispatch(snackbar.display(t('ConsumptionSimulator:applianceDeleted')))
  }

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: AppColors.white }}
    >
      <QVSearchField
        placeholder={t('ConsumptionSimulator:searchAppliance')}
        value={text}
        variant="gray"
        onChange={setText}
      />
      {shown.map((load, index) => (
        <View key={load.id}>
          {index > 0 ? <SeparatorBar /> : null}
          <ApplianceItem appliance={load} onDelete={() => remove(load)} onEdit={() => edit(load)} />
        </View>
      ))}
      {shown.length === 0 && count > 0 ? <NoResults style={styles.nothing} /> : null}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { padding: 16, paddingTop: 24 },
  nothing: { backgroundColor: 'transparent' },
})
