/*
 * Checks the rules that decide what a workflow charges and which step is drawn, without rendering
 * anything. Contexts, receipts, products and debts are built by hand and passed straight to the
 * functions, and the expected totals and ids are written out as plain values. Most groups are
 * tables, so a new case is usually a new row. The fixtures are shared within a group, so a changed
 * amount shifts several expected totals at once.
 */
import type { SupplyDebt } from '@app/services/customProceduresService'
import type { WorkflowContext } from '@app/services/workflowsService'

import { totalToPay } from './debts'
import { getPaymentDataByProcedure, toClientNumber } from './procedureDebt'
import { checkProducts, getProductsTotal, groupDigits, readDigits, toAnswer } from './products'
import { findStepForm } from './stepForms'
import { getFirstDebts } from './steps/DebtsSelection'

// The step finder and the debt selection come from modules that import components, so the native
// maps and web view are replaced by stubs. Jest lifts these calls above the imports, which is why
// they work from down here.
jest.mock('@platform/maps', () => ({}))
jest.mock('@platform/webview', () => ({ WebView: () => null }))

/**
 * The default category is the one that a reconnection keeps; the other two are there to be left
 * out.
 */
const receipt = (id: string, SALDO: number, Categoria: 'Recibo' | 'Garantia' | 'Remanente' = 'Recibo') => ({
  ID_RECIBO: id,
  NIS: 7,
  SALDO,
  Categoria,
})

describe('what a procedure costs', () => {
  const debt: SupplyDebt = {
    Recibos: [
      receipt('a', 0.1),
      receipt('b', 0.2),
      receipt('g', 50, 'Garantia'),
      receipt('r', 5, 'Remanente'),
    ],
  }
  // The amount is read from the debt and the bills from the receipts, two separate places, so both
  // must say 10 for the total to match the bills.
  const claimable: WorkflowContext = {
    claimable_debt_response: { debt: { Deuda: 10 }, body: { receipts: [receipt('c', 10)] } },
  }
  // The supply data travels as JSON text within the answer. With null the text is "null", which
  // counts as having no supply data.
  const withSupply = (data: unknown): WorkflowContext => ({
    ...claimable,
    request_data_response: { body: { response_body: { CONTENIDO: JSON.stringify(data) } } },
  })
  const supply = withSupply({
    DeudaConsolidadaSuministro: 100,
    DeudaCliente: 20,
    RecibosSuministro: [receipt('s', 100)],
    RecibosCliente: [receipt('k', 20)],
  })
  const nothing = { Recibos: [] }

  // A reconnection drops the guarantee and the remainder: 0.1 + 0.2 + 10 = 10.3. The others keep
  // them: 0.1 + 0.2 + 50 + 5 + 10 = 65.3. Supply data replaces that sum: a change of holder pays
  // 100 + 20, a termination only the supply's 100. An empty receipt list falls back to the
  // supply's own bills, and an unlisted code has a total but no bills.
  it.each([
    { code: 'wf_Reconexion', context: claimable, debt, total: 10.3, bills: 'abc' },
    { code: 'wf_CambioTitularidad', context: withSupply(null), debt, total: 65.3, bills: 'abgrc' },
    { code: 'wf_BajaDeServicio', context: claimable, debt, total: 65.3, bills: 'abgrc' },
    { code: 'wf_CambioTitularidad', context: supply, debt: null, total: 120, bills: 'sk' },
    { code: 'wf_BajaDeServicio', context: supply, debt: nothing, total: 100, bills: 's' },
    { code: 'wf_Otro', context: claimable, debt, total: 65.3, bills: '' },
    // Nobody has said what is owed: that is not the same as nothing.
    { code: 'wf_Reconexion', context: {}, debt: null, total: undefined, bills: '' },
  ])('$code: $total for $bills', ({ bills, code, context, debt: owed, total }) => {
    const due = getPaymentDataByProcedure(context, owed, code)
    expect(due.totalAmount).toBe(total)
    expect(due.bills.map(({ external_id }) => external_id).join('')).toBe(bills)
  })

  // Leading zeros go only while a digit follows, so a lone "0" survives.
  it.each([
    ['000123', '123'],
    ['10-1001', '10-1001'],
    ['0', '0'],
  ])('asks for supply %s as %s', (nis, number) => expect(toClientNumber(nis)).toBe(number))
})

