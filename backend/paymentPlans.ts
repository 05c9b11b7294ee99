/** Payment plans: what of an account's debt can be paid in installments, and the plans that were made of it. */
import { debtsOf, findAccount, LOCAL, payDebt } from './accounts'
import { printCoupon, printPlan } from './billDocuments'
import { ApiError, type BackendState, definePart, type Routes } from './core'
import type { Calendar } from './dates'

/**
 * The parts of one installment, each rounded to cents: what comes off the debt, the interest, and
 * the tax on that interest.
 */
type Breakdown = { principal_amount: number; interest_amount: number; tax_amount: number }

/**
 * One payment of a plan, numbered from 1. When there is a down payment it has number 1 and the
 * regular installments start at 2.
 */
type Installment = {
  installment_number: number
  issued_on: string
  expiration_on: string
  total_amount: number
  status: 'pending' | 'finished'
  status_label: string
  details: Breakdown & { late_charge_amount: number; stamps_amount: number }
}

/**
 * A debt as it was when the plan was made: its id, and the balance that the client and the backend
 * agreed on.
 */
type PlanDebt = { debt_id: string; balance: number }

/**
 * Its keys are also the possible statuses of a plan, so a new status begins with a label here.
 */
const LABELS = {
  draft: 'borrador',
  pending_payment: 'anticipo pendiente',
  payment_in_progress: 'pago en proceso',
  active: 'activo',
  canceled: 'anulado',
}

/**
 * A plan as it is stored. downPayment is 0 when nothing is paid up front; otherwise it equals the
 * total of the first installment, and both come from the same call to readPlan. The reference is
 * how a gateway's payment finds its plan.
 */
export type Plan = {
  payment_plan_id: string
  client_number: string
  created_at: string
  status: keyof typeof LABELS
  debts: PlanDebt[]
  downPayment: number
  reference: string
  installments: Installment[]
}

/** What is paid up front, in percent of the debt. */
const LEAST = 10
const MOST = 30
/**
 * In percent per year, without compounding: splitDebt divides it by 1200 to get the monthly
 * fraction.
 */
const ANNUAL_RATE = 45.5
/**
 * Applies to the interest and not to the principal: 100 of interest carries 21 of tax.
 */
const TAX = 0.21
/**
 * The allowed numbers of installments, each with or without interest. readPlan accepts a request
 * only if both match a row here.
 */
const OFFERS = [
  { installments: 3, with_interest: false, suggested: true },
  { installments: 6, with_interest: true, suggested: true },
  { installments: 12, with_interest: true, suggested: true },
  { installments: 9, with_interest: true, suggested: false },
  { installments: 18, with_interest: true, suggested: false },
]

const money = (amount = 0) =>
  `$${amount.toLocaleString('es-AR', { minimumFractionDigits: 2, maximumFractionDigits: 2 })}`
const cents = (amount: number) => Math.round(amount * 100) / 100
/**
 * Rounded once more after adding, since amounts in cents can still sum to something like
 * 0.30000000000000004.
 */
const sum = (amounts: readonly number[]) => cents(amounts.reduce((total, amount) => total + amount, 0))

