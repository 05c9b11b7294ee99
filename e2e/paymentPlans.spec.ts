/*
 * Takes customers through making a payment plan and paying its down payment, with the failures
 * that could leave two plans or two charges. `openPlans`, `begin`, `chooseInstallments` and
 * `handOver` are successive stretches of that path, and a test that pays for a sample plan skips
 * the middle two. The bank's page is a frame inside the app. Outcomes are read from the backend's
 * plans and transactions, which tests also change directly to stand for events elsewhere.
 */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { plansPart } from '../backend/paymentPlans'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * A fifth of the two debts: 20% of 120400.55 is 24080.11.
 */
const PAID_UP_FRONT = 24080.11

const paymentsIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, status, total }) => ({ charges, status, total }))
/** What the customer has beside the two sample plans. */
const newPlansIn = ({ state }: Backend) =>
  state
    .get(plansPart)
    .plans.slice(0, -2)
    .map(({ installments, status }) => ({ installments: installments.length, status }))

const next = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
/**
 * Looked up anew with each use, so it also works after the bank's page was closed and opened
 * again.
 */
const bank = (page: Page) => page.frameLocator('iframe')

/** The backend does what it was asked for, and the app doesn't hear of it. */
const loseAnswer = (page: Page, address: string) =>
  page.route(
    address,
    async (route) => {
      // The order matters: the backend acts first and the connection breaks afterwards. Since the
      // route serves one request, a retry gets its answer.
      await route.fetch()
      await route.abort('connectionreset')
    },
    { times: 1 },
  )

async function openPlans(page: Page) {
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Plan de pagos' }).click()
}

/** Up to the offers: both debts, a fifth of them up front. */
async function begin(page: Page) {
  // The double clicks here and in the helpers below check that no step is skipped and no plan is
  // made twice.
  await page.getByTestId('paymentPlan.new').dblclick()
  await expect(page.getByTestId('paymentPlan.debtTotal')).toHaveText('$120.400,55')
  await next(page).dblclick()
  await page.getByRole('combobox').click()
  await page.getByText('20% - $24.080,11').last().click()
  await next(page).dblclick()
}

/**
 * `count` leaves the down payment out: with one, choosing 6 gives a plan of 7 installments.
 */
const chooseInstallments = async (page: Page, count: number) => {
  await page.getByTestId(`paymentPlan.installments.${count}`).click()
  await next(page).dblclick()
}

/**
 * Goes from the choice of payment method to the bank's page, where nothing is paid yet.
 */
async function handOver(page: Page) {
  await page.getByRole('radio', { name: 'Macro' }).click()
  await next(page).dblclick()
}

test('a customer puts overdue debts into one plan, pays its down payment once, and finds it', async ({
  backend,
  page,
}) => {
  await openPlans(page)
  await begin(page)
  await chooseInstallments(page, 3)
  await expect(page.getByText('Cuotas totales')).toBeVisible()

  // Another number of installments takes the place of the first plan.
  await page.getByRole('button', { name: 'Anterior' }).click()
  await chooseInstallments(page, 6)
  await page.getByRole('button', { name: 'Ver detalle de cuotas' }).click()
  // One date for the down payment and one for each of the 6 installments.
  await expect(page.getByTestId('paymentPlan.schedule').getByText(/^\d\d\/\d\d\/\d{4}$/)).toHaveCount(7)
  await page.getByRole('button', { name: 'Entendido' }).click()
  await next(page).dblclick()
  await handOver(page)
  await bank(page).getByRole('button', { name: 'Pagar' }).dblclick()

  await expect(page.getByText('Tu pago del anticipo del plan de pagos fue confirmado')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 1, status: 'approved', total: PAID_UP_FRONT }])
  // Newest first. Going back and choosing 6 cancelled the plan with 3, which had 4 installments
  // counting its down payment.
  expect(newPlansIn(backend)).toEqual([
    { installments: 7, status: 'active' },
    { installments: 4, status: 'canceled' },
  ])
  // Two of the three debts went into the plan.
  expect(debtsOf(backend.state, LOCAL)).toHaveLength(1)

  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  // The id is made by the backend, so it is read from there; the newest plan is the first.
  const { payment_plan_id: id } = backend.state.get(plansPart).plans[0]!
  await page.getByTestId(`paymentPlan.card.${id}`).click()
  // Installment 1 is the down payment just made.
  await expect(page.getByTestId('paymentPlan.installment.1')).toContainText('Pagada')
  await expect(page.getByTestId('paymentPlan.installment.2')).toContainText('Pendiente')
})

