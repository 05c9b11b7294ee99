/*
 * Checks the list of cards as plain data, without rendering: each case builds an input with mocked
 * handlers, looks a card up by its id and calls its onClick. What the card does is read from the
 * mock that was called. The tenant's configuration is a shared object that the tests change in
 * place, so it is switched on before them and put back after them.
 */
import { UtilityConfiguration } from '@app/config'

import { BALANCE_TO_PAY, type CardsInput, DOWNLOAD, getCardsInfo, SMART_BILL } from './cards'

const { actions } = UtilityConfiguration.billDetails.parameters
/**
 * A deep copy, taken before anything is changed; a shallow one would share the nested action
 * objects and change along with them.
 */
const before = structuredClone(actions)

const { canRememberCards } = UtilityConfiguration.payment.parameters

// With the actions switched on, a card that is absent is absent because of the input or another
// setting, not its own switch.
beforeAll(() => {
  canRememberCards.enabled = true
  for (const action of Object.values(actions)) action.enabled = true
})
afterAll(() => {
  canRememberCards.enabled = false
  Object.assign(actions, before)
})

/**
 * Makes fresh mocks on each call, so call counts don't leak between cases. The defaults describe
 * an account that can pay 500.
 */
const input = (more: Partial<CardsInput> = {}): CardsInput => ({
  account: { id: 1 },
  balance: 500,
  isPayableBalance: true,
  canGoToBillsAndPayments: true,
  handleDownloadBill: jest.fn(),
  handleGoToBillsAndPayments: jest.fn(),
  handleGoToRechargeWorkflow: jest.fn(),
  handleGoToSmartBill: jest.fn(),
  handleInitPaymentFlow: jest.fn(),
  openAdherence: jest.fn(),
  ...more,
})
/**
 * Does nothing when the card is missing or has no handler, so a test has to check the mocks to
 * notice that.
 */
const press = (id: string, given: CardsInput) =>
  getCardsInfo(given)
    .find((card) => card.id === id)
    ?.onClick?.()

it.each([
  { more: {}, card: 'pays', because: 'there is a balance' },
  { more: { balance: 0 }, card: 'pays', because: 'a balance of zero is shown' },
  { more: { balance: -20 }, card: 'missing', because: 'a credit isn’t shown' },
  { more: { balance: null }, card: 'missing', because: 'the balance isn’t known' },
  { more: { balanceError: 'No' }, card: 'missing', because: 'the balance has failed' },
  { more: { isPayableBalance: false }, card: 'disabled', because: 'nothing may be paid' },
  { more: { account: { is_prepaid: true }, balance: null }, card: 'recharges', because: 'it is prepaid' },
  {
    more: { account: { is_prepaid: true, payment_blocked: true }, balance: null },
    card: 'disabled',
    because: 'a prepaid account is blocked',
  },
])('the payment card is $card when $because', ({ more, card }) => {
  const given = input(more)
  const found = getCardsInfo(given).find(({ id }) => id === BALANCE_TO_PAY)
  found?.onClick?.()
  // Collects every outcome that holds, and the comparison with a single word then also fails when
  // two hold at once, such as a card that is disabled and still pays.
  const does = [
    !found && 'missing',
    found?.disabled && 'disabled',
    jest.mocked(given.handleInitPaymentFlow).mock.calls.length === 1 && 'pays',
    jest.mocked(given.handleGoToRechargeWorkflow).mock.calls.length === 1 && 'recharges',
  ]
  expect(does.filter(Boolean)).toEqual([card])
})

it('offers the download only where it is allowed outright', () => {
  // The values other than true stay hidden, so an unknown permission counts as a refusal.
  const offers = [true, null, undefined, false].map((canDownloadBills) =>
    getCardsInfo(input({ canDownloadBills })).some(({ id }) => id === DOWNLOAD),
  )
  expect(offers).toEqual([true, false, false, false])
})

it('suggests the digital bill before the explanation, where the tenant wants it', () => {
  // Changes the shared configuration inside the test; the copy that afterAll assigns back holds
  // the earlier value.
  actions.smartBill.hasSmartBillCondition = true
  const onPaper = input({ account: { adherence_to_digital_bill: 'unsubscribed' } })
  press(SMART_BILL, onPaper)
  expect(onPaper.openAdherence).toHaveBeenCalled()
  expect(onPaper.handleGoToSmartBill).not.toHaveBeenCalled()

  const adhered = input({ account: { adherence_to_digital_bill: 'subscribed' } })
  press(SMART_BILL, adhered)
  expect(adhered.handleGoToSmartBill).toHaveBeenCalled()
})
