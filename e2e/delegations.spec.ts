/*
 * Shares accounts with another person in three ways: from the settings of one account, step by
 * step for several, and through a short form. The helpers fill in the same person everywhere, and
 * each test then looks up the account in the delegates kept under delegationsPart. Each journey
 * needs its own configuration change before signing in. The stored values are compared as well as
 * the page, because the backend keeps some of them in another form than they were typed.
 */
import type { Page } from '@playwright/test'

import { CASA, CONSORCIO, LOCAL } from '../backend/accounts'
import { delegationsPart } from '../backend/delegations'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/** A choice of a sheet counts once its field shows it. */
async function choose(page: Page, field: string, option: string) {
  // The expression finds the field by part of its name, since the name changes once a value is
  // chosen: Género becomes 'Género, Masculino'.
  await page.getByRole('combobox', { name: new RegExp(field) }).click()
  // The same words may stand elsewhere on the page, and last() takes the ones that come latest in
  // it.
  await page.getByText(option, { exact: true }).last().click()
  await expect(page.getByRole('combobox', { name: `${field}, ${option}` })).toBeVisible()
}

async function fillContact(page: Page) {
  await page.getByRole('textbox', { name: 'Nombre y Apellido' }).fill('Tomás Núñez')
  await page.getByRole('textbox', { name: 'Email' }).fill('Tomas@Example.com')
  await page.getByRole('textbox', { name: 'DNI' }).fill('27111222')
  await page.getByPlaceholder('Ej.: 11').fill('11')
  await page.getByPlaceholder('Ej.: 12345678').fill('45678901')
  await choose(page, 'Género', 'Masculino')
}

/**
 * Two questions are added to the contact data: what the person is to the accounts, and the profile
 * they get. The last test fills in the contact alone, as its form doesn't ask for them there.
 */
async function fillPerson(page: Page) {
  await fillContact(page)
  await choose(page, 'Relación con las cuentas', 'Inquilino')
  await choose(page, 'Perfil de usuario', 'Perfil 3')
}

test('an account is shared with another person, who can be changed and removed', async ({
  backend,
  page,
}) => {
  await changeConfiguration(page, { 'manageDelegation:{enabled:!1}': 'manageDelegation:{enabled:!0}' })
  // A function, so that each check reads the current state. An account that was never shared may
  // have no entry, and counts as an empty list.
  const delegates = () => backend.state.get(delegationsPart).delegates.get(CASA) ?? []
  await signIn(page)
  await page.getByRole('button', { name: 'Ajustes de cuenta' }).click()
  await page.getByText('Administrar', { exact: true }).click()
  await expect(page.getByText('Aún no delegaste esta cuenta')).toBeVisible()

  await page.getByRole('button', { name: 'Delegar cuentas' }).click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  // An empty form must be stopped with a message at each required field before anything is sent.
  await expect(page.getByText('Campo obligatorio')).toHaveCount(7)
  await fillPerson(page)
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByText('Inquilino - Perfil 3')).toBeVisible()
  // The name typed as Tomás Núñez is stored in capitals, the document as a number, and Perfil 3 as
  // the text '3'.
  expect(delegates()).toMatchObject([
    { first_name: 'TOMÁS NÚÑEZ', document_number: 27111222, relationship: 'Inquilino', profile: '3' },
  ])

  await page.getByRole('button', { name: 'Modificar delegación: TOMÁS NÚÑEZ' }).click()
  // Nothing has been changed yet, so there is nothing to save; the button works once another
  // profile is chosen.
  await expect(page.getByRole('button', { name: 'Guardar cambios' })).toBeDisabled()
  // Here the field is called Perfil de acceso, while in the form for a new person it is Perfil de
  // usuario.
  await choose(page, 'Perfil de acceso', 'Perfil 2')
  await page.getByRole('button', { name: 'Guardar cambios' }).click()
  await expect(page.getByText('Inquilino - Perfil 2')).toBeVisible()

  await page.getByRole('button', { name: 'Eliminar delegación: TOMÁS NÚÑEZ' }).click()
  // Without exact, the name would also match the button Eliminar delegación of the person, as
  // Playwright looks for part of a name by default.
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click()
  await expect(page.getByText('Aún no delegaste esta cuenta')).toBeVisible()
  expect(delegates()).toEqual([])
})

