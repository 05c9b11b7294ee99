/*
 * Hands a digital voucher over to another person. The form's values go into the screen's own state
 * and open a confirmation; only accepting that sends the transfer. While the request runs a loader
 * takes the place of the page, and the answer then picks the success or the failure page. A retry
 * sends the same recipient again without going back through the form.
 */
import { useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { submit } from 'redux-form'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { isRequired } from '@app/components/auth/rules'
import { CheckField, TextField } from '@app/components/forms/fields'
import { StepForm } from '@app/components/forms/StepForm'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { statusHeader } from '@app/components/StatusBanner'
import { DetailsTable } from '@app/components/vouchers/DetailsTable'
import { EmailTwice } from '@app/components/vouchers/EmailTwice'
import { Heading, Page } from '@app/components/vouchers/Page'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, mixpanelDynamicData } from '@app/services/analytics'
import type { OrderProduct } from '@app/services/orderService'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { type Recipient, voucherActions } from '@app/store/order/vouchers'
import { trackUserEvent } from '@app/store/userEvents'
import { normalizeName } from '@common/normalizers'
import { lettersAndSpaces } from '@common/validators'
import { QVBanner, QVButton, QVLabel, QVModal, QVStatusMessage } from '@kit'

/**
 * The form and the button that submits it are apart and meet only through this name.
 */
const TRANSFER_VOUCHER_FORM = 'TRANSFER_VOUCHER_FORM'

/**
 * Built once, outside the component, because redux-form registers a field anew whenever its
 * validate prop changes identity.
 */
const nameRules = [...isRequired, lettersAndSpaces(t('UserDataForm:wrongCharacters'))]

const Reminder = () => (
  <QVBanner
    colorTheme="primary"
    icon={{ colorTheme: 'accent', name: 'IconShare' }}
    size="small"
    text={t('DigitalVouchers:transferVoucherBanner')}
  />
)

/**
 * The button sits outside, in the page's actions, and submits by form name. Of the values only the
 * email and the first name are passed on; the ticked terms just have to satisfy their rule. The
 * form's state goes away when it unmounts, which happens as soon as the loader replaces the page.
 */
function TransferForm({ onSubmit }: { onSubmit: (recipient: Recipient) => void }) {
  const termsUrl = useAppSelector((state) => state.utility.configuration.terms_and_conditions_url)
  return (
    <StepForm
      destroyOnUnmount
      form={TRANSFER_VOUCHER_FORM}
      onSubmit={({ email, first_name }: Record<string, unknown>) =>
        onSubmit({ email: String(email), first_name: String(first_name) })
      }
    >
      <View style={styles.form}>
        <TextField
          autoCapitalize="words"
          name="first_name"
          normalize={normalizeName}
          required
          title={t('SignUp:name')}
          validate={nameRules}
        />
        <EmailTwice />
        <Reminder />
        <CheckField
          name="terms"
          required
          title={t('Forms:termsAndConditions', { termsUrl })}
          validate={isRequired}
          withMarkdown
        />
      </View>
    </StepForm>
  )
}

/** Only with this code can the other person add the voucher. */
function Sent({ onLeave, recipient }: { recipient: Recipient; onLeave: () => void }) {
  // The code and the products come from the store's answer to the transfer, while the name and
  // email shown are those that were typed.
  const transfer = useAppSelector((state) => state.order.transferPaymentMethod)
  // Without products the list falls back to an empty one, and the format row is left blank instead
  // of failing on map.
  const { products = [], transfer_code } = transfer as { products?: OrderProduct[]; transfer_code?: string }
  // Only the code can be copied, as it is what has to be passed on. Two products named A and B
  // show as "A, B" in the last row.
  const rows = [
    {
      id: 1,
      label: t('DigitalVouchers:transferVoucherSuccessCode'),
      value: transfer_code,
      withClipboard: true,
    },
    { id: 2, label: t('DigitalVouchers:transferVoucherSuccessName'), value: recipient.first_name },
    { id: 3, label: t('DigitalVouchers:transferVoucherSuccessEmail'), value: recipient.email },
    {
      id: 4,
      label: t('DigitalVouchers:transferVoucherSuccessFormat'),
      value: products.map(({ name }) => name).join(', '),
    },
  ]
  return (
    <Page>
      <QVStatusMessage
        colorTheme="success"
        icon="IconCheck"
        showBanner={false}
        title={t('DigitalVouchers:transferVoucherSuccessTitle')}
      />
      <DetailsTable rows={rows} title={t('DigitalVouchers:voucherDetailTable')} />
      <Reminder />
      <QVButton size="large" variant="text" onPress={onLeave}>
        {t('DigitalVouchers:transferVoucherGoBack')}
      </QVButton>
    </Page>
  )
}

/**
 * Retrying goes straight to the transfer, with neither the form nor the confirmation in between.
 */
