/** Paying with a card that the app doesn't know yet. */
import type { Page } from '@playwright/test'

import { debtsOf, LOCAL } from '../backend/accounts'
import { cardsPart, REFUSED_NUMBER } from '../backend/cards'
import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * The last four digits come back later: the masked number ends in 4905, and a remembered card is
 * stored with `last_four_digits` '4905'.
 */
const NUMBER = '4507990000004905'
/**
 * Three digits can turn up by chance inside a longer number, so the pattern below wants a quote,
 * `=` or `:` before them and no digit after them. `code=739&` matches, while `id=1739` and
 * `id=7391` don't.
 */
const CODE = '739'
/** As a value of its own, not somewhere in an id. */
const hasCode = new RegExp(`["'=:]${CODE}(\\D|$)`)

/**
 * One button leads through the whole workflow, so what a press does depends on the step that is
 * open.
 */
const nextButton = (page: Page) => page.getByTestId('workflowContainer.bottomActions.nextButton')
/**
 * Picks three fields, so that `toEqual` can compare whole lists without knowing generated ids or
 * times. A refused attempt is listed too, with 0 charges.
 */
const chargesIn = ({ state }: Backend) =>
  state.get(paymentsPart).transactions.map(({ charges, status, total }) => ({ charges, status, total }))
const cardsIn = ({ state }: Backend) => [...state.get(cardsPart).stored.values()].flat()
/**
 * Empties the backend's own map in place. With no card stored, the workflow opens the form for a
 * new card at once instead of first offering a choice of cards.
 */
const forgetCards = ({ state }: Backend) => state.get(cardsPart).stored.clear()

/**
 * The `$` keeps the exception narrow: a request to `/peers/cards` is left out, but
 * `/peers/cards?number=1` has something after the path and is recorded.
 */
const GATEWAYS = /\/peers\/(cards|firstdata\/gateway\/processing)$/

/** Everything that the app sends, says and keeps; only the card gateway may read a card. */
function watchForCards(page: Page) {
  // Messages and requests are collected from here on, so the tests call this before the app is
  // opened. Storage and address are read later, when the returned function is called, and show
  // just what is left at that moment.
  const seen: string[] = []
  page.on('console', (message) => seen.push(message.text()))
  page.on('request', (request) => {
    if (!GATEWAYS.test(request.url())) seen.push(`${request.url()} ${request.postData()}`)
  })
  return async () => {
    // Runs in the page. A value that was itself stored as JSON gets escaped quotes here, as in
    // `\"739\"`, and `hasCode` still finds it: a quote stands before the digits and a backslash
    // after them.
    const kept = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage, location.href]))
    // Spaces and plus signs are taken out first, so `4507 9900 0000 4905` and its form-encoded
    // `4507+9900+0000+4905` count as the number too. The texts themselves are returned, so a
    // failing `toEqual([])` shows where the card turned up.
    return [...seen, kept].filter(
      (text) => text.replaceAll(/[\s+]/g, '').includes(NUMBER) || hasCode.test(text),
    )
  }
}

/**
 * Fills the form but doesn't send it; the caller presses the button. `type` must be the label's
 * whole text, which differs between gateways: 'Tarjeta de crédito VISA' for one, 'Visa Crédito'
 * for another.
 */
const fillCard = async (page: Page, type: string, number = NUMBER) => {
  await page.getByLabel('Tipo de Tarjeta').click()
  await page.getByText(type, { exact: true }).click()
  await page.getByLabel('Número de tarjeta').fill(number)
  await page.getByLabel('Vencimiento').fill('1234')
  await page.getByLabel('Cód. seguridad').fill(CODE)
  await page.getByLabel('Nombre y apellido').fill('Lucía Ferreyra')
}

