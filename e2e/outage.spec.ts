/*
 * Follows a customer from the map of the cut to the details of the repair and refreshes them
 * there. The map is a page in a frame, whose address the configuration gives.
 */
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer without supply sees the cut on the map, and how far the repair has come', async ({
  page,
}) => {
  // The second key ends right after `!1`, so it matches a different `map` than the first, which
  // goes on with `src`. `{{clientNumber}}` is filled with the chosen account's number, here
  // 10-1001002.
  await changeConfiguration(page, {
    "map:{enabled:!1,src:''}": "map:{enabled:!0,src:'/peers/cut_map?cliente={{clientNumber}}'}",
    'map:{enabled:!1}': 'map:{enabled:!0}',
  })
  await signIn(page)
  await page.getByText('Av. mitre 1480').first().click()
  await page.getByText('Rivadavia 325').click()
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await page.getByRole('button', { name: 'Mapa' }).click()
  await expect(page.frameLocator('iframe').getByText('Cliente 10-1001002')).toBeVisible()
  await page.getByRole('button', { name: 'Detalle del corte' }).click()
  const detail = page.getByRole('dialog')
  await expect(detail.getByText('La cuadrilla está en camino')).toBeVisible()
  await detail.getByRole('button', { name: 'Actualizar' }).click()
  await expect(detail.getByText('Hoy a las 18:30 h')).toBeVisible()
})
