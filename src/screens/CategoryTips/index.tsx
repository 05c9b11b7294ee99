/*
 * Lists the appliances that came in the route params, each with a button that opens its tips. It
 * keeps no state and loads nothing: the name and tips of the pressed row travel on as the params
 * of the next screen.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { SelectedAppliance } from '@app/services/smartConsumptionService'
import { QVButton, QVLabel, Surface } from '@kit'

declare module '@app/navigation/params' {
  // Merges with the interface declared in the params module, which is what lets
  // `ScreenProps<'CategoryTips'>` know the params. It exists for the type checker alone.
  interface RouteParams {
    /** The title stands in the header. */
    CategoryTips: { title: string; selections: SelectedAppliance[] }
  }
}

/** The appliances of a simulation that are of one kind, and which of them there is advice for. */
export function CategoryTips({ navigation, route }: ScreenProps<'CategoryTips'>) {
  // The inset is added to a fixed 24: an inset of 34 gives 58, and without one 24 remains. It
  // overrides the bottom part of the general padding of 16.
  const { bottom } = useSafeAreaInsets()
  // The `id` in the map is the row's index, so two appliances of the same name don't clash as
  // keys. Missing and empty tips both disable the button.
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      {route.params.selections.map(({ appliance: { name, tips }, id }) => (
        <Surface key={id} elevation={4} style={styles.row}>
          <QVLabel style={styles.name} variant="subtitle1" weight="bold">
            {name}
          </QVLabel>
          <QVButton
            accessibilityLabel={`${t('ConsumptionSimulator:tip')}: ${name}`}
            colorTheme="accent"
            disabled={!tips?.length}
            Icon="IconBulb"
            iconPlacement="right"
            variant="semitransparent"
            onPress={() => navigation.navigate(ROUTES.ApplianceTips, { title: name, tips: tips ?? [] })}
          >
            {t('ConsumptionSimulator:tip')}
          </QVButton>
        </Surface>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 16,
    borderRadius: 10,
  },
  name: { flex: 1 },
})
