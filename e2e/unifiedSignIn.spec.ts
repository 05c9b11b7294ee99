/** The unified flow of signing in and up, which other tenants have in place of the classic screens. */
import type { Page } from '@playwright/test'

import { usersPart } from '../backend/users'
import { changeConfiguration } from './configuration'
import { answerProvider, CUSTOMER, expect, test } from './support'

/**
 * Names match in full here, as by default Playwright takes 'Email' to fit 'Validar email' as well.
 * `last()` takes the latest match in the page, because a click on a locator that fits several
 * elements fails.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true }).last()
const news = (page: Page) => page.getByRole('button', { name: 'Entendido' })
const welcome = (page: Page) => page.getByText('¡Te damos la bienvenida!')

// The configuration is changed before the page is opened, so that the app starts with it. Each
// pair reads as a text to find and the text to put in its place.
test.beforeEach(async ({ page }) => {
  await changeConfiguration(page, {
    "signUp:{requestGender:!0},version:'V0'": "signUp:{requestGender:!0},version:'V1'",
  })
  await page.goto('/')
})

/**
 * Needs the form with both fields on the screen, so the tests press 'Email' on the welcome screen
 * first. It doesn't wait for an outcome: the caller asserts one, which lets the same helper serve
 * for a refused password.
 */
const signIn = async (page: Page, email = CUSTOMER.email, password = CUSTOMER.password) => {
  await field(page, 'Email').fill(email)
  await field(page, 'Contraseña').fill(password)
  await press(page, 'Comenzar')
}

/**
 * The boxes are listed with `all()`, which doesn't wait for elements to appear; the fills before
 * it do wait, so the form is there by then. A click toggles, so the boxes have to start unticked.
 */
const fillPersonalData = async (page: Page, document: string) => {
  await field(page, 'N° Documento').fill(document)
  await field(page, 'Ingresa tu teléfono, código de área').fill('11')
  await field(page, 'Ingresa tu teléfono, número').fill('45678901')
  // The texts are links.
  for (const box of await page.getByRole('checkbox').all()) await box.click({ position: { x: 10, y: 10 } })
  await press(page, 'Continuar')
}

/**
 * Goes through three screens, each closed with 'Continuar'. With the default company the sign-ups
 * here get through; 'Librería Plaza' is the answer that leads to a refusal.
 */
const answerQuestions = async (page: Page, company = 'Panadería El Sol') => {
  await page.getByRole('radio', { name: 'Av. Rivadavia' }).click()
  await press(page, 'Continuar')
  await page.getByRole('radio', { name: company }).click()
  await press(page, 'Continuar')
  await field(page, '¿Cuál es tu fecha de nacimiento?').fill('01011990')
  await press(page, 'Continuar')
}

test('a customer signs in, and comes back with the password alone', async ({ page }) => {
  await press(page, 'Email')
  await signIn(page, CUSTOMER.email, 'otra')
  await expect(page.getByText('El email o la contraseña son incorrectos')).toBeVisible()
  // A refusal leaves the email in its field, and the form can be sent again from where it stands.
  await expect(field(page, 'Email')).toHaveValue(CUSTOMER.email)
  await signIn(page)
  await news(page).click()

  // The session outlives a reload: the news greets the customer again without a new sign-in, and
  // has to be closed before the tabs can be used.
  await page.reload()
  await news(page).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByText('Cerrar sesión').click()
  await expect(welcome(page)).toBeVisible()
  // After signing out, the last session is offered on the welcome screen. The email isn't typed
  // this time, just the password.
  await page.getByText('Ingresá con tu última sesión').click()
  await field(page, 'Contraseña').fill(CUSTOMER.password)
  await press(page, 'Comenzar')
  await expect(page.getByText('Estado de cuenta')).toBeVisible()
})

