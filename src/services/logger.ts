/** Failures that nobody sees on the screen go to the people who run the app. */
import { Platform } from 'react-native'

import { buildKeys } from '@app/config/buildKeys'
import { IS_PROD } from '@app/config/environment'
import { getChunksBySize as cutBySize } from '@common/text'
import { appVersion, buildNumber, deviceDescription } from '@platform/device'
import { createErrorReports, type ReportExtra } from '@platform/errorReports'

export const errorReporter = createErrorReports({
  accessToken: buildKeys.ROLLBAR_POST_CLIENT_ACCESS_KEY,
  enabled: IS_PROD,
  environment: `ov-${buildKeys.ENV_NAME}`,
  codeVersion: `${appVersion}(${buildNumber}).${Platform.OS}.${buildKeys.UTILITY_NAME}`,
  device: IS_PROD ? deviceDescription : undefined,
  rewriteFilenamePatterns: Platform.OS === 'android' ? ['^address at (.*)$'] : [],
})

/** Returns at once, and never fails. Whatever was thrown becomes an error, so that the report carries a stack. */
export const logException = (failure: unknown, extra?: ReportExtra): void =>
  errorReporter.error(failure instanceof Error ? failure : String(failure), extra)

export const logInformation = (message: string, extra?: ReportExtra): void =>
  errorReporter.info(message, extra)

/** A text in pieces that the secure store takes. A wrong value is reported without itself: it may be a token. */
export const getChunksBySize = (value: unknown, limit: number): string[] =>
  cutBySize(value, limit, (message) => logException(message))
