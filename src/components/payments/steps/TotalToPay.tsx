/*
 * Shows the total as a large number, except that a total of exactly 0 becomes a dash unless the
 * tenant's show_zero_balance is on. With that setting on, 0 is printed like any other number.
 */
import { StyleSheet } from 'react-native'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVLabel, Surface } from '@kit'

/** What is about to be paid, on top of the steps that lead there. */
export const TotalToPay = ({ total }: { total: number }) => (
  <Surface elevation={2} style={[styles.card, { backgroundColor: AppColors.white }]}>
    <QVLabel weight="medium">{t('debtSelection:totalToPay')}</QVLabel>
    {total === 0 && !UtilityConfiguration.base.parameters.general.show_zero_balance ? (
      <QVLabel variant="title2">-</QVLabel>
    ) : (
      <NumberWithSuperIndex variant="title2" weight="bold" dataTestId="totalToPay">
        {total}
      </NumberWithSuperIndex>
    )}
  </Surface>
)

/**
 * The label and the figure are pushed to opposite ends of the card.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
    borderRadius: 12,
  },
})
