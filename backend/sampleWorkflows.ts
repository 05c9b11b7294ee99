/** The workflows that the sample distributor offers, step by step. */
import { debtsOf } from './accounts'
import { ApiError, type BackendState } from './core'
import type { BackendField } from './sampleForms'
import type { BackendAccount } from './sampleAccounts'

export type WorkflowRun = {
  id: number
  code: string
  userId: number
  account: BackendAccount
  /** The key of the step that waits for an answer. */
  step: string
  /** Everything that was answered. */
  values: Record<string, unknown>
  createdAt: string
  isCancelled?: boolean
}

/**
 * The type promises nothing about the values, so each next has to test what it relies on.
 */
type Given = Record<string, unknown>
/**
 * What a step can see. The run comes without its id, so a step can't depend on one. Writing to
 * run.values is how a step leaves something for later steps.
 */
type Place = { state: BackendState; run: Omit<WorkflowRun, 'id'> }

/**
 * next does two jobs: it throws when the answer won't do, and otherwise returns the key of the
 * step to go to. context is a function because what it gives can depend on the run and on the
 * debts at that moment.
 */
type Step = {
  name: string
  /** The app draws the step itself. */
  code?: string
  brief_description?: string
  detailed_description?: string
  fields?: BackendField[]
  context?: (place: Place) => Record<string, unknown>
  /** Where the answer leads; a step without it is the last. */
  next?: (given: Given, place: Place) => string
}

/**
 * first and the keys that next returns must exist in steps. They are plain strings, so the type
 * check won't catch a misspelt one.
 */
export type BackendWorkflow = { code: string; name: string; first: string; steps: Record<string, Step> }

/**
 * Shared by the fields built here and never reset. One call of sampleWorkflows builds twelve
 * fields, so the first call hands out 7001 to 7012 and a second starts at 7013. An id therefore
 * changes from call to call, while the key stays.
 */
let lastFieldId = 7000
/**
 * The id line raises the counter and order reads it afterwards, so both get the same number; with
 * order placed first, it would lag one behind. more comes last and may override any of these.
 */
const field = (type: string, key: string, title: string, more: Partial<BackendField> = {}): BackendField => ({
  id: (lastFieldId += 1),
  key,
  title,
  type: `Fields::${type}`,
  order: lastFieldId,
  suborder: 1,
  section: 1,
  ...more,
})
/**
 * The value is the label itself, accent included, so the keypad's light step has to compare with
 * 'Sí'.
 */
const yesOrNo = ['Sí', 'No'].map((name, index) => ({ id: 7500 + index, name, value: name, order: index }))

/**
 * Returns the error without throwing it, so the caller writes throw.
 */
const refuse = (message: string) => new ApiError(422, 'failed_validation', message)
/**
 * A missing key, something that isn't a list and an empty list all end in the same 400. The cast
 * at the end checks nothing, so callers still have to test the items.
 */
const listOf = (given: Given, key: string): Given[] => {
  const list = given[key]
  if (!Array.isArray(list) || list.length === 0)
    throw new ApiError(400, 'param_is_missing', `Falta "${key}".`)
  return list as Given[]
}
/**
 * Rounds to cents because binary decimals leave traces: 0.1 + 0.2 gives 0.30000000000000004, which
 * times 100 rounds to 30 and comes back as 0.3. An empty list gives 0; an item without the key
 * turns the sum into NaN.
 */
const sumOf = (list: readonly Given[], key: string) =>
  Math.round(list.reduce((sum, item) => sum + Number(item[key]), 0) * 100) / 100

/**
 * Has no next, which makes it a last step.
 */
const end = (name: string, text: string): Step => ({ name, fields: [field('Label', 'fin', text)] })

/** A type, a brand and so on, of each appliance. */
const isAppliance = (item: Given) => typeof item.tipo_artefacto === 'string' && 'numero_serie' in item

const keypad = (code: string): BackendWorkflow => ({
  code,
  name: 'Vinculación del teclado',
  first: 'serial',
  steps: {
    serial: {
      name: 'Número de tu teclado',
      brief_description: 'Está en la etiqueta de la parte de atrás.',
      detailed_description:
        'Para vincular el teclado necesitás **tenerlo enchufado** a menos de 20 metros del medidor.',
      fields: [
        field('Text', 'numero_teclado', 'Número de serie', {
          required: true,
          field_validations: [
            { name: 'minLength', params: { min: 8, errorMessage: 'El número tiene 8 dígitos' } },
          ],
        }),
      ],
      next: ({ numero_teclado: number }) => {
        if (number === '00000000') throw refuse('No encontramos un teclado con ese número.')
        return 'light'
      },
    },
    light: {
      name: '¿Se encendió la luz verde?',
      brief_description: 'Puede tardar hasta un minuto.',
      fields: [field('Radio', 'luz', 'Luz del teclado', { required: true, field_options: yesOrNo })],
      // Anything but an exact 'Sí' leads to the visit, a missing answer included.
      next: ({ luz }) => (luz === 'Sí' ? 'bound' : 'visit'),
    },
    bound: end('Listo', '¡Listo! Tu teclado quedó vinculado con el medidor. Ya podés cargar tus recargas.'),
    visit: end('Visita', 'Un técnico va a revisar tu medidor dentro de las próximas 48 horas.'),
  },
})

