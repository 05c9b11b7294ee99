/*
 * Follows digital vouchers from the profile: one is added by code, used for an order and redeemed,
 * another is handed to somebody and taken back. Both tests reach the list through openVouchers,
 * which turns the feature on before signing in, and open a voucher by its place in that list. They
 * hold on to objects from the backend's state, reading them to see what the app has stored and, in
 * the first test, changing one to play the driver's part.
 */
import type { Page } from '@playwright/test'

import { digitalVouchersPart } from '../backend/digitalVouchers'
import { ordersPart } from '../backend/orders'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

async function openVouchers(page: Page) {
  // The longer keys carry some of the text around the flag, because enabled:!1 alone would fit
  // several features. Besides being switched on, the vouchers move from order 15 to order 1.
  await changeConfiguration(page, {
    'orders:{enabled:!1}': 'orders:{enabled:!0}',
    'enabled:!1,parameters:{addVoucher:': 'enabled:!0,parameters:{addVoucher:',
    'digitalVouchers:{enabled:!1,order:15': 'digitalVouchers:{enabled:!0,order:1',
  })
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByText('Mis vales digitales').click()
}
/**
 * Counts from zero among the buttons present at the time of the click, so the index follows the
 * order in which the list shows the vouchers.
 */
const openVoucher = (page: Page, index: number) =>
  page.getByRole('button', { name: 'Siguiente' }).nth(index).click()

test('a voucher is added by its code, ordered with, and redeemed by the driver', async ({
  backend,
  page,
}) => {
  // These are the backend's own arrays and not copies, so what the app adds shows up in them
  // later. For the orders, the length is noted beforehand to compare with.
  const { vouchers } = backend.state.get(digitalVouchersPart)
  const { orders } = backend.state.get(ordersPart)
  const before = orders.length
  await openVouchers(page)

  await page.getByRole('button', { name: 'Agregar vale' }).click()
  const add = page.getByRole('button', { name: 'Agregar', exact: true })
  // This code is refused although it has eight characters with its hyphen; the next one has nine
  // and passes. That fits a count without the hyphen, seven against eight.
  await page.getByLabel('Código del vale').fill('GAS-1234')
  await add.click()
  await expect(page.getByText('La longitud mínima del campo es de 8 caracteres')).toBeVisible()
  await page.getByLabel('Código del vale').fill('GAS-12345')
  await add.click()
  await page.getByRole('button', { name: 'Cerrar' }).click()
  await expect(page.getByText('1x Garrafa 10 kg').first()).toBeVisible()
  // Seven includes the voucher just added. The code refused for its length has left nothing
  // behind.
  expect(vouchers).toHaveLength(7)

  await openVoucher(page, 0)
  await page.getByRole('button', { name: 'Pedido rápido' }).click()
  await expect(page.getByText('Av. Mitre 1480, Quilmes')).toBeVisible()
  // It is placed, but the answer gets lost.
  await page.route('**/api/v1/orders', async (route) => {
    // Reading orders still works as usual; just the request that places one loses its answer.
    if (route.request().method() !== 'POST') return route.fallback()
    // The request really reaches the backend here, so the order exists before the abort makes it
    // look like a network failure to the app.
    await route.fetch()
    return route.abort()
  })
  // Two clicks and a lost answer are two chances of ordering twice. The app must still arrive at
  // the confirmation, with exactly one order more than before.
  await page.getByRole('button', { name: 'Realizar pedido' }).dblclick()
  await expect(page.getByText('¡Orden recibida!')).toBeVisible()
  expect(orders).toHaveLength(before + 1)
  await page.getByRole('button', { name: 'Hacer seguimiento' }).click()
  await expect(page.getByText('Detalle de pedido')).toBeVisible()

  await page.getByRole('button', { name: 'Volver', exact: true }).last().click()
  await expect(page.getByRole('img', { name: 'Código QR' })).toBeVisible()
  // Stands in for the driver scanning the code: the voucher is changed in the backend's state
  // while the customer has the QR code open.
  Object.assign(vouchers[0]!, { status: 'redeemed' })
  Object.assign(vouchers[0]!.attributes, { driver_name: 'Mario Sosa' })
  // Nothing in the test reloads the page or clicks on it, so the app has to notice the change by
  // itself. The longer timeout gives it time for that.
  await expect(page.getByText('Vale escaneado exitosamente')).toBeVisible({ timeout: 10_000 })
  await expect(page.getByText('Mario Sosa')).toBeVisible()
})

test('a voucher is given away, sent to another address and taken back', async ({ backend, page }) => {
  // The object itself is kept, so the attributes checked below are those present after the
  // transfer and not the ones from the start.
  const [voucher] = backend.state.get(digitalVouchersPart).vouchers
  await openVouchers(page)
  await openVoucher(page, 0)
  await page.getByRole('button', { name: 'Transferir vale' }).click()

  await page.getByLabel('Nombre').fill('Ana Ruiz')
  await page.getByLabel(/^Email/).fill('ana@example.com')
  // With a second n, so that the two addresses differ and the transfer is held back.
  await page.getByLabel('Repetir Email').fill('anna@example.com')
  const transfer = page.getByRole('button', { name: 'Transferir', exact: true })
  await transfer.click()
  await expect(page.getByText('Los emails ingresados no coinciden.')).toBeVisible()
  await page.getByLabel('Repetir Email').fill('ana@example.com')
  await page.getByRole('checkbox').click()
  await transfer.click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByText('¡Tu vale ha sido enviado exitosamente!')).toBeVisible()
  // Without a transfer code the search is for the words no code, so the check fails on the page
  // instead of looking for undefined.
  await expect(page.getByText(voucher!.attributes.transfer_code ?? 'no code')).toBeVisible()
  expect(voucher!.attributes).toMatchObject({
    transference_email: 'ana@example.com',
    transference_name: 'Ana Ruiz',
  })

  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  await openVoucher(page, 0)
  await page.getByRole('button', { name: 'Modificar correo' }).click()
  await page.getByLabel(/^Email/).fill('ana.ruiz@example.com')
  await page.getByLabel('Repetir Email').fill('ana.ruiz@example.com')
  await page.getByRole('button', { name: 'Reenviar vale' }).last().click()
  await page.getByRole('button', { name: 'Entendido' }).click()

  // Opened once more from the list, the voucher shows the corrected address, which is how the test
  // knows that the change was kept.
  await openVoucher(page, 0)
  await expect(page.getByText('ana.ruiz@example.com')).toBeVisible()
  await page.getByRole('button', { name: 'Cancelar transferencia de vale' }).click()
  await page.getByRole('button', { name: 'Entendido' }).click()
  // The QR code is back, so the voucher can be used by the customer again once the transfer is
  // cancelled.
  await expect(page.getByRole('img', { name: 'Código QR' })).toBeVisible()
})
