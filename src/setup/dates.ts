/*
 * Prepares the shared dayjs object once for the whole app: plugins first, since `dayjs.tz` exists
 * only after them, then language and zone.
 */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'
import spanish from 'dayjs/locale/es'

import { UtilityConfiguration } from '@app/config'

const SHORT_MONTHS = ['Ene', 'Feb', 'Mar', 'Abr', 'May', 'Jun', 'Jul', 'Ago', 'Sep', 'Oct', 'Nov', 'Dic']

/** Dates speak the tenant's language and stand in its time zone. */
export const setUpDates = () => {
  const { locale, timezone: zone } = UtilityConfiguration.base.parameters
  for (const plugin of [localizedFormat, customParseFormat, utc, timezone]) dayjs.extend(plugin)
  // The last argument only registers the Spanish locale with these month names; the next line
  // chooses the current one.
  dayjs.locale({ ...spanish, monthsShort: SHORT_MONTHS }, undefined, true)
  dayjs.locale(locale)
  dayjs.tz.setDefault(zone)
}
