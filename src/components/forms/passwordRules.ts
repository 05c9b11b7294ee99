/** What this distributor asks of a new password, as checks and as the list that follows what is typed. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import {
  atLeastOneLowerCaseRegex,
  atLeastOneNumberRegex,
  atLeastOneUpperCaseRegex,
  letters,
  safePattern,
  symbols as commonSymbols,
} from '@common/patterns'
import { required, type Validator } from '@common/validators'
import type { ValidationGroup, ValidationItem } from '@kit/QVValidation'

const { inputs, passwordValidations } = UtilityConfiguration
/**
 * The fallback is for a missing setting only; a configured 0 stays 0.
 */
const minLength = inputs.password.minLength ?? 8
const maxLength = inputs.password.maxLength ?? 999
const symbols = safePattern(inputs.password.symbols) ?? commonSymbols

/**
 * Rules with `isLimit` must all hold. The others are requirements, of which a minimum number may
 * be enough.
 */
type Rule = { id: string; text: string; passes: (password: string) => boolean; isLimit?: boolean }

/**
 * The order counts: the first unmet rule gives the error text, and the checklist and hints follow
 * it too.
 */
const rules: Rule[] = [
  {
    id: 'passwordRequired',
    text: t('Forms:passwordRequired'),
    passes: (password) => password !== '',
    isLimit: true,
  },
  {
    id: 'passwordMinLength',
    text: t('Forms:minimumPasswordCharacters', { minLength }),
    passes: (password) => password.length >= minLength,
    isLimit: true,
  },
  {
    id: 'passwordMaxLength',
    text: t('Forms:maximumPasswordCharacters', { maxLength }),
    passes: (password) => password.length <= maxLength,
    isLimit: true,
  },
  {
    id: 'passwordAtLeastOneLowercase',
    text: t('Forms:atLeastOneLowercase'),
    passes: (password) => atLeastOneLowerCaseRegex.test(password),
  },
  {
    id: 'passwordAtLeastOneSymbol',
    text: t('Forms:atLeastOneSymbol'),
    passes: (password) => symbols.test(password),
  },
  {
    id: 'passwordAtLeastOneUppercase',
    text: t('Forms:atLeastOneUppercase'),
    passes: (password) => atLeastOneUpperCaseRegex.test(password),
  },
  {
    id: 'passwordAtLeastOneDigit',
    text: t('Forms:atLeastOneDigit'),
    passes: (password) => atLeastOneNumberRegex.test(password),
  },
  {
    id: 'passwordAtLeastOneLetter',
    text: t('Forms:atLeastOneLetter'),
    passes: (password) => letters.test(password),
  },
]

const enabledIds: readonly string[] = passwordValidations.enabledValidations
/**
 * Filtering `rules`, not the configured ids, keeps the order above whatever the order in the
 * configuration; an unknown id has no effect.
 */
const enabled = rules.filter(({ id }) => enabledIds.includes(id))
const limits = enabled.filter(({ isLimit }) => isLimit)
const requirements = enabled.filter(({ isLimit }) => !isLimit)
const asked = passwordValidations.minimumValidations
/**
 * Without a positive minimum every enabled requirement is needed: with five enabled, 3 asks for
 * any three and 0 for all five.
 */
const needed = asked > 0 ? asked : requirements.length

/**
 * A field without a value counts as an empty password, so the rules can rely on a string.
 */
const textOf = (value: unknown) => (typeof value === 'string' ? value : '')

/**
 * From the general to the particular: a value at all, then the limits, then the number of
 * requirements met. The first check applies even where 'passwordRequired' is not enabled.
 */
export const newPasswordRules: Validator[] = [
  required(t('Forms:passwordRequired')),
  (value) => limits.find(({ passes }) => !passes(textOf(value)))?.text,
  (value) => {
    const missing = requirements.filter(({ passes }) => !passes(textOf(value)))
    // With all five requirements enabled and three needed, "abcdefgh" meets two, lowercase and
    // letter, so the text for the missing symbol is shown; "abcdefg1" meets three and passes. If
    // more are asked for than are enabled, meeting them all still passes, as nothing is missing
    // then.
    return requirements.length - missing.length < needed ? missing[0]?.text : undefined
  },
]

const HIDDEN_WHILE_MET = ['passwordRequired', 'passwordMaxLength']

/** Each rule with a mark; unmet ones turn red only once the customer has left the field. */
export function passwordChecklist(password: string, touched: boolean): ValidationGroup[] {
  const item = ({ text, passes }: Rule): ValidationItem => ({
    text,
    status: passes(password) ? 'success' : touched ? 'error' : 'default',
  })
  // The minimum length is listed all the time. The two hidden ones appear only when broken, and
  // not on an untouched empty field: a password that is too long shows its limit while it is being
  // typed.
  const shownLimits = limits.filter(
    ({ id, passes }) => !HIDDEN_WHILE_MET.includes(id) || (!passes(password) && (touched || password !== '')),
  )
  // With no minimum configured there is nothing to put in a title, so everything forms one group.
  if (asked === 0) return [{ items: [...shownLimits, ...requirements].map(item) }]
  return [
    { items: shownLimits.map(item) },
    {
      title: t('Forms:minimumValidationsRequired', { minimumValidations: asked }),
      items: requirements.map(item),
    },
  ]
}

/** The rules that the configuration wants named before anybody types. */
export function passwordHints(): string {
  // Picks from all rules, not just the enabled ones: the hints have a list of their own.
  const named: readonly string[] = passwordValidations.passwordValidationHints.parameters.rules
  const lines = rules.filter(({ id }) => named.includes(id)).map(({ text }) => `- ${text}`)
  return t('LoginForm:hints', { rules: lines.join('\n') })
}
