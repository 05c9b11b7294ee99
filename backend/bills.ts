/** Bills: their list, detail, explanation and papers, and the digital bill. */
import type { FastifyReply, FastifyRequest } from 'fastify'

import {
  accountsOf,
  accountsPart,
  type BackendAccount,
  type BackendDebt,
  debtsOf,
  findAccount,
} from './accounts'
import { type BillPaper, printBill, printCoupon } from './billDocuments'
import { billPage } from './billPage'
import { ApiError, type BackendState, definePart, raw, type Routes } from './core'
import { explainBill, GLOSSARY, rateStagesOf } from './explainedBills'
import { type BackendBill, conceptsOf, sampleBills } from './sampleBills'

const billsPart = definePart('bills', () => new Map<number, BackendBill[]>())

/** Every bill of an account, the newest first; `amount` and `consumption` are those of the billed period. */
export function billsOf(state: BackendState, account: BackendAccount): BackendBill[] {
  const held = state.get(billsPart)
  // Made on first use and then kept, so later calls get the same records and accounts nobody opens
  // cost nothing.
  const bills = held.get(account.id) ?? sampleBills(state.calendar, account)
  held.set(account.id, bills)
  return bills
}

const isSubsidised = (account: BackendAccount) => Boolean(account.subsidy_level)

/**
 * A bill counts as unpaid while its account has a debt with the same `external_id`; `undefined`
 * means it is paid.
 */
const debtOf = (state: BackendState, bill: BackendBill): BackendDebt | undefined =>
  debtsOf(state, bill.account_id).find(({ external_id }) => external_id === bill.external_id)

/**
 * Whether a bill is paid is read from the debts on each call, so once `payDebt` removes the debt,
 * the bill itself needs no change to be answered as paid.
 */
function toAnswer(state: BackendState, { paid_on, ...bill }: BackendBill) {
  const debt = debtOf(state, bill)
  // With a debt, the balance is what is left of it, and the status is the debt's own, with
  // `impaga` put in capitals. Without one, the balance is 0, the status `pagado`, and the payment
  // fields are added, dated today if the bill has no `paid_on`.
  return {
    ...bill,
    balance: debt?.balance ?? 0,
    surcharge_amount: 0,
    status: debt?.status === 'impaga' ? 'IMPAGA' : (debt?.status ?? 'pagado'),
    document_type: 'FACTURA DE ENERGIA',
    consumption_unit: 'kWh',
    read_type: 'Real',
    payable: Boolean(debt),
    downloadable: true,
    drawable: true,
    can_access_detail: true,
    bills_formats: ['pdf', 'json'],
    ...(debt
      ? {}
      : {
          payment_amount: bill.amount,
          payment_on: `${paid_on ?? state.calendar.date()}T11:20:00.000-03:00`,
          payment_location: 'Débito y pagos en línea',
        }),
  }
}

/** A bill of one of the user's accounts. */
function findBill(state: BackendState, userId: number, externalId: string) {
  for (const account of accountsOf(state, userId)) {
    // Its first digits are the account's last ones, which spares the bills of hundreds of accounts.
    if (!externalId.startsWith(account.client_number.slice(-4))) continue
    // The shared digits only narrow the search: two accounts can end alike, so the loop goes on to
    // the next account when this one has no such bill.
    const bill = billsOf(state, account).find(({ external_id }) => external_id === externalId)
    if (bill) return { account, bill }
  }
  throw new ApiError(404, 'not_found', 'No encontramos esa factura.')
}

/** Whoever has a bill's link may read it: its token is the bill's own id here. */
function findPublicBill(state: BackendState, externalId: string) {
  // Tries the customers one after another; `findBill` throws when a customer has no such bill, and
  // the empty `catch` turns that into the next attempt.
  for (const userId of state.get(accountsPart).accounts.keys()) {
    try {
      return findBill(state, userId, externalId)
    } catch {
      // Not a bill of this customer.
    }
  }
  throw new ApiError(404, 'not_found', 'El enlace ya no es válido.')
}

