/*
 * Works on the settings of an account: its alias, giving it up, and the way to its executive. The
 * first two tests compare the screen with the accounts the backend holds for the sample user, so a
 * change has to arrive in both places. Failures are queued for a single request, which lets the
 * same test see the error and then the successful second attempt.
 */
import { accountsOf } from '../backend/accounts'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * Has to be the user that signIn takes when no email is given, because the checks read this user's
 * accounts.
 */
const SAMPLE_USER = 5012

test('an account gets a name of the customer’s own', async ({ backend, page }) => {
  await signIn(page)
  await page.getByRole('button', { name: 'Ajustes de cuenta' }).click()
  const alias = page.getByTestId('AccountConfiguration.accountDataCard.value.alias')
  await expect(alias).toHaveText('Casa')
  const edit = page.getByRole('button', { name: 'Editar alias' })

  // What isn't saved is forgotten.
  await edit.click()
  // A locator looks the field up anew at each use, so this one also serves after the dialog has
  // been closed and opened again.
  const field = page.getByRole('textbox', { name: 'Alias' })
  await field.fill('Oficina')
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await edit.click()
  await expect(field).toHaveValue('Casa')

  backend.state.faults.push({ match: 'PUT /api/v1/accounts/associations', status: 503, times: 1 })
  // The ° and the ! are dropped by the field, so the text expected from here on is "Casa de mamá n
  // 2".
  await field.fill('Casa de mamá n° 2!')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  // The card must keep the old alias as long as the backend hasn't taken the new one.
  await expect(alias).toHaveText('Casa')

  // The dialog waits with what was typed.
  await expect(field).toHaveValue('Casa de mamá n 2')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect(alias).toHaveText('Casa de mamá n 2')
  expect(accountsOf(backend.state, SAMPLE_USER)[0]).toMatchObject({ alias: 'Casa de mamá n 2' })
})

test('an account that is given up leaves the customer on the next one', async ({ backend, page }) => {
  await signIn(page)
  await page.getByRole('button', { name: 'Ajustes de cuenta' }).click()
  await page.getByRole('button', { name: 'Desasociar cuenta' }).click()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  // Cancelling must not have sent anything: all six accounts are still there.
  expect(accountsOf(backend.state, SAMPLE_USER)).toHaveLength(6)

  await page.getByRole('button', { name: 'Desasociar cuenta' }).click()
  await page.getByRole('button', { name: 'Desadherir' }).click()
  await expect(page.getByText('Desasociamos la cuenta de tu usuario.')).toBeVisible()
  // The next account takes over by itself, and its own balance has to come with it.
  await expect(page.getByTestId('accountSelector.arrowButton')).toContainText(/rivadavia 325/i)
  await expect(page.getByText('$63.920,00')).toBeVisible()
  expect(accountsOf(backend.state, SAMPLE_USER).map(({ alias }) => alias)).not.toContain('Casa')
})

test('whoever has an executive finds how to reach them', async ({ backend, context, page }) => {
  // This distributor offers no way to the screen; another one's quick action leads there.
  await changeConfiguration(page, { 'ROUTES.AccountConfiguration)': 'ROUTES.AccountExecutive)' })
  // The page reads the clipboard back at the end, which the browser allows only with this
  // permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write'])
  await signIn(page)
  // Makes the first request for the executive fail, so that the button "Actualizar" has something
  // to repair.
  backend.state.faults.push({ match: '/account_executive', status: 503, times: 1 })
  await page.getByRole('button', { name: 'Ajustes de cuenta' }).click()
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  await page.getByRole('button', { name: 'Actualizar' }).click()
  await expect(page.getByText('Gabriela Ríos')).toBeVisible()
  await page.getByRole('button', { name: 'Copiar: Centro de atención telefónica' }).click()
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('0800 555 0199')
})