/** Equal installments: the interest on what is left, the tax on that, and the rest off the debt. */
function splitDebt(amount: number, count: number, withInterest: boolean): Breakdown[] {
  // 45.5 / 1200 is about 0.0379, or 3.79% a month.
  const rate = withInterest ? ANNUAL_RATE / 1200 : 0
  // Tax is charged on the interest, so the debt effectively grows by 1.21 times the rate: about
  // 4.59% a month.
  const growth = rate * (1 + TAX)
  // The annuity formula, which keeps principal, interest and tax together constant. For 96400 in 6
  // installments it gives about 18743. Without interest it would be 0 / 0, hence the plain
  // division: 46560 in 3 is 15520.
  const payment = growth ? (amount * growth) / (1 - (1 + growth) ** -count) : amount / count
  let owed = amount
  return Array.from({ length: count }, (_, index) => {
    // Interest is due on what is still owed, so it shrinks from month to month while the principal
    // grows. For 96400 the first month has 3655.17 of interest and 767.59 of tax, which leaves
    // about 14320 for the principal.
    const interest = cents(owed * rate)
    const tax = cents(interest * TAX)
    // The last one takes the cents that rounding has left.
    const principal = cents(index === count - 1 ? owed : payment - interest - tax)
    // Lowered by the rounded principal, so the last installment can settle the exact remainder:
    // 100 in 3 without interest gives 33.33, 33.33 and 33.34.
    owed -= principal
    return { principal_amount: principal, interest_amount: interest, tax_amount: tax }
  })
}

const totalOf = ({ interest_amount, principal_amount, tax_amount }: Breakdown) =>
  sum([principal_amount, interest_amount, tax_amount])

/** The down payment is the first installment; the others follow month by month. */
function schedule(
  calendar: Calendar,
  debt: number,
  downPayment: number,
  count: number,
  withInterest: boolean,
): Installment[] {
  // The down payment bears no interest or tax, as it is paid before any time has run.
  const upFront = { principal_amount: downPayment, interest_amount: 0, tax_amount: 0 }
  // Interest is worked out on the debt less the down payment. With one, the result has count + 1
  // entries.
  const parts = [...(downPayment > 0 ? [upFront] : []), ...splitDebt(debt - downPayment, count, withInterest)]
  // The down payment falls due at calendar.date(2). The shift in the index makes the first regular
  // installment land on dayOfMonth(1, 10) in both cases: it has index 1 after a down payment and
  // index 0 without one.
  return parts.map((details, index) => ({
    installment_number: index + 1,
    issued_on: calendar.date(),
    expiration_on:
      index === 0 && downPayment > 0
        ? calendar.date(2)
        : calendar.dayOfMonth(index + (downPayment > 0 ? 0 : 1), 10),
    total_amount: totalOf(details),
    status: 'pending',
    status_label: 'pendiente',
    details: { ...details, late_charge_amount: 0, stamps_amount: 0 },
  }))
}

const finish = (installments: Installment[], count: number) =>
  installments.slice(0, count).forEach((installment) => {
    // These are the plan's own objects, since slice copies the list and not its entries. Status
    // and label must change together: the amounts go by the status, and the label is what is sent
    // next to it.
    installment.status = 'finished'
    installment.status_label = 'pagada'
  })

function samplePlans({ calendar }: BackendState): Plan[] {
  // A plan that has been running for a while. Its due dates are recomputed from month offset -1,
  // where schedule would begin at 1, so that the two installments marked as paid below are the
  // ones at offsets -1 and 0.
  const running = schedule(calendar, 96400, 0, 6, true).map((installment, index) => ({
    ...installment,
    expiration_on: calendar.dayOfMonth(index - 1, 10),
  }))
  finish(running, 2)
  // The first sample waits for its down payment: 20% of 58200 is 11640, and the remaining 46560
  // makes three installments of 15520. The second one is active and had nothing to pay up front.
  return [
    {
      payment_plan_id: '7702',
      client_number: '10-1001002',
      created_at: calendar.moment(-1, '16:42:00'),
      status: 'pending_payment',
      debts: [{ debt_id: '1002-00000296', balance: 58200 }],
      downPayment: 11640,
      reference: 'PLAN-7702',
      installments: schedule(calendar, 58200, 11640, 3, false),
    },
    {
      payment_plan_id: '7655',
      client_number: '10-1001002',
      created_at: calendar.moment(-75, '09:10:00'),
      status: 'active',
      debts: [{ debt_id: '1002-00000290', balance: 96400 }],
      downPayment: 0,
      reference: 'PLAN-7655',
      installments: running,
    },
  ]
}

