/*
 * Renders a title and one icon button per option, joined into a single bar. The choice isn't kept
 * here: a press reports the option's id through onPress, and the highlight moves once the parent
 * passes a new selected.
 */
import { StyleSheet, View } from 'react-native'
import { QVButton, QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'

import type { SectionProps } from './types'

const SIZE = 40
const RADIUS = 8

/** Chooses between the table and the chart of the bill's concepts. */
export function DetailToggle({ options, selected, onPress }: SectionProps) {
  // The group is announced as radio buttons, with aria-checked on the chosen one. As the buttons
  // show icons, the label is given as accessibility text.
  return (
    <View style={styles.row}>
      <QVLabel dataTestId={TEST_IDS.billDetails.title} variant="subtitle1" weight="medium">
        {t('BillDetails:concepts')}
      </QVLabel>
      <View accessibilityRole="radiogroup" style={styles.buttons}>
        {options.map(({ id, icon, label }, index) => {
          // If no option has the selected id, no button is highlighted.
          const isSelected = id === selected
          return (
            <QVButton
              key={id}
              accessibilityLabel={label}
              aria-checked={isSelected}
              dataTestId={`${TEST_IDS.billDetails.detailToggle}${id}`}
              Icon={icon}
              style={{
                root: [
                  styles.button,
                  index === 0 && styles.first,
                  index === options.length - 1 && styles.last,
                  !isSelected && { backgroundColor: AppColors.light03 },
                ],
              }}
              variant={isSelected ? 'filled' : 'text'}
              onPress={() => onPress(id)}
            />
          )
        })}
      </View>
    </View>
  )
}

/**
 * Buttons start with square corners, and the ends of the bar round their outer ones: with two
 * options, the first is rounded on the left and the last on the right. A single option is both
 * first and last, so it is rounded all round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row' },
  button: { width: SIZE, height: SIZE, borderRadius: 0 },
  first: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
})
