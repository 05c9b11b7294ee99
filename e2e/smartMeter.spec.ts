/*
 * Walks through the consumption screens of a smart meter in the browser, from years and periods to
 * days and from a day to its 24 hours. The three journeys differ in how the app is set up: as it
 * stands, with the history opened from the dashboard, and with concept tabs written into the
 * configuration. Configuration changes come before signIn, because signIn is what loads the app.
 * Failures are staged by pushing to the backend's shared faults list before the click that sends
 * the request, and lifted by emptying the list before the retry.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * The exact name keeps a longer tab name from matching. Where several tabs carry the name the last
 * one is taken, since Playwright refuses to click a locator that matches more than one element.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last()
/**
 * A plain string matches any part of the name, in either case, so callers add last() where more
 * than one button can fit.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

test('a smart meter tells its period by days, and a day by its hours', async ({ backend, page }) => {
  await signIn(page)
  // Hours that didn't come are asked for again with the day.
  backend.state.faults.push({ match: '/smart_meters/history', status: 503, times: 1 })
  // The fault is already waiting, so the error message must appear beside the totals and not
  // instead of them.
  await page.getByText('Consumos', { exact: true }).click()
  await expect(page.getByText('Acumulado (kWh)')).toBeVisible()
  await expect(page.getByText('Proyección del período')).toBeVisible()
  await expect(page.getByText('Hubo un error al recuperar tus consumos')).toBeVisible()
  await button(page, 'Ver un día por horas').click()
  await expect(page.getByText('kWh', { exact: true })).toBeVisible()
  await button(page, 'Ver el período').click()

  // A closed period comes to what was billed for it.
  await button(page, /^Período/).click()
  // nth counts from zero: this is the third entry of the menu, and nth(3) further down is the
  // fourth, so the two steps open different periods.
  await page.getByRole('menuitem').nth(2).click()
  await expect(page.getByText('342', { exact: true })).toBeVisible()
  await button(page, 'Ver como barras').click()
  // Fits a label such as "2 de marzo: 12,5 kWh". \w takes no accented letters, and no Spanish
  // month name has one.
  await button(page, /^2 de \w+: [\d,]+ kWh$/).click()
  await expect(page.getByText('En resto')).toBeVisible()
  await expect(page.getByLabel(/^\d+ h: /)).toHaveCount(24)

  await tab(page, 'Importe').click()
  await expect(page.getByText('Cargo variable')).toBeVisible()
  await page.getByText('Ver detalle').click()
  await expect(page.getByText(/^Indicadores período/)).toBeVisible()
  await expect(page.getByText('Distribución de conceptos').last()).toBeVisible()
  await button(page, 'Volver').last().click()

  // What fails can be asked for again, and nothing of another period stands in its place.
  await tab(page, 'Energía').click()
  // This fault has no times, so it stays in force until the list is emptied and the retry button
  // can't vanish by a lucky second request.
  backend.state.faults.push({ match: '/smart_meters/history', status: 500, body: {} })
  await button(page, /^Período/).click()
  await page.getByRole('menuitem').nth(3).click()
  await expect(button(page, 'Actualizar')).toBeVisible()
  // Must come before the press, or the retry would meet the same fault again.
  backend.state.faults.splice(0)
  await button(page, 'Actualizar').click()
  // Either button proves that the data is back; which one is offered depends on the graph being
  // shown.
  await expect(button(page, 'Ver como barras').or(button(page, 'Ver como círculo'))).toBeVisible()
})

test('the years of a smart meter open down to the hours, and never stay under another account', async ({
  backend,
  page,
}) => {
  // The key is the text to find in the configuration and the value is what replaces it; !1 is
  // false and !0 is true, so this switches the option on.
  await changeConfiguration(page, { 'showOnGoToDetails:!1': 'showOnGoToDetails:!0' })
  await signIn(page)
  await page.getByText('Histórico de consumo').click()
  // A locator is looked up anew at each use, so this one can count twelve marks now and none once
  // the days have taken their place.
  const months = page.getByLabel(/^\d\d\/\d\d: /)
  await expect(months).toHaveCount(12)

  await tab(page, 'Importe').click()
  await button(page, /^20\d\d$/).click()
  await page.getByRole('menuitem').first().click()
  await months.last().click()
  await page.getByText('Ver detalle').last().click()
  await expect(page.getByText(/B-0012-/)).toBeVisible()
  await button(page, 'Volver').last().click()
  await tab(page, 'Energía').click()
  await button(page, /^20\d\d$/).click()
  await page.getByRole('menuitem').last().click()

  // Only marks that are also buttons can be opened, so and() leaves out those that merely carry
  // the label.
  await months.and(page.getByRole('button')).last().click()
  await expect(page.getByText('Acumulado', { exact: true })).toBeVisible()
  await expect(months).toHaveCount(0)

  await tab(page, 'Estadísticas').click()
  await expect(page.getByText('Diaria promedio')).toBeVisible()
  await expect(page.getByText('Todos')).toBeVisible()

  // The other account's statistics don't arrive: the first one's must be gone.
  backend.state.faults.push({ match: '/smart_meters/statistics', status: 500, body: {} })
  await page
    .getByText(/mitre 1480/i)
    .first()
    .click()
  await page.getByText('10-1001005').click()
  await page.getByText('Consumos', { exact: true }).click()
  await tab(page, 'Estadísticas').click()
  // Waiting for the button first gives the next line its meaning: a count of zero would also pass
  // while the tab was still loading.
  await expect(button(page, 'Actualizar')).toBeVisible()
  await expect(page.getByText('Diaria promedio')).toHaveCount(0)
  backend.state.faults.splice(0)
  await tab(page, 'Histórico').click()
  await expect(tab(page, 'Tangente')).toBeVisible()
})

const energy = "{label:'Energía',unit_of_measure:'kWh'}"
/**
 * Builds source text, not objects, because the result is pasted into the configuration. The
 * granularity goes in as it is, so the caller brings the quotes: "'period','day'" becomes
 * granularity:['period','day'].
 */