/** The newest first. */
export const plansPart = definePart('paymentPlans', (state) => ({ plans: samplePlans(state) }))

/**
 * A confirmed plan holds its debts, so offeredDebts leaves them out. Drafts and canceled plans
 * don't hold any.
 */
const isConfirmed = ({ status }: Plan) => status !== 'draft' && status !== 'canceled'
/**
 * While a payment is in progress the plan isn't payable, which keeps a second down payment from
 * being started.
 */
const isPayable = ({ status }: Plan) => status === 'pending_payment'

/**
 * Builds the answer for the app, with the totals worked out from the installments on each call.
 */
function shown(plan: Plan) {
  const left = plan.installments.filter(({ status }) => status === 'pending')
  // The amount per installment is read from the last entry, because the first may be the down
  // payment. Plan 7702 has 4 entries, the first of 11640, and reports 15520. The entry count
  // includes the down payment. A canceled plan has nothing left to pay, even though its
  // installments are still pending.
  return {
    payment_plan_id: plan.payment_plan_id,
    created_at: plan.created_at,
    status: plan.status,
    status_label: LABELS[plan.status],
    installments: plan.installments.length,
    installment_amount: plan.installments.at(-1)?.total_amount ?? 0,
    total_amount: sum(plan.installments.map(({ total_amount }) => total_amount)),
    initial_amount: sum(plan.debts.map(({ balance }) => balance)),
    remaining_amount: plan.status === 'canceled' ? 0 : sum(left.map(({ total_amount }) => total_amount)),
    requires_initial_payment: plan.downPayment > 0,
    payment_enabled: isPayable(plan),
    confirmed: isConfirmed(plan),
    cancellable: plan.status === 'draft' || isPayable(plan),
    initial_payment_amount: plan.downPayment,
    payment_reference: plan.reference,
    details: {
      annual_nominal_rate: plan.installments.some(({ details }) => details.interest_amount > 0)
        ? ANNUAL_RATE
        : 0,
      terms_and_conditions: 'https://www.kalvexdigital.example/planes-de-pago/terminos',
      installments_details: plan.installments,
    },
  }
}

/** The plan whose down payment goes under this reference at a gateway. */
export const planOf = (state: BackendState, reference: string | undefined): Plan | undefined =>
  state.get(plansPart).plans.find((plan) => plan.reference === reference)

/** A down payment is taken once, whole, and only while it is due. */
export function checkDownPayment(plan: Plan, item: { client_number: string; amount: number }): void {
  // The account is compared first, so an item for another account is refused as such, whatever the
  // plan's status.
  if (plan.client_number !== item.client_number) {
    throw new ApiError(400, 'invalid_param', 'El plan es de otra cuenta.')
  }
  // The amount must be equal to the cent: for plan 7702 that is 11640, and a part of it is refused
  // just like a payment that comes too late.
  if (!isPayable(plan) || plan.downPayment !== item.amount) {
    throw new ApiError(422, 'failed_validation', 'El anticipo de ese plan ya no está pendiente de pago.')
  }
}

/** The debts live on in the plan. */
function begin(state: BackendState, userId: number, plan: Plan): void {
  // The point at which the plan takes over: it becomes active, and its debts are passed to payDebt
  // one by one so that they aren't owed a second time next to the installments.
  plan.status = 'active'
  const { id } = findAccount(state, userId, plan.client_number)
  for (const debt of plan.debts) payDebt(state, id, debt.debt_id)
}

/**
 * For a plan with a down payment, which is then its first installment; that one is marked as paid
 * and the plan starts.
 */
export function settleDownPayment(state: BackendState, userId: number, plan: Plan): void {
  finish(plan.installments, 1)
  begin(state, userId, plan)
}

/**
 * Between "pending_payment" and "active": the plan can't be paid again or canceled, but it still
 * counts as confirmed, so its debts remain taken.
 */
