/** What an endpoint takes: a name and a type for each field; a question mark makes it optional. */
type BaseType = 'text' | 'int' | 'num' | 'bool' | 'list' | 'record'
export type FieldType = BaseType | `${BaseType}?`
export type Fields = Record<string, FieldType>

type ValueOf<T> = T extends `${infer B}?`
  ? ValueOf<B> | undefined
  : T extends 'text'
    ? string
    : T extends 'int' | 'num'
      ? number
      : T extends 'bool'
        ? boolean
        : T extends 'list'
          ? unknown[]
          : Record<string, unknown>

export type Values<F extends Fields> = { [K in keyof F]: ValueOf<F[K]> }

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Query values arrive as texts; bodies must hold the real type. */
const readers: Record<BaseType, (value: unknown, fromQuery: boolean) => unknown> = {
  text: (value) => (typeof value === 'string' ? value : undefined),
  int: (value, fromQuery) => {
    const number = fromQuery && typeof value === 'string' && value !== '' ? Number(value) : value
    return Number.isInteger(number) ? number : undefined
  },
  num: (value, fromQuery) => {
    const number = fromQuery && typeof value === 'string' && value !== '' ? Number(value) : value
    return typeof number === 'number' && Number.isFinite(number) ? number : undefined
  },
  bool: (value, fromQuery) => {
    if (fromQuery && (value === 'true' || value === 'false')) return value === 'true'
    return typeof value === 'boolean' ? value : undefined
  },
  list: (value, fromQuery) =>
    Array.isArray(value) ? value : fromQuery && value !== undefined ? [value] : undefined,
  record: (value) => (isRecord(value) ? value : undefined),
}

export type FieldProblem = { field: string; problem: 'missing' | 'wrong'; expected: string }

/** Reads the declared fields out of what came; the first field that is missing or of a wrong type is the problem. */
export function readFields<F extends Fields>(
  source: unknown,
  fields: F,
  fromQuery = false,
): { values: Values<F> } | FieldProblem {
  const record = isRecord(source) ? source : {}
  const values: Record<string, unknown> = { ...record }

  for (const [field, declared] of Object.entries(fields)) {
    const optional = declared.endsWith('?')
    const type = declared.replace('?', '') as BaseType
    const given = record[field]
    if (given === undefined || given === null) {
      if (!optional) return { field, problem: 'missing', expected: type }
      continue
    }
    const value = readers[type](given, fromQuery)
    if (value === undefined) return { field, problem: 'wrong', expected: type }
    values[field] = value
  }

  return { values: values as Values<F> }
}

/** Turns the query of the address into a record: `k[]=a&k[]=b` and repeated keys are lists, `k[name]=v` a record. */
export function readQuery(search: string): Record<string, unknown> {
  const query: Record<string, unknown> = {}
  for (const [rawKey, value] of new URLSearchParams(search)) {
    const inner = /^([^[]+)\[([^\]]*)\]$/.exec(rawKey)
    const key = inner ? inner[1] : rawKey
    const held = query[key]
    if (inner && inner[2] !== '' && !/^\d+$/.test(inner[2])) {
      query[key] = { ...(isRecord(held) ? held : {}), [inner[2]]: value }
    } else if (inner) {
      query[key] = [...(Array.isArray(held) ? held : []), value]
    } else {
      query[key] = held === undefined ? value : [...(Array.isArray(held) ? held : [held]), value]
    }
  }
  return query
}
