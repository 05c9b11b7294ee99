/*
 * Plays a customer paying debts from the dashboard, first on the bank's page inside an iframe,
 * then with a stored card. Each test drives the screens through the small locator helpers, then
 * compares what the customer is told with what the backend holds. The backend state is shared with
 * the test: the arrays from debtsOf are edited in place to imitate debts that change elsewhere.
 * Configuration changes come before openDashboard, which signs in and picks the "Rivadavia 325"
 * account.
 */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL, MAMA } from '../backend/accounts'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { systemPart } from '../backend/system'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const OLDEST = '1002-00000301'
const SECOND = '1002-00000302'
const NEWEST = '1002-00000303'
/**
 * The total of the two oldest debts. The oldest alone is 61.480,25, so the second is 58.920,30;
 * the newest, 63.920,00, is what remains once both are paid.
 */
const TOTAL_OF_TWO = 'Pagar $120.400,55'

/** What the backend knows of the payments that the customer started. */
const paymentsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, status, total }) => ({ charges, status, total }))
const owedIn = ({ state }: Backend) => debtsOf(state, LOCAL).map(({ external_id }) => external_id)

const openDashboard = async (page: Page) => {
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
}

const payButton = (page: Page) => page.getByRole('button', { name: 'Ir a pagar' })
const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
const bank = (page: Page) => page.frameLocator('iframe')
const tick = (page: Page, id: string) => page.getByTestId(`debtsSelection.${id}.checkbox`).click()

/**
 * Ticks from the oldest on, because a newer debt chosen first brings up a notice instead. The
 * total on the button shows that both ticks were counted before a test goes on.
 */
const chooseTwoDebts = async (page: Page) => {
  await payButton(page).click()
  await tick(page, OLDEST)
  await tick(page, SECOND)
  await expect(nextButton(page)).toHaveText(TOTAL_OF_TWO)
}

test('a customer pays two debts at the bank, and they are gone', async ({ backend, page }) => {
  await openDashboard(page)
  // The double clicks stand for an impatient customer. A second press must neither undo the step
  // just opened nor start another payment, which the single transaction with one charge confirms
  // below.
  await payButton(page).dblclick()
  await tick(page, OLDEST)
  await tick(page, SECOND)
  await nextButton(page).dblclick()
  await bank(page).getByRole('button', { name: 'Pagar' }).dblclick()

  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  await expect(page.getByLabel('$63.920,00').first()).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 120400.55 }])
  // Picks the event names out of the serialised events in the order they were recorded. An event
  // sent twice by a double click, or sent out of order, makes the lists differ; with no event at
  // all, match gives null and the check fails too.
  expect(
    JSON.stringify(backend.state.get(systemPart).analyticsEvents).match(/payment_flow\.[\w.]+/g),
  ).toEqual([
    'payment_flow.amount_selection_step.finished',
    'payment_flow.method_selection_step.finished',
    'payment_flow.finished',
  ])

  await payButton(page).click()
  // Waiting for the newest debt first proves that the list has loaded. Without it, the count of
  // zero below would also pass on a list that is still empty.
  await expect(page.getByTestId(`debtsSelection.${NEWEST}`)).toBeVisible()
  await expect(page.getByTestId(`debtsSelection.${OLDEST}`)).toHaveCount(0)
})

test('a payment that the bank refuses is never told as paid, and can be tried again', async ({
  backend,
  page,
}) => {
  await openDashboard(page)
  await chooseTwoDebts(page)
  await nextButton(page).click()
  await bank(page).getByRole('button', { name: 'Rechazar' }).click()
  await expect(page.getByText('El pago no fue realizado')).toBeVisible()
  // A refusal leaves the three debts owed, so the same two can be chosen again.
  expect(owedIn(backend)).toHaveLength(3)

  await chooseTwoDebts(page)
  await nextButton(page).click()
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  // The retry is a transaction of its own: the refused one stays on record with no charge, and the
  // second holds the one charge.
  expect(paymentsIn(backend)).toEqual([
    { charges: 0, status: 'refused', total: 120400.55 },
    { charges: 1, status: 'approved', total: 120400.55 },
  ])
})

test('debts that can’t be loaded lead back, and can be asked for again', async ({ context, page }) => {
  await openDashboard(page)
  // The dashboard has to be ready before the connection goes, so that what fails is the loading of
  // the debts and not that of the dashboard.
  await expect(payButton(page)).toBeEnabled()
  await context.setOffline(true)
  await payButton(page).click()
  await expect(page.getByRole('alert')).toBeVisible()
  await expect(payButton(page)).toBeVisible()
  await context.setOffline(false)
  await chooseTwoDebts(page)
})

