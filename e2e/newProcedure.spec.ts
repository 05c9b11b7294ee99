/*
 * Files a form through the app's screens and checks what the backend recorded. The configuration
 * and the backend's list of forms are prepared before signing in, so that the app starts with
 * both. On the way the test presses on without a choice and filters the accounts until none is
 * left. The account picked is another than the one the customer is signed in to, and the recorded
 * response must carry its id.
 */
import { formsPart } from '../backend/forms'
import { QUINTA } from '../backend/sampleAccounts'
import { changeConfiguration } from './configuration'
import { expect, signIn, test } from './support'

test('a customer files a procedure for another account than the current one', async ({ page, backend }) => {
  await changeConfiguration(page, {
    "newForm:{version:'V1'},startedAtDate": "newForm:{version:'V2'},startedAtDate",
    'myProcedures:{enabled:!1}': 'myProcedures:{enabled:!0}',
  })
  // `responses` is a reference to the backend's own array, so the procedure filed later can be
  // read from it at the end without fetching the part again.
  const { forms, responses } = backend.state.get(formsPart)
  const ofUser = forms.find(({ code }) => code === 'nuevo_suministro')
  if (ofUser) ofUser.form_category_id = 21
  const next = () => page.getByRole('button', { name: 'Siguiente' }).click()

  await signIn(page)
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByRole('button', { name: 'Mis trámites' }).click()
  await page.getByRole('button', { name: 'Nuevo trámite' }).click()
  await expect(page.getByRole('radio', { name: 'Solicitud de nuevo suministro' })).toBeVisible()
  // Nothing is chosen yet, so the step has to stay and say so.
  await next()
  await expect(page.getByText('Seleccione una opción para continuar')).toBeVisible()
  await page.getByRole('radio', { name: /asociado a una dirección/ }).click()
  await next()
  // Search text and locality narrow the list together: no account matches both 'mitre' and
  // Ranelagh. Once the text is cleared the locality alone remains, and Los Aromos 2250 shows up.
  await page.getByPlaceholder('Buscá por cuenta').fill('mitre')
  await page.getByRole('button', { name: 'Filtrar cuentas' }).click()
  await page.getByRole('combobox', { name: 'Localidades' }).click()
  await page.getByText('Ranelagh', { exact: true }).last().click()
  await page.getByRole('button', { name: 'Hecho' }).click()
  await page.getByRole('button', { name: 'Aplicar' }).click()
  await expect(page.getByText('No se encontraron cuentas.')).toBeVisible()
  await page.getByPlaceholder('Buscá por cuenta').fill('')
  await page.getByRole('radio', { name: /Los Aromos 2250/ }).click()
  await next()
  await page.getByRole('radio', { name: 'Titularidad y datos' }).click()
  await page.getByRole('radio', { name: /Baja del servicio/ }).click()
  await next()
  await page.getByRole('textbox', { name: '¿Desde qué día?' }).fill('01012030')
  await page.getByRole('textbox', { name: 'Motivo' }).fill('Me mudo')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('¡Trámite creado!')).toBeVisible()
  expect(responses[0]).toMatchObject({ account_id: QUINTA, form_name: 'Baja del servicio' })
})
