/** Tenants whose customers pay a balance of the account instead of single debts. */
import type { Page } from '@playwright/test'

import { accountsPart, balancesOf, LOCAL } from '../backend/accounts'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
/**
 * The total is kept so that a charge can be compared with the balance it was meant to pay.
 */
const chargesIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, status, total }) => ({ charges, status, total }))

/**
 * Leaves the page at the choice of a balance. The changes of a test are spread last, so they can
 * add to the switch of strategy or override it.
 */
const openBalances = async (page: Page, backend: Backend, changes = {}) => {
  backend.state.get(accountsPart).hasConcepts = true
  await changeConfiguration(page, { "strategy:'openItem'": "strategy:'balanceForward'", ...changes })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
}

test('a customer pays the overdue balance at the bank, once it is known to be owed still', async ({
  backend,
  page,
}) => {
  await openBalances(page, backend)
  await page.getByRole('radio', { name: 'Saldo vencido' }).click()
  // Set once the balances are on screen, so what fails is the request made on going on to pay, not
  // the first load.
  backend.state.faults.push({ match: /accounts\/balance/, status: 503, times: 1 })
  await nextButton(page).click()
  // When the balance can't be confirmed the customer is back at the account, and no transaction
  // has been created.
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
  expect(chargesIn(backend)).toEqual([])

  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  // The earlier choice is gone after starting over, so going on without one must be refused.
  await nextButton(page).click()
  await expect(page.getByText('Este campo es requerido')).toBeVisible()
  await page.getByRole('radio', { name: 'Saldo vencido' }).click()
  // The overdue balance is the third in the list. Its amount is read now because the payment
  // brings it down to 0.
  const [, , { amount }] = balancesOf(backend.state, LOCAL)
  // A double click must still open a single transaction, as the whole list is compared below.
  await nextButton(page).dblclick()
  await page.frameLocator('iframe').getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  expect(chargesIn(backend)).toEqual([{ charges: 1, status: 'approved', total: amount }])
  expect(balancesOf(backend.state, LOCAL)[2].amount).toBe(0)
})

test('a balance that changed since it was shown is charged to no card', async ({ backend, page }) => {
  await openBalances(page, backend, {
    "paymentMethods:['macro']": "paymentMethods:['Tarjeta']",
    "bills:'bco_macro'": "bills:'decidir'",
    'useSelectCardTypeStep:!1': 'useSelectCardTypeStep:!0',
  })
  // Runs twice, since the customer has to start over after the refusal. It stops at the review,
  // one click short of paying.
  const payTotal = async () => {
    await page.getByRole('radio', { name: 'Saldo total' }).click()
    await nextButton(page).click()
    await page.getByRole('radio', { name: 'Tarjeta de débito VISA' }).click()
    await nextButton(page).click()
    await page.getByLabel('Número de tarjeta').fill('4507990000004905')
    await page.getByLabel('Vencimiento').fill('1234')
    await page.getByLabel('Cód. seguridad').fill('123')
    await page.getByLabel('Nombre y apellido').fill('Lucía Ferreyra')
    await nextButton(page).click()
    await expect(page.getByText('Revisá y confirma tu pago')).toBeVisible()
  }
  await payTotal()
  // Takes a debt away behind the page's back, after the review has shown the old total. The amount
  // on screen is now out of date, and confirming it must charge nothing.
  backend.state.get(accountsPart).debts.get(LOCAL)?.pop()
  await nextButton(page).click()
  await expect(page.getByText('Su saldo a pagar se encuentra desactualizado')).toBeVisible()
  expect(chargesIn(backend)).toEqual([])
  await page.getByRole('button', { name: 'Entendido' }).click()

  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await payTotal()
  await nextButton(page).dblclick()
  await expect(page.getByText('Pago realizado con exito')).toBeVisible()
  // One transaction in all: the outdated attempt left none, and the double click made no second
  // one.
  expect(chargesIn(backend)).toHaveLength(1)
  // The total balance is the first in the list.
  expect(balancesOf(backend.state, LOCAL)[0].amount).toBe(0)
})
