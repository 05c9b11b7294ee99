/**
 * The number formatter: every amount, consumption and percentage on a screen is written by it, in the
 * tenant's locale. Locale and currency symbol are read once, when this module loads.
 */
import { UtilityConfiguration } from '@app/config'
import numeral from 'numeral'

export const DEFAULT_CURRENCY = '$'

const FALLBACK_LOCALE = 'es-AR'
const symbol = UtilityConfiguration.currency.parameters.prefix || DEFAULT_CURRENCY

const abbreviations = { thousand: 'k', million: 'm', billion: 'b', trillion: 't' }
const noAbbreviations = { thousand: '', million: '', billion: '', trillion: '' }

const points = { thousands: '.', decimal: ',' }
const commas = { thousands: ',', decimal: '.' }

const ordinals: Record<number, string> = { 1: 'ro', 2: 'do', 3: 'ro' }
const ordinal = (number: number) => ordinals[number] ?? 'to'

const locales = {
  'es-AR': { delimiters: points, abbreviations, ordinal, currency: { symbol } },
  'es-CL': { delimiters: points, abbreviations, ordinal, currency: { symbol } },
  'es-SV': { delimiters: commas, abbreviations, ordinal, currency: { symbol } },
  'es-PE': { delimiters: commas, abbreviations: noAbbreviations, ordinal, currency: { symbol: 'S/' } },
  'es-PA': { delimiters: commas, abbreviations, ordinal, currency: { symbol } },
}

for (const [name, locale] of Object.entries(locales)) numeral.register('locale', name, locale)

const wanted = UtilityConfiguration.base.parameters.locale
// The library's own locales are many, and hardly a tenant needs one.
if (!Object.hasOwn(locales, wanted)) require('numeral/locales')
numeral.locale(numeral.locales[wanted.toLowerCase()] ? wanted : FALLBACK_LOCALE)

/**
 * Halves go away from zero. The library hands over the digits that count with an exponent ("1.005e+2"), which
 * keeps 1.005 exact; a percentage has already been multiplied, so the noise behind its 15th digit is dropped.
 */
const round = (value: number) => {
  const exact = Number(Number(value).toPrecision(15))
  return Math.sign(exact) * Math.round(Math.abs(exact))
}

/** Below this the library sees an exponent instead of digits. */
const SMALLEST_WRITTEN = 1e-6

function read(value: unknown): number {
  let number = 0
  if (typeof value === 'number') number = value
  else if (typeof value === 'string')
    // The backend sends some amounts as texts ("1500.50"); anything else was written for people ("1.500,50").
    number = /^\s*[-+]?\d*\.?\d+\s*$/.test(value) ? Number(value) : Number(numeral(value).value())
  return Number.isFinite(number) && Math.abs(number) >= SMALLEST_WRITTEN ? number : 0
}

export type NumberText = { format: (pattern?: string | null) => string; value: () => number }

/** `numberFormatter(1234.5).format('$0,0.00')` is "$1.234,50". What isn't a number is written as 0. */
export function numberFormatter(value: unknown): NumberText {
  const number = read(value)
  return {
    value: () => number,
    format: (pattern) => {
      const asked = pattern || '0,0'
      // Without abbreviations a number is written whole: "1.23" for 1234 would be wrong by a thousand.
      const written = numeral.localeData().abbreviations.thousand ? asked : asked.replace(/ ?a$/, '')
      const text = numeral(Math.abs(number)).format(written, round)
      // What rounds to zero has no sign; with one the library would write "0$".
      return number < 0 && /[1-9]/.test(text) ? numeral(number).format(written, round) : text
    },
  }
}
