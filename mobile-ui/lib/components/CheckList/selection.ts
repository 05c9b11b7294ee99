/** Which options of a check list are chosen, and what a press makes of them. */
export type ListOption = { value: unknown; required?: boolean }

const readList = (text: string): unknown[] | undefined => {
  try {
    const read: unknown = JSON.parse(text)
    return Array.isArray(read) ? read : undefined
  } catch {
    return undefined
  }
}

/** A stored list may be a text, also one written with single quotes. */
export const normalizeValue = (value: unknown): unknown =>
  typeof value === 'string' ? (readList(value) ?? readList(value.replaceAll("'", '"')) ?? []) : value

export const isChecked = (value: unknown, option: ListOption) =>
  !!option.required || (Array.isArray(value) && value.includes(option.value))

export const areAllChecked = (value: unknown, options: ListOption[]) =>
  options.length > 0 && Array.isArray(value) && options.every((option) => value.includes(option.value))

export function toggleOption(value: unknown, pressed: unknown, isSimpleSelection = false): unknown[] {
  const chosen: unknown[] = Array.isArray(value) ? value : []
  if (chosen.includes(pressed)) return chosen.filter((other) => other !== pressed)
  return isSimpleSelection ? [pressed] : [...chosen, pressed]
}

export const toggleAll = (value: unknown, options: ListOption[]): unknown[] =>
  options.filter((option) => option.required || !areAllChecked(value, options)).map((option) => option.value)
