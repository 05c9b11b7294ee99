/*
 * Follows the app from its first load to a usable session, through slow, failing or closed
 * backends, update notices and storage that doesn't work. Most journeys prepare the backend's
 * state or faults before page.goto, since the app asks for them while it starts, and some then
 * change them and press retry. They sign in with signIn, which also loads the start page and
 * closes the news, or with enter, which works on the page already open.
 */
import type { Page } from '@playwright/test'

import { systemPart } from '../backend/system'
import { changeConfiguration } from './configuration'
import { CUSTOMER, expect, signIn, test } from './support'

/**
 * Signs in without loading another address and without closing the news. The payment journey needs
 * the first, as its address carries the result, and the news journey needs the second. The welcome
 * and the form both have a button of this name, so the last one is the one that submits.
 */
const enter = async (page: Page) => {
  await page.getByRole('button', { name: 'Iniciar sesión' }).click()
  const fields = page.locator('input')
  await fields.nth(0).fill(CUSTOMER.email)
  await fields.nth(1).fill(CUSTOMER.password)
  await page.getByRole('button', { name: 'Iniciar sesión' }).last().click()
}

test('a start without a session leads to the welcome', async ({ backend, page }) => {
  // Holds the answer back for a second, so that the starting message is on the screen long enough
  // to be seen.
  backend.state.faults.push({ match: 'health_check', delay: 1000 })
  await page.goto('/')
  await expect(page.getByText('Iniciando')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeVisible()
})

test('the app opens by itself once the maintenance is over', async ({ backend, page }) => {
  const system = backend.state.get(systemPart)
  system.health = { healthy: false, display_message: 'Volvemos a las 18 h.' }
  await page.goto('/')
  await expect(page.getByText('Volvemos a las 18 h.')).toBeVisible()

  const retry = page.getByRole('button', { name: 'Reintentar' })
  // Nothing has changed yet, so this retry has to end on the same message.
  await retry.click()
  await expect(page.getByText('Volvemos a las 18 h.')).toBeVisible()

  system.health = { healthy: true }
  await retry.click()
  await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeVisible()
})

test('a backend that can’t be reached is told apart from maintenance', async ({ backend, page }) => {
  // With network the request gets no answer at all, unlike the maintenance above, where the
  // backend answers that it is not healthy.
  backend.state.faults.push({ match: 'health_check', network: true })
  await page.goto('/')
  await expect(page.getByText(/verificá tu conexión/i)).toBeVisible()

  // The list has to be empty before the retry, or the health check would fail again.
  backend.state.faults.length = 0
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeVisible()
})

test('a forced update leaves no way past it', async ({ backend, page }) => {
  backend.state.get(systemPart).appStatus = 'force_update'
  await page.goto('/')
  await expect(page.getByText('Para continuar, es requerido actualizar')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Actualizar' })).toBeVisible()
  // Checked after the notice is visible, because a count of zero also passes on a page that isn't
  // drawn yet.
  await expect(page.getByRole('button', { name: 'Continuar' })).toHaveCount(0)
})

test('a recommended update is offered until the customer goes on without it', async ({ backend, page }) => {
  backend.state.get(systemPart).appStatus = 'recommend_update'
  await page.goto('/')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeVisible()

  // The backend still recommends the update, so a missing "Continuar" after the reload shows that
  // the earlier choice was kept.
  await page.reload()
  await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Continuar' })).toHaveCount(0)
})

test('the result of a payment waits for the session, and shows once', async ({ page }) => {
  await page.goto('/payment_result/success')
  const result = page.getByText('El pago fue realizado en forma exitosa')
  // Waiting for the welcome makes sure that the app has started before the result is checked to be
  // hidden.
  await expect(page.getByRole('button', { name: 'Iniciar sesión' })).toBeVisible()
  await expect(result).toBeHidden()

  await enter(page)
  await expect(result).toBeVisible()

  await page.reload()
  // The dashboard must be drawn first; only then does a hidden result mean that it isn't shown a
  // second time.
  await expect(page.getByTestId('tabBar.routeIcon.Dashboard')).toBeVisible()
  await expect(result).toBeHidden()
})

test('a device that keeps nothing still lets its customer in', async ({ page }) => {
  // An init script runs before the page's own scripts, so the very first read of the app already
  // fails. Replacing the methods on the prototype covers localStorage and sessionStorage alike.
  await page.addInitScript(() => {
    const fail = () => {
      throw new Error('The storage is full')
    }
    Object.assign(Storage.prototype, { getItem: fail, setItem: fail, removeItem: fail })
  })
  await signIn(page)
  await expect(page.getByText('Última factura')).toBeVisible()
})

test('a screen that can’t be drawn leaves the rest of the app as it was', async ({ page }) => {
  // Puts the number 7 where the list of items belongs and moves the list itself to another key, so
  // the configuration stays valid code while the screen has no list to draw.
  await changeConfiguration(page, { "items:[{title:'Pol": "items:7,none:[{title:'Pol" })
  await signIn(page)
  await page.getByTestId('tabBar.routeIcon.Profile').click()
  await page.getByText('Acerca de', { exact: true }).click()
  await page.getByRole('button', { name: 'Volver' }).click()
  await expect(page.getByText('Acerca de', { exact: true })).toBeVisible()
  await page.getByTestId('tabBar.routeIcon.Dashboard').click()
  await expect(page.getByText('Última factura')).toBeVisible()
})

test('a link in the news leads to its screen', async ({ backend, page }) => {
  const description = 'Ahora podés [pedir un trámite](/tramites) desde la app.'
  backend.state.get(systemPart).news = [
    { id: 7, title: 'Trámites', description, order: 1, hidden: false, image_only: false },
  ]
  await page.goto('/')
  // signIn would press "Entendido" and close the news before its link could be followed.
  await enter(page)
  await page.getByText('pedir un trámite').click()
  await expect(page.getByTestId('navigationTopbar.label')).toHaveText('Trámites')
  await expect(page.getByText('pedir un trámite')).toBeHidden()
})
