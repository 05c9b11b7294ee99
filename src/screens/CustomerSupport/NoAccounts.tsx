import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { NoAccountsLayout } from '@app/screens/Dashboard/cards/NoAccountsLayout'

/** The way to the first account, as on the dashboard, which gives its cards their margins. */
export const NoAccounts = () => (
  <View style={{ flex: 1, paddingHorizontal: 16, backgroundColor: AppColors.white }}>
    <NoAccountsLayout />
  </View>
)
