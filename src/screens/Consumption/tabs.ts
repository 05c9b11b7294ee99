import type { ConsumptionTab } from '@app/config/types'

export const SUMMARY = 'SUMMARY'
export const PROJECTION = 'PROJECTION'

/** The value of the tab that a link names by its position; else that of the first one. */
export function getTabFromParams(
  { tab }: { tab?: number | string | null } = {},
  tabs: readonly Pick<ConsumptionTab, 'value'>[],
): string {
  const named = tabs[Number.parseInt(String(tab ?? ''), 10)]
  return (named ?? tabs.find(({ value }) => value))?.value ?? SUMMARY
}
