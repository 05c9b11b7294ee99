import { useNavigation } from '@react-navigation/native'
import { QVActionCard } from '@kit'

import type { HelpCardConfig } from '@app/config/types'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { navigationRef } from '@app/navigation/navigationRef'
import { findRoute, ROUTES } from '@app/navigation/routes'
import { userConfigStorage } from '@app/services/storage'
import { useAppSelector } from '@app/store/hooks'

/** Screens that start their guided tour for whoever hasn't finished it. */
const TOURS: Partial<Record<string, (value: string, userId?: number) => Promise<void>>> = {
  [ROUTES.Dashboard]: userConfigStorage.setWalkthrough,
  [ROUTES.SmartBill]: userConfigStorage.setSmartBillWalkthrough,
}

/** Leads to a feature, and shows its guided tour again when the card is about that. */
export function HelpCard({ title, description, destination, icon, onBoarding }: HelpCardConfig) {
  const navigation = useNavigation()
  const userId = useAppSelector((state) => state.auth.currentUser?.id)

  const handlePress = async () => {
    if (onBoarding) {
      // Where the tour can't be started again, the card still leads to its feature.
      await TOURS[destination]?.('false', userId).catch(() => undefined)
    }
    if (destination === ROUTES.Dashboard) {
      goToDashboardWithCleanStack(navigation, {
        name: ROUTES.Dashboard,
        params: { forceNotShowAccountList: true },
      })
      return
    }
    const route = findRoute(destination)
    if (route) navigationRef.navigate(route)
  }

  return (
    <QVActionCard
      title={title}
      titleProps={{ variant: 'subtitle1', weight: 'medium' }}
      description={description}
      descriptionProps={{ variant: 'small', colorTheme: 'gray' }}
      mainAction={handlePress}
      adornment={{
        position: 'left',
        alignment: 'center',
        type: 'icon',
        props: { name: icon, colorTheme: 'neutral', area: true },
      }}
      headerActions={[{ id: 'open', isPrimary: true, Icon: 'IconChevronRight', colorTheme: 'secondary' }]}
    />
  )
}