test('debts paid elsewhere meanwhile are not paid again', async ({ backend, page }) => {
  await openDashboard(page)
  await chooseTwoDebts(page)
  // Empties the backend's own list while the page still shows the two ticked debts. The payment
  // must then be turned down before any transaction is created.
  debtsOf(backend.state, LOCAL).splice(0)
  await nextButton(page).click()
  await expect(page.getByText('Las deudas seleccionadas son inválidas')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([])
})

test('the oldest debt comes first, and a single one needs no choice', async ({ backend, page }) => {
  await openDashboard(page)
  await payButton(page).click()
  await tick(page, NEWEST)
  await expect(page.getByText('Existen facturas anteriores')).toBeVisible()
  await page.getByLabel('Cerrar').click()
  // A click waits for an enabled button, so the button still accepts this press with nothing
  // chosen and is disabled only as its result.
  await nextButton(page).click()
  await expect(nextButton(page)).toBeDisabled()
  await page.getByRole('button', { name: 'Volver' }).click()

  await page.getByRole('button', { name: /rivadavia/i }).click()
  await page.getByText('Belgrano 871').click()
  await payButton(page).click()
  // This account owes one debt. Nothing is ticked here, yet the button already carries its amount.
  await expect(nextButton(page)).toHaveText('Pagar $23.410,00')
  await nextButton(page).click()
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  expect(debtsOf(backend.state, MAMA)).toEqual([])
})

test('a tenant that decides what is paid shows all debts, and takes those that it requires', async ({
  backend,
  page,
}) => {
  // The list runs from newest to oldest, so the third entry is the oldest debt. Marking that
  // object changes what the backend will answer, so it comes before the dashboard is opened.
  const [, , oldest] = debtsOf(backend.state, LOCAL)
  oldest.required = true
  // The key is the text to find in the app's configuration and the value what replaces it; !1 is
  // false and !0 is true.
  await changeConfiguration(page, {
    'onlyInformative:{enabled:!1,parameters:{totalToPay:{enabled:!1}':
      'onlyInformative:{enabled:!0,parameters:{totalToPay:{enabled:!0}',
  })
  await openDashboard(page)
  await payButton(page).click()
  await expect(page.getByTestId(`informativeDebts.${NEWEST}`)).toBeVisible()
  await expect(page.getByRole('checkbox')).toHaveCount(0)
  // The newest debt is on show as well, but the amount is that of the required one alone:
  // 61.480,25 and not the 184.320,55 of all three.
  await expect(nextButton(page)).toHaveText('Pagar $61.480,25')
  await nextButton(page).dblclick()
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
  expect(owedIn(backend)).toEqual([NEWEST, SECOND])
})

/** Tenants that charge cards themselves keep those of their customers. */
const payWithStoredCards = (page: Page) =>
  changeConfiguration(page, {
    "paymentMethods:['macro']": "paymentMethods:['Tarjeta']",
    "bills:'bco_macro'": "bills:'decidir'",
    'canRememberCards:{enabled:!1}': 'canRememberCards:{enabled:!0}',
  })

/**
 * Goes through choice, card and security code, and stops at the summary without confirming. The
 * double clicks matter here: if a second press went through to the next step, the radio, the code
 * field or the summary would be skipped and the wait for it would fail.
 */
const goToSummary = async (page: Page) => {
  await payButton(page).click()
  await tick(page, OLDEST)
  await nextButton(page).dblclick()
  await page.getByRole('radio', { name: 'Visa' }).click()
  await nextButton(page).dblclick()
  await page.getByLabel('Código de seguridad').fill('123')
  await nextButton(page).dblclick()
  await expect(page.getByText('Revisá y confirma tu pago')).toBeVisible()
  await expect(nextButton(page)).toHaveText('Pagar $61.480,25')
}

test('a stored card is charged once, only after the summary, and only for what is still owed', async ({
  backend,
  page,
}) => {
  await payWithStoredCards(page)
  await openDashboard(page)

  // A copy, since the pop and splice below change the backend's list itself and would otherwise
  // lose the debts to put back.
  const owed = debtsOf(backend.state, LOCAL).slice()
  await goToSummary(page)
  // Removes the last entry, the oldest debt, which is the very one waiting on the summary.
  debtsOf(backend.state, LOCAL).pop()
  await nextButton(page).click()
  await expect(page.getByText('Su saldo a pagar se encuentra desactualizado')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()

  // Refills the same array rather than replacing it, so the backend sees the debts again. Infinity
  // clears whatever is left before the saved ones go in.
  debtsOf(backend.state, LOCAL).splice(0, Infinity, ...owed)
  await goToSummary(page)
  // Neither the outdated attempt nor the second walk to the summary may have left a transaction;
  // the charge belongs to the confirmation alone.
  expect(paymentsIn(backend)).toEqual([])
  await nextButton(page).dblclick()
  await expect(page.getByText('Pago realizado con exito')).toBeVisible()
  await expect(page.getByText('Saldo a pagar')).toHaveCount(0)
  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  // What is left of 184.320,55 after paying 61.480,25.
  await expect(page.getByLabel('$122.840,30')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 61480.25 }])
})

// Each row names a request whose answer is lost, what the customer is told and how many charges
// the backend has made by then. Only the last one is lost after the charge, so only there must the
// message leave the outcome open.
for (const { lost, address, told, charges } of [
  { lost: 'while the card is read', address: '**/peers/cards', told: 'Hubo un error de red', charges: 0 },
  {
    lost: 'while the debts are checked',
    address: '**/complete_debts*',
    told: 'Hubo un error de red',
    charges: 0,
  },
  {
    lost: 'after the charge',
    address: '**/api/v2/payments',
    told: 'No pudimos confirmar el pago',
    charges: 1,
  },
]) {
  test(`a card payment whose connection was lost ${lost} says what is known`, async ({ backend, page }) => {
    await payWithStoredCards(page)
    await openDashboard(page)
    await goToSummary(page)
    // Set up after the summary is reached, so earlier requests to the same address pass. The fetch
    // lets the backend do its work and the abort then drops the answer; with the abort alone the
    // charge would not happen.
    await page.route(
      address,
      async (route) => {
        await route.fetch()
        await route.abort('connectionreset')
      },
      { times: 1 },
    )
    await nextButton(page).dblclick()
    await expect(page.getByRole('dialog').getByText(told)).toBeVisible()
    // Zero charges means that no transaction exists at all, not one with a count of zero.
    expect(paymentsIn(backend).map((payment) => payment.charges)).toEqual(charges ? [charges] : [])

    await page.getByRole('button', { name: 'Entendido' }).click()
    await expect(page.getByLabel(charges ? '$122.840,30' : '$184.320,55')).toBeVisible()
  })
}