/**
 * Spreads each debt into a new object before adding the two flags, so the debts that debtsOf
 * returns don't get them.
 */
const debtsContext = ({ state, run: { account } }: Place) => ({
  debts: debtsOf(state, account.id).map((debt) => ({ ...debt, selected: false, required: false })),
})
/**
 * The debts step's next only checks the answer, so it must be in run.values before a later context
 * is asked for. Until then this gives an empty list, and the balance is 0.
 */
const chosenDebts = ({ run }: Place) => (run.values.debts ?? []) as Given[]

const receiptsContext = (place: Place) => ({
  balance: sumOf(chosenDebts(place), 'balance'),
  receipts: chosenDebts(place).map(({ balance, client_number, external_id }) => ({
    id: external_id,
    cuenta_id: client_number,
    saldo: balance,
  })),
})

/**
 * The first three values are also keys of steps in wf_pagar, which is how its type step finds the
 * next one. The two coupon values are translated there, so a new type needs a step of the same
 * name or a case of its own.
 */
const PAYMENT_TYPES = [
  ['mercadopago', 'Mercado Pago'],
  ['pluspagos', 'PlusPagos'],
  ['kushki_pse', 'Transferencia bancaria'],
  ['pago_total', 'Cupón por el total'],
  ['pago_parcial', 'Cupón por una parte'],
].map(([value, description], index) => ({ id: index + 1, value, configuration: { description } }))

/**
 * One object shared by three workflows, each of which must have put debts and payment_type in
 * run.values before it gets here.
 */
const coupon: Step = {
  name: 'Cupón de pago',
  code: 'cupon_pago_impreso',
  context: ({ run, state }) => ({
    debts: chosenDebts({ run, state }),
    payment_type: run.values.payment_type,
  }),
}

/**
 * value is also the most that may be paid. For the third product it is 8200 pending plus 800
 * interest, 9000.
 */
const PRODUCTS = [
  { id: 1, name: 'Energía eléctrica', value: 18250.5, required: true },
  { id: 2, name: 'Alumbrado público', value: 2400, min_value: 500 },
  { id: 3, name: 'Financiación de medidor', value: 9000, pending_balance: 8200, interest_value: 800 },
]
const choosesProducts = (name: string, code: string): Step => ({
  name,
  code,
  context: () => ({ products: PRODUCTS, min_payment_amount: 1000 }),
  next: (given, { run }) => {
    const chosen = listOf(given, 'products')
    // The whole list is checked before the run is touched, so one bad item leaves it unchanged.
    // For product 2, 2400 passes, while 0, 2401 and the text '2400' are turned down.
    for (const { id, value } of chosen) {
      const offered = PRODUCTS.find((product) => product.id === id)
      if (typeof value !== 'number' || !offered || value <= 0 || value > offered.value) {
        throw new ApiError(400, 'invalid_param', 'El monto de un servicio no es válido.')
      }
    }
    // Gives the coupon step what it reads: 2400 for product 2 becomes a debt with external_id
    // 'P-2' and amount 2400. Object.assign changes the values in place and keeps the other
    // answers.
    Object.assign(run.values, {
      debts: chosen.map(({ id, value }) => ({
        external_id: `P-${String(id)}`,
        client_number: run.account.client_number,
        amount: value,
      })),
      payment_type: 'separacion_factura',
    })
    return 'coupon'
  },
})

