/** Vouchers for products that are delivered at home, and the benefits for an order. */
import { ApiError, definePart, type Routes } from './core'

/**
 * Adding a code makes an available voucher, a transfer puts it on its way, and cancelling brings
 * it back to available. No handler here sets the other three; they come from the sample.
 */
type Status = 'available' | 'on_transfer' | 'transferred' | 'expired' | 'redeemed'

/**
 * Typed by Status, so a new status doesn't compile until it has a label.
 */
const LABELS: Record<Status, string> = {
  available: 'Disponible',
  on_transfer: 'En transferencia',
  transferred: 'Transferido',
  expired: 'Vencido',
  redeemed: 'Canjeado',
}

/**
 * The token is what the paths call `:id`. The optional attributes belong to vouchers that were
 * transferred or redeemed.
 */
type Voucher = {
  stored_payment_method_token: string
  status: Status
  attributes: {
    expires_in: string
    assigned_on: string
    scan_code: string
    products: { product_external_id: number; name: string; quantity: number }[]
    applicable: boolean
    transferrable: boolean
    transfer_code?: string
    transferred_at?: string
    transference_email?: string
    transference_name?: string
    driver_name?: string
    distributor_name?: string
    redeemed_on?: string
  }
}

/**
 * This one object stands in each voucher that doesn't bring products of its own, so changing it in
 * place would change all of those.
 */
const GAS = { product_external_id: 10, name: 'Garrafa 10 kg', quantity: 1 }

export const digitalVouchersPart = definePart('digitalVouchers', ({ calendar }) => {
  // `more` is spread last to replace the defaults. Days count from today: 45 lies ahead, 0 is
  // today and -15 has passed. The status isn't worked out from the date, so an expired voucher
  // needs both to be given in agreement.
  const voucher = (
    token: string,
    status: Status,
    expiresIn: number,
    more: Partial<Voucher['attributes']> = {},
  ): Voucher => ({
    stored_payment_method_token: token,
    status,
    attributes: {
      expires_in: calendar.date(expiresIn),
      assigned_on: calendar.date(-20),
      scan_code: `VALE-${token}`,
      products: [GAS],
      applicable: true,
      transferrable: true,
      ...more,
    },
  })
  const recipient = { transference_email: 'raul.paz@example.com', transference_name: 'Raúl Paz' }
  return {
    vouchers: [
      voucher('VG100201', 'available', 45),
      voucher('VG100202', 'available', 0, {
        products: [{ product_external_id: 45, name: 'Tubo 45 kg', quantity: 2 }],
        applicable: false,
      }),
      voucher('VG100203', 'on_transfer', 60, {
        ...recipient,
        transfer_code: 'K7P2M9QX',
        transferred_at: calendar.moment(-1, '18:30:00'),
      }),
      voucher('VG100204', 'transferred', 30, {
        ...recipient,
        transferred_at: calendar.moment(-9, '09:05:00'),
      }),
      voucher('VG100205', 'expired', -15),
      voucher('VG100206', 'redeemed', 20, {
        driver_name: 'Mario Sosa',
        distributor_name: 'Reparto Sur',
        redeemed_on: calendar.moment(-3, '11:20:00'),
      }),
    ],
    /** Codes that can still be added. */
    codes: ['GAS12345', 'GAS67890'],
  }
})

/**
 * Offered without asking for a code. A product may appear more than once, with one benefit per
 * entry: product 10 has two.
 */
const BENEFITS = [
  {
    product_external_id: '10',
    name: 'Garrafa 10 kg',
    benefit: { benefit_code: 'INVIERNO10', benefit_category: 'cupones', type: 'PERCENT', value: 10 },
  },
  {
    product_external_id: '45',
    name: 'Tubo 45 kg',
    benefit: { benefit_code: 'TUBO1500', benefit_category: 'cupones', type: 'FIXED', value: 1500 },
  },
  {
    product_external_id: '10',
    name: 'Garrafa 10 kg',
    benefit: { benefit_code: 'JUBILADOS', benefit_category: 'convenio', type: 'PERCENT', value: 25 },
  },
]
/**
 * Answered when its code is given, and then alone, without the benefits above.
 */
const BY_CODE = {
  product_external_id: '15',
  name: 'Garrafa 15 kg',
  benefit: { benefit_code: 'VECINO20', benefit_category: 'cupones', type: 'PERCENT', value: 20 },
}

/**
 * Shared start of the voucher addresses, so that the list, detail and transfer routes move
 * together.
 */
const GATEWAY = '/api/v1/payments/digital_voucher'

