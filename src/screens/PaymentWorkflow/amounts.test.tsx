import { act, waitFor } from '@testing-library/react-native'

import { buildKeys } from '@app/config/buildKeys'
import type { AppNavigation } from '@app/navigation/params'
import { navigationRef } from '@app/navigation/navigationRef'
import type { Debt } from '@app/services/accountTypes'
import { getPaymentPayload } from '@app/services/payments/payload'
import { renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { network } from '@platform/testing/network'

import { METHODS } from './PaymentSelection/methods'
import { getSteps } from './steps'
import { chooseDebts } from './submits'

const mockPages: string[] = []
jest.mock('@platform/webview', () => ({
  WebView: ({ source }: { source: { html?: string } }) => {
    mockPages.push(source.html ?? '')
    return null
  },
}))
jest.mock('@platform/crypto/encryption', () => ({ encryptText: (text: string) => text }))

const account = { id: 1, client_number: '10-1', holder_name: 'Lucía Ferreyra', rate: 'T1' }
const debt = (id: string, amount: number, balance?: number): Debt => ({
  external_id: id,
  client_number: '10-1',
  amount,
  balance,
  payable: true,
})

const selections = [
  { of: 'a whole debt', debts: [debt('A', 62497.22)], total: 62497.22 },
  { of: 'a partly paid debt', debts: [debt('A', 73395, 29358)], total: 29358 },
  {
    of: 'debts whose sum carries noise',
    debts: [debt('A', 62497.22), debt('B', 56588.79)],
    total: 119086.01,
  },
  {
    of: 'debts that would lose a peso',
    debts: [71890.81, 24898.15, 1.04].map((amount, id) => debt(`${id}`, amount)),
    total: 96790,
  },
]

type Asked = { items: { amount: number }[]; total_amount?: number }

const inCents = (amount: unknown) => Math.round(Number(amount) * 100)

/** Takes the payment as far as the gateway's own step, and draws that. */
async function payWith(method: string, debts: Debt[]) {
  const store = createAppStore()
  store.dispatch(accountActions.getCurrentAccountSuccess(account))
  store.dispatch(paymentActions.paymentInit({ currentStep: 1, accountId: 1, clientNumber: '10-1' }))
  const navigation = navigationRef as unknown as AppNavigation
  const context = {
    goToNextStep: jest.fn(),
    goToPrevStep: jest.fn(),
    ids: {},
    isOpen: () => true,
    navigation,
    steps: [],
  }
  store.dispatch(chooseDebts({ debts }, { ...context, paymentFlowData: {} }))
  const { paymentFlowData } = store.getState().payment
  const step = getSteps({ hasStoredCard: false, hasVoucher: false, methodSelected: method }).find(
    ({ finalStep }) => finalStep,
  )
  if (!step) throw new Error(`No step for ${method}`)
  const props = { ...context, currentStep: 3, navigateBack: jest.fn(), onSubmit: jest.fn(), paymentFlowData }
  await renderScreens(store, { PaymentWorkflow: () => <step.Component {...props} /> })
  return paymentFlowData
}

beforeEach(() => {
  network.reset()
  mockPages.length = 0
  Object.assign(buildKeys, {
    SERVIPAG_URL: 'https://pay',
    MACRO_URL: 'https://pay',
    PLUSPAGOS_URL: 'https://pay',
  })
  network.answerJob('POST', '/api/v1/payments/payment_identification', {
    body: { external_payment_id: 'T1', redirect_url: 'https://pay', qr: 'code' },
  })
})

describe.each(selections)('$of', ({ debts, total }) => {
  it.each([
    METHODS.MACRO,
    METHODS.MERCADOPAGO,
    METHODS.PAGADITO,
    METHODS.PAYWAY,
    METHODS.PLUSPAGOS,
    METHODS.RIPSA_DEBIT,
    METHODS.RIPSA_QR,
    METHODS.SERVIPAG,
    METHODS.WEBPAY,
  ])('costs at %s what the screen says', async (method) => {
    network.answerJob('GET', '/api/v1/accounts/1/complete_debts', { body: { debts } })
    const { amount } = await payWith(method, debts)
    expect(amount).toBe(total)

    const isRequest = ({ path }: { path: string }) => path.endsWith('payment_identification')
    await waitFor(() => expect(network.sent.some(isRequest)).toBe(true), { timeout: 5000 })
    const [request] = network.sent.filter(isRequest)
    const { items, total_amount: asked = total } = request.body as Asked
    expect(asked).toBe(total)
    expect(items.reduce((sum, item) => sum + inCents(item.amount), 0)).toBe(inCents(total))

    const written = {
      [METHODS.MACRO]: inCents(total),
      [METHODS.PLUSPAGOS]: inCents(total),
      [METHODS.SERVIPAG]: total,
    }
    const inPage = written[method as keyof typeof written]
    if (inPage) await waitFor(() => expect(mockPages.join()).toMatch(new RegExp(`\\b${inPage}\\b`)))
    await act(async () => undefined)
  })

  it('costs by card what the screen says', () => {
    const payload = getPaymentPayload({
      amount: total,
      debts: debts.map((one) => ({ ...one, amount: one.balance ?? one.amount })),
    })
    expect(payload.total_amount).toBe(total)
    expect(payload.bills.reduce((sum, bill) => sum + inCents(bill.amount), 0)).toBe(inCents(total))
  })
})
