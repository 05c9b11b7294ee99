/*
 * Checks the consumption history, its graphs of energy, amount and carbon footprint, and the
 * summary of consumption on the dashboard. The tests find the bars by their accessible names,
 * which begin with the period and, where a test reads them to the end, close with the value and
 * its unit. Most change the configuration before signing in, since each journey needs other
 * features. Failing requests are set up through backend.state.faults, to see that old figures
 * disappear and that asking again brings the right ones.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/** The sample customer's first account has a smart meter, whose history is another one. */
async function changeAccount(page: Page, clientNumber: string) {
  // Either address may be the one on show, as the helper is called both after signing in and from
  // the account chosen before. A journey that starts from a third account needs its address here.
  await page
    .getByText(/mitre 1480|rivadavia 325/i)
    .first()
    .click()
  await page.getByText(clientNumber).click()
}

test('the history shows each billed period, and what is behind its bar', async ({ backend, page }) => {
  await signIn(page)
  await changeAccount(page, '10-1001002')
  await page.getByText('Consumos', { exact: true }).click()
  await expect(page.getByText('Consumo por período')).toBeVisible()
  // A locator is looked up anew at each use, so this one follows the page when the graph or the
  // account changes.
  const bars = page.getByRole('button', { name: /^\d\d\/\d\d: / })
  await expect(bars).toHaveCount(13)

  await page.getByText('Importe', { exact: true }).click()
  await expect(page.getByText('Importe por período')).toBeVisible()
  await bars.last().click()
  await expect(page.getByText(/^Período \d\d\/\d\d$/)).toBeVisible()
  await expect(page.getByText('$ 63.920', { exact: true })).toBeVisible()
  // The details of the period are closed first, as the account is changed on the page behind them.
  await page.keyboard.press('Escape')

  // The bars of the account before never stand under the address of the next one.
  backend.state.faults.push({ match: '/consumptions', status: 500, body: {} })
  // The fault above has no times, so it lasts until the list is emptied. Without a working answer,
  // bars that still stood here could only be those of the account before.
  await changeAccount(page, '10-1001004')
  await page.getByText('Consumos', { exact: true }).click()
  await expect(page.getByText(/rivadavia/i)).toHaveCount(0)
  await expect(bars).toHaveCount(0)

  // splice(0) empties the same array in place, so that the backend, which holds it too, answers
  // again.
  backend.state.faults.splice(0)
  await page.getByRole('button', { name: 'Actualizar' }).click()
  await expect(bars).toHaveCount(13)
})

test('the carbon footprint of a period is told in trees and kilometres', async ({ page }) => {
  // The first change switches the features on; the second takes both conditions away from the
  // first entry of a list, leaving an empty object.
  await changeConfiguration(page, {
    'smartFeatures:{enabled:!1': 'smartFeatures:{enabled:!0',
    '[{smart_meter:!0,is_prepaid:!1}': '[{}',
  })
  await signIn(page)
  await changeAccount(page, '10-1001002')
  await page.getByText('Consumos', { exact: true }).click()
  await page.getByText('Huella', { exact: true }).click()
  await page
    .getByRole('button', { name: /^\d\d\/\d\d: / })
    .last()
    .click()
  // The dashboard gives 610 kWh for this account, and 610 × 0.53 is 323 kg when rounded. The
  // collective account below fits the same factor: 2.613 kWh and 1.385 kg.
  await expect(page.getByText('323 kgCO2')).toBeVisible()
  await expect(page.getByText('es necesario plantar 15 árboles')).toBeVisible()
  await expect(page.getByText('recorrer 1.586 km')).toBeVisible()
  await expect(page.getByText('Tu huella de carbono anual')).toBeVisible()
})

