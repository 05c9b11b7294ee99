/** How much of the debt is paid up front. */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { asLabel, formatMoney, formatPercentage } from '@app/components/formatting'
import { isChosen } from '@app/components/forms/choice'
import { SelectField } from '@app/components/forms/fields'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { InitialPaymentOption } from '@app/services/paymentPlansService'
import { useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel, QVLoading, Surface } from '@kit'

import { getTotalDebtsSelected } from './DebtSelection/rows'
import { PlanForm, useFirstValues } from './form'
import type { PlanStepProps } from './types'

/**
 * In percentage points. It applies only when the choices are built from the bounds, not when they
 * come ready made.
 */
export const DOWN_PAYMENT_PERCENTAGE_STEP = 5
/**
 * One shared object, so useFirstValues gets the same reference on each render. This step suggests
 * no value of its own.
 */
const NOTHING = {}

/** Between the bounds in steps, and the upper bound itself. */
function getPercentages(min: number, max: number): number[] {
  // Rounding up keeps the last step strictly below max, so adding max at the end never repeats it.
  // From 10 to 25 the count is 3, which gives 10, 15, 20 and then 25; from 10 to 22 it is 3 again
  // and gives 10, 15, 20, 22. When max isn't above min the count is 0 and max alone remains.
  const count = Math.max(0, Math.ceil((max - min) / DOWN_PAYMENT_PERCENTAGE_STEP))
  return [...Array.from({ length: count }, (_, index) => min + index * DOWN_PAYMENT_PERCENTAGE_STEP), max]
}

type Offer = {
  options: readonly InitialPaymentOption[]
  min?: number | null
  max?: number | null
  total: number
}

/**
 * Ready-made options win over the bounds. Without them a missing bound counts as 0, so with no
 * bounds either, a single choice of 0 percent is left. The ids are positions starting at 1, and
 * the value is the percentage.
 */
export function getDownPaymentOptions({ max, min, options, total }: Offer) {
  const offered: readonly InitialPaymentOption[] =
    options.length > 0
      ? options
      : getPercentages(min ?? 0, max ?? 0).map((percentage) => ({ initial_payment_percentage: percentage }))
  // A given amount is shown as it is; a missing one or 0 is worked out from the total and rounded
  // to cents. For a total of 1234.56 at 15 percent the product is 18518.4, rounded to 18518 and
  // divided by 100 to 185.18.
  return offered.map(({ initial_payment_amount: given, initial_payment_percentage: value }, index) => ({
    id: index + 1,
    value,
    name: t('PaymentPlanWorkflow:downPaymentLabel', {
      percentage: asLabel(formatPercentage(value)),
      amount: asLabel(formatMoney(given || Math.round(total * value) / 100, true)),
    }),
  }))
}

export function DownPaymentSelection({
  initialPaymentOptions,
  maxDownPayment,
  minDownPayment,
  onSubmit,
}: PlanStepProps) {
  // Taken from the saved plan data, not from the form's current value, so the debts have to be
  // saved there before this step is drawn.
  const total = useAppSelector((state) =>
    getTotalDebtsSelected(state.paymentPlan.newPaymentPlanData?.conceptDebtSelection),
  )
  const description = useAppSelector((state) => state.paymentPlan.clientDebtInfo.debt_description)
  const loading = useAppSelector(
    ({ paymentPlan }) => paymentPlan.installmentOptionsLoading || paymentPlan.currentPaymentPlanLoading,
  )
  // Built once when the step mounts, so the choices keep their labels while it is open. A later
  // change of the bounds, the options or the total shows only after it mounts again, although the
  // balance above the field follows the total at once.
  const [options] = useState(() =>
    getDownPaymentOptions({
      options: initialPaymentOptions,
      min: minDownPayment,
      max: maxDownPayment,
      total,
    }),
  )
  useFirstValues(NOTHING)

  return (
    <PlanForm onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        <View style={styles.step}>
          <View style={[styles.note, { backgroundColor: AppColors.semanticWarning01 }]}>
            <QVLabel colorTheme="warning" weight="semibold">
              {t('PaymentPlan:downPaymentLegend')}
            </QVLabel>
          </View>
          <Surface elevation={2} style={[styles.total, { backgroundColor: AppColors.actionAccent01 }]}>
            <QVLabel style={styles.label}>{t('PaymentPlan:totalBalance')}</QVLabel>
            <QVLabel colorTheme="accent" variant="subtitle1" weight="semibold">
              {asLabel(formatMoney(total, true))}
            </QVLabel>
            {description ? (
              <TextTooltip text={description}>
                <QVIcon name="IconInfoCircle" size={20} colorTheme="neutral" />
              </TextTooltip>
            ) : null}
          </Surface>
          <SelectField
            {...QVSELECT_DEFAULT_PROPS}
            clearable={false}
            dataTestId="paymentPlan.downPayment"
            name="downPayment"
            options={options.map(({ id, name, value }) => ({ id, label: name, value }))}
            placeholder={t('PaymentPlan:downPaymentSelected')}
            title={t('PaymentPlan:downPayment')}
            validate={isChosen}
          />
        </View>
      </QVLoading>
    </PlanForm>
  )
}

const styles = StyleSheet.create({
  loading: { minHeight: 240 },
  step: { gap: 16 },
  note: { padding: 12, borderRadius: 8 },
  total: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12 },
  label: { flex: 1 },
})
