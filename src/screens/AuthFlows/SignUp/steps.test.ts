/*
 * Checks which steps a customer gets and what follows each, by passing the list from stepsFor to
 * stepAfter. Some cases switch flags in the shared tenant configuration, which stepsFor reads on
 * every call, so the flags are put back after each test.
 */
import { UtilityConfiguration } from '@app/config'

import { stepAfter, stepsFor } from './steps'

const known = { step: 'PersonalInformation', requireEmailValidation: true, requirePhoneValidation: false }
const { signUp } = UtilityConfiguration.auth

afterEach(() => {
  signUp.withIdentityValidationStep = true
  signUp.stages.PhoneValidation.show = false
})

describe('the way through the sign-up', () => {
  it.each([
    { from: 'IdentityValidation', customer: {}, next: 'EmailValidation', because: 'the e-mail needs a code' },
    {
      from: 'IdentityValidation',
      customer: { requireEmailValidation: false },
      next: undefined,
      because: 'a provider has confirmed the e-mail, so the session starts',
    },
    {
      from: 'Signup',
      customer: { step: 'Signup', requireEmailValidation: false },
      next: 'PersonalInformation',
      because: 'the account is chosen first',
    },
    { from: 'EmailValidation', customer: {}, next: undefined, because: 'nothing else is asked' },
  ])('goes from $from to $next when $because', ({ from, customer, next }) => {
    expect(stepAfter(from, stepsFor({ ...known, ...customer }))).toBe(next)
  })

  it('never leads a customer without a session to the telephone’s code', () => {
    signUp.stages.PhoneValidation.show = true
    // With show on, stepsFor does list the telephone's step after the e-mail's; it is stepAfter
    // that turns that name into undefined.
    expect(stepAfter('EmailValidation', stepsFor(known))).toBeUndefined()
  })

  it('has the telephone’s step for who must confirm one, though the tenant hides it', () => {
    const names = stepsFor({ ...known, step: 'PhoneValidation', requirePhoneValidation: true })
    // requirePhoneValidation is tested before the stage's show flag, so the hidden step still gets
    // through the filter.
    expect(names.at(-1)?.name).toBe('PhoneValidation')
  })

  it('asks no questions where the tenant has none', () => {
    signUp.withIdentityValidationStep = false
    expect(stepAfter('PersonalInformation', stepsFor(known))).toBe('EmailValidation')
  })
})
