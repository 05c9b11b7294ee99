/*
 * Takes a customer without a checked identity through the question for a document number. The
 * tests share a sign-in that first clears what the backend knows about the customer, and then they
 * answer correctly, put the question off or get blocked. In each case the customer must end up in
 * the app with the news or the tabs in reach.
 */
import type { Page } from '@playwright/test'

import type { BackendState } from '../backend/core'
import { usersPart } from '../backend/users'
import { changeConfiguration } from './configuration'
import { expect, startSignIn, test } from './support'

/** Signs in a customer whose identity nobody has checked yet. */
async function signInUnknown(page: Page, state: BackendState) {
  // Has to happen before signing in: these attributes hold what is known of the identity, and an
  // empty object makes the app ask for it.
  state.get(usersPart).users[0]!.custom_attributes = {}
  await changeConfiguration(page, {
    'secondaryDocumentValidationWorkflow:{enabled:!1': 'secondaryDocumentValidationWorkflow:{enabled:!0',
  })
  // The question comes before the home screen here, so the sign-in is started and what follows is
  // left to the test.
  await startSignIn(page)
}

test('a customer proves who they are by the number of their identity card', async ({ backend, page }) => {
  await signInUnknown(page, backend.state)
  // The same button name is used on the introduction, the form and the result, and the locator
  // finds whichever is showing.
  const next = page.getByRole('button', { name: 'Continuar' })
  const number = page.getByLabel('Número de documento')

  // Nothing leads back to signing in, but the customer may leave it for later.
  await expect(page.getByText('Validaremos tu identidad para proteger tus beneficios')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Volver' })).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Validarme en otro momento' })).toBeVisible()
  await next.click()

  // Eight characters would be long enough, but the hyphen is neither a letter nor a digit, so the
  // form refuses it.
  await number.fill('1234-567')
  await next.click()
  await expect(page.getByText('debe tener entre 8 y 9 caracteres alfanuméricos')).toBeVisible()
  // Now the form is right and the number is wrong, so another message is due. The customer may try
  // again in the same field.
  await number.fill('00000000')
  await next.click()
  await expect(page.getByText('El número no coincide con tu documento.')).toBeVisible()
  // A letter and seven digits: letters are allowed, and this one is taken as correct.
  await number.fill('A1234567')
  await next.click()
  await expect(page.getByText('¡Tus respuestas fueron correctas!')).toBeVisible()
  await next.click()

  // The app knows it at once, and offers it no more.
  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Datos personales' }).click()
  await expect(page.getByText('28456123')).toBeVisible()
  // The personal data are visible by now, so the missing notice isn't just late.
  await expect(page.getByText('¡Aún no estas validado!')).toHaveCount(0)
})

test('whoever puts it off gets on, and hears the news', async ({ backend, page }) => {
  await signInUnknown(page, backend.state)
  await page.getByRole('button', { name: 'Validarme en otro momento' }).click()
  // The news appear although nothing was answered, so putting it off counts as going on.
  await expect(page.getByText('Pagá desde la app')).toBeVisible()
})

test('too many wrong numbers end on the home screen', async ({ backend, page }) => {
  await signInUnknown(page, backend.state)
  await page.getByRole('button', { name: 'Continuar' }).click()
  // One attempt is enough to be blocked here: the answer depends on the number given, as 00000000
  // in the first test is a plain mismatch.
  await page.getByLabel('Número de documento').fill('99999999')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('Validación bloqueada')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByRole('tab', { name: 'Perfil' })).toBeVisible()
})