test('a down payment that the bank refuses stays due; one that it works on can’t be paid again', async ({
  backend,
  page,
}) => {
  await openPlans(page)
  // Starts from the list of plans, where both the refused and the pending payment bring the
  // customer back.
  const payFromPlan = async () => {
    await page.getByTestId('paymentPlan.card.7702').click()
    await page.getByText('Acciones').click()
    await page.getByRole('button', { name: 'Pagar anticipo' }).click()
    await handOver(page)
  }
  await payFromPlan()
  await bank(page).getByRole('button', { name: 'Rechazar' }).click()
  await expect(page.getByText('El pago no fue realizado')).toBeVisible()

  await payFromPlan()
  await bank(page).getByRole('button', { name: 'Dejar pendiente' }).click()
  await expect(bank(page).getByText('Pago pendiente')).toBeVisible()
  // Leaves the bank's page without a final answer; the app has to find out by itself that the
  // payment is pending.
  await page.getByRole('button', { name: 'Volver' }).first().click()
  await expect(page.getByText('El pago se encuentra pendiente')).toBeVisible()
  await page.getByTestId('paymentPlan.card.7702').click()
  await expect(page.getByTestId('paymentPlan.installment.1')).toBeVisible()
  // While the bank is still working on it, the plan must offer no way to pay again.
  await expect(page.getByText('Acciones')).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Pagar anticipo' })).toHaveCount(0)
  expect(paymentsIn(backend).map(({ charges, status }) => [status, charges])).toEqual([
    ['refused', 0],
    ['pending', 0],
  ])
})

test('with two down payments due, the one on the screen is paid, however late the other plan arrives', async ({
  backend,
  page,
}) => {
  const { plans } = backend.state.get(plansPart)
  // Plan 7702 is first at this point, and the copy with its own id and amount goes before it. The
  // copy is shallow, so nested values such as the installments are shared by both plans.
  plans.unshift({ ...plans[0]!, payment_plan_id: '7703', downPayment: 8022.22, reference: 'PLAN-7703' })
  await openPlans(page)
  const openPayment = async (id: string) => {
    await page.getByTestId(`paymentPlan.card.${id}`).click()
    await page.getByText('Acciones').click()
    await page.getByRole('button', { name: 'Pagar anticipo' }).click()
  }
  await openPayment('7702')
  // Added after the payment screen has opened, so that the delay hits the request made by handing
  // over. It holds for one request, and plan 7703 isn't affected.
  backend.state.faults.push({ match: 'payment_plans/7702', delay: 4000, times: 1 })
  await handOver(page)
  // Leaves while the answer about 7702 is still on its way; it will arrive when the screen shows
  // 7703.
  await page.getByRole('button', { name: 'Volver' }).click()
  await openPayment('7703')
  const total = page.getByTestId('totalToPay.value')
  await expect(total).toHaveText(/8\.022/)
  // As long as the delay, which began earlier, so the late answer has come by the second look. The
  // total must still be that of 7703.
  await page.waitForTimeout(4000)
  await expect(total).toHaveText(/8\.022/)
  await expect(page.getByText('Plan de pagos 7703').last()).toBeVisible()
  await handOver(page)
  await bank(page).getByRole('button', { name: 'Pagar' }).click()
  await expect(page.getByText('Tu pago del anticipo del plan de pagos fue confirmado')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 8022.22 }])
  // In list order: 7703 is paid, 7702 still waits for its payment, and the other sample plan is as
  // it was.
  expect(plans.map(({ status }) => status)).toEqual(['active', 'pending_payment', 'active'])
})

