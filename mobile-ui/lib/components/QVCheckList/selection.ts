/** What a check list ticks and reports, apart from how it is drawn. */

export type CheckOption<Value = unknown> = {
  value: Value
  label?: string
  disabled?: boolean
  /** Shows a disabled option ticked, whatever is chosen. */
  checked?: boolean
}

type Selection<Value> = readonly Value[]

/**
 * Forms keep some choices as the text of a list, in JSON or with single quotes. Nothing when the text
 * is no list.
 */
export function convertIfIsString<Value>(value: string): Value[] | undefined {
  for (const text of [value, value.replaceAll("'", '"')]) {
    try {
      const list = JSON.parse(text)
      if (Array.isArray(list)) return list
    } catch {
      // The next way of reading it may fit.
    }
  }
  return undefined
}

export const isChecked = <Value>(
  { checked, disabled, value }: CheckOption<Value>,
  chosen: Selection<Value>,
) => chosen.includes(value) || (!!disabled && !!checked)

/** Whether all, some or none of the options that can be pressed are chosen. */
export function getCoverage<Value>(options: readonly CheckOption<Value>[], chosen: Selection<Value>) {
  const values = new Set(chosen)
  const enabled = options.filter(({ disabled }) => !disabled)
  const ticked = enabled.filter(({ value }) => values.has(value)).length
  const isAll = ticked === enabled.length
  return { isAll, isSome: ticked > 0 && !isAll }
}

export const toggleOne = <Value>(value: Value, chosen: Selection<Value>) =>
  chosen.includes(value) ? chosen.filter((other) => other !== value) : [...chosen, value]

export const toggleAll = <Value>(options: readonly CheckOption<Value>[], chosen: Selection<Value>) =>
  getCoverage(options, chosen).isAll
    ? []
    : options.filter(({ disabled }) => !disabled).map(({ value }) => value)
