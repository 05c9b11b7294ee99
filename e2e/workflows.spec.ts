/** Procedures that the backend leads step by step. */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { cardsPart, REFUSED_NUMBER } from '../backend/cards'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { workflowsPart } from '../backend/workflows'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton').last()
const bank = (page: Page) => page.frameLocator('iframe')
/**
 * Cuts each run down to plain values that can be compared, with the account given by its id.
 */
const runsIn = ({ state }: Backend) =>
  state
    .get(workflowsPart)
    .runs.map(({ account, code, step, values }) => ({ account: account.id, code, step, values }))
/**
 * `charges` is kept because it shows a payment taken twice, which the status alone would not.
 */
const paymentsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, status, total }) => ({ charges, status, total }))

const chooseAccount = async (page: Page, address: string) => {
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText(address).click()
}

/** Tenants can put a workflow in the place of the payment's own steps; here any workflow stands there. */
const openWorkflow = async (page: Page, code: string, changes: Record<string, string> = {}) => {
  // With 'wf_pagar' the text `workflowCode:(0,` becomes `workflowCode:'wf_pagar',otherCode:(0,`.
  // The expression that followed stays whole under another key, so the script remains valid. A
  // test's own changes go in the same call, before the app is opened.
  await changeConfiguration(page, {
    'workflowCode:(0,': `workflowCode:'${code}',otherCode:(0,`,
    ...changes,
  })
  await chooseAccount(page, 'Rivadavia 325')
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
}

/**
 * A number that starts with 4 takes the first card type found, any other the last (`-1`), so type
 * and number agree. The expiry is typed as month and year: '1234' stands for 12/34.
 */
const fillCard = async (page: Page, number: string) => {
  await page.getByLabel('Tipo de Tarjeta').click()
  await page
    .getByText(/^Tarjeta de (débito VISA|crédito Mastercard)$/)
    .nth(number.startsWith('4') ? 0 : -1)
    .click()
  await page.getByLabel('Número de tarjeta').fill(number)
  await page.getByLabel('Vencimiento').fill('1234')
  await page.getByLabel('Cód. seguridad').fill('739')
  await page.getByLabel('Nombre y apellido').fill('Lucía Ferreyra')
}

test('a customer binds the keypad of a prepaid meter', async ({ backend, page }) => {
  // Puts the keypad's entry where the bill details stood, so that the account offers it.
  await changeConfiguration(page, { "{name:'BillDetails'": "{name:'KeyboardBinding'" })
  await chooseAccount(page, 'Los Aromos 2250')
  await page.getByText('Vinculá tu teclado').click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  const serial = page.getByRole('textbox', { name: /Número de serie/ })
  // A serial number the backend doesn't know: the message appears and the customer stays on the
  // same step, able to type another.
  await serial.fill('00000000')
  await nextButton(page).dblclick()
  await expect(page.getByText('No encontramos un teclado con ese número.')).toBeVisible()

  // What was filled in outlives a connection that is lost.
  await serial.fill('12345678')
  backend.state.faults.push({ match: 'POST /api/v1/workflow_responses', network: true })
  await nextButton(page).click()
  await expect(page.getByText(/error de red|conexión/i)).toBeVisible()
  // Emptying the array through its length changes the very list the backend consults; the fault
  // has no `times`, so it is removed by hand before trying again.
  backend.state.faults.length = 0
  await expect(serial).toHaveValue('12345678')
  await nextButton(page).dblclick()
  await expect(page.getByText('¿Se encendió la luz verde?')).toBeVisible()
  // The answer is required, so going on without one must stay on this step.
  await nextButton(page).click()
  await expect(page.getByText('Campo obligatorio')).toBeVisible()
  await page.getByRole('radio', { name: 'Sí' }).click()
  await nextButton(page).dblclick()
  await expect(page.getByText(/Tu teclado quedó vinculado/)).toBeVisible()
  // Comparing with an array of one also shows that the refused number, the lost connection and the
  // double clicks left no second run behind.
  expect(runsIn(backend)).toEqual([
    expect.objectContaining({ step: 'bound', values: { luz: 'Sí', numero_teclado: '12345678' } }),
  ])
})

