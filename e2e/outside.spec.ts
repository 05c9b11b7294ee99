/** Notifications and links, which anybody can send: they lead on, but end nothing and do nothing by themselves. */
import type { Page } from '@playwright/test'

import { expect, signIn, test } from './support'

/**
 * Hands the app a notification the customer has already tapped, as a `push` event on the window
 * with `opened` set.
 */
const openNotification = (page: Page, data: object) =>
  page.evaluate((detail) => void window.dispatchEvent(new CustomEvent('push', { detail })), {
    opened: true,
    data,
  })
/**
 * Changes just the part after `#`, so the page isn't loaded again and the running app has to deal
 * with the link.
 */
const openLink = (page: Page, query: string) =>
  page.evaluate((hash) => void window.location.assign(hash), `#x?${query}`)

test('nothing from outside takes a customer away from the bank', async ({ backend, page }) => {
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('button', { name: 'Ir a pagar' }).click()
  await page.getByTestId('debtsSelection.1002-00000301.checkbox').click()
  await page.getByTestId('workflowContainer.bottomActions.nextButton').click()
  const pay = page.frameLocator('iframe').getByRole('button', { name: 'Pagar' })
  await expect(pay).toBeVisible()
  // Marks where the requests so far end, so that those caused by the links and the notification
  // can be looked at alone.
  const before = backend.state.requests.length

  // A lone `%` is malformed encoding, which `decodeURIComponent` throws on; the next link can be
  // decoded but carries a made-up token.
  await openLink(page, 'reset_password_token=%')
  await openLink(page, 'reset_password_token=zzz')
  // Put into a path as it is, this id would climb out of it: `/a/b/1/../../turns/77/cancelation`
  // becomes `/a/turns/77/cancelation`. No PUT may result from it.
  await openNotification(page, {
    notification_id: '1/../../turns/77/cancelation',
    message: 'Tocá para continuar',
    notification_params: { form_type: 'claim' },
  })
  await page.getByRole('button', { name: 'Aceptar' }).click()
  await expect(page.getByText('Tocá para continuar')).toBeHidden()
  expect(backend.state.requests.slice(before).filter((request) => request.startsWith('PUT'))).toEqual([])

  // The bank's page must still be open and able to finish the payment begun before.
  await pay.click()
  await expect(page.getByText('El pago fue realizado en forma exitosa')).toBeVisible()
})

// An undefined `title` stands for a kind that the app doesn't know; it then has to end on the
// first screen.
for (const { data, title } of [
  { data: { notification_params: { form_type: 'claim' } }, title: 'Iniciar nuevo reclamo' },
  { data: { notification_params: { form_type: 'weird', form_code: 'x' } }, title: undefined },
]) {
  test(`a notification that opens the app leads to ${title ?? 'the first screen when nobody knows its kind'}`, async ({
    backend,
    page,
  }) => {
    await signIn(page)
    // Holds one answer back for a second, so that the notification arrives while the app is still
    // starting. With `times: 1` later requests aren't slowed down.
    backend.state.faults.push({ match: '/users/async', delay: 1000, times: 1 })
    await page.reload()
    await expect(page.getByText('Iniciando')).toBeVisible()
    await openNotification(page, { message: 'Tenés novedades', ...data })
    await page.getByRole('button', { name: 'Aceptar' }).click()
    if (title) await expect(page.getByRole('heading', { name: title })).toBeVisible()
    else await expect(page.getByText('Estado de cuenta')).toBeVisible()
  })
}
