/** Gateways that take payments on pages of their own, each opened in its own way. */
import type { Page } from '@playwright/test'

import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
const paymentsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, gateway, status }) => ({ charges, gateway, status }))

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
    const opened = page.waitForEvent('popup')
    await nextButton(page).dblclick()
    const checkout = await opened
    await checkout.getByRole('button', { name: 'Pagar' }).click()
    await checkout.waitForURL('**/payment_result/success*')
    await checkout.close()
    await expect(page.getByText('Si el pago fue realizado, recibirás la confirmación')).toBeVisible()
    await expect(page.getByLabel('$122.840,30')).toBeVisible()
    expect(paymentsIn(backend)).toEqual([{ charges: 1, gateway, status: 'approved' }])
  })
}

for (const { choice, charges, told } of [
  { choice: 'Pagar', charges: 1, told: 'El pago fue realizado en forma exitosa' },
  { choice: 'Rechazar', charges: 0, told: 'El pago no fue realizado' },
]) {
  test(`a gateway's page inside the app ends with "${choice}"`, async ({ backend, page }) => {
    await payWith(page, 'ripsa_boton_simple_debito')
    await nextButton(page).dblclick()
    await page.frameLocator('iframe').getByRole('button', { name: choice }).dblclick()
    await expect(page.getByText(told)).toBeVisible()
    await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
    expect(paymentsIn(backend)).toMatchObject([{ charges, gateway: 'ripsa_boton_simple_debito' }])
  })
}

test('a transfer shows the code to scan, and a gateway that can’t be reached leads back', async ({
  backend,
  page,
}) => {
  await payWith(page, 'ripsa_transferencia')
  await nextButton(page).click()
  await expect(page.getByLabel('Código QR')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 0, gateway: 'ripsa_transferencia', status: 'started' }])

  await page.getByRole('button', { name: 'Volver' }).click()
  backend.state.faults.push({ match: 'payment_identification', network: true })
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
  await nextButton(page).click()
  await expect(page.getByText('Hubo un error de red')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Ir a pagar' })).toBeVisible()
})
