/** Which values of a customer or an order a form starts with, as the configuration writes them. */

const step = (value: unknown, key: string): unknown =>
  typeof value === 'object' && value !== null && Object.hasOwn(value, key)
    ? (value as Record<string, unknown>)[key]
    : undefined

/** The value at "phones[0].number"; of paths with "|" between them, the first that leads to something. */
export function getValueFromFieldInfo(record: unknown, path: string): unknown {
  if (path.includes('|'))
    return path
      .split('|')
      .map((one) => getValueFromFieldInfo(record, one))
      .find(Boolean)
  return path
    .replaceAll(/\[(\d+)\]/g, '.$1')
    .split('.')
    .reduce((value, key) => step(value, key.trim()), record)
}

/** Paths with "+" between them stand side by side; a part that is one blank is that blank. */
export const parseFieldInfo = (record: unknown, specification: string): string =>
  specification
    .split('+')
    .map((part) => (part === ' ' ? part : String(getValueFromFieldInfo(record, part) ?? '')))
    .join('')
