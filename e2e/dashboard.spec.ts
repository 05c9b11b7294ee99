/*
 * Checks what the dashboard says of each account: the amount owed, the state of the last bill, and
 * whether it can be paid. It also follows the button to the debts, asks again for what failed to
 * load, and opens a banner. The tests go from account to account with changeAccount and compare
 * the page with figures of the sample data.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const changeAccount = async (page: Page, address: RegExp) => {
  await page.getByTestId('accountSelector.arrowButton').click()
  await page.getByRole('radio', { name: address }).click()
  // The helper returns only when the selector shows the new address. Without this wait, the next
  // check could still read the account before.
  await expect(page.getByTestId('accountSelector.address')).toHaveText(address)
}

test('each account tells what is owed, until when, and whether it is paid', async ({ backend, page }) => {
  await signIn(page)
  const pay = page.getByRole('button', { name: 'Ir a pagar' })
  const lastBill = page.getByTestId('Dashboard.lastBill.container')

  await expect(page.getByLabel('$0', { exact: true })).toBeVisible()
  await expect(page.getByText('Estás al día')).toBeVisible()
  await expect(lastBill).toContainText(/\$38\.450,90.*Pagado/)

  // The amount owed and the last bill are separate figures. At Alem 1020 the last bill is
  // $600.000,00 but $1.250.300,10 is owed; at Belgrano 871 both are $23.410,00.
  for (const { address, owed, bill } of [
    { address: /Rivadavia 325/i, owed: '$184.320,55', bill: /\$63\.920,00.*Por vencer.*Vencimiento \d\d de/ },
    { address: /Belgrano 871/i, owed: '$23.410,00', bill: /\$23\.410,00.*Por vencer/ },
    { address: /Alem 1020/i, owed: '$1.250.300,10', bill: /\$600\.000,00.*Impaga/ },
  ]) {
    await changeAccount(page, address)
    await expect(page.getByLabel(owed, { exact: true })).toBeVisible()
    await expect(lastBill).toContainText(bill)
    await expect(pay).toBeEnabled()
  }

  // The service ended long ago, with everything paid.
  await changeAccount(page, /Alsina 44/i)
  await expect(lastBill).toContainText(/Pagado/)
  await expect(pay).toHaveCount(0)

  await changeAccount(page, /Los Aromos/i)
  await expect(page.getByText('Mis recargas')).toBeVisible()
  // The sample distributor's gateway charges no recharges.
  await expect(page.getByRole('button', { name: 'Recargar' })).toHaveCount(0)
  const loads = () => backend.state.requests.filter((request) => request.includes('/bills/last'))
  // Six accounts have been on show, counting the one after signing in, and the log must hold six
  // requests for a last bill. It is polled because the last request may still be on its way.
  await expect.poll(loads).toHaveLength(6)
})

test('one press leads from what is owed to the debts of that account', async ({ page }) => {
  await signIn(page)
  await changeAccount(page, /Rivadavia 325/i)
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  // These three debts add up to the $184.320,55 that the dashboard shows as owed: 63.920,00 +
  // 58.920,30 + 61.480,25.
  for (const debt of ['$63.920,00', '$58.920,30', '$61.480,25'])
    await expect(page.getByText(debt, { exact: true }).last()).toBeVisible()
})

test('accounts and balances that could not be loaded can be asked for again', async ({ backend, page }) => {
  // This pattern matches the list of accounts only. The balance of one account has its number
  // before async and is covered by the second fault.
  backend.state.faults.push({ match: /GET \/api\/v1\/accounts\/async/, status: 503, times: 1 })
  await signIn(page)
  await expect(page.getByText(/No pudimos obtener tus cuentas/)).toBeVisible()
  // A list that failed to load must not be told as a customer without accounts.
  await expect(page.getByText('Aún no tenés cuentas asociadas')).toBeHidden()
  // The list comes, but not what is owed.
  backend.state.faults.push({ match: /GET \/api\/v1\/accounts\/\d+\/async/, status: 503, times: 1 })
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect(page.getByTestId('Dashboard.lastBill.container')).toContainText('$38.450,90')
  // The bill has loaded but the balance hasn't, so the page may not say yet that nothing is owed.
  await expect(page.getByText('Estás al día')).toHaveCount(0)
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect(page.getByText('Estás al día')).toBeVisible()
})

test('banners of the backend lead to their pages', async ({ context, page }) => {
  await changeConfiguration(page, {
    "{name:'ConsumptionIndicators',active:t}":
      "{name:'CarouselBanner',active:!0,configuration:{code:'1',label:'Novedades'}}",
    "carouselBanner:{version:(0,r(d[0]).setting)('V0')}":
      "carouselBanner:{version:(0,r(d[0]).setting)('V1')}",
  })
  // The route is set on the context because the press opens another page, which a route of this
  // page wouldn't cover. It also answers without leaving for the network.
  await context.route('https://www.kalvexdigital.example/**', (route) => route.fulfill({ body: 'Consejos' }))
  await signIn(page)
  await expect(page.getByText('Novedades', { exact: true })).toBeVisible()
  // The event is awaited after the press but listened for before it, or a page that opens quickly
  // would be missed.
  const opened = context.waitForEvent('page')
  await page.getByLabel('Novedades 2').click()
  expect((await opened).url()).toBe('https://www.kalvexdigital.example/')
})
