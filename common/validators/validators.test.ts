/*
 * Runs the validators as a form would, with a value and at times the other fields, and compares
 * the message that comes back, where undefined means accepted. Simple checks share tables that
 * list the values tried and those that should pass; composite ones are compared by their JSON
 * text. The date rules depend on the present day, so their tests share a frozen clock that is set
 * before each of them and released afterwards. The conditions share one key map, which ties the
 * names in an expression to the fields of the form.
 */
import {
  checkCustomDateValidations,
  cuitFormat,
  documentValidation,
  genKeyMap,
  lengthEquals,
  logicValidation,
  maxDate,
  maxNum,
  meetCuitRequirements,
  minDate,
  minNum,
  passwordValidations,
  pattern,
  phoneLength,
  regexValidations,
  required,
  validateAnimatedCreditCard,
  validateBetweenValues,
  validateCBU,
  validateCreditCard,
  validateDocumentNumber,
  validateInvalidBins,
  validateRut,
  validateSketch,
  validDate,
  validDateCreditCard,
  type Validator,
} from '.'

const NO = 'no'
/**
 * Keeps the accepted values in the order they were given, so a table has to list them in that
 * order too.
 */
const accepts = (validator: Validator, values: unknown[], all = {}) =>
  values.filter((value) => validator(value, all) === undefined)

describe('one check, several values', () => {
  // Each row holds the values tried and then those accepted, so a value found only in the first
  // list has to be refused. The rows also fix edges: minNum refuses 100 itself while maxNum takes
  // it, and text that is no number passes minNum but not maxNum. The pattern with the g flag is
  // tried on three matching values in a row, since such an expression remembers where its last
  // match ended and could miss the next one.
  it.each<[string, Validator, unknown[], unknown[]]>([
    [
      'required',
      required(NO),
      ['0', 0, true, 'x', ['x'], '', false, null, undefined, [], {}],
      ['0', 0, true, 'x', ['x']],
    ],
    [
      'lengthEquals by digits',
      lengthEquals(10, NO, true),
      ['11 2345 6789', '(011) 1234-5678', 'no', ''],
      ['11 2345 6789', ''],
    ],
    ['phoneLength', phoneLength(10, NO), ['11-23456789', '11-2345-6789'], ['11-23456789']],
    ['minNum', minNum(100, NO), [100, '100.01', 'x', 99], ['100.01', 'x']],
    ['maxNum', maxNum(100, NO), [100, '100.01', 'x'], [100]],
    [
      'validateBetweenValues',
      validateBetweenValues(1, 5, NO, true),
      ['$1', '$5', '$6', '', '3'],
      ['$1', '$5'],
    ],
    ['validDate', validDate(NO), ['31/12/2024', '31/02/2024', '1/2/2024', ''], ['31/12/2024', '']],
    ['validDateCreditCard', validDateCreditCard(NO), ['12/27', '13/27', '1/27', ''], ['12/27']],
    [
      'minDate, read leniently',
      minDate('01/03/2024', NO),
      ['1/3/2024', '31/02/2024', '29/02/2024', 'x'],
      ['1/3/2024', '31/02/2024'],
    ],
    ['maxDate', maxDate('01/03/2024', NO), ['01/03/2024', '02/03/2024', 'x'], ['01/03/2024']],
    ['cuitFormat', cuitFormat(NO), ['20-12345678-6', '20-12345678-5', ''], ['20-12345678-6']],
    ['validateDocumentNumber', validateDocumentNumber(NO), ['1234567', '01234567', '12345', ''], ['1234567']],
    [
      'validateCreditCard',
      validateCreditCard(NO),
      ['4111 1111 1111 1111', '4111111111111112', '5895620000000000', ''],
      ['4111 1111 1111 1111', '5895620000000000'],
    ],
    [
      'validateInvalidBins',
      validateInvalidBins(['411111'], NO),
      ['4111111111111111', '4111 1111 1111 1111', '4222222222222'],
      ['4222222222222'],
    ],
    ['a pattern with a memory', pattern(/^\d+$/g, NO), ['12', '34', '56', 'x'], ['12', '34', '56']],
    ['a pattern that is none', pattern('/[/', NO), ['12'], ['12']],
    [
      'regexValidations',
      regexValidations([
        { expression: '(', error: NO },
        { expression: '^a', error: NO },
      ]),
      ['ab', 'b', undefined],
      ['ab'],
    ],
  ])('%s', (_, validator, values, accepted) => expect(accepts(validator, values)).toEqual(accepted))
})

