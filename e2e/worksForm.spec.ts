/*
 * Takes one form through its whole life in the browser: filled in over four pages, sent, observed,
 * corrected and read again. After sending, the stored response is compared with `sent`, the full
 * record expected, and after the correction with the same record and its few changes. The office's
 * answer is played by writing straight into the stored response. The steps build on one another in
 * order, because later checks rely on the values and files entered earlier. Helpers press buttons
 * by their exact name and fill fields by part of theirs.
 */
import type { Page } from '@playwright/test'

import { formsPart } from '../backend/forms'
import { changeConfiguration } from './configuration'
import { expect, PHOTO, signIn, test } from './support'

/**
 * Stands for any address under that path, as the rest of it isn't fixed by the test.
 */
const ADDRESS = expect.stringContaining('/peers/files/')

/**
 * A part of the name is enough, but it must fit a single field: 'Teléfono, número' doesn't fit
 * 'Teléfono del obrador, número'.
 */
const fill = (page: Page, name: string, text: string) => page.getByRole('textbox', { name }).fill(text)
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Into the first field that has room; one that takes several files asks where they come from. */
async function attach(page: Page, name: string, source?: string) {
  // The wait has to be running before the click that opens the chooser, so it is awaited only when
  // the files are set.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Subir archivo' }).first().click()
  if (source) await press(page, source)
  await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: PHOTO })
  // Waiting for the name makes sure this upload is shown before the next call looks for the first
  // button, which otherwise could still belong to the same field.
  await expect(page.getByText(name)).toBeVisible()
}

async function openProcedures(page: Page) {
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await press(page, 'Mis trámites')
}

