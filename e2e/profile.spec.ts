/*
 * Signs a customer out, then checks that neither the screen nor the browser's storage keeps their
 * data and that a reload does not bring the session back.
 */
import { expect, signIn, test } from './support'

test('a customer signs out, and nothing of it stays behind', async ({ page }) => {
  await signIn(page)
  await expect(page.getByText(/mitre 1480/i).first()).toBeVisible()
  await page.getByRole('tab', { name: 'Perfil' }).or(page.getByText('Perfil')).first().click()
  await expect(page.getByText('Datos personales')).toBeVisible()
  await page.getByRole('button', { name: 'Cerrar sesión' }).click()

  await expect(page.getByRole('button', { name: 'Registrarse' })).toBeVisible()
  await expect(page.getByText(/mitre|lucía/i)).toHaveCount(0)
  // Both storages are read in one go as text, so a name, account or document number is found
  // however deeply it is nested.
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))
  expect(stored).not.toMatch(/mitre|10-1001001|28456123/i)

  await page.reload()
  await expect(page.getByRole('button', { name: 'Registrarse' })).toBeVisible()
})
