import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

/** How an order is paid that a voucher stands for. */
export const paymentMethod = {
  name: t('DigitalVouchers:quickOrderPaymentMethod'),
  code: UtilityConfiguration.digitalVouchers.parameters.digitalVoucherPaymentMethodCode,
}
