/*
 * Pays the oldest debt in parts, as a whole, or not quite yet, and compares the screen with what
 * the backend has recorded. Before each journey the debts are marked as having parts, the matching
 * option is switched on and the account is opened; chooseDebt then leads to the choice that the
 * journeys differ in. The bank's page sits in an iframe, so its buttons are reached through bank.
 * debtIn and paymentsIn read the state anew at each call and don't wait, so a visible message or a
 * poll has to come before them.
 */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const OLDEST = '1002-00000301'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton').last()
const bank = (page: Page) => page.frameLocator('iframe')
/**
 * Gives undefined once the debt is no longer listed, which is how the first journey knows that it
 * is paid in full.
 */
const debtIn = ({ state }: Backend) => debtsOf(state, LOCAL).find(({ external_id }) => external_id === OLDEST)
/**
 * Keeps just the fields that the journeys compare, with each item as a pair of id and amount, so
 * that one toEqual covers the number of payments as well as their content.
 */
const paymentsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, items, status }) => ({
    charges,
    items: items.map(({ amount, id }) => [id, amount]),
    status,
  }))

/** From the dashboard to the choice between all of the oldest debt and parts of it. */
const chooseDebt = async (page: Page) => {
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId(`debtsSelection.${OLDEST}.checkbox`).click()
  // Two quick presses must count as one step, and the choice has to be the screen that follows.
  await nextButton(page).dblclick()
  await expect(page.getByText('Seleccioná qué querés pagar')).toBeVisible()
}

test.beforeEach(async ({ backend, page }) => {
  // Written into the backend's debts before signIn, so the app gets the flag with its first load.
  for (const debt of debtsOf(backend.state, LOCAL)) Object.assign(debt, { has_subconcepts: true })
  await changeConfiguration(page, { 'withSubconcepts:!1': 'withSubconcepts:!0' })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
})

test('a customer pays a part of a debt, and later only what is left of it', async ({ backend, page }) => {
  // Taken before any payment, as the later sums are worked out from the full amount.
  const { amount } = debtIn(backend)!
  await chooseDebt(page)
  await nextButton(page).click()
  await expect(page.getByText('Este campo es requerido')).toBeVisible()
  await page.getByRole('radio', { name: /Elegir conceptos/ }).click()
  await nextButton(page).dblclick()
  // What must be paid is chosen, and can't be left out.
  await expect(page.getByRole('checkbox', { name: /Energía/ })).toBeDisabled()
  // The chosen part is 73 % of the debt, rounded to cents. For 123.45 the product is 9011.85,
  // which rounds to 9012 and gives 90.12.
  const energy = Math.round(amount * 73) / 100
  await nextButton(page).dblclick()
  // A double press at the bank must still charge once: the list below expects a single payment
  // with one charge.
  await bank(page).getByRole('button', { name: 'Pagar' }).dblclick()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 1, items: [[`${OLDEST}-1`, energy]], status: 'approved' }])
  // Subtracting decimals can leave a tiny remainder, so the balance is compared to two places.
  expect(debtIn(backend)?.balance).toBeCloseTo(amount - energy, 2)

  await chooseDebt(page)
  // The total is now what the first payment left, and it is booked under the debt's own id instead
  // of that of a part.
  await page.getByRole('radio', { name: /Pagar el total/ }).click()
  await nextButton(page).dblclick()
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  // The message of the first payment may still be fading away.
  await expect
    .poll(() => paymentsIn(backend)[1])
    .toEqual({
      charges: 1,
      items: [[OLDEST, expect.closeTo(amount - energy, 2)]],
      status: 'approved',
    })
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  expect(debtIn(backend)).toBeUndefined()
})

test('who chose parts first and then all pays all; while the bank works on it nobody pays again', async ({
  backend,
  page,
}) => {
  const { amount } = debtIn(backend)!
  await chooseDebt(page)
  await page.getByRole('radio', { name: /Elegir conceptos/ }).click()
  await nextButton(page).click()
  // Changes the choice of parts and then goes back. None of it may survive: the payment below must
  // hold the whole debt as its one item.
  await page.getByRole('checkbox', { name: /Impuestos/ }).click()
  await page.getByRole('button', { name: 'Anterior' }).click()
  await page.getByRole('radio', { name: /Pagar el total/ }).click()
  await nextButton(page).dblclick()
  await bank(page).getByRole('button', { name: 'Dejar pendiente' }).click()
  await expect(
    bank(page)
      .getByText(/pendiente/i)
      .first(),
  ).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).last().click()
  // A pending payment is recorded with the full amount but without a charge.
  expect(paymentsIn(backend)).toEqual([{ charges: 0, items: [[OLDEST, amount]], status: 'pending' }])

  // The list behind still has the debt chosen, as it was.
  await nextButton(page).click()
  await page.getByRole('radio', { name: /Pagar el total/ }).click()
  await nextButton(page).click()
  await expect(page.getByText('El saldo no puede ser abonado')).toBeVisible()
  // The refusal must come before a second transaction is created, so the pending one remains
  // alone.
  expect(paymentsIn(backend)).toHaveLength(1)
})
