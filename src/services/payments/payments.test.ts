/*
 * Runs the payment rules on literal input and compares the results with literal expectations: the
 * card payload, the sum of debts, the stored cards on offer, Mercado Pago's items and First Data's
 * form and reply. The payload functions are plain calls. Only the First Data form is awaited and
 * depends on the time, so its test fakes the clock.
 */
import { generatePaymentFormFD, getFDData } from './firstData'
import { getFilteredStoredCards, getPaymentPayload, mercadoPagoItemsMapper, owedTotal } from './payload'

describe('the payment of a card', () => {
  it.each([
    {
      name: 'debts',
      data: {
        amount: '70.5',
        email: 'Ana@Example.com',
        debts: [{ external_id: 'a', client_number: '1', amount: '70.5' }],
      },
      payload: {
        total_amount: 70.5,
        email: 'ana@example.com',
        bills: [{ external_id: 'a', client_number: '1', amount: 70.5 }],
      },
    },
    { name: 'no debts at all', data: { debts: [], amount: 'x' }, payload: { total_amount: 0, bills: [] } },
    {
      name: 'an amount',
      data: { amount: 5, clientNumber: '1', concept: 'recarga_prepaga', email: null },
      payload: {
        total_amount: 5,
        email: undefined,
        bills: [{ amount: 5, client_number: '1', concept: 'recarga_prepaga' }],
      },
    },
  ])('of $name', ({ data, payload }) => {
    // An empty debts list still counts as given, so bills stays empty instead of falling back to
    // one bill for the total; the unreadable amount 'x' becomes 0. The first row expects
    // external_id, which getPaymentPayload sends only while the configured strategy is not
    // BALANCE_FORWARD.
    expect(getPaymentPayload(data)).toMatchObject(payload)
  })
})

it('adds up debts to the cent, also those that come as texts', () => {
  expect(owedTotal([{ amount: 100.1 }, { amount: '50.25' }, { amount: 0.2 }])).toBe(150.55)
})

// A limit is exceeded only by a larger amount: 999999 still passes for visa_credito and 1000000
// does not. nativa_credito stays on offer there because it is not among the listed credit types;
// it goes only in the last row, where both limits are exceeded and the list is emptied outright. A
// missing amount counts as 0.
it.each([
  [undefined, ['visa_debito', 'visa_credito', 'nativa_credito']],
  [999999, ['visa_debito', 'visa_credito', 'nativa_credito']],
  [1000000, ['visa_debito', 'nativa_credito']],
  [99999999999999, []],
])('offers for %s the stored cards %j', (amount, methods) => {
  const cards = ['visa_debito', 'visa_credito', 'nativa_credito'].map((method) => ({
    token: method,
    payment_method: method,
  }))
  expect(getFilteredStoredCards(cards, amount).map(({ token }) => token)).toEqual(methods)
})

it('names Mercado Pago’s items by their debt, signed where the backend signed them', () => {
  const items = [
    { client_number: '1', amount: 2, external_id: 'a', signature: 's', timestamp: 't' },
    { client_number: '1', amount: 3, id: 'b', signature: '' },
  ]
  // The empty signature is falsy, so its key is left out instead of being sent as ''.
  expect(mercadoPagoItemsMapper(items)).toEqual([
    { client_number: '1', amount: 2, id: 'a', signature: 's', timestamp: 't' },
    { client_number: '1', amount: 3, id: 'b' },
  ])
})

describe('First Data', () => {
  const settings = {
    storeName: 'S',
    currency: 'ARS',
    secret: 'shh',
    oid: 'O1',
    bills: [{ Ref_Pago: 'a', Imp: 2 }],
    utilityId: '1',
  }
  const card = { number: '4507 9900', expiry: '07/27', cvc: '123', name: 'Ana Paz' }

  // The card's values may sit under credit_card.values or directly in credit_card, and the card
  // type may be a label or a code; both rows must give the same card fields.
  it.each([
    { method: { credit_card: { values: card }, card_type: 'Visa Crédito' }, kind: 'credit', number: 1 },
    { method: { credit_card: card, card_type: 'visa_debito' }, kind: 'debit', number: 2 },
  ])('gets a $kind card, its time in the zone that the form names', async ({ kind, method, number }) => {
    // Three hours behind UTC, 01:02:03 on 1 June is 22:02:03 on 31 May, so the expected time also
    // proves that the date moves back with the hour.
    jest.useFakeTimers({ now: new Date('2026-06-01T01:02:03Z') })
    const form = await generatePaymentFormFD({ amount: '2.00', methodInfo: method }, settings)
    jest.useRealTimers()

    const fields = new URLSearchParams(form)
    expect(Object.fromEntries(fields)).toMatchObject({
      txndatetime: '2026:05:31-22:02:03',
      cardnumber: '45079900',
      expmonth: '07',
      expyear: '27',
      holdername: 'ANA PAZ',
      cardFunction: kind,
      customParam_itemsstring0: '{"Ref_Pago":"a","Imp":2}',
      customParam_additionalInfo: `{"origen":300,"tipo_tarjeta":${number}}`,
    })
    // URLSearchParams has already turned the plus back into a space above, so the encoding itself
    // can only be checked on the raw text.
    expect(form).toContain('holdername=ANA+PAZ')
    expect(form).not.toContain('shh')
  })

  it('answers a page whose hidden fields count under any spelling', () => {
    const data = '<input type="hidden" name="Status" value=" APPROVED">\n<input name="other" value="x">'
    // The key comes out in lower case and the value without its leading space; the input that is
    // not hidden adds nothing.
    expect(getFDData({ data })).toEqual({ status: 'APPROVED' })
    expect(getFDData({ data: '<html></html>' })).toEqual({})
  })
})
