/*
 * Drives the ways into the app and out of it: signing in by password, provider or biometry,
 * signing up, recovering a password or an e-mail, and signing out. The helpers act on whichever
 * screen is open, so their order matters: openSignIn comes before signIn, and fillPersonalData
 * before answerQuestions. Tests that need more than the screen reach into the backend's state, to
 * read users and links, to end sessions or to make requests fail or lag. The button that dismisses
 * the news is the usual sign that somebody got in.
 */
import type { Page } from '@playwright/test'

import { usersPart } from '../backend/users'
import { changeConfiguration } from './configuration'
import { answerProvider, CUSTOMER, expect, test } from './support'

/**
 * The same name can occur more than once in the page, and Playwright refuses to click an ambiguous
 * locator, so this one and the fields below take the last match in document order.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()
const email = (page: Page) => page.getByRole('textbox', { name: 'Email' }).last()
const password = (page: Page, name = 'Contraseña') => page.getByRole('textbox', { name, exact: true }).last()
const news = (page: Page) => page.getByRole('button', { name: 'Entendido' })
const welcome = (page: Page) => page.getByText('Te damos la bienvenida a')

const openSignIn = async (page: Page) => {
  await page.goto('/')
  await press(page, 'Iniciar sesión')
}

/**
 * Expects the form to be open already, unlike the helper of the same name that other specs import.
 * Tests spread CUSTOMER and replace one field, so the other accounts are entered with the same
 * password.
 */
const signIn = async (page: Page, user: { email: string; password: string } = CUSTOMER) => {
  await email(page).fill(user.email)
  await password(page).fill(user.password)
  await press(page, 'Iniciar sesión')
}

/**
 * Serves sign-ups and unfinished profiles alike. The document is a parameter because tests look
 * for it later, while telephone and gender are the same for all; the gender Masculino is stored as
 * male.
 */
const fillPersonalData = async (page: Page, document: string) => {
  await page.getByRole('textbox', { name: 'Número de documento' }).fill(document)
  await page.getByRole('textbox', { name: 'Teléfono, código de área' }).fill('11')
  await page.getByRole('textbox', { name: 'Teléfono, número' }).fill('45678901')
  // Its text is a link to the terms.
  await page.getByRole('checkbox').click({ position: { x: 10, y: 10 } })
  await page.getByLabel('Género').click()
  // A press while the sheet still slides in can miss the option.
  const chosen = page.getByRole('combobox', { name: 'Género, Masculino' })
  // Each round looks first whether the choice has been taken, so that a slow success isn't
  // followed by another press. The timeouts of one second make a missed press fail early enough
  // for another round.
  await expect(async () => {
    if (!(await chosen.isVisible())) await page.getByText('Masculino').last().click({ timeout: 1000 })
    await expect(chosen).toBeVisible({ timeout: 1000 })
  }).toPass()
  await press(page, 'Continuar')
}

/**
 * Follows the personal data. The date is typed as bare digits: 01011990 is 1 January 1990.
 */
const answerQuestions = async (page: Page) => {
  await page.getByRole('radio', { name: 'Av. Rivadavia' }).click()
  await page.getByRole('radio', { name: 'Panadería El Sol' }).click()
  await page.getByRole('textbox', { name: '¿Cuál es tu fecha de nacimiento?' }).fill('01011990')
  await press(page, 'Continuar')
}

test('a customer signs in, and is still signed in after a restart', async ({ page }) => {
  await openSignIn(page)
  await signIn(page, { ...CUSTOMER, password: 'otra' })
  await expect(page.getByText('El email o la contraseña son incorrectos')).toBeVisible()
  // A refused password must not cost the customer the address already typed.
  await expect(email(page)).toHaveValue(CUSTOMER.email)

  await signIn(page)
  await expect(news(page)).toBeVisible()
  // The news wasn't dismissed, so it shows up again after the reload, provided that the session
  // was kept.
  await page.reload()
  await expect(news(page)).toBeVisible()
})

