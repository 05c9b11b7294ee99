/*
 * Draws a raised bar whose one button first dispatches `trackNewAddress` and then calls `onPress`,
 * so where the customer goes next is left to the view that shows the bar.
 */
import { StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { t } from '@app/i18n'
import { trackNewAddress } from '@app/store/address/actions'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton, Surface } from '@kit'

/** The way to a new address, below a list of them. */
export function AddAddressBar({ onPress }: { onPress: () => void }) {
  const dispatch = useAppDispatch()
  // Added to the usual padding: an inset of 34 leaves 50 below the button.
  const { bottom } = useSafeAreaInsets()
  const add = () => {
    dispatch(trackNewAddress())
    onPress()
  }

  return (
    <Surface elevation={2} position="top" style={[styles.bar, { paddingBottom: bottom + 16 }]}>
      <QVButton Icon="IconPlus" iconPlacement="right" size="large" variant="semitransparent" onPress={add}>
        {t('AddressList:addAddress')}
      </QVButton>
    </Surface>
  )
}

const styles = StyleSheet.create({ bar: { padding: 16 } })
