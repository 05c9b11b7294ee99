/** The lookup of Spanish texts. The table is complete when this module has loaded, so modules may read texts while they load. */
import { provideTexts } from '@common/texts'

import { additions, texts } from './texts'

/** "Namespace:key", and "Namespace:Group:key" for a text that the table keeps under "Group.key". */
type KeysOf<Table> = {
  [N in keyof Table & string]: keyof Table[N] & string extends infer K extends string
    ? K extends `${infer Group}.${infer Key}`
      ? `${N}:${Group}:${Key}`
      : `${N}:${K}`
    : never
}[keyof Table & string]

export type TextKey = KeysOf<typeof texts> | KeysOf<typeof additions>

export type TextValue = string | number | null | undefined
/** Values by placeholder name. `count` also chooses between singular and plural. */
export type TextValues = { [name: string]: TextValue; count?: TextValue; defaultValue?: string }

type Table = Record<string, Record<string, string>>

function find(namespace: string, key: string): string | undefined {
  for (const table of [additions, texts] as Table[]) {
    const held = Object.hasOwn(table, namespace) ? table[namespace]! : {}
    if (Object.hasOwn(held, key)) return held[key]
  }
  return undefined
}

/** A placeholder ("{{ name }}", "{{-name}}") or a reference to another text ("$t(Base:units, {"count": 3})"). */
const INSERT = /\{\{\s*-?\s*([^\s{}]+)\s*\}\}|\$t\(([^,)]+)(?:,\s*(\{(?:[^{}]|\{\{[^{}]*\}\})*\})\s*)?\)/g

/** Only the table's own text is read for placeholders and references, never a value that was put into it. */
const fill = (text: string, values: TextValues): string =>
  text.replace(INSERT, (_, name?: string, reference?: string, more?: string) =>
    name
      ? String(values[name] ?? '')
      : translate(reference!.trim(), { ...values, ...referenceValues(more, values) }),
  )

function referenceValues(written: string | undefined, values: TextValues): TextValues {
  if (!written) return {}
  const json = written.replace(INSERT, (_, name: string) => JSON.stringify(values[name] ?? ''))
  try {
    return JSON.parse(json) as TextValues
  } catch {
    return {}
  }
}

/**
 * The text of a key that is put together at run time. A key without a text gives the default text,
 * else its own last part.
 */
export function translate(key: string, options: TextValues | string = {}): string {
  const values = typeof options === 'string' ? { defaultValue: options } : options
  const [namespace = '', ...path] = key.split(':')
  const name = path.join('.')
  const plural = values.count !== undefined && values.count !== null && Number(values.count) !== 1
  const text = (plural ? find(namespace, `${name}_plural`) : undefined) ?? find(namespace, name)

  if (text === undefined) return values.defaultValue ?? (path.join(':') || key)
  return text.includes('{{') || text.includes('$t(') ? fill(text, values) : text
}

/** The text of a key of the table. Never throws. */
export const t = (key: TextKey, options?: TextValues | string): string => translate(key, options)

provideTexts(translate)