test('an e-mail that was never confirmed is confirmed by its code', async ({ page }) => {
  await openSignIn(page)
  await signIn(page, { ...CUSTOMER, email: 'sinconfirmar@example.com' })
  const code = page.getByRole('textbox', { name: 'Código de verificación' })
  // The wrong code goes first: after it the same field must still accept the right one.
  await code.fill('9999')
  await press(page, 'Confirmar')
  await expect(page.getByText('El código ingresado no es correcto.')).toBeVisible()
  await code.fill('1234')
  await press(page, 'Confirmar')
  await expect(news(page)).toBeVisible()
})

test('a telephone that was never confirmed is confirmed by its code', async ({ page }) => {
  await openSignIn(page)
  await signIn(page, { ...CUSTOMER, email: 'sintelefono@example.com' })
  await page.getByRole('textbox', { name: 'Código de verificación' }).fill('123456')
  // The telephone's code has six digits and a button of its own, where the e-mail's code has four
  // and Confirmar.
  await press(page, 'Verificar y finalizar')
  await expect(news(page)).toBeVisible()
})

test('a new customer signs up step by step', async ({ page, backend }) => {
  await page.goto('/')
  await press(page, 'Registrarse')
  await email(page).fill('Ana.Suarez@example.com')
  await password(page).fill('Clave1234')
  await press(page, 'Registrarme')

  await fillPersonalData(page, '30111222')
  await answerQuestions(page)
  await page.getByRole('textbox', { name: 'Código de verificación' }).fill('1234')
  await press(page, 'Confirmar')
  await expect(news(page)).toBeVisible()
  // Typed as Ana.Suarez and looked up as ana.suarez: unless the address is stored in lower case,
  // no user is found and the next check fails.
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'ana.suarez@example.com')
  expect(user).toMatchObject({ confirmed: true, document_number: '30111222', gender: 'male' })
})

test('a forgotten password is replaced through the link of the e-mail', async ({ page, backend }) => {
  await openSignIn(page)
  await press(page, '¿Olvidaste tu contraseña?')
  await email(page).fill(CUSTOMER.email)
  await press(page, 'Enviar solicitud')
  await expect(page.getByText('Te enviamos un email con los pasos')).toBeVisible()

  // No mail is delivered; the backend keeps the links it would have sent.
  const [link] = backend.state.get(usersPart).sentLinks
  // Assigning just the hash moves the open app to the link's screen without loading the address
  // that the link names.
  await page.evaluate((hash) => window.location.assign(hash), new URL(link ?? '').hash)
  await password(page, 'Nueva contraseña').fill('Nueva1234')
  await password(page, 'Confirmar contraseña').fill('Nueva1234')
  await press(page, 'Cambiar mi contraseña')
  await expect(page.getByText('Tu contraseña se cambió.')).toBeVisible()

  // Starts the app anew, so that the new password is tried from the welcome screen.
  await page.reload()
  await press(page, 'Iniciar sesión')
  await signIn(page, { ...CUSTOMER, password: 'Nueva1234' })
  await expect(news(page)).toBeVisible()
})

test('a document tells with which e-mail its customer is registered', async ({ page }) => {
  await openSignIn(page)
  await press(page, 'Verificar si estoy registrado')
  // As it is printed on the document, and faster than the form follows.
  await page.getByRole('textbox', { name: 'N° Documento' }).pressSequentially('28.456.123', { delay: 40 })
  await press(page, 'Continuar')
  // The address is shown in part, which is why the customer has to type it in full to have it
  // validated.
  await expect(page.getByText('lu***@example.com')).toBeVisible()
  await email(page).fill(CUSTOMER.email)
  await press(page, 'Validar email')
  await expect(page.getByText('¡El email es válido!')).toBeVisible()
  await press(page, 'Iniciar sesión')
  // The validated address is carried over to the sign-in form.
  await expect(email(page)).toHaveValue(CUSTOMER.email)
  await page
    .getByRole('button', { name: /volver|back/i })
    .last()
    .click()
  // Going back from the sign-in form must reach the welcome, not the finished check of the
  // document.
  await expect(welcome(page)).toBeVisible()
})

