/*
 * Runs the action that alertsTypes returns for an alert and checks what it reaches: navigation,
 * the store's dispatch or the opening of a link. Just the platform's opening function is mocked,
 * so route lookup, destinations and the link check run for real.
 */
import { openAddress } from '@platform/links'

import { alertsTypes } from './alertTypes'

jest.mock('@platform/links', () => ({ openAddress: jest.fn(async () => undefined) }))

const navigate = jest.fn()
/**
 * Kept apart from the dispatch inside navigation, so that the payment test counts store actions
 * alone.
 */
const dispatch = jest.fn()
const navigation = { navigate, dispatch: jest.fn(), goBack: jest.fn() }
const run = (actionType?: string, meta = {}) => alertsTypes({ actionType, meta, navigation, dispatch })

beforeEach(() => jest.clearAllMocks())

it.each([
  {
    type: 'claim',
    meta: { form_code: 'f1', destination: 'MyTurns' },
    label: 'Generar reclamo',
    opens: ['UserForm', { formCode: 'f1', formType: 'Forms::Claim' }],
  },
  { type: 'claim', meta: { destination: 'MyTurns' }, label: 'Generar reclamo', opens: ['MyTurns'] },
  { type: 'claim', meta: { destination: 'Nowhere' }, label: 'Generar reclamo', opens: undefined },
  { type: 'claim', meta: {}, label: 'Generar reclamo', opens: ['NewClaim', { type: 'claim' }] },
  {
    type: 'procedure',
    meta: { button_text: 'Ver' },
    label: 'Generar trámite',
    opens: ['NewProcedure', { type: 'procedure' }],
  },
  {
    type: 'navigation',
    meta: { destination: 'claims', button_text: 'Ver' },
    label: 'Ver',
    opens: ['Home', { screen: 'TechnicalService', params: { destination: 'claims', button_text: 'Ver' } }],
  },
  { type: 'other', meta: {}, label: undefined, opens: undefined },
])('an alert of type $type with $meta opens $opens', ({ type, meta, label, opens }) => {
  // An unknown type returns neither action nor label, hence the optional call below.
  const { action, buttonLabel } = run(type, meta)
  action?.()
  expect(buttonLabel).toBe(label)
  // Without a call the first entry is undefined, so a row with opens undefined demands that
  // nothing was navigated to.
  expect(navigate.mock.calls[0]).toEqual(opens)
})

it.each(['payments', 'Payments'])('starts a payment for "%s"', (destination) => {
  run('navigation', { destination }).action?.()
  expect(dispatch).toHaveBeenCalledTimes(1)
  expect(navigate).not.toHaveBeenCalled()
})

it.each([
  ['https://kalvexdigital.example/a', true],
  ['market://details?id=x', true],
  ['JavaScript:alert(1)', false],
  ['java\nscript:alert(1)', false],
  [' file:///etc/hosts', false],
  ['', false],
])('opens the link %j: %s', (link, opened) => {
  // Nothing is awaited before the check, so the link has to be opened synchronously within the
  // press.
  run('redirect', { link }).action?.()
  expect(openAddress).toHaveBeenCalledTimes(opened ? 1 : 0)
})
