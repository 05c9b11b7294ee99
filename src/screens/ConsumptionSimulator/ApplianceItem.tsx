/*
 * Draws one load of the simulation as a row: its name, a chip for added or taken away, the facts
 * of its use and the resulting consumption. It calculates nothing, but formats the figures the
 * load brings along. Editing and deleting are left to the parent through two optional callbacks,
 * each of which brings its own button.
 */
import { StyleSheet, View } from 'react-native'

import { asLabel, formatNumber, formatNumberNoDecimals } from '@app/components/formatting'
import { AppTheme } from '@app/components/theme'
import { t } from '@app/i18n'
import type { SelectedAppliance } from '@app/services/smartConsumptionService'
import { QVButton, QVLabel } from '@kit'

/**
 * The two callbacks are independent, so a row can offer just one of the buttons.
 */
type Props = {
  appliance: SelectedAppliance
  /** Without them, the row only tells. */
  onEdit?: () => void
  /**
   * Called without arguments; the parent has to bind the load it stands for.
   */
  onDelete?: () => void
}

/**
 * A load without the flag counts as a subtraction, in text as well as in colour.
 */
function TypeChip({ isAddition = false }: { isAddition?: boolean }) {
  // The background comes from the tenant's theme, whereas the colour of the text is fixed by the
  // kind of load.
  const { addition, subtraction } = AppTheme.consumptionSimulator.categoryEdition.loadType
  const { backgroundColor } = isAddition ? addition : subtraction
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      <QVLabel colorTheme={isAddition ? 'success' : 'error'} variant="small" weight="semibold">
        {t(isAddition ? 'ConsumptionSimulator:addition' : 'ConsumptionSimulator:subtraction')}
      </QVLabel>
    </View>
  )
}

/** An appliance of the simulation: how it is used, and what it adds or takes away. */
export function ApplianceItem({ appliance: load, onEdit, onDelete }: Props) {
  // The prop is renamed because the load has an appliance of its own inside: the outer one tells
  // how it is used, the inner one what it is.
  const { appliance, applianceAmount, applianceEfficiency, applianceUsage, isAddition, usage } = load
  // The efficiency chosen for the load goes before the appliance's general kWh, which steps in
  // only when none is set: with 1.2 chosen and 1.5 in general, the row says 1.2. The finished
  // sentences double as list keys, and their differing labels keep them apart even when the
  // figures are equal.
  const facts = [
    `${t('ConsumptionSimulator:amount')}: ${applianceAmount}`,
    `${t('ConsumptionSimulator:applianceConsumption')}: ${asLabel(formatNumber(applianceEfficiency ?? appliance.kWh))} kWh`,
    `${t('ConsumptionSimulator:dailyUsage')}: ${asLabel(formatNumber(applianceUsage))} hrs`,
  ]
  // The buttons show only an icon, so each gets a spoken label that includes the appliance's name;
  // in a list of rows they would otherwise sound the same.
  return (
    <View style={styles.item}>
      <View style={styles.row}>
        <QVLabel style={styles.name} weight="semibold">
          {appliance.name}
        </QVLabel>
        <TypeChip isAddition={isAddition} />
      </View>
      <View>
        {facts.map((fact) => (
          <QVLabel key={fact} colorTheme="gray" variant="small">
            {fact}
          </QVLabel>
        ))}
      </View>
      <View style={styles.row}>
        <View style={styles.name}>
          <QVLabel colorTheme="gray" variant="small">
            {t('ConsumptionSimulator:consumption')}
          </QVLabel>
          <QVLabel weight="semibold">{`${asLabel(formatNumberNoDecimals(usage))} kWh`}</QVLabel>
        </View>
        {onEdit ? (
          <QVButton
            accessibilityLabel={`${t('ConsumptionSimulator:edit')} ${appliance.name}`}
            Icon="IconPencil"
            variant="text"
            onPress={onEdit}
          />
        ) : null}
        {onDelete ? (
          <QVButton
            accessibilityLabel={`${t('ConsumptionSimulator:delete')} ${appliance.name}`}
            colorTheme="error"
            Icon="IconTrash"
            variant="text"
            onPress={onDelete}
          />
        ) : null}
      </View>
    </View>
  )
}

/**
 * The name style takes up the free width and is used in both rows, which pushes the chip and the
 * buttons to the far end.
 */
const styles = StyleSheet.create({
  item: { gap: 8, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flex: 1 },
  chip: { paddingHorizontal: 8, paddingVertical: 2, borderRadius: 12 },
})