for (const provider of ['Google', 'Apple', 'Outlook', 'Facebook']) {
  test(`an account of ${provider} signs in, fails, or is left without a word`, async ({ page }) => {
    // The distributor doesn't offer this one.
    if (provider === 'Facebook')
      await changeConfiguration(page, { 'facebook:{enabled:!1': 'facebook:{enabled:!0' })
    // The configuration has to be changed before this, since opening the page loads the app.
    await openSignIn(page)
    const choose = (answer: string) => answerProvider(page, provider, answer)
    // The answers that fail come first, because each leaves the form open for the next one; the
    // one that succeeds leaves it. Cancelling is the customer's own choice and must show no alert.
    await choose('Cancelar')
    await expect(email(page)).toBeVisible()
    await expect(page.getByRole('alert')).toBeHidden()
    await choose('Fallar')
    await expect(page.getByText(`Error al intentar iniciar sesión con ${provider}`)).toBeVisible()
    await choose('Continuar con una cuenta rechazada')
    await expect(page.getByText('No pudimos validar tu cuenta')).toBeVisible()
    await choose('Continuar como Lucía Ferreyra')
    await expect(news(page)).toBeVisible()
  })
}

test('an account elsewhere that is new signs up without a code', async ({ page, backend }) => {
  await page.goto('/')
  await press(page, 'Registrarse')
  await answerProvider(page, 'Google', 'Continuar con una cuenta nueva')
  await expect(page.getByText('Validá tu identidad para continuar')).toBeVisible()
  await fillPersonalData(page, '30111222')
  await answerQuestions(page)
  await expect(news(page)).toBeVisible()
  // Confirmed although no code was asked for: the questions led straight to the news.
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'nueva.google@example.com')
  expect(user).toMatchObject({ confirmed: true, provider: 'google' })
})

test('a profile that was never completed is completed first', async ({ page }) => {
  await openSignIn(page)
  await signIn(page, { ...CUSTOMER, email: 'sindatos@example.com' })
  // The password is accepted, but the missing data and the questions stand between it and the
  // news.
  await fillPersonalData(page, '32333444')
  await answerQuestions(page)
  await expect(news(page)).toBeVisible()
})

test('signing out leaves nothing of the customer but whom to greet', async ({ page }) => {
  await openSignIn(page)
  await signIn(page)
  await news(page).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await expect(page.getByText('Hola, Lucía')).toBeVisible()
  await page.getByText('Cerrar sesión').click()
  await expect(welcome(page)).toBeVisible()
  // Checks the whole body, so text that is left in a screen behind the welcome counts as well.
  await expect(page.locator('body')).not.toContainText(/Lucía|Ferreyra|Estado de cuenta/)
  // Looks at the session storage alone: the local one may keep the address that the next sign-in
  // offers.
  const secrets = await page.evaluate(() => JSON.stringify({ ...sessionStorage }))
  expect(secrets).not.toMatch(/local-|currentAccount/)
  // There may be no page to go back to, and that is no failure here. What matters is that neither
  // the history nor a fresh start brings the session back.
  await page.goBack().catch(() => undefined)
  await page.goto('/')
  await expect(welcome(page)).toBeVisible()

  await press(page, 'Iniciar sesión')
  // The device still knows the address, so the password is all that has to be typed.
  await page.getByText('Iniciar sesión con tu email').click()
  await password(page).fill(CUSTOMER.password)
  await press(page, 'Iniciar sesión')
  await expect(page.getByText('Estado de cuenta')).toBeVisible()
})

