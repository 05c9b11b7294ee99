/*
 * Follows a customer from the consumption chart to a projected bill, and from a consumption target
 * to its saving. The features are switched on by replacing pieces of the configuration before
 * sign-in. Faults pushed to the backend then refuse, delay or fail chosen requests, to show that
 * the customer is told why and can go on.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * Takes the last match, since a screen can hold several buttons of the same name and a plain
 * locator would refuse to choose.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last()
const WITH_CONSUMPTION = { 'consumption:{enabled:!1}': 'consumption:{enabled:!0}' }

/**
 * Configuration written as source text, not as an object, because it is pasted as it stands
 * between the brackets of the tabs list in withTabs.
 */
const PROJECTION_TAB = `{label:'Proyección',value:'PROJECTION',billingUnit:'kWh',parameters:{
  constants:{BILL_AMOUNT:'bill_amount',FIXED_AMOUNT:'fixed_amount',CONCEPT_FIXED:'cargo fijo'},
  tabs:[{metric:'energy',data:[{label:'Proyectado',type:'total',unit:'kWh',color:'green',linear:!0,line_type:'line'}]}]}}`

const withTabs = (tabs: string) => ({
  'redirectToCarbonFootprintHistory:{enabled:!0},tabs:(0,r(d[0]).setting)([])': `redirectToCarbonFootprintHistory:{enabled:!0},tabs:[${tabs}]`,
})

async function changeAccount(page: Page, address: RegExp) {
  await page.getByTestId('accountSelector.arrowButton').click()
  await page.getByRole('radio', { name: address }).click()
}

/** Asks for the next bill with a reading so much above the last one. */
async function giveReading(page: Page, consumed: number) {
  // A reading of 1 is meant to be refused, because the refusal states the range allowed. That
  // saves the test from knowing the meter's last reading.
  await page.getByRole('textbox').last().fill('1')
  await button(page, 'Generar proyección').click()
  // The first number is the lowest reading allowed, one above the last. If it were 1001 and 200
  // were consumed, the reading typed would be 1001 - 1 + 200 = 1200.
  const range = await page.getByText(/^La lectura debe encontrarse entre/).textContent()
  await page
    .getByRole('textbox')
    .last()
    .fill(String(Number(range?.match(/\d+/)?.[0]) - 1 + consumed))
  await button(page, 'Generar proyección').click()
}

test('a customer sees how the last consumption compares, and what the next bill will come to', async ({
  backend,
  page,
}) => {
  await changeConfiguration(page, WITH_CONSUMPTION)
  await signIn(page)
  await page.getByText('Evolución de consumo').click()
  await expect(page.getByText('Tu consumo disminuyó un 7% en comparación al año anterior')).toBeVisible()
  await expect(page.getByLabel(/^\d\d\/\d\d: .+, Año anterior: /)).toHaveCount(6)

  await button(page, 'Siguiente').click()
  await button(page, 'Proyectar mi consumo').click()
  // Walks through the three steps of the introduction. The message after it is then dismissed for
  // good, which is why the second projection below goes straight to the reading.
  for (let read = 0; read < 3; read++) await page.getByTestId('walkthrough.nextButton').click()
  await page.getByText('Leí todo y no deseo volver a ver este mensaje.').click()
  await button(page, 'Entendido').click()

  // A refused projection leads out, and says why.
  backend.state.faults.push({
    match: 'proyected',
    status: 422,
    body: { errors: [{ code: 'x', message: 'El medidor está en revisión.' }] },
    times: 1,
  })
  await giveReading(page, 200)
  await expect(page.getByText('El medidor está en revisión.')).toBeVisible()

  // The fault was set for one time, so the same reading is now accepted.
  await button(page, 'Proyectar mi consumo').click()
  await giveReading(page, 200)
  await expect(page.getByText('Proyección del período')).toBeVisible()
  // The consumption asked for comes back unchanged, which confirms the sum made in giveReading.
  await expect(page.getByText('200 kWh', { exact: true })).toBeVisible()
  await expect(page.getByText(/^\$[\d.,]+$/).last()).toBeVisible()
  await expect(page.getByText(/% por (abajo|encima) del último consumo/)).toBeVisible()
})

test('the projections of a period stay together, and never under another account', async ({
  backend,
  page,
}) => {
  // The replacements are merged into one call: the consumption section has to be enabled and given
  // the projection tab.
  await changeConfiguration(page, { ...WITH_CONSUMPTION, ...withTabs(PROJECTION_TAB) })
  await signIn(page)
  await changeAccount(page, /belgrano/i)
  await page.getByText('Evolución de consumo').click()
  await expect(page.getByText('Proyectado', { exact: true })).toBeVisible()

  await button(page, 'Generar proyección').click()
  await giveReading(page, 300)
  await expect(page.getByLabel(/^\d\d\/\d\d\/\d{4}, Proyectado: /).last()).toBeVisible()
  await page.getByText('Detalle de tarifa').click()
  await expect(page.getByText('Cargo fijo')).toBeVisible()
  // Closes the tariff detail, which would otherwise lie over the button used next.
  await page.keyboard.press('Escape')

  await button(page, 'Volver').click()
  // Slows the projections down while the account changes. If those of the former account were
  // still held, they would have time to appear in place of "Sin proyección".
  backend.state.faults.push({ match: 'projected_consumptions', delay: 500 })
  await changeAccount(page, /mitre/i)
  await page.getByText('Evolución de consumo').click()
  await expect(page.getByText('Sin proyección')).toBeVisible()
})

test('a customer sets a target, and hears when it could not be saved', async ({ backend, page }) => {
  // Besides enabling the target, this selects version V0 of the indicators and puts the target
  // where the carbon footprint was.
  await changeConfiguration(page, {
    "consumptionIndicators:{enabled:t,parameters:{version:'V1'":
      "consumptionIndicators:{enabled:t,parameters:{version:'V0'",
    'consumptionIndicators:{enabled:!1},chat': 'consumptionIndicators:{enabled:!0},chat',
    "{id:'CarbonFootprint',enabled:!0}]": "{id:'ConsumptionTarget',enabled:!0}]",
    'smartFeatures:{enabled:!1': 'smartFeatures:{enabled:!0',
  })
  await signIn(page)
  await page.getByTestId('navigationTopbar.dotsMenu').click()
  await button(page, 'Editar').click()
  await page.getByTestId('walkthrough.closeButton').or(button(page, 'Cerrar')).last().click()

  await page.getByRole('radio', { name: /^Ingresa valor/ }).click()
  // The letter is typed on purpose: the field must drop it and keep 250.
  await page.getByRole('textbox').last().fill('2a50')
  await button(page, 'Guardar').click()
  await expect(page.getByText('250 kWh')).toBeVisible()

  // Added only after the value was accepted, so that it meets the next press of "Guardar". It
  // fails one PUT and lets the following one through.
  backend.state.faults.push({ match: 'PUT', status: 500, body: {}, times: 1 })
  await button(page, 'Guardar').click()
  await expect(page.getByText('¡No se pudo cargar el objetivo!')).toBeVisible()
  // The retry leads back to the target and does not save by itself, hence the further press of
  // "Guardar".
  await button(page, 'Reintentar').click()
  await button(page, 'Guardar').click()
  await expect(page.getByText('¡Guardado con éxito!')).toBeVisible()
  await button(page, 'Volver al inicio').click()
  await expect(page.getByText('250 kWh')).toBeVisible()
})
