/*
 * Places orders in a shop set up by `SHOP` and checks that refusals, lost answers and changes of
 * mind leave neither a second live order nor a second charge. `fillOrder` brings a test up to the
 * chosen payment method, and the test takes it from there. Failures come from the backend's
 * `isRefusing` and `faults`, or from routes that cut the answer off in the browser. The results
 * are read from the backend's live arrays, compared with the number of orders counted at the
 * start.
 */
import type { Page } from '@playwright/test'

import { orderPaymentsPart } from '../backend/orderPayments'
import { ordersPart } from '../backend/orders'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * Shared by both online methods in `SHOP`: the routes that a payment's success and failure lead
 * to.
 */
const FLOW = "flowKeys:{success:['order_result/success'],error:['order_result/failure']}"

/** A tenant whose products are delivered, and paid in cash, with a stored card or at a gateway's page. */
const SHOP = {
  'orders:{enabled:!1}': 'orders:{enabled:!0}',
  'maxOrdersFromOtherAddresses:2,paymentMethods:(0,r(d[0]).setting)([])': `maxOrdersFromOtherAddresses:2,paymentMethods:[
    {id:'one_click',code:'oneclick',withStoredCards:!0,withOnlinePayment:!0,type:'form',${FLOW}},
    {id:'webpay_plus',code:'webpay',withOnlinePayment:!0,type:'form',${FLOW}}]`,
}

/**
 * Takes the last button in document order when several carry the same name. `exact` keeps longer
 * names that merely contain this one from matching.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

/** Up to the last look at the order, which is paid as `method` says. */
async function fillOrder(page: Page, method: string) {
  await changeConfiguration(page, SHOP)
  await signIn(page)
  await page.getByRole('tab', { name: 'Pedidos' }).click()
  await press(page, 'Nuevo pedido')
  await page.getByText('Garrafa 15 kg').waitFor()
  // The 'Agregar' buttons share one name and are told apart by position: first the product, then
  // inside it one more garrafa, then the regulator, and last the button that puts it all into the
  // order. A change in their order on the screen breaks these lines; the total below would show
  // it.
  await page.getByRole('button', { name: 'Agregar' }).nth(1).click()
  await page.getByText('Incluir Regulador').waitFor()
  await page.getByRole('button', { name: 'Agregar' }).first().click()
  await page.getByRole('button', { name: 'Agregar' }).nth(1).click()
  await press(page, 'Agregar')
  // Two garrafas with one regulator.
  await expect(page.getByText('$ 51.500')).toBeVisible()
  await press(page, 'Siguiente')
  await page.getByText('Forma de pago').waitFor()
  await page.getByRole('button', { name: 'Agregar' }).first().click()
  await page.getByText(method).click()
  await press(page, 'Seleccionar')
}

/** Orders are placed, but the app never hears of it. */
const loseAnswer = (page: Page) =>
  page.route('**/api/v1/orders', async (route) => {
    // Looking up orders uses the same address, so requests other than POST go on as usual.
    if (route.request().method() !== 'POST') return route.fallback()
    // The request has to reach the backend before the abort, or there would be no order to find
    // again. The route stays in place, so later POSTs lose their answers too.
    await route.fetch()
    return route.abort()
  })

test('an order is paid once with a stored card, also after the bank has refused it', async ({
  backend,
  page,
}) => {
  const payments = backend.state.get(orderPaymentsPart)
  // The same array that the backend adds to, so its length has to be kept as a number before
  // anything is ordered.
  const { orders } = backend.state.get(ordersPart)
  const before = orders.length
  await fillOrder(page, 'Tarjeta guardada')
  await page.getByText('**** 4242').click()
  await press(page, 'Seleccionar')
  await press(page, 'Siguiente')
  await expect(page.getByText('2x Garrafa 15 kg - $51.500')).toBeVisible()

  payments.isRefusing = true
  await page.getByRole('button', { name: 'Realizar pedido' }).dblclick()
  await expect(page.getByText('No pudimos procesar tu pedido')).toBeVisible()
  // Lifted after the failure is on the screen, so the first payment is surely refused and the
  // retry accepted.
  payments.isRefusing = false
  await press(page, 'Reintentar pedido')

  await expect(page.getByText('¡Orden recibida!')).toBeVisible()
  // Two payments belong to one order: the first charged 0 times, the second once.
  expect(payments.payments.map(({ charges }) => charges)).toEqual([0, 1])
  expect(orders).toHaveLength(before + 1)

  await press(page, 'Cancelar pedido')
  // The first press opened the cancellation; this one tries to send it without a reason and must
  // be held back.
  await press(page, 'Cancelar pedido')
  await expect(page.getByText('Este campo es requerido')).toBeVisible()
  await page.getByRole('combobox', { name: /^Motivo/ }).click()
  await page.getByText('No tengo dinero').click()
  await press(page, 'Cancelar pedido')
  await expect(page.getByText('Cancelamos tu pedido.')).toBeVisible()
  // New orders stand at the front, so index 0 is the one just placed.
  expect(orders[0]).toMatchObject({ status: 'cancelled', cancellation_reason: 'No tengo dinero' })
})