test('the device’s biometry stands before the session, and leaving it forgets the customer', async ({
  page,
}) => {
  // Sets what the simulated face recognition will answer. It lies in the local storage and
  // outlives a reload, so it has to be set before the step that asks for it.
  const answer = (text: string) =>
    page.evaluate(
      (given) => localStorage.setItem('standIn:biometry', JSON.stringify({ type: 'Face', answer: given })),
      text,
    )
  await openSignIn(page)
  await answer('refused')
  await signIn(page)
  await news(page).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await press(page, 'Datos personales')
  const biometry = page.getByRole('switch')
  await biometry.click()
  // A refused face leaves the switch off; otherwise the lock could be turned on by somebody who
  // can't open it.
  await expect(biometry).not.toBeChecked()
  await answer('accepted')
  await biometry.click()
  await expect(biometry).toBeChecked()

  // Refused ahead of the reload, so that the start stops at the unlock screen instead of going
  // straight in.
  await answer('refused')
  await page.reload()
  const unlock = page.getByRole('button', { name: 'Ingresar con reconocimiento facial' })
  await expect(page.getByText('¡Lucía te damos la bienvenida!')).toBeVisible()
  await answer('locked')
  await unlock.click()
  await expect(page.getByText('Límite de intentos excedido')).toBeVisible()
  // Once the device reports too many attempts, another press would be of no use.
  await expect(unlock).toBeDisabled()

  // Here nothing is pressed after the reload: the app asks for the face by itself when it starts.
  await answer('accepted')
  await page.reload()
  await expect(news(page)).toBeVisible()

  await answer('refused')
  await page.reload()
  await press(page, 'Acceder con otro usuario')
  await expect(welcome(page)).toBeVisible()
  // Both storages are searched, for the customer's name as well as for session tokens. The
  // simulated biometry's own entry remains, but matches neither.
  const left = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }))
  expect(left).not.toMatch(/ferreyra|local-/i)
  await press(page, 'Iniciar sesión')
  // Unlike signing out, leaving for another user forgets the address too.
  await expect(email(page)).toHaveValue('')
})

test('a session that ended at the backend leads back to the welcome', async ({ page, backend }) => {
  await openSignIn(page)
  await signIn(page)
  await expect(news(page)).toBeVisible()
  // The browser keeps its token while the backend no longer knows it, so the reload is the first
  // to find out.
  backend.state.sessions.clear()
  await page.reload()
  await expect(welcome(page)).toBeVisible()
  await press(page, 'Iniciar sesión')
  // The session is gone, yet the address is still offered, as after signing out.
  await expect(page.getByText(CUSTOMER.email)).toBeVisible()
})

test('a sign-up that was left lends nothing to the next one', async ({ page, backend }) => {
  await page.goto('/')
  await press(page, 'Registrarse')
  await answerProvider(page, 'Google', 'Continuar con una cuenta nueva')
  await expect(page.getByText('¡Completá tus datos!')).toBeVisible()
  // A number that no later step uses, so that finding it in the next sign-up would betray a
  // leftover.
  await page.getByRole('textbox', { name: 'Número de documento' }).fill('30999888')
  // A field keeps its keys to itself.
  await page.getByText('¡Completá tus datos!').click()
  // Leaves the sign-up halfway, with the provider's account and the typed document still in the
  // form.
  await page.keyboard.press('Escape')
  await expect(welcome(page)).toBeVisible()

  // A refusal keeps what was typed.
  await press(page, 'Registrarse')
  await email(page).fill(CUSTOMER.email)
  await password(page).fill('Clave1234')
  await press(page, 'Registrarme')
  await expect(page.getByText('Ya hay un usuario registrado')).toBeVisible()
  await expect(password(page)).toHaveValue('Clave1234')
  await email(page).fill('ana.suarez@example.com')
  await press(page, 'Registrarme')
  // The first sign-up typed 30999888 here; the second has to start empty.
  await expect(page.getByRole('textbox', { name: 'Número de documento' })).toHaveValue('')
  await fillPersonalData(page, '30111222')
  await answerQuestions(page)
  await expect(page.getByRole('textbox', { name: 'Código de verificación' })).toBeVisible()
  // Had the abandoned Google account leaked in, the user would carry its provider and uid and
  // count as confirmed without a code.
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'ana.suarez@example.com')
  expect(user).toMatchObject({ confirmed: false, provider: null, uid: null })
})

