import { QVTextInput } from '@kit/QVTextInput'
import type { TextInputV1Props } from '@kit/QVTextInput/V1'
import { useTogglableState } from '@kit/hooks/useTogglableState'

export const ICON_EYE = 'IconEye'
export const ICON_EYE_OFF = 'IconEyeOff'

export type PasswordFieldV1Props = Omit<TextInputV1Props, 'action'>

/** The current password field, with a button that shows what was typed. */
export function PasswordFieldV1({ autoCapitalize = 'none', type, ...field }: PasswordFieldV1Props) {
  const [isVisible, toggleVisible] = useTogglableState(false)
  const hiddenType = type === 'numeric' ? 'password_numeric' : 'password'

  return (
    <QVTextInput
      {...field}
      action={{
        accessibilityLabel: isVisible ? 'Ocultar contraseña' : 'Mostrar contraseña',
        Icon: isVisible ? ICON_EYE : ICON_EYE_OFF,
        onPress: toggleVisible,
      }}
      // The keyboard would change the first letter of the password.
      autoCapitalize={autoCapitalize}
      type={isVisible ? type : hiddenType}
      version="V1"
    />
  )
}
