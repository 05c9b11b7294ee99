/*
 * Books, moves and cancels appointments, has a booking refused, and searches the commercial
 * offices. The booking steps are shared: begin answers up to the office, the journey picks the
 * office and, where there is a choice, the kind of attention, and chooseTime takes the day and the
 * hour. The sample data starts with one appointment, which openTurns waits for and on which the
 * later counts of cards rest.
 */
import type { Page } from '@playwright/test'

import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

/**
 * Appointments are counted by their delete buttons, one to a card.
 */
const cards = (page: Page) => page.getByRole('button', { name: 'Eliminar turno' })
/**
 * Compares the whole entry, so requests with another method or a longer path don't count as
 * bookings.
 */
const isPost = (request: string) => request === 'POST /api/v1/users/turns'

async function openTurns(page: Page) {
  await page.getByRole('button', { name: 'Ver más' }).click()
  await page.getByRole('button', { name: 'Mis turnos' }).click()
  await expect(cards(page)).toHaveCount(1)
}

/** Answers everything up to the office. */
async function begin(page: Page, procedure: string) {
  await page.getByRole('combobox', { name: /^Trámite a realizar/ }).click()
  await page.getByText(procedure, { exact: true }).last().click()
  // "Mes siguiente" contains this name too, as case is ignored without exact.
  await page.getByRole('button', { name: 'Siguiente', exact: true }).click()
}

/** 9:30 on a free day of the next month, later than the sample appointment can be. */
async function chooseTime(page: Page) {
  await page.getByRole('button', { name: 'Mes siguiente' }).click()
  // Fits names such as "lunes 4 de marzo". Disabled days are left out before counting, so nth(8)
  // is the ninth day that can still be chosen.
  const day = page.getByRole('button', { name: /^\S+ \d+ de \S+$/, disabled: false }).nth(8)
  // Read before the click, while the day is still as it was found. The caller uses it to look for
  // the appointment in the list, as the day followed by ", 09:30".
  const name = (await day.getAttribute('aria-label')) ?? ''
  await day.click()
  await page.getByRole('radio', { name: '09:30 - 10:00' }).click()
  return name
}

test('an appointment is booked once, moved and given up', async ({ backend, page }) => {
  await signIn(page)
  await openTurns(page)

  await page.getByRole('button', { name: 'Solicitar turno' }).click()
  await begin(page, 'Consulta por una factura')
  await page.getByRole('radio', { name: /Quilmes Centro/ }).click()
  await page.getByRole('radio', { name: 'Presencial' }).click()
  const day = await chooseTime(page)
  // Pressed twice, yet the count of requests below allows for one booking only.
  await page.getByRole('button', { name: 'Confirmar turno' }).dblclick()
  await expect(page.getByText('Turno confirmado')).toBeVisible()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByText('Su turno fue generado con éxito')).toBeVisible()
  await expect(cards(page)).toHaveCount(2)
  await expect(page.getByText(`${day}, 09:30`)).toBeVisible()
  expect(backend.state.requests.filter(isPost)).toHaveLength(1)

  // The same customer, another office: the list still holds two.
  await page.getByRole('button', { name: 'Modificar turno' }).last().click()
  await begin(page, 'Consulta por una factura')
  await page.getByRole('radio', { name: /Bernal/ }).click()
  // This office has one kind of attention, so there is nothing to choose before the time.
  await expect(page.getByText('el tipo de atención es exclusivamente Presencial')).toBeVisible()
  await chooseTime(page)
  await page.getByRole('button', { name: 'Confirmar turno' }).click()
  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByText('9 de Julio 148')).toBeVisible()
  await expect(cards(page)).toHaveCount(2)

  // chooseTime picks a day after the sample appointment, so the last card is the moved one and the
  // sample stays.
  await cards(page).last().click()
  await page.getByRole('button', { name: 'Eliminar', exact: true }).click()
  await expect(page.getByText('Su turno se ha cancelado con éxito')).toBeVisible()
  await expect(page.getByText('9 de Julio 148')).toHaveCount(0)
  await expect(cards(page)).toHaveCount(1)
})

test('a time that somebody else took is refused, and a slow office never shows its days for another', async ({
  backend,
  page,
}) => {
  const { faults } = backend.state
  await signIn(page)
  await openTurns(page)
  await page.getByRole('button', { name: 'Solicitar turno' }).click()
  await begin(page, 'Cambio de titularidad')

  // The days of the first office come late and as an error, by which time the other office has
  // been chosen.
  faults.push({ match: 'offices/14/working_days', delay: 1500, status: 500, times: 1 })
  await page.getByRole('radio', { name: /Bernal/ }).click()
  await page.getByRole('radio', { name: /Quilmes Centro/ }).click()
  await page.getByRole('radio', { name: 'Videollamada' }).click()
  await expect(page.getByText('Seleccioná la fecha')).toBeVisible()
  // The late failure needs time to arrive; checked any earlier, the missing error message would
  // prove nothing.
  await page.waitForTimeout(1500)
  await expect(page.getByText('Ups! Hubo un problema')).toHaveCount(0)

  await chooseTime(page)
  const message = 'Ese horario ya no está disponible. Elegí otro.'
  // The screen must show the backend's own message, so the same constant is sent here and looked
  // for below.
  const body = { errors: [{ code: 'slot_taken', message }] }
  faults.push({ match: 'POST /api/v1/users/turns', status: 422, body, times: 1 })
  await page.getByRole('button', { name: 'Confirmar turno' }).click()
  await expect(page.getByText(message)).toBeVisible()
  // A refused booking adds nothing: the sample appointment is still the only one.
  await expect(cards(page)).toHaveCount(1)
  await expect(page.getByText('Turno confirmado')).toHaveCount(0)
})

test('the commercial offices are found by street and city', async ({ page }) => {
  await changeConfiguration(page, {
    'commercialOffices:{enabled:!1,order:9}': 'commercialOffices:{enabled:!0,order:9}',
  })
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByText('Oficinas comerciales').click()
  await expect(page.getByText('Quilmes Centro')).toBeVisible()

  const search = page.getByPlaceholder('Localidad, calle...')
  // Typed in capitals to show that the search ignores case.
  await search.fill('JULIO')
  await expect(page.getByText('9 de Julio 148 - Bernal')).toBeVisible()
  await expect(page.getByText('Quilmes Centro')).toHaveCount(0)
  await expect(page.getByText('No hay coincidencias con su búsqueda')).toHaveCount(1)

  const maps = '**/maps?q=-34.7094,-58.2806'
  // Set on the context and not on the page, so that it also covers a map opened in a new tab. The
  // answer is made up here, and no outside service is called.
  await page.context().route(maps, (route) => route.fulfill({ body: 'Bernal' }))
  // The wait starts before the click, since the request could otherwise be over before anyone
  // listens. It is awaited only after the press that causes it.
  const opened = page.context().waitForEvent('request', (request) => request.url().includes('/maps?'))
  await page.getByText('Ubicación en mapa').click()
  expect((await opened).url()).toContain('q=-34.7094,-58.2806')
})
