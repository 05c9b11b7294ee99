/*
 * Holds what the screens know of the customer's accounts: the list, the current account, and the
 * balance, alerts, periods, debts and groups around them. A request usually passes through three
 * cases: its start raises a loading flag, and its success or failure lowers it again.
 * `currentAccountId` is the account last asked for by a change and `currentAccount` the one whose
 * record has arrived, so the two differ while a change loads. An account can stand both in
 * `currentAccount` and in `accounts`; replaceIn and the helpers built on it keep the two copies
 * alike.
 */
import { UtilityConfiguration } from '@app/config'
import { merge, without } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { formatExternalPaymentMethods } from './paymentMethods'
import {
  type Account,
  type AccountAlert,
  type AccountDebtsAnswer,
  type AccountExecutive,
  type AccountFilters,
  type AccountGroupsSummary,
  type AccountLookupRecord,
  type AccountState,
  actions,
  type AssociationStep,
  type BalanceEntry,
  type BilledPeriod,
  type DebtWithSubconcepts,
  type TechnicalStatus,
} from './types'

/** How many periods a chart shows at first. */
const VISIBILITY = 6

/**
 * `balance` and `alerts` are keyed by account id, and a missing key means that nothing is held for
 * that account. `currentAccountId` stays undefined until the first change of account, since the
 * account loaded at the start is written to `currentAccount` alone. `tempAccountDetails` is null
 * before a lookup, which differs from the empty list of a lookup that found nothing.
 */
export const initialState: AccountState = {
  accounts: [],
  accountsBeforeReload: [],
  currentAccount: null,
  currentAccountId: undefined,
  updatedAccounts: [],
  loadingGetAccounts: false,
  getAccountsError: null,
  loadingGetAccount: false,
  getAccountError: null,
  changeAccountAndViewLoading: false,
  isListView: false,
  inAccountSelector: false,
  associationPending: false,
  currentStep: 'AccountInput',
  tempAccount: null,
  tempAccountDetails: null,
  tempAccountList: [],
  loadingAccountDetails: false,
  loadingAddAccount: false,
  balance: {},
  balanceLoading: false,
  balanceError: false,
  alerts: {},
  alertsLoading: false,
  alertsError: undefined,
  periods: [],
  periodsLoading: false,
  periodsError: null,
  minIndex: 0,
  maxIndex: 0,
  deletingAccount: false,
  updateAliasModalVisible: false,
  updateAliasLoading: false,
  groups: [],
  groupsLoading: false,
  groupsError: null,
  createNewGroupLoading: false,
  createNewGroupError: null,
  createOrModifyGroupLoading: false,
  createOrModifyGroupError: null,
  accountFilters: {},
  procedureFilters: {},
  accountDebts: [],
  accountPaymentMethods: [],
  accountDebtsMessage: null,
  loadingAccountDebts: false,
  errorAccountDebts: null,
  currentDebt: {},
  loadingGetDebtSubconcepts: false,
  errorDebtSubconcepts: null,
  accountExecutive: {},
  accountExecutiveLoading: undefined,
  accountExecutiveError: undefined,
  technicalStatus: {},
  technicalStatusLoading: false,
  technicalStatusError: null,
}

/**
 * For failures whose message comes inside an object. Others, such as those of the list, the groups
 * and the alias, carry the bare text, so the type has to fit what the thunk sends.
 */
type Failure = SliceAction<{ error: string }>
/**
 * Optional, so that an action without it counts as an ordinary load.
 */
type AfterPayment = { afterPayment?: boolean }

/** An action that only writes these keys. */
const write = (changes: Partial<AccountState>) => (state: AccountState) => merge(state, changes)

/**
 * An id that isn't in the list adds nothing and gives back the same array, as happens while a
 * reload has emptied it. Otherwise the order stays, and only the matching entry becomes a new
 * object.
 */
const replaceIn = (accounts: Account[], account: Account): Account[] =>
  accounts.some(({ id }) => id === account.id)
    ? accounts.map((held) => (held.id === account.id ? { ...account } : held))
    : accounts

/** While the list loads it holds no complete record, and the brief one that comes must not pass for it. */
const withUpdated = ({ accounts, updatedAccounts }: AccountState, id: number): number[] =>
  UtilityConfiguration.updatedAccountsCache.enabled &&
  accounts.some((account) => account.id === id) &&
  !updatedAccounts.includes(id)
    ? [...updatedAccounts, id]
    : updatedAccounts

