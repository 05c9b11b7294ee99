import { Keyboard } from 'react-native'
import { hasSubmitFailed, isInvalid, submit } from 'redux-form'

import { QVButton } from '@kit'

import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

type Props = {
  form: string
  label: string
  disabled?: boolean
  loading?: boolean
  /** Every press marks what is missing; else the button waits for it after the first one. */
  alwaysEnabled?: boolean
  dataTestId?: string
}

/** Sends a form. */
export function SubmitButton({
  form,
  label,
  disabled = false,
  loading = false,
  alwaysEnabled = false,
  dataTestId,
}: Props) {
  const isRefused = useAppSelector((state) => hasSubmitFailed(form)(state) && isInvalid(form)(state))
  const dispatch = useAppDispatch()

  const press = () => {
    Keyboard.dismiss()
    // What was wrong with the last attempt says nothing about this one.
    dispatch(snackbar.hide())
    dispatch(submit(form))
  }

  return (
    <QVButton
      colorTheme="primary"
      dataTestId={dataTestId}
      disabled={disabled || (isRefused && !alwaysEnabled)}
      loading={loading}
      onPress={press}
      size="large"
    >
      {label}
    </QVButton>
  )
}
