/*
 * Recharges a prepaid meter with a stored card and compares the customer's messages with the
 * transactions in the backend. openRecharge configures the app, signs in and opens the form;
 * fillRecharge goes up to the summary and leaves the confirmation to the test. From there the
 * tests differ in how the charge ends: approved, refused, with its answer lost, or while the
 * customer is elsewhere.
 */
import type { Page } from '@playwright/test'

import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
const rechargesIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, status, total }) => ({ charges, status, total }))

/** Tenants with prepaid meters offer the recharge on the dashboard, and keep cards. */
const openRecharge = async (page: Page) => {
  await changeConfiguration(page, {
    "accountStatus:{version:'V0'}": "accountStatus:{version:'V1'}",
    'canRememberCards:{enabled:!1}': 'canRememberCards:{enabled:!0}',
    'instructionRechargeStep:{enabled:!1}': 'instructionRechargeStep:{enabled:!0}',
  })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Los Aromos 2250').click()
  await page.getByText('RECARGAS', { exact: true }).click()
}

/**
 * Expects the empty amount step and ends on the summary with nothing charged. A second press that
 * ran on to the next step would skip the card, the code or the summary, and the wait for it would
 * fail.
 */
const fillRecharge = async (page: Page, card: string) => {
  await page.getByLabel('Monto de la recarga').fill('1200')
  await nextButton(page).dblclick()
  await page.getByRole('radio', { name: card }).click()
  await nextButton(page).dblclick()
  await page.getByLabel('Código de seguridad').fill('123')
  await nextButton(page).dblclick()
  await expect(page.getByText('Revisá y confirmá tu recarga')).toBeVisible()
  await expect(nextButton(page)).toHaveText('Recargar $1.200,00')
}

test('a customer recharges the meter once, and gets the code to type on it', async ({ backend, page }) => {
  await openRecharge(page)
  await nextButton(page).click()
  await expect(page.getByText('Este campo es requerido')).toBeVisible()
  // One below the lower limit of 50. The message appears without another press of the button.
  await page.getByLabel('Monto de la recarga').fill('49')
  await expect(page.getByText('El monto debe encontrarse entre $50 y $50.000')).toBeVisible()

  await fillRecharge(page, 'Visa')
  expect(rechargesIn(backend)).toEqual([])
  await nextButton(page).dblclick()

  // Five groups of four digits, 20 in all, with or without a space after each group.
  const code = page.getByText(/^(\d{4} ?){5}$/)
  await expect(code).toBeVisible()
  // Once the meter's code is shown the charge is made, so there must be no way back to the earlier
  // steps.
  await expect(page.getByRole('button', { name: 'Anterior' })).toHaveCount(0)
  // Kept to compare with the receipt, which must repeat the same code.
  const shown = await code.textContent()
  await nextButton(page).click()
  await expect(page.getByText('Monto de recarga')).toBeVisible()
  await expect(page.getByText(String(shown))).toBeVisible()
  expect(rechargesIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 1200 }])

  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  await page.getByText('RECARGAS', { exact: true }).click()
  // The next recharge starts with an empty amount; the 1200 just paid must not linger.
  await expect(page.getByLabel('Monto de la recarga')).toHaveValue('')
})

test('a card that the bank refuses recharges nothing, and the next recharge starts without that error', async ({
  backend,
  page,
}) => {
  await openRecharge(page)
  await fillRecharge(page, 'Mastercard')
  await nextButton(page).click()
  await expect(page.getByText('La tarjeta fue rechazada por el banco.')).toBeVisible()
  // The refusal is recorded as a transaction, but with no charge.
  expect(rechargesIn(backend)).toEqual([{ charges: 0, status: 'refused', total: 1200 }])

  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByText('RECARGAS', { exact: true }).click()
  await fillRecharge(page, 'Visa')
  // fillRecharge has already waited for the summary, so this looks at the new recharge and not at
  // a screen still loading.
  await expect(page.getByText('Hubo un error')).toHaveCount(0)
})

test('a recharge whose answer got lost is told neither as made nor as refused', async ({ backend, page }) => {
  await openRecharge(page)
  await fillRecharge(page, 'Visa')
  // The backend completes the charge before its answer is dropped. As there is no limit on the
  // times, a repeated request would lose its answer too, but would show up in the transactions
  // below.
  await page.route('**/api/v2/payments', async (route) => {
    await route.fetch()
    await route.abort('connectionreset')
  })
  await nextButton(page).dblclick()
  await expect(page.getByText('No pudimos confirmar la recarga')).toBeVisible()
  expect(rechargesIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 1200 }])
})

test('who leaves while the recharge runs is told how it ended', async ({ backend, page }) => {
  await openRecharge(page)
  await fillRecharge(page, 'Visa')
  // Makes the job last long enough for the customer to leave before it ends. It is set just before
  // the confirmation, so the steps up to the summary keep their usual pace.
  backend.state.jobTime = 1500
  await nextButton(page).click()
  await page.getByRole('button', { name: 'Volver' }).click()
  await expect(page.getByText('RECARGAS', { exact: true })).toBeVisible()
  // The result must reach the customer on the dashboard, after the recharge screen is gone.
  await expect(page.getByText('La recarga se realizó con éxito.')).toBeVisible()
  expect(rechargesIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 1200 }])
})
