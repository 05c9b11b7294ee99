/** Users and sessions: signing in, signing up, forgotten passwords and users, phones. */
import { ApiError, type BackendState, definePart, raw, type Routes } from './core'
import { signInPage } from './signInPage'

/**
 * A requested change waits in pending, so that number keeps its old value until the new one is
 * confirmed with a code.
 */
type Phone = { id: number; number: string; prefix: string; verified: boolean; pending?: string }

/**
 * The password sits in the record as plain text and is compared directly, so a route that answers
 * with a user has to pass the record through shown or pick single fields.
 */
export type BackendUser = {
  id: number
  external_id: string
  person_external_id: string
  email: string
  password: string
  username: string | null
  first_name: string
  last_name: string
  gender: string
  document_type: string
  document_number: string
  provider: string | null
  uid: string | null
  confirmed: boolean
  phone_verified: boolean
  updated_profile: { status: boolean; attributes: Record<string, boolean> }
  phones: Phone[]
  additional_information: { phones: { number: string }[] }
  new_notifications: number
  premium: boolean
  preferences: Record<string, unknown>
  custom_attributes: Record<string, unknown>
}

/** Right everywhere a code is asked for; the log shows it where a real backend would send it. */
const CODE = '123456'
/** The classic sign-up has room for four digits only. */
const SHORT_CODE = '1234'

/** Numbers of identity cards that are refused; the second one blocks the customer for a while. */
const WRONG_CARD = '00000000'
/**
 * Compared with the procedure number of the card, not with the document number. The equal digits
 * in the validation questions route are a separate trigger with another effect.
 */
const BLOCKED_CARD = '99999999'

const NOTHING_TO_ASK = {
  request_email: false,
  request_phone: false,
  request_gender: false,
  request_document: false,
  request_date_of_birth: false,
}
/**
 * Despite the name, e-mail and date of birth stay false, taken from the spread above.
 */
const EVERYTHING_TO_ASK = {
  ...NOTHING_TO_ASK,
  request_phone: true,
  request_gender: true,
  request_document: true,
}

/** The id of the customer with whom people try the app out. */
export const SAMPLE_USER = 5012

/**
 * Doubles as the template for the unfinished customers and for addUser. A new field with a value
 * here therefore becomes the default of every user who signs up, as phone_verified does now.
 */
const lucia: BackendUser = {
  id: SAMPLE_USER,
  external_id: 'EXT-5012',
  person_external_id: 'PER-5012',
  email: 'lucia.ferreyra@example.com',
  password: 'Demo1234',
  username: null,
  first_name: 'Lucía',
  last_name: 'Ferreyra',
  gender: 'female',
  document_type: 'dni',
  document_number: '28456123',
  provider: null,
  uid: null,
  confirmed: true,
  phone_verified: true,
  updated_profile: { status: true, attributes: NOTHING_TO_ASK },
  phones: [{ id: 311, number: '1145678901', prefix: '+54', verified: true }],
  additional_information: { phones: [] },
  new_notifications: 0,
  premium: false,
  preferences: {},
  custom_attributes: { secondary_document_validated: true },
}

/** Customers who got stuck at one of the steps between signing up and the home screen. */
const unfinished: BackendUser[] = [
  {
    ...lucia,
    id: 5013,
    email: 'sinconfirmar@example.com',
    first_name: 'Julián',
    last_name: 'Acosta',
    document_number: '30111222',
    confirmed: false,
  },
  {
    ...lucia,
    id: 5014,
    email: 'sintelefono@example.com',
    first_name: 'Carla',
    last_name: 'Benítez',
    document_number: '31222333',
    phone_verified: false,
  },
  {
    ...lucia,
    id: 5015,
    email: 'sindatos@example.com',
    first_name: 'Mateo',
    last_name: 'Quiroga',
    document_number: '',
    updated_profile: { status: false, attributes: EVERYTHING_TO_ASK },
  },
].map((user) => ({
  ...user,
  external_id: `EXT-${user.id}`,
  person_external_id: `PER-${user.id}`,
  phones: [{ id: user.id, number: '1144445555', prefix: '+54', verified: user.phone_verified }],
}))

