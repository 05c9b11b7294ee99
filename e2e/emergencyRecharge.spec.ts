/*
 * Checks that an emergency recharge is granted once and that the customer learns what became of
 * it. The tests put the quick action into the configuration, sign in and, except for the last one,
 * switch to the account at Los Aromos 2250. They then disturb the request in different ways: a
 * double click, leaving early, a lost answer, no connection. The number of charges held by the
 * backend tells what really happened, whatever the page says.
 */
import type { Page } from '@playwright/test'

import { paymentsPart } from '../backend/payments'
import type { Backend } from '../backend/server'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/** Tenants with prepaid meters offer it among the quick actions. */
const OFFERED = {
  'quickActions:{buttonRadius:150,': 'quickActions:{buttonRadius:150,SOSRecharge:{enabled:!0,order:1},',
}

const recharge = (page: Page) => page.getByRole('button', { name: 'CONFIRMAR RECARGA' })
const code = (page: Page) => page.getByText('5555 4444 3333 2222 1111')
const chargesIn = ({ state }: Backend) => state.get(paymentsPart).emergencyCharges.size

/**
 * Customers start on another account, so the one at Los Aromos 2250 is picked from the list before
 * the quick action is used.
 */
const openEmergencyRecharge = async (page: Page) => {
  await changeConfiguration(page, OFFERED)
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Los Aromos 2250').click()
  await page.getByRole('button', { name: 'Recarga SOS' }).click()
}

test('who ran out of credit gets one emergency recharge, and its code', async ({ backend, page }) => {
  await openEmergencyRecharge(page)
  await expect(page.getByText('150kWh')).toBeVisible()
  await recharge(page).dblclick()
  await expect(code(page)).toBeVisible()
  // Both clicks of the double click have been made by now, and a single charge is recorded.
  expect(chargesIn(backend)).toBe(1)

  await page.getByRole('button', { name: 'ACEPTAR' }).click()
  await page.getByRole('button', { name: 'Recarga SOS' }).click()
  // On the second visit the recharge counts as debt. The visible debt shows that the page has
  // loaded, which makes the missing code below worth checking.
  await expect(page.getByText('Deuda acumulada (en kWh):')).toBeVisible()
  await expect(recharge(page)).toBeDisabled()
  await expect(code(page)).toHaveCount(0)
})

test('the code also reaches who left while the recharge ran', async ({ backend, page }) => {
  await openEmergencyRecharge(page)
  // The recharge is slowed down only after the button can be used, so the wait falls on the charge
  // itself and leaves time to press Volver while it runs.
  await expect(recharge(page)).toBeEnabled()
  backend.state.jobTime = 1500
  await recharge(page).click()
  await page.getByRole('button', { name: 'Volver' }).click()
  await expect(code(page)).toBeVisible()
  expect(chargesIn(backend)).toBe(1)
})

test('a recharge whose answer got lost is told neither as made nor as refused', async ({ backend, page }) => {
  await openEmergencyRecharge(page)
  await page.route('**/prepaids/emergency_charge', async (route) => {
    // Asking whether a recharge is possible goes through. The charge is carried out by the backend
    // and then its answer is dropped, so the app can't know that it succeeded.
    if (route.request().method() === 'GET') return route.fallback()
    await route.fetch()
    return route.abort('connectionreset')
  })
  await recharge(page).click()
  await expect(page.getByText('No pudimos confirmar la recarga')).toBeVisible()
  expect(chargesIn(backend)).toBe(1)
  // What can be asked for now is read again: there is no second one.
  await page.getByRole('button', { name: 'ACEPTAR' }).click()
  await expect(recharge(page)).toBeDisabled()
})

test('without an answer on whether it is possible, the customer is back at the dashboard, and can try again', async ({
  page,
}) => {
  await changeConfiguration(page, OFFERED)
  await signIn(page)
  const path = '**/prepaids/emergency_charge'
  // Unlike the route above, this one also cuts off the question whether a recharge is possible, so
  // the page can't even open.
  await page.route(path, (route) => route.abort())
  await page.getByRole('button', { name: 'Recarga SOS' }).click()
  await expect(page.getByText('Estado de cuenta')).toBeVisible()
  // Removes the handler, so the second try reaches the backend and gets an answer.
  await page.unroute(path)
  await page.getByRole('button', { name: 'Recarga SOS' }).click()
  // This account has no prepaid meter.
  await expect(recharge(page)).toBeDisabled()
})
