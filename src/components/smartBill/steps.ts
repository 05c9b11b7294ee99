/** The steps that explain a bill, in the tenant's order. */
import type { ComponentType } from 'react'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { CHART_TYPE_T1, CHART_TYPE_T2, CHART_TYPE_T3 } from '@app/services/consumptionTypes'
import {
  BillCalculation,
  BilledConsumption,
  BillSummary,
  ConsumptionComparison,
  ConsumptionPeriod,
  MainBillData,
  RatesDefinition,
  type StepProps,
} from '@smart-bill/index'

/**
 * One entry of the explanation: the component to show, its heading, and the conditions under which
 * `stepsByCharType` keeps it.
 */
export type SmartBillStep = {
  /** What the tenant's order and the analytics call it. */
  id: number
  Component: ComponentType<StepProps>
  title: string
  subtitle: string
  charType: readonly string[]
  /**
   * Left out means enabled.
   */
  disabled?: boolean
}

const SMALL_DEMAND: readonly string[] = [CHART_TYPE_T1]
const EVERY_DEMAND: readonly string[] = [CHART_TYPE_T1, CHART_TYPE_T2, CHART_TYPE_T3]

/** The steps for an account; `disabled` leaves out those about how the period was measured. */
export function stepsByCharType(chartType?: string | null, disabled = false): SmartBillStep[] {
  // Read on every call, not on load, so a changed configuration shows in the next result. The
  // tests rely on this.
  const { hasBilledConsumption, hasRatesDefinitionStep, stepsOrder } =
    UtilityConfiguration.lastBill.parameters.smartBill
  // The caller's `disabled` reaches only steps 2 and 3. Step 3 also needs the tenant's flag, and
  // step 5 depends on its own flag alone. The titles are translated anew on each call.
  const steps: SmartBillStep[] = [
    {
      id: 1,
      Component: MainBillData,
      title: t('SmartBill:mainBillDataTitle'),
      subtitle: t('SmartBill:mainBillDataSubtitle'),
      charType: EVERY_DEMAND,
    },
    {
      id: 2,
      Component: ConsumptionPeriod,
      title: t('SmartBill:consumptionPeriodTitle'),
      subtitle: t('SmartBill:consumptionPeriodSubtitle'),
      charType: SMALL_DEMAND,
      disabled,
    },
    {
      id: 3,
      Component: BilledConsumption,
      title: t('SmartBill:billedConsumptionTitle'),
      subtitle: t('SmartBill:billedConsumptionSubtitle'),
      charType: SMALL_DEMAND,
      disabled: disabled || !hasBilledConsumption,
    },
    {
      id: 4,
      Component: ConsumptionComparison,
      title: t('SmartBill:consumptionComparisonTitle'),
      subtitle: t('SmartBill:consumptionComparisonSubtitle'),
      charType: EVERY_DEMAND,
    },
    {
      id: 5,
      Component: RatesDefinition,
      title: t('SmartBill:ratesDefinitionTitle'),
      subtitle: t('SmartBill:ratesDefinitionSubtitle'),
      charType: SMALL_DEMAND,
      disabled: !hasRatesDefinitionStep,
    },
    {
      id: 6,
      Component: BillCalculation,
      title: t('SmartBill:billCalculationTitle'),
      subtitle: t('SmartBill:billCalculationSubtitle'),
      charType: EVERY_DEMAND,
    },
    {
      id: 7,
      Component: BillSummary,
      title: t('SmartBill:billSummaryTitle'),
      subtitle: t('SmartBill:billSummarySubtitle'),
      charType: EVERY_DEMAND,
    },
  ]
  // A step that the tenant's order doesn't name comes first.
  const placeOf = ({ id }: SmartBillStep) => stepsOrder.indexOf(id)
  // A missing chart type becomes an empty string, which no step lists, so the result is empty.
  // Sorting goes by position in `stepsOrder`, not by id: with the order 1, 2, 6, 7, 4 a T3 account
  // keeps 1, 4, 6 and 7 at places 0, 4, 2 and 3, which gives 1, 6, 7, 4. Steps that share place -1
  // keep the order of the list above, as the sort is stable.
  return steps
    .filter((step) => !step.disabled && step.charType.includes(chartType ?? ''))
    .toSorted((one, other) => placeOf(one) - placeOf(other))
}