test('tenants with concepts show them by graph, and the points of a collective account one by one', async ({
  backend,
  page,
}) => {
  // Two changes work together here: version V2 of the history, and collective accounts together
  // with their accumulated consumption.
  await changeConfiguration(page, {
    "consumptionHistory:{enabled:!0,version:'V1'}": "consumptionHistory:{enabled:!0,version:'V2'}",
    'collectiveAccounts:{enabled:!1,parameters:{accumulatedConsumption:{enabled:!1}}':
      'collectiveAccounts:{enabled:!0,parameters:{accumulatedConsumption:{enabled:!0}}',
  })
  await signIn(page)
  await changeAccount(page, '10-1001005')
  await page.getByText('Consumos', { exact: true }).click()
  const newest = page.getByRole('button', { name: /^\d\d\/\d\d: / }).last()
  // Before a point is chosen, the bar stands for the whole account.
  await expect(newest).toHaveAccessibleName(/: 7.840 kWh$/)

  await page.getByRole('combobox').click()
  await page.getByText('SP-1001005-2').click()
  // One supply point has a third of the total: 7.840 / 3 is 2.613 when rounded.
  await expect(newest).toHaveAccessibleName(/: 2.613 kWh$/)
  await page.getByRole('tab', { name: 'Huella' }).click()
  await newest.click()
  await expect(page.getByText('1.385 kgCO2')).toBeVisible()
  await expect(page.getByText('es necesario plantar 65 árboles')).toBeVisible()
  await page.keyboard.press('Escape')

  // What failed is asked for again for the point that was chosen.
  backend.state.faults.push({ match: '/consumptions', status: 500, body: {} })
  await page.getByRole('combobox').click()
  await page.getByText('SP-1001005-3').click()
  await expect(page.getByRole('button', { name: 'Actualizar' })).toBeVisible()
  backend.state.faults.splice(0)
  await page.getByRole('button', { name: 'Actualizar' }).click()
  // The name ends in kgCO2 and not in kWh, so the chosen graph has outlived the failure as well.
  await expect(newest).toHaveAccessibleName(/: 1.385 kgCO2$/)
})

test('the dashboard holds the last consumption against the others, and leads to them', async ({
  backend,
  page,
}) => {
  // Only the first request for consumption fails, so a single press on Reintentar is enough.
  backend.state.faults.push({ match: '/consumptions', status: 500, body: {}, times: 1 })
  await signIn(page)
  await page.getByRole('button', { name: 'Reintentar' }).first().click()
  await expect(page.getByText('342 kWh')).toBeVisible()

  await page.getByTestId('accountSelector.arrowButton').click()
  await page.getByRole('radio', { name: /Rivadavia 325/i }).click()
  await expect(page.getByText('610 kWh')).toBeVisible()
  await expect(page.getByText('698 kWh')).toBeVisible()
  await expect(page.getByText('7%', { exact: true })).toBeVisible()

  await page.getByText('Histórico de consumo').click()
  // The link must open the history of the account chosen on the dashboard, with the same thirteen
  // periods as in the first test.
  await expect(page.getByRole('button', { name: /^\d\d\/\d\d: / })).toHaveCount(13)
})

test('a customer takes the consumption target back on the dashboard', async ({ page }) => {
  // The dashboard gets its indicators in version V0, and the target takes the place of the carbon
  // footprint in their list.
  await changeConfiguration(page, {
    "consumptionIndicators:{enabled:t,parameters:{version:'V1'":
      "consumptionIndicators:{enabled:t,parameters:{version:'V0'",
    'consumptionIndicators:{enabled:!1},chat': 'consumptionIndicators:{enabled:!0},chat',
    "{id:'CarbonFootprint',enabled:!0}]": "{id:'ConsumptionTarget',enabled:!0}]",
    'smartFeatures:{enabled:!1': 'smartFeatures:{enabled:!0',
  })
  await signIn(page)
  await expect(page.getByText('342 kWh')).toBeVisible()
  // The target, 300 kWh, stands beside the 342 kWh consumed. It has to be there first, or its
  // removal would prove nothing.
  await expect(page.getByText('300 kWh')).toBeVisible()
  await page.getByTestId('navigationTopbar.dotsMenu').click()
  await page.getByRole('button', { name: 'Eliminar' }).click()
  await expect(page.getByText('Estás a punto de eliminar tu objetivo')).toBeVisible()
  // The confirmation has a button with the same name as the menu, and last() takes the later one
  // in the page.
  await page.getByRole('button', { name: 'Eliminar' }).last().click()
  await expect(page.getByText('Establece tu objetivo de consumo')).toBeVisible()
})
