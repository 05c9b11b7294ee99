/*
 * Files service claims, procedures and inquiries through the app's forms, and checks what the
 * customer reads as well as what the backend stored. Each test signs in and goes from the menus to
 * a form; the first two also read the responses kept under formsPart. The claim is followed until
 * it is cancelled, and the procedure until an observed answer has been corrected. Faults and
 * configuration changes are set up before the step that they affect.
 */
import { formsPart } from '../backend/forms'
import { changeConfiguration } from './configuration'
import { expect, PHOTO, signIn, test } from './support'

test('a customer files a claim with a photo, finds it in the list and takes it back', async ({
  page,
  backend,
}) => {
  await signIn(page)
  await page.getByRole('tab', { name: 'Serv. técn.' }).click()
  await expect(page.getByText('Sin reclamos')).toBeVisible()
  await page.getByRole('button', { name: 'Generar solicitud' }).click()
  await page.getByRole('radio', { name: 'Problemas con el suministro' }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('radio', { name: /Estoy sin luz/ }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()

  await page.getByRole('button', { name: 'Enviar' }).click()
  // The form is sent empty on purpose: each of its two required questions must get its own
  // message, and nothing may be filed yet.
  await expect(page.getByText('Campo obligatorio')).toHaveCount(2)
  // The label can match more than one element, and Playwright refuses to click when a locator is
  // ambiguous, hence first().
  await page.getByLabel('¿Qué sucede?').first().click()
  await page.getByText('Otro').click()
  // This text arrives at the backend as detalle, next to the value otro for the option chosen
  // above.
  await page.getByRole('textbox', { name: 'Contanos más' }).fill('Se corta cuando llueve')
  await page.getByRole('radio', { name: 'No lo sé' }).click()
  await page.getByRole('button', { name: 'Subir archivo' }).click()
  // The wait begins before the press and is awaited after it. Awaiting it here would block the
  // test, since the chooser opens only on the press below.
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Fotos' }).click()
  await (await chooser).setFiles({ name: 'cable.png', mimeType: 'image/png', buffer: PHOTO })
  await expect(page.getByText('cable.png')).toBeVisible()
  await page.getByRole('button', { name: 'Enviar' }).click()

  await expect(page.getByText('¡Reclamo creado!')).toBeVisible()
  const { files, responses } = backend.state.get(formsPart)
  // The number is made by the backend, so it is read from the stored response and then looked for
  // on the page, in the confirmation and again in the list.
  const [{ external_id: number, input_values: sent }] = responses
  expect(sent).toMatchObject({ ALTA_RECLAMO_PROBLEMA: 'otro', detalle: 'Se corta cuando llueve' })
  // The answer carries the address of the uploaded file and not its bytes; the file itself is
  // counted in files, where one upload must have left one entry.
  expect(sent.fotos).toEqual([{ fotos_0: expect.stringContaining('/peers/files/') }])
  expect(files.size).toBe(1)

  await page.getByRole('button', { name: 'Entendido' }).click()
  await expect(page.getByText(`Número de reclamo: ${number}`)).toBeVisible()
  await page.getByRole('button', { name: 'Reclamos en curso' }).click()
  await expect(page.getByText(`#${number}`)).toBeVisible()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await page.getByRole('button', { name: 'Aceptar' }).click()
  // The list is empty again only if the cancelled claim has left it, which is why the number was
  // looked for in it first.
  await expect(page.getByText('No hay reclamos en curso')).toBeVisible()
})

test('a procedure in two steps survives a failed attempt, and an observed one is corrected', async ({
  page,
  backend,
}) => {
  // The flag goes from off to on, so that the entry for procedures can be reached from the
  // profile.
  await changeConfiguration(page, { 'myProcedures:{enabled:!1}': 'myProcedures:{enabled:!0}' })
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Nuevo trámite' }).click()
  await page.getByRole('radio', { name: 'Titularidad y datos' }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('radio', { name: /Cambio de titularidad/ }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()

  await page.getByRole('textbox', { name: 'Nombre y apellido' }).fill('Ana Paz')
  await page.getByRole('textbox', { name: 'DNI' }).fill('30111222')
  // The first step ends here. Its two answers must be kept while the second step is filled in and
  // through the failed attempt.
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('textbox', { name: 'Email' }).fill('ana@example.com')
  await page.getByRole('checkbox').click()
  // With times at 1 only the first sending fails; the second press on Enviar meets a backend that
  // works again.
  backend.state.faults.push({ match: 'POST /api/v1/form_responses', status: 500, times: 1 })
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('No sabemos si llegó')).toBeVisible()
  // Closing the message must lead back to the filled form, since the next line sends it again
  // without typing anything.
  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('¡Trámite creado!')).toBeVisible()
  const { responses } = backend.state.get(formsPart)
  // The answers of both steps arrive together, and toEqual also fails on a field too many. The
  // ticked box arrives as true, the document as text.
  expect(responses[0].input_values).toEqual({
    nombre: 'Ana Paz',
    documento: '30111222',
    email: 'ana@example.com',
    acepta: true,
  })

  await page.getByRole('button', { name: 'Entendido' }).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Trámites en curso' }).click()
  await page.getByRole('button', { name: 'Detalle' }).click()
  // The observation is shown with the form, so the customer reads what was wrong before correcting
  // the document number.
  await expect(page.getByText('El número no coincide con el documento que enviaste.')).toBeVisible()
  await page.getByRole('textbox', { name: 'DNI' }).fill('28456123')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Recibimos tu corrección.')).toBeVisible()
})

test('an inquiry is answered at once', async ({ page }) => {
  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Consultas' }).click()
  await page.getByRole('button', { name: 'Realizar consulta' }).click()
  await page.getByRole('radio', { name: 'Próximo corte' }).click()
  await page.getByRole('button', { name: 'Siguiente' }).click()
  await page.getByRole('textbox', { name: '¿Para qué día?' }).fill('01012027')
  await page.getByRole('button', { name: 'Enviar' }).click()
  // The answer comes on the page right after sending, with no number to follow up as a claim has.
  await expect(page.getByText(/No hay cortes programados en tu zona/)).toBeVisible()
})
