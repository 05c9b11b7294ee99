/**
 * Evaluates the conditions that the backend writes over a form's values ("$age_1 >= 18 && $country_1 == 'AR'").
 * A parser of its own: what a user typed is only ever an operand, never a part of the expression.
 */

type Value = number | string | boolean | null
type Token = { kind: 'value'; value: Value } | { kind: 'operator'; text: string }

const OPERATORS = /^(?:===|!==|==|!=|<=|>=|&&|\|\||[-+*/%<>!()?:]|=)/
const WORDS: Record<string, Token> = {
  true: { kind: 'value', value: true },
  false: { kind: 'value', value: false },
  null: { kind: 'value', value: null },
  and: { kind: 'operator', text: '&&' },
  or: { kind: 'operator', text: '||' },
  not: { kind: 'operator', text: '!' },
}

/** Stands in the text where a value goes, followed by its place in the list. */
const MARK = '\uE000'
const MARKED = /\uE000(\d+);/g

/** An inserted value outside quotation marks: a number or a truth value. Any other text is a name nobody knows. */
function operand(value: unknown): Value {
  if (typeof value === 'number' || typeof value === 'boolean') return value
  const text = String(value ?? '').trim()
  if (/^[-+]?(?:\d+\.?\d*|\.\d+)$/.test(text)) return Number(text)
  if (text === 'true' || text === 'false') return text === 'true'
  throw new Error('Unknown value')
}

function tokenize(source: string, inserted: readonly unknown[]): Token[] {
  const tokens: Token[] = []
  let rest = source.trimStart()
  while (rest) {
    const value = /^\uE000(\d+);/.exec(rest)
    const text = /^(?:"([^"]*)"|'([^']*)')/.exec(rest)
    const number = /^(?:\d+\.?\d*|\.\d+)/.exec(rest)
    const word = /^[A-Za-z_]\w*/.exec(rest)
    const operator = OPERATORS.exec(rest)
    const found = value ?? text ?? number ?? word ?? operator
    if (!found) throw new Error('Unknown character')

    if (value) tokens.push({ kind: 'value', value: operand(inserted[Number(value[1])]) })
    else if (text) {
      const written = text[1] ?? text[2] ?? ''
      const filled = written.replace(MARKED, (_, index: string) => String(inserted[Number(index)] ?? ''))
      tokens.push({ kind: 'value', value: filled })
    } else if (number) tokens.push({ kind: 'value', value: Number(number[0]) })
    else if (word) {
      const known = Object.hasOwn(WORDS, word[0]) ? WORDS[word[0]] : undefined
      if (!known) throw new Error('Unknown name')
      tokens.push(known)
    } else tokens.push({ kind: 'operator', text: found[0] })
    rest = rest.slice(found[0].length).trimStart()
  }
  return tokens
}

const isNumeric = (value: Value) =>
  typeof value === 'number' ||
  (typeof value === 'string' && value.trim() !== '' && !Number.isNaN(Number(value)))

/** A quoted "5" and the number 5 are the same; the backend writes both. */
const same = (a: Value, b: Value) => (isNumeric(a) && isNumeric(b) ? Number(a) === Number(b) : a === b)

const compare = (a: Value, b: Value) =>
  isNumeric(a) && isNumeric(b) ? Number(a) - Number(b) : String(a).localeCompare(String(b))

const BINARY: { [operator: string]: (a: Value, b: Value) => Value }[] = [
  { '||': (a, b) => a || b },
  { '&&': (a, b) => a && b },
  { '==': same, '===': same, '=': same, '!=': (a, b) => !same(a, b), '!==': (a, b) => !same(a, b) },
  {
    '<': (a, b) => compare(a, b) < 0,
    '<=': (a, b) => compare(a, b) <= 0,
    '>': (a, b) => compare(a, b) > 0,
    '>=': (a, b) => compare(a, b) >= 0,
  },
  {
    '+': (a, b) => (isNumeric(a) && isNumeric(b) ? Number(a) + Number(b) : `${a}${b}`),
    '-': (a, b) => Number(a) - Number(b),
  },
  {
    '*': (a, b) => Number(a) * Number(b),
    '/': (a, b) => Number(a) / Number(b),
    '%': (a, b) => Number(a) % Number(b),
  },
]

function parse(tokens: Token[]): Value {
  let position = 0
  const takes = (text: string) => {
    const token = tokens[position]
    const found = token?.kind === 'operator' && token.text === text
    if (found) position += 1
    return found
  }
  const expect = (text: string) => {
    if (!takes(text)) throw new Error(`Expected ${text}`)
  }

  const choice = (): Value => {
    const condition = binary(0)
    if (!takes('?')) return condition
    const yes = choice()
    expect(':')
    const no = choice()
    return condition ? yes : no
  }
  const binary = (level: number): Value => {
    const operators = BINARY[level]
    if (!operators) return unary()
    let left = binary(level + 1)
    for (;;) {
      const token = tokens[position]
      const apply =
        token?.kind === 'operator' && Object.hasOwn(operators, token.text) && operators[token.text]
      if (!apply) return left
      position += 1
      left = apply(left, binary(level + 1))
    }
  }
  const unary = (): Value => {
    if (takes('!')) return !unary()
    if (takes('-')) return -Number(unary())
    if (takes('+')) return Number(unary())
    if (takes('(')) {
      const value = choice()
      expect(')')
      return value
    }
    const token = tokens[position]
    if (token?.kind !== 'value') throw new Error('Expected a value')
    position += 1
    return token.value
  }

  const result = choice()
  if (position < tokens.length) throw new Error('Unexpected end')
  return result
}

/**
 * Whether an expression holds. `names` finds the names in it that stand for values, `valueOf` gives each its
 * value; between quotation marks a value is a part of the text, elsewhere an operand.
 * Throws on an unknown name, and on anything that gives neither a truth value nor a number.
 */
export function evaluateExpression(
  expression: string,
  names: RegExp = /(?!)/g,
  valueOf: (name: string) => unknown = () => undefined,
): boolean {
  const inserted: unknown[] = []
  const source = expression
    .replaceAll(MARK, '')
    .replace(names, (name) => `${MARK}${inserted.push(valueOf(name)) - 1};`)
  const result = parse(tokenize(source, inserted))
  if (typeof result === 'boolean') return result
  if (typeof result === 'number' && !Number.isNaN(result)) return result !== 0
  throw new Error('No truth value')
}
