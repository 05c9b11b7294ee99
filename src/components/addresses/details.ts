import { t } from '@app/i18n'
import type { CompleteAddress } from '@app/services/addressService'

/** What tells apart the homes at one street number. */
export const getHomeDetails = ({ administrative_area_level_3: town, floor, home }: CompleteAddress = {}) =>
  [floor && `${t('AddressWorkflow:floor')} ${floor}`, home, town].filter(Boolean).join(', ')
