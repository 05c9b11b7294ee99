/*
 * Tests the quick actions from their data to what a press does: conditions, the backend's
 * shortcuts, the configured catalogue, destinations, icons, the split between row and drawer, and
 * the favourites. Most of it runs as tables of cases against plain functions, without drawing a
 * component. Navigation and dispatch are shared mocks that are cleared before each test. The
 * expected labels and their order come from the loaded configuration and its translations, so a
 * change there can break these tests without any change in the code.
 */
import { UtilityConfiguration } from '@app/config'
import type { Account } from '@app/services/accountTypes'
import type { Shortcut } from '@app/services/shortcutsService'

import { conditionsAreValid } from './conditions'
import { newGetDrawerActions, oldGetDrawerActions } from './configured'
import { getDestinationAction } from './destinations'
import { getActionsToShow } from './QuickActions/actionsToShow'
import { getKnownIcon } from './icons'
import { addAndRemove, inOrder, orderOf } from './QuickActions/favorites'
import { CELL_HEIGHT, CELL_WIDTH, getOrder, swap } from './QuickActions/grid'
import { addCategory, getFavoritesShortcuts, getQuickActions } from './shortcuts'
import type { QuickActionItem } from './types'

/**
 * The ordinary account that the cases vary by spreading fields over it. Its is_prepaid is null on
 * purpose useful: the newer list has to read that as false.
 */
const account: Account = {
  id: 1,
  client_number: '10-1',
  holder_name: 'Lucía',
  rate: 'T1',
  profile: '3',
  is_prepaid: null,
}
/**
 * Joins the labels so that one string checks both the content and the order. A null list gives
 * undefined, an empty one an empty string.
 */
const names = (actions: readonly { label: string }[] | null) => actions?.map(({ label }) => label).join(', ')

const navigate = jest.fn()
const dispatch = jest.fn()
const navigation = { navigate, dispatch: jest.fn(), goBack: jest.fn() }
/**
 * The configured lists bind this context into their presses, so these mocks receive the calls.
 */
const context = { currentAccount: account, dispatch, formCode: {}, navigation, pathname: 'Dashboard' }

// Several tests read the first recorded call, which would otherwise belong to an earlier case.
beforeEach(() => jest.clearAllMocks())

// Conditions are alternatives, and the fields inside one are joined: with a 1 and b 2, the first
// condition fails on a and the second fits in both fields. An empty list is judged before the
// record, so it passes even for null.
it.each([
  { conditions: undefined, record: {}, passes: true, because: 'nothing is asked' },
  { conditions: [], record: null, passes: true, because: 'an empty list asks nothing' },
  { conditions: [{ a: 1 }], record: null, passes: false, because: 'there is no record' },
  { conditions: { a: 1 }, record: { a: 1 }, passes: false, because: 'it is no list' },
  { conditions: [{ a: 2 }, { a: 1, b: 2 }], record: { a: 1, b: 2 }, passes: true, because: 'one fits' },
  { conditions: [{ a: 1, b: 2 }], record: { a: 1 }, passes: false, because: 'a field is missing' },
  { conditions: [{ a: '1' }], record: { a: 1 }, passes: false, because: 'the type differs' },
])('conditions: $passes when $because', ({ conditions, record, passes }) => {
  expect(conditionsAreValid(conditions, record)).toBe(passes)
})

