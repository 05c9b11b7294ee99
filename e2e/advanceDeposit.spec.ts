/*
 * Two browser tests walk from the dashboard to an advance deposit, one paid at a bank and one
 * turned into a coupon. Both go through openAccount and then chooseAmount, which expects the
 * dashboard of an account that owes something and leaves the page at the choice of payment type.
 * What the screens say is then compared with what was recorded: the backend's transactions for the
 * bank, the bodies of the page's own requests for the coupon.
 */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
const bank = (page: Page) => page.frameLocator('iframe')
/**
 * Narrowed to three fields so that whole lists can be compared: one transaction too many fails a
 * test, while the other fields don't matter.
 */
const depositsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, items, status }) => ({ charges, items, status }))

/** From the dashboard of an account that owes something, to the ways to pay. */
const chooseAmount = async (page: Page) => {
  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Depósito anticipado' }).click()
  const amount = page.getByLabel('Monto a depositar')
  // One cent under the minimum of $1.000, so the step must stay where it is and let the same field
  // be filled again.
  await amount.fill('999,99')
  await nextButton(page).click()
  await expect(page.getByText('Debe ingresar un valor entre $1.000 y $300.000.')).toBeVisible()
  await amount.fill('1500,75')
  // The second click must not run on into the next step, where no payment type has been chosen
  // yet.
  await nextButton(page).dblclick()
  await expect(page.getByText('Seleccioná el tipo de pago')).toBeVisible()
}

const openAccount = async (page: Page) => {
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
}

test('a customer pays ahead at the bank: once, the amount that was typed, and no debt', async ({
  backend,
  page,
}) => {
  await openAccount(page)
  // Read before any payment, to be compared with the debts at the end: a deposit must not settle
  // them.
  const owed = debtsOf(backend.state, LOCAL)
  const item = { amount: 1500.75, client_number: '10-1001002', concept: 'deposito_anticipado' }

  await chooseAmount(page)
  await page.getByRole('radio', { name: 'Macro' }).click()
  // Aborted in the browser, once, so this attempt never reaches the backend. That is why three
  // attempts leave two transactions.
  await page.route('**/payment_identification', (route) => route.abort(), { times: 1 })
  await nextButton(page).click()
  await expect(page.getByText('Hubo un error de red')).toBeVisible()
  // The choice has to outlive the failure, as the next click goes on without choosing again.
  await expect(page.getByRole('radio', { name: 'Macro' })).toBeChecked()
  await nextButton(page).dblclick()
  await bank(page).getByRole('button', { name: 'Rechazar' }).click()
  await expect(page.getByText('El pago no fue realizado')).toBeVisible()

  await chooseAmount(page)
  await page.getByRole('radio', { name: 'Macro' }).click()
  await nextButton(page).click()
  // A second click on the bank's button must not charge twice; the approved transaction below has
  // charges of 1.
  await bank(page).getByRole('button', { name: 'Pagar' }).dblclick()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  expect(depositsIn(backend)).toEqual([
    { charges: 0, items: [item], status: 'refused' },
    { charges: 1, items: [item], status: 'approved' },
  ])
  expect(debtsOf(backend.state, LOCAL)).toEqual(owed)
})

test('a coupon for a deposit is made once, for whole pesos, and can be downloaded again', async ({
  page,
}) => {
  await changeConfiguration(page, { 'coupon:{enabled:!1,order:1}': 'coupon:{enabled:!0,order:1}' })
  const coupons: unknown[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/payment_document')) coupons.push(request.postDataJSON())
  })
  await openAccount(page)
  await chooseAmount(page)
  await page.getByRole('radio', { name: 'Generar cupón' }).click()
  await nextButton(page).dblclick()
  // Without exact, "$1.500,75" would match too. The 1500,75 that was typed loses its cents here;
  // rounding would have given $1.501.
  await expect(page.getByText('$1.500', { exact: true })).toBeVisible()
  // The double click reached the summary and went no further: no coupon has been asked for yet.
  expect(coupons).toEqual([])

  const coupon = { amount: 1500, client_number: '10-1001002' }
  // The wait for the download starts before the click, or a quick download could be missed.
  await Promise.all([page.waitForEvent('download'), nextButton(page).dblclick()])
  const download = page.getByRole('button', { name: 'Descargar' })
  await expect(download).toBeVisible()
  expect(coupons).toEqual([coupon])
  // Coupons are named after the second in which they are saved.
  await page.waitForTimeout(1000)
  // Downloading again sends the same request once more, hence two equal entries.
  await Promise.all([page.waitForEvent('download'), download.click()])
  expect(coupons).toEqual([coupon, coupon])
})