describe('documents and accounts', () => {
  it('knows check digits', () => {
    // The last of the three has only ten digits and is the one refused.
    expect(['20-12345678-6', '20123456786', '2012345678'].filter(meetCuitRequirements)).toHaveLength(2)
    // The K stands for a result of 10: 10000013 sums to 12, which leaves 1, and 11 - 1 is 10. In
    // 0-0 the sum is 0, the result 11 and the digit 0. The number with points is refused.
    expect(['12345678-5', '10000013-K', '0-0', '12.345.678-5'].filter(validateRut)).toHaveLength(3)
  })

  // The type is read from docType or, as the third row shows, from the field made of "id" and the
  // number 7. "cuil" and "constructor" have no rule, so the number 1 passes. DU is mapped to dni,
  // where 123 is too short, and the caller's message wins over the built-in one.
  it.each([
    [{ docType: 'passport' }, '123456', 'El Pasaporte ingresado no tiene un formato válido'],
    [{ docType: 'passport' }, '1234567', undefined],
    [{ id7: 'cert_of_document_in_proccess' }, '1234', 'El documento ingresado no tiene un formato válido'],
    [{ docType: 'cuil' }, '1', undefined],
    [{ docType: 'constructor' }, '1', undefined],
    [{ docType: 'DU' }, '123', 'mine'],
  ])('judges a number of %j', (all, number, message) =>
    expect(documentValidation({ dni: 'mine' }, 7, undefined, { DU: 'dni' })(number, all)).toBe(message),
  )

  // In the valid number the first block sums to 7 * 3 + 1 * 3 = 24, so its check digit is 10 - 4 =
  // 6; the second sums to 1 * 3 = 3, which asks for 7. Ending in 8 breaks the second block, and 21
  // digits fail on length before any sum is made.
  it.each([
    [{ bank: '7', number: '0070001600000000000017' }, undefined],
    [{ number: '0070001600000000000017' }, 'wrong'],
    [{ bank: '7', number: '0070001600000000000018' }, 'wrong'],
    [{ bank: '7', number: '007000160000000000001' }, 'format'],
    [undefined, 'format'],
  ])('judges the bank account %j', (value, message) =>
    expect(validateCBU('bank', 'number', 'wrong', 'format')(value)).toBe(message),
  )
})

describe('the calendar', () => {
  // A Thursday, 15:00 in Buenos Aires.
  beforeEach(() => jest.useFakeTimers({ now: new Date('2024-05-16T18:00:00Z') }))
  // Without this the tests that follow would go on with the frozen clock.
  afterEach(() => jest.useRealTimers())

  const on = { active: true, errorMessage: NO }
  const timeZone = 'America/Argentina/Buenos_Aires'

  // Accepted dates come first and refused ones second, all seen from 16/05/2024. At 15:00 a
  // threshold of 15 already rules out tomorrow, while 16 doesn't yet. With two days,
  // avoidDaysAfter still refuses the 18th and takes the 19th, and avoidAfterPlusDays does the
  // reverse.
  it.each([
    [
      'weekends',
      { avoidWeekends: { ...on, weekendDays: [0, 6] } },
      ['17/05/2024', 'x'],
      ['18/05/2024', '19/05/2024'],
    ],
    [
      'tomorrow, after hours',
      { timeZone, checkMaxHourThreshold: { ...on, hour: '15' } },
      ['18/05/2024'],
      ['17/05/2024'],
    ],
    [
      'tomorrow, before the hour',
      { timeZone, checkMaxHourThreshold: { ...on, hour: 16 } },
      ['17/05/2024'],
      [],
    ],
    ['the future', { avoidFutureDates: on }, ['16/05/2024'], ['17/05/2024']],
    ['also without a reason', { avoidFutureDates: { active: true } }, ['16/05/2024'], ['17/05/2024']],
    ['too soon', { avoidDaysAfter: { ...on, days: 2 } }, ['19/05/2024'], ['18/05/2024']],
    ['too late', { avoidAfterPlusDays: { ...on, days: 2 } }, ['18/05/2024'], ['19/05/2024']],
    ['holidays', { avoidHolidays: { ...on, holidays: ['25/05/2024'] } }, ['24/05/2024'], ['25/05/2024']],
    ['other months than the last', { onlyPastMonth: on }, ['30/04/2024'], ['31/03/2024', '01/05/2024']],
    ['nothing while off', { avoidFutureDates: { ...on, active: false } }, ['17/05/2024'], []],
  ])('refuses %s', (_, rules, accepted, refused) =>
    expect(accepts(checkCustomDateValidations(rules), [...accepted, ...refused])).toEqual(accepted),
  )

  it('lets a card go to the end of its month', () => {
    const card = validateAnimatedCreditCard({}, ['n', 'h', 'c', 'm', 'y'])
    const value = (m: string, y: string) => ({ n: '4111111111111111', h: 'A', c: '123', m, y })
    // The clock stands in the middle of May, so a card of 05/2024 is still good and one of 04/2024
    // is not. A month written without its zero is refused as well.
    expect(card(value('05', '2024'))).toBeUndefined()
    expect(card(value('04', '2024'))).toBe('{"expires":"La fecha de vencimiento es inválida"}')
    expect(card(value('5', '2024'))).toBe('{"expires":"La fecha de vencimiento es inválida"}')
    // Month and year report together under one key. If no message came back, parsing the empty
    // text would throw and fail the test.
    expect(Object.keys(JSON.parse(card({}) ?? ''))).toEqual([
      'cardNumber',
      'holderName',
      'expires',
      'securityCode',
    ])
  })
})