const withMonth = (period: string) => `${period.slice(4)}/${period.slice(0, 4)}`

/**
 * The account serves as the holder as it is, since it has the fields `Holder` asks for. Only
 * `conceptsOf` is told of the subsidy.
 */
const paperOf = (account: BackendAccount, bill: BackendBill): BillPaper => ({
  holder: account,
  number: bill.document_number,
  period: withMonth(bill.period),
  issued: bill.issued_on,
  expires: bill.first_expiration_on,
  from: bill.period_started_on,
  to: bill.period_ended_on,
  consumption: bill.consumption,
  amount: bill.amount,
  concepts: conceptsOf(bill, isSubsidised(account)),
})

/**
 * Every field is optional because this comes from the request body, so the answers must cope with
 * any part being absent.
 */
type Asked = {
  detail?: { total_amount?: number }
  periods?: { current?: boolean; additional_information?: { savings_percentage?: number } }[]
}

/**
 * `faq_required_params` names body fields that the question route insists on before it calls
 * `answer`; `answer` itself stays on this side and is taken out of the list that is sent.
 */
const QUESTIONS: {
  id: number
  question: string
  faq_required_params: string[]
  answer: (bill: Asked) => string
}[] = [
  {
    id: 1,
    question: '¿Por qué mi factura cambió respecto de la anterior?',
    faq_required_params: ['smart_bill', 'last_bill_base64', 'previous_bill_base64'],
    answer: () =>
      'Comparé tus dos últimas facturas:\n- El **consumo** explica la mayor parte de la diferencia.\n- El precio del kWh casi no cambió.',
  },
  {
    id: 2,
    question: '¿Consumí más que el año pasado?',
    faq_required_params: ['smart_bill'],
    answer: ({ periods = [] }) => {
      // Negative savings mean more was used: -12 is answered as `12 % más`, the sign being turned
      // in the text. No current period counts as 0, which falls under the answer for no increase.
      const savings = periods.find(({ current }) => current)?.additional_information?.savings_percentage ?? 0
      return savings >= 0
        ? `No: consumiste un **${savings} % menos** que en el mismo período del año pasado.`
        : `Sí: consumiste un **${-savings} % más** que en el mismo período del año pasado.`
    },
  },
  {
    id: 3,
    question: '¿Cómo puedo pagar menos?',
    faq_required_params: [],
    answer: () => 'Podés empezar por:\n- Usar el aire a **24 °C**.\n- Apagar los equipos en espera.',
  },
]

type EmailsEntry = {
  client_number?: string
  contact_emails?: string[]
  adherence_to_digital_bill?: boolean | null
  suggest_digital_bill_adherence?: boolean | null
}

/**
 * A check of shape alone: a single `@`, no spaces, and a dot after it with text on both sides.
 */
const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/

/** The list of addresses decides, unless the customer only asks for no more suggestions. */
function changeEmails(account: BackendAccount, entry: EmailsEntry) {
  const emails = entry.contact_emails ?? []
  // Only an explicit `false` leaves the addresses alone. With `true`, `null` or nothing, the list
  // replaces the old one, and an empty or missing list unsubscribes the account.
  if (entry.adherence_to_digital_bill !== false) {
    account.contact_emails = emails
    account.adherence_to_digital_bill = emails.length > 0 ? 'subscribed' : 'unsubscribed'
  }
  // `false` is a real choice here, so the type is tested rather than truthiness; `null` and a
  // missing value keep the old setting.
  if (typeof entry.suggest_digital_bill_adherence === 'boolean')
    account.suggest_digital_bill_adherence = entry.suggest_digital_bill_adherence
}

const SENT_BILLS = 6
const MOST_ADDRESSES = 3