const NotSent = ({ onLeave, onRetry }: { onRetry: () => void; onLeave: () => void }) => (
  <Page centered>
    <View style={styles.problem}>
      <Image
        resizeMode="contain"
        source={AssetRegistry.DigitalVouchers.transferVoucherError}
        style={styles.picture}
      />
      <QVLabel variant="title3" weight="medium">
        {t('DigitalVouchers:transferVoucherErrorTitle')}
      </QVLabel>
      <QVLabel colorTheme="gray">{t('DigitalVouchers:transferVoucherErrorSubtitle')}</QVLabel>
    </View>
    <View style={styles.actions}>
      <QVButton colorTheme="primary" size="large" onPress={onRetry}>
        {t('DigitalVouchers:transferVoucherErrorPrimaryAction')}
      </QVButton>
      <QVButton size="large" variant="text" onPress={onLeave}>
        {t('DigitalVouchers:transferVoucherErrorSecondaryAction')}
      </QVButton>
    </View>
  </Page>
)

/** Gives the voucher that is open to somebody else. */
export function TransferVoucher({ navigation }: ScreenProps<'TransferVoucher'>) {
  const dispatch = useAppDispatch()
  const loading = useAppSelector((state) => state.order.transferPaymentMethodLoading)
  // Goes only into the analytics event; the transfer itself is given just the gateway and the
  // recipient.
  const voucherId = useAppSelector((state) => state.order.storedPaymentMethod.stored_payment_method_token)
  const premiseId = useAppSelector((state) => state.address.currentAddress.premise_external_id)
  // Undefined until a first answer arrives. From then on one of the two outcome pages shows, and
  // the form doesn't come back while this screen stays mounted.
  const [outcome, setOutcome] = useState<'success' | 'error'>()
  // Kept here and not read from the form, whose values are destroyed once the loader takes its
  // place. The success page and a retry both need them after that.
  const [recipient, setRecipient] = useState<Recipient>({ email: '' })
  const [isConfirming, setIsConfirming] = useState(false)

  // Reads the recipient of the current render. That works because the confirmation only becomes
  // visible in a render that already has the new recipient, and a retry comes later still.
  const transfer = () =>
    void dispatch(
      voucherActions.transferPaymentMethod(
        { gateway: DIGITAL_VOUCHER_CODE, values: recipient },
        {
          eventName: analyticsEvents.TRANSFERENCIA_VALE_DIGITAL_COMPLETADA,
          hideSnackbar: true,
          // Any error in the answer leads to the failure page, and a retry that succeeds
          // overwrites it with the success page.
          onAnswer: ({ error }) => setOutcome(error ? 'error' : 'success'),
        },
      ),
    )
  // The event records that the customer confirmed, not that the transfer worked, so it doesn't
  // wait for the answer. A retry calls transfer directly and therefore isn't counted as a second
  // confirmation.
  const confirm = () => {
    setIsConfirming(false)
    transfer()
    const { email, first_name } = recipient
    const data = { voucher_id: voucherId, premise_external_id: premiseId, email, first_name }
    dispatch(
      trackUserEvent(analyticsEvents.FLUJO_TRANSFERENCIA_VALE_DIGITAL_CONFIRMACION_COMPLETADA, {
        data,
        properties: { ...mixpanelDynamicData(), ...data },
      }),
    )
  }
  // With pop, navigation returns to the voucher list already in the stack, where there is one, and
  // doesn't put another on top of this screen.
  const leave = () => navigation.navigate(ROUTES.DigitalVouchers, undefined, { pop: true })

  // Has to come before the outcome checks: during a retry the outcome still says 'error', and the
  // failure page would otherwise stay up with its button ready to be pressed again.
  if (loading) return <LoadingRender />
  if (outcome === 'success') return <Sent recipient={recipient} onLeave={leave} />
  if (outcome === 'error') return <NotSent onLeave={leave} onRetry={transfer} />

  // Pressing the button only submits the form. If the field rules hold, onSubmit stores the
  // recipient and opens the modal; nothing has been sent by then.
  return (
    <Page
      actions={
        <QVButton colorTheme="primary" size="large" onPress={() => dispatch(submit(TRANSFER_VOUCHER_FORM))}>
          {t('DigitalVouchers:transfer')}
        </QVButton>
      }
    >
      <Heading
        subtitle={t('DigitalVouchers:transferVoucherSubtitle')}
        title={t('DigitalVouchers:transferVoucherTitle')}
      />
      <TransferForm
        onSubmit={(values) => {
          // Both updates land in the same render, so the modal can't be accepted with an earlier
          // recipient.
          setRecipient(values)
          setIsConfirming(true)
        }}
      />
      <QVModal
        {...statusHeader('warning')}
        acceptButton={{ onPress: confirm }}
        cancelButton={{ onPress: () => setIsConfirming(false) }}
        subtitle={t('DigitalVouchers:transferVoucherConfirmSubtitle')}
        title={t('DigitalVouchers:transferVoucherConfirmTitle')}
        visible={isConfirming}
        onRequestClose={() => setIsConfirming(false)}
      />
    </Page>
  )
}

/**
 * The fixed size of the picture keeps the failure page from jumping as the image loads.
 */
const styles = StyleSheet.create({
  form: { gap: 24 },
  problem: { alignItems: 'center', gap: 8 },
  picture: { width: 200, height: 200 },
  actions: { gap: 12 },
})