export function digitalVouchers({ on, state }: Routes) {
  // Asks the state on each call, so the sample is made by the first request that needs it. Later
  // calls get the same object, which is why changes made by one handler are seen by the next.
  const data = () => state.get(digitalVouchersPart)
  // Gives the stored voucher itself, not a copy: the transfer handlers change what they get from
  // here.
  const find = (token?: string) => {
    const found = data().vouchers.find((one) => one.stored_payment_method_token === token)
    if (!found) throw new ApiError(404, 'not_found', 'No encontramos ese vale.')
    return found
  }
  // Copies the top level, so the status and its label stay as they were when the answer was made,
  // even if the job is collected later. The attributes are still the stored object.
  const shown = (voucher: Voucher) => ({ ...voucher, status_label: LABELS[voucher.status] })

  on(
    'GET',
    `${GATEWAY}/stored_methods`,
    { job: true, query: { page: 'int', page_size: 'int', status: 'list?' } },
    ({ query }) => {
      const { page, page_size: size, status } = query
      // The filter has a word of its own for vouchers on their way.
      const wanted = (status ?? []).map((word) => (word === 'processing' ? 'on_transfer' : word))
      // An absent or empty filter means all vouchers.
      const found = data().vouchers.filter((one) => wanted.length === 0 || wanted.includes(one.status))
      // Pages count from 1. Six vouchers at four a page: page 1 takes positions 0 to 3 and names 2
      // as the next, since 6 is more than 4; page 2 takes the remaining two and answers null,
      // since 6 isn't more than 8. List entries also carry the expiry date at their top level.
      return {
        stored_payment_methods: found
          .slice((page - 1) * size, page * size)
          .map((one) => ({ ...shown(one), expires_in: one.attributes.expires_in })),
        next_page: found.length > page * size ? page + 1 : null,
        metadata: {},
      }
    },
  )

  on('GET', `${GATEWAY}/stored_methods/:id`, { job: true, query: { address_id: 'text?' } }, ({ params }) =>
    shown(find(params.id)),
  )

  on(
    'POST',
    `${GATEWAY}/confirm_inscription`,
    { job: true, body: { inscription_token: 'text' } },
    ({ body }) => {
      const { codes, vouchers } = data()
      // The stored codes are in capitals, so "gas12345" is accepted too.
      const code = body.inscription_token.toUpperCase()
      if (!codes.includes(code)) throw new ApiError(422, 'unprocessable_entity', 'Ese código no existe.')
      // Takes the code out of the shared list, so that a second try answers 422. The check has to
      // come first: for an unknown code indexOf gives -1, and splice would then remove the last
      // code.
      codes.splice(codes.indexOf(code), 1)
      // Put at the front, so that the new voucher shows at the top of the first page.
      vouchers.unshift({
        stored_payment_method_token: `VG${state.nextId()}`,
        status: 'available',
        attributes: {
          expires_in: state.calendar.date(90),
          assigned_on: state.calendar.date(0),
          scan_code: code,
          products: [GAS],
          applicable: true,
          transferrable: true,
        },
      })
      return { message: 'Agregamos tu vale.' }
    },
  )

  on(
    'POST',
    `${GATEWAY}/stored_methods/:id/transfer`,
    { job: true, body: { email: 'text', name: 'text?' } },
    ({ body, params }) => {
      const voucher = find(params.id)
      // A voucher already on its way may be sent again, for instance to another address; it then
      // gets a new transfer code.
      if (voucher.status !== 'available' && voucher.status !== 'on_transfer')
        throw new ApiError(422, 'unprocessable_entity', 'Ese vale ya no se puede transferir.')
      voucher.status = 'on_transfer'
      const { attributes } = voucher
      const transfer_code = `K${state.nextId()}XP`
      // Changes the stored attributes in place. Without a name in the request, the one from an
      // earlier transfer stays.
      Object.assign(attributes, {
        transfer_code,
        transferred_at: state.calendar.moment(0, '12:00:00'),
        transference_email: body.email,
        transference_name: body.name ?? attributes.transference_name,
      })
      return { message: 'Enviamos el vale.', transfer_code, products: attributes.products }
    },
  )

  on('DELETE', `${GATEWAY}/stored_methods/:id/cancel_transfer`, { job: true }, ({ params }) => {
    const voucher = find(params.id)
    // A transfer can be called back while it is pending; once the status has moved on, this
    // answers 422.
    if (voucher.status !== 'on_transfer')
      throw new ApiError(422, 'unprocessable_entity', 'La otra persona ya agregó el vale.')
    // Just the status goes back. The details of the transfer stay among the attributes, and the
    // next transfer overwrites them.
    voucher.status = 'available'
    return { message: 'El vale vuelve a ser tuyo.' }
  })

  on(
    'GET',
    '/api/v1/benefits/products',
    { job: true, query: { simulation_id: 'text', benefit_code: 'text?' } },
    ({ query: { benefit_code: code } }) => {
      // An empty code counts as none and gets the general list. Any other is compared in capitals,
      // so "vecino20" works.
      if (!code) return { products: BENEFITS }
      if (code.toUpperCase() !== BY_CODE.benefit.benefit_code)
        throw new ApiError(422, 'unprocessable_entity', 'Ese código no es válido para tu pedido.')
      return { products: [BY_CODE] }
    },
  )
}