describe("the backend's shortcuts", () => {
  const shortcut = (id: number, fields: Partial<Shortcut> = {}): Shortcut => ({
    id,
    name: `S${id}`,
    order: id,
    scope: 'account',
    channels: ['mobile_ios'],
    destination: 'offices',
    enabled: true,
    ...fields,
  })

  // Three outcomes are told apart: true, false for an action that is listed but switched off, and
  // undefined for one that isn't listed at all. The account's conditions switch an action off,
  // while those of the user remove it.
  it.each<{ fields: Partial<Shortcut>; enabled?: boolean; because: string }>([
    { fields: {}, enabled: true, because: 'nothing speaks against it' },
    { fields: { enabled: false }, enabled: false, because: 'the backend switched it off' },
    {
      fields: { filters: { accountConditions: [{ profile: '0' }] } },
      enabled: false,
      because: 'it is not for this account',
    },
    { fields: { filters: { userConditions: [{ premium: true }] } }, because: 'it is not for this user' },
    { fields: { channels: ['web'] }, because: 'it is for another channel' },
    { fields: { scope: 'user' }, because: 'it belongs elsewhere' },
    { fields: { destination: 'constructor' }, because: 'it leads nowhere' },
  ])('enabled: $enabled when $because', ({ fields, enabled }) => {
    // When the shortcut is filtered out the list is empty, so action is undefined and so is its
    // enabled.
    const [action] = getQuickActions({
      currentAccount: account,
      currentScope: 'account',
      currentUser: { id: 7, email: 'a@b.c', premium: false },
      shortcuts: [shortcut(1, fields)],
    })
    expect(action?.enabled).toBe(enabled)
  })

  it('come in their order; equal ones as the backend sent them', () => {
    // Numbers 1 and 3 share order 5, so they must keep the sequence in which they were sent,
    // behind number 2.
    const shortcuts = [shortcut(1, { order: 5 }), shortcut(2, { order: 1 }), shortcut(3, { order: 5 })]
    const source = { currentAccount: account, currentScope: 'account', shortcuts }
    expect(names(getQuickActions(source))).toBe('S2, S1, S3')
  })

  // C comes after B but joins A, because the group x was opened first.
  it('are grouped by the first occurrence of a category', () => {
    const actions = [
      { label: 'A', category: 'x' },
      { label: 'B', category: 'y' },
      { label: 'C', category: 'x' },
    ]
    expect(addCategory(actions).map(({ title, buttons }) => `${title}: ${names(buttons)}`)).toEqual([
      'x: A, C',
      'y: B',
    ])
  })

  // Null and an empty list mean different things: the tenant has no favourites, or the user hasn't
  // chosen one yet.
  it('are no favourites where the tenant has none', () => {
    expect(getFavoritesShortcuts({ enabled: false, favoriteActions: [{ label: 'A' }] })).toBeNull()
    expect(getFavoritesShortcuts({ enabled: true, currentAccount: account })).toEqual([])
  })
})

describe('configured actions', () => {
  const usual = 'Ajustes de cuenta, Servicio Técnico, Atención al usuario'
  const last = 'Mis turnos, Depósito anticipado, Seg. tarifaria'

  // Both generations run on the same account, since their rules differ. For profile 0 the older
  // list keeps the payment plan and the digital bill, while the conditions of the recent one drop
  // them; for street lighting both drop them.
  it.each<{ of: string; fields: Partial<Account>; old: string; recent: string }>([
    {
      of: 'a usual account',
      fields: {},
      old: `${usual}, Plan de pagos, Factura digital, Débito automático, ${last}`,
      recent: `${usual}, Plan de pagos, Factura digital, Débito automático, ${last}`,
    },
    {
      of: 'a prepaid account',
      fields: { is_prepaid: true },
      old: `${usual}, Plan de pagos, ${last}`,
      recent: `${usual}, Plan de pagos, ${last}`,
    },
    {
      of: 'a low profile',
      fields: { profile: '0' },
      old: `${usual}, Plan de pagos, Factura digital, Débito automático, ${last}`,
      recent: `${usual}, Débito automático, ${last}`,
    },
    {
      of: 'street lighting',
      fields: { profile: '2_POSTES' },
      old: `${usual}, Débito automático, ${last}`,
      recent: `${usual}, Débito automático, ${last}`,
    },
  ])('of $of', ({ fields, old, recent }) => {
    // The account's own fields are spread last so that they replace the usual ones.
    const own = { ...context, currentAccount: { ...account, ...fields } }
    expect(names(oldGetDrawerActions(own))).toBe(old)
    expect(names(newGetDrawerActions(own))).toBe(recent)
  })

  it('stand without an account too', () => {
    // With no record to compare, the actions with conditions fall out: the payment plan, the
    // digital bill and the automatic debit. Those that ask nothing stay.
    expect(names(newGetDrawerActions({ ...context, currentAccount: null }))).toBe(`${usual}, ${last}`)
  })

  // Covers the branches of the digital bill and the payment plan. A case has either a route or a
  // message, and null as a permission counts as allowed.
  it.each<{ label: string; fields: Partial<Account>; route?: string; message?: boolean }>([
    {
      label: 'Factura digital',
      fields: { adherence_to_digital_bill: 'unsubscribed' },
      route: 'ManageEbillingWorkflow',
    },
    {
      label: 'Factura digital',
      fields: { adherence_to_digital_bill: 'subscribed' },
      route: 'ManageEBilling',
    },
    { label: 'Factura digital', fields: { can_manage_digital_bill: false }, message: true },
    { label: 'Plan de pagos', fields: { can_manage_payment_plan: null }, route: 'PaymentPlan' },
    { label: 'Plan de pagos', fields: { can_manage_payment_plan: false }, message: true },
  ])('"$label" of $fields', ({ label, fields, route, message = false }) => {
    // The restriction message waits on a timer. Fake timers have to be in place before the press,
    // and running them all brings the message at once.
    jest.useFakeTimers()
    const actions = newGetDrawerActions({ ...context, currentAccount: { ...account, ...fields } })
    // The argument satisfies the type, but the press uses the context that the list was built
    // with.
    actions.find((action) => action.label === label)?.onPress?.({ navigation, dispatch })
    jest.runAllTimers()
    jest.useRealTimers()
    // For a restricted account route is undefined, which checks that nothing was opened.
    expect(navigate.mock.calls[0]?.[0]).toBe(route)
    expect(dispatch.mock.calls.length > 0).toBe(message)
  })
})

