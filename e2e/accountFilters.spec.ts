/*
 * Narrows the account list first with the quick filter and then with the filter screen, and checks
 * after each step how many rows remain. Both ways work on one choice, so what is set in one is
 * seen and undone in the other. Clearing the filters at the end has to bring back all six
 * accounts.
 */
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a long list of accounts is narrowed by what they have in common', async ({ page }) => {
  // In JavaScript !0 is true and !1 is false, so both replacements switch a feature on.
  await changeConfiguration(page, {
    'includeFilterBar:!1': 'includeFilterBar:!0',
    'quickFilter:{automaticDebit:{enabled:!1}}': 'quickFilter:{automaticDebit:{enabled:!0}}',
  })
  await signIn(page)
  await page.getByTestId('accountSelector.arrowButton').click()
  // Anchored at both ends, so longer test ids that begin the same way aren't counted as rows.
  const accounts = page.getByTestId(/^AccountSelectionList\.accountItem\.[\d-]+$/)
  const filter = page.getByTestId('AccountSelectionList.filter.button')
  await expect(accounts).toHaveCount(6)

  await page.getByRole('button', { name: 'Adherido a débito automático' }).click()
  await expect(accounts).toHaveCount(1)
  await expect(filter).toContainText('1')

  // The same choice stands on the filter's own screen, and can be taken back there.
  await filter.click()
  await expect(page.getByRole('radio', { name: 'Adherido', exact: true })).toBeChecked()
  await page.getByRole('button', { name: 'Quitar Adheridas a débito automático' }).click()
  await page.getByRole('combobox', { name: /Partidos/ }).click()
  await page.getByText('Avellaneda', { exact: true }).last().click()
  await page.getByRole('button', { name: 'Hecho' }).click()
  await expect(page.getByText('Partidos: Avellaneda')).toBeVisible()
  await page.getByRole('button', { name: 'Aplicar' }).click()
  await expect(accounts).toHaveCount(1)
  // The quick filter also left one row, so the count alone wouldn't show that the filter has
  // changed.
  await expect(accounts).toContainText('Alsina 44')

  await filter.click()
  await page.getByRole('button', { name: 'Limpiar filtros' }).click()
  await page.getByRole('button', { name: 'Aplicar' }).click()
  await expect(accounts).toHaveCount(6)
})
