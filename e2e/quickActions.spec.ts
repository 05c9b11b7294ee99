/*
 * Checks the shortcuts of the dashboard: which ones an account gets, where they lead, and that a
 * chosen order outlives a reload. The sign-in helper here fills the form itself and dismisses the
 * first message, which the second test meets again after reloading.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { CUSTOMER, expect, test } from './support'

const signIn = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Iniciar sesión' }).click()
  // The fields are found by position: the first input takes the email, the second the password.
  await page.locator('input').nth(0).fill(CUSTOMER.email)
  await page.locator('input').nth(1).fill(CUSTOMER.password)
  await page.getByRole('button', { name: 'Iniciar sesión' }).last().click()
  await page.getByRole('button', { name: 'Entendido' }).click()
}

test('the quick actions are those of the current account, and lead to their screens', async ({ page }) => {
  await signIn(page)
  const more = page.getByRole('button', { name: 'Ver más' })
  const automaticDebit = page.getByRole('button', { name: 'Débito automático' })

  await more.click()
  await expect(page.getByText('Atajos', { exact: true })).toBeVisible()
  await expect(automaticDebit).toBeVisible()
  await page.getByRole('button', { name: 'Plan de pagos' }).click()
  await expect(page.getByText('Atajos', { exact: true })).toBeHidden()
  await expect(page.getByRole('heading', { name: 'Plan de pagos' })).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).first().click()

  // A prepaid meter is paid before it is used: there is nothing to debit.
  await page.getByTestId('accountSelector.arrowButton').last().click()
  await page.getByRole('radio', { name: /Los Aromos 2250/ }).click()
  // The selector has to show the new account before the shortcuts are opened, or those of the
  // former one could be read.
  await expect(page.getByTestId('accountSelector.arrowButton').last()).toContainText(/los aromos 2250/i)
  await more.click()
  await expect(page.getByRole('button', { name: 'Mis turnos' })).toBeVisible()
  await expect(automaticDebit).toBeHidden()
})

test('a customer puts favourites in order, and finds them again next time', async ({ page }) => {
  await changeConfiguration(page, {
    'shortcuts:{enabled:!1},createForm': 'shortcuts:{enabled:!0},createForm',
  })
  await signIn(page)
  // Exact names are needed, as "Turnos" would otherwise match "Mis turnos" too.
  const button = (name: string) => page.getByRole('button', { name, exact: true })
  await button('Ver más').click()
  await button('Editar').click()
  await button('Turnos').click()
  await button('Reclamos').click()

  const from = await button('Turnos').boundingBox()
  const to = await button('Reclamos').boundingBox()
  // A box is null when its button is not visible; stopping here gives a clearer failure than a
  // drag from nowhere.
  if (!from || !to) throw new Error('The favourites are not shown')
  await page.mouse.move(from.x + 20, from.y + 20)
  await page.mouse.down()
  // Moves in ten small steps, so the page sees a drag in progress and not a single jump.
  await page.mouse.move(to.x + 20, to.y + 20, { steps: 10 })
  await page.mouse.up()
  await button('Guardar').click()
  // Waits for the editing to end before reloading, which could otherwise cut off the saving.
  await expect(button('Editar')).toBeEnabled()

  await page.reload()
  await button('Entendido').click()
  const shown = page.getByTestId(/^shortcut\.actionButton/)
  // A list of texts must match the shortcuts one by one, in number and order. "Turnos" was chosen
  // first, so "Reclamos" before it proves that the drag was kept.
  await expect(shown).toContainText([/Ajustes/, 'Reclamos', 'Turnos', 'Ver más'])
})