// The consumption history is a tab, so it is opened through Home with its parameters nested. The
// payment plans ignore the given parameters and send their own. 'toString' must not be taken for a
// destination through what objects inherit.
it.each([
  { destination: 'offices', opens: ['CommercialOffices', { id: 3 }] },
  {
    destination: 'consumption_history',
    opens: ['Home', { screen: 'ConsumptionHistory', params: { id: 3 } }],
  },
  { destination: 'payment_plans', opens: ['PaymentPlan', { useAccountSelector: true }] },
  { destination: 'toString', opens: undefined },
  { destination: undefined, opens: undefined },
])('the destination $destination opens $opens', ({ destination, opens }) => {
  getDestinationAction({ destination, destination_params: { id: 3 }, navigation, dispatch })
  // Where nothing opens there is no first call, and undefined equals the expected undefined.
  expect(navigate.mock.calls[0]).toEqual(opens)
})

// The first two cases have a name the app doesn't hold: one gets the icon of its destination, the
// other the default. The last two keep their name, one because it is known and one because it is
// an address.
it.each([
  { name: 'IconCalendarDollar', destination: 'payment_plans', icon: 'IconCoins' },
  { name: 'IconCalendarDollar', destination: 'toString', icon: 'IconCircleArrowRight' },
  { name: 'IconBell', destination: 'payment_plans', icon: 'IconBell' },
  { name: 'https://cdn/x.svg', destination: 'payment_plans', icon: 'https://cdn/x.svg' },
])('draws $icon for $name', ({ destination, icon, name }) => {
  expect(getKnownIcon(name, destination)).toBe(icon)
})

