/*
 * Warns that the telephone number is not validated and offers one button, whose effect depends on
 * the user in the store. With a phone it requests a code and hands `onSuccess` to that action;
 * without one it calls `onAdd`. Whether the banner is shown at all is up to the parent.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel } from '@kit'

type Props = {
  onSuccess: () => void
  /** For customers without a number: there is none that a code could prove. */
  onAdd: () => void
}

/** Asks for the code that proves the customer's telephone number. */
export function PhoneValidationBanner({ onAdd, onSuccess }: Props) {
  const dispatch = useAppDispatch()
  // Only the first phone counts. No user, no list and an empty list all end in undefined.
  const phoneId = useAppSelector((state) => state.auth.currentUser?.phones?.[0]?.id)
  const loading = useAppSelector((state) => state.auth.sendPhoneVerificationCodeLoading)

  // Compares with undefined rather than testing for truth, so an id of 0 would still get its code.
  const sendCode = () => {
    if (phoneId === undefined) onAdd()
    else void dispatch(auth.sendPhoneVerificationCode(phoneId, { successCallback: onSuccess }))
  }

  return (
    <View style={[styles.banner, { backgroundColor: AppColors.semanticWarning01 }]}>
      <QVIcon colorTheme="warning" name="IconAlertTriangle" />
      <QVLabel style={styles.text} variant="small">
        {t('ContactData:validatePhoneBanner')}
      </QVLabel>
      <QVButton
        colorTheme="secondary"
        loading={Boolean(loading)}
        size="small"
        variant="outlined"
        onPress={sendCode}
      >
        {t('ContactData:validatePhone')}
      </QVButton>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 8 },
  text: { flex: 1 },
})
