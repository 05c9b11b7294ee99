/*
 * Lets a customer replace the current password. The button inside the form dispatches a submit by
 * form name, redux-form calls `change` with the values, and `change` either shows an error in the
 * snackbar or dispatches the request. The loading flag comes from the store.
 */
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { reduxForm, submit } from 'redux-form'

import { QVButton } from '@kit'

import { KnownPasswordField } from '@app/components/auth/fields'
import { FormLoading } from '@app/components/auth/FormLoading'
import { Card, DEFAULT_CARD_MARGIN } from '@app/components/Card'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

/**
 * Registers the form and also addresses the submit, so both must use the same name.
 */
const PASSWORD_FORM = 'changePasswordForm'

/**
 * The first field in the layout is given no name, so the key `password` rests on the default of
 * `KnownPasswordField`.
 */
type Values = { password: string; new_password: string; repeat_new_password: string }

const Form = reduxForm<Values>({ form: PASSWORD_FORM })(function ChangePasswordLayout() {
  const dispatch = useAppDispatch()
  // The layout doesn't know `change`: the dispatched submit makes redux-form call the `onSubmit`
  // that was given to `Form`.
  const press = () => {
    Keyboard.dismiss()
    dispatch(submit(PASSWORD_FORM))
  }
  return (
    <Card title={t('ChangePassword:title')}>
      <View style={styles.fields}>
        <KnownPasswordField title={t('ChangePassword:password')} />
        <KnownPasswordField name="new_password" title={t('ChangePassword:newPassword')} />
        <KnownPasswordField name="repeat_new_password" title={t('ChangePassword:repeatNewPassword')} />
        <QVButton colorTheme="negative" onPress={press} size="large" variant="shadow">
          {t('ChangePassword:change')}
        </QVButton>
      </View>
    </Card>
  )
})

/** A signed-in customer's new password. */
export function ChangePassword() {
  const loading = useAppSelector((state) => Boolean(state.auth.changePasswordLoading))
  const dispatch = useAppDispatch()

  // The first failed check wins, so one message appears at a time. With "one" as current, "one" as
  // new and "two" repeated, the customer reads that the password is the current one, not that the
  // two differ.
  const change = ({ password, new_password: next, repeat_new_password: confirmation }: Values) => {
    if (password === next) dispatch(snackbar.displayError(t('ChangePassword:passwordIsCurrent')))
    else if (next !== confirmation) dispatch(snackbar.displayError(t('ChangePassword:passwordError')))
    else void dispatch(auth.changePassword(password, next, confirmation))
  }

  // With `handled`, a tap on the button works while the keyboard is open; by default the first tap
  // would just close the keyboard.
  return (
    <QVErrorBoundary>
      <FormLoading loading={loading}>
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <Form onSubmit={change} />
        </ScrollView>
      </FormLoading>
    </QVErrorBoundary>
  )
}

/**
 * `flexGrow` stretches short content to the full height, so the background covers the screen, and
 * still lets longer content scroll.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingTop: DEFAULT_CARD_MARGIN,
    backgroundColor: AppColors.background.appBackgroundColor,
  },
  fields: { gap: 20, paddingTop: 16 },
})
