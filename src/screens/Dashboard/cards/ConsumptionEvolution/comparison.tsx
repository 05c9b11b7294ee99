/** How the newest period's consumption compares with the target, or with the period before. */
import { getPeriodValue } from '@app/components/charts/periodConcepts'
import { StatusBackground } from '@app/components/StatusBackground'
import { UtilityConfiguration } from '@app/config'
import type { ConceptSelector } from '@app/config/types'
import { t } from '@app/i18n'
import type { BilledPeriod } from '@app/services/accountTypes'
import { formatPeriod } from '@common/collections'
import type { QVActionCardProps } from '@kit'

/** What is compared: the period's own consumption, and what it is held against. */
type ComparedPeriod = {
  period?: string
  consumption?: number | null
  /**
   * Takes precedence over the earlier consumption when it is set.
   */
  target_consumption?: number | null
  consumptions_before?: { consumption?: number | null }
}

/**
 * Only the description is certain. A redirection carries nothing else, and a comparison without
 * data has no percentage.
 */
export type ConsumptionComparison = {
  description: string
  colorTheme?: 'gray' | 'success' | 'warning'
  icon?: string
  Image?: QVActionCardProps['BackgroundImage']
  /**
   * Whole number without a sign, such as "25%"; the direction is told by icon and colour.
   */
  percentage?: string
  period?: string
}

const images = {
  light: () => <StatusBackground />,
  success: () => <StatusBackground variant="success" />,
  warning: () => <StatusBackground variant="warning" />,
}
export const LoadingImage = images.light

const { version } = UtilityConfiguration.consumptionHistory

/**
 * Takes the first entry, so the list must be sorted newest first. The selector matters in V2
 * alone. An unknown version gives undefined, which getConsumptionComparison turns into "no data".
 */
export function getPeriodToCompare(
  periods: readonly BilledPeriod[] | undefined,
  selector?: Partial<ConceptSelector>,
): ComparedPeriod | undefined {
  const newest = periods?.[0]
  switch (version || 'V1') {
    case 'V1':
      return newest ?? {}
    case 'V2':
      // The spread must come first: it keeps the record's other fields, such as its period, while
      // the two consumptions read through the selector replace the record's own.
      return {
        ...newest,
        consumption: getPeriodValue(newest, selector),
        consumptions_before: { consumption: getPeriodValue(newest, { ...selector, before: true }) },
      }
    default:
      return undefined
  }
}

/**
 * Signed change in percent: 120 against 100 gives 20, and 80 against 100 gives -20. A reference of
 * 0 would divide by zero, so it yields 0 if nothing was consumed now either, and 100 otherwise.
 */
function getChange(current: number, reference: number): number {
  if (reference === 0) return current === 0 ? 0 : 100
  return ((current - reference) / reference) * 100
}

export function getConsumptionComparison(
  record: ComparedPeriod | undefined,
  hasNoData: boolean,
  isRedirection = false,
): ConsumptionComparison {
  if (isRedirection) return { description: t('Consumption:consumptionEvolutionRedirection') }

  const { consumption: current, target_consumption: target, consumptions_before, period } = record ?? {}
  const reference = target ?? consumptions_before?.consumption
  const description = t('Consumption:previousConsumptionComparison')
  // The typeof tests turn away null and undefined but let 0 through, since a consumption of zero
  // is a real value.
  if (hasNoData || typeof current !== 'number' || typeof reference !== 'number') {
    return {
      description,
      colorTheme: 'gray',
      icon: 'IconEyeOff',
      Image: images.light,
      period: t('Base:noData'),
    }
  }

  // Equal values do not count as a rise: 100 against 100 gives the success theme and "0%".
  const hasRisen = current > reference
  // The name also forms the translation key and picks the image, so a new theme needs an entry in
  // both.
  const colorTheme = hasRisen ? 'warning' : 'success'
  return {
    description: target ? t(`Consumption:${colorTheme}TargetConsumptionComparison`) : description,
    colorTheme,
    icon: hasRisen ? 'IconArrowUpRight' : 'IconArrowDownRight',
    Image: images[colorTheme],
    percentage: `${Math.abs(Math.round(getChange(current, reference)))}%`,
    period: t('Consumption:consumptionPeriodName', {
      periodNumber: formatPeriod(period, 'MM'),
      monthName: formatPeriod(period, 'MMMM'),
    }),
  }
}
