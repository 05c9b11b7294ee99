/*
 * Changes a customer's password and telephone from the personal data page, with a refused attempt
 * before each success. Both tests enter through openContactData and check that a refusal leaves
 * the typed values in place, so that only the wrong one has to be corrected. The password is also
 * compared with the one stored in the backend.
 */
import { usersPart } from '../backend/users'
import { changeConfiguration } from './configuration'
import { CUSTOMER, expect, signIn, test } from './support'
import type { Page } from '@playwright/test'

async function openContactData(page: Page) {
  await signIn(page)
  await page.getByText('Perfil').first().click()
  await page.getByRole('button', { name: 'Datos personales' }).click()
  // The document number comes with the customer's data, so waiting for it keeps the tests from
  // pressing a button too early.
  await expect(page.getByText('28456123')).toBeVisible()
}

test('a customer changes the password, and only a good one', async ({ page, backend }) => {
  await openContactData(page)
  await page.getByRole('button', { name: 'Cambiar contraseña' }).click()
  // The three locators come out in the order of the names, so both lists must be kept in step.
  const [current, next, repeated] = ['Contraseña actual', 'Nueva contraseña', 'Confirmar contraseña'].map(
    (name) => page.getByRole('textbox', { name }),
  )
  await current.fill(CUSTOMER.password)
  await next.fill(CUSTOMER.password)
  // One attempt breaks two rules: the new password equals the current one, and the repetition
  // differs from it. Both messages must appear together.
  await repeated.fill('Otra9999')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect(page.getByText('La nueva contraseña no puede ser igual a la actual.')).toBeVisible()
  await expect(page.getByText('Las contraseñas ingresadas no coinciden')).toBeVisible()

  // A refusal is told in the dialog, which keeps what was typed.
  await current.fill('Otra1234')
  // The repetition still holds Otra9999 from before, so now the two match and only the current
  // password is wrong.
  await next.fill('Otra9999')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect(page.getByRole('dialog').getByText('La contraseña actual no es correcta.')).toBeVisible()
  await expect(next).toHaveValue('Otra9999')
  await current.fill(CUSTOMER.password)
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect(page.getByText('Tu contraseña se cambió.')).toBeVisible()
  expect(backend.state.get(usersPart).users[0].password).toBe('Otra9999')
})

test('a new telephone replaces the old one once its code is right', async ({ page }) => {
  // Without this validation switched on, the journey would have no code to enter.
  await changeConfiguration(page, {
    'phone:{order:2,validation:{enabled:!1}': 'phone:{order:2,validation:{enabled:!0}',
  })
  await openContactData(page)
  await page.getByRole('button', { name: 'Cambiar teléfono' }).click()
  // Only the last text box of the dialog is filled. The area code isn't typed, yet the page shows
  // +54 11-44443333 at the end.
  await page.getByRole('dialog').getByRole('textbox').last().fill('44443333')
  await page.getByRole('button', { name: 'Enviar código' }).click()

  const code = page.getByRole('textbox', { name: 'Código de verificación' })
  // The wrong code comes first: it must be refused and stay in the field, and the right one must
  // still work afterwards.
  await code.fill('999999')
  await page.getByRole('button', { name: 'Verificar y confirmar' }).click()
  await expect(page.getByRole('dialog').getByText('El código ingresado no es correcto.')).toBeVisible()
  await expect(code).toHaveValue('999999')
  await code.fill('123456')
  await page.getByRole('button', { name: 'Verificar y confirmar' }).click()

  await expect(page.getByText('Teléfono actualizado exitosamente')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByText('+54 11-44443333')).toBeVisible()
})