test('a new customer signs up, and may correct what the questions refused', async ({ page, backend }) => {
  await press(page, 'Registrarse')
  await expect(page.getByText('Antes de comenzar te mostramos un breve resumen')).toBeVisible()
  await press(page, 'Comenzar')
  await field(page, 'Email').fill('Ana.Suarez@example.com')
  await field(page, 'Contraseña').fill('Clave1234')
  await press(page, 'Continuar')

  await fillPersonalData(page, '30111222')
  await answerQuestions(page, 'Librería Plaza')
  await expect(page.getByText('Las respuestas no coinciden con tus datos')).toBeVisible()
  // The refusal leads back to the personal data with the document still in place. Just the
  // document is typed again, so 'Continuar' works here because the phone and the ticked boxes were
  // kept too.
  await expect(field(page, 'N° Documento')).toHaveValue('30111222')
  await field(page, 'N° Documento').fill('30111333')
  await press(page, 'Continuar')
  // The second round of questions must start without the answers of the first.
  await expect(page.getByRole('radio', { name: 'Av. Rivadavia' })).not.toBeChecked()
  await answerQuestions(page)

  await expect(page.getByText('ana.suarez@example.com')).toBeVisible()
  await field(page, 'Código de verificación').fill('123456')
  await press(page, 'Verificar mail')
  await expect(news(page)).toBeVisible()
  // Read after the news is visible, because a plain read of the backend's state isn't retried as
  // the assertions on the page are.
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'ana.suarez@example.com')
  expect(user).toMatchObject({ confirmed: true, document_number: '30111333', password: 'Clave1234' })
})

test('a sign-up that was left begins anew', async ({ page }) => {
  await press(page, 'Registrarse')
  await press(page, 'Comenzar')
  await field(page, 'Email').fill('ana.suarez@example.com')
  await field(page, 'Contraseña').fill('Clave1234')
  await press(page, 'Continuar')
  await field(page, 'N° Documento').fill('30111222')
  // Going back asks for confirmation first: 'Cancelar' stays on the form with what was typed,
  // 'Volver al Inicio' leaves it.
  await press(page, 'Volver')
  await press(page, 'Cancelar')
  await expect(field(page, 'N° Documento')).toHaveValue('30111222')
  await press(page, 'Volver')
  await press(page, 'Volver al Inicio')
  await expect(welcome(page)).toBeVisible()

  await press(page, 'Registrarse')
  await press(page, 'Comenzar')
  // Leaving drops the draft, so the email typed before is gone although the page was not reloaded.
  await expect(field(page, 'Email')).toHaveValue('')
})

test('an account elsewhere signs up without a password or a code', async ({ page, backend }) => {
  await press(page, 'Registrarse')
  await press(page, 'Comenzar')
  await answerProvider(page, 'Google', 'Continuar con una cuenta nueva')
  // A document that doesn't identify anybody by itself.
  await fillPersonalData(page, '99999999')
  await expect(page.getByText('Necesitamos tu CUIL')).toBeVisible()
  // Once the CUIL is asked for, the document is locked, since the two have to agree.
  await expect(field(page, 'N° Documento')).not.toBeEditable()
  // A CUIL is a prefix, the document and a check digit: 23-99999999-9. Weighted by
  // 5,4,3,2,7,6,5,4,3,2 the digits add up to 310, which leaves 2 when divided by 11, and 11 - 2 =
  // 9. Another last digit would not fit.
  await page.getByRole('textbox', { name: /CUIL/ }).first().fill('23')
  await page.getByRole('textbox', { name: /CUIL/ }).last().fill('9')
  await press(page, 'Continuar')
  await answerQuestions(page)
  await expect(news(page)).toBeVisible()
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'nueva.google@example.com')
  // The user counts as confirmed although no code was typed in this test.
  expect(user).toMatchObject({ confirmed: true })
})

