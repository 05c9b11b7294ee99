/*
 * Takes a group of accounts through its whole life: it is created, changed, looked into and
 * deleted, each stage working on what the one before left behind. The button that leads from step
 * to step is shared by creating and editing. The backend is made to fail once on the way, to see
 * that the customer can repeat the last step without starting over.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * Gives the button without pressing it, so that a test can also check whether it is enabled.
 */
const next = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')

test('accounts are put together in a group, which can be changed and given up', async ({ backend, page }) => {
  await changeConfiguration(page, {
    'groupAccountsActivated:{enabled:!1}': 'groupAccountsActivated:{enabled:!0}',
  })
  await signIn(page)
  await page.getByText('Perfil').last().click()
  await page.getByText('Administrar cuentas').click()
  await page.getByText('Agrupación de cuentas').click()
  await expect(page.getByText('Todas las cuentas')).toBeVisible()

  await page.getByRole('button', { name: 'Agrupación de cuentas' }).last().click()
  // Nothing is chosen yet, so there is no way on.
  await expect(next(page)).toBeDisabled()
  const search = page.getByPlaceholder('Buscá por cuenta, alias o dirección')
  for (const [text, number] of [
    ['casa', '10-1001001'],
    ['belgrano', '10-1001004'],
  ] as const) {
    // Each search replaces the one before, and the count of two below shows that the first choice
    // outlives the second search.
    await search.fill(text)
    await page.getByRole('checkbox', { name: new RegExp(number) }).click()
  }
  await expect(page.getByText('2 Seleccionados')).toBeVisible()
  await next(page).click()
  // The next step asks for a name and stays closed until one is typed.
  await expect(next(page)).toBeDisabled()
  await page.getByRole('textbox', { name: 'Nombre de agrupación' }).fill('Familia')
  await next(page).click()

  // What failed can be sent again.
  backend.state.faults.push({ match: 'POST /api/v2/accounts/groups', status: 503, times: 1 })
  await next(page).click()
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  await next(page).click()
  await expect(page.getByText('Agrupación exitosa')).toBeVisible()
  await page.getByText('Volver al inicio').click()

  await page.getByRole('button', { name: 'Opciones de Familia' }).click()
  await page.getByText('Editar agrupación').click()
  // Adds a third account to the two already in the group, which is why three addresses are
  // expected further down.
  await page.getByRole('checkbox', { name: /10-1001002/ }).click()
  await next(page).click()
  await next(page).click()
  await next(page).click()
  await expect(page.getByText('Se guardaron los cambios')).toBeVisible()
  await page.getByText('Volver al inicio').click()

  await page.getByRole('button', { name: 'Ver cuentas: Familia' }).click()
  for (const address of ['Av. Mitre 1480 2° B', 'Rivadavia 325', 'Belgrano 871'])
    await expect(page.getByText(address).last()).toBeVisible()
  // This account was never put in the group, so its absence shows that the list isn't simply the
  // full one.
  await expect(page.getByText('Los Aromos 2250')).toBeHidden()

  // Its own list has nothing to show any more, and leads back.
  await page
    .getByRole('button', { name: /opciones/i })
    .last()
    .click()
  await page.getByText('Eliminar agrupación').click()
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click()
  await expect(page.getByText('Eliminamos el grupo.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Ver cuentas: Trabajo' })).toBeVisible()
  // Exact, so that other texts which merely contain the name don't count.
  await expect(page.getByText('Familia', { exact: true })).toHaveCount(0)
})
