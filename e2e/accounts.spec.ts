/*
 * Covers how customers get accounts and move between them. New customers associate one through the
 * workflow or the dialog, and the backend's own records confirm what was stored. Customers who
 * already have accounts switch between them while answers are delayed or fail, which shows whether
 * old figures linger or the choice is lost. A last test opens a very long list to see that it can
 * be searched and is drawn only in part.
 */
import type { Page } from '@playwright/test'

import { accountsOf } from '../backend/accounts'
import { usersPart } from '../backend/users'
import { expect, signIn, test } from './support'

/**
 * Presses the button at once and gives the promise of that click, so it has to be awaited.
 */
const next = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton').click()

test('a new customer associates an account, step by step, and works on it from then on', async ({
  backend,
  page,
}) => {
  const email = 'nuevo@example.com'
  await signIn(page, email)
  // The dialog that offers the same comes by itself.
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await page.getByRole('button', { name: 'Asociar cuenta' }).click()

  await page.getByRole('radio', { name: 'N° cuenta' }).click()
  await next(page)
  const number = page.getByRole('textbox', { name: /N° de cuenta/ })
  // Too short on purpose: the workflow must stay on this step and say why.
  await number.fill('10')
  await next(page)
  await expect(page.getByText('El formato es inválido')).toBeVisible()
  await number.fill('102002001')
  // The dash is put in by the field; only digits were typed.
  await expect(number).toHaveValue('10-2002001')
  await next(page)

  await expect(page.getByText('Castelli 610')).toBeVisible()
  // Going on without a relationship has to be refused before one is chosen below.
  await next(page)
  await expect(page.getByText('Tenés que establecer una relación con la cuenta')).toBeVisible()
  await page
    .getByTestId('AccountAssociationWorkflow.accountSelection.editAccount.relationship.selector')
    .click()
  await page.getByText('Inquilino', { exact: true }).click()
  await page.getByRole('textbox', { name: 'Alias' }).fill('Depto')
  await next(page)

  const summary = page.getByTestId('AccountAssociationWorkflow.confirmAccounts.summary')
  for (const text of ['10-2002001', 'Castelli 610', 'Inquilino', 'Depto'])
    await expect(summary.getByText(text, { exact: true })).toBeVisible()
  await next(page)
  await expect(page.getByText('Asociación exitosa')).toBeVisible()

  const user = backend.state.get(usersPart).users.find((one) => one.email === email)
  // toMatchObject also compares the length of an array, so exactly one account may have been
  // associated. Fields not named here are free to differ.
  expect(accountsOf(backend.state, user?.id ?? 0)).toMatchObject([
    { client_number: '10-2002001', relationship: 'Inquilino', alias: 'Depto' },
  ])
  await page.getByText('Volver al inicio').click()
  await expect(page.getByTestId('accountSelector.arrowButton')).toContainText(/castelli 610/i)
  await expect(page.getByText('$29.870,40')).toBeVisible()
})

test('a new customer may associate an account at once, in the dialog that offers it', async ({
  backend,
  page,
}) => {
  const email = 'nuevo@example.com'
  await signIn(page, email)
  // Hides the helper of the same name: here it is the dialog's button itself, which is first
  // checked and then clicked.
  const next = page.getByRole('button', { name: 'Continuar' })
  await expect(next).toBeDisabled()
  await page.getByRole('button', { name: 'CUIT' }).click()
  // Types key by key, so the field handles each digit as it would from a keyboard.
  await page.getByRole('textbox').pressSequentially('30709876546')
  await next.click()
  await page
    .getByRole('checkbox', { name: /Número de cliente/ })
    .first()
    .click()
  await page.getByRole('combobox', { name: 'Relación con la cuenta' }).click()
  const chosen = page.getByRole('combobox', { name: /Inquilino/ })
  // Choosing is repeated until the box shows the choice. The check before the click keeps a second
  // round from clicking again when the first one worked after all, and the short timeouts end a
  // failed round quickly.
  await expect(async () => {
    if (!(await chosen.isVisible())) await page.getByText('Inquilino').last().click({ timeout: 1000 })
    await expect(chosen).toBeVisible({ timeout: 1000 })
  }).toPass()
  await next.click()
  await expect(page.getByText('Estado de cuenta')).toBeVisible()
  const user = backend.state.get(usersPart).users.find((one) => one.email === email)
  expect(accountsOf(backend.state, user?.id ?? 0)).toMatchObject([{ relationship: 'Inquilino' }])
})

