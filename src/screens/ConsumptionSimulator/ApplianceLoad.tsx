/*
 * Renders the form that puts one appliance load into the selected category or rewrites one already
 * there. The add or subtract choice comes first, and ApplianceInfo appears only once it is made.
 * Its submitted values go through toLoad, and the result reaches the simulator context through
 * changeLoads. Whether the screen edits or adds depends on selectedAppliance at the first render,
 * so callers must set that and the category before navigating here.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { TextTooltip } from '@app/components/TextTooltip'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVIcon, QVLabel } from '@kit'

import { ApplianceInfo } from './ApplianceInfo'
import { addLoad, type ApplianceValues, editLoad, toLoad } from './simulation'
import { useSimulatorContext } from './SimulatorContext'

const TOOLTIP_ICON_SIZE = 24

/**
 * The two labels also serve as React keys in the list below, so their translations must differ
 * from each other.
 */
const CHOICES = [
  { isAddition: true, label: t('ConsumptionSimulator:addOne') },
  { isAddition: false, label: t('ConsumptionSimulator:subtractOne') },
]

type ChoiceProps = { label: string; isSelected: boolean; onPress: () => void }

function Choice({ label, isSelected, onPress }: ChoiceProps) {
  const { selectedBackgroundColor, selectedBorderColor, unselectedBorderColor } =
    AppTheme.consumptionSimulator.applianceLoad.load
  // The selected look falls back to a general accent colour for its background, while both looks
  // take their border from the theme.
  const look = isSelected
    ? {
        // Not every palette has the faint tone.
        backgroundColor: selectedBackgroundColor ?? AppColors.actionAccent01,
        borderColor: selectedBorderColor,
      }
    : { borderColor: unselectedBorderColor }
  return (
    <Pressable
      accessibilityRole="radio"
      aria-checked={isSelected}
      style={[styles.choice, look]}
      onPress={onPress}
    >
      <QVLabel colorTheme={isSelected ? 'accent' : 'neutral'} weight="semibold">
        {label}
      </QVLabel>
    </Pressable>
  )
}

/** Adds appliances of a category to the simulation, one after the other, or changes one that it holds. */
export function ApplianceLoad() {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { changeLoads, selectedAppliance, selectedCategory } = useSimulatorContext()
  // The load that the screen was opened for, also while the screen is closing.
  const [edited] = useState(selectedAppliance)
  // Three states matter here: undefined means nothing is chosen yet, true adds and false
  // subtracts. A new load starts at undefined, which keeps the form hidden. An edited load starts
  // with its own choice, and one whose isAddition is missing counts as subtracted, because
  // Boolean(undefined) is false.
  const [isAddition, setIsAddition] = useState<boolean | undefined>(edited && Boolean(edited.isAddition))

  // ApplianceInfo calls this with its values. Nothing is stored and no message is shown when the
  // choice, a usable load or the category is missing.
  const submit = (values: ApplianceValues) => {
    // The comparison with undefined is deliberate: a plain truth test would also reject false, and
    // subtracting would never work.
    const load = isAddition === undefined ? undefined : toLoad(values, isAddition)
    if (!load || !selectedCategory) return
    if (edited) {
      // The change is passed as a function of the loads held, so it works on the list that
      // changeLoads supplies and not on one captured at render. The id of the edited load tells
      // editLoad which entry to replace.
      changeLoads(selectedCategory.name, (held) => editLoad(held, edited.id, load))
      dispatch(snackbar.display(t('ConsumptionSimulator:applianceEdited')))
      navigation.goBack()
      return
    }
    // After an addition the screen stays open for the next one. Resetting the choice to undefined
    // unmounts ApplianceInfo, so the next load starts with a newly mounted form.
    changeLoads(selectedCategory.name, (held) => addLoad(held, load))
    dispatch(snackbar.display(t('ConsumptionSimulator:applianceAdded')))
    setIsAddition(undefined)
  }

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: AppColors.white }}
    >
      <QVLabel variant="title3" weight="semibold">
        {selectedCategory?.title}
      </QVLabel>
      <View style={styles.question}>
        <QVLabel style={styles.fill}>{t('ConsumptionSimulator:addOrSubtractOne')}</QVLabel>
        <TextTooltip
          accessibilityLabel={t('ConsumptionSimulator:loadHelp')}
          text={t('ConsumptionSimulator:loadTooltip')}
        >
          <QVIcon
            color={AppTheme.consumptionSimulator.applianceLoad.tooltipColor}
            name="IconHelp"
            size={TOOLTIP_ICON_SIZE}
          />
        </TextTooltip>
      </View>
      <View accessibilityRole="radiogroup" style={styles.choices}>
        {CHOICES.map(({ isAddition: adds, label }) => (
          <Choice
            key={label}
            isSelected={isAddition === adds}
            label={label}
            onPress={() => setIsAddition(adds)}
          />
        ))}
      </View>
      {isAddition === undefined ? null : (
        <ApplianceInfo
          appliances={selectedCategory?.appliances ?? []}
          initialValues={edited}
          onSubmit={submit}
        />
      )}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingTop: 24 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  choices: { flexDirection: 'row', gap: 12 },
  choice: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
  },
})
