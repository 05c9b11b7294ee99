/*
 * Shows the first voucher held in the store's payment state, with its details in a collapsible
 * card, and lets the customer go and pay it or delete it. The component fetches nothing: the
 * voucher and the loading flag are both selected from the store, so it redraws when they change
 * there. Deleting takes two steps, a local flag that opens the confirmation and then a dispatched
 * action.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { Card } from '@app/components/Card'
import { openSite } from '@app/components/externalLink'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { PaymentVoucher } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { QVButton, QVLabel, QVLoading, QVModal } from '@kit'

import { getVoucherRows } from './voucher'

/**
 * Takes its lines from getVoucherRows, which keeps a row even if its value is empty, so the name
 * then stands beside a blank. The values are selectable so that they can be copied.
 */
const VoucherData = ({ voucher }: { voucher: PaymentVoucher }) => (
  <View style={[styles.data, { borderColor: AppColors.light04 }]}>
    {getVoucherRows(voucher).map(({ id, name, value }) => (
      <View key={id} style={styles.row}>
        <QVLabel weight="semibold" style={styles.half}>
          {name}
        </QVLabel>
        <QVLabel style={styles.half} selectable>
          {value}
        </QVLabel>
      </View>
    ))}
  </View>
)

/** The voucher that waits to be paid; an account has one at a time. */
export function MyVoucher() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  // A missing voucher, a missing list and an empty list all end as undefined here, which the early
  // return below catches.
  const voucher = useAppSelector(
    (state) => state.payment.interbankingVoucher?.electronic_payment_vouchers?.[0],
  )
  const loading = useAppSelector((state) => state.payment.interbankingVoucherLoading)
  const [isDeleting, setDeleting] = useState(false)
  // Hooks must run in the same order at every render, so a new one belongs above this return.
  // Below it the voucher is known to exist.
  if (!voucher) return <QVLoading loading={loading} />

  const close = () => setDeleting(false)
  // The dialog is closed first because its flag doesn't depend on the voucher: left true, it would
  // show the question again over the next voucher while this component stays mounted.
  const remove = () => {
    close()
    void dispatch(paymentActions.deleteInterbankingVoucher(voucher.debt_identifier))
  }
  // The waiting screen opens only once openSite has resolved to something truthy; otherwise the
  // customer stays with the voucher.
  const pay = async () => {
    if (await dispatch(openSite(voucher.interbanking_url))) navigation.navigate(ROUTES.InterbankingLoading)
  }

  return (
    <QVLoading loading={loading} style={styles.loading}>
      <View style={styles.step}>
        <Card
          collapsible
          iconStyle={{ color: AppColors.actionAccent05 }}
          title={t('Interbanking:codeVEP', { code: voucher.debt_identifier })}
          style={styles.card}
        >
          <VoucherData voucher={voucher} />
        </Card>
        {!UtilityConfiguration.interbanking.includeGoToInterbanking && (
          <QVButton Icon="IconExternalLink" variant="text" onPress={() => void pay()}>
            {t('Interbanking:goToInterbanking')}
          </QVButton>
        )}
        <QVButton Icon="IconTrash" colorTheme="error" variant="text" onPress={() => setDeleting(true)}>
          {t('Interbanking:deleteVEP')}
        </QVButton>
      </View>
      <QVModal
        visible={isDeleting}
        title={t('Interbanking:confirmDeleteVEP')}
        acceptButton={{ colorTheme: 'error', text: t('Interbanking:yes'), onPress: remove }}
        cancelButton={{ text: t('Interbanking:no'), onPress: close }}
        onRequestClose={close}
      />
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  loading: { minHeight: 240 },
  step: { gap: 16 },
  card: { marginHorizontal: 0 },
  data: { borderTopWidth: 1, gap: 12, marginTop: 12, paddingTop: 12 },
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
})
