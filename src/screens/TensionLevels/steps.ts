/** Which steps a claim has, by its reason, and how it travels. */
import dayjs from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'

import { DATE_FORMATS } from '@app/components/dates'
import {
  DAMAGE_APPLIANCES_SELECTIONS_FORM,
  DAMAGE_APPOINTMENT_FORM,
  DAMAGE_EVENT_DATE_FORM,
  SELECT_REASON_CLAIM,
  TENSION_LEVEL_CLAIM,
} from '@app/config/constants'
import { IS_QAEV, IS_STAGE } from '@app/config/environment'
import { t } from '@app/i18n'
import type { FormField } from '@app/services/formTypes'
import { fieldName } from '@forms/values'

import {
  APPLIANCES_FIELDS,
  CLAIM_FIELDS,
  DESCRIPTION_FIELDS,
  END_KEY,
  EVENT_DATE_FIELDS,
  REASON_FIELDS,
  REASONS,
  START_KEY,
} from './fields'

// readDate passes a format and a strict flag to dayjs, which ignores both unless this plugin is
// loaded, so it has to run before the first date is checked.
dayjs.extend(customParseFormat)

export type Values = Record<string, unknown>

export type TensionLevelStep = {
  /** Under which name the store keeps what the step asks. */
  formName: string
  title: string
  fields: readonly FormField[]
  validate?: (values: Values) => Record<string, string>
  /** Going back from here starts the claim anew. */
  withCheckGoBack?: boolean
}

export const TENSION_LEVELS_FORM_ID = IS_QAEV ? 992 : IS_STAGE ? 1174 : 407

/** Everything but the reason. */
export const CLAIM_FORMS = [
  DAMAGE_EVENT_DATE_FORM,
  DAMAGE_APPLIANCES_SELECTIONS_FORM,
  DAMAGE_APPOINTMENT_FORM,
  TENSION_LEVEL_CLAIM,
]

/**
 * Undefined stands for a date not given yet. Text that doesn't fit the format exactly gives an
 * invalid dayjs object instead, and comparisons with that are false, so the range check stays
 * silent about it.
 */
const readDate = (value: unknown) =>
  typeof value === 'string' && value ? dayjs(value, DATE_FORMATS.DAY_MONTH_YEAR, true) : undefined

/** What happened lies in the past, and ended after it began. */
export function validateEventDateRange(values: Values): Record<string, string> {
  const names = [START_KEY, END_KEY].map((id) => fieldName({ id }))
  const [start, end] = names.map((name) => readDate(values[name]))
  // Compared by day, so a start and an end on the same day are fine. With one of the two dates
  // missing nothing counts as reversed.
  const isReversed = Boolean(start && end?.isBefore(start, 'day'))
  // A start on the 10th with an end on the 9th marks both fields. In the right order each date
  // answers for itself: today passes, tomorrow is wrong, and a missing one is never marked.
  const wrong = [start, end].map((date) => isReversed || date?.isAfter(dayjs(), 'day'))
  // Keyed by form field name, as redux-form expects its errors. An empty object means that the
  // dates hold.
  return Object.fromEntries(
    names.flatMap((name, index) => (wrong[index] ? [[name, t('TensionLevels:invalidDates')]] : [])),
  )
}

const REASON_STEP: TensionLevelStep = {
  formName: SELECT_REASON_CLAIM,
  title: t('TensionLevels:reasonClaimTitle'),
  fields: REASON_FIELDS,
}

/**
 * Both reasons that use this share one form name, so they share what the store keeps; only the
 * title tells them apart.
 */
const claimStep = (title: string): TensionLevelStep => ({
  formName: TENSION_LEVEL_CLAIM,
  title,
  fields: CLAIM_FIELDS,
  validate: validateEventDateRange,
  withCheckGoBack: true,
})

const DAMAGE_STEPS: TensionLevelStep[] = [
  {
    formName: DAMAGE_EVENT_DATE_FORM,
    title: t('TensionLevels:flowDamageDateEventsTitle'),
    fields: EVENT_DATE_FIELDS,
    validate: validateEventDateRange,
    withCheckGoBack: true,
  },
  {
    formName: DAMAGE_APPLIANCES_SELECTIONS_FORM,
    title: t('TensionLevels:flowDamageDamagedAppliancesTitle'),
    fields: APPLIANCES_FIELDS,
  },
  {
    formName: DAMAGE_APPOINTMENT_FORM,
    title: t('TensionLevels:flowDamageDateAppointmentTitle'),
    fields: DESCRIPTION_FIELDS,
  },
]

/**
 * Typed with unknown keys so that a raw form value can be looked up as it is. A reason that has no
 * entry leaves getSteps with the reason step alone.
 */
const STEPS = new Map<unknown, TensionLevelStep[]>([
  [REASONS.VOLTAGE_FLUCTUATION, [claimStep(t('TensionLevels:voltageFluctuationTitle'))]],
  [REASONS.DAMAGE, DAMAGE_STEPS],
  [REASONS.POWER_OUTAGE, [claimStep(t('TensionLevels:powerOutageTitle'))]],
])

/** What there is to fill in. The outcome follows the last of them. */
export const getSteps = (reason?: unknown): TensionLevelStep[] => [REASON_STEP, ...(STEPS.get(reason) ?? [])]

/**
 * On the first step the reason can still change, so the damage title waits until that step is
 * behind.
 */
export const getTopbarTitle = (reason: unknown, isFirst: boolean): string =>
  t(reason === REASONS.DAMAGE && !isFirst ? 'TensionLevels:damageTitle' : 'TensionLevels:topbarDefaultTitle')
