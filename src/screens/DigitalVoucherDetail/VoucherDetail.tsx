/*
 * Shows a voucher that is not in the available view: its summary, a table of rows chosen by its
 * status and, for the processing statuses, buttons to resend the transfer, change the email or
 * cancel it. Resending and cancelling go through the store, whose loading flags replace the whole
 * page meanwhile. The answer selects one of four dialogs; a failure offers the same action again,
 * and accepting a success reads the voucher anew.
 */
import { useNavigation } from '@react-navigation/native'
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { LoadingRender } from '@app/components/LoadableWrapper'
import { type BannerStatus, statusHeader } from '@app/components/StatusBanner'
import { DetailsTable } from '@app/components/vouchers/DetailsTable'
import { Heading, Page } from '@app/components/vouchers/Page'
import type { Voucher } from '@app/components/vouchers/records'
import { VoucherItem } from '@app/components/vouchers/VoucherItem'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents } from '@app/services/analytics'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { voucherActions } from '@app/store/order/vouchers'
import type { Answer } from '@app/store/requests'
import { QVButton, QVModal } from '@kit'
import type { QVModalProps } from '@kit/QVModal'

import { getRowsByStatus } from './rows'

const gateway = DIGITAL_VOUCHER_CODE
/**
 * Each of the three switches only hides or shows its button; processingStatuses decides whether
 * there are buttons at all.
 */
const {
  cancelTransfer: cancelSwitch,
  modifyEmail,
  processingStatuses,
  resendVoucher,
} = UtilityConfiguration.digitalVouchers.parameters

type DialogId = 'resent' | 'notResent' | 'cancelled' | 'notCancelled'

/** Sends a voucher that is on its way once more, or takes it back, and tells how that went. */
function useTransferActions({ attributes, stored_payment_method_token: token }: Voucher) {
  const dispatch = useAppDispatch()
  const [dialog, setDialog] = useState<DialogId>()
  const [problem, setProblem] = useState('')

  // Builds the answer handler for one action from its two possible dialogs. The problem is emptied
  // on success, so no message of an earlier failure remains.
  const tell =
    (done: DialogId, failed: DialogId) =>
    ({ error }: Answer<object>) => {
      setProblem(error ? getErrorMessage(error) : '')
      setDialog(error ? failed : done)
    }
  // Repeats the transfer with the email and name stored on the voucher, so it goes to the same
  // recipient. Changing the email is left to another screen.
  const resend = () =>
    void dispatch(
      voucherActions.transferPaymentMethod(
        {
          gateway,
          values: {
            token,
            email: attributes?.transference_email ?? '',
            name: attributes?.transference_name,
          },
        },
        {
          eventName: analyticsEvents.TRANSFERENCIA_VALE_DIGITAL_ACTUALIZADA,
          hideSnackbar: true,
          onAnswer: tell('resent', 'notResent'),
        },
      ),
    )
  const cancel = () =>
    void dispatch(
      voucherActions.cancelTransfer({ gateway, id: token }, { onAnswer: tell('cancelled', 'notCancelled') }),
    )
  const close = () => setDialog(undefined)
  // The voucher is read again only once the success has been acknowledged. Read earlier, a changed
  // status could alter the page behind the dialog, or make the parent show the other view and take
  // the dialog with it.
  const readAgain = () => {
    close()
    void dispatch(voucherActions.getStoredPaymentMethod({ gateway, id: token }))
  }

  const success = (title: string, subtitle: string) => ({
    status: 'success' as BannerStatus,
    title,
    subtitle,
    acceptButton: { text: t('App:done'), onPress: readAgain },
  })
  // The subtitle is the message kept by tell. Retrying doesn't close the dialog first: the loading
  // view hides it, and the next answer sets the dialog again.
  const failure = (title: string, retry: () => void) => ({
    status: 'error' as BannerStatus,
    title,
    subtitle: problem,
    acceptButton: { text: t('Base:retry'), onPress: retry },
    cancelButton: { onPress: close },
  })
  // Built anew on each render, so the failures carry the current problem. The Record type demands
  // an entry for each DialogId.
  const dialogs: Record<DialogId, Partial<QVModalProps> & { status: BannerStatus }> = {
    resent: success(
      t('DigitalVouchers:resendVoucherSuccessTitle'),
      t('DigitalVouchers:resendVoucherSuccessSubtitle'),
    ),
    notResent: failure(t('DigitalVouchers:transferVoucherFailureTitle'), resend),
    cancelled: success(
      t('DigitalVouchers:cancelTransferSuccessTitle'),
      t('DigitalVouchers:cancelTransferSuccessSubtitle'),
    ),
    notCancelled: failure(t('DigitalVouchers:cancelTransferFailureTitle'), cancel),
  }
  // Undefined while no dialog is selected, which the page takes as nothing to show.
  return { cancel, close, dialog: dialog && dialogs[dialog], resend }
}

/** A voucher that can't be used: given away, expired or redeemed. */
export function VoucherDetail({ voucher }: { voucher: Voucher }) {
  const navigation = useNavigation<AppNavigation>()
  const isBusy = useAppSelector(
    ({ order }) => order.transferPaymentMethodLoading || order.cancelTransferLoading,
  )
  // Depends on the voucher object, so opening or closing a dialog doesn't build the rows again.
  const rows = useMemo(() => getRowsByStatus(voucher), [voucher])
  const { cancel, close, dialog, resend } = useTransferActions(voucher)

  // Must stay below the hooks, which have to run in the same order on each render. The dialog
  // state belongs to this component, not to the page it returns, and so survives the loading view.
  if (isBusy) return <LoadingRender />

  return (
    <Page>
      <Heading
        subtitle={t('DigitalVouchers:voucherDetailSubtitle')}
        title={t('DigitalVouchers:voucherDetailTitle')}
      />
      <VoucherItem voucher={voucher} />
      <DetailsTable rows={rows} title={t('DigitalVouchers:voucherDetailTable')} />
      {processingStatuses.includes(voucher.status ?? '') ? (
        <View style={styles.actions}>
          {voucher.attributes?.transferrable && resendVoucher.enabled ? (
            <QVButton colorTheme="primary" size="large" onPress={resend}>
              {t('DigitalVouchers:resendVoucher')}
            </QVButton>
          ) : null}
          {modifyEmail.enabled ? (
            <QVButton
              size="large"
              variant="outlined"
              onPress={() => navigation.navigate(ROUTES.ModifyVoucherEmail)}
            >
              {t('DigitalVouchers:modifyEmail')}
            </QVButton>
          ) : null}
          {cancelSwitch.enabled ? (
            <QVButton colorTheme="error" size="large" variant="text" onPress={cancel}>
              {t('DigitalVouchers:cancelTransfer')}
            </QVButton>
          ) : null}
        </View>
      ) : null}
      {dialog ? (
        <QVModal {...dialog} {...statusHeader(dialog.status)} visible onRequestClose={close} />
      ) : null}
    </Page>
  )
}

const styles = StyleSheet.create({ actions: { gap: 12, marginTop: 'auto' } })