export function bills({ on, app, state }: Routes) {
  const answerOf = (bill: BackendBill) => toAnswer(state, bill)

  // Each link leads to the page served at `/peers/bills/:externalId` further down, so the two
  // paths have to change together.
  on('GET', '/api/v1/accounts/:id/bills/async', { job: true }, ({ origin, userId, params }) => ({
    bills: billsOf(state, findAccount(state, userId, params.id)).map((bill) => ({
      ...answerOf(bill),
      bill_download_external_url: `${origin}/peers/bills/${bill.external_id}`,
    })),
  }))

  on(
    'GET',
    '/api/v1/accounts/bills/last',
    { job: true, query: { client_number: 'text' } },
    ({ userId, query }) => {
      const all = billsOf(state, findAccount(state, userId, query.client_number))
      const [last] = all
      if (!last) throw new ApiError(404, 'not_found', 'Esta cuenta todavía no tiene facturas.')
      // Gives `undefined` when there is no such bill: index 12 is the thirteenth newest, so an
      // account needs at least 13 bills to have `consumptions_before`.
      const neighbour = (bill?: BackendBill) =>
        bill && { period: Number(bill.period), consumption: bill.consumption, amount: bill.amount }
      return { ...answerOf(last), consumptions_before: neighbour(all[12]) }
    },
  )

  on(
    'GET',
    '/api/v1/bills/bill_detail',
    { job: true, query: { bill_external_id: 'text', client_number: 'text' } },
    ({ userId, query }) => {
      const { account, bill } = findBill(state, userId, query.bill_external_id)
      // Taken from the same answer as the list, so both show one status. The label is made from
      // it: `IMPAGA` becomes `Impaga`, `pagado` becomes `Pagado`.
      const { status, document_type } = answerOf(bill)
      const smart = explainBill(state, account, bill)
      return {
        external_id: bill.external_id,
        period: bill.period,
        document_type,
        issued_on: bill.issued_on,
        first_expiration_on: bill.first_expiration_on,
        second_expiration_on: bill.second_expiration_on,
        last_reading: smart.reading_periods[1]?.records[0]?.value,
        last_reading_at: bill.read_on,
        status,
        status_label: status.charAt(0).toUpperCase() + status.slice(1).toLowerCase(),
        total_amount: bill.amount,
        downloadable: true,
        concepts: smart.detail.concepts.map(({ title, total, lines }) => ({
          title,
          total,
          subconcepts: lines.map((line) => ({ title: line.title, amount: line.amount })),
        })),
        account: {
          address: account.address,
          client_number: account.client_number,
          holder_name: account.holder_name,
          normalized_rate: account.normalized_rate,
          tax_condition: smart.client.iva_condition,
          ...(smart.client.delinquency
            ? {
                delinquency: {
                  complete_title: 'Tu cuenta tiene facturas vencidas',
                  subtitle: 'Pagalas para evitar recargos y el corte del servicio.',
                },
              }
            : {}),
        },
      }
    },
  )

  // Papers

  on(
    'GET',
    '/api/v1/bills/printed_bill',
    { job: true, query: { client_number: 'text', external_id: 'text', bill_format: 'text?' } },
    async ({ userId, query }) => {
      const { account, bill } = findBill(state, userId, query.external_id)
      // Only `json`, in any case, selects JSON; a missing or unknown format falls back to PDF.
      // Both travel as base64.
      const type = query.bill_format?.toLowerCase() === 'json' ? 'json' : 'pdf'
      const content =
        type === 'json'
          ? Buffer.from(JSON.stringify(paperOf(account, bill), null, 2))
          : await printBill(paperOf(account, bill))
      return { base64: content.toString('base64'), type }
    },
  )

  on(
    'GET',
    '/api/v2/bills/printed_smart_bill',
    { job: true, query: { external_id: 'text' } },
    async ({ userId, query }) => {
      const { account, bill } = findBill(state, userId, query.external_id)
      const content = await printBill(paperOf(account, bill), 'Detalle')
      // Unlike the other printed papers, this one carries the `data:` prefix, so a client must not
      // decode it as bare base64.
      return { base64: `data:application/pdf;base64,${content.toString('base64')}` }
    },
  )

  on(
    'POST',
    '/api/v1/bills/payment_document',
    { job: true, body: { client_number: 'text', amount: 'int' } },
    async ({ userId, body }) => {
      // A payment on account: the coupon is for the amount asked, whatever is owed, and printing
      // it changes no debt.
      const holder = findAccount(state, userId, body.client_number)
      const content = await printCoupon({
        holder,
        reference: holder.client_number,
        items: [{ label: 'Pago a cuenta', amount: body.amount }],
        total: body.amount,
      })
      return { base64: content.toString('base64') }
    },
  )

  on(
    'POST',
    '/api/v2/payments/payment_coupon',
    { job: true, body: { email: 'text', items: 'list', total_amount: 'num' } },
    async ({ body }) => {
      const items = body.items as Partial<BackendDebt & { id: string }>[]
      // Checked before anything is printed, since the ids become the labels and the first one the
      // coupon's reference. The total is taken from the body, not added up from the items.
      if (items.some(({ id }) => !id)) throw new ApiError(400, 'param_is_missing', 'Falta "id" en una deuda.')
      const content = await printCoupon({
        reference: String(items[0]?.id ?? ''),
        items: items.map(({ id, amount }) => ({ label: `Factura ${id}`, amount: Number(amount ?? 0) })),
        total: body.total_amount,
      })
      return { base64: content.toString('base64') }
    },
  )

  /** Papers that are fetched as they are, without the headers of the API client. */
  const paper = (
    url: string,
    print: (query: Record<string, string | undefined>, userId: number) => Promise<Buffer>,
    open = false,
  ) =>
    app.get(url, async (request: FastifyRequest, reply: FastifyReply) => {
      const userId = state.sessions.get(String(request.headers.authorization ?? ''))?.userId
      if (!request.headers['utility-id'] || !request.headers.channel)
        throw new ApiError(400, 'param_is_missing', 'Falta un encabezado.')
      if (userId === undefined && !open)
        throw new ApiError(401, 'auth_token_expired', 'Tu sesión expiró. Volvé a ingresar.')
      // An open route may run without a session and then gets user 0, so its `print` must not rely
      // on the user id.
      return raw(
        reply,
        'application/pdf',
        await print(request.query as Record<string, string | undefined>, userId ?? 0),
      )
    })

  paper('/api/v1/bills/pdf', async ({ external_id = '' }, userId) => {
    const { account, bill } = findBill(state, userId, external_id)
    return printBill(paperOf(account, bill))
  })

  paper('/api/v1/bills/payment_document_pdf', async ({ client_number = '', external_id = '' }, userId) => {
    const holder = findAccount(state, userId, client_number)
    // Looks among the debts, not the bills, so a bill that is already paid gives a 404. The coupon
    // asks for `balance`, which after a part payment is less than the amount.
    const debt = debtsOf(state, holder.id).find((one) => one.external_id === external_id)
    if (!debt) throw new ApiError(404, 'not_found', 'No encontramos esa deuda.')
    return printCoupon({
      holder,
      reference: external_id,
      items: [{ label: `Factura ${debt.document_number}`, amount: debt.balance }],
      total: debt.balance,
    })
  })

  // `true` waives the session, but the two headers checked in `paper` are still required.
  paper(
    '/api/v1/bills/public_pdf',
    ({ token = '' }) => {
      const { account, bill } = findPublicBill(state, token)
      return printBill(paperOf(account, bill))
    },
    true,
  )
  // Registered straight on `app`, without `paper`, so a browser that follows the link needs no
  // special headers.
  app.get<{ Params: { externalId: string } }>('/peers/bills/:externalId', ({ params }, reply) =>
    raw(reply, 'text/html; charset=utf-8', billPage(findPublicBill(state, params.externalId).bill)),
  )

  // Explanation

  on(
    'GET',
    '/api/v1/bills/smart_bill',
    { job: true, query: { bill_external_id: 'text' } },
    ({ userId, query }) => {
      const { account, bill } = findBill(state, userId, query.bill_external_id)
      return explainBill(state, account, bill)
    },
  )
  on(
    'GET',
    '/api/v1/bills/rate_stages',
    { job: true, query: { bill_external_id: 'text' } },
    ({ userId, query }) => rateStagesOf(findBill(state, userId, query.bill_external_id).account),
  )
  on(
    'GET',
    '/api/v1/bills/smart_bill/glossary',
    { query: { normalized_rate: 'text?', delinquency: 'bool' } },
    () => GLOSSARY,
  )
  on('GET', '/api/v1/smart_bill_questions/faqs', {}, () =>
    QUESTIONS.map(({ answer: _answer, ...question }) => question),
  )
  on('POST', '/api/v1/smart_bill_questions/:id', { job: true }, ({ params, body }) => {
    const question = QUESTIONS.find(({ id }) => String(id) === params.id)
    if (!question) throw new ApiError(404, 'not_found', 'No conocemos esa pregunta.')
    // Reports the first missing field only, and an empty value counts as missing. Question 3
    // requires nothing, hence the empty object below when no `smart_bill` was sent.
    const missing = question.faq_required_params.find((name) => !body[name])
    if (missing) throw new ApiError(400, 'param_is_missing', `Falta "${missing}".`)
    return { message: question.answer((body.smart_bill ?? {}) as Asked) }
  })

  // Digital bill

  on('GET', '/api/v1/utilities/digital_bill_terms_and_conditions', {}, () => ({
    digital_bill_terms_and_conditions_url: 'https://www.kalvexdigital.example/factura-digital',
  }))

  on('PUT', '/api/v2/accounts/contact_emails', { job: true, body: { accounts: 'list' } }, (call) => {
    const entries = call.body.accounts as EmailsEntry[]
    // Addresses, accounts and permissions are checked for the whole request before the first
    // change, so one refused entry leaves every account untouched.
    const wrong = entries.flatMap(({ contact_emails = [] }) => contact_emails).find((one) => !EMAIL.test(one))
    if (wrong !== undefined)
      throw new ApiError(422, 'failed_validation', `"${wrong}" no es una dirección de email.`)
    const accounts = entries.map((entry) => findAccount(state, call.userId, entry.client_number ?? ''))
    // Only an explicit `false` forbids it; an account without the field may be changed, unless it
    // is prepaid.
    if (accounts.some((account) => account.can_manage_digital_bill === false || account.is_prepaid))
      throw new ApiError(403, 'forbidden', 'No podés cambiar la factura digital de esta cuenta.')
    accounts.forEach((account, index) => changeEmails(account, entries[index] ?? {}))
    return { message: 'Guardamos los cambios de tu factura digital.' }
  })

  on(
    'GET',
    '/api/v1/procedures/sent_digital_bills',
    { job: true, query: { client_number: 'text' } },
    ({ userId, query }) => {
      const account = findAccount(state, userId, query.client_number)
      if (account.contact_emails.length === 0) return []
      // The newest six bills. The email shown is the first address the account has now, so
      // changing it changes every entry.
      return billsOf(state, account)
        .slice(0, SENT_BILLS)
        .map(({ amount, external_id, period, issued_on }) => ({
          amount,
          email: account.contact_emails[0],
          external_id,
          period,
          sent_at: `${issued_on}T09:00:00.000-03:00`,
        }))
    },
  )

  on(
    'POST',
    '/api/v1/procedures/forward_digital_bill',
    { job: true, body: { client_number: 'text', bill_external_id: 'text', emails: 'list' } },
    ({ userId, body }) => {
      // Called for its 404 alone: a bill that is not the user's cannot be forwarded.
      findBill(state, userId, body.bill_external_id)
      const { length } = body.emails
      // One to three addresses, each of them valid: none at all or four are refused alike.
      if (length === 0 || length > MOST_ADDRESSES || !body.emails.every((one) => EMAIL.test(String(one))))
        throw new ApiError(422, 'failed_validation', 'Revisá las direcciones de email.')
      return { message: 'Reenviamos tu factura digital.' }
    },
  )
}
