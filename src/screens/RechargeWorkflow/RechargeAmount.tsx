/*
 * First step of the recharge: a single field for the amount, bounded by the limits in the
 * utility's configuration, with a promotion below it.
 */
import { useMemo } from 'react'

import { StepForm } from '@app/components/forms/StepForm'
import { PromotionBanner } from '@app/components/payments/PromotionBanner'
import { TextField } from '@app/components/forms/fields'
import { getAmountRules } from '@app/components/payments/typedAmount'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'

import { RECHARGE_AMOUNT_FIELD, RECHARGE_FORM } from './form'

export function RechargeAmount({ onSubmit }: { onSubmit: (values: object) => void }) {
  const { prepaid_recharge_maximum: maximum, prepaid_recharge_minimum: minimum } = useAppSelector(
    (state) => state.utility.configuration,
  )
  // Without a current account this is false, so the banner is not hidden.
  const isPrepaid = useAppSelector((state) => state.account.currentAccount?.is_prepaid === true)
  // Memoized because redux-form registers a field again whenever its validate array is a new one,
  // which would otherwise happen on each render.
  const rules = useMemo(() => getAmountRules(minimum, maximum), [minimum, maximum])

  return (
    <StepForm form={RECHARGE_FORM} onSubmit={onSubmit}>
      <TextField name={RECHARGE_AMOUNT_FIELD} title={t('PrepaidPayment:amount')} type="numeric" {...rules} />
      <PromotionBanner place="amountBanner" hidden={isPrepaid} />
    </StepForm>
  )
}
