import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel, useTheme } from '@kit'

const ICON_SIZE = 20

type Props = {
  /** The account that the screen acts on; without an address of its own the current account's shows. */
  accountInContext?: { address?: string | null }
  /** Over the top bar's colour, or in a plain header. */
  form?: 'header' | 'topbar'
}

/** Names the supply that a form or workflow acts on. */
export function AddressBadge({ accountInContext, form = 'header' }: Props) {
  const theme = useTheme()
  const currentAddress = useAppSelector((state) => state.account.currentAccount?.address)
  const onTopbar = form === 'topbar'
  const colorTheme = onTopbar ? (theme.addressBadge?.labelProps?.colorTheme ?? 'light') : 'dark'

  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        gap: 8,
        paddingHorizontal: 12,
        paddingVertical: 8,
        marginTop: onTopbar ? 4 : 0,
        borderRadius: onTopbar ? 4 : 12,
        backgroundColor: onTopbar ? AppColors.actionAccent05 : AppColors.addressBadge.backgroundColor,
      }}
    >
      <QVIcon name="IconMapPin" size={ICON_SIZE} colorTheme={onTopbar ? 'light' : 'dark'} />
      <QVLabel
        colorTheme={colorTheme}
        weight={onTopbar ? 'bold' : 'medium'}
        numberOfLines={1}
        style={onTopbar ? { flexShrink: 1 } : { flex: 1 }}
      >
        {accountInContext?.address || currentAddress || ''}
      </QVLabel>
    </View>
  )
}
