/** The home screen as other tenants have it: with a welcome, and with a sheet of shortcuts. */
import { changeConfiguration } from './configuration'
import { CUSTOMER, expect, signIn, test } from './support'

test('the welcome comes before the news, until the customer has read enough', async ({ page }) => {
  await changeConfiguration(page, { 'includeWalkthrough:!1': 'includeWalkthrough:!0' })
  // Signs in by hand instead of using signIn, because here the welcome comes up first and the news
  // must not be dismissed yet.
  await page.goto('/')
  await page.getByRole('button', { name: 'Iniciar sesión' }).click()
  await page.locator('input').nth(0).fill(CUSTOMER.email)
  await page.locator('input').nth(1).fill(CUSTOMER.password)
  await page.getByRole('button', { name: 'Iniciar sesión' }).last().click()

  const next = page.getByTestId('walkthrough.nextButton')
  await next.click()
  await expect(page.getByRole('heading', { name: 'Tus cuentas' })).toBeVisible()
  // The heading above proves that the welcome is open, so the news are hidden behind it and not
  // merely slow to load.
  await expect(page.getByRole('button', { name: 'Entendido' })).toBeHidden()
  await page.getByTestId('walkthrough.checkbox').click()
  // The second page is showing, so the loop clicks five times, for pages 2 to 6. The last click
  // closes the welcome.
  for (let shown = 2; shown <= 6; shown += 1) await next.click()
  await expect(page.getByRole('button', { name: 'Entendido' })).toBeVisible()

  await page.reload()
  await expect(page.getByRole('button', { name: 'Entendido' })).toBeVisible()
  // Checked after the news have appeared, when the welcome would already have come. The ticked box
  // has to outlast the reload.
  await expect(next).toBeHidden()
})

test('the shortcuts sheet leads to what it names', async ({ page }) => {
  // The sheet's button stands between two other tabs.
  await changeConfiguration(page, {
    '.ROUTES.ConsumptionHistory},{id': '.ROUTES.Shortcuts},{id',
    '.ROUTES.TechnicalService},{id': '.ROUTES.Shortcuts},{id',
  })
  await signIn(page)

  // The shortcuts take over the entries named in both replacements, and three tabs must come out
  // of it, with the sheet's button as the middle one.
  await expect(page.getByRole('tab')).toHaveCount(3)
  await page.getByRole('tab', { name: '¡Explorá!' }).click()
  // The sheet is opened over the home screen, so the last match is taken in case the same words
  // stand on both.
  await page.getByText('Agregar cuenta').last().click()
  await expect(page.getByText('Asociá tu cuenta').first()).toBeVisible()
})
