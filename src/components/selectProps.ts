import { t } from '@app/i18n'

/** The texts and the look that every select of the app shares. */
export const QVSELECT_DEFAULT_PROPS = {
  closeButtonText: t('Forms:selectCloseButtonText'),
  noMatchesText: t('Forms:selectNoMatchesText'),
  noOptionsText: t('Forms:selectNoOptionsText'),
  searchPlaceholder: t('Forms:selectSearchPlaceholder'),
  version: 'V1',
} as const
