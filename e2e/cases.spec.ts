/*
 * Files claims and procedures through forms of several steps, then compares the answers stored by
 * the backend with those given on screen. Each test switches its features on before signing in,
 * and reads the stored response after the confirmation has shown. The number the backend gave a
 * case is then looked for on the screens that follow it up.
 */
import { formsPart } from '../backend/forms'
import { QUINTA } from '../backend/sampleAccounts'
import { changeConfiguration } from './configuration'
import { expect, PHOTO, signIn, test } from './support'

const CASES = { 'cases:{enabled:!1': 'cases:{enabled:!0' }
/**
 * Holds both switches, since the procedures are filed as cases.
 */
const PROCEDURES = { ...CASES, 'myProcedures:{enabled:!1}': 'myProcedures:{enabled:!0}' }

test('a claim that is a case keeps its answers when it is refused, and is followed afterwards', async ({
  page,
  backend,
}) => {
  await changeConfiguration(page, CASES)
  const next = () => page.getByRole('button', { name: 'Siguiente' }).click()
  const finish = () => page.getByRole('button', { name: 'Finalizar' }).click()

  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await page.getByRole('button', { name: 'Generar solicitud' }).click()
  await page.getByRole('radio', { name: 'Problemas con el suministro' }).click()
  await next()
  await page.getByRole('radio', { name: 'Estoy sin luz' }).click()
  await next()
  await page.getByLabel('¿Qué sucede?').first().click()
  await page.getByText('No tengo luz').click()
  await page.getByRole('radio', { name: 'No lo sé' }).click()
  await page.getByRole('button', { name: 'Subir archivo' }).click()
  // Left without an await here: the chooser opens on the click below, so awaiting it now would
  // never get there. The wait must still begin first.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Fotos' }).click()
  await (await chooser).setFiles({ name: 'cable.png', mimeType: 'image/png', buffer: PHOTO })
  await expect(page.getByText('cable.png')).toBeVisible()
  // Matches the sending of the case and not the photo's upload, which is done by now. It fails
  // once, so the second attempt goes through.
  backend.state.faults.push({ match: 'POST /api/v1/cases', status: 500, times: 1 })
  await finish()
  await expect(page.getByText(/No pudimos confirmar el envío/)).toBeVisible()
  // Nothing is filled in again, so the answers stored below prove that the form kept them through
  // the failure.
  await finish()
  await expect(page.getByText('Recibimos tu solicitud')).toBeVisible()
  const [{ external_id: number, input_values: sent }] = backend.state.get(formsPart).responses
  // Options are stored by code and not by label: "No lo sé" becomes no_se. The photo is stored as
  // the address of the uploaded file.
  expect(sent).toEqual({
    ALTA_RECLAMO_PROBLEMA: 'sin_luz',
    vecinos: 'no_se',
    fotos: [{ fotos_0: expect.stringContaining('/peers/files/') }],
  })

  // The same button on the confirmation leads to the case, which shows the number that the backend
  // gave it.
  await finish()
  await expect(page.getByText(`#${number}`)).toBeVisible()
  await page.getByRole('button', { name: 'Volver' }).click()
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await expect(page.getByText(`Número de reclamo: ${number}`)).toBeVisible()
})

test('a case moves on with each step', async ({ page, backend }) => {
  await changeConfiguration(page, PROCEDURES)
  const next = () => page.getByRole('button', { name: 'Siguiente' }).click()

  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Nuevo trámite' }).click()
  await page.getByRole('radio', { name: 'Titularidad y datos' }).click()
  await next()
  await page.getByRole('radio', { name: 'Cambio de titularidad' }).click()
  await next()
  await page.getByRole('textbox', { name: 'Nombre y apellido' }).fill('Ana Paz')
  await page.getByRole('textbox', { name: 'DNI' }).fill('30111222')
  // Ends the first page of questions; the email and the consent are on the second.
  await next()
  await page.getByRole('textbox', { name: 'Email' }).fill('ana@example.com')
  await page.getByRole('checkbox').click()
  await next()
  await expect(page.getByText('Recibimos tu solicitud')).toBeVisible()
  const { responses } = backend.state.get(formsPart)
  // Answers of both pages have to be there together: the later step must add to the earlier one
  // and not replace it.
  expect(responses[0].input_values).toEqual({
    nombre: 'Ana Paz',
    documento: '30111222',
    email: 'ana@example.com',
    acepta: true,
  })
  await page.getByRole('button', { name: 'Finalizar' }).click()
  await expect(page.getByText(`#${responses[0].external_id}`)).toBeVisible()
})

test('a tenant whose cases begin with the account files them for any of them', async ({ page, backend }) => {
  // The other versions of the form put the choice of an account ahead of the categories.
  await changeConfiguration(page, {
    ...PROCEDURES,
    "newForm:{version:(0,r(d[0]).setting)('V1')},version:(0,r(d[0]).setting)('V0')":
      "newForm:{version:'V2'},version:'V1'",
  })
  const next = () => page.getByRole('button', { name: 'Siguiente' }).click()

  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  // Makes the first load of the categories fail, so the list has to be asked for again before a
  // procedure can be started.
  backend.state.faults.push({ match: 'GET /api/v1/case_categories', status: 500, times: 1 })
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Actualizar' }).click()
  await page.getByRole('button', { name: 'Nuevo trámite' }).click()
  await page.getByRole('radio', { name: /asociado a una dirección/ }).click()
  await next()
  // Part of the address in lower case is enough to find "Los Aromos 2250".
  await page.getByPlaceholder('Buscá por cuenta').fill('aromos')
  await page.getByRole('radio', { name: /Los Aromos 2250/ }).click()
  await next()
  await page.getByRole('radio', { name: 'Titularidad y datos' }).click()
  // Category and procedure share a step in this version, so there is no click on next between
  // them.
  await page.getByRole('radio', { name: 'Baja del servicio' }).click()
  await next()
  // Typed as bare digits, for 1 January 2030.
  await page.getByRole('textbox', { name: '¿Desde qué día?' }).fill('01012030')
  await page.getByRole('textbox', { name: 'Motivo' }).fill('Me mudo')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('¡Trámite creado!')).toBeVisible()
  const { responses } = backend.state.get(formsPart)
  // The case has to be filed for the account picked in the search. Just these two fields are
  // compared, so others may be present.
  expect(responses[0]).toMatchObject({ account_id: QUINTA, form_name: 'Baja del servicio' })
})
