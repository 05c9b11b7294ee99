/** Gateways that take payments on pages of their own, each opened in its own way. */
import type { Page } from '@playwright/test'

import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
/**
 * Keeps three fields of each transaction, so that toEqual can compare the whole list. A second
 * transaction, for instance from a double click, would fail the comparison even if the first one
 * were right.
 */
const paymentsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, gateway, status }) => ({ charges, gateway, status }))

/**
 * Puts the given method in the place of macro, the one in the configuration, and stops with a
 * single bill ticked. Moving on is left to the caller, because that click is what opens the
 * gateway and each test makes it differently.
 */
const payWith = async (page: Page, method: string) => {
  await changeConfiguration(page, { "paymentMethods:['macro']": `paymentMethods:['${method}']` })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
}

for (const gateway of ['pagadito', 'payway', 'mercadopago']) {
  test(`${gateway} opens over the app once, and the dashboard shows what is left`, async ({
    backend,
    page,
  }) => {
    await payWith(page, gateway)
    // The wait starts before the click, since a window that opens at once would otherwise be
    // missed. It is awaited after the click, as awaiting it here would block for good.
    const opened = page.waitForEvent('popup')
    await nextButton(page).dblclick()
    const checkout = await opened
    await checkout.getByRole('button', { name: 'Pagar' }).click()
    // Closing waits for the result page, so that the payment has gone through before the customer
    // returns to the app.
    await checkout.waitForURL('**/payment_result/success*')
    await checkout.close()
    // The window was simply closed, so the app speaks of the payment with an if. The amount below
    // shows that the dashboard has been read again.
    await expect(page.getByText('Si el pago fue realizado, recibirás la confirmación')).toBeVisible()
    await expect(page.getByLabel('$122.840,30')).toBeVisible()
    expect(paymentsIn(backend)).toEqual([{ charges: 1, gateway, status: 'approved' }])
  })
}

// A refused payment leaves a transaction as well, but one with no charges, so the number of
// charges tells the two cases apart.
for (const { choice, charges, told } of [
  { choice: 'Pagar', charges: 1, told: 'El pago fue realizado en forma exitosa' },
  { choice: 'Rechazar', charges: 0, told: 'El pago no fue realizado' },
]) {
  test(`a gateway's page inside the app ends with "${choice}"`, async ({ backend, page }) => {
    await payWith(page, 'ripsa_boton_simple_debito')
    await nextButton(page).dblclick()
    // The button on the gateway's page is pressed twice too, and still there must be at most one
    // charge.
    await page.frameLocator('iframe').getByRole('button', { name: choice }).dblclick()
    await expect(page.getByText(told)).toBeVisible()
    await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
    // The status is left out of this comparison, while the list must still hold exactly one
    // transaction.
    expect(paymentsIn(backend)).toMatchObject([{ charges, gateway: 'ripsa_boton_simple_debito' }])
  })
}

// The name in the configuration and the one in the transaction can differ: webpay is stored as
// webpay_plus. Where receipt is missing, no receipt is expected.
for (const { gateway, method, receipt } of [
  { method: 'webpay', gateway: 'webpay_plus', receipt: 'Webpay' },
  { method: 'fintoc', gateway: 'fintoc', receipt: 'Fintoc' },
  { method: 'servipag', gateway: 'servipag' },
  { method: 'pluspagos', gateway: 'pluspagos' },
]) {
  test(`${method} takes its form once, and the customer reads that it is paid`, async ({ backend, page }) => {
    await payWith(page, method)
    await nextButton(page).dblclick()
    await page.frameLocator('iframe').getByRole('button', { name: 'Pagar' }).dblclick()
    await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
    // With a receipt the customer has to leave it by a button. For servipag and pluspagos the
    // amount left is expected without another click.
    if (receipt) {
      await expect(page.getByText('Pago realizado con exito')).toBeVisible()
      // Without exact, the name would also match inside longer texts and in other capitals, and
      // several matches make the check fail.
      await expect(page.getByText(receipt, { exact: true })).toBeVisible()
      await page.getByRole('button', { name: 'Volver al inicio' }).click()
    }
    await expect(page.getByLabel('$122.840,30')).toBeVisible()
    expect(paymentsIn(backend)).toEqual([{ charges: 1, gateway, status: 'approved' }])
  })
}

