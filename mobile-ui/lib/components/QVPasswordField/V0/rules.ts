import type { PasswordRule } from './types'

/** A rule that can't be read is left out: nothing that is typed could fulfil it. */
export function testRules(rules: readonly PasswordRule[], value: string) {
  return rules.flatMap((rule) => {
    try {
      return [{ ...rule, passes: new RegExp(rule.expression).test(value) }]
    } catch {
      return []
    }
  })
}
