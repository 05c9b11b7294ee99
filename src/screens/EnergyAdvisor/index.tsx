/*
 * Loads the places of a home from the store's backend action and draws them as a two-column grid
 * of cards. The read is dispatched when the screen mounts, and the result comes back through the
 * energyAdvisor state, which decides between loading, no results and the grid. Pressing a card
 * opens its tips, with the id and name of the place as route parameters.
 */
import { useCallback, useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { EnergyIcon } from '@app/components/EnergyIcon'
import { LoadingWrapper } from '@app/components/LoadableWrapper'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as energyActions } from '@app/store/energyAdvisor/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel, Surface, Touchable } from '@kit'

/** The places of a home that there is advice for. */
export function EnergyAdvisor({ navigation }: ScreenProps<'EnergyAdvisor'>) {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const {
    energyPlaces,
    energyPlacesError: error,
    energyPlacesLoading,
  } = useAppSelector((state) => state.energyAdvisor)

  // Stays the same function as long as dispatch does, so the effect below runs once on mount. The
  // retry after an error uses it too.
  const read = useCallback(() => void dispatch(energyActions.getEnergyPlaces()), [dispatch])
  useEffect(read, [read])

  // An empty list counts as having no results, just like an error. An error brings its own message
  // and a way to retry; an empty list brings neither, as asking again is offered just for
  // failures.
  return (
    <LoadingWrapper loading={energyPlacesLoading}>
      <NoResultsWrapper
        error={error || energyPlaces.length === 0}
        message={error ?? undefined}
        onRefresh={error ? read : undefined}
      >
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
          showsVerticalScrollIndicator={false}
        >
          <QVLabel variant="title3" weight="bold">
            {t('EnergyAdvisor:title')}
          </QVLabel>
          <View style={styles.places}>
            {energyPlaces.map(({ icon_url, id, name }) => (
              <Surface key={id} style={styles.place}>
                <Touchable
                  style={styles.card}
                  onPress={() => navigation.navigate(ROUTES.EnergyTips, { id, name })}
                >
                  <EnergyIcon address={icon_url} />
                  <QVLabel style={styles.name} weight="bold">
                    {name}
                  </QVLabel>
                </Touchable>
              </Surface>
            ))}
          </View>
        </ScrollView>
      </NoResultsWrapper>
    </LoadingWrapper>
  )
}

/**
 * Two cards of 48% fill 96% of a row and leave 4% between them; a third wraps to the next row.
 */
const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 24 },
  // Between the sides, an odd last card keeps to the left column.
  places: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16 },
  place: { width: '48%', borderRadius: 20 },
  card: { alignItems: 'center', gap: 12, padding: 20 },
  name: { textAlign: 'center' },
})
