/*
 * Checks that reading a notification and changing preferences in the app reach the backend's
 * state. Both tests act on the screen first and then look into `notificationsPart`.
 */
import { notificationsPart } from '../backend/notifications'
import { expect, signIn, test } from './support'

test('notifications are seen, read and counted', async ({ page, backend }) => {
  await signIn(page)
  await page
    .getByRole('button', { name: /^Notificaciones/ })
    .first()
    .click()
  await expect(page.getByText('Ya podés ver tu factura')).toBeVisible()
  await page.getByRole('button', { name: 'Leer más' }).click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  // The status changes through a request that may still be under way after the click, so the
  // backend is asked repeatedly.
  await expect
    .poll(() => backend.state.get(notificationsPart).notifications.find(({ id }) => id === 9100)?.status)
    .toBe('read')
})

test('what a customer turns off is saved when the screen closes', async ({ page, backend }) => {
  await signIn(page)
  await page.getByText('Perfil').first().click()
  await page.getByRole('button', { name: 'Administrar notificaciones' }).click()
  const outages = page.getByRole('switch', { name: 'Alertas por interrupciones del servicio' })
  await outages.click()
  await expect(outages).not.toBeChecked()
  // Leaving the screen is what saves; the message that follows must be awaited before the stored
  // settings are read.
  await page.getByRole('button', { name: 'Volver' }).click()
  await expect(page.getByText('Tus preferencias se guardaron.')).toBeVisible()
  // Takes the value of the first key-value pair and skips its key.
  const [[, saved]] = backend.state.get(notificationsPart).userSettings
  expect(saved.channels[0].preferences).toEqual({ account: true, balance: true, outage: false })
})