const conceptTabs = (granularity: string) =>
  `[{label:'Energía',granularity:[${granularity}],bars:[${energy}],unit_of_measure:'kWh',radialDetail:{label:'Acumulado (kWh)'},
  detail:{year:[{id:'year',title:'Consumo de {{ time }}',unit_of_measure:'kWh'}],day:[{id:'max',type:'max',title:'Mayor hora',unit_of_measure:'kWh'}]}}]`

test('tenants with concepts open the periods of a smart meter down to the hours', async ({
  backend,
  page,
}) => {
  // Three of the search texts end with this same piece, so the empty list of tabs is replaced
  // together with the setting before it.
  const noTabs = 'tabs:(0,r(d[0]).setting)([])'
  await changeConfiguration(page, {
    'smartFeatures:{enabled:!1': 'smartFeatures:{enabled:!0',
    [`smart:{enabled:!0},version:(0,r(d[0]).setting)('V1'),${noTabs}`]: `smart:{enabled:!0},version:'V2',tabs:${conceptTabs("'year','period','day'")}`,
    [`smartPeriodDetail:{enabled:!0,${noTabs}`]: `smartPeriodDetail:{enabled:!0,tabs:${conceptTabs("'period','day'")}`,
    [`statistics:{enabled:!0,${noTabs}`]: `statistics:{enabled:!0,tabs:[{id:'energy',label:'Energía',concept:${energy},
      graphicType:{daily:{enabled:!0,label:'Diaria promedio',graphs:['radial','bars']}}}]`,
  })
  await signIn(page)
  await page.getByText('Consumos', { exact: true }).click()
  await expect(page.getByText('Acumulado (kWh)')).toBeVisible()

  // Hours are asked for with the period that is opened; until they come its days stay.
  await tab(page, 'Histórico').click()
  // The title comes from the year detail in conceptTabs, with the year in the place of {{ time }}.
  await expect(page.getByText(/^Consumo de \d{4}$/)).toBeVisible()
  await page
    .getByLabel(/^\d\d\/\d\d: /)
    .first()
    .click()
  await page.getByLabel(/^2 de \w+: [\d,]+ kWh$/).click()
  // Only the day detail in conceptTabs has this title, so seeing it means that the day was
  // reached.
  await expect(page.getByText('Mayor hora')).toBeVisible()
  await expect(page.getByLabel(/^\d+ h: /)).toHaveCount(24)

  await tab(page, 'Estadísticas').click()
  await button(page, 'Ver como barras').click()
  await expect(page.getByText('23 h')).toBeVisible()

  // The next account's history doesn't arrive: the first one's must be gone.
  backend.state.faults.push({ match: '/smart_meters/history', status: 500, body: {} })
  await page
    .getByText(/mitre 1480/i)
    .first()
    .click()
  await page.getByText('10-1001005').click()
  await page.getByText('Consumos', { exact: true }).click()
  await tab(page, 'Histórico').click()
  await expect(button(page, 'Actualizar')).toBeVisible()
  backend.state.faults.splice(0)
  await button(page, 'Actualizar').click()
  await expect(page.getByText(/^Consumo de \d{4}$/)).toBeVisible()
})
