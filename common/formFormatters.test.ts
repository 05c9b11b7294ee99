/*
 * Checks what form fields keep of typed text and which values the app's validators accept.
 * Normalizers run from tables that map a typed text to the kept one, first on whole texts, then
 * also key by key with the previous value passed along. Validators return undefined for an
 * accepted value and their message otherwise; the age checks run on a frozen clock.
 */
import { maxYears, minYears, numberWithDecimals, selectedAccountsValidation } from './formFormatters'
import {
  cuitFormatter,
  dashedAccountFormatter,
  formatCreditCardNumber,
  formatExpirationDate,
  noEmojis,
  normalizeAll,
  normalizeByRegex,
  normalizeDate,
  normalizeDni,
  normalizeNumberWithDecimalsInput,
  normalizeOnlyNumbers,
  normalizePhone,
  type Normalizer,
  numberMaxLength,
  numbersWithDecimals,
  phoneDashedNormalizer,
  replaceByRegex,
  rutNormalizer,
  withoutPaste,
} from './normalizers'

describe('typed text', () => {
  // Separators are put in as soon as a group is full: 201 becomes 20-1. Some formatters also cut,
  // so 120320245 loses its ninth digit, while cuitFormatter keeps a twelfth. numberMaxLength(3)
  // counts digits only: 1.234,5 keeps 1, 2 and 3 with both separators.
  it.each<[string, Normalizer, Record<string, string>]>([
    [
      'cuitFormatter',
      cuitFormatter,
      {
        '20': '20',
        '201': '20-1',
        '2012345678': '20-12345678',
        '20123456786': '20-12345678-6',
        '20-12345678-6': '20-12345678-6',
        '201234567861': '20-12345678-61',
      },
    ],
    [
      'normalizeDate',
      normalizeDate,
      { '12': '12', '1203': '12/03', '120324': '12/03/24', '120320245': '12/03/2024' },
    ],
    [
      'phoneDashedNormalizer',
      phoneDashedNormalizer,
      { '1234': '1234', '12345': '1234-5', '123456789': '1234-5678' },
    ],
    [
      'dashedAccountFormatter',
      dashedAccountFormatter(2),
      { '12': '12', '123456': '12-3456', '9-3300417': '9-3300417' },
    ],
    ['rutNormalizer', rutNormalizer, { '1234567': '1234567', '12.345.678k': '12345678-K' }],
    ['formatCreditCardNumber', formatCreditCardNumber, { '41111': '4111 1', '4111-1111x': '4111 1111' }],
    ['formatExpirationDate', formatExpirationDate, { '12': '12', '1227': '12/27' }],
    ['numberMaxLength', numberMaxLength(3), { '1.234,5': '1.23,' }],
    ['noEmojis', noEmojis, { 'Ñandú 👩‍🚀✅ n° 1': 'Ñandú  n° 1' }],
    ['replaceByRegex', replaceByRegex(/\d/, '#'), { a1b2: 'a#b#' }],
  ])('%s', (_, normalize, cases) => {
    for (const [typed, kept] of Object.entries(cases)) expect(normalize(typed)).toBe(kept)
    expect(normalize('')).toBe('')
  })

  it.each<[string, Normalizer, Record<string, string>]>([
    ['normalizeDni', normalizeDni(), { '28.456.123': '28456123', '0123': '123', '123456789': '12345678' }],
    ['normalizeOnlyNumbers', normalizeOnlyNumbers(), { '12 345 678': '12345678', '4-77310': '477310' }],
    ['normalizePhone', normalizePhone(), { '1234-5678': '1234-5678', '12-34-5': '12-345' }],
    [
      'normalizeNumberWithDecimalsInput',
      normalizeNumberWithDecimalsInput(),
      { ',': ',', '1,255': '1,25', '1,2,3': '1,23' },
    ],
    ['numbersWithDecimals', numbersWithDecimals, { '1.25': '1,25', '$1.500': '1,50' }],
    ['normalizeByRegex', normalizeByRegex(/a|b/), { a: 'a', ab: 'a', xa: 'a' }],
  ])('%s drops what it refuses and nothing else, however it arrives', (_, normalize, cases) => {
    for (const [typed, kept] of Object.entries(cases)) {
      expect(normalize(typed)).toBe(kept)
      // The box holds a refused character for a moment, so the next key comes together with it.
      let [shown, owned] = ['', '']
      // The key is added to the raw text and not to the cleaned one, so the normalizer sees
      // refused characters again on later keys and must still end at the same result as for the
      // whole text. Only the final value is compared.
      for (const key of typed) {
        shown += key
        owned = normalize(shown, owned) ?? ''
      }
      expect(owned).toBe(kept)
    }
  })

  it('takes a character where the cursor stands, and none beyond the longest text', () => {
    expect(normalizeDni()('12x34', '1234')).toBe('1234')
    expect(normalizeDni()('12934', '1234')).toBe('12934')
    // A ninth digit typed in front leaves the old text as it was. Cutting the new text to eight
    // would give 91234567 and silently lose the last digit.
    expect(normalizeDni()('912345678', '12345678')).toBe('12345678')
  })

  it('refuses what was pasted where only typing counts', () => {
    // One character more than the previous text counts as typing; a text that differs by more
    // leaves the previous one in place.
    expect([withoutPaste('before1', 'before'), withoutPaste('a whole address', 'before')]).toEqual([
      'before1',
      'before',
    ])
  })

  it('passes a value through all normalizers', () => {
    expect(normalizeAll([normalizeDni(), numberMaxLength(3)])('12345', '1')).toBe('123')
  })
})

describe('validators of the app', () => {
  it('takes the day of a birthday for of age', () => {
    // Month 4 is May, so today is 16 May 2024 at noon. The limit for 18 years is noon of
    // 16/05/2006; that date is read as midnight and passes, the next day doesn't. For 100 years,
    // the day of the birthday itself is already refused.
    jest.useFakeTimers({ now: new Date(2024, 4, 16, 12) })
    const adult = minYears(18, 'no', true)
    expect(['16/05/2006', '17/05/2006', '', 'x'].map((value) => adult(value))).toEqual([
      undefined,
      'no',
      'no',
      'no',
    ])
    expect(['17/05/1924', '16/05/1924'].map((value) => maxYears(100, 'no', true)(value))).toEqual([
      undefined,
      'no',
    ])
    jest.useRealTimers()
  })

  it('has rules of its own', () => {
    // The filter keeps accepted values. Refused are 12,3 with its single decimal and ,12 without a
    // whole part; a comma with nothing after it passes.
    expect(
      ['12,34', '12', '12,', '1,23,4', '12,3', ',12'].filter((v) => !numberWithDecimals('no')(v)),
    ).toHaveLength(4)
    const accounts = selectedAccountsValidation()
    expect(accounts([])).toBe('Forms:selectAnAccount')
    // One account without a relationship is enough to refuse the whole list.
    expect(accounts([{ relationship: 'Titular' }, {}])).toBe('Forms:asignRelationshipToAccounts')
    expect(accounts([{ relationship: 'Titular' }])).toBeUndefined()
  })
})
