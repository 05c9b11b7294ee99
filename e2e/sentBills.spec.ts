/*
 * Covers three features that the configuration has to switch on: forwarding a digital bill by
 * e-mail, showing a bill on a page of its own, and listing the places to pay in person. Each test
 * changes the configuration first and signs in afterwards.
 */
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer has a digital bill sent to more addresses', async ({ page }) => {
  // The new entry goes in front, and the value that stood there before ends up under a key called
  // unused, which keeps the text valid.
  await changeConfiguration(page, {
    ',sendDigitalInvoice:': ',sendDigitalInvoice:{enabled:!0,order:1},unused:',
  })
  // Collected from before the sign-in on, so the comparison at the end also proves that a single
  // request was sent.
  const sent: unknown[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/forward_digital_bill')) sent.push(request.postDataJSON())
  })
  await signIn(page)
  await page.getByRole('button', { name: 'Envío de factura digital' }).click()
  await page
    .getByRole('button', { name: /^Ver detalle/ })
    .first()
    .click()
  // Read from the first bill's detail, to be compared with what forwarding the first bill sends.
  const id = await page.getByText(/^1001-\d+$/).textContent()
  await page.getByRole('button', { name: 'Volver' }).last().click()

  await page
    .getByRole('button', { name: /^Reenviar/ })
    .first()
    .click()
  const inputs = page.getByPlaceholder('Email')
  const more = page.getByText('+ Agregar otro email')
  await more.click()
  await more.click()
  // One field and two added ones make three, and there the offer to add another ends.
  await expect(more).toHaveCount(0)
  for (const [index, email] of ['ana@example.com', 'beto@example.com', 'caro@example.com'].entries()) {
    await inputs.nth(index).fill(email)
  }
  // Without the second address, ana and caro remain. The field added next stays empty and must not
  // reach the request.
  await page.getByRole('button', { name: 'Eliminar email 2' }).click()
  await more.click()
  await page.getByRole('button', { name: 'Reenviar', exact: true }).click()
  await expect(page.getByText('Reenviamos tu factura digital.')).toBeVisible()
  expect(sent).toEqual([
    {
      client_number: '10-1001001',
      bill_external_id: id,
      emails: ['ana@example.com', 'caro@example.com'],
    },
  ])
})

test('tenants may show a bill on a page of their own', async ({ page }) => {
  await changeConfiguration(page, { 'billViewer:{enabled:!1}': 'billViewer:{enabled:!0}' })
  await signIn(page)
  await page.getByTestId('Dashboard.lastBill.container').click()
  await page.getByTestId('billCard.0.billsHistory.downloadMenu').click()
  await page.getByRole('button', { name: 'Descargar en formato PDF' }).click()
  await expect(page.frameLocator('iframe').getByText('Factura B-0012-00000413')).toBeVisible()
})

test('customers who pay in person find out where', async ({ page }) => {
  await changeConfiguration(page, {
    'paymentPlaces:{enabled:!1,order:10}': 'paymentPlaces:{enabled:!0,order:10}',
  })
  await signIn(page)
  await page.getByText('Perfil', { exact: true }).click()
  await page.getByText('Medios de pago').click()
  await expect(page.getByText('Pago Ágil Alsina')).toBeVisible()
})