/** Changes the current account and its entry in the list alike. */
export function currentAccountReducer(state: AccountState, patch: Partial<Account>): AccountState {
  // There is nothing to patch, and the same state object goes back.
  if (!state.currentAccount) return state
  // Fields of the patch win over those held. The whole merged record then goes into the list as
  // well, not just the patched fields.
  const currentAccount = { ...state.currentAccount, ...patch }
  return merge(state, { currentAccount, accounts: replaceIn(state.accounts, currentAccount) })
}

/** The account that a change asked for becomes current, unless another change came after it. */
function accountFetched(state: AccountState, account: Account): AccountState {
  // The record is fresh whichever account is wanted now, so the list takes it in either case.
  const accounts = replaceIn(state.accounts, account)
  // If the customer picks account 7 and then 9, the late answer for 7 stops here: it renews the
  // entry of 7, but `currentAccount` and the loading flag are left to the answer for 9. Account 7
  // isn't noted in `updatedAccounts` either, so choosing it again loads it again.
  if (account.id !== state.currentAccountId) return merge(state, { accounts })
  return merge(state, {
    accounts,
    loadingGetAccount: false,
    balanceLoading: false,
    balanceError: null,
    currentAccount: account,
    updatedAccounts: withUpdated(state, account.id),
  })
}

/**
 * Opening and closing both reset the steps and whatever was typed or found, so a dialog left
 * halfway starts afresh at the first step.
 */
const associationDialog = (associationPending: boolean) =>
  write({
    currentStep: 'AccountInput',
    tempAccountList: [],
    associationPending,
    tempAccount: null,
    tempAccountDetails: null,
  })

/**
 * Cases built with write ignore the payload and set fixed values; the written-out ones derive
 * theirs from the payload or the state.
 */