test('deposits and the down payments of plans go through the same gateways', async ({ backend, page }) => {
  // Here the gateways are switched on by entries of their own, unlike the list of methods that
  // payWith changes.
  await changeConfiguration(page, {
    'plusPagos:{enabled:!1,order:5}': 'plusPagos:{enabled:!0,order:5}',
    'webpay:{enabled:!1,order:0}': 'webpay:{enabled:!0,order:0}',
  })
  // Neither locator is tied to an element yet. The frame is searched for when it is used, so the
  // same constant serves the deposit and later the down payment.
  const checkout = page.frameLocator('iframe')
  const paid = page.getByText('El pago fue realizado en forma exitosa')
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Depósito anticipado' }).click()
  // Written with a decimal comma, so that an amount with cents goes through the field.
  await page.getByLabel('Monto a depositar').fill('1500,75')
  await nextButton(page).click()
  await page.getByRole('radio', { name: 'WebPay' }).click()
  await nextButton(page).dblclick()
  await checkout.getByRole('button', { name: 'Pagar' }).click()
  // Waiting for the message lets the first payment end before the second begins, which also
  // settles the order of the two transactions compared at the end.
  await expect(paid).toBeVisible()

  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Plan de pagos' }).click()
  await page.getByTestId('paymentPlan.card.7702').click()
  await page.getByText('Acciones').click()
  await page.getByRole('button', { name: 'Pagar anticipo' }).click()
  await page.getByRole('radio', { name: 'PlusPagos' }).click()
  await nextButton(page).dblclick()
  await checkout.getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('Tu pago del anticipo del plan de pagos fue confirmado')).toBeVisible()
  // In the order they were made: the deposit through WebPay, then the down payment through
  // PlusPagos. Both were started with a double click, and each has one charge.
  expect(paymentsIn(backend)).toEqual([
    { charges: 1, gateway: 'webpay_plus', status: 'approved' },
    { charges: 1, gateway: 'pluspagos', status: 'approved' },
  ])
})

test('Sencillito’s page is opened for the account, and a refusal leads back', async ({ page }) => {
  await payWith(page, 'sencillito')
  await nextButton(page).click()
  const checkout = page.frameLocator('iframe')
  // The number on the gateway's page is that of the chosen account, so it must have been handed
  // over when the page was opened.
  await expect(checkout.getByText('Cliente 10-1001002')).toBeVisible()
  await checkout.getByRole('button', { name: 'Rechazar' }).click()
  await expect(page.getByText('El pago no fue realizado')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
})

test('a coupon is made once, and can be had again', async ({ backend, page }) => {
  await payWith(page, 'paymentCoupon')
  await nextButton(page).click()
  await expect(page.getByText('Revisá y confirma tu cupón de pago')).toBeVisible()
  // Listening starts before the button is pressed, so a quick download isn't missed.
  const saved = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Generar cupón' }).dblclick()
  expect((await saved).suggestedFilename()).toMatch(/^Cupon_pago_.*\.pdf$/)
  await expect(page.getByText('Cupón de pago realizado con éxito')).toBeVisible()
  // The backend notes each request as its method and path in one text, so an exact comparison
  // picks out those that make a coupon.
  const isCoupon = (request: string) => request === 'POST /api/v1/bills/payment_document'
  // The double click must send a single request, which the one download alone wouldn't prove.
  expect(backend.state.requests.filter(isCoupon)).toHaveLength(1)
  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  // Making a coupon doesn't pay the bill, so the dashboard still offers to pay.
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
})

test('a transfer shows the code to scan, and a gateway that can’t be reached leads back', async ({
  backend,
  page,
}) => {
  await payWith(page, 'ripsa_transferencia')
  await nextButton(page).click()
  await expect(page.getByLabel('Código QR')).toBeVisible()
  // Showing the code already starts a transaction, but nothing is charged until somebody pays it.
  expect(paymentsIn(backend)).toEqual([{ charges: 0, gateway: 'ripsa_transferencia', status: 'started' }])

  await page.getByRole('button', { name: 'Volver' }).click()
  // This fault imitates a broken connection instead of an error status. It has no number of times,
  // unlike those in the other tests that are meant to be followed by a successful retry.
  backend.state.faults.push({ match: 'payment_identification', network: true })
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
  // The same way as payWith, from the dashboard on, but this time the step that showed the code
  // can't reach the gateway.
  await nextButton(page).click()
  await expect(page.getByText('Hubo un error de red')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
})