/**
 * The records are cloned because handlers change them in place. Without that, a new password or
 * phone would be written into the constants and show up in the next state built from them.
 */
export const usersPart = definePart('users', () => ({
  users: structuredClone([lucia, ...unfinished]),
  deviceTokens: new Set<string>(),
  /** Documents that were once asked for the tax id. */
  askedTaxId: false,
  linkedPlatforms: [] as unknown[],
  /** The links of the e-mails that a real backend would send. */
  sentLinks: [] as string[],
}))

/**
 * Throws instead of returning undefined, so callers can use the record at once. A session that
 * outlives its deleted user ends here with a 401.
 */
export function findUser(state: BackendState, userId: number): BackendUser {
  const user = state.get(usersPart).users.find(({ id }) => id === userId)
  if (!user) throw new ApiError(401, 'user_not_authenticated', 'Volvé a ingresar.')
  return user
}

/**
 * Ignores case and surrounding spaces, so an address typed with a capital or a trailing blank
 * still finds its user.
 */
const sameText = (one: string, other: string) => one.trim().toLowerCase() === other.trim().toLowerCase()
const digits = (text: string) => text.replaceAll(/\D/g, '')
/**
 * For values out of loosely typed records. Anything that is not a string gives the fallback, but
 * an empty string is a string and is kept: with the fallback Cliente, a missing name becomes
 * Cliente and an empty one stays empty.
 */
const text = (value: unknown, otherwise = '') => (typeof value === 'string' ? value : otherwise)

/**
 * Either code passes wherever one is asked for. Nothing records which code was sent to whom, so a
 * code neither expires nor belongs to one address.
 */
function checkCode(code: string) {
  if (code !== CODE && code !== SHORT_CODE)
    throw new ApiError(422, 'failed_validation', 'El código ingresado no es correcto.')
}

const masked = (email: string) => email.replace(/^(.{2})[^@]*/, '$1***')

/** The record without what only the backend may know. */
const shown = (user: BackendUser) => ({ ...user, password: undefined })

/**
 * checkAnswers takes the number of expected answers from this list. A question with options needs
 * its right one under the key a, while the date question is answered with a null key.
 */
const QUESTIONS = {
  id: 'questions-1',
  provider: 'identity',
  transaction_id: 'transaction-1',
  questions: [
    {
      id: 1,
      order: 1,
      question: '¿En cuál de estas calles viviste?',
      field_type: 'radio',
      answers: { a: 'Av. Rivadavia', b: 'Calle Mitre', c: 'Av. Santa Fe', d: 'En ninguna' },
    },
    {
      id: 2,
      order: 2,
      question: '¿Con cuál de estas empresas trabajaste?',
      field_type: 'radio',
      answers: { a: 'Panadería El Sol', b: 'Transportes Norte', c: 'Librería Plaza', d: 'Con ninguna' },
    },
    { id: 3, order: 3, question: '¿Cuál es tu fecha de nacimiento?', field_type: 'date' },
  ],
}
/** The first answer is right each time; any date is. */
const isRightAnswer = ({ response_key: key }: Record<string, unknown>) => key === null || key === 'a'