export const reducer = sliceReducer<AccountState>(initialState, {
  // The records of the list are brief ones, so a complete record that was in it has to be asked for again.
  [actions.GET_ACCOUNTS]: (state) =>
    merge(state, {
      accounts: [],
      // A second reload can begin before the first one has filled the list again.
      accountsBeforeReload: state.accounts.length > 0 ? state.accounts : state.accountsBeforeReload,
      updatedAccounts: [],
      loadingGetAccounts: true,
      getAccountsError: null,
    }),
  // Replaces the list as a whole and drops the copy kept for a failure. `currentAccount` isn't
  // touched, because getAccounts has already seen to it before it dispatches this.
  [actions.GET_ACCOUNTS_SUCCESS]: (state, { payload = [] }: SliceAction<Account[]>) =>
    merge(state, {
      accounts: payload,
      accountsBeforeReload: [],
      loadingGetAccounts: false,
      getAccountsError: null,
    }),
  // `updatedAccounts` stays empty although the old list returns, so a change to one of these
  // accounts loads its record again. If the very first load fails, the copy is empty and so is the
  // list.
  [actions.GET_ACCOUNTS_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, {
      // Whoever has accounts still has them when a reload fails.
      accounts: state.accountsBeforeReload,
      accountsBeforeReload: [],
      loadingGetAccounts: false,
      getAccountsError: payload ?? null,
    }),

  // After a payment only the balance is in doubt; the account itself stays in sight.
  [actions.GET_CURRENT_ACCOUNT]: (state, { payload }: SliceAction<AfterPayment>) =>
    merge(
      state,
      payload?.afterPayment
        ? { balanceLoading: true, balanceError: null }
        : { loadingGetAccount: true, getAccountError: null },
    ),
  // Unlike accountFetched, this doesn't compare the id with `currentAccountId`: getCurrentAccount
  // makes that check itself and sends the change action instead when the customer has chosen
  // another account.
  [actions.GET_CURRENT_ACCOUNT_SUCCESS]: (state, { payload }: SliceAction<{ account: Account }>) => {
    if (!payload) return state
    const { account } = payload
    // One success ends both kinds of load, the ordinary one and the one after a payment, so both
    // loading flags go down.
    return merge(state, {
      accounts: replaceIn(state.accounts, account),
      updatedAccounts: withUpdated(state, account.id),
      loadingGetAccount: false,
      balanceLoading: false,
      balanceError: null,
      currentAccount: account,
    })
  },
  // Mirrors the start: only the flag that this kind of load raised is lowered, and the error goes
  // beside it. The account held so far stays current.
  [actions.GET_CURRENT_ACCOUNT_FAILURE]: (
    state,
    { payload }: SliceAction<{ error: string } & AfterPayment>,
  ) =>
    merge(
      state,
      payload?.afterPayment
        ? { balanceLoading: false, balanceError: payload.error }
        : { loadingGetAccount: false, getAccountError: payload?.error ?? null },
    ),

  // Has to come before the request of a change, because changeCurrentAccount and accountFetched
  // compare against it to tell whether an answer is still wanted. The old `currentAccount` remains
  // in sight until the new record arrives.
  [actions.SET_CURRENT_ACCOUNT_ID]: (state, { payload }: SliceAction<{ accountId: number }>) =>
    merge(state, { currentAccountId: payload?.accountId }),
  [actions.CHANGE_CURRENT_ACCOUNT]: write({
    loadingGetAccount: true,
    getAccountError: null,
    balanceError: null,
  }),
  [actions.CHANGE_CURRENT_ACCOUNT_SUCCESS]: (state, { payload }: SliceAction<{ account: Account }>) =>
    payload ? accountFetched(state, payload.account) : state,
  // The previous account stays current. changeCurrentAccount sends this only for the account still
  // wanted, so an outdated failure doesn't end the loading of a later change.
  [actions.CHANGE_CURRENT_ACCOUNT_FAILURE]: (state, { payload }: Failure) =>
    merge(state, { loadingGetAccount: false, getAccountError: payload?.error ?? null }),
  [actions.CHANGE_ACCOUNT_AND_VIEW]: write({ changeAccountAndViewLoading: true }),
  [actions.CHANGE_ACCOUNT_AND_VIEW_SUCCESS]: write({ changeAccountAndViewLoading: false }),
  // A missing or false `forceCarousel` toggles: list becomes carousel and carousel becomes list.
  [actions.CHANGE_ACCOUNTS_VIEW]: (state, { payload }: SliceAction<{ forceCarousel?: boolean }>) =>
    merge(state, { isListView: payload?.forceCarousel ? false : !state.isListView }),
  [actions.ENTER_ACCOUNT_SELECTOR]: write({ inAccountSelector: true }),
  [actions.EXIT_ACCOUNT_SELECTOR]: write({ inAccountSelector: false }),

  [actions.ACCOUNT_NOTIFICATION_RECEIVE]: (
    state,
    { payload }: SliceAction<{ notification?: { userInteraction?: boolean } }>,
  ) => {
    // A record without a count is taken as having no unread notifications.
    const unread = state.currentAccount?.new_notifications ?? 0
    // Only an explicit true means that the user opened it; a missing notification or flag counts
    // as a new arrival.
    const opened = payload?.notification?.userInteraction === true
    // With 3 unread, opening one gives 2 and an arrival gives 4. With 0 unread, opening one stays
    // at 0 instead of going to -1.
    return currentAccountReducer(state, {
      new_notifications: opened ? Math.max(unread - 1, 0) : unread + 1,
    })
  },
  [actions.MARK_ACCOUNT_SEEN_NOTIFICATIONS]: (state) =>
    state.currentAccount
      ? merge(state, { currentAccount: { ...state.currentAccount, new_notifications: 0 } })
      : state,
  // The key comes from the action and may be any key of the state as far as the type goes, so a
  // caller must name one whose readers accept null, such as `getAccountsError`.
  [actions.CLEAN_ACCOUNT_ERROR]: (state, { payload }: SliceAction<{ errorKey: keyof AccountState }>) =>
    payload ? merge(state, { [payload.errorKey]: null }) : state,

  [actions.OPEN_ACCOUNT_ASSOCIATION_DIALOG]: associationDialog(true),
  [actions.CLOSE_ACCOUNT_ASSOCIATION_DIALOG]: associationDialog(false),
  [actions.SET_NEXT_STEP]: (state, { payload }: SliceAction<{ step: AssociationStep }>) =>
    payload ? merge(state, { currentStep: payload.step }) : state,
  // A missing record is stored as null, which is also how the choice is cleared.
  [actions.SET_TEMP_ACCOUNT]: (state, { payload }: SliceAction<{ account: AccountLookupRecord }>) =>
    merge(state, { tempAccount: payload?.account ?? null }),
  [actions.GET_ACCOUNT_DETAILS]: write({ loadingAccountDetails: true }),
  // An answer without details becomes an empty list, so that it reads as a finished lookup and not
  // as one never made.
  [actions.GET_ACCOUNT_DETAILS_SUCCESS]: (
    state,
    { payload }: SliceAction<{ accountDetails: AccountLookupRecord[] }>,
  ) => merge(state, { tempAccountDetails: payload?.accountDetails ?? [], loadingAccountDetails: false }),
  [actions.GET_ACCOUNT_DETAILS_FAILURE]: write({ loadingAccountDetails: false }),
  // Writes over the lookup's result in the same key, so the payload has to hold all the accounts
  // and not only the one just edited.
  [actions.ACCOUNTS_TO_BE_ADDED]: (state, { payload = [] }: SliceAction<AccountLookupRecord[]>) =>
    merge(state, { tempAccountDetails: payload }),
  [actions.ADD_ACCOUNT]: write({ loadingAddAccount: true }),
  // New accounts go to the front and the first of them becomes current: adding C and D to A and B
  // gives C, D, A, B with C current.
  [actions.ADD_ACCOUNT_SUCCESS]: (state, { payload }: SliceAction<{ accounts: Account[] }>) => {
    // An answer without accounts changes neither the list nor the current account; it only ends
    // the loading.
    const added = payload?.accounts ?? []
    return merge(state, {
      accounts: added.length > 0 ? [...added, ...state.accounts] : state.accounts,
      currentAccount: added[0] ?? state.currentAccount,
      loadingAddAccount: false,
    })
  },
  [actions.ADD_ACCOUNT_FAILURE]: write({ loadingAddAccount: false, associationPending: false }),

  [actions.GET_BALANCE]: write({ balanceLoading: true, balanceError: null }),
  // Only this account's entry is replaced, and balances of other accounts stay. The loading flag,
  // however, is one for all accounts.
  [actions.GET_BALANCE_SUCCESS]: (
    state,
    { payload }: SliceAction<{ balanceFormat: BalanceEntry[]; accountId: number }>,
  ) =>
    merge(state, {
      balanceLoading: false,
      balance: payload ? { ...state.balance, [payload.accountId]: payload.balanceFormat } : state.balance,
    }),
  // Entries held from an earlier load stay, so a reader has to look at `balanceError` before
  // taking them as up to date.
  [actions.GET_BALANCE_FAILURE]: (state, { payload }: Failure) =>
    merge(state, { balanceLoading: false, balanceError: payload?.error ?? null }),

  // The empty list marks the account as asked for; getAccountAlerts finds it and sends no further
  // request.
  [actions.GET_ACCOUNT_ALERT]: (state, { payload }: SliceAction<{ accountId: number }>) =>
    merge(state, {
      alertsLoading: true,
      alertsError: null,
      alerts: payload ? { ...state.alerts, [payload.accountId]: [] } : state.alerts,
    }),
  // Also arrives without a start before it, when getAccountAlerts serves the entries it finds in
  // the store.
  [actions.GET_ACCOUNT_ALERT_SUCCESS]: (
    state,
    { payload }: SliceAction<{ accountAlerts: AccountAlert[]; accountId: number }>,
  ) =>
    merge(state, {
      alertsLoading: false,
      alerts: payload ? { ...state.alerts, [payload.accountId]: payload.accountAlerts } : state.alerts,
    }),
  // Without its entry the account's alerts are asked for again; an empty list would say that there are none.
  [actions.GET_ACCOUNT_ALERT_FAILURE]: (
    state,
    { payload }: SliceAction<{ error: string; accountId: number }>,
  ) =>
    merge(state, {
      alertsLoading: false,
      alertsError: payload?.error,
      alerts: payload ? without(state.alerts, payload.accountId) : state.alerts,
    }),

  [actions.DELETE_ACCOUNT]: write({ deletingAccount: true }),
  [actions.DELETE_ACCOUNT_SUCCESS]: (state, { payload }: SliceAction<{ accountId: number }>) => {
    // A missing payload matches no id, so nothing is removed.
    const accounts = state.accounts.filter(({ id }) => id !== payload?.accountId)
    // The first account left becomes current, or null once the last one is gone. The id leaves
    // `updatedAccounts` too, which may only name accounts of the list.
    return merge(state, {
      deletingAccount: false,
      accounts,
      updatedAccounts: state.updatedAccounts.filter((id) => id !== payload?.accountId),
      currentAccount: accounts[0] ?? null,
    })
  },
  [actions.DELETE_ACCOUNT_FAILURE]: write({ deletingAccount: false }),

  // A reload for the same account keeps its periods in sight. The indexes go to 0 in either case,
  // so the visible range is empty until the success sets it anew.
  [actions.GET_PERIODS]: (state, { payload }: SliceAction<{ accountId: number }>) =>
    merge(state, {
      periodsLoading: true,
      periodsError: null,
      minIndex: 0,
      maxIndex: 0,
      // Another account's consumption would stay on the screen if this load failed.
      periods: payload?.accountId === state.periodsAccountId ? state.periods : [],
      periodsAccountId: payload?.accountId,
    }),
  [actions.GET_PERIODS_SUCCESS]: (state, { payload }: SliceAction<{ periods?: BilledPeriod[] | null }>) => {
    // Null, a missing field or anything else that isn't a list counts as no periods, so the length
    // below can be relied on.
    const periods = Array.isArray(payload?.periods) ? payload.periods : []
    // Shows the end of the list, with `maxIndex` one past the last period. Ten periods give 4 to
    // 10, which is six of them; four periods would give -2, which is raised to 0, so all four
    // show.
    return merge(state, {
      periodsLoading: false,
      periods,
      maxIndex: periods.length,
      minIndex: Math.max(periods.length - VISIBILITY, 0),
    })
  },
  // `periods` stays as the start left it: those of the same account, or none after a change of
  // account.
  [actions.GET_PERIODS_FAILURE]: (state, { payload }: Failure) =>
    merge(state, { periodsLoading: false, periodsError: payload?.error ?? null }),
  // The range is taken as it comes, so the caller has to keep it within 0 and the number of
  // periods.
  [actions.SET_INDEXES]: (state, { payload }: SliceAction<Pick<AccountState, 'minIndex' | 'maxIndex'>>) =>
    merge(state, payload),

  [actions.OPEN_UPDATE_ALIAS_MODAL]: write({ updateAliasModalVisible: true, updateAliasError: undefined }),
  [actions.CLOSE_UPDATE_ALIAS_MODAL]: write({ updateAliasModalVisible: false }),
  [actions.UPDATE_ALIAS]: write({ updateAliasLoading: true, updateAliasError: undefined }),
  [actions.UPDATE_ALIAS_SUCCESS]: (
    state,
    { payload }: SliceAction<{ newAlias: string; accountId?: number }>,
  ) => {
    // With no alias to write, only the loading flag goes down.
    if (!payload) return merge(state, { updateAliasLoading: false })
    // The customer may have changed to another account meanwhile, which keeps its own alias.
    const { newAlias: alias, accountId = state.currentAccount?.id } = payload
    // If the alias of account 7 is saved while 9 is current, `currentAccount` stays as it is and
    // only the entry of 7 in the list changes. If 7 is current, both copies change.
    const { currentAccount, accounts } = state
    return merge(state, {
      updateAliasLoading: false,
      currentAccount:
        currentAccount && currentAccount.id === accountId ? { ...currentAccount, alias } : currentAccount,
      accounts: accounts.map((account) => (account.id === accountId ? { ...account, alias } : account)),
    })
  },
  // The modal stays open, since closing it takes an action of its own, and so the error can be
  // read there.
  [actions.UPDATE_ALIAS_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, { updateAliasLoading: false, updateAliasError: payload }),

  // Replaces the whole set, so a filter missing from the payload is gone afterwards.
  [actions.SAVE_ACCOUNT_FILTERS]: (state, { payload = {} }: SliceAction<AccountFilters>) =>
    merge(state, { accountFilters: payload }),
  [actions.CLEAN_ACCOUNT_FILTERS]: write({ accountFilters: {} }),
  // Adds to the filters already set: a payload with one field changes that field and leaves the
  // others.
  [actions.SET_QUICK_FILTER]: (state, { payload }: SliceAction<AccountFilters>) =>
    merge(state, { accountFilters: merge(state.accountFilters, payload) }),
  // The payload is the name of the field, not its value.
  [actions.DELETE_QUICK_FILTER]: (state, { payload = '' }: SliceAction<string>) =>
    merge(state, { accountFilters: without(state.accountFilters, payload) }),
  [actions.SAVE_PROCEDURE_FILTERS]: (state, { payload = {} }: SliceAction<Record<string, unknown>>) =>
    merge(state, { procedureFilters: payload }),
  [actions.CLEAN_PROCEDURE_FILTERS]: write({ procedureFilters: {} }),

  [actions.GET_ACCOUNTS_GROUPS]: write({ groupsLoading: true, groupsError: null }),
  // Stores the answer as a whole, whose own `groups` field holds the list; without an answer it is
  // an empty array, as at the start. Deleting a group uses the same loading flag.
  [actions.GET_ACCOUNTS_GROUPS_SUCCESS]: (state, { payload }: SliceAction<AccountGroupsSummary>) =>
    merge(state, { groupsLoading: false, groups: payload ?? [] }),
  // Groups loaded earlier stay beside the error.
  [actions.GET_ACCOUNTS_GROUPS_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, { groupsLoading: false, groupsError: payload ?? null }),
  [actions.DELETE_ACCOUNT_GROUP]: write({ groupsLoading: true }),
  [actions.DELETE_ACCOUNT_GROUP_SUCCESS]: write({ groupsLoading: false }),
  [actions.DELETE_ACCOUNT_GROUP_FAILURE]: write({ groupsLoading: false }),
  [actions.CREATE_NEW_GROUP]: write({ createNewGroupLoading: true }),
  [actions.CREATE_NEW_GROUP_SUCCESS]: write({ createNewGroupLoading: false }),
  [actions.CREATE_NEW_GROUP_FAILURE]: write({ createNewGroupLoading: false }),
  [actions.CREATE_OR_MODIFY_GROUP]: write({ createOrModifyGroupLoading: true }),
  [actions.CREATE_OR_MODIFY_GROUP_SUCCESS]: write({ createOrModifyGroupLoading: false }),
  [actions.CREATE_OR_MODIFY_GROUP_FAILURE]: write({ createOrModifyGroupLoading: false }),

  [actions.GET_ACCOUNT_DEBTS]: write({ loadingAccountDebts: true, errorAccountDebts: null }),
  // Each load replaces debts, payment methods and message together, so none of an earlier account
  // remains. Lists of payment methods that are left out become empty through the defaults of
  // formatExternalPaymentMethods.
  [actions.GET_ACCOUNT_DEBTS_SUCCESS]: (state, { payload }: SliceAction<AccountDebtsAnswer>) =>
    merge(state, {
      loadingAccountDebts: false,
      accountDebts: payload?.debts ?? [],
      accountPaymentMethods: formatExternalPaymentMethods(
        payload?.payment_methods,
        payload?.other_payment_methods,
      ),
      accountDebtsMessage: payload?.message ?? null,
    }),
  // The debts go as well, so that those of an earlier load can't be taken for the ones just asked
  // for.
  [actions.GET_ACCOUNT_DEBTS_FAILURE]: (state, { payload }: Failure) =>
    merge(state, { loadingAccountDebts: false, errorAccountDebts: payload ?? null, accountDebts: [] }),
  [actions.GET_DEBT_SUBCONCEPTS]: write({
    loadingGetDebtSubconcepts: true,
    errorDebtSubconcepts: null,
  }),
  // The debt arrives unwrapped from getDebtSubconcepts and may be undefined, which becomes an
  // empty record.
  [actions.GET_DEBT_SUBCONCEPTS_SUCCESS]: (state, { payload }: SliceAction<DebtWithSubconcepts>) =>
    merge(state, { loadingGetDebtSubconcepts: false, currentDebt: payload ?? {} }),
  // The empty record keeps an earlier debt's details from standing beside the error of this one.
  [actions.GET_DEBT_SUBCONCEPTS_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, {
      loadingGetDebtSubconcepts: false,
      errorDebtSubconcepts: payload ?? null,
      currentDebt: {},
    }),

  [actions.GET_ACCOUNT_EXECUTIVE]: write({ accountExecutiveLoading: true, accountExecutiveError: undefined }),
  // `accountExecutiveLoading` is undefined until the first request, so false means that one has
  // ended.
  [actions.GET_ACCOUNT_EXECUTIVE_SUCCESS]: (
    state,
    { payload }: SliceAction<{ accountExecutive: AccountExecutive }>,
  ) => merge(state, { accountExecutiveLoading: false, accountExecutive: payload?.accountExecutive ?? {} }),
  // The executive held from an earlier load isn't removed.
  [actions.GET_ACCOUNT_EXECUTIVE_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, { accountExecutiveLoading: false, accountExecutiveError: payload }),
  [actions.GET_TECHNICAL_STATUS]: write({ technicalStatusLoading: true, technicalStatusError: null }),
  // One status is held and not one for each account, so a new answer replaces that of whichever
  // account came before.
  [actions.GET_TECHNICAL_STATUS_SUCCESS]: (state, { payload }: SliceAction<TechnicalStatus>) =>
    merge(state, { technicalStatus: payload ?? {}, technicalStatusLoading: false }),
  // The earlier status stays, so `technicalStatusError` has to be read together with it.
  [actions.GET_TECHNICAL_STATUS_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, { technicalStatusLoading: false, technicalStatusError: payload ?? null }),
})
