import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { AppNavigation, AppParamList } from '@app/navigation/params'
import { isCollectiveAccount } from '@app/store/account/accounts'
import { useAppSelector } from '@app/store/hooks'

import { BilledHistory } from './BilledHistory'
import { ACCUMULATED_VALUE, getInitialServicePoint, ServicePointSelector } from './ServicePointSelector'

const withAccumulated = UtilityConfiguration.collectiveAccounts.parameters.accumulatedConsumption.enabled

/** The consumption of the current account by the concepts that the tenant configures. */
export function ConceptHistory() {
  const { params } = useRoute<RouteProp<AppParamList, 'ConsumptionHistory'>>()
  const navigation = useNavigation<AppNavigation>()
  const account = useAppSelector((state) => state.account.currentAccount)

  const isCollective = isCollectiveAccount(account)
  const [choice, setChoice] = useState<{ value: string; accountId?: number }>()
  const servicePoint =
    choice && choice.accountId === account?.id
      ? choice.value
      : getInitialServicePoint(account, withAccumulated)
  // Other screens show the same periods as those of the whole account.
  useEffect(() => navigation.addListener('blur', () => setChoice(undefined)), [navigation])

  return (
    <View style={[styles.screen, { backgroundColor: AppColors.white }]}>
      {isCollective ? (
        <View style={styles.selector}>
          <ServicePointSelector
            account={account}
            servicePointSelected={servicePoint}
            withAccumulatedOption={withAccumulated}
            onChangeCallback={(value) => setChoice({ value, accountId: account?.id })}
          />
        </View>
      ) : null}
      <BilledHistory
        initialTab={params?.initialTab ?? params?.params?.initialTab}
        servicePoint={isCollective && servicePoint !== ACCUMULATED_VALUE ? servicePoint : null}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: 16 },
  selector: { paddingHorizontal: 16, paddingBottom: 12 },
})
