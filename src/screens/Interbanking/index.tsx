/** The interbanking voucher of the current account: the one that waits to be paid, or a new one. */
import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { reduxForm, submit } from 'redux-form'

import { Card } from '@app/components/Card'
import { CustomModalAlternative } from '@app/components/CustomModalAlternative'
import { openSite } from '@app/components/externalLink'
import { NumberWithSuperIndex } from '@app/components/formatting'
import { TextField } from '@app/components/forms/fields'
import { MyVoucher } from '@app/components/payments/interbanking/MyVoucher'
import { PAYER_CUIT_FIELD, payerCuitRules } from '@app/components/payments/interbanking/voucher'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { QVButton, QVLabel, QVLoading } from '@kit'

/**
 * Ties the form to the button outside it: reduxForm registers under this name and submit addresses
 * the same one, so the two must not differ.
 */
const INTERBANKING_VOUCHER = 'interbankingVoucher'

/**
 * The key is computed from the constant, while create reads the value as payerCuit, so the
 * constant has to hold that very name.
 */
type Values = { [PAYER_CUIT_FIELD]?: string }

/**
 * Wrapped once at module level. Doing so during a render would make a new component type each
 * time, which would remount the field and lose its focus.
 */
const VoucherForm = reduxForm<Values>({ form: INTERBANKING_VOUCHER })(() => (
  <TextField
    name={PAYER_CUIT_FIELD}
    title={t('Interbanking:payerCuit').toUpperCase()}
    type="numeric"
    {...payerCuitRules}
  />
))

/**
 * Asks for the payer's number and requests a voucher for the balance held in the store. The amount
 * and its type aren't entered here; they are read from the same store entry that later holds the
 * vouchers.
 */
function NewVoucher() {
  const dispatch = useAppDispatch()
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  const voucher = useAppSelector((state) => state.payment.interbankingVoucher)
  const { showCreateVoucherButton } = UtilityConfiguration.interbanking

  // Called by redux-form with the field values once validation has passed. An untouched field has
  // no key in them, hence the empty default, and without a voucher in the store the amount is 0
  // and the type empty.
  const create = ({ payerCuit = '' }: Values) => {
    const { balance_amount: amount = 0, balance_type: type = '' } = voucher ?? {}
    void dispatch(paymentActions.createInterbankingVoucher(clientNumber ?? '', type, amount, payerCuit))
  }

  return (
    <Card title={t('Interbanking:newVoucherTitle')} style={styles.card}>
      <View style={styles.form}>
        <QVLabel>{t('Interbanking:newVoucherSubtitle')}</QVLabel>
        <VoucherForm onSubmit={create} />
        <View style={styles.balance}>
          <QVLabel colorTheme="information" weight="bold">
            {t('Interbanking:selectedBalance').trim()}
          </QVLabel>
          <NumberWithSuperIndex colorTheme="information" variant="title3" weight="bold">
            {voucher?.balance_amount}
          </NumberWithSuperIndex>
        </View>
        {showCreateVoucherButton && (
          <QVButton
            colorTheme="primary"
            size="large"
            onPress={() => {
              Keyboard.dismiss()
              // Submits from outside the form: redux-form finds it by name, validates it and calls
              // create only when the value passes. An invalid value shows its error in the field
              // instead.
              dispatch(submit(INTERBANKING_VOUCHER))
            }}
          >
            {t('Interbanking:newVEP')}
          </QVButton>
        )}
      </View>
    </Card>
  )
}

/** Says that the voucher is made, and that it is still to be paid. */
function CreatedVoucher() {
  // Whether the dialog is open is kept in the store and not in this component, so each way out
  // must dispatch the action that hides it.
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const isVisible = useAppSelector((state) => state.payment.interbankingModal)
  const address = useAppSelector((state) => state.payment.interbankingVoucher?.interbanking_url)

  // Hides the dialog before leaving, as the flag in the store outlives this screen. Closing ends
  // at the dashboard, so the customer doesn't return to the form for a voucher that is already
  // made.
  const close = () => {
    dispatch(paymentActions.hideInterbankingModal())
    goToDashboardWithCleanStack(navigation)
  }
  // Starts opening the site and closes without waiting for it, so the app is back at the dashboard
  // whether or not the site opens.
  const pay = () => {
    void dispatch(openSite(address))
    close()
  }
  return (
    <CustomModalAlternative
      visible={isVisible}
      title={t('Interbanking:createdVoucherModalTitle')}
      description={t('Interbanking:createdVoucherModalBody')}
      acceptButton={
        UtilityConfiguration.interbanking.includeGoToInterbanking
          ? { text: t('Interbanking:goToInterbanking'), onPress: pay }
          : undefined
      }
      cancelButton={{ text: t('App:close').toUpperCase(), onPress: close }}
      onRequestClose={close}
    />
  )
}

/**
 * Chooses between the two states of the voucher by what the store holds: once it has a voucher,
 * MyVoucher takes the place of the form. CreatedVoucher is rendered beside them, not within
 * either, so it can appear over both and survives the switch from one to the other.
 */
export function Interbanking() {
  const dispatch = useAppDispatch()
  // Runs once on arrival, since dispatch keeps its identity; it must not run again later, or it
  // would hide the dialog of a voucher made on this visit.
  useEffect(() => {
    // A voucher that was still being made when this screen was left has been told of elsewhere.
    dispatch(paymentActions.hideInterbankingModal())
  }, [dispatch])
  const loading = useAppSelector((state) => state.payment.interbankingVoucherLoading)
  // Gives a boolean, so this selector causes a render only when the answer flips. A missing entry
  // or list counts as 0 and shows the form; a list of 1 or more shows the voucher.
  const hasVoucher = useAppSelector(
    (state) => (state.payment.interbankingVoucher?.electronic_payment_vouchers?.length ?? 0) > 0,
  )
  return (
    <QVLoading loading={loading} style={styles.loading}>
      <ScrollView bounces={false} contentContainerStyle={styles.screen} keyboardShouldPersistTaps="handled">
        {hasVoucher ? <MyVoucher /> : <NewVoucher />}
      </ScrollView>
      <CreatedVoucher />
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  screen: { padding: 16 },
  card: { marginHorizontal: 0 },
  form: { gap: 16, marginTop: 12 },
  balance: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
