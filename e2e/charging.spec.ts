/*
 * Takes a customer through charging an electric car in the browser and checks that neither a
 * double press nor a lost answer leads to a second charge request. Both tests start with prepare,
 * which switches the feature on, signs in and stops before the last press. They then compare what
 * the page says with backend.state.requests, the log of what reached the backend.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const isCharge = (request: string) => request === 'POST /api/v1/ev/charge_session'

/** Up to the last press: 1,5 kWh at the fast socket. */
async function prepare(page: Page) {
  // This has to come before signIn, because the scripts can only be changed while they are being
  // loaded.
  await changeConfiguration(page, { 'superFast:20},platform:': 'superFast:20},platform:"ev"||' })
  await signIn(page)
  await page.getByRole('tab', { name: 'Cargadores' }).click()
  await page.getByRole('button', { name: /Corrientes 3247.*2 disponibles/ }).click()
  await page.getByRole('radio', { name: /CCS 2/ }).click()
  await page.getByRole('button', { name: 'Cargar', exact: true }).click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  // As slowly as people type: the comma must still be there when the 5 comes.
  await page.getByRole('textbox', { name: /energía/ }).pressSequentially('1,5', { delay: 250 })
  await expect(page.getByText('$860,00')).toBeVisible()
}

test('a double press starts one charge, and its socket is no longer offered', async ({ backend, page }) => {
  await prepare(page)
  await page.getByRole('button', { name: 'Iniciar carga' }).dblclick()
  await expect(page.getByText('La carga empezó')).toBeVisible()
  await expect(page.getByText('Pediste 1,5 kWh')).toBeVisible()
  // The page would look the same after two charges, so the log is what proves that the second
  // press sent nothing.
  expect(backend.state.requests.filter(isCharge)).toHaveLength(1)

  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  await page.getByRole('button', { name: /Corrientes 3247.*1 disponible/ }).click()
  await expect(page.getByRole('radio', { name: /CCS 2/ })).toHaveCount(0)
  await expect(page.getByRole('button', { name: /Cómo llegar/ })).toBeVisible()
})

test('a lost answer is never taken for a failure, nor charged again', async ({ backend, page }) => {
  await prepare(page)
  // The charge begins, and only its answer gets lost.
  await page.route('**/charge_session', async (route) => {
    // The backend handles the request here, so the socket is taken and the log holds one charge,
    // although the page sees only a broken connection.
    await route.fetch()
    await route.abort()
  })
  await page.getByRole('button', { name: 'Iniciar carga' }).click()
  await expect(page.getByText('No sabemos si la carga empezó')).toBeVisible()
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect(page.getByText('El conector ya está en uso')).toBeVisible()
  // The route is still in place and would pass a second POST on, so a count of one shows that the
  // retry sent none.
  expect(backend.state.requests.filter(isCharge)).toHaveLength(1)
})