test('a customer chooses a debt in a workflow and takes a coupon for a part of it', async ({
  backend,
  page,
}) => {
  await openWorkflow(page, 'wf_pagar')
  // Going on with nothing selected is tried first, and must be refused on the spot.
  await nextButton(page).click()
  await expect(page.getByText('Debes seleccionar al menos una deuda')).toBeVisible()
  await page.getByRole('checkbox').first().click()
  await nextButton(page).dblclick()
  await page.getByRole('radio', { name: 'Cupón por una parte' }).click()
  await nextButton(page).dblclick()
  const amount = page.getByRole('textbox', { name: /Monto a pagar/ })
  // The comma is the decimal sign, so this is 1500 pesos and 50 cents, refused for the cents. 999
  // is whole but under the minimum of 1000, and 1500 meets both rules.
  await amount.fill('1500,50')
  await nextButton(page).click()
  await expect(page.getByText('Ingresá el monto en pesos enteros, sin centavos')).toBeVisible()
  await amount.fill('999')
  await expect(page.getByText('El monto mínimo de pago es de $1000')).toBeVisible()
  await amount.fill('1500')
  await nextButton(page).dblclick()
  await expect(page.getByText('El cupón se descargó correctamente')).toBeVisible()
  // The amount is kept as the text that was typed, not as a number.
  expect(runsIn(backend)[0]).toMatchObject({ account: LOCAL, values: { amount: '1500' } })
})

test('a procedure is paid at the bank’s page, refused first and charged once', async ({ backend, page }) => {
  await openWorkflow(page, 'wf_Reconexion')
  await nextButton(page).click()
  await expect(page.getByText('Pagá lo adeudado')).toBeVisible()
  await nextButton(page).dblclick()
  // The bank's page stands in a frame inside the app, so its buttons are looked for through
  // `bank`.
  await bank(page).getByRole('button', { name: 'Rechazar' }).click()
  await expect(page.getByText('No se cobró nada. Podés intentar de nuevo.')).toBeVisible()
  // After a refusal, the next button leads back to the payment step instead of ending the
  // procedure.
  await nextButton(page).click()
  await expect(page.getByText('Pagá lo adeudado')).toBeVisible()
  await nextButton(page).dblclick()
  await bank(page).getByRole('button', { name: 'Pagar' }).dblclick()
  await expect(page.getByText(/Vamos a reconectar el servicio/)).toBeVisible()
  // The refused attempt stays on record with no charge, and the retry is a transaction of its own.
  // The double click on 'Pagar' must still charge once.
  expect(paymentsIn(backend).map(({ charges, status }) => [status, charges])).toEqual([
    ['refused', 0],
    ['approved', 1],
  ])
  expect(debtsOf(backend.state, LOCAL)).toEqual([])
})

test('who has paid by card is never asked to pay again, whatever the workflow missed', async ({
  backend,
  page,
}) => {
  // With no stored cards, the card has to be typed in, which `fillCard` counts on.
  backend.state.get(cardsPart).stored.clear()
  // The last two changes turn false (`!1`) into true (`!0`). They are needed for the end of the
  // test, where the procedure is found again under the profile.
  await openWorkflow(page, 'wf_Reconexion', {
    "procedures:'bco_macro'": "procedures:'decidir'",
    'workflows:{enabled:!1}': 'workflows:{enabled:!0}',
    'myProcedures:{enabled:!1}': 'myProcedures:{enabled:!0}',
  })
  await nextButton(page).click()
  await fillCard(page, REFUSED_NUMBER)
  await nextButton(page).dblclick()
  await expect(page.getByText('No se cobró nada. Podés intentar de nuevo.')).toBeVisible()
  await nextButton(page).click()

  // The form is filled in whole again, as the refused card isn't used for the second attempt.
  await fillCard(page, '4507990000004905')
  // The charge and its registration in the workflow are separate requests. Breaking just the
  // second gives the case in question: the money is taken, and the workflow doesn't know.
  backend.state.faults.push({ match: 'PUT /api/v1/workflow_responses', network: true })
  await nextButton(page).dblclick()
  await expect(page.getByText(/Ya recibimos tu pago, pero falta registrarlo/)).toBeVisible()
  // With the button gone there is no way to pay again from this screen.
  await expect(nextButton(page)).toBeHidden()
  // The connection has to be back before the reload, or the procedure could not be gone on with.
  backend.state.faults.length = 0

  // The app is closed, and the procedure gone on with later.
  await page.reload()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Trámites en curso' }).click()
  await page.getByRole('button', { name: 'Continuar trámite' }).click()
  // Going on leads straight to the end: no card is filled in, and the payment already made is
  // registered. The list below still has a single charge.
  await expect(page.getByText(/Vamos a reconectar el servicio/)).toBeVisible()
  expect(paymentsIn(backend).map(({ charges, status }) => [status, charges])).toEqual([
    ['refused', 0],
    ['approved', 1],
  ])
})

