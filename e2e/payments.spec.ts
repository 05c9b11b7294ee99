/** What happens between the app and the bank's own page, and what the customer is told of it. */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { expect, signIn, test } from './support'

/**
 * What the customer reads when the outcome is known, and below it when it is not. The second must
 * not sound like a success or a failure, as the backend may hold either an unfinished or an
 * approved payment at that moment.
 */
const PAID = 'El pago fue realizado en forma exitosa'
const UNKNOWN = 'Si el pago fue realizado, recibirás la confirmación en tu correo electrónico'

const statusesIn = ({ state }: Backend) => state.get(paymentsPart).transactions.map(({ status }) => status)
/**
 * Counts the debts of the account: three at the start, two once the chosen one is paid.
 */
const owedIn = ({ state }: Backend) => debtsOf(state, LOCAL).length
const bank = (page: Page) => page.frameLocator('iframe')
const payButton = (page: Page) => page.getByRole('button', { name: 'Ir a pagar' })

/** The customer has chosen the oldest debt of "Local" and is about to pay it. */
const chooseDebt = async (page: Page) => {
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await payButton(page).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
}
const goToBank = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton').click()

// The customer either leaves the payment pending at the bank or, where end is undefined, walks
// away without pressing anything there.
for (const { end, told } of [
  { end: 'Dejar pendiente', told: 'El pago se encuentra pendiente' },
  { end: undefined, told: UNKNOWN },
]) {
  test(`who leaves the bank after "${end ?? 'nothing'}" is told what is known`, async ({ backend, page }) => {
    await chooseDebt(page)
    await goToBank(page)
    // Waits for the bank's page to be shown in both cases, since leaving earlier could find the
    // payment not yet opened.
    await expect(bank(page).getByRole('button', { name: 'Pagar' })).toBeVisible()
    if (end) {
      await bank(page).getByRole('button', { name: end }).click()
      await expect(bank(page).getByText('Ya podés volver a la app')).toBeVisible()
    }
    await page.getByRole('button', { name: 'Volver' }).click()
    await expect(page.getByText(told)).toBeVisible()
    // A payment seen but not acted on stays "opened", which keeps its debt free to choose; a
    // "pending" one blocks it. Neither takes the debt off the account.
    expect(statusesIn(backend)).toEqual([end ? 'pending' : 'opened'])
    expect(owedIn(backend)).toBe(3)

    // What is being paid can't be paid again; what was not can.
    await payButton(page).click()
    const debt = page.getByTestId('debtsSelection.1002-00000301.checkbox')
    if (end) await expect(debt).toBeDisabled()
    else await expect(debt).toBeEnabled()
  })
}

/**
 * Cuts one request before it reaches the backend, unlike a route that fetches first and then drops
 * the answer. Later requests to the address pass again.
 */
const lose = (page: Page, address: string) =>
  page.route(address, (route) => route.abort('connectionreset'), { times: 1 })

// The row gives the moment of the cut and the number of transactions the backend has by then. Only
// a payment identification that got through leaves one behind.
for (const { cut, started, told, when } of [
  {
    when: 'while the debts are checked',
    cut: async (page: Page) => lose(page, '**/complete_debts*'),
    started: 0,
    told: 'Hubo un error de red',
  },
  {
    when: 'while the payment is started',
    cut: async (page: Page) => lose(page, '**/payment_identification'),
    started: 0,
    told: 'Hubo un error de red',
  },
  {
    when: 'after the payment was started',
    cut: async (page: Page) =>
      page.route('**/payment_identification', async (route) => {
        // The cut of the job's answer is put in place only now, and before the request goes on.
        // Jobs asked for earlier are therefore untouched, and the one that follows this request
        // can't slip past.
        await lose(page, '**/async_request/jobs/*')
        await route.continue()
      }),
    started: 1,
    told: 'Hubo un error de red',
  },
]) {
  test(`a connection lost ${when} hands nothing to the bank`, async ({ backend, page }) => {
    await chooseDebt(page)
    await cut(page)
    await goToBank(page)
    await expect(page.getByText(told)).toBeVisible()
    await expect(payButton(page)).toBeVisible()
    // Gives an empty list for 0 and one "started" for 1. A payment that had reached the bank's
    // page would read "opened" instead.
    expect(statusesIn(backend)).toEqual(Array(started).fill('started'))
  })
}

test('a bank that can’t be reached is tried again with the same payment', async ({
  backend,
  context,
  page,
}) => {
  await chooseDebt(page)
  await page.route(
    '**/peers/macro',
    async (route) => {
      // Going offline inside the handler makes the failure last beyond this one request, until the
      // test restores the connection.
      await context.setOffline(true)
      await route.abort('internetdisconnected')
    },
    { times: 1 },
  )
  await goToBank(page)
  await expect(page.getByText('Hubo un error de red')).toBeVisible()
  await context.setOffline(false)
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText(PAID)).toBeVisible()
  // A single entry shows that the retry took up the payment already started; a new one would have
  // added a second status.
  expect(statusesIn(backend)).toEqual(['approved'])
  expect(owedIn(backend)).toBe(2)
})

test('a payment whose end got lost is told neither as paid nor to be made again', async ({
  backend,
  context,
  page,
}) => {
  await chooseDebt(page)
  await page.route('**/peers/macro/*/success', async (route) => {
    // The backend records the success, but its redirect is not followed, so the app never gets the
    // answer that would tell it of the payment.
    await route.fetch({ maxRedirects: 0 })
    await context.setOffline(true)
    await route.abort('internetdisconnected')
  })
  await goToBank(page)
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText(UNKNOWN)).toBeVisible()
  // Offering a retry here could lead to paying twice, as the backend already holds the payment as
  // approved.
  await expect(page.getByRole('button', { name: 'Reintentar' })).toHaveCount(0)
  expect(statusesIn(backend)).toEqual(['approved'])

  await context.setOffline(false)
  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  await payButton(page).click()
  await expect(page.getByTestId('debtsSelection.1002-00000302')).toBeVisible()
  await expect(page.getByTestId('debtsSelection.1002-00000301')).toHaveCount(0)
})

test('the bank takes its own form and nothing else', async ({ backend, page, request }) => {
  await chooseDebt(page)
  // The wait starts before the press, or the request could be gone before anyone listens for it.
  const posted = page.waitForRequest('**/peers/macro')
  await goToBank(page)
  const form = Object.fromEntries(new URLSearchParams((await posted).postData() ?? ''))
  // The untouched form is accepted, so the refusals below come from the one change made to each
  // copy.
  await expect(bank(page).getByRole('button', { name: 'Pagar' })).toBeVisible()

  const { Monto: _, ...incomplete } = form
  // One field missing, one with another value and one too many. Each must be refused with the name
  // of the field at fault.
  for (const [field, wrong] of [
    ['Monto', incomplete],
    ['MontoProducto[0]', { ...form, 'MontoProducto[0]': '1' }],
    ['Otro', { ...form, Otro: '1' }],
  ] as const) {
    const answer = await request.post('/peers/macro', { form: wrong })
    expect(answer.status()).toBe(400)
    // The splice hands over the recorded complaints and empties the list, so the next form is
    // judged by its own complaint alone.
    expect(backend.state.badRequests.splice(0)).toContain(`POST /peers/macro: ${field}`)
  }
})
