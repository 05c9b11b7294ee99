/*
 * Looks through the bill history from the dashboard: paging back, opening a bill, downloading it,
 * retrying after a failure, and showing payments for tenants that have them. The downloaded files
 * are opened and read, so the tests see what is in them and not just that something arrived.
 * Downloads are awaited together with the click that causes them.
 */
import { readFile } from 'node:fs/promises'

import type { Page } from '@playwright/test'
import { strFromU8, unzipSync } from 'fflate'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const openHistory = async (page: Page) => {
  await page.getByTestId('Dashboard.lastBill.container').click()
  await expect(page.getByText('Listado de facturas')).toBeVisible()
}

test('a customer looks an old bill up, reads what it is made of, and takes it along', async ({ page }) => {
  await signIn(page)
  await openHistory(page)
  await expect(page.getByText('de 13')).toBeVisible()
  await expect(page.getByTestId('billCard.0')).toContainText('$38.450,90')

  const next = page.getByTestId('paginator.nextButton')
  await next.click()
  await next.click()
  await next.click()
  await expect(page.getByTestId('billCard.2')).toBeVisible()
  // Cards are numbered from zero again on each page, so card 2 is there before the paging as well.
  // It is the absence of card 3 that shows the last, shorter page has been reached.
  await expect(page.getByTestId('billCard.3')).toHaveCount(0)

  await page.getByTestId('billCard.2.open').click()
  await expect(page.getByText('B-0012-00000401')).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).last().click()
  await expect(page.getByText('B-0012-00000401')).toBeHidden()

  await page.getByTestId('billCard.2.billsHistory.downloadMenu').click()
  // Both promises start together, with the listener first, so the download can't come before
  // anyone waits for it.
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Descargar en formato PDF' }).click(),
  ])
  // A PDF begins with these five characters. An error page saved under the name of a bill would
  // fail here.
  expect((await readFile(await download.path())).subarray(0, 5).toString()).toBe('%PDF-')
  await expect(page.getByText('La factura se descargó correctamente')).toBeVisible()
  await expect(page.getByText('Descargando factura...')).toBeHidden()
})

test('bills that could not be loaded can be asked for again', async ({ backend, page }) => {
  await signIn(page)
  // Pushed after signing in and good for one request, so it is there for the list opened next, and
  // Actualizar then succeeds.
  backend.state.faults.push({ match: /\/bills\/async/, status: 503, times: 1 })
  await page.getByTestId('Dashboard.lastBill.container').click()
  await expect(page.getByText('Hubo un error al recuperar tus facturas')).toBeVisible()
  await page.getByRole('button', { name: 'Actualizar' }).click()
  await expect(page.getByTestId('billCard.0')).toContainText('$38.450,90')
})

test('where a tenant shows payments too, they stand beside the bills and come as a spreadsheet', async ({
  page,
}) => {
  await changeConfiguration(page, {
    'onlyBills:!0': 'onlyBills:!1',
    'xlsDownload:{enabled:!1}': 'xlsDownload:{enabled:!0}',
  })
  await signIn(page)
  await openHistory(page)
  await page.getByTestId('billsAndPayments.paymentsTab').first().click()
  // One pattern for the whole item also fixes the order: the code, then the amount, then the
  // status.
  await expect(page.getByTestId('paymentItem.0')).toContainText(/Código de pago.*PG-.*\$38\.450,90.*Aprobado/)

  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByTestId('paymentsHistory.downloadExcel').click(),
  ])
  expect(download.suggestedFilename()).toBe('Listado_de_pagos_realizados.xlsx')
  // An xlsx file is a zip archive, with the sheet as XML inside. If that entry were missing, the
  // text would be empty and the checks on it would fail.
  const parts = unzipSync(await readFile(await download.path()))
  const sheet = strFromU8(parts['xl/worksheets/sheet1.xml'] ?? new Uint8Array())
  // Counts the opening row tags, so the sheet must have four rows altogether.
  expect(sheet.match(/<row>/g)).toHaveLength(4)
  expect(sheet).toContain('Macro Click')
})