const back = (page: Page) =>
  page
    .getByRole('button', { name: /volver|back/i })
    .last()
    .click()

// Each entry sends a request, leaves before the answer and ends at the sign-in form. The request
// is a part of the URL, which serves both to delay it and to recognise its response.
for (const { what, request, ask } of [
  {
    what: 'a new password',
    request: 'new_password_request',
    ask: async (page: Page) => {
      await press(page, 'Iniciar sesión')
      await press(page, '¿Olvidaste tu contraseña?')
      await email(page).fill(CUSTOMER.email)
      await press(page, 'Enviar solicitud')
      await back(page)
    },
  },
  {
    what: 'a user by the document',
    request: 'identification/recovery',
    ask: async (page: Page) => {
      await press(page, 'Iniciar sesión')
      await press(page, 'Verificar si estoy registrado')
      await page.getByRole('textbox', { name: 'N° Documento' }).pressSequentially('28.456.123')
      await press(page, 'Continuar')
      await back(page)
    },
  },
  {
    what: 'to sign up',
    request: 'users/identification',
    ask: async (page: Page) => {
      await press(page, 'Registrarse')
      await email(page).fill('ana.suarez@example.com')
      await password(page).fill('Clave1234')
      await press(page, 'Registrarme')
      await back(page)
      await press(page, 'Iniciar sesión')
    },
  },
]) {
  test(`who asked for ${what} and went on is not moved by the answer`, async ({ page, backend }) => {
    // The delay of 1500 ms gives ask the time to walk away before the answer arrives.
    backend.state.faults.push({ match: request, delay: 1500, times: 1 })
    await page.goto('/')
    // Has to start listening before ask sends the request, or the response might be missed.
    const answered = page.waitForResponse((response) => response.url().includes(request))
    await ask(page)
    await email(page).fill('otra@example.com')
    await answered
    // A screen change that the answer sets off would come after it. Checking at once could pass
    // before the app had moved.
    await page.waitForTimeout(1500)
    await expect(email(page)).toHaveValue('otra@example.com')
    await expect(page.getByRole('button', { name: 'Iniciar sesión', exact: true }).last()).toBeVisible()
  })
}

test('a wrong code by SMS is said to be wrong, and asks for no other one', async ({ page, backend }) => {
  await openSignIn(page)
  await signIn(page, { ...CUSTOMER, email: 'sintelefono@example.com' })
  await page.getByRole('textbox', { name: 'Código de verificación' }).fill('999999')
  await press(page, 'Verificar y finalizar')
  await expect(page.getByText('El código ingresado no es correcto.')).toBeVisible()
  // The one request is that of the sign-in; a second would mean that the wrong code had caused
  // another SMS.
  expect(backend.state.requests.filter((request) => request.includes('code_request'))).toHaveLength(1)
})

test('half an answer makes nobody a newcomer', async ({ page, backend }) => {
  // A success with an empty body names neither a session nor a missing profile. It must count as
  // an error, not as the start of a sign-up.
  backend.state.faults.push({ match: 'users/sessions', status: 200, body: {}, times: 1 })
  await openSignIn(page)
  await signIn(page)
  await expect(page.getByText('Ocurrió un error, intente nuevamente más tarde')).toBeVisible()
  await expect(email(page)).toHaveValue(CUSTOMER.email)
})

