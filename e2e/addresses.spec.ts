/*
 * Manages delivery addresses and the orders that depend on them. Both tests start from the orders
 * tab of a changed configuration and find places through the same search helper. The first follows
 * one address from search to pin to saved record and compares it with the premises the backend
 * holds, then edits and deletes others. The second empties those premises to see that no order can
 * be started until an address exists.
 */
import type { Page } from '@playwright/test'

import { addressesPart } from '../backend/addresses'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/** A tenant whose products are delivered. */
const DELIVERY = {
  'orders:{enabled:!1}': 'orders:{enabled:!0}',
  'addressWorkflow:{enabled:!1}': 'addressWorkflow:{enabled:!0}',
  'addressManagement:{enabled:!1,order:13}': 'addressManagement:{enabled:!0,order:1}',
}

/**
 * The configuration is changed before signing in, so the tabs are those of a tenant with
 * deliveries.
 */
async function openOrders(page: Page) {
  await changeConfiguration(page, DELIVERY)
  await signIn(page)
  await page.getByRole('tab', { name: 'Pedidos' }).click()
}

/**
 * Types a part of the address and takes the suggestion whose text is exactly the given place.
 * Similar suggestions, such as the same street with and without a number, are thus told apart.
 */
async function findAddress(page: Page, text: string, place: string) {
  await page.getByRole('combobox', { name: /^Dirección/ }).click()
  await page.getByPlaceholder('Ingrese una dirección').last().fill(text)
  await page.getByText(place, { exact: true }).click()
}

test('a delivery address is added where its pin is put, changed and deleted', async ({ backend, page }) => {
  // Keeps hold of the backend's array, so the later checks see what was added to it in the
  // meantime.
  const { premises } = backend.state.get(addressesPart)
  await openOrders(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByText('Gestionar direcciones').click()
  await page.getByRole('button', { name: 'Agregar dirección' }).click()

  // Nothing can be delivered to a street without a number.
  await findAddress(page, 'mitre', 'Av. Mitre, Quilmes, Argentina')
  await expect(page.getByText('Seleccione otra dirección')).toBeVisible()
  await page.getByRole('button', { name: 'Validar' }).click()
  // Checked again after the press, because validating must not get past an address without a
  // number.
  await expect(page.getByText('Seleccione otra dirección')).toBeVisible()

  await findAddress(page, 'calchaqui', 'Av. Calchaquí 3950, Quilmes Oeste, Argentina')
  await expect(page.getByText('Seleccione otra dirección')).toHaveCount(0)
  await page.getByLabel('Piso').fill('3')
  // A double press must still lead to the one next step, where the pin can be adjusted.
  await page.getByRole('button', { name: 'Validar' }).dblclick()
  await page.getByRole('button', { name: 'Ajustar' }).click()
  // Drags the map 80 pixels to the right and not at all up or down. The point chosen therefore
  // moves west: the longitude falls below -58.279 while the latitude stays as it was.
  await page.getByTestId('map').dragTo(page.getByTestId('map'), {
    sourcePosition: { x: 100, y: 100 },
    targetPosition: { x: 180, y: 100 },
  })
  await page.getByRole('button', { name: 'Confirmar' }).click()
  // The number can be corrected after the pin is set; the list then shows 3952 instead of the 3950
  // that was found.
  await page.getByLabel('Numeración').fill('3952')
  await page.getByRole('button', { name: 'Guardar' }).click()
  await expect(page.getByText('La dirección fue añadida con éxito')).toBeVisible()
  await page.getByRole('button', { name: 'Volver al inicio' }).click()

  await expect(page.getByText('Av. Calchaquí 3952')).toBeVisible()
  expect(premises).toHaveLength(3)
  // The new address is the third, after the two that were there from the start.
  const { alias, coordinates, floor, street } = premises[2]!.complete_address as Record<string, unknown>
  // No alias was typed, so none may be made up. toEqual treats an undefined property like an
  // absent one.
  expect({ alias, floor, street }).toEqual({ alias: undefined, floor: '3', street: 'Av. Calchaquí' })
  const { latitude, longitude } = coordinates as { latitude: number; longitude: number }
  expect(latitude).toBeCloseTo(-34.7591, 4)
  expect(longitude).toBeLessThan(-58.279)

  await page.getByRole('button', { name: 'Editar Rivadavia 325' }).click()
  await page.getByLabel('Referencia').fill('Timbre roto')
  await page.getByRole('button', { name: 'Validar' }).click()
  await page.getByRole('button', { name: 'Confirmar' }).click()
  await expect(page.getByText('Guardamos los cambios de la dirección.')).toBeVisible()
  // Only the reference was edited; alias and number have to come through the change untouched.
  expect(premises[1]).toMatchObject({
    address: 'Rivadavia 325',
    complete_address: { alias: 'Trabajo', reference: 'Timbre roto', street_number: '325' },
  })

  await page.getByRole('button', { name: 'Eliminar Av. Mitre 1480' }).click()
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click()
  await expect(page.getByText('Eliminamos la dirección.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Eliminar Av. Mitre 1480' })).toHaveCount(0)
  // The neighbouring address must survive the deletion.
  await expect(page.getByRole('button', { name: 'Eliminar Rivadavia 325' })).toBeVisible()
})

test('orders on their way are shown by address, and the first address comes before the first order', async ({
  backend,
  page,
}) => {
  await openOrders(page)
  // The s flag lets the dots match line breaks too, since the button's name is gathered from
  // several texts.
  await expect(
    page.getByRole('button', { name: /Pedido Nº 7805.*En camino.*Llegada estimada/s }),
  ).toBeVisible()
  await expect(page.getByRole('button', { name: /Pedido Nº 7803.*Rivadavia 325/s })).toBeVisible()
  await expect(page.getByText('7790')).toHaveCount(0)
  await expect(page.getByRole('button', { name: 'Nuevo pedido' })).toBeVisible()

  // Puts a new empty list in place of the old one; the reload then makes the page ask for the
  // addresses again.
  backend.state.get(addressesPart).premises = []
  await page.reload()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByRole('tab', { name: 'Pedidos' }).click()
  await expect(page.getByText('Aún no hay direcciones')).toBeVisible()
  // Without an address there is nowhere to deliver, so the button for a new order must be gone as
  // well.
  await expect(page.getByRole('button', { name: 'Nuevo pedido' })).toHaveCount(0)
  await page.getByRole('button', { name: 'Agregar dirección' }).click()
  await findAddress(page, 'mitre', 'Av. Mitre 1480, Quilmes, Argentina')
  await page.getByRole('button', { name: 'Validar' }).click()
  await page.getByRole('button', { name: 'Confirmar' }).click()
  await page.getByRole('button', { name: 'Volver al inicio' }).click()
  // Once the first address is saved, the orders take the place of the empty notice.
  await expect(page.getByRole('button', { name: /Pedido Nº 7805/ })).toBeVisible()
})
