import type { Page } from '@playwright/test'

import { CUSTOMER, expect, test } from './support'

const signIn = async (page: Page) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Iniciar sesión' }).click()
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
  await expect(page.getByTestId('accountSelector.arrowButton').last()).toContainText(/los aromos 2250/i)
  await more.click()
  await expect(page.getByRole('button', { name: 'Mis turnos' })).toBeVisible()
  await expect(automaticDebit).toBeHidden()
})
