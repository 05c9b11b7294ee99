/** Why an account may not open a plan, as one line. */
import { retrieveErrors } from '@common/errors'

export function isJson(text: string): boolean {
  try {
    const value: unknown = JSON.parse(text)
    return typeof value === 'object' && value !== null
  } catch {
    return false
  }
}

/** Some reasons are a map from a field to what is wrong with it. */
export const getFirstValue = (text: string): unknown => Object.values(Object(JSON.parse(text)))[0]

export const getReason = (error: string): string =>
  isJson(error) ? String(getFirstValue(error) ?? error) : retrieveErrors({ errors: error }, error)