export const sampleWorkflows = (): BackendWorkflow[] => [
  keypad('wf_vinculacion_teclado'),
  keypad('wf_servicio_tecnico_ruzi'),
  {
    code: 'wf_pagar',
    name: 'Pagar',
    first: 'debts',
    steps: {
      debts: {
        name: 'Elegí qué pagar',
        code: 'facturas_a_pagar',
        context: debtsContext,
        next: (given, { run, state }) => {
          const owed = debtsOf(state, run.account.id)
          for (const debt of listOf(given, 'debts')) {
            // Compared with what is owed now, since a debt can change between showing the list and
            // answering. One that is no longer found gives undefined, and the ?. below turns that
            // into the same refusal.
            const held = owed.find(({ external_id }) => external_id === debt.external_id)
            if (!held?.payable || held.balance !== debt.balance) {
              throw refuse('La deuda cambió. Volvé a elegirla.')
            }
          }
          return 'type'
        },
      },
      type: {
        name: '¿Cómo querés pagar?',
        code: 'tipo_pago',
        context: (place) => ({
          balance: sumOf(chosenDebts(place), 'balance'),
          payment_types: PAYMENT_TYPES,
        }),
        next: ({ payment_type: type }) => {
          if (type === 'pago_parcial') return 'part'
          return type === 'pago_total' ? 'coupon' : String(type)
        },
      },
      mercadopago: { name: 'Mercado Pago', code: 'redirect_mercadopago', context: receiptsContext },
      pluspagos: { name: 'PlusPagos', code: 'redirect_pluspagos', context: receiptsContext },
      kushki_pse: {
        name: 'Transferencia bancaria',
        code: 'kushki_pse',
        context: (place) => ({ debts: chosenDebts(place) }),
      },
      part: {
        name: 'Pagá una parte',
        code: 'pago_parcial',
        context: (place) => ({
          balance: sumOf(chosenDebts(place), 'balance'),
          min_payment_amount: 1000,
          banner: 'Podés pagar una parte de tu deuda y el resto más adelante.',
        }),
        next: ({ amount }, place) => {
          // Takes whole amounts as text: '1500' passes and becomes the number 1500, while
          // '1500.50', an empty text and the number 1500 are turned down.
          if (typeof amount !== 'string' || !/^\d+$/.test(amount)) {
            throw new ApiError(400, 'invalid_param', '"amount" lleva sólo dígitos.')
          }
          // What is left stays owed of the first debt.
          place.run.values.debts = [{ ...chosenDebts(place)[0], amount: Number(amount) }]
          return 'coupon'
        },
      },
      coupon,
    },
  },
  {
    code: 'wf_servicios',
    name: 'Pagar servicios',
    first: 'products',
    steps: { products: choosesProducts('Elegí los servicios', 'servicios_a_pagar'), coupon },
  },
  {
    code: 'wf_deuda_diferida',
    name: 'Liquidar deuda diferida',
    first: 'products',
    steps: { products: choosesProducts('Elegí qué liquidar', 'liquidar_deuda_diferida'), coupon },
  },
  {
    code: 'wf_Reconexion',
    name: 'Reconexión del servicio',
    first: 'request',
    steps: {
      request: {
        name: 'Datos de la reconexión',
        fields: [
          field('TextArea', 'comentario', 'Indicaciones para la cuadrilla', {
            placeholder: 'Timbre, portón…',
          }),
        ],
        next: () => 'payment',
      },
      payment: {
        name: 'Pagá lo adeudado',
        code: 'payment_workflow',
        context: ({ run: { account } }) => ({
          nis: account.client_number,
          request_number: `RX-${account.id}`,
          request_data_response: { body: { response_body: { CONTENIDO: 'null' } } },
          claimable_debt_response: null,
        }),
        next: ({ payment_success: isPaid }, { run, state }) => {
          // The state must already show the payment when this runs. An answer of true needs no
          // debts left and false needs at least one; a missing payment_success equals neither and
          // gets the 400.
          const isSettled = debtsOf(state, run.account.id).length === 0
          if (isPaid !== isSettled) {
            throw new ApiError(400, 'invalid_param', '"payment_success" no es lo que pasó con el pago.')
          }
          return isPaid ? 'done' : 'refused'
        },
      },
      done: end(
        'Listo',
        'Recibimos tu pago. Vamos a reconectar el servicio dentro de las próximas 24 horas.',
      ),
      refused: {
        name: 'El pago fue rechazado',
        brief_description: 'No se cobró nada. Podés intentar de nuevo.',
        fields: [field('Label', 'aviso', 'Presioná "Siguiente" para volver a pagar.')],
        // Closes a loop: payment and refused alternate until the debts are settled.
        next: () => 'payment',
      },
    },
  },
  {
    code: 'wf_artefactos',
    name: 'Artefactos dañados',
    first: 'appliances',
    steps: {
      appliances: {
        name: '¿Qué se dañó?',
        code: 'datos_artefactos',
        next: (given) => {
          // listOf has to come first, because every() is true for an empty list.
          if (!listOf(given, 'artefactos').every(isAppliance)) {
            throw new ApiError(400, 'invalid_param', 'Faltan datos de un artefacto.')
          }
          return 'done'
        },
      },
      done: end('Listo', 'Registramos tu reclamo. Te vamos a escribir para coordinar la revisión.'),
    },
  },
]
