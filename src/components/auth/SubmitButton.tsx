import { Keyboard } from 'react-native'
import { hasSubmitFailed, isInvalid, submit } from 'redux-form'

import { QVButton } from '@kit'

import { useAppDispatch, useAppSelector } from '@app/store/hooks'

type Props = { form: string; label: string; disabled?: boolean; dataTestId?: string }

/** Sends a form. Pressed too early it shows what is missing, and then waits for that. */
export function SubmitButton({ form, label, disabled = false, dataTestId }: Props) {
  const waits = useAppSelector((state) => hasSubmitFailed(form)(state) && isInvalid(form)(state))
  const dispatch = useAppDispatch()

  const press = () => {
    Keyboard.dismiss()
    dispatch(submit(form))
  }

  return (
    <QVButton
      colorTheme="primary"
      dataTestId={dataTestId}
      disabled={disabled || waits}
      onPress={press}
      size="large"
    >
      {label}
    </QVButton>
  )
}
