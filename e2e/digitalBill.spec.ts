/*
 * Drives the digital bill through the browser and checks the result in the state of the backend
 * that the test runs against. Two tests start from the suggestion shown after signing in, one
 * accepting it and one refusing it, and both then come back to see that it stays away. The last
 * one works from the profile: the account joins, gets a second address and loses both, with
 * failures pushed into the backend on the way. The state is read directly and without retries, so
 * each reading follows something on the page that shows the change has been made.
 */
import type { Page } from '@playwright/test'

import { accountsOf, findAccount, LOCAL } from '../backend/accounts'
import type { Backend } from '../backend/server'
import { usersPart } from '../backend/users'
import { changeConfiguration } from './configuration'
import { CUSTOMER, expect, signIn, test } from './support'

/**
 * Searches the present state at each call. A customer who isn't found gives the id 0 instead of
 * undefined, so the lookups by user below still get a number.
 */
const userOf = ({ state }: Backend) =>
  state.get(usersPart).users.find(({ email }) => email === CUSTOMER.email)?.id ?? 0

const localOf = (backend: Backend) => findAccount(backend.state, userOf(backend), LOCAL)

/** The words beside the box are a link. */
const acceptTerms = (page: Page) =>
  page.getByRole('checkbox', { name: /Acepto/ }).click({ position: { x: 12, y: 12 } })

const next = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton').click()

test.describe('the suggestion after signing in', () => {
  test.beforeEach(async ({ page }) => {
    // The configuration is changed as text, where !0 means true and !1 means false. Setting the
    // disabling flag to false is what lets the suggestion appear, and it is done before signing
    // in, after which the offer is due.
    await changeConfiguration(page, {
      'disableDigitalBillSuggestions:!0': 'disableDigitalBillSuggestions:!1',
    })
    await signIn(page)
  })

  const offer = (page: Page) => page.getByRole('checkbox', { name: /10-1001002 - Rivadavia 325/ })

  /** The customer comes back another day; by the time the news are closed, a suggestion would be there. */
  const expectNoSuggestion = async (page: Page) => {
    await page.reload()
    await page.getByRole('button', { name: 'Entendido' }).click()
    // Waiting for the balance gives the next check its meaning: a count of zero would also hold on
    // a page that has drawn nothing yet.
    await expect(page.getByText('$38.450,90')).toBeVisible()
    await expect(offer(page)).toHaveCount(0)
  }

  test('brings the bills of an account to the address that the customer gives', async ({ backend, page }) => {
    await offer(page).click()
    const accept = page.getByRole('button', { name: 'Aceptar' })
    await page.getByRole('textbox', { name: /^Email/ }).fill('local@example.com')
    const confirmation = page.getByRole('textbox', { name: /^Confirmación/ })
    // One letter short of the address above. Aceptar has not been pressed yet, so it is leaving
    // the field that brings up the message.
    await confirmation.fill('loca@example.com')
    await confirmation.blur()
    await expect(page.getByText('Los emails ingresados no coinciden.')).toBeVisible()
    await confirmation.fill('local@example.com')
    // The addresses agree by now, so the required field that is still complained about is the box
    // for the terms.
    await accept.click()
    await expect(page.getByText('Campo obligatorio')).toBeVisible()
    await acceptTerms(page)
    await accept.click()
    await expect(page.getByText('Guardamos los cambios de tu factura digital.')).toBeVisible()
    // An array inside toMatchObject is compared as a whole: one more address, or another one,
    // would fail here.
    expect(localOf(backend)).toMatchObject({
      adherence_to_digital_bill: 'subscribed',
      contact_emails: ['local@example.com'],
    })
    await expectNoSuggestion(page)
  })

  test('does not come again for who wants no more of it', async ({ backend, page }) => {
    await expect(offer(page)).toBeVisible()
    await page.getByRole('checkbox', { name: /No continuar ofreciendo/ }).click()
    await page.getByRole('button', { name: 'Cerrar' }).click()
    await expect(page.getByText('Guardamos los cambios de tu factura digital.')).toBeVisible()
    // Refusing is stored as well: besides being unsubscribed, the account has its suggestion flag
    // set to false, and the empty list must really be empty.
    expect(localOf(backend)).toMatchObject({
      adherence_to_digital_bill: 'unsubscribed',
      contact_emails: [],
      suggest_digital_bill_adherence: false,
    })
    await expectNoSuggestion(page)
  })
})

test('an account joins, changes its addresses and leaves again', async ({ backend, page }) => {
  await signIn(page)
  await page.getByText('Perfil', { exact: true }).click()
  await page.getByText('Gestión de factura digital').click()
  // A locator is looked up anew at each use, so this one still serves after leaving for the home
  // screen and coming back, and for the last check on the card.
  const account = page.getByTestId('DigitalInvoiceManagement.accountItem.card.10-1001002')
  await account.click()

  // It joins, though the terms and the first try fail.
  backend.state.faults.push({
    match: 'GET /api/v1/utilities/digital_bill_terms_and_conditions',
    status: 503,
    times: 1,
  })
  // This step loads the terms and meets the 503. The fault counts for one request, so Reintentar
  // gets them.
  await next(page)
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await acceptTerms(page)
  backend.state.faults.push({ match: 'PUT /api/v2/accounts/contact_emails', status: 500, times: 1 })
  // The first try takes the 500 and the second, two lines on, goes through. Nothing is filled in
  // again between them, so the accepted terms must survive the failure.
  await next(page)
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  await next(page)
  await expect(page.getByText('Adhesión exitosa')).toBeVisible()
  // No address was typed while joining, so the account gets the one the customer signs in with.
  expect(localOf(backend).contact_emails).toEqual([CUSTOMER.email])

  await page.getByText('Volver al inicio').click()
  await page.getByText('Perfil', { exact: true }).click()
  await page.getByText('Gestión de factura digital').click()
  await account.click()
  await page.getByTestId('ManageEBilling.addEmail').click()
  // Typed with capitals here and without them in the confirmation, the two still count as equal.
  // The field holds the lower-case form afterwards, and that is what gets stored.
  await page.getByRole('textbox', { name: /^Email/ }).fill('Socia@Example.com')
  await page.getByRole('textbox', { name: /^Confirmación/ }).fill('socia@example.com')
  backend.state.faults.push({ match: 'PUT /api/v2/accounts/contact_emails', status: 500, times: 1 })
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByRole('alert')).toHaveText('Ocurrió un error, intente nuevamente más tarde')
  // The failed try must leave the form filled, because Aceptar is pressed again right after this
  // without typing.
  await expect(page.getByRole('textbox', { name: /^Email/ })).toHaveValue('socia@example.com')
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByText('socia@example.com')).toBeVisible()
  // The order matters to toEqual: the new address comes after the one the account joined with.
  expect(localOf(backend).contact_emails).toEqual([CUSTOMER.email, 'socia@example.com'])

  // While there are two addresses their cards are numbered, and the first one goes. The card that
  // is left has no number in its test id, hence the second name. Removing that last address is
  // what makes the account leave.
  for (const card of ['ManageEBilling.email.card.0', 'ManageEBilling.email.card']) {
    await page.getByTestId(`${card}.delete`).click()
    await page.getByRole('button', { name: 'Desadherir', exact: true }).click()
  }
  await expect(account).toContainText('No adherido')
  // Two of the customer's accounts still have addresses, so leaving with one account must not
  // empty the others.
  expect(accountsOf(backend.state, userOf(backend)).filter((one) => one.contact_emails.length)).toHaveLength(
    2,
  )
})