test('a customer without stored cards recharges the meter with a new one', async ({ backend, page }) => {
  forgetCards(backend)
  const findCards = watchForCards(page)
  // Keys are pieces of configuration text and values take their place, where `!1` is false and
  // `!0` is true. It has to happen before `signIn` opens the app. Here recharges, which had no
  // gateway, get 'decidir'.
  await changeConfiguration(page, {
    "accountStatus:{version:'V0'}": "accountStatus:{version:'V1'}",
    'canRememberCards:{enabled:!1}': 'canRememberCards:{enabled:!0}',
    'instructionRechargeStep:{enabled:!1}': 'instructionRechargeStep:{enabled:!0}',
    "procedures:'bco_macro',recharge:null": "procedures:'bco_macro',recharge:'decidir'",
  })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Los Aromos 2250').click()
  await page.getByText('RECARGAS', { exact: true }).click()
  await page.getByLabel('Monto de la recarga').fill('1200,50')
  // A double click stands for an impatient customer: the second click must neither skip the next
  // step nor, on the last one, pay twice.
  await nextButton(page).dblclick()

  await expect(page.getByText('Completa los campos sobre la información de tu tarjeta.')).toBeVisible()
  // Pressed with an empty form, to see that the workflow stays here and marks the required fields.
  await nextButton(page).click()
  await expect(page.getByText('Campo obligatorio').first()).toBeVisible()
  await fillCard(page, 'Tarjeta de débito VISA')
  await nextButton(page).dblclick()
  await expect(page.getByText('XXXX XXXX XXXX 4905')).toBeVisible()
  // The masked number is on the screen, yet nothing has been charged: paying takes one more press.
  expect(chargesIn(backend)).toEqual([])
  await nextButton(page).dblclick()

  // Five groups of four digits, 20 in all, with or without spaces between them.
  await expect(page.getByText(/^(\d{4} ?){5}$/)).toBeVisible()
  expect(chargesIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 1200.5 }])
  // Remembering cards is turned on, but the customer didn't ask for it, so nothing may be stored.
  expect(cardsIn(backend)).toEqual([])

  await nextButton(page).click()
  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  // A second recharge within the same session shows whether the form still holds the number from
  // the first.
  await page.getByText('RECARGAS', { exact: true }).click()
  await page.getByLabel('Monto de la recarga').fill('100')
  await nextButton(page).click()
  await expect(page.getByLabel('Número de tarjeta')).toHaveValue('')
  expect(await findCards()).toEqual([])
})

/**
 * `changes` is spread last, so a test can add a key or replace one of these. Passing
 * `"bills:'bco_macro'"` again with 'firstdata' wins over 'decidir'.
 */
const openDebts = async (page: Page, changes = {}) => {
  await changeConfiguration(page, {
    "paymentMethods:['macro']": "paymentMethods:['Tarjeta']",
    "bills:'bco_macro'": "bills:'decidir'",
    'canRememberCards:{enabled:!1}': 'canRememberCards:{enabled:!0}',
    ...changes,
  })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
}

/**
 * Starts at the account's home screen, so after a payment the caller has to return there first.
 * Ends at the step after the selection: the card form, or the choice between stored cards and a
 * new one.
 */
const chooseDebt = async (page: Page, id: string) => {
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId(`debtsSelection.${id}.checkbox`).click()
  await nextButton(page).dblclick()
}

test('a customer pays a debt with a new card, and the next one with the card that was remembered', async ({
  backend,
  page,
}) => {
  forgetCards(backend)
  const findCards = watchForCards(page)
  await openDebts(page)
  await chooseDebt(page, '1002-00000301')
  await fillCard(page, 'Tarjeta de crédito VISA')
  await page.getByText('Recordar tarjeta').click()
  // The first press leads to the summary and the second pays. Both are doubled, and there must
  // still be one charge.
  await nextButton(page).dblclick()
  await nextButton(page).dblclick()
  await expect(page.getByText('Pago realizado con exito')).toBeVisible()
  expect(chargesIn(backend)).toEqual([{ charges: 1, status: 'approved', total: 61480.25 }])
  expect(cardsIn(backend)).toMatchObject([{ last_four_digits: '4905', payment_method: 'visa_credito' }])
  await page.getByRole('button', { name: 'Volver al inicio' }).click()

  await chooseDebt(page, '1002-00000302')
  // The number isn't asked for again, but the security code is, because it isn't kept with the
  // card.
  await page.getByRole('radio', { name: 'Terminada en 4905' }).click()
  await nextButton(page).dblclick()
  await page.getByLabel('Código de seguridad').fill(CODE)
  await nextButton(page).dblclick()
  await nextButton(page).dblclick()
  await expect(page.getByText('Pago realizado con exito')).toBeVisible()
  expect(chargesIn(backend)).toHaveLength(2)
  // The account starts with three debts; two payments leave one.
  expect(debtsOf(backend.state, LOCAL)).toHaveLength(1)
  expect(await findCards()).toEqual([])
})

