/*
 * Switches on a demo account with sample figures and checks that it is listed first, shows its own
 * consumption, and doesn't affect the real accounts. The log of requests tells the two apart: the
 * demo's meters are never asked for, while real bills are.
 */
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('the demo account stands first, and leaves the real ones their own figures', async ({
  backend,
  page,
}) => {
  await changeConfiguration(page, { 'mockSmartCustomer:!1': 'mockSmartCustomer:!0' })
  await signIn(page)
  await expect(page.getByText(/^av del puerto 1250/i)).toBeVisible()
  await expect(page.getByText('$124.806.317,42')).toBeVisible()
  await page.getByText('Consumos', { exact: true }).click()
  await page.getByRole('button', { name: 'Elegí un período' }).click()
  await page.getByText('Período 04/23').click()
  await expect(page.getByText('1.279.005')).toBeVisible()
  // It reads the log at each call, so the same helper serves both before and after the account is
  // changed.
  const asked = (path: string) => backend.state.requests.filter((request) => request.includes(path))
  expect(asked('/accounts/29593/smart_meters')).toEqual([])

  await page.getByText('Cuentas', { exact: true }).click()
  await page.getByTestId('accountSelector.arrowButton').click()
  await page.getByRole('radio', { name: /rivadavia/i }).click()
  await expect(page.getByText('610 kWh')).toBeVisible()
  // The demo's amount must be gone once a real account is chosen, or its figures would stand under
  // the wrong address.
  await expect(page.getByText('$124.806.317,42')).toHaveCount(0)
  expect(asked('/accounts/bills/last')).not.toEqual([])
})