/** One form has every kind of field; `backend/sampleWorksForm.ts` says what each of them is there for. */
test('a form with everything is filled in, sent, observed, corrected and read again', async ({
  page,
  backend,
}) => {
  await changeConfiguration(page, {
    'myProcedures:{enabled:!1}': 'myProcedures:{enabled:!0}',
    'showFormDetails:!1,createdAtDate': 'showFormDetails:!0,createdAtDate',
  })
  await signIn(page)
  await openProcedures(page)
  await press(page, 'Nuevo trámite')
  await page.getByRole('radio', { name: 'Obras' }).click()
  await press(page, 'Siguiente')
  await page.getByRole('radio', { name: /Conexión de obra/ }).click()
  await press(page, 'Siguiente')

  await expect(page.getByRole('link', { name: 'Ver [requisitos] (PDF)' })).toBeVisible()
  await expect(page.getByRole('textbox', { name: 'CUIT del titular, documento' })).not.toBeEditable()
  // The digit is a deliberate slip: the field drops it, and 'Ana Agüero' is what gets sent.
  await fill(page, 'Nombre del titular', 'Ana2 Agüero')
  await fill(page, 'Email', 'ana@example.com')
  await fill(page, 'Teléfono, código de área', '11')
  // One digit short: with the area code 11 the number needs eight. It is the first of three
  // mistakes on this page, with the 80 kW that reach the limit of 50 and a date in 2020; one press
  // must report them together.
  await fill(page, 'Teléfono, número', '4567890')
  await fill(page, 'Teléfono del obrador, código de área', '11')
  await fill(page, 'Teléfono del obrador, número', '45678902')
  await fill(page, 'Teléfono de guardia', '1145678903')
  await fill(page, 'Potencia en kW', '80')
  await fill(page, 'Inicio de la obra', '01032020')
  // Month and year: '0731' is sent as 2031-07.
  await fill(page, 'Mes en que termina', '0731')
  await press(page, 'Siguiente')
  await expect(page.getByText('Formato inválido')).toBeVisible()
  await expect(page.getByText('Desde 50 kW pedila en una oficina')).toBeVisible()
  await expect(page.getByText('Elegí un día que todavía no pasó')).toBeVisible()
  await fill(page, 'Teléfono, número', '45678901')
  await fill(page, 'Potencia en kW', '12')
  await fill(page, 'Inicio de la obra', '01032030')
  await press(page, 'Siguiente')

  // Options the customer can't change. The test doesn't touch these two questions again, yet
  // `sent` expects the meter and the box, and three phases.
  await expect(page.getByRole('checkbox', { name: 'Poste' })).toBeDisabled()
  await expect(page.getByRole('radio', { name: 'Monofásica' })).toBeDisabled()
  await page.getByRole('radio', { name: 'Local' }).click()
  await page.getByRole('radio', { name: 'Baja tensión' }).click()
  await fill(page, 'Rubro del local', 'Panadería')
  // The neighbourhood depends on the town, and isn't shown until one is chosen.
  await expect(page.getByText('Barrio')).toBeHidden()
  await page.getByLabel('Localidad').first().click()
  await page.getByText('Quilmes', { exact: true }).last().click()
  await page.getByLabel('Barrio').first().click()
  await page.getByText('La Colina').click()
  await page.getByLabel('¿Qué vas a conectar?').first().click()
  await page.getByRole('checkbox', { name: 'Montacargas' }).click()
  await press(page, 'Hecho')
  // Turning the switch on brings up the question that is answered next.
  await page.getByRole('switch').click()
  await fill(page, '¿Por qué?', 'Hay plazo')
  await press(page, '4')
  await press(page, 'Siguiente')

  await page.getByText('Oeste').click()
  // Just the number is typed; `sent` also expects the name of the bank, which follows from it.
  await fill(page, 'CBU para la devolución', '0110599520000001235579')
  // The card is sent in parts: the number in groups of four, and '1231' as month 12, year 2031 and
  // 12/31. The benefits card has the same digits but is sent as typed.
  await fill(page, 'Número de tarjeta', '4111111111111111')
  await fill(page, 'Vencimiento', '1231')
  await fill(page, 'Cód. seguridad', '123')
  await fill(page, 'Nombre y apellido', 'ANA AGUERO')
  await fill(page, 'Tarjeta de beneficios', '4111111111111111')
  await fill(page, 'Clave para el obrador', 'obra2030')
  await press(page, 'Siguiente')

  // Three fields that take one file each, filled in turn. The two photos after them go into one
  // field, which asks for the source each time.
  for (const name of ['plano.png', 'frente.png', 'permiso.png']) await attach(page, name)
  for (const name of ['a.png', 'b.png']) await attach(page, name, 'Archivos')
  await page.getByRole('checkbox', { name: /Leí y acepto/ }).click()
  // These notes are missing from `sent`, and the comparison is exact, so they must not leave the
  // browser.
  await fill(page, 'Notas para vos', 'Preguntar a Juan')

  // The shop is taken back, and with it what was written about it.
  await press(page, 'Anterior')
  await press(page, 'Anterior')
  await page.getByRole('radio', { name: 'Vivienda' }).click()
  await press(page, 'Siguiente')
  await press(page, 'Siguiente')
  await press(page, 'Enviar')
  await expect(page.getByText('¡Trámite creado!')).toBeVisible()

  // Keeps hold of the stored response itself. It is changed below, and read again after the
  // correction.
  const [filed] = backend.state.get(formsPart).responses
  const sent = {
    titular: 'Ana Agüero',
    cuit: '27-28456123-1',
    email: 'ana@example.com',
    telefono: '11-45678901',
    obrador: { area: '11', numero: '45678902' },
    guardia: '1145678903',
    potencia: '12',
    inicio: '2030-03-01',
    fin: '2031-07',
    destino: 'vivienda',
    tension: 'baja tensión',
    localidad: 'quilmes',
    barrio: 'la colina',
    usos: ['montacargas'],
    incluye: ['medidor', 'caja'],
    fases: 'trifásica',
    urgente: true,
    motivo: 'Hay plazo',
    claridad: '4',
    lugar: { latitud: -34.7206, longitud: -58.2546, direccion: 'Av. Mitre 1480, Quilmes' },
    lugar_texto: 'Av. Mitre 1480, Quilmes',
    oficina: 'Oeste',
    cuenta: { banco: 'Banco de la Nación Argentina', cbu: '0110599520000001235579' },
    tarjeta: {
      pan: '4111 1111 1111 1111',
      titular: 'ANA AGUERO',
      codigo: '123',
      mes: '12',
      anio: '2031',
      vencimiento: '12/31',
    },
    beneficios: '4111111111111111',
    clave: 'obra2030',
    plano: ADDRESS,
    frente: ADDRESS,
    permiso: { archivo: ADDRESS, formato: expect.any(String), miniatura: ADDRESS },
    fotos: [{ fotos_0: ADDRESS }, { fotos_1: ADDRESS }],
    acepta: true,
  }
  expect(filed.input_values).toEqual(sent)

  // The address of the second photo is noted now, because the correction will move it to the first
  // place.
  const [, { fotos_1: kept }] = filed.input_values.fotos as [unknown, Record<string, string>]
  // Changes the stored response in place, so the app finds it observed when it next reads it. The
  // keys of `output_values` name the fields the remarks belong to.
  Object.assign(filed, {
    status: 'observed',
    status_label: 'Con observaciones',
    output_values: { inicio: 'Ese día es feriado.', fotos: 'La primera está movida.' },
  })
  await press(page, 'Entendido')
  await openProcedures(page)
  await press(page, 'Trámites en curso')
  await page
    .getByTestId(/onGoingObservedProcedure/)
    .first()
    .click()
  await expect(page.getByText('La primera está movida.')).toBeVisible()
  // Stored as 2030-03-01, but shown with the day first.
  await expect(page.getByRole('textbox', { name: 'Inicio de la obra' })).toHaveValue('01/03/2030')
  await fill(page, 'Inicio de la obra', '05032030')
  // With the first photo gone, the second moves from `fotos_1` to `fotos_0`, and the new one takes
  // `fotos_1`.
  await press(page, 'Eliminar Archivo 1')
  await attach(page, 'c.png', 'Archivos')
  await press(page, 'Enviar')
  await expect(page.getByText('Recibimos tu corrección.')).toBeVisible()
  // The same response holds the correction, and what wasn't observed is unchanged.
  expect(filed.input_values).toEqual({
    ...sent,
    inicio: '2030-03-05',
    fotos: [{ fotos_0: kept }, { fotos_1: ADDRESS }],
  })

  await press(page, 'Entendido')
  await page
    .getByTestId(/viewDetails/)
    .first()
    .click()
  await expect(page.getByText('05/03/2030')).toBeVisible()
  await expect(page.getByText('07/31')).toBeVisible()
  await press(page, 'Siguiente')
  await expect(page.getByText('Medidor, Caja')).toBeVisible()
  // What was written about the shop must not come back when the form is read.
  await expect(page.getByText('Panadería')).toBeHidden()
  await press(page, 'Siguiente')
  // Both cards end in 1111 and are masked to that, hence two. The password typed for the site
  // isn't shown.
  await expect(page.getByText('•••• 1111')).toHaveCount(2)
  await expect(page.getByText('obra2030')).toBeHidden()
  await press(page, 'Siguiente')
  await expect(page.getByRole('button', { name: 'Archivo 2' })).toBeVisible()
  // On the last page, where the form was sent before, there is now nothing to send: it is for
  // reading.
  await expect(page.getByRole('button', { name: 'Enviar' })).toBeHidden()
})
