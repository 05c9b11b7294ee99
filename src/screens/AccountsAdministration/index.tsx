/*
 * Lays out the group of administration buttons on a plain padded background. The buttons are built
 * from this screen's `navigation` by the profile's administration module, which also supplies the
 * corner radius, so a change to the options belongs there.
 */
import { StyleSheet, View } from 'react-native'

import { ActionButtonGroup } from '@app/components/ActionButtonGroup'
import { AppColors } from '@app/components/theme/colors'
import type { ScreenProps } from '@app/navigation/params'
import { TEST_IDS } from '@app/navigation/testIds'
import { ACTIONS_BUTTONS, COMMON_RADIUS } from '@app/screens/Profile/administration'

/** What the customer can do with several accounts at once. */
export const AccountsAdministration = ({ navigation }: ScreenProps<'AccountsAdministration'>) => (
  <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
    <ActionButtonGroup
      actions={ACTIONS_BUTTONS(navigation)}
      dataTestId={TEST_IDS.AccountsAdministration.option}
      style={styles.group}
    />
  </View>
)

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 20 },
  group: { borderRadius: COMMON_RADIUS },
})
