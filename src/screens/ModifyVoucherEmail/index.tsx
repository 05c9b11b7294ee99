/*
 * Asks for a new address, sends the voucher's transfer to it and reports the answer in a dialog.
 * The button dispatches a submit by form name, StepForm hands the values to send, and the answer
 * sets outcome, which opens the dialog. From there an error leads to a retry with the same
 * address, and a success to the list of vouchers.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { submit } from 'redux-form'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { StepForm } from '@app/components/forms/StepForm'
import { statusHeader } from '@app/components/StatusBanner'
import { EmailTwice } from '@app/components/vouchers/EmailTwice'
import { Heading, Page } from '@app/components/vouchers/Page'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents } from '@app/services/analytics'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { voucherActions } from '@app/store/order/vouchers'
import { QVBanner, QVButton, QVModal } from '@kit'

/**
 * The button sits outside StepForm and reaches it only through this name, so both must use the
 * same one.
 */
const MODIFY_EMAIL_FORM = 'MODIFY_EMAIL_FORM'

/**
 * Only an error carries a text, so the status has to be tested before problem can be read.
 */
type Outcome = { status: 'success' } | { status: 'error'; problem: string }

/** Sends a voucher that is on its way to another address. */
export function ModifyVoucherEmail({ navigation }: ScreenProps<'ModifyVoucherEmail'>) {
  const dispatch = useAppDispatch()
  const loading = useAppSelector((state) => state.order.transferPaymentMethodLoading)
  const [outcome, setOutcome] = useState<Outcome>()
  // Kept outside the form for the retry: the loading view below takes StepForm off the screen, and
  // destroyOnUnmount discards its values with it.
  const [email, setEmail] = useState('')

  const send = (address: string) => {
    setEmail(address)
    void dispatch(
      voucherActions.transferPaymentMethod(
        { gateway: DIGITAL_VOUCHER_CODE, values: { email: address } },
        {
          eventName: analyticsEvents.TRANSFERENCIA_VALE_DIGITAL_ACTUALIZADA,
          hideSnackbar: true,
          // The snackbar is hidden for this request because the dialog tells the outcome. Setting
          // a new outcome replaces the one from an earlier attempt.
          onAnswer: ({ error }) =>
            setOutcome(error ? { status: 'error', problem: getErrorMessage(error) } : { status: 'success' }),
        },
      ),
    )
  }
  const close = () => setOutcome(undefined)

  // Has to stay below the hooks, which must run in the same order on every render. It also hides
  // the dialog while a retry is under way.
  if (loading) return <LoadingRender />

  // Without an outcome this takes the success branch too, but nothing shows it, as the modal is
  // drawn only once outcome is set.
  const dialog =
    outcome?.status === 'error'
      ? {
          title: t('DigitalVouchers:modifyVoucherEmailErrorTitle'),
          subtitle: outcome.problem,
          acceptButton: { text: t('Base:retry'), onPress: () => send(email) },
          cancelButton: { onPress: close },
        }
      : {
          title: t('DigitalVouchers:modifyVoucherEmailSuccessTitle'),
          subtitle: t('DigitalVouchers:modifyVoucherEmailSuccessSubtitle'),
          acceptButton: {
            text: t('App:done'),
            onPress: () => {
              close()
              // With pop, navigation goes back to a voucher list already in the stack instead of
              // putting a second one on top.
              navigation.navigate(ROUTES.DigitalVouchers, undefined, { pop: true })
            },
          },
        }
  return (
    <Page
      actions={
        <QVButton colorTheme="primary" size="large" onPress={() => dispatch(submit(MODIFY_EMAIL_FORM))}>
          {t('DigitalVouchers:modifyVoucherEmailAction')}
        </QVButton>
      }
    >
      <Heading
        subtitle={t('DigitalVouchers:modifyVoucherEmailSubtitle')}
        title={t('DigitalVouchers:modifyVoucherEmailTitle')}
      />
      <StepForm
        destroyOnUnmount
        form={MODIFY_EMAIL_FORM}
        onSubmit={(values: Record<string, unknown>) => send(String(values.email))}
      >
        <View style={styles.form}>
          <QVBanner
            colorTheme="primary"
            icon={{ colorTheme: 'accent', name: 'IconShare' }}
            size="small"
            text={t('DigitalVouchers:modifyVoucherEmailBanner')}
            withMarkdown
          />
          <EmailTwice />
        </View>
      </StepForm>
      {outcome ? <QVModal {...dialog} {...statusHeader(outcome.status)} disableTouchable visible /> : null}
    </Page>
  )
}

const styles = StyleSheet.create({ form: { gap: 24 } })
