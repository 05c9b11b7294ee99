/** How dates are written where the screen has no room for a phrase. */
export const DATE_FORMATS = {
  DAY_MONTH_YEAR: 'DD/MM/YYYY',
  DAY_MONTH_YEAR_HOUR_MINUTE: 'DD MMM YYYY[,] HH[:]mm [hs]',
  HOUR_MINUTE: 'HH[:]mm [Hrs.]',
} as const