test('what is missing of an account is asked for at the next sign-in', async ({ page, backend }) => {
  await press(page, 'Email')
  await signIn(page, 'sinconfirmar@example.com')
  await field(page, 'Código de verificación').fill('123456')
  await press(page, 'Verificar mail')
  await expect(news(page)).toBeVisible()

  // Signs out without the menu. The storage is cleared before the reload, because a reload by
  // itself keeps the customer signed in.
  await page.evaluate(() => sessionStorage.clear())
  await page.reload()
  await press(page, 'Email')
  await signIn(page, 'sindatos@example.com')
  await fillPersonalData(page, '32333444')
  await answerQuestions(page)
  await expect(news(page)).toBeVisible()

  await page.evaluate(() => sessionStorage.clear())
  await page.reload()
  await press(page, 'Email')
  await signIn(page, 'sintelefono@example.com')
  await press(page, 'modificar tu teléfono.')
  await field(page, 'Ingresa tu teléfono, código de área').fill('11')
  await field(page, 'Ingresa tu teléfono, número').fill('50001234')
  // A refusal stands in the dialog, with what was typed.
  backend.state.faults.push({ match: 'PUT /api/v1/user_phones', status: 503, times: 1 })
  // The fault holds for one request (`times: 1`), so this press gets the 503 and the same press
  // below goes through, with nothing typed again in between.
  await press(page, 'Modificar y reenviar')
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  await press(page, 'Modificar y reenviar')
  await expect(page.getByText(/Ingresá el código que te enviamos a.*50001234/)).toBeVisible()
  await field(page, 'Código de verificación').fill('123456')
  await press(page, 'Verificar y finalizar')
  await expect(news(page)).toBeVisible()
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'sintelefono@example.com')
  // Area code and number are stored joined by a hyphen. Matching against an array also fixes its
  // length, so the corrected phone must not stand beside an older one.
  expect(user?.phones).toMatchObject([{ number: '11-50001234', verified: true }])
})

test('a forgotten user is found by the document, and a forgotten password replaced', async ({
  page,
  backend,
}) => {
  await press(page, 'Email')
  await press(page, 'verificar si estás registrado.')
  await field(page, 'N° Documento').fill('28456123')
  await press(page, 'Continuar')
  // The address is shown masked, as a hint; the customer still has to type it whole to have it
  // validated.
  await expect(page.getByText('lu***@example.com')).toBeVisible()
  await field(page, 'Email').fill(CUSTOMER.email)
  await press(page, 'Validar email')
  await expect(page.getByText('¡El email es válido!')).toBeVisible()
  await press(page, 'Iniciar sesión')
  // The validated email is carried over to the sign-in form. The password isn't, hence the
  // required-field message after 'Comenzar'.
  await expect(field(page, 'Email')).toHaveValue(CUSTOMER.email)
  await press(page, 'Comenzar')
  await expect(page.getByText('Campo obligatorio')).toBeVisible()

  await press(page, '¿Olvidaste tu contraseña?')
  await field(page, 'Email').fill(CUSTOMER.email)
  await press(page, 'Enviar solicitud')
  await expect(page.getByText('Te enviamos un email con los pasos')).toBeVisible()
  const [link] = backend.state.get(usersPart).sentLinks
  // The link is taken from the backend's state, and just its fragment is assigned. That moves the
  // running app to the new screen without loading the page anew, whatever host the link names.
  await page.evaluate((hash) => window.location.assign(hash), new URL(link ?? '').hash)
  await field(page, 'Nueva contraseña').fill('Nueva1234')
  await field(page, 'Confirmar contraseña').fill('Nueva1234')
  await press(page, 'Cambiar mi contraseña')
  await expect(page.getByText('Tu contraseña se cambió.')).toBeVisible()
  await press(page, 'Email')
  await signIn(page, CUSTOMER.email, 'Nueva1234')
  await expect(news(page)).toBeVisible()
})

test('where there is no choice, the distributor’s own kind of document is asked for', async ({ page }) => {
  await changeConfiguration(page, {
    "signUp:{requestGender:!0},version:'V0'": "signUp:{requestGender:!0},version:'V1'",
    "defaultDocType:'dni'": "defaultDocType:'rut'",
  })
  // `beforeEach` has already opened the page, so it is opened again to start the app with the
  // other kind of document.
  await page.goto('/')
  await press(page, 'Email')
  await press(page, 'verificar si estás registrado.')
  // Typed key by key, as a person would, so that the field can format along the way: the dots go,
  // the 'k' becomes a capital and a hyphen is set before it.
  await field(page, 'N° Documento').pressSequentially('12.345.678k')
  await expect(field(page, 'N° Documento')).toHaveValue('12345678-K')
})
