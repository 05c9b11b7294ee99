/*
 * Draws the eye button of a password field without any state: the icon shows the present state,
 * the label names what a press will do, and the owner does the switching.
 */
import { View } from 'react-native'

import { QVButton } from '../QVButton'
import { INPUT_ICON_MARGIN } from './constants'

type Props = { onShowPassword: () => void; passwordVisible: boolean }

export function ShowPassword({ onShowPassword, passwordVisible }: Props) {
  return (
    <View style={{ flexDirection: 'row', alignItems: 'flex-end', marginLeft: INPUT_ICON_MARGIN }}>
      <QVButton
        Icon={passwordVisible ? 'IconEye' : 'IconEyeOff'}
        accessibilityLabel={passwordVisible ? 'Ocultar contraseña' : 'Mostrar contraseña'}
        variant="text"
        onPress={onShowPassword}
      />
    </View>
  )
}
