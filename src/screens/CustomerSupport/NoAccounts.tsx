import { View } from 'react-native'

import { NoAccounts as NothingToWorkOn } from '@app/components/accounts/NoAccounts'
import { AppColors } from '@app/components/theme/colors'
import { NoAccountsLayout } from '@app/screens/Dashboard/cards/NoAccountsLayout'
import { useAppSelector } from '@app/store/hooks'

/** The way to the first account, as on the dashboard, which gives its cards their margins. */
export function NoAccounts() {
  const hasFailed = useAppSelector((state) => Boolean(state.account.getAccountsError))
  if (hasFailed) return <NothingToWorkOn />
  return (
    <View style={{ flex: 1, paddingHorizontal: 16, backgroundColor: AppColors.white }}>
      <NoAccountsLayout />
    </View>
  )
}