test('who has no telephone on record is asked for it', async ({ page, backend }) => {
  // Changes the backend's own user object, so it has to happen before the sign-in reads it.
  const user = backend.state.get(usersPart).users.find((one) => one.email === 'sintelefono@example.com')
  user!.phones = []
  await openSignIn(page)
  await signIn(page, { ...CUSTOMER, email: 'sintelefono@example.com' })
  await page.getByRole('textbox', { name: 'Teléfono, código de área' }).fill('11')
  await page.getByRole('textbox', { name: 'Teléfono, número' }).fill('45678901')
  await page.getByRole('checkbox').click({ position: { x: 10, y: 10 } })
  await press(page, 'Continuar')
  await answerQuestions(page)
  // Area code and number are joined by a hyphen where the code is asked for, which shows that the
  // new number is the one in use.
  await expect(page.getByText(/11-45678901/)).toBeVisible()
})

test('other documents are asked for by their own names and rules', async ({ page }) => {
  // A type that exists in the configuration alone. Its normalizer keeps the digits, so 12-345
  // becomes 12345.
  const own = `{value:'9',key:'military',name:'Cédula militar',normalizers:[{name:'onlyNumbers'}]}`
  await changeConfiguration(page, {
    "optionTypes:(0,r(d[0]).setting)(['dni'])": `optionTypes:['dni','passport',${own}]`,
    'canChooseDocumentType:!1}': 'canChooseDocumentType:!0}',
  })
  await openSignIn(page)
  await press(page, 'Verificar si estoy registrado')
  // The list of types reads the same, but nobody types there.
  const number = (type: string) =>
    page.getByRole('textbox', { name: type, exact: true }).and(page.locator(':not([readonly])'))
  // The list is opened once and just the press on the option is repeated, until a field of that
  // name can be typed in.
  const choose = async (type: string) => {
    await page.getByLabel('Tipo de documento').click()
    await expect(async () => {
      await page.getByText(type, { exact: true }).last().click({ timeout: 1000 })
      await expect(number(type)).toBeVisible({ timeout: 1000 })
    }).toPass()
    // Until the sheet has closed it takes what is typed.
    await expect(page.getByRole('dialog')).toBeHidden()
  }
  await choose('Pasaporte')
  await number('Pasaporte').fill('AB-12')
  await press(page, 'Continuar')
  await expect(page.getByText('El formato es inválido')).toBeVisible()
  await choose('Cédula militar')
  // The number typed for the passport must not be taken over when the type changes.
  await expect(number('Cédula militar')).toHaveValue('')
  await number('Cédula militar').fill('12-345')
  // Waiting starts before the press, because the request may leave at once. The pattern is matched
  // against the URL.
  const sent = page.waitForRequest(/identification\/recovery/)
  await press(page, 'Continuar')
  // The type travels by its key, military, and not by its value 9 or its name.
  expect((await sent).postDataJSON()).toEqual({ document_type: 'military', document_number: '12345' })
})

test('the address that a document led to is offered, whoever the device remembers', async ({ page }) => {
  await openSignIn(page)
  await signIn(page)
  await news(page).click()
  await page.getByRole('tab', { name: 'Perfil' }).click()
  await page.getByText('Cerrar sesión').click()
  await press(page, 'Iniciar sesión')
  // The device now remembers this customer, which sets up the conflict with the address found
  // below.
  await expect(page.getByText(CUSTOMER.email)).toBeVisible()

  await press(page, 'Verificar si estoy registrado')
  await page.getByRole('textbox', { name: 'N° Documento' }).fill('31222333')
  await press(page, 'Continuar')
  await email(page).fill('sintelefono@example.com')
  await press(page, 'Validar email')
  await press(page, 'Iniciar sesión')
  await expect(email(page)).toHaveValue('sintelefono@example.com')
  await password(page).fill(CUSTOMER.password)
  await press(page, 'Iniciar sesión')
  // This account still has a telephone to confirm, so the code screen proves that it was used and
  // not the remembered customer.
  await expect(page.getByRole('textbox', { name: 'Código de verificación' })).toBeVisible()
})
