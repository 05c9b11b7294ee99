/** The debts that go into the plan, with what they add up to. */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { formatMoney } from '@app/components/formatting'
import { FormField } from '@app/components/forms/FormField'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { SelectedDebt } from '@app/services/payments/types'
import { useAppSelector } from '@app/store/hooks'
import { required } from '@common/validators'
import { CheckList, QVIcon, QVLabel, QVLoading, Surface } from '@kit'

import { PlanForm, selectPlanValue, useFirstValues } from '../form'
import type { PlanStepProps } from '../types'
import { OptionDebt } from './OptionDebt'
import { getFormattedDebts, getInitialDebts, getTotalDebtsSelected, validateConsecutiveDebts } from './rows'

/**
 * Name of the form field, and also the key under which the first values are handed to the form, so
 * both uses have to stay the same.
 */
export const CONCEPT_DEBT_SELECTION = 'conceptDebtSelection'

/**
 * Read once when the module loads, so a later change of the configuration doesn't reach this step.
 * The rest stays in settings, since validateConsecutiveDebts there has the same name as the
 * imported function.
 */
const { debtSelection, showAllDebts, showTooltipDebts, ...settings } = UtilityConfiguration.paymentPlan
const isExclusive = debtSelection.exclusiveSelection.enabled
/**
 * Made once outside the component, so the field gets the same array of validators on every render.
 */
const hasChosen = [required(t('Forms:requiredField'))]

function Total({ amount }: { amount: number }) {
  return (
    <View style={[styles.total, { backgroundColor: AppColors.actionAccent01 }]}>
      <QVLabel colorTheme="accent" style={styles.label}>
        {t('PaymentPlan:totalDebtToInclude')}
      </QVLabel>
      <QVLabel colorTheme="accent" variant="subtitle1" weight="bold" dataTestId="paymentPlan.debtTotal">
        {formatMoney(amount, true) || ''}
      </QVLabel>
      {showTooltipDebts ? (
        <TextTooltip text={t('PaymentPlan:totalDebtToIncludeTooltip')}>
          <QVIcon name="IconInfoCircle" size={20} colorTheme="accent" />
        </TextTooltip>
      ) : null}
    </View>
  )
}

export function ConceptDebtSelection({ loading, onSubmit }: PlanStepProps) {
  const { can_select_debt_items: canSelect, debts } = useAppSelector(
    (state) => state.paymentPlan.clientDebtInfo,
  )
  const saved = useAppSelector((state) => state.paymentPlan.newPaymentPlanData?.conceptDebtSelection)
  // The cast hides that the form may hold nothing yet, before the first values are in. That is why
  // the uses below fall back to undefined or to an empty list.
  const selected = useAppSelector((state) => selectPlanValue(state, CONCEPT_DEBT_SELECTION) as SelectedDebt[])
  // The rows feed the first values, which go to useFirstValues. Both are memoized so that it gets
  // a new object only when the debts, the permission to select or the saved data change.
  const rows = useMemo(() => getFormattedDebts(debts, canSelect), [canSelect, debts])
  const first = useMemo(() => ({ [CONCEPT_DEBT_SELECTION]: getInitialDebts(rows, saved) }), [rows, saved])
  useFirstValues(first)

  // Worked out again from the form's current value on each render, because every tick moves the
  // border between the rows that can be put in and those that can be taken out. Other tenants get
  // the rows as they are.
  const shown = settings.validateConsecutiveDebts
    ? validateConsecutiveDebts(rows, selected || undefined)
    : rows
  // Without a visible list the customer can't change anything, so the total comes from the first
  // values and not from the form. Two hidden debts of 100 and 50, neither required nor saved, both
  // go in and give 150.
  const total = getTotalDebtsSelected(showAllDebts ? selected || [] : first[CONCEPT_DEBT_SELECTION])

  return (
    <PlanForm onSubmit={onSubmit}>
      <QVLoading loading={loading} style={styles.loading}>
        <Surface elevation={2} style={[styles.card, { backgroundColor: AppColors.white }]}>
          <Total amount={total} />
          <FormField<SelectedDebt[]>
            name={CONCEPT_DEBT_SELECTION}
            validate={hasChosen}
            draw={({ onChange, value }) =>
              showAllDebts ? (
                <CheckList
                  input={{ onChange, value }}
                  options={shown.map((row) => ({ ...row, Component: <OptionDebt debt={row.value} /> }))}
                  checkedColor={AppColors.actionAccent05}
                  disabledCheckedColor={`${AppColors.actionAccent05}80`}
                  disabledSelectAll={canSelect === false}
                  flatListProps={{ scrollEnabled: false }}
                  hideSelectAll={isExclusive}
                  includesSeparator
                  isSimpleSelection={isExclusive}
                  selectAllLabel={t('App:selectAll')}
                  selectAllSeparator
                  style={styles.list}
                />
              ) : (
                <></>
              )
            }
          />
        </Surface>
      </QVLoading>
    </PlanForm>
  )
}

const styles = StyleSheet.create({
  loading: { minHeight: 240 },
  card: { borderRadius: 12, overflow: 'hidden' },
  total: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  label: { flex: 1 },
  list: { paddingHorizontal: 8 },
})