test('several accounts found by a document are completed and associated at once', async ({
  backend,
  page,
}) => {
  await signIn(page, 'nuevo@example.com')
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await page.getByRole('button', { name: 'Asociar cuenta' }).click()
  await page.getByRole('radio', { name: 'CUIT/CUIL' }).click()
  await next(page)
  await page.getByRole('textbox').pressSequentially('30709876546')
  await next(page)

  const testIds = 'AccountAssociationWorkflow.accountSelection'
  // The relationship is given in a separate edit view, before the accounts are selected.
  await page.getByRole('button', { name: 'Editar cuentas' }).click()
  await page.getByTestId(`${testIds}.editAccount.relationship.selector`).last().click()
  await page.getByText('Representante', { exact: true }).last().click()
  await page.getByRole('button', { name: 'Guardar' }).click()

  await page.getByTestId(`${testIds}.searchField`).fill('colón')
  await page.getByTestId(`${testIds}.selectAllAccounts.button`).click()
  await expect(page.getByText('5 seleccionadas')).toBeVisible()
  await next(page)
  await expect(page.getByText('30-70987654-6')).toBeVisible()
  await next(page)
  await expect(page.getByText('Asociación exitosa')).toBeVisible()
  // All the accounts have to go in a single request; one for each account would make this list
  // longer.
  expect(
    backend.state.requests.filter((request) => request.startsWith('POST /api/v1/accounts')),
  ).toHaveLength(1)
})

test('a change of account on a slow backend never shows the old one’s data under the new name', async ({
  backend,
  page,
}) => {
  // This is the backend's own array, so what is pushed here takes effect there.
  const { faults } = backend.state
  await signIn(page)
  const selector = page.getByTestId('accountSelector.arrowButton')
  await expect(selector).toContainText(/mitre 1480/i)
  await expect(page.getByText('$38.450,90')).toBeVisible()

  // Both answers are held back for 1.5 seconds, which leaves time to see what the page shows in
  // between.
  faults.push({ match: '/accounts/41002/async', delay: 1500, times: 1 })
  faults.push({ match: '/bills/last', delay: 1500, times: 1 })
  // Both waits begin before the click, since a request sent earlier than its wait would be missed.
  // They aren't awaited here, as nothing has happened yet.
  const billAsked = page.waitForRequest(/bills\/last/)
  const accountAnswered = page.waitForResponse(/accounts\/41002\/async/).then(() => 'too late')
  await selector.click()
  await page.getByRole('radio', { name: /Rivadavia 325/ }).click()
  // The bill has to be asked for while the account's answer is still on its way. If the answer
  // came first, the race would give "too late" and the page would be loading one after the other.
  expect(await Promise.race([billAsked, accountAnswered])).not.toBe('too late')
  await expect(selector).toContainText(/rivadavia 325/i)
  // Counts once, without retrying: an expectation that waits would let the old amount stand for a
  // while and still pass.
  expect(await page.getByText('$38.450,90').count()).toBe(0)
  await expect(page.getByText('$63.920,00')).toBeVisible()

  // A change that fails leaves the account as it was, and can be tried again.
  faults.push({ match: '/accounts/41004/async', status: 503, times: 1 })
  await selector.click()
  await page.getByRole('radio', { name: /Belgrano 871/ }).click()
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  // The selector must still name the account that was active before the failed change.
  await expect(selector).toContainText(/rivadavia 325/i)
  await selector.click()
  await page.getByRole('radio', { name: /Belgrano 871/ }).click()
  await expect(selector).toContainText(/belgrano 871/i)

  // The device remembers the choice.
  await page.reload()
  // After the reload nothing is chosen again, so the account can only come from what was kept.
  await expect(selector).toContainText(/belgrano 871/i)
})

test('hundreds of accounts can be searched, and only those in sight are drawn', async ({ page }) => {
  await signIn(page, 'muchas.cuentas@example.com')
  const rows = page.getByRole('radio')
  await expect(rows.first()).toBeVisible()
  // Far fewer rows than accounts may exist in the page, since the list draws just a part of
  // itself.
  expect(await rows.count()).toBeLessThan(60)
  await page.getByPlaceholder('Buscá por cuenta, alias o dirección').fill('20-4000300')
  // A click needs exactly one match, so the search has to have left a single row.
  await rows.click()
  await page.getByText('Consumos', { exact: true }).click()
  await expect(page.getByTestId('accountSelector.arrowButton').last()).toContainText(
    /humberto|andrade|lavalle/i,
  )
})