describe('products to pay', () => {
  const light = { id: 1, name: 'Luz', value: 5000 }
  const meter = { id: 2, name: 'Medidor', value: 900.5, min_value: 300 }

  // Each amount misses its limit by one cent, and the last row meets the minimum exactly: 5000 +
  // 300 = 5300 is allowed.
  it.each([
    { chosen: [], told: 'Debes seleccionar al menos un servicio' },
    { chosen: [{ ...light, value: '' }], told: 'debe ser mayor a cero' },
    { chosen: [{ ...light, value: '5000,01' }], told: 'debe ser menor al saldo' },
    { chosen: [{ ...meter, value: '299,99' }], told: 'El monto mínimo a pagar por Medidor es $300' },
    { chosen: [{ ...light, value: '4999,99' }], minimum: 5000, told: 'La suma de los montos' },
    { chosen: [light, { ...meter, value: '300' }], minimum: 5300 },
  ])('$chosen: $told', ({ chosen, minimum, told }) => {
    const problem = checkProducts(chosen, [light, meter], minimum)
    if (told) expect(problem).toContain(told)
    else expect(problem).toBeUndefined()
  })

  // Drawn points are dropped before grouping anew: "18.2501" becomes 182501, then "182.501". A
  // point at the end turns into the decimal comma, and a third decimal is refused in favour of
  // what was held.
  it.each([
    { typed: '18.2501', held: '18250', shown: '182.501' },
    { typed: '18.250.', held: '18250', shown: '18.250,' },
    { typed: '999', held: 1000, shown: '999' },
    { typed: '18.250,501', held: 18250.5, shown: '18.250,50' },
  ])('draws $typed as $shown', ({ held, shown, typed }) =>
    expect(groupDigits(readDigits(typed, held))).toBe(shown),
  )

  it('sends amounts as numbers, whatever the keyboard writes', () => {
    const chosen = [light, { ...meter, value: '300,5' }]
    expect(getProductsTotal(chosen)).toBe(5300.5)
    expect(toAnswer(chosen).map(({ value }) => value)).toEqual([5000, 300.5])
  })
})

it('counts the debts that must be paid, and never one that can’t be', () => {
  const debt = { client_number: '10-7', amount: 5 }
  const debts = [
    { ...debt, external_id: 'chosen', selected: true },
    { ...debt, external_id: 'required', required: true },
    { ...debt, external_id: 'free' },
    { ...debt, external_id: 'blocked', payable: false, selected: true },
  ]
  expect(getFirstDebts(debts).map(({ external_id }) => external_id)).toEqual(['chosen', 'required'])
})

// The smaller of amount and balance is paid, and a missing balance sets no limit. The last row
// also guards the rounding, as a plain 0.1 + 0.2 isn't exactly 0.3, and an amount that arrives as
// text.
it.each([
  {
    debts: [{ amount: 122960.5, balance: 61480.25 }],
    total: 61480.25,
    because: 'half of it was paid before',
  },
  { debts: [{ amount: 1500, balance: 122960.5 }], total: 1500, because: 'the customer has chosen a part' },
  {
    debts: [{ amount: 0.1 }, { amount: '0.2' as unknown as number }],
    total: 0.3,
    because: 'nothing is paid',
  },
])('pays $total when $because', ({ debts, total }) => {
  expect(totalToPay(debts.map((debt) => ({ ...debt, client_number: '7', external_id: 'a' })))).toBe(total)
})

// The second code contains both "resultado_pago" and "payment_workflow"; the one listed first
// wins. Without the custom mark no code is matched at all.
it.each([
  ['wf_tipo_pago_o_pago_parcial', 'pago_parcial'],
  ['resultado_pago_payment_workflow', 'resultado_pago'],
  ['paso_payment_workflow_2', 'payment_workflow'],
  ['agregar_accionista', ''],
])('%s is drawn by %s', (code, part) => {
  expect(findStepForm({ code, custom: true })).toBe(part)
  expect(findStepForm({ code })).toBe('')
})
