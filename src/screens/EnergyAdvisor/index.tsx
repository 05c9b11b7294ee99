import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { EnergyIcon } from '@app/components/EnergyIcon'
import { LoadingWrapper } from '@app/components/LoadableWrapper'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { EnergyPlace } from '@app/services/energyAdvisorService'
import { actionCreators as energyActions } from '@app/store/energyAdvisor/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel, Surface, Touchable } from '@kit'

/** The page of tips is in front by the time that they can fail. */
const tipsScreen = {
  goBack: () => navigationRef.goBack(),
  isFocused: () => navigationRef.getCurrentRoute()?.name === ROUTES.EnergyTips,
}

/** The places of a home that there is advice for. */
export function EnergyAdvisor({ navigation }: ScreenProps<'EnergyAdvisor'>) {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { energyPlaces, energyPlacesLoading } = useAppSelector((state) => state.energyAdvisor)

  useEffect(() => {
    void dispatch(energyActions.getEnergyPlaces(navigation))
  }, [dispatch, navigation])

  const openTips = ({ id, name }: EnergyPlace) => {
    void dispatch(energyActions.getEnergyTips(id, tipsScreen))
    navigation.navigate(ROUTES.EnergyTips, { name })
  }

  return (
    <LoadingWrapper loading={energyPlacesLoading}>
      <NoResultsWrapper error={energyPlaces.length === 0}>
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
          showsVerticalScrollIndicator={false}
        >
          <QVLabel variant="title3" weight="bold">
            {t('EnergyAdvisor:title')}
          </QVLabel>
          <View style={styles.places}>
            {energyPlaces.map((place) => (
              <Surface key={place.id} style={styles.place}>
                <Touchable style={styles.card} onPress={() => openTips(place)}>
                  <EnergyIcon address={place.icon_url} />
                  <QVLabel style={styles.name} weight="bold">
                    {place.name}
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

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 24 },
  // Between the sides, an odd last card keeps to the left column.
  places: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 16 },
  place: { width: '48%', borderRadius: 20 },
  card: { alignItems: 'center', gap: 12, padding: 20 },
  name: { textAlign: 'center' },
})