test('the card chosen last pays, and one that the bank refuses pays nothing', async ({ backend, page }) => {
  // The stored cards are kept in this test, so 'Nueva tarjeta' has to be picked before the form
  // appears.
  await openDebts(page)
  await chooseDebt(page, '1002-00000301')
  await page.getByRole('radio', { name: 'Nueva tarjeta' }).click()
  await nextButton(page).click()
  await fillCard(page, 'Tarjeta de crédito Mastercard', REFUSED_NUMBER)
  await nextButton(page).click()
  await nextButton(page).click()
  await expect(page.getByRole('dialog').getByText('La tarjeta fue rechazada')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  // A refusal settles nothing: the three debts are still there, and the same one can be chosen
  // again.
  expect(debtsOf(backend.state, LOCAL)).toHaveLength(3)

  await chooseDebt(page, '1002-00000301')
  await page.getByRole('radio', { name: 'Nueva tarjeta' }).click()
  await nextButton(page).click()
  await fillCard(page, 'Tarjeta de crédito Mastercard', REFUSED_NUMBER)
  // Goes back from a filled form to a stored card. If the abandoned details were still used, the
  // refused number would fail the payment; the masked 4905 shows which card is about to pay.
  await page.getByRole('button', { name: 'Anterior' }).click()
  await page.getByRole('radio', { name: 'Visa' }).click()
  await nextButton(page).click()
  await page.getByLabel('Código de seguridad').fill(CODE)
  await nextButton(page).click()
  await expect(page.getByText('XXXX')).toHaveText('XXXX XXXX XXXX 4905')
  await nextButton(page).click()
  await expect(page.getByText('Pago realizado con exito')).toBeVisible()
  // Oldest first: the refused attempt charged nothing, the stored card charged once.
  expect(chargesIn(backend).map(({ charges }) => charges)).toEqual([0, 1])
})

test('the type of a card is found by its number, and asked for when nobody knows it', async ({
  backend,
  page,
}) => {
  forgetCards(backend)
  await openDebts(page, { 'automaticCardRecognition:{enabled:!1}': 'automaticCardRecognition:{enabled:!0}' })
  await chooseDebt(page, '1002-00000301')
  await page.getByLabel('Número de tarjeta').fill(NUMBER)
  await page.getByLabel('Vencimiento').fill('1234')
  await page.getByLabel('Cód. seguridad').fill(CODE)
  await page.getByLabel('Nombre y apellido').fill('Lucía Ferreyra')
  // With recognition on, the form doesn't ask for a type as long as the number tells it.
  await expect(page.getByLabel('Tipo de Tarjeta')).toHaveCount(0)
  await nextButton(page).click()
  await expect(page.getByText('Tarjeta de débito VISA')).toBeVisible()

  await page.getByRole('button', { name: 'Anterior' }).click()
  // Has to be in place before the next number is filled in, since that is what makes the app look
  // the type up. The lookup then answers 500 and the field for the type must appear.
  backend.state.faults.push({ match: 'card_information', status: 500 })
  await page.getByLabel('Número de tarjeta').fill('5299910000000009')
  await expect(page.getByLabel('Tipo de Tarjeta')).toBeVisible()
  await expect(page.getByText('Tarjeta de crédito VISA')).toHaveCount(0)
})

test('a gateway that takes the card in a form charges it once, or says that it was refused', async ({
  backend,
  page,
}) => {
  const findCards = watchForCards(page)
  await openDebts(page, { "bills:'bco_macro'": "bills:'firstdata'" })
  await chooseDebt(page, '1002-00000301')
  await fillCard(page, 'MasterCard', REFUSED_NUMBER)
  // Stored cards weren't cleared here, yet this gateway opens its form directly and doesn't offer
  // to remember the card.
  await expect(page.getByText('Recordar tarjeta')).toHaveCount(0)
  await nextButton(page).click()
  await nextButton(page).click()
  await expect(page.getByText('El pago no pudo realizarse')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()

  await chooseDebt(page, '1002-00000301')
  await fillCard(page, 'Visa Crédito')
  await nextButton(page).dblclick()
  await nextButton(page).dblclick()
  await expect(page.getByText('Pago realizado con exito')).toBeVisible()
  // Both attempts carry the debt's full total; `charges` tells which of them took money.
  expect(chargesIn(backend)).toEqual([
    { charges: 0, status: 'refused', total: 61480.25 },
    { charges: 1, status: 'approved', total: 61480.25 },
  ])
  expect(await findCards()).toEqual([])
})
