/** How the documents of payment plans are called on the device. */
import dayjs from 'dayjs'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'

const stamp = () => dayjs().tz(UtilityConfiguration.base.parameters.timezone).format('DD_MM_YYYY-hh_mm_ss')

export const generatePlanCouponName = () => `Cupon_De_Pago_${stamp()}`

export const generatePlanDocumentName = (paymentPlanId: string | number) =>
  t('PaymentPlan:paymentPlanDocument', { paymentPlanId, date: stamp() })
