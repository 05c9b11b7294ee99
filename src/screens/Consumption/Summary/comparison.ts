import { t } from '@app/i18n'

/** How a consumption compares with the one of the same period a year before. */
export function describeComparison(current?: number, previous?: number): string {
  if (!previous || previous < 0) return t('Consumption:comparisonNone')
  if (current === undefined) return t('Consumption:comparisonError')
  const diff = Math.round(Math.abs((100 * (current - previous)) / previous))
  if (diff < 1) return t('Consumption:comparisonSame')
  return t(current > previous ? 'Consumption:comparisonUp' : 'Consumption:comparisonDown', { diff })
}
