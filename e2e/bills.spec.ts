/*
 * Opens bills from the dashboard's list and tests their contents, their PDF and their failures.
 * The tests plant faults in the backend before the request they are meant for: an error, a delay
 * or a lost service, each for one request. After it the backend answers normally, so the same page
 * can show both the trouble and the recovery.
 */
import { readFile } from 'node:fs/promises'

import type { Page } from '@playwright/test'

import { expect, signIn, test } from './support'

/** From the dashboard through the list of bills, as a customer gets there. */
const openBill = async (page: Page, position = 0) => {
  await page.getByTestId('Dashboard.lastBill.container').click()
  await page.getByTestId(`billCard.${position}.open`).click()
}

test('a customer reads what a bill is made of, and gets it as a PDF at the second try', async ({
  backend,
  context,
  page,
}) => {
  await signIn(page)
  await openBill(page)
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
  await expect(page.getByText('$38.450,90', { exact: true }).last()).toBeVisible()
  await expect(page.getByText('-$4.614,11')).toBeVisible()
  await page.getByRole('button', { name: /Energía/ }).click()
  await expect(page.getByText('Cargo fijo')).toBeVisible()
  await page.getByLabel('Ver como gráfico').click()
  await expect(page.getByText('Factura período')).toBeVisible()

  const broken = { errors: [{ code: 'utility_error', message: 'No pudimos generar tu factura.' }] }
  // Fails once with a message of its own, which must reach the customer word for word; the second
  // click gets the file.
  backend.state.faults.push({ match: '/api/v1/bills/printed_bill', status: 500, body: broken, times: 1 })
  await page.getByLabel('Descargar factura').click()
  await expect(page.getByText('No pudimos generar tu factura.')).toBeVisible()

  // One click gives both a download and a new tab. Both waits start before it, or an early event
  // would be missed.
  const [download, viewer] = await Promise.all([
    page.waitForEvent('download'),
    context.waitForEvent('page'),
    page.getByLabel('Descargar factura').click(),
  ])
  expect(download.suggestedFilename()).toMatch(/^10-1001001_\d{6}_factura_[\d_-]+\.pdf$/)
  // A PDF begins with these five bytes, so an error page saved under the right name would fail
  // here.
  expect((await readFile(await download.path())).subarray(0, 5).toString()).toBe('%PDF-')
  // A blob address means that the tab shows data already held by the browser.
  expect(viewer.url()).toMatch(/^blob:/)
  await expect(page.getByText('La factura se descargó correctamente')).toBeVisible()
})

test('a bill that comes late never takes the place of the one that was opened after it', async ({
  backend,
  page,
}) => {
  await signIn(page)
  // Holds back the first bill asked for, at position 1, by 2500 ms. The one at position 0 is
  // opened meanwhile and isn't delayed.
  backend.state.faults.push({ match: 'GET /api/v1/bills/smart_bill', delay: 2500, times: 1 })
  await openBill(page, 1)
  await page.getByRole('button', { name: 'Volver' }).last().click()
  await page.getByTestId('billCard.0.open').click()
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
  // The checks below mean something once another answer has come in after the newer bill was
  // shown; without the wait they would pass too early.
  await page.waitForResponse((response) => response.url().includes('/async_request/jobs/'))
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
  await expect(page.getByText('B-0012-00000412')).toHaveCount(0)
})

test('a bill that can’t be loaded says so, and loads when it is asked for again', async ({
  backend,
  page,
}) => {
  await signIn(page)
  backend.state.faults.push({ match: 'GET /api/v1/bills/smart_bill', status: 503, times: 1 })
  await openBill(page)
  await expect(page.getByText('No se encontraron resultados')).toBeVisible()
  // A bill that didn't load must not offer a download.
  await expect(page.getByRole('button', { name: 'Descargar factura' })).toHaveCount(0)
  await page.getByRole('button', { name: 'Actualizar' }).click()
  await expect(page.getByText('B-0012-00000413')).toBeVisible()
})
