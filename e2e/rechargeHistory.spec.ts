/*
 * Walks through the recharge history of a prepaid account: paging through it, and failing to load
 * it. Both tests switch the account status to V1 before signing in, then open the account at Los
 * Aromos 2250. The first rewrites the recharges that the backend holds beforehand, the second cuts
 * their request off in the browser.
 */
import { paymentsPart } from '../backend/payments'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer finds a past recharge page by page, with its code and its ticket', async ({
  backend,
  page,
}) => {
  await changeConfiguration(page, { "accountStatus:{version:'V0'}": "accountStatus:{version:'V1'}" })
  const { recharges } = backend.state.get(paymentsPart)
  for (const [id, [last]] of recharges) {
    // Index 11 becomes RC-11 with the values 1111 11 and 2222 11; whatever isn't listed here is
    // taken from the account's first recharge.
    const made = (index: number) => ({
      ...last,
      status: 'aprobado',
      transaction_code: `RC-${index}`,
      ticket: index === 11 ? '' : `Ticket N° ${index}`,
      tokens: [
        { key: 'key_change', label: 'Código de actualización', value: `1111 ${index}` },
        { key: 'recharge_token', label: 'Código de recarga', value: `2222 ${index}` },
      ],
    })
    // Setting a key that the map already has adds no entry, so the loop over it still ends.
    recharges.set(
      id,
      Array.from({ length: 12 }, (_, index) => made(index)),
    )
  }
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Los Aromos 2250').click()
  await page.getByText('Ver histórico').click()

  const cards = page.getByText('Fecha de recarga:')
  const next = page.getByTestId('paginator.nextButton')
  await expect(cards).toHaveCount(5)
  await next.click()
  await next.click()
  // Twelve at five a page make 5, 5 and 2, so this page holds the indexes 10 and 11.
  await expect(cards).toHaveCount(2)
  // The last one came without a ticket.
  await expect(page.getByText('Ver ticket')).toHaveCount(1)
  await page.getByText('Ver ticket').click()
  await expect(page.getByText('Ticket N° 10')).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).last().click()

  await page.getByText('Ver detalle').last().click()
  await expect(page.getByText('RC-11')).toBeVisible()
  await expect(page.getByText('1111 11')).toBeVisible()
  await expect(page.getByText('2222 11')).toBeVisible()
})

test('a list of recharges that didn’t come is no empty list', async ({ page }) => {
  await changeConfiguration(page, { "accountStatus:{version:'V0'}": "accountStatus:{version:'V1'}" })
  await signIn(page)
  await page.getByRole('button', { name: /mitre/i }).click()
  await page.getByText('Los Aromos 2250').click()
  // Set this late, the route leaves signing in and choosing the account alone.
  await page.route('**/api/v1/payments/prepaid*', (route) => route.abort())
  await page.getByText('Ver histórico').click()
  const again = page.getByRole('button', { name: 'Actualizar' })
  await expect(again).toBeVisible()
  await expect(page.getByText('No se encontraron recargas')).toHaveCount(0)
  // The route has to go before the retry, or it would abort that request too.
  await page.unroute('**/api/v1/payments/prepaid*')
  await again.click()
  await expect(page.getByText('Fecha de recarga:')).toHaveCount(3)
})
