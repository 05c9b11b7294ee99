/**
 * The build-configuration keys: what fixes this build's tenant, addresses and vendor tokens.
 * They come from the environment when the app is built (`development.env` holds those of local development)
 * and travel inside the app, so nothing here may need the app to run.
 */

type Rule = { required?: boolean; form?: 'address' | 'number' | 'word' }

const rules = {
  ENV_NAME: { required: true, form: 'word' },
  UTILITY_ID: { required: true, form: 'number' },
  UTILITY_NAME: { required: true, form: 'word' },
  API_BASE_URL: { required: true, form: 'address' },
  API_MOCK_URL: { form: 'address' },
  API_TIME_OUT: { form: 'number' },
  URL_HOST: { required: true },
  APP_IDENTIFIER: { required: true, form: 'word' },
  NOTIFICATIONS_SENDER_ID: {},
  MIXPANEL_TOKEN: {},
  ROLLBAR_POST_CLIENT_ACCESS_KEY: {},
  ORVEL_API_BASE_URL: { form: 'address' },
  ORVEL_API_KEY: {},
  GOOGLE_WEB_CLIENT_ID: {},
  GOOGLE_IOS_ID: {},
  GOOGLE_MAPS_API_KEY: {},
  FACEBOOK_APP_ID: {},
  FACEBOOK_CLIENT_TOKEN: {},
  ANDROID_APPLE_LOGIN_APP_IDENTIFIER: {},
  OUTLOOK_CLIENT_ID: {},
  URL_SCHEME_OUTLOOK: {},
  FIRST_DATA_URL: { form: 'address' },
  FIRST_DATA_STORENAME: {},
  FIRST_DATA_SECRET: {},
  MACRO_URL: { form: 'address' },
  MACRO_STORENAME: {},
  MACRO_SECRET: {},
  PLUSPAGOS_URL: { form: 'address' },
  PLUSPAGOS_STORENAME: {},
  PLUSPAGOS_SECRET: {},
  SERVIPAG_URL: { form: 'address' },
  SENCILLITO_URL: { form: 'address' },
  IP_ECHO_URL: { form: 'address' },
  TRANSACTION_NOTIFICATION_URL: { form: 'address' },
  REACT_APP_CHATBOT_URL: { form: 'address' },
  REACT_APP_CHATBOT_CODE: {},
  CHATBOT_API_URL: { form: 'address' },
  REACT_APP_KUSHKI_MERCHANT_ID: {},
  REACT_APP_UTILITY_ID: {},
} as const satisfies Record<string, Rule>

export type BuildKey = keyof typeof rules
type RequiredKey = { [K in BuildKey]: (typeof rules)[K] extends { required: true } ? K : never }[BuildKey]
export type BuildKeys = Record<RequiredKey, string> & Partial<Record<BuildKey, string>>

/** Stands for the address that serves the page; only browser builds know such an address. */
export const SAME_ORIGIN = 'same-origin'

const forms: Record<NonNullable<Rule['form']>, { test: (value: string) => boolean; says: string }> = {
  address: {
    test: (value) => /^(https?:\/\/[^\s/]+|same-origin)(\/\S*)?$/.test(value),
    says: 'an http(s) address',
  },
  number: { test: (value) => /^\d+$/.test(value), says: 'a whole number' },
  word: { test: (value) => /^[A-Za-z][\w.-]*$/.test(value), says: 'one word' },
}

/** The keys as the environment gives them. Throws one message that names every missing or malformed key. */
export function readBuildKeys(environment: Record<string, string | undefined>): BuildKeys {
  const problems: string[] = []
  const keys: Partial<Record<BuildKey, string>> = {}

  for (const [name, rule] of Object.entries(rules) as [BuildKey, Rule][]) {
    const value = environment[name]?.trim()
    if (!value) {
      if (rule.required) problems.push(`${name} is missing`)
    } else if (rule.form && !forms[rule.form].test(value)) {
      problems.push(`${name} must be ${forms[rule.form].says}`)
    } else {
      keys[name] = value
    }
  }

  if (problems.length > 0)
    throw new Error(`Build configuration: ${problems.join('; ')}. See development.env for an example.`)
  return keys as BuildKeys
}
