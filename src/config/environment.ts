import { buildKeys } from './buildKeys'

/** At most one of these is true; a build with another name behaves as one outside production. */
export const IS_PROD = buildKeys.ENV_NAME === 'production'
export const IS_STAGE = buildKeys.ENV_NAME === 'stage'
export const IS_QAEV = buildKeys.ENV_NAME === 'qaev'
export const IS_DEV = buildKeys.ENV_NAME === 'development'
