/*
 * Files claims about voltage levels through a form of several steps, once with a list of damaged
 * appliances and once for outages with a failed sending. The hook before each journey switches the
 * custom procedures on, signs in and walks to the form's first question. From there next moves
 * between the steps while choose and fillDates fill them, and the result is read from the
 * backend's responses or from the screen.
 */
import type { Page } from '@playwright/test'

import { formsPart } from '../backend/forms'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test.beforeEach(async ({ backend, page }) => {
  await changeConfiguration(page, { 'hasCustomProcedures:!1': 'hasCustomProcedures:!0' })
  const form = backend.state.get(formsPart).forms.find(({ code }) => code === 'form_992')
  // Has to happen before signIn. If the form weren't found, the hook would go on and stop later,
  // at the option that it should offer.
  if (form) form.form_category_id = 11
  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await page.getByRole('button', { name: 'Generar solicitud' }).click()
  await page.getByRole('radio', { name: 'Problemas con el suministro' }).click()
  // next is declared below the hook, which works because the hook runs only after the whole module
  // has been loaded.
  await next(page)
  await page.getByRole('radio', { name: /Niveles de tensión/ }).click()
  await next(page)
})

const next = (page: Page) => page.getByRole('button', { name: 'Siguiente' }).click()
/**
 * The exact text keeps a short option such as "LG" from matching inside another one, and last()
 * settles it when the same text stands in several places.
 */
const choose = async (page: Page, label: string, option: string) => {
  await page.getByLabel(label).first().click()
  await page.getByText(option, { exact: true }).last().click()
}
const fillDates = async (page: Page) => {
  // Only digits are typed; the claim is sent with the slashes, so 04032024 becomes 04/03/2024.
  await page.getByLabel('Fecha evento desde').fill('04032024')
  await page.getByLabel('Fecha evento hasta').fill('05032024')
}

test('a customer claims for the appliances that a surge has damaged', async ({ page, backend }) => {
  await choose(page, 'Motivo del reclamo', 'Reclamos por daños a equipos')
  await next(page)
  await fillDates(page)
  await next(page)

  // Moving on with an empty list of appliances must be refused.
  await next(page)
  await expect(page.getByText('El campo es requerido')).toBeVisible()
  await page.getByRole('button', { name: 'Agregar' }).click()
  for (const [type, brand] of [
    ['Nevera', 'LG'],
    ['Microondas', 'OTRAS'],
  ]) {
    await choose(page, 'Tipo de electrodoméstico', type)
    await choose(page, 'Marca', brand)
    await page.getByRole('button', { name: 'Agregar equipo' }).last().click()
    // The dialog has to be gone before the next press, since the list has a button of the same
    // name as the dialog.
    await expect(page.getByText('Completar datos')).toBeHidden()
    // Opens the dialog again for the second appliance. After the last one it must stay closed, or
    // it would be in the way of the list.
    if (type === 'Nevera') await page.getByRole('button', { name: 'Agregar equipo' }).click()
  }
  // The first press picks the first appliance, the Nevera, and the last button of that name
  // confirms it, so only the Microondas is left.
  await page.getByRole('button', { name: 'Eliminar' }).first().click()
  await page.getByRole('button', { name: 'Eliminar' }).last().click()
  await next(page)
  await page.getByLabel('Descripción').fill('Dejó de andar')
  // Goes one step back and forth again. The appliance must still be there, and so must the
  // description, which isn't typed again before it is sent.
  await page.getByRole('button', { name: 'Anterior' }).click()
  await expect(page.getByText('Microondas')).toBeVisible()
  await next(page)
  await page.getByRole('button', { name: 'Enviar' }).click()

  await expect(page.getByText('¡Reclamo creado!')).toBeVisible()
  // The outer comparison is strict, so the claim may have no further answers, while an appliance
  // may have other fields. No model was chosen, hence the null.
  expect(backend.state.get(formsPart).responses[0].input_values).toEqual({
    motivo_reclamo: 'RE16-RECLAMOS POR DAÑOS A EQUIPOS',
    evento_desde: '04/03/2024',
    evento_hasta: '05/03/2024',
    artefactos: [
      expect.objectContaining({ tipo_electrodomestico: 'Microondas', marca: 'OTRAS', modelo: null }),
    ],
    descripcion_reclamo: 'Dejó de andar',
  })
})

test('a claim about outages that fails is not told as filed, and can be sent again', async ({
  page,
  backend,
}) => {
  await choose(page, 'Motivo del reclamo', 'Interrupciones o apagones')
  await next(page)
  await fillDates(page)
  // Leaving the dates for the first question asks for confirmation, and confirming drops what was
  // typed, so the dates have to be filled in again.
  await page.getByRole('button', { name: 'Anterior' }).click()
  await page.getByRole('button', { name: 'Confirmar' }).click()
  await next(page)
  await expect(page.getByLabel('Fecha evento desde')).toHaveValue('')

  await fillDates(page)
  await choose(page, 'Cantidad de apagones', '11+')
  await choose(page, 'Sucursal respuesta', 'COLON')
  await page.getByLabel('Descripción').fill('Todas las noches')
  // Naming the method limits the fault to the sending of the form. It applies once, so the retry
  // goes through with the answers already given.
  backend.state.faults.push({ match: 'POST /api/v1/form_responses', status: 500, times: 1 })
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Hubo un error al enviar el formulario.')).toBeVisible()
  await page.getByRole('button', { name: 'Reintentar' }).click()
  await expect(page.getByText('¡Reclamo creado!')).toBeVisible()
  await page.getByRole('button', { name: 'Volver al Inicio' }).click()
  await expect(page.getByRole('radio', { name: /Niveles de tensión/ })).toBeVisible()
})