export function users({ on, state, app }: Routes) {
  const data = () => state.get(usersPart)
  const byEmail = (email: string) => data().users.find((user) => sameText(user.email, email))
  const sendCode = (to: string) =>
    state.log(`Código para ${to}: ${CODE} (${SHORT_CODE} si se piden cuatro dígitos)`)

  // Email, provider and uid travel beside the list of errors, so the receiver can go on to the
  // confirmation step without asking for them again.
  const notConfirmed = ({ email, provider, uid }: BackendUser) =>
    new ApiError(401, 'not_confirmed', 'Falta confirmar tu email', {
      body: {
        errors: [{ code: 'not_confirmed', message: 'Falta confirmar tu email', meta: {} }],
        email,
        provider,
        uid,
      },
    })

  // Used by both ways of signing up. It opens no session and sends no code; the caller decides
  // that from confirmed.
  function addUser(values: Record<string, unknown>, confirmed: boolean): BackendUser {
    const email = text(values.email).toLowerCase()
    // Comes before the first nextId, so a rejected registration changes nothing in the state.
    if (byEmail(email))
      throw new ApiError(409, 'record_not_unique_error', 'Ya hay un usuario registrado con ese email.')
    const id = state.nextId()
    const phone = values.phone as { number?: string | null } | string | null | undefined
    // The phone may arrive as plain text, as an object or not at all. A missing object and a null
    // number both end as an empty string, which below means no phone entry.
    const number = typeof phone === 'string' ? phone : (phone?.number ?? '')
    // The template is spread first so that the values given override it. Fields not listed
    // afterwards, such as username and updated_profile, keep the sample customer's values.
    const user: BackendUser = {
      ...lucia,
      id,
      external_id: `EXT-${id}`,
      person_external_id: `PER-${id}`,
      email,
      password: text(values.password),
      first_name: text(values.first_name, 'Cliente'),
      last_name: text(values.last_name, 'Nuevo'),
      gender: text(values.gender, 'non_binary'),
      document_type: text(values.document_type, 'dni'),
      document_number: text(values.document_number),
      provider: text(values.provider) || null,
      uid: text(values.uid) || null,
      confirmed,
      phones: number ? [{ id: state.nextId(), number, prefix: '+54', verified: true }] : [],
      preferences: {},
    }
    data().users.push(user)
    return user
  }

  // Sessions

  on(
    'POST',
    '/api/v1/users/sessions',
    { open: true, body: { email: 'text', password: 'text', device_type: 'text?', device_token: 'text?' } },
    ({ body }) => {
      const user = byEmail(body.email)
      // An unknown address and a wrong password give the same answer. The check precedes the one
      // for confirmation, so no code goes out for a wrong password.
      if (!user || user.password !== body.password)
        throw new ApiError(401, 'invalid_credentials', 'El email o la contraseña son incorrectos')
      // The code has to be sent before the throw, which ends the handler. The customer then has it
      // at hand when the confirmation is asked for.
      if (!user.confirmed) {
        sendCode(user.email)
        throw notConfirmed(user)
      }
      // The tokens are a set, so signing in repeatedly from one device keeps a single entry.
      if (body.device_token) data().deviceTokens.add(body.device_token)
      return { access_token: state.openSession(user.id) }
    },
  )

  // The beginning of the access token chooses the outcome: refused gives an error, new gives the
  // profile of an unregistered person, and any other text signs in the sample customer.
  on(
    'GET',
    '/api/v1/users/client_auth/:provider',
    { open: true, query: { access_token: 'text', device_type: 'text?', device_token: 'text?' } },
    ({ params, query }) => {
      if (!['google', 'facebook', 'apple', 'microsoft'].includes(params.provider))
        throw new ApiError(404, 'user_error', 'No conocemos ese medio de ingreso.')
      if (query.access_token.startsWith('refused'))
        throw new ApiError(422, 'user_error', 'No pudimos validar tu cuenta. Probá con otra.')
      // Creates neither user nor session. The profile carries a uid, and sending that along when
      // signing up is what makes the account count as confirmed from the start.
      if (query.access_token.startsWith('new'))
        return {
          user: {
            email: `nueva.${params.provider}@example.com`,
            first_name: 'Sofía',
            last_name: 'Molina',
            provider: params.provider,
            uid: query.access_token,
          },
          identification: EVERYTHING_TO_ASK,
        }
      return { access_token: state.openSession(lucia.id) }
    },
  )

  // Twitter has two routes of its own and is missing from the list of providers accepted above.
  // The callback signs in the sample customer.
  on('GET', '/api/v1/users/client_auth/twitter_request_token', { open: true }, () => ({
    oauth_token: 'local',
  }))
  on('GET', '/api/v1/users/client_auth/twitter_callback', { open: true }, () => ({
    access_token: state.openSession(lucia.id),
  }))

  // Deleting a token that is not stored is no error. The void discards the boolean that delete
  // returns, so it does not become the answer.
  on(
    'DELETE',
    '/api/v1/users/sessions/device_token',
    { body: { device_token: 'text' } },
    ({ body }) => void data().deviceTokens.delete(body.device_token),
  )

  // The browser version signs in here, where the app on a phone opens the provider's own page.
  app.get<{ Params: { provider: string } }>('/peers/sign-in/:provider', (request, reply) =>
    raw(reply, 'text/html; charset=utf-8', signInPage(request.params.provider)),
  )

  // The signed-in user

  on('GET', '/api/v1/users/async', { job: true }, ({ userId }) => shown(findUser(state, userId)))

  // Reads only the username and the additional information; other fields in the body are ignored.
  on('PUT', '/api/v1/users/profile', { job: true }, ({ userId, body }) => {
    const { username, additional_information: additional } = body as Partial<BackendUser>
    const user = findUser(state, userId)
    // Compared with undefined and not by truthiness, so sending null clears the username while
    // leaving the field out keeps it.
    if (username !== undefined) user.username = username
    if (additional) user.additional_information = additional
    // Where no code confirms a new telephone, this is how it is changed.
    const number = additional?.phones[0]?.number
    // Changes the first phone only if the user has one, and leaves its verified flag as it was.
    if (number && user.phones[0]) user.phones[0].number = number
    return { message: 'Tus datos se actualizaron correctamente.' }
  })

  on(
    'PUT',
    '/api/v1/users/preferences',
    { body: { preferences: 'record' } },
    ({ userId, body: { preferences } }) => {
      // Replaces the whole object. Preferences missing from the request are lost, not merged with
      // the earlier ones.
      findUser(state, userId).preferences = preferences
      return { preferences }
    },
  )

  on('DELETE', '/api/v1/users', { job: true }, ({ userId }) => {
    // Puts a new array in place of the old one, so code must reach the users through data() each
    // time; a reference kept from before would still contain the deleted user.
    data().users = data().users.filter(({ id }) => id !== userId)
    return { message: 'Tu usuario fue eliminado.' }
  })

  on(
    'PUT',
    '/api/v1/users',
    { job: true, body: { person_external_id: 'text', user: 'record' } },
    ({ userId, body }) => {
      // The record is loosely typed and may lack custom_attributes, hence the optional chaining in
      // the first check. Once past it, the number is known to be present.
      const attributes = body.user.custom_attributes as { numero_tramite?: string } | undefined
      if (!attributes?.numero_tramite)
        throw new ApiError(422, 'failed_validation', 'Ingresá el número de trámite de tu documento.')
      if (attributes.numero_tramite === WRONG_CARD)
        throw new ApiError(422, 'failed_validation', 'El número no coincide con tu documento.')
      if (attributes.numero_tramite === BLOCKED_CARD)
        throw new ApiError(422, 'failed_validation', 'Hiciste demasiados intentos. Probá de nuevo mañana.', {
          meta: { temporarily_blocked: true },
        })
      findUser(state, userId).custom_attributes.secondary_document_validated = true
      return { message: 'Validamos tu documento.' }
    },
  )

  on(
    'PUT',
    '/api/v1/users/linked_platforms',
    { body: { linked_platforms: 'list' } },
    ({ body: { linked_platforms } }) => {
      // Kept once for the whole state and not per user; each call replaces the former list.
      data().linkedPlatforms = linked_platforms
      return { message: 'Tus medios de ingreso se actualizaron.' }
    },
  )

  // Signing up

  on(
    'POST',
    '/api/v1/users/identification',
    { open: true, job: true, body: { email: 'text', password: 'text' } },
    ({ body }) => {
      // An early check, so that a taken address is reported before the rest of the form is filled
      // in. addUser repeats it, because the address can be registered in the meantime.
      if (byEmail(body.email))
        throw new ApiError(409, 'record_not_unique_error', 'Ya hay un usuario registrado con ese email.')
      return EVERYTHING_TO_ASK
    },
  )

  on(
    'POST',
    '/api/v1/users/validation_questions',
    { open: true, job: true, body: { document_type: 'text', document_number: 'text' } },
    ({ body }) => {
      // The flag makes this happen once per state: the first request with this number is told to
      // supply the tax id, and a later one with the same number goes on to the questions.
      if (body.document_number === '99999999' && !data().askedTaxId) {
        data().askedTaxId = true
        throw new ApiError(422, 'require_cuit', 'Necesitamos tu CUIL para validar tu identidad.', {
          meta: { require_cuit: true },
        })
      }
      // Compares the number with its own digits, so any other character is refused: 20-123 differs
      // from 20123 and gives a 400.
      if (body.document_type === 'cuit' && body.document_number !== digits(body.document_number))
        throw new ApiError(400, 'invalid_param', 'El CUIL se envía sin guiones.')
      state.log('Preguntas de validación: la primera respuesta de cada una es la correcta')
      return {
        person: {
          first_name: 'Ana',
          last_name: 'Suárez',
          document_type: body.document_type,
          document_number: body.document_number,
          gender: text(body.gender, 'female'),
        },
        validation_questions: QUESTIONS,
      }
    },
  )

  const answers = {
    provider: 'text',
    questions_id: 'text',
    transaction_id: 'text',
    answers: 'list',
    user: 'record',
  } as const
  // The length is checked along with the answers because every is true for an empty list, which
  // would otherwise pass as all correct.
  const checkAnswers = (given: unknown[]) => {
    const complete = given.length === QUESTIONS.questions.length
    if (!complete || !given.every((answer) => isRightAnswer(answer as Record<string, unknown>)))
      throw new ApiError(
        422,
        'failed_validation',
        'Las respuestas no coinciden con tus datos. Intentá otra vez.',
      )
  }

  // The answers are checked first, so wrong ones create no user. With a uid the new user is signed
  // in at once; without one, the empty answer means that a code still has to be confirmed.
  on('POST', '/api/v1/users/validated', { open: true, body: answers }, ({ body }) => {
    checkAnswers(body.answers)
    // A provider has checked the e-mail already.
    const user = addUser(body.user, Boolean(body.user.uid))
    if (user.confirmed) return { access_token: state.openSession(user.id) }
    sendCode(user.email)
    return {}
  })

  // Completes the profile of somebody already signed in, so no user is created and the same token
  // is handed back instead of opening a second session.
  on('PUT', '/api/v1/users/validated', { body: answers }, ({ body, userId, token }) => {
    checkAnswers(body.answers)
    const user = findUser(state, userId)
    user.document_number = text(body.user.document_number, user.document_number)
    // Spreading undefined yields an empty object, so a user sent without a phone simply gives an
    // empty number.
    const { number = '' } = { ...(body.user.phone as { number?: string } | undefined) }
    // Only fills a gap: an existing phone is left alone. Unlike a phone given to addUser, this one
    // starts out unverified.
    if (number && user.phones.length === 0)
      user.phones.push({ id: state.nextId(), number, prefix: '+54', verified: false })
    // Marks the profile as complete, with nothing left to ask. This is the opposite of the state
    // in which the customer 5015 begins.
    user.updated_profile = { status: true, attributes: NOTHING_TO_ASK }
    return { access_token: token }
  })

  on('POST', '/api/v1/users/', { open: true, body: { user: 'record' } }, ({ body }) => {
    // Tests for truthiness, so an empty value is refused like a missing one, and the first field
    // at fault is the one named.
    for (const field of ['email', 'document_type', 'document_number']) {
      if (!body.user[field]) throw new ApiError(400, 'param_is_missing', `Falta "${field}" del usuario.`)
    }
    // A uid means that a provider vouches for the person: no password is needed, and the account
    // is confirmed and signed in immediately. Everyone else needs a password and then a code.
    const federated = Boolean(body.user.uid)
    if (!federated && !body.user.password)
      throw new ApiError(400, 'param_is_missing', 'Falta "password" del usuario.')
    const user = addUser(body.user, federated)
    if (federated) return { confirmed: true, access_token: state.openSession(user.id) }
    sendCode(user.email)
    return { confirmed: false }
  })

  on(
    'PUT',
    '/api/v1/users/confirmation/async',
    { open: true, job: true, body: { confirmation_token: 'text', email: 'text', password: 'text?' } },
    ({ body }) => {
      // The code is checked before the address, so a wrong code gives the 422 even when no such
      // user exists. Confirming also signs the user in.
      checkCode(body.confirmation_token)
      const user = byEmail(body.email)
      if (!user) throw new ApiError(404, 'not_found', 'No hay un usuario con ese email.')
      user.confirmed = true
      return { access_token: state.openSession(user.id) }
    },
  )

  on(
    'POST',
    '/api/v1/users/confirmation',
    { open: true, body: { email: 'text', provider: 'text?', uid: 'text?' } },
    ({ body }) => {
      // Works without looking up the address, so the answer is the same whether or not a user has
      // it.
      sendCode(body.email)
      return { message: 'Te enviamos un nuevo código. Revisá tu casilla de correo.' }
    },
  )

  // Passwords

  on(
    'POST',
    '/api/v1/users/new_password_request',
    { open: true, body: { email: 'text' } },
    ({ body, origin }) => {
      if (!byEmail(body.email))
        throw new ApiError(404, 'invalid_email', 'No hay un usuario registrado con ese email.')
      // The token holds the code and the address joined by a colon, and userOfToken takes it apart
      // again, so nothing has to be stored. The base64url alphabet needs no escaping inside the
      // link.
      const token = Buffer.from(`${CODE}:${body.email}`).toString('base64url')
      const link = `${origin}/#/password?reset_password_token=${token}`
      data().sentLinks.push(link)
      state.log(`Para cambiar la contraseña de ${body.email}: ${link}`)
      return { message: 'Te enviamos un email con los pasos para cambiar tu contraseña.' }
    },
  )

  // Accepts a token only if its first part is the right code and its second part belongs to a
  // user; garbage, an empty token and an unknown address share one error. Using a token does not
  // spend it.
  const userOfToken = (token: string) => {
    const [code, email] = Buffer.from(token, 'base64url').toString().split(':')
    const user = code === CODE && email ? byEmail(email) : undefined
    if (!user) throw new ApiError(422, 'failed_validation', 'El enlace venció. Pedí uno nuevo.')
    return user
  }

  on(
    'POST',
    '/api/v1/users/password/token_validation',
    { open: true, body: { reset_password_token: 'text' } },
    ({ body }) => void userOfToken(body.reset_password_token),
  )

  on('POST', '/api/v1/users/password', { open: true, body: { user: 'record' } }, ({ body: { user } }) => {
    // The token identifies the owner, as there is no session at this point. A missing one turns
    // into an empty string, which userOfToken rejects.
    const owner = userOfToken(text(user.reset_password_token))
    if (!user.password || user.password !== user.password_confirmation)
      throw new ApiError(422, 'failed_validation', 'Las contraseñas no coinciden.')
    owner.password = text(user.password)
    return { message: 'Tu contraseña se cambió. Ya podés iniciar sesión.' }
  })

  on('PUT', '/api/v1/users/password', { body: { user: 'record' } }, ({ body: { user }, userId }) => {
    const owner = findUser(state, userId)
    // Here the session identifies the owner and the current password is the proof, in place of the
    // token used for a forgotten one.
    if (user.current_password !== owner.password)
      throw new ApiError(422, 'invalid_current_password', 'La contraseña actual no es correcta.')
    owner.password = text(user.password)
    return { message: 'Tu contraseña se cambió.' }
  })

  // Which user belongs to a document

  on(
    'POST',
    '/api/v1/users/identification/recovery',
    { open: true, job: true, body: { document_type: 'text', document_number: 'text' } },
    ({ body }) => {
      // First of two steps: the document leads to a masked address and an external_id, which the
      // PUT below expects together with the full address.
      const user = data().users.find(({ document_number: number }) => number === body.document_number)
      if (!user) throw new ApiError(404, 'not_found', 'No hay un usuario registrado con ese documento.')
      return { email: masked(user.email), provider: user.provider, external_id: user.external_id }
    },
  )

  on(
    'PUT',
    '/api/v1/users/identification/recovery',
    { open: true, job: true, body: { email: 'text', external_id: 'text' } },
    ({ body }) => {
      const user = data().users.find(({ external_id: id }) => id === body.external_id)
      // The user is found by external_id and must then match the address typed in. Both failures
      // look the same, and the full address is returned only after it was given correctly.
      if (!user || !sameText(user.email, body.email))
        throw new ApiError(422, 'invalid_email', 'Ese no es el email con el que te registraste.')
      return { email: user.email, provider: user.provider, external_id: user.external_id }
    },
  )

  // Phones

  const phoneOf = (userId: number, id: string) => {
    // Ids in the path are text, so the stored number is converted before comparing. The search
    // covers the user's own phones, so the id of somebody else's gives a 404.
    const phone = findUser(state, userId).phones.find((one) => String(one.id) === id)
    if (!phone) throw new ApiError(404, 'not_found', 'Ese teléfono no está registrado.')
    return phone
  }
  const numbers = { number: 'text', prefix: 'text' } as const

  on('POST', '/api/v1/user_phones/:id/code_request', {}, ({ userId, params }) => {
    sendCode(phoneOf(userId, params.id).number)
    return { message: 'Te enviamos un código por SMS.' }
  })

  on(
    'POST',
    '/api/v1/user_phones/verification',
    { body: { verification_code: 'text', ...numbers } },
    ({ userId, body }) => {
      checkCode(body.verification_code)
      const user = findUser(state, userId)
      user.phone_verified = true
      // The ||= only ever turns the flag on: the phone with the given number becomes verified, and
      // the others keep what they had.
      for (const phone of user.phones) phone.verified ||= phone.number === body.number
    },
  )

  on(
    'PUT',
    '/api/v1/user_phones/:id',
    { body: { ...numbers, main: 'bool' } },
    ({ userId, params, body: { number, prefix } }) => {
      // A direct change takes effect at once, so verified is reset: an earlier confirmation says
      // nothing about the new number.
      Object.assign(phoneOf(userId, params.id), { number, prefix, verified: false })
      return { message: 'El teléfono fue actualizado correctamente.' }
    },
  )

  on('PUT', '/api/v1/user_phones/:id/new_phone', { body: numbers }, ({ userId, params, body }) => {
    // The current number and its verified flag stay untouched until the verification route below
    // accepts a code. A second request simply overwrites the waiting number.
    phoneOf(userId, params.id).pending = body.number
    sendCode(body.number)
    return { message: 'Te enviamos un código al nuevo número.' }
  })

  on(
    'POST',
    '/api/v1/user_phones/:id/verification',
    { body: { verification_code: 'text' } },
    ({ userId, params, body }) => {
      checkCode(body.verification_code)
      const phone = phoneOf(userId, params.id)
      // Serves two cases: with a pending number it completes the change, and without one it
      // confirms the number already there.
      phone.number = phone.pending ?? phone.number
      // Cleared after it has been copied, so that a later verification cannot bring back an
      // outdated number.
      phone.pending = undefined
      phone.verified = true
    },
  )
}