test('a charge that nobody confirms is told neither as paid nor as refused', async ({ backend, page }) => {
  await openWorkflow(page, 'wf_Reconexion', { "procedures:'bco_macro'": "procedures:'decidir'" })
  await nextButton(page).click()
  await fillCard(page, '4507990000004905')
  // The request for the charge itself fails here, so the app can't know whether the money was
  // taken and must not claim either.
  backend.state.faults.push({ match: 'POST /api/v2/payments', network: true })
  await nextButton(page).dblclick()
  await expect(page.getByText(/No pudimos confirmar el pago/)).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Cuentas' })).toBeVisible()
  // The run stays at the payment step, since nothing has told the backend that it was paid.
  expect(runsIn(backend)[0]).toMatchObject({ step: 'payment' })
})

/** Pays at the page that opens beside the app. */
const payOutside = async (page: Page) => {
  // The wait starts before the click and is awaited after it. Awaited at once it would hang, and
  // begun after the click it could miss the page.
  const opened = page.waitForEvent('popup')
  await nextButton(page).dblclick()
  const checkout = await opened
  await checkout.getByRole('button', { name: 'Pagar' }).click()
  // The result page has to be reached before the window is closed, or the payment could be cut off
  // halfway.
  await checkout.waitForURL('**/payment_result/success*')
  await checkout.close()
}

// The gateways differ only in how the customer pays, so each brings its own `pay`. Choosing the
// debt before it and checking the outcome after it are shared.
for (const { gateway, name, pay } of [
  {
    gateway: 'mercadopago',
    name: 'Mercado Pago',
    pay: payOutside,
  },
  {
    gateway: 'kushki-pse',
    name: 'Transferencia bancaria',
    pay: async (page: Page, { state }: Backend) => {
      await nextButton(page).dblclick()
      await page.getByLabel('Selecciona tu banco').click()
      await page.getByText('Banco del Río').click()
      // What was chosen outlives a connection that is lost.
      state.faults.push({ match: /payment_identification/, network: true })
      await nextButton(page).click()
      await expect(page.getByText(/error de red|conexión/i)).toBeVisible()
      state.faults.length = 0
      // The bank isn't chosen again: the next button inside `payOutside` sends what was kept from
      // the failed attempt.
      await payOutside(page)
      await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
      // The bank's site doesn't lead back: the app learns of it when it next reads the account.
      await page.reload()
    },
  },
  {
    gateway: 'pluspagos',
    name: 'PlusPagos',
    pay: async (page: Page) => {
      await nextButton(page).dblclick()
      // This gateway opens in a frame of the app, not in a window of its own, so `payOutside`
      // doesn't serve.
      await bank(page).getByRole('button', { name: 'Pagar' }).dblclick()
      await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
    },
  },
]) {
  test(`a workflow hands the chosen debt to ${name}, and ends on the dashboard`, async ({
    backend,
    page,
  }) => {
    await openWorkflow(page, 'wf_pagar')
    await page.getByRole('checkbox').first().click()
    await nextButton(page).dblclick()
    await page.getByRole('radio', { name }).click()
    await pay(page, backend)
    await expect(page.getByLabel('$122.840,30')).toBeVisible()
    // The first checkbox is the debt 1002-00000301, as `items` confirms. One transaction with one
    // charge is allowed, so a retry or a double click must not add another.
    expect(backend.state.get(paymentsPart).transactions).toMatchObject([
      { charges: 1, gateway, items: [{ id: '1002-00000301' }], status: 'approved' },
    ])
  })
}