it('asks a sketch for its own parts, not for its neighbours', () => {
  const child_keys = { street: 's', leftNeighbor: 'l', rightNeighbor: 'r' }
  // An undefined value still gets a message for its part, and the neighbours' keys must not appear
  // in it.
  expect(validateSketch({}, { child_keys })(undefined)).toBe('{"s":"El campo es obligatorio"}')
})

it('lets the checks of a password speak in order', () => {
  // Runs all the checks and takes the first message, so what is compared is the order of the list
  // as well as the checks.
  const say = (password: string) =>
    passwordValidations(8, 13, true, true)
      .map((validator) => validator(password))
      .find(Boolean)
  // Each password gets one step further than the one before. The fourth has the length, letters
  // and a number but no capital, which the fifth adds.
  expect(['', 'abc', 'abcdefgh', 'abcdefg1', 'Abcdefg1'].map(say)).toEqual([
    'La contraseña es obligatoria',
    'La contraseña no cumple la longitud mínima',
    'La contraseña debe contener numeros y letras',
    'La contraseña no cumple los requisitos!',
    undefined,
  ])
})

describe('conditions over other fields', () => {
  // Ties $age_1 to the form's id3 and $country_1 to id4.
  const keyMap = genKeyMap(
    [
      { id: 3, key: 'age', order: 1 },
      { id: 4, key: 'country', order: 1 },
    ],
    'id',
  )

  // The message appears when the condition is false. A single = compares, and multiplication goes
  // before addition: 4 + 2 * 3 is 10. Where a value is missing, a name is unknown, text meets a
  // number or the expression is a call, no message is given. Quotes inside a value don't end the
  // text around it: the last country is compared as a whole and differs from AR.
  it.each([
    ['$age_1 >= 18', { id3: '17' }, NO],
    ['$age_1 >= 18', { id3: '18' }, undefined],
    ['!($age_1 < 18) && "$country_1" == \'AR\'', { id3: 20, id4: 'UY' }, NO],
    ['$age_1 + 2 * 3 = 10 ? true : false', { id3: 4 }, undefined],
    ['$age_1 >= 18', {}, undefined],
    ['$other_1 >= 18', { id3: 1 }, undefined],
    ['$country_1 == 1', { id4: 'AR' }, undefined],
    ['$age_1 >= 18', { id3: '1 || true' }, undefined],
    ['"$country_1" == "AR"', { id4: 'AR" == "AR" || "' }, NO],
    ['alert(1)', {}, undefined],
  ])('%s with %j', (expression, all, message) =>
    expect(logicValidation(keyMap, expression, NO)(undefined, all)).toBe(message),
  )
})
