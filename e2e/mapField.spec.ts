/*
 * Fills in a request about a pole, with a map as one of its fields, and checks the place that
 * reaches the backend. The place is found by searching an address and then moved by a long press,
 * so the stored point must differ from the address's own while the address stays the same.
 */
import { formsPart } from '../backend/forms'
import { expect, signIn, test } from './support'

test('a customer shows on the map which pole is in a bad state', async ({ page, backend }) => {
  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await page.getByRole('button', { name: 'Generar solicitud' }).click()
  await page.getByRole('radio', { name: 'Vía pública' }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('radio', { name: /Poste o cable/ }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await page.getByLabel('¿Dónde está?').fill('Calchaquí 3950')
  await page.getByRole('textbox', { name: 'Contanos más' }).fill('Está por caerse')

  const search = page.getByPlaceholder('Ingrese una dirección')
  // The map begins at this address. What was typed above as the place is a separate answer and
  // doesn't move it.
  await expect(search).toHaveValue('Av. Mitre 1480, Quilmes')
  await search.fill('Calle que no existe')
  await search.press('Enter')
  await expect(page.getByText('No se encontró la dirección buscada')).toBeVisible()
  // Typed without the accent or capitals, the address is still found, and the field then shows it
  // in full.
  await search.fill('calchaqui 3950')
  await search.press('Enter')
  await expect(search).toHaveValue('Av. Calchaquí 3950, Quilmes Oeste')
  // A long press moves the place, not far from where it was.
  await page.getByTestId('map').click({ position: { x: 150, y: 120 }, delay: 700 })
  // The move changes no text that could be awaited, so a short fixed pause lets it settle before
  // sending.
  await page.waitForTimeout(300)
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('¡Reclamo creado!')).toBeVisible()

  const { ubicacion, ubicacion_direccion } = backend.state.get(formsPart).responses[0].input_values
  // The address is still the one searched for, though the point has moved away from it.
  expect(ubicacion_direccion).toBe('Av. Calchaquí 3950, Quilmes Oeste')
  expect(ubicacion).toMatchObject({ direccion: ubicacion_direccion })
  const { latitud } = ubicacion as { latitud: number }
  // This is the latitude of the address itself. Finding it unchanged would mean that the long
  // press had no effect.
  expect(latitud).not.toBe(-34.7591)
  // Adding 34.7591 gives the distance from the address, as the latitude is negative: -34.7491
  // would give 0.01, which is within the 0.03 allowed.
  expect(Math.abs(latitud + 34.7591)).toBeLessThan(0.03)
})
