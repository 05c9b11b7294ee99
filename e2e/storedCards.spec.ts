/*
 * Switches the stored cards on in the configuration and deletes a customer's two cards one after
 * the other. The screen is checked at each step, and until the last card goes the backend's own
 * list is compared too, so a card that merely vanished from view would be noticed.
 */
import { cardsPart } from '../backend/cards'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer looks at the cards that pay, and deletes the one that is no longer wanted', async ({
  backend,
  page,
}) => {
  // Reads the state at each call and joins the lists of the map into one list of tokens.
  const held = () => [...backend.state.get(cardsPart).stored.values()].flat().map(({ token }) => token)
  await changeConfiguration(page, {
    'storedCards:(0,r(d[0]).setting)({enabled:!1})': 'storedCards:{enabled:!0,order:9}',
  })
  await signIn(page)
  await page.getByText('Perfil', { exact: true }).click()
  await page.getByRole('button', { name: 'Datos personales' }).click()
  await page.getByText('Ver Tarjetas').click()
  await expect(page.getByText('Terminada en 4905')).toBeVisible()

  await page.getByRole('button', { name: 'Eliminar Visa Débito' }).click()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  expect(held()).toHaveLength(2)
  await page.getByRole('button', { name: 'Eliminar Mastercard Crédito' }).click()
  // Without exact, the name would also match the buttons that delete a particular card.
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click()
  await expect(page.getByText('La tarjeta fue eliminada.')).toBeVisible()
  await expect(page.getByText('Terminada en 0001')).toHaveCount(0)
  // A plain value isn't polled, so the message has to be awaited first.
  expect(held()).toEqual(['card-visa'])

  await page.getByRole('button', { name: 'Eliminar Visa Débito' }).click()
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click()
  await expect(page.getByText('Aún no hay tarjetas guardadas.')).toBeVisible()
})
