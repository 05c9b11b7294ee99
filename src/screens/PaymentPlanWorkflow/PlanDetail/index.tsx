/** The plan as the backend made it, to be read and confirmed. */
import { useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { CheckField } from '@app/components/forms/fields'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { required } from '@common/validators'
import { QVButton, QVLoading } from '@kit'

import { PlanForm, useFirstValues } from '../form'
import type { PlanStepProps } from '../types'
import { DetailTable } from './DetailTable'
import { InstallmentsDrawer } from './InstallmentsDrawer'
import { formatData, formatRows } from './rows'

/**
 * Kept outside the component so that the field gets the same array on each draw; redux-form
 * registers a field again when its validators change identity.
 */
const isAccepted = [required(t('Forms:requiredField'))]

/**
 * Shows the current plan's figures, with the schedule and the acceptance of terms where they
 * apply. The checkbox sits inside PlanForm, so a submit checks it before onSubmit is called.
 */
export function PaymentPlanDetail({ onSubmit }: PlanStepProps) {
  const plan = useAppSelector((state) => state.paymentPlan.currentPaymentPlan)
  const accepted = useAppSelector((state) => state.paymentPlan.newPaymentPlanData?.termsAndConditions)
  const loading = useAppSelector(
    ({ paymentPlan }) => paymentPlan.confirmPaymentPlanLoading || paymentPlan.currentPaymentPlanLoading,
  )
  // Memoized because useFirstValues initializes the form whenever this object changes: one made on
  // each draw would wipe a tick just set. createPaymentPlan stores null here, so a plan just made
  // starts unticked, while an acceptance stored by paymentPlanConfirmation is shown again.
  const first = useMemo(() => ({ termsAndConditions: accepted }), [accepted])
  useFirstValues(first)
  const [isDrawerOpen, setDrawerOpen] = useState(false)
  const { confirmPaymentPlan, showDebtsDetails } = UtilityConfiguration.paymentPlan
  // Needs both the setting and a text from the backend. If either is missing, no checkbox is drawn
  // and the form has no such field to validate. The text itself goes into the checkbox's title.
  const termsAndConditions =
    confirmPaymentPlan.termsAndConditions.enabled && plan.details?.terms_and_conditions

  return (
    <PlanForm onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        <View style={styles.step}>
          <DetailTable
            data={formatData(plan)}
            headerLabelProps={{ colorTheme: 'neutral' }}
            headerValueProps={{ colorTheme: 'neutral', variant: 'subtitle1', weight: 'bold' }}
          />
          {showDebtsDetails ? (
            <>
              <QVButton size="large" variant="text" onPress={() => setDrawerOpen(true)}>
                {t('PaymentPlan:seeInstallmentsDetail')}
              </QVButton>
              <InstallmentsDrawer
                data={formatRows(plan.details?.installments_details)}
                visible={isDrawerOpen}
                onClose={() => setDrawerOpen(false)}
              />
            </>
          ) : null}
          {termsAndConditions ? (
            <CheckField
              name="termsAndConditions"
              title={t('PaymentPlan:termsAndConditions', { termsAndConditions })}
              validate={isAccepted}
              withMarkdown
            />
          ) : null}
        </View>
      </QVLoading>
    </PlanForm>
  )
}

const styles = StyleSheet.create({ loading: { minHeight: 240 }, step: { gap: 16 } })
