import { toggleAll } from '@kit/QVCheckList/selection'
import type { SelectOption } from '@kit/QVMenu'

export type SelectValue = string | number
export type Option<Value extends SelectValue = SelectValue> = SelectOption<Value> & { value: Value }
export type Choice = SelectValue | readonly SelectValue[] | null | undefined

/** The chosen values, whether one or several can be chosen. 0 is a value like any other. */
export function toList(choice: Choice): readonly SelectValue[] {
  if (choice === null || choice === undefined || choice === '') return []
  return typeof choice === 'object' ? choice : [choice]
}

export function getShownText(options: readonly Option[], chosen: readonly SelectValue[]) {
  const labels = new Map<SelectValue, string | undefined>()
  for (const { label, value } of options) if (!labels.has(value)) labels.set(value, label)
  return chosen.map((value) => labels.get(value) ?? '').join(', ')
}

/** The chosen options first, so that a long list opens on what was chosen. */
export function orderOptions(options: readonly Option[], chosen: readonly SelectValue[]) {
  const values = new Set(chosen)
  const isChosen = ({ value }: Option) => values.has(value)
  return [...options.filter(isChosen), ...options.filter((option) => !isChosen(option))]
}

/** Whether something is chosen that the options, or what stands below them, no longer offer. */
export function shouldReset(options: readonly Option[], chosen: readonly SelectValue[]) {
  if (!chosen.length) return false
  const offered = new Set<SelectValue | undefined>()
  for (const { subOptions = [], value } of options) {
    offered.add(value)
    for (const subOption of subOptions) offered.add(subOption.value)
  }
  return chosen.some((value) => !offered.has(value))
}

/** Selects or clears what is listed; what a search term hides stays chosen. */
export function toggleListed(listed: readonly Option[], chosen: readonly SelectValue[]) {
  const values = new Set(listed.map(({ value }) => value))
  return [...chosen.filter((value) => !values.has(value)), ...toggleAll(listed, chosen)]
}