describe('what the main row shows', () => {
  // Label and id are the same number, so the expected strings can be read as ids.
  const actions = Array.from({ length: 9 }, (_, index) => ({ id: index + 1, label: String(index + 1) }))
  const { shortcuts } = UtilityConfiguration
  const { enabled } = shortcuts
  // The cases write to the shared configuration object, so its switch, read before any case runs,
  // is put back after each of them.
  afterEach(() => {
    shortcuts.enabled = enabled
  })

  // Four actions fill a line exactly and need no drawer; with six, the fourth place goes to the
  // button that opens it and three remain. With favourites on, the account's row starts with its
  // settings, which leaves three places: 1, 2 and 3 fit, while with 5 and 2 chosen the last place
  // opens the drawer with the rest.
  it.each([
    { favoritesOn: false, scope: 'account', lines: 1, count: 4, main: '1, 2, 3, 4', drawer: '' },
    { favoritesOn: false, scope: 'account', lines: 1, count: 6, main: '1, 2, 3, Ver más', drawer: '4, 5, 6' },
    { favoritesOn: false, scope: 'account', lines: 2, count: 6, main: '1, 2, 3, Ver más', drawer: '4, 5, 6' },
    {
      favoritesOn: true,
      scope: 'user',
      lines: 1,
      count: 5,
      main: '1, 2, 3, Ver más',
      drawer: '1, 2, 3, 4, 5',
    },
    {
      favoritesOn: true,
      scope: 'account',
      lines: 1,
      count: 3,
      main: 'Ajustes de cuenta, 1, 2, 3',
      drawer: '1, 2, 3',
    },
    {
      favoritesOn: true,
      scope: 'account',
      lines: 1,
      count: 5,
      chosen: [5, 2],
      main: 'Ajustes de cuenta, 5, 2, Ver más',
      drawer: '1, 3, 4',
    },
    {
      favoritesOn: true,
      scope: 'account',
      lines: 2,
      count: 6,
      chosen: [5, 2],
      main: 'Ajustes de cuenta, 5, 2, Ver más',
      drawer: '1, 3, 4, 6',
    },
  ])(
    '$main of $count in $lines line(s)',
    ({ favoritesOn, scope, lines, count, chosen = [], main, drawer }) => {
      shortcuts.enabled = favoritesOn
      // The favourites are looked up in the order of chosen, so 5 comes before 2 in the row as
      // well.
      const shown = getActionsToShow({
        openDrawer: jest.fn(),
        scope,
        lines: lines === 2 ? 2 : 1,
        actions: actions.slice(0, count),
        favorites: chosen.flatMap((id) => actions.filter((action) => action.id === id)),
      })
      expect([names(shown.mainActions), names(shown.drawerActions)]).toEqual([main, drawer])
    },
  )
})

describe('favourites', () => {
  // The ids start at 0, so the cases also cover an id that is falsy.
  const [p, q, r, s] = ['P', 'Q', 'R', 'S'].map((label, id): QuickActionItem => ({ id, label }))

  // P and Q are favourites at the start. A removed one goes to the end of the others, and an added
  // one to the end of the favourites. With a limit of 2 the list is full, so pressing R changes
  // nothing.
  it.each([
    { id: 0, max: 3, favorites: 'Q', others: 'R, S, P', hasRoom: true, because: 'a favourite is removed' },
    { id: 2, max: 3, favorites: 'P, Q, R', others: 'S', hasRoom: false, because: 'the last place is taken' },
    { id: 2, max: 2, favorites: 'P, Q', others: 'R, S', hasRoom: false, because: 'there is no place' },
  ])('are $favorites when $because', ({ id, max, favorites, others, hasRoom }) => {
    const edited = addAndRemove(id, [p, q], [r, s], max)
    expect(names(edited.favoritesActionsList)).toBe(favorites)
    expect(names(edited.drawerActionsList)).toBe(others)
    expect(edited.canAddShortcut).toBe(hasRoom)
  })

  // P starts at place 0. A drag of 0.9 columns rounds to place 1 and exchanges it with Q; 2.2
  // columns and 0.4 rows round to column 2 of row 0, where R is. A drag of 0.4 rounds back to its
  // own place, a whole row down finds a place that nobody holds, and to the left of the grid
  // getOrder gives -1.
  it.each([
    { x: 0.9 * CELL_WIDTH, y: 0, order: 'Q, P, R' },
    { x: 2.2 * CELL_WIDTH, y: 0.4 * CELL_HEIGHT, order: 'R, Q, P' },
    { x: 0.4 * CELL_WIDTH, y: 0, order: 'P, Q, R' },
    { x: 0, y: CELL_HEIGHT, order: 'P, Q, R' },
    { x: -CELL_WIDTH, y: 0, order: 'P, Q, R' },
  ])('are $order after the first was dragged to $x, $y', ({ x, y, order }) => {
    // An order is keyed by strings, so the numeric id has to be converted before swap compares it.
    const dragged = swap(orderOf([p, q, r]), String(p.id), getOrder(x, y))
    expect(names(inOrder([p, q, r], dragged))).toBe(order)
  })
})