test('several accounts are delegated to one person, step by step', async ({ backend, page }) => {
  await changeConfiguration(page, {
    'delegationActivated:{enabled:!1}': 'delegationActivated:{enabled:!0}',
  })
  const next = page.getByTestId('workflowContainer.bottomActions.nextButton')
  await signIn(page)
  await page.getByText('Perfil').last().click()
  await page.getByText('Administrar cuentas').click()
  await page.getByText('Delegar cuentas').click()

  await fillPerson(page)
  await next.click()
  // The first press leaves the contact step, and this one tries to leave the choice of accounts
  // with none ticked.
  await next.click()
  await expect(page.getByText('Seleccioná al menos una cuenta')).toBeVisible()
  // Marta's account is hers to share.
  const search = page.getByTestId('AccountAssociationWorkflow.accountSelection.searchField')
  await search.fill('belgrano')
  await expect(page.getByText('No se encontraron cuentas.')).toBeVisible()
  for (const number of ['10-1001002', '10-1001005']) {
    // Each search replaces the one before and may hide the account already ticked. Both ticks must
    // survive that, which the check of both accounts at the end proves.
    await search.fill(number)
    await page
      .getByTestId(`AccountAssociationWorkflow.accountSelection.accountItem.${number}.checkbox`)
      .click()
  }
  await next.click()
  await expect(page.getByText('Tomás Núñez')).toBeVisible()
  // This press sends the delegation, after the summary has shown the person's name.
  await next.click()
  await expect(page.getByText('Delegación exitosa')).toBeVisible()

  const { delegates } = backend.state.get(delegationsPart)
  const person = { email: 'tomas@example.com', relationship: 'Inquilino', profile: '3' }
  // The person must be the last delegate of each account, so others that were there before don't
  // disturb the check.
  for (const account of [LOCAL, CONSORCIO]) expect(delegates.get(account)?.at(-1)).toMatchObject(person)
  await page.getByText('Volver al inicio').click()
  await expect(page.getByText('Estado de cuenta')).toBeVisible()
})

test('the short form delegates the accounts that are ticked in it', async ({ backend, page }) => {
  // Only shortcuts of other tenants lead to it.
  await changeConfiguration(page, { 'ROUTES.AccountConfiguration)': 'ROUTES.UserDelegation)' })
  await signIn(page)
  await page.getByRole('button', { name: 'Ajustes de cuenta' }).click()
  await fillPerson(page)
  await page.getByRole('button', { name: 'Aceptar' }).click()
  // The person is complete, so the only thing left to complain about is the missing account.
  await expect(page.getByText('Debe seleccionar al menos una cuenta para continuar')).toBeVisible()
  await page.getByText('10-1001002 - Rivadavia 325').click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByText('Delegamos la cuenta.')).toBeVisible()
  // With an array, toMatchObject also compares the length: the account must have this one delegate
  // and no other.
  expect(backend.state.get(delegationsPart).delegates.get(LOCAL)).toMatchObject([
    { document_number: 27111222 },
  ])
})

test('where the person gets the customer’s own profile, what they are to each account is asked', async ({
  backend,
  page,
}) => {
  // Both changes are needed: the first opens the step by step journey, the second moves the
  // question about the relationship to each account.
  await changeConfiguration(page, {
    'delegationActivated:{enabled:!1}': 'delegationActivated:{enabled:!0}',
    'useAccountDataForDelegation:!1': 'useAccountDataForDelegation:!0',
  })
  const next = page.getByTestId('workflowContainer.bottomActions.nextButton')
  await signIn(page)
  await page.getByText('Perfil').last().click()
  await page.getByText('Administrar cuentas').click()
  await page.getByText('Delegar cuentas').click()
  await fillContact(page)
  await next.click()

  await page
    .getByTestId('AccountAssociationWorkflow.accountSelection.accountItem.10-1001001.checkbox')
    .click()
  // The account is ticked but its relationship is still open, so this press must stay on the step
  // and raise the alert.
  await next.click()
  await expect(page.getByRole('alert').filter({ hasText: /relación/ })).toBeVisible()
  // Searching for the number leaves just that account in the list, so the field for its
  // relationship can't be mistaken for another's.
  await page.getByTestId('AccountAssociationWorkflow.accountSelection.searchField').fill('10-1001001')
  await choose(page, 'Relación con la cuenta', 'Inquilino')
  await next.click()
  // The first press leaves the accounts and this one confirms the summary.
  await next.click()
  await expect(page.getByText('Delegación exitosa')).toBeVisible()
  expect(backend.state.get(delegationsPart).delegates.get(CASA)?.at(-1)).toMatchObject({
    relationship: 'Inquilino',
  })
})
