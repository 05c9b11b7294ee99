/**
 * Whatever comes for an answer, a screen says so in its own place, asks again when told to, and never moves a customer
 * who has gone on.
 */
import type { Page } from '@playwright/test'

import { expect, signIn, test } from './support'

/**
 * Apart from kind, which labels a failed check, each entry is spread into a backend fault. The
 * last two come with status 200, so the status can't give them away: their bodies just don't parse
 * as JSON.
 */
const BROKEN = [
  { kind: 'lost', network: true },
  { kind: 'refused', status: 503 },
  { kind: 'cut off', status: 200, body: '{"results":[{"id":1,"na' },
  { kind: 'a web page', status: 200, body: '<html><body>Aceptá los términos del Wi-Fi</body></html>' },
]

type Screen = {
  name: string
  /** What it asks the backend for. */
  request: string | RegExp
  /**
   * Starts from the dashboard, where goHome puts the page back between screens.
   */
  open: (page: Page) => Promise<void>
  /** A text or label that stands there only with a good answer. */
  content: string
}

/**
 * Clicks the named buttons in order. The first match is taken because Playwright refuses to click
 * a name that fits several elements.
 */
const choose =
  (...names: string[]) =>
  async (page: Page) => {
    for (const name of names) await page.getByRole('button', { name }).first().click()
  }
const openTab = (name: string) => (page: Page) => page.getByRole('tab', { name }).click()

const SCREENS: Screen[] = [
  {
    name: 'bills',
    request: '/bills',
    open: (page) => page.getByTestId('Dashboard.lastBill.container').click(),
    content: 'Listado de facturas',
  },
  {
    name: 'consumption',
    request: /consumptions|smart_meters/,
    open: openTab('Consumos'),
    content: 'Acumulado (kWh)',
  },
  { name: 'claims', request: '/form_responses', open: openTab('Serv. técn.'), content: 'Sin reclamos' },
  {
    name: 'notifications',
    request: '/notifications',
    open: choose('Notificaciones'),
    content: 'Ya podés ver tu factura',
  },
  {
    name: 'payment plans',
    request: '/payment_plans',
    open: choose('Ver más', 'Plan de pagos'),
    content: 'La cuenta no tiene deuda vencida',
  },
  {
    name: 'appointments',
    request: '/turns',
    open: choose('Ver más', 'Mis turnos'),
    content: 'Cambio de titularidad',
  },
]

const goHome = async (page: Page) => {
  // Screens with a back button are left by it, the others by the accounts tab. count() doesn't
  // wait, so a button that has yet to appear counts as none.
  const back = page.getByRole('button', { name: 'Volver' })
  if (await back.count()) await back.last().click()
  else await openTab('Cuentas')(page)
}

for (const { content, name, open, request } of SCREENS) {
  test(`${name}: a broken answer is no empty one`, async ({ backend, page }) => {
    await signIn(page)
    await expect(page.getByTestId('Dashboard.lastBill.container')).toBeVisible()
    const { faults } = backend.state
    // The label of the retry button differs between screens. The pattern is anchored so that
    // longer names containing one of these words don't match.
    const again = page.getByRole('button', { name: /^(Reintentar|Actualizar|Recargar)$/ }).first()
    for (const [index, { kind, ...answer }] of BROKEN.entries()) {
      // Late enough that the screen is seen to wait.
      faults.splice(0, faults.length, { match: request, delay: 500, ...answer })
      // The first broken answer is met by opening the screen, the other three by asking again from
      // the error before.
      await (index ? again.click() : open(page))
      // The button has to go away during the 500 ms delay. Without this check the next one could
      // pass on the button left over from the previous round.
      await expect(again).toBeHidden()
      await expect(again, kind).toBeVisible()
      // For claims the content is "Sin reclamos", the very text of an empty list, which a failure
      // must not show.
      await expect(page.getByText(content)).toHaveCount(0)
    }
    // Empties the array in place, since the backend reads its faults from that same array.
    faults.splice(0)
    await again.click()
    await expect(page.getByText(content).first()).toBeVisible()
  })
}

test('nothing in place of a list, or an answer that comes after the customer has left, changes nothing', async ({
  backend,
  page,
}) => {
  await signIn(page)
  await expect(page.getByTestId('Dashboard.lastBill.container')).toBeVisible()
  const { faults } = backend.state
  for (const { name, open, request } of SCREENS) {
    // The body "null" is valid JSON, so parsing succeeds and the screen gets null where it expects
    // a result.
    faults.splice(0, faults.length, { match: '/async_request/jobs', status: 200, body: 'null' })
    await open(page)
    // Not all of them ask by a job.
    await page.waitForTimeout(1200)
    await expect(page.getByText('¡Ups, estamos en mantenimiento!'), name).toHaveCount(0)
    await goHome(page)
    // The failure comes after 1500 ms, when goHome should already have left the screen that asked.
    faults.splice(0, faults.length, { match: request, delay: 1500, status: 503 })
    await open(page)
    await goHome(page)
  }
  // Longer than the last 1500 ms delay, so that the late failure has arrived before the dashboard
  // is checked for alerts.
  await page.waitForTimeout(2000)
  await expect(page.getByTestId('Dashboard.lastBill.container')).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
})

test('an expired session ends on the sign-in, which says why', async ({ backend, page }) => {
  await signIn(page)
  // Added after signing in, so the session starts out good and is turned down by a later request.
  backend.state.faults.push({
    match: '/notifications',
    status: 401,
    body: { errors: [{ code: 'auth_token_expired', message: '' }] },
  })
  await choose('Notificaciones')(page)
  await expect(page.getByText('Tu sesión expiró. Ingresá nuevamente para continuar.')).toBeVisible()
})
