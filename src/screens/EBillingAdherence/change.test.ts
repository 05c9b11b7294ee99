/*
 * Runs getChange on four answers to the same two offered accounts, and shows that chosen accounts
 * decide before the wish for no more suggestions does.
 */
import { getChange } from './change'

/**
 * With none chosen, both numbers come back in clientNumbers; otherwise just the chosen ones do.
 */
const offered = [{ client_number: '1' }, { client_number: '2' }]

it.each([
  { because: 'nothing was chosen', values: {}, change: undefined },
  {
    because: 'an account was chosen',
    values: { accounts: ['2'], emailValue: 'Casa@b.co' },
    change: { clientNumbers: ['2'], emails: ['Casa@b.co'], joins: true },
  },
  {
    because: 'the customer wants no more suggestions',
    values: { accounts: [], dontShowAgain: true },
    change: { clientNumbers: ['1', '2'], emails: ['own@b.co'], joins: false },
  },
  {
    because: 'an account was chosen after all, which hid that wish',
    values: { accounts: ['1'], dontShowAgain: true, emailValue: 'a@b.co' },
    change: { clientNumbers: ['1'], emails: ['a@b.co'], joins: true },
  },
])('changes $change when $because', ({ values, change }) => {
  expect(getChange(values, offered, 'own@b.co')).toEqual(change)
})