export const leaveDownPaymentPending = (plan: Plan): void => {
  plan.status = 'payment_in_progress'
}

/**
 * The fields of a plan request, shared by creating and changing a draft. PlanRequest below is the
 * same shape as a type, so they have to be kept in step.
 */
const PLAN = {
  client_number: 'text',
  installments: 'int',
  debts: 'list',
  initial_payment_percentage: 'num?',
  with_interest: 'bool?',
} as const

type PlanRequest = {
  client_number: string
  installments: number
  debts: unknown[]
  initial_payment_percentage?: number
  with_interest?: boolean
}

export function paymentPlans({ on, state }: Routes) {
  const data = () => state.get(plansPart)

  /** Overdue debts that no plan has taken yet, the newest first. */
  const offeredDebts = (accountId: number) => {
    // The ids of the debts in confirmed plans. A debt in someone's draft can still be offered,
    // which is why confirmation checks again.
    const taken = new Set(
      data().plans.flatMap((plan) => (isConfirmed(plan) ? plan.debts.map(({ debt_id }) => debt_id) : [])),
    )
    // Debts that expire later than now aren't offered, since a plan is for what is overdue.
    return debtsOf(state, accountId).filter(
      ({ external_id, first_expiration_on }) =>
        first_expiration_on < state.calendar.moment() && !taken.has(external_id),
    )
  }
  // The plan is looked up by its id among all plans, so the user has to be checked against its
  // account afterwards. The account that findAccount returns isn't needed here.
  const ownPlan = (userId: number, id: string) => {
    const plan = data().plans.find(({ payment_plan_id }) => payment_plan_id === id)
    if (!plan) throw new ApiError(404, 'not_found', 'No encontramos ese plan de pagos.')
    findAccount(state, userId, plan.client_number)
    return plan
  }
  /** Only some accounts pay a part up front. */
  const asksDownPayment = (accountId: number) => accountId === LOCAL

  // Turns what the client sent into debts that can be financed, or throws. Each must be on offer
  // at this moment with the same balance, so a client with an outdated list can't make a plan for
  // the wrong amount. Building new objects drops any other fields that were sent.
  const readDebts = (accountId: number, records: readonly unknown[]): PlanDebt[] => {
    const offered = offeredDebts(accountId)
    const debts = records.map((record) => {
      const { balance, debt_id } = record as Partial<PlanDebt>
      const debt = offered.find(({ external_id }) => external_id === debt_id)
      if (!debt) throw new ApiError(422, 'failed_validation', 'Esa deuda ya no se puede financiar.')
      if (debt.balance !== balance) {
        throw new ApiError(400, 'invalid_param', '"balance" no es lo que se debe.')
      }
      return { debt_id: debt.external_id, balance }
    })
    if (debts.length === 0) throw new ApiError(400, 'invalid_param', 'El plan no tiene deudas.')
    return debts
  }
  const readDownPayment = (accountId: number, debt: number, percentage: number | undefined) => {
    // Where a down payment is asked for, the percentage is required and both limits are allowed,
    // 10 and 30. For other accounts it must be left out; even 0 is refused.
    const isRight = asksDownPayment(accountId)
      ? percentage !== undefined && percentage >= LEAST && percentage <= MOST
      : percentage === undefined
    if (!isRight) throw new ApiError(400, 'invalid_param', '"initial_payment_percentage" no corresponde.')
    // 20 percent of 58200 gives 11640; without a percentage the result is 0, which the rest of the
    // code takes as "no down payment".
    return cents((debt * (percentage ?? 0)) / 100)
  }
  // Checks a request and works out the plan from it, without changing any state. A request that
  // fails therefore leaves the existing plans as they were.
  const readPlan = (userId: number, body: PlanRequest) => {
    const account = findAccount(state, userId, body.client_number)
    const debts = readDebts(account.id, body.debts)
    const offer = OFFERS.find(({ installments }) => installments === body.installments)
    // The client has to repeat whether the offer bears interest. Leaving with_interest out never
    // matches, because undefined differs from both true and false.
    if (!offer || offer.with_interest !== body.with_interest) {
      throw new ApiError(400, 'invalid_param', 'No se ofrecieron esas cuotas.')
    }
    const debt = sum(debts.map(({ balance }) => balance))
    const downPayment = readDownPayment(account.id, debt, body.initial_payment_percentage)
    const installments = schedule(state.calendar, debt, downPayment, offer.installments, offer.with_interest)
    // Holds what a request determines. The id, status, creation time and reference are left to the
    // caller, which lets the same result serve for a new plan and for a change.
    return { client_number: account.client_number, debts, downPayment, installments }
  }

  on('GET', '/api/v1/payment_plans', { job: true, query: { client_number: 'text' } }, ({ query, userId }) => {
    const { client_number } = findAccount(state, userId, query.client_number)
    const plans = data().plans.filter((plan) => plan.client_number === client_number)
    return { payment_plans: plans.map((plan) => shown(plan)) }
  })

  on(
    'GET',
    '/api/v1/payment_plans/:id',
    { job: true, query: { client_number: 'text' } },
    async ({ params, query, userId }) => {
      const plan = ownPlan(userId, params.id)
      // ownPlan has already tied the plan to the user; this makes sure that it also belongs to the
      // account being asked about, as one user can have several.
      if (plan.client_number !== query.client_number) {
        throw new ApiError(400, 'invalid_param', 'El plan es de otra cuenta.')
      }
      // The document is made anew on each request from the current installments and sent as base64
      // within the JSON answer.
      const paper = await printPlan({
        holder: findAccount(state, userId, plan.client_number),
        id: plan.payment_plan_id,
        installments: plan.installments.map(({ installment_number: number, total_amount: amount }) => ({
          amount,
          number,
        })),
      })
      return { ...shown(plan), base64: paper.toString('base64') }
    },
  )

  on(
    'POST',
    '/api/v1/payment_plans/feasibility',
    {
      job: true,
      body: { client_number: 'text', document_type: 'text?', document_number: 'text?', gender: 'text?' },
    },
    ({ body, userId }) => {
      const account = findAccount(state, userId, body.client_number)
      const debts = offeredDebts(account.id)
      // Having nothing to finance is an error here and not an empty list, so a successful answer
      // has at least one debt.
      if (debts.length === 0) {
        throw new ApiError(
          422,
          'failed_validation',
          'La cuenta no tiene deuda vencida que se pueda pagar en cuotas.',
        )
      }
      // The limits are null for an account without a down payment, which matches readDownPayment
      // refusing a percentage for it.
      const withDownPayment = asksDownPayment(account.id)
      return {
        debt_description: '',
        debts: debts.map(({ balance, client_number, external_id, issued_on, period }) => ({
          debt_id: external_id,
          client_number,
          debt_type: 'bill',
          balance,
          period,
          issued_on,
          required: false,
          message: '',
        })),
        can_select_debt_items: true,
        min_initial_payment_percentage: withDownPayment ? LEAST : null,
        max_initial_payment_percentage: withDownPayment ? MOST : null,
        initial_payment_options: [],
      }
    },
  )

  on(
    'POST',
    '/api/v1/payment_plans/installments',
    { job: true, body: { client_number: 'text', debts: 'list', initial_payment_percentage: 'num?' } },
    ({ body, userId }) => {
      const { id } = findAccount(state, userId, body.client_number)
      const debt = sum(readDebts(id, body.debts).map(({ balance }) => balance))
      // What is left to be split after the down payment: 58200 at 20 percent leaves 46560.
      const financed = debt - readDownPayment(id, debt, body.initial_payment_percentage)
      return {
        default_installments: OFFERS.map((offer) => {
          // Uses the same split as schedule, so the amounts quoted here are those the plan will
          // have. The first installment stands for all; the last may differ by some cents. The
          // total leaves out the down payment.
          const parts = splitDebt(financed, offer.installments, offer.with_interest).map(totalOf)
          return {
            ...offer,
            installment_amount: parts[0],
            total_amount: sum(parts),
            subLabel: `de ${money(parts[0])}`,
          }
        }),
        initial_amount: debt,
        maximum_installments: 0,
      }
    },
  )

  on('POST', '/api/v1/payment_plans', { job: true, body: PLAN }, ({ body, userId }) => {
    // Taken before the request is checked, so a refused plan leaves a gap in the numbers. The
    // reference is built from the same id.
    const id = String(state.nextId())
    const plan: Plan = {
      ...readPlan(userId, body),
      payment_plan_id: id,
      created_at: new Date().toISOString(),
      status: 'draft',
      reference: `PLAN-${id}`,
    }
    // New plans go to the front, which keeps the list with the newest first. As a draft the plan
    // doesn't reserve its debts yet.
    data().plans.unshift(plan)
    return shown(plan)
  })

  on('PUT', '/api/v1/payment_plans/:id', { job: true, body: PLAN }, ({ body, params, userId }) => {
    const plan = ownPlan(userId, params.id)
    // Once confirmed, a plan's amounts are fixed: the debts are held and a coupon may refer to its
    // down payment.
    if (plan.status !== 'draft') {
      throw new ApiError(422, 'failed_validation', 'El plan ya fue confirmado.')
    }
    // readPlan finishes before Object.assign begins, so a refused change leaves the draft whole.
    // The stored object is updated in place and keeps its id, reference, status and creation time.
    return shown(Object.assign(plan, readPlan(userId, body)))
  })

  on('PUT', '/api/v1/payment_plans/:id/confirmation', { job: true }, ({ params, userId }) => {
    const plan = ownPlan(userId, params.id)
    if (plan.status !== 'draft') {
      throw new ApiError(422, 'failed_validation', 'El plan ya fue confirmado.')
    }
    // Called for its checks alone. Since the draft was made, another plan may have taken a debt or
    // a balance may have changed: of two drafts over the same debt, the first to be confirmed gets
    // it and the second fails with 422.
    readDebts(findAccount(state, userId, plan.client_number).id, plan.debts)
    // With a down payment the debts stay open until settleDownPayment is called; without one there
    // is nothing to wait for and the plan begins at once.
    if (plan.downPayment > 0) plan.status = 'pending_payment'
    else begin(state, userId, plan)
    return { payment_plan_id: plan.payment_plan_id }
  })

  on('DELETE', '/api/v1/payment_plans/:id', { job: true }, ({ params, userId }) => {
    const plan = ownPlan(userId, params.id)
    // The same rule as "cancellable" in shown. An active plan is past this point, because its
    // debts have already been settled on the account.
    if (plan.status !== 'draft' && !isPayable(plan)) {
      throw new ApiError(422, 'failed_validation', 'El plan ya no se puede anular.')
    }
    // The plan stays in the list as canceled. Its debts were not paid off yet, so there is nothing
    // to restore: they are on offer again as soon as no confirmed plan holds them.
    plan.status = 'canceled'
  })

  on(
    'GET',
    '/api/v2/payment_plans/:id/coupon',
    { job: true, query: { client_number: 'text' } },
    async ({ params, query, userId }) => {
      const plan = ownPlan(userId, params.id)
      const holder = findAccount(state, userId, query.client_number)
      // The coupon covers the down payment and not the regular installments. It carries the plan's
      // reference, the same one that planOf searches by.
      const total = plan.downPayment
      const paper = await printCoupon({
        holder,
        reference: plan.reference,
        items: [{ label: `Anticipo del plan de pagos ${plan.payment_plan_id}`, amount: total }],
        total,
      })
      return { base64: paper.toString('base64') }
    },
  )
}
