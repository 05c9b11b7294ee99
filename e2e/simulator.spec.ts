/*
 * Runs through the consumption simulator, from its introduction to the result and the tips, and
 * through the separate energy advisor. The simulator's tests enter by openSimulator, which puts
 * its entry on the dashboard and signs in; the advisor is switched on by its own setting and
 * reached through the profile. Appliances are entered by answer, one question at a time, and the
 * result depends on all that were added before.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()

/**
 * Questions are comboboxes, but the options they open have the role of a checkbox, even where one
 * is chosen. The option's name is matched exactly, since 'A' or '1' would be found within others.
 */
async function answer(page: Page, question: string, option: string) {
  await page.getByRole('combobox', { name: question }).click()
  await page.getByRole('checkbox', { name: option, exact: true }).click()
}

/** From the dashboards of distributors that offer the simulator there. */
async function openSimulator(page: Page) {
  await changeConfiguration(page, {
    "{name:'ConsumptionIndicators',active:t}": "{name:'EnergyProfile',active:!0}",
  })
  await signIn(page)
  await page.getByText(/^Ingresá al simulador/).click()
}

test('a customer sees what other appliances would do to the bill', async ({ page }) => {
  await openSimulator(page)
  await button(page, 'Siguiente').click()
  await button(page, 'Siguiente').click()
  // This choice is what keeps the introduction away on the second visit at the end.
  await page.getByRole('checkbox', { name: /no deseo volver a ver/ }).click()
  await button(page, 'Entendido').click()
  await expect(page.getByRole('radio', { name: /342 kWh/ })).toBeChecked()
  await button(page, 'Siguiente').click()

  await page.getByRole('button', { name: /^Climatización/ }).click()
  await page.getByRole('radio', { name: '+ Sumar uso' }).click()
  await answer(page, 'Electrodomésticos', 'Aire acondicionado de 3000 frigorías')
  await answer(page, 'Eficiencia', 'A')
  await answer(page, 'Temp. de uso', '24°C')
  await answer(page, 'Cantidad', '1')
  // With one question still open, nothing can be added yet.
  await expect(button(page, 'Agregar')).toBeDisabled()
  await answer(page, 'Uso diario est.', '5 hs.')
  await button(page, 'Agregar').click()
  // Two heaters at ten hours a day take away more than was used, which makes the total invalid in
  // spite of the air conditioner.
  await page.getByRole('radio', { name: '- Restar uso' }).click()
  await answer(page, 'Electrodomésticos', 'Estufa de cuarzo de dos velas')
  await answer(page, 'Cantidad', '2')
  await answer(page, 'Uso diario est.', '10 hs.')
  await button(page, 'Agregar').click()
  await button(page, 'Volver').click()

  // Nobody can stop using more than was used.
  await expect(page.getByText(/no debe ser negativa/)).toBeVisible()
  await expect(button(page, 'Siguiente')).toBeDisabled()
  await button(page, 'Editar Climatización').click()
  await button(page, 'Eliminar Estufa de cuarzo de dos velas').click()
  await expect(page.getByRole('heading', { name: '1 Electrodomésticos agregados' })).toBeVisible()
  await button(page, 'Volver').click()

  await button(page, 'Siguiente').click()
  await button(page, 'Ver resultado').click()
  // The 350 and 117 kWh priced below make 467, and 467 / 342 is 1.365, shown as 37%. Their cost is
  // 28.000 + 12.168 + 1.800 = 41.968, which leaves 13.187 of the total for taxes.
  await expect(page.getByText(/^Tu consumo aumentaría un 37%/)).toBeVisible()
  // 350 kWh at 80, 117 unsubsidised at 104, the fixed charge of 1.800, and taxes.
  await expect(page.getByText('$55.155', { exact: true }).first()).toBeVisible()

  await page.getByRole('tab', { name: 'Consejos' }).click()
  await page
    .getByRole('button', { name: /^Climatización/ })
    .last()
    .click()
  await button(page, 'Consejo: Aire acondicionado de 3000 frigorías').click()
  await expect(page.getByText('Usalo en 24 °C')).toBeVisible()
  await button(page, 'Volver').click()
  await button(page, 'Volver').click()
  // Two steps back lead from the tip to its category and on to the result, which must still have
  // the tab of tips open.
  await expect(page.getByRole('tab', { name: 'Consejos' })).toHaveAttribute('aria-selected', 'true')

  // The steps are over: the way back leads out. What was read once doesn't come again.
  await button(page, 'Volver').click()
  await page.getByText(/^Ingresá al simulador/).click()
  await expect(page.getByRole('radio', { name: /342 kWh/ })).toBeChecked()
  await button(page, 'Siguiente').click()
  // Nothing has been added this time, so the way on is closed: the former appliances didn't stay.
  await expect(button(page, 'Siguiente')).toBeDisabled()
})

test('a simulation goes on when its appliances could not be loaded at first', async ({ page }) => {
  let fails = true
  // The handler reads the flag at each request, so clearing it later lets the retry through;
  // fallback hands the request on as if this route weren't there.
  await page.route('**/consumption_simulators/categories', (route) =>
    fails ? route.fulfill({ status: 500, json: {} }) : route.fallback(),
  )
  await openSimulator(page)
  await button(page, 'Cerrar').click()
  await button(page, 'Siguiente').click()
  await expect(page.getByText('No se encontraron resultados')).toBeVisible()
  fails = false
  await button(page, 'Actualizar').click()
  await expect(page.getByRole('button', { name: /^Climatización/ })).toBeVisible()
})

test('the energy advisor has tips for every place, to read and to share', async ({ page }) => {
  // Has to be registered before the page loads. The replacement for the device's share sheet notes
  // each text on window, where the test can read it.
  await page.addInitScript(() => {
    const shared: string[] = []
    Object.assign(window, { shared })
    Object.assign(navigator, { share: async ({ text }: { text: string }) => void shared.push(text) })
  })
  await changeConfiguration(page, { 'energyAdvisor:{enabled:!1': 'energyAdvisor:{enabled:!0' })
  await signIn(page)
  // The profile is a tab in one layout and a button in another, and either will do.
  await page
    .getByRole('tab', { name: 'Perfil' })
    .or(page.getByRole('button', { name: 'Perfil' }))
    .last()
    .click()
  await page.getByText('Asesor energético').click()
  await page.getByRole('button', { name: 'Cocina' }).click()
  await expect(page.getByRole('heading', { name: 'Cocina' })).toBeVisible()

  await page.getByText('Horno eléctrico', { exact: true }).scrollIntoViewIfNeeded()
  await button(page, 'Ver más').click()
  // The pattern is tied to the final full stop, so a tip that is cut short would fail.
  await expect(page.getByRole('dialog').getByText(/guardan mejor el calor\.$/)).toBeVisible()
  await button(page, 'Aceptar').click()

  await page.getByRole('button', { name: 'Compartir' }).first().click()
  const shared = () => page.evaluate(() => (window as unknown as { shared: string[] }).shared)
  // Sharing may finish after the click, hence the polling. The s flag lets the pattern run across
  // line breaks, and the array of one rules out a second share.
  await expect
    .poll(shared)
    .toEqual([expect.stringMatching(/^Heladera - Abrila lo menos posible.*iOS: http.*Android: http/s)])
})