test('a down payment that was made elsewhere meanwhile is not asked for again', async ({ backend, page }) => {
  await openPlans(page)
  await page.getByTestId('paymentPlan.card.7702').click()
  await page.getByText('Acciones').click()
  await page.getByRole('button', { name: 'Pagar anticipo' }).click()
  // Changed while the payment screen is open, so the app still holds the old status. It has to ask
  // again before it hands over to the bank.
  backend.state.get(plansPart).plans[0]!.status = 'active'
  await handOver(page)
  await expect(page.getByText('El anticipo de este plan ya fue pagado')).toBeVisible()
  await expect(page.getByText('Planes de pago generados')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([])
})

test('answers that get lost leave one plan', async ({ backend, page }) => {
  await openPlans(page)
  await begin(page)
  // The plan is made, but the app sees an error. Pressing again makes another one, and the first
  // must end up cancelled.
  await loseAnswer(page, '**/api/v1/payment_plans')
  await chooseInstallments(page, 6)
  await expect(page.getByRole('alert')).toBeVisible()
  await next(page).dblclick()
  await expect(page.getByText('Cuotas totales')).toBeVisible()

  await loseAnswer(page, '**/confirmation')
  await next(page).click()
  // The plan was confirmed although the answer got lost, so the customer goes on to paying instead
  // of being stuck.
  await expect(page.getByText('Elegí el método de pago')).toBeVisible()
  expect(newPlansIn(backend).map(({ status }) => status)).toEqual(['pending_payment', 'canceled'])
})

test('a down payment that a card has made is not charged again when its answer gets lost', async ({
  backend,
  page,
}) => {
  // Offers the card as a way to pay and sends plan payments to 'decidir' instead of the bank's
  // page.
  await changeConfiguration(page, {
    'creditCard:{enabled:!1,order:0}': 'creditCard:{enabled:!0,order:0}',
    "paymentPlan:'bco_macro'": "paymentPlan:'decidir'",
  })
  await openPlans(page)
  await page.getByTestId('paymentPlan.card.7702').click()
  await page.getByText('Acciones').click()
  await page.getByRole('button', { name: 'Pagar anticipo' }).click()
  await page.getByRole('radio', { name: 'Tarjeta' }).click()
  await next(page).dblclick()
  await page.getByLabel('Tipo de Tarjeta').click()
  await page.getByText('Tarjeta de crédito VISA').click()
  await page.getByLabel('Número de tarjeta').fill('4507990000004905')
  await page.getByLabel('Vencimiento').fill('1234')
  await page.getByLabel('Cód. seguridad').fill('739')
  await page.getByLabel('Nombre y apellido').fill('Lucía Ferreyra')

  await loseAnswer(page, '**/api/v2/payments')
  // Waits for the last step, whose button names the amount, so that the double click falls there
  // and not on the step before.
  await expect(next(page)).toHaveText('Pagar $11.640,00')
  await next(page).dblclick()
  await expect(page.getByText('No pudimos confirmar el pago')).toBeVisible()
  // The card has been charged by now. Pressing again has to reveal that the plan is paid rather
  // than send the card a second time.
  await next(page).click()
  await expect(page.getByText('El anticipo de este plan ya fue pagado')).toBeVisible()
  expect(paymentsIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 11640 }])
})

test('a plan without a down payment speaks of no payment, and its document can be kept', async ({
  backend,
  page,
}) => {
  // The key includes `totalDebt` to single out the `download` that follows it.
  await changeConfiguration(page, {
    'totalDebt:{enabled:!1},download:{enabled:!1}': 'totalDebt:{enabled:!1},download:{enabled:!0}',
  })
  await openPlans(page)
  // Moves to another account, whose plan goes straight from the debts to the installments without
  // asking for a down payment.
  await page
    .getByRole('button', { name: /rivadavia/i })
    .last()
    .click()
  await page.getByText('Leandro N. Alem 1020').click()
  await page.getByTestId('paymentPlan.new').click()
  await next(page).click()
  await chooseInstallments(page, 12)
  await next(page).click()
  await expect(page.getByText('¡Plan de pagos creado')).toBeVisible()
  await expect(page.getByText('Para más información')).toBeVisible()
  await expect(page.getByText('Tu pago del anticipo')).toHaveCount(0)
  // Without a down payment the count isn't raised by one: 12 chosen, 12 installments, and the plan
  // is active at once.
  expect(newPlansIn(backend)).toEqual([{ installments: 12, status: 'active' }])

  // Begins to wait before the click, as the download could otherwise start unnoticed. It isn't
  // awaited here, because that would block the click.
  const saved = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Descargar' }).click()
  expect((await saved).suggestedFilename()).toMatch(/^Plan_de_pago_\d+_.*\.pdf$/)
})

test('an account without plans is told why, or that nobody could be asked', async ({ backend, page }) => {
  await signIn(page)
  // Without `times` the fault holds until it is removed below.
  const fault = { match: '/api/v1/payment_plans', network: true }
  backend.state.faults.push(fault)
  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Plan de pagos' }).click()
  await expect(page.getByText('No pudimos consultar tus planes de pago')).toBeVisible()
  // As long as nobody knows whether the account may have a plan, none can be started.
  await expect(page.getByTestId('paymentPlan.new')).toHaveCount(0)

  // Empties the array in place, so the backend, which holds the same array, stops failing.
  backend.state.faults.splice(0)
  await page.getByRole('button', { name: 'Actualizar' }).click()
  await expect(page.getByText('La cuenta no tiene deuda vencida')).toBeVisible()
  await expect(page.getByTestId('paymentPlan.new')).toHaveCount(0)
})
