/** How the outage of an account is told. */
import { writeDate } from '@app/components/calendarDates'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Outage } from '@app/services/accountTypes'

/**
 * Longest subtitle shown whole, in characters. A shortened one has this length too, dots included.
 */
export const MAX_LENGTH = 70

export type OutageState = 'inactive' | 'suspended' | 'active' | 'future'

/**
 * The order decides. No outage, or an empty object, is inactive; a suspension wins even when
 * active is also set; whatever remains is active or, failing that, future. So an outage with only
 * a started_at is future.
 */
function getOutageState(outage?: Outage | null): OutageState {
  if (!outage || Object.keys(outage).length === 0) return 'inactive'
  if (outage.outage_type === 'suspended') return 'suspended'
  return outage.active ? 'active' : 'future'
}

/**
 * The T is part of the match, so a date without a time is passed on as it came, like the worded
 * moments.
 */
const ISO_MOMENT = /^\d{4}-\d\d-\d\dT/

/** The backend sends a moment, or words such as "Hoy a las 18 h". */
export const tellMoment = (moment?: string): string | undefined =>
  moment && ISO_MOMENT.test(moment) ? writeDate(moment, 'DD/MM/YYYY HH:mm [h]') : moment

/**
 * Exactly 70 characters is not too long; 71 is.
 */
export const isTextTruncated = (text = ''): boolean => text.length > MAX_LENGTH

export const truncateText = (text?: string): string | undefined =>
  text && isTextTruncated(text) ? `${text.slice(0, MAX_LENGTH - 3)}...` : text

/**
 * A function, so the texts are translated at each call and not once on import. Empty titles and
 * subtitles are filled from the outage where it has them.
 */
const looks = () => ({
  inactive: {
    icon: 'IconCheck',
    color: 'success' as const,
    background: AppColors.semanticSuccess01,
    title: t('TechnicalStatus:inactiveOutageTitle'),
    subtitle: t('TechnicalStatus:inactiveOutageSubtitle'),
  },
  suspended: {
    icon: 'IconUrgent',
    color: 'error' as const,
    background: AppColors.semanticError01,
    title: '',
    subtitle: t('TechnicalStatus:suspendedService'),
  },
  active: {
    icon: 'IconUrgent',
    color: 'error' as const,
    background: AppColors.semanticError01,
    title: '',
    subtitle: '',
  },
  future: {
    icon: 'IconAlertTriangle',
    color: 'warning' as const,
    background: AppColors.semanticWarning01,
    title: '',
    subtitle: '',
  },
})

/**
 * Title and subtitle use ||, so an empty string from the backend falls through like a missing one.
 * The subtitle takes the description first, then the start of a future outage, then the default of
 * the state. The start is returned apart only beside a description, which keeps it from appearing
 * twice.
 */
export function describeOutage(outage?: Outage | null) {
  const state = getOutageState(outage)
  const look = looks()[state]
  const since = state === 'future' ? tellMoment(outage?.started_at) : undefined
  return {
    ...look,
    state,
    title: outage?.outage_type_label || look.title,
    subtitle: outage?.outage_description || since || look.subtitle,
    /** When it will be, where the description has taken the date's place. */
    since: outage?.outage_description ? since : undefined,
  }
}

const { cases, customerSupport } = UtilityConfiguration

/** Where claims are cases, their own section says how the outage is shown. */
export const outageSettings = (cases.enabled ? cases.parameters : customerSupport).claim.technicalStatus
