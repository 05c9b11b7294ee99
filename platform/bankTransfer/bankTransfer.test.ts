/*
 * Replaces the gateway's library with one mock and feeds its callback good, bad and missing
 * answers, to check what getBanks and getToken make of each.
 */
import { connectBankTransfers } from '.'

const mockRequest = jest.fn()
jest.mock('@kushki/js', () => ({
  Kushki: class {
    requestBankList = mockRequest
    /**
     * Drops the transfer, so that the callback comes first here as in requestBankList and one
     * implementation serves both.
     */
    requestTransferToken = (_transfer: unknown, done: unknown): void => void mockRequest(done)
  },
}))

const { getBanks, getToken } = connectBankTransfers({ merchantId: 'm', isTest: true })
const refusal = { code: 'K002', error: 'Network Error', message: 'Ha ocurrido un error inesperado.' }
const transfer = {
  amount: 5,
  bankId: '1',
  callbackUrl: '',
  description: '',
  documentNumber: '1',
  email: '',
}

// Each answer goes to both calls; a row names just the results that differ from an error without
// words. A token, for example, is no list of banks.
it.each([
  {
    answer: [
      { code: '0', name: 'Elegí' },
      { code: '7', name: 'Río' },
    ],
    banks: { data: [{ code: '7', name: 'Río' }] },
  },
  { answer: { token: 'abc' }, token: { data: 'abc' } },
  { answer: refusal, banks: { error: refusal.message }, token: { error: refusal.message } },
  ...[null, undefined, '<html>', []].map((answer) => ({
    answer,
    banks: { error: '' },
    token: { error: '' },
  })),
])('understands $answer', async ({ answer, banks = { error: '' }, token = { error: '' } }) => {
  mockRequest.mockImplementation((done: (given: unknown) => void) => done(answer))
  expect(await getBanks()).toEqual(banks)
  expect(await getToken(transfer)).toEqual(token)
})

it('fails when the library throws or never answers', async () => {
  mockRequest.mockImplementationOnce(() => {
    throw new Error('window is not defined')
  })
  expect(await getBanks()).toEqual({ error: '' })

  // Faked before the call, so that the timer started inside it can be run at once.
  jest.useFakeTimers()
  mockRequest.mockImplementationOnce(() => undefined)
  const answer = getBanks()
  jest.runAllTimers()
  expect(await answer).toEqual({ error: '' })
  jest.useRealTimers()
})