test('nobody pays again when the answer to a payment is lost', async ({ backend, page }) => {
  const payments = backend.state.get(orderPaymentsPart)
  await fillOrder(page, 'Tarjeta guardada')
  await page.getByText('**** 4242').click()
  await press(page, 'Seleccionar')
  await press(page, 'Siguiente')
  // The pattern is anchored at both ends, so placing the order still works and just the payment's
  // answer gets lost. The payment itself is made, as the count at the end shows.
  backend.state.faults.push({ match: /^POST \/api\/v1\/payments$/, network: true })
  await press(page, 'Realizar pedido')
  await expect(page.getByText('El pago se encuentra pendiente')).toBeVisible()
  // The app can't know how the payment ended, so it may neither report success nor offer to pay
  // again.
  await expect(page.getByText('¡Orden recibida!')).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Reintentar pedido' })).toHaveCount(0)
  await press(page, 'Hacer seguimiento')
  await expect(page.getByText('Pedido en curso')).toBeVisible()
  expect(payments.payments).toHaveLength(1)
})

test("an order whose answer is lost is placed once, and paid at the gateway's page", async ({
  backend,
  page,
}) => {
  const payments = backend.state.get(orderPaymentsPart)
  const { orders } = backend.state.get(ordersPart)
  const before = orders.length
  await fillOrder(page, 'Pago en línea')
  await press(page, 'Siguiente')

  await loseAnswer(page)
  await press(page, 'Realizar pedido')

  // A frame locator is looked up anew with each use, so this one also finds the page that opens
  // after the retry.
  const gateway = page.frameLocator('iframe')
  await gateway.getByRole('button', { name: 'Rechazar' }).click()
  await expect(page.getByText('No pudimos procesar tu pedido')).toBeVisible()
  await press(page, 'Reintentar pedido')
  await gateway.getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('¡Orden recibida!')).toBeVisible()
  expect(orders).toHaveLength(before + 1)
  expect(payments.payments.map(({ charges }) => charges)).toEqual([0, 1])
})

test('an order that was placed unheard is shown before another one is placed', async ({ backend, page }) => {
  const { orders } = backend.state.get(ordersPart)
  const before = orders.length
  await fillOrder(page, 'Efectivo')
  await press(page, 'Siguiente')
  await loseAnswer(page)
  // Nor can it be seen at once what became of it.
  await page.route('**/api/v1/orders?*', (route) => route.abort())
  await press(page, 'Realizar pedido')
  // The lookup has to fail before its route is removed, otherwise the app could find the order at
  // once and this path would go untested.
  await page.getByText('No pudimos procesar tu pedido').waitFor()
  await page.unroute('**/api/v1/orders?*')
  await press(page, 'Volver al pedido')
  await press(page, 'Anterior')
  await press(page, 'Siguiente')
  await press(page, 'Realizar pedido')
  // With lookups working again, pressing the button shows the order placed before instead of
  // adding another: the count rises by one, not two.
  await expect(page.getByText('Pedido en curso')).toBeVisible()
  expect(orders).toHaveLength(before + 1)
})

test('whoever pays in cash after a refused card has one order', async ({ backend, page }) => {
  const { orders } = backend.state.get(ordersPart)
  const before = orders.length
  // Stays on for the whole test; paying in cash isn't touched by it.
  backend.state.get(orderPaymentsPart).isRefusing = true
  await fillOrder(page, 'Tarjeta guardada')
  await page.getByText('**** 4242').click()
  await press(page, 'Seleccionar')
  await press(page, 'Siguiente')
  await press(page, 'Realizar pedido')
  await press(page, 'Volver al pedido')
  await press(page, 'Anterior')
  await page.getByRole('button', { name: /Forma de pago/ }).click()
  await page.getByText('Efectivo').click()
  await press(page, 'Seleccionar')
  await press(page, 'Siguiente')
  await press(page, 'Realizar pedido')
  await expect(page.getByText('¡Orden recibida!')).toBeVisible()
  // The refused order isn't reused but cancelled, and the cash order is new. Two were added and
  // one is live, with the newest first.
  expect(orders).toHaveLength(before + 2)
  expect(orders.slice(0, 2)).toMatchObject([
    { status: 'confirmed', payment_method: { code: 'cash' } },
    { status: 'cancelled' },
  ])
})
