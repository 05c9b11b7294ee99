/*
 * Keeps the state of the digital bill: its terms, the sent bills, the flags of running requests,
 * and the addresses and accounts set for a workflow. Handlers with fixed changes come from
 * `changing`, and the others take their values from the payload. Each request sets its own flag at
 * the start and clears it on success and on failure alike, so a new request needs all three
 * handlers.
 */
import type { Account } from '@app/services/accountTypes'
import type { SentDigitalBill } from '@app/services/billTypes'
import { merge } from '@common/immutable'

import { type SliceAction, type SliceHandler, sliceReducer } from '../slices'
import { actions, type EbillState } from './types'

/**
 * The fields for sent bills and for forwarding are not set here, so they are `undefined` until
 * their first request and readers have to allow for that.
 */
export const initialState: EbillState = {
  loading: false,
  ebillingPreferencesLoading: false,
  termsAndConditionsLoading: false,
  termsAndConditionsError: false,
  termsAndConditionsUrl: null,
  ignoreUserPreferences: false,
  unsubscribeAccountModal: false,
  email: [],
  accounts: [],
}

/**
 * The handler it builds ignores the payload, so what an action carries, such as the account ids of
 * a change of addresses, doesn't reach the state.
 */
const changing =
  (changes: Partial<EbillState>): SliceHandler<EbillState> =>
  (state) =>
    merge(state, changes)

export const reducer = sliceReducer<EbillState>(initialState, {
  [actions.GET_EBILLING_TERMS_AND_CONDITIONS]: changing({
    termsAndConditionsLoading: true,
    termsAndConditionsError: false,
  }),
  // An answer without an address still counts as success: the URL is then `null` and the error
  // stays false.
  [actions.GET_EBILLING_TERMS_AND_CONDITIONS_SUCCESS]: (
    state,
    { payload }: SliceAction<{ termsAndConditionsUrl: string | null }>,
  ) => merge(state, { ...payload, termsAndConditionsLoading: false }),
  [actions.GET_EBILLING_TERMS_AND_CONDITIONS_FAILURE]: changing({
    termsAndConditionsLoading: false,
    termsAndConditionsError: true,
  }),

  [actions.UPDATE_MULTIPLE_EMAILS]: changing({ ebillingPreferencesLoading: true }),
  [actions.UPDATE_MULTIPLE_EMAILS_SUCCESS]: changing({ ebillingPreferencesLoading: false }),
  [actions.UPDATE_MULTIPLE_EMAILS_FAILURE]: changing({ ebillingPreferencesLoading: false }),

  [actions.IGNORE_USER_PREFERENCES]: (state, { payload }: SliceAction<boolean>) =>
    merge(state, { ignoreUserPreferences: payload }),

  [actions.GET_SENT_DIGITAL_BILLS]: changing({
    currentAccountEBillsLoading: true,
    currentAccountEBillsError: null,
    currentAccountEBills: [],
  }),
  [actions.GET_SENT_DIGITAL_BILLS_SUCCESS]: (
    state,
    { payload }: SliceAction<{ ebills: SentDigitalBill[] }>,
  ) => merge(state, { currentAccountEBills: payload?.ebills, currentAccountEBillsLoading: false }),
  // The list was emptied when the request began, so after a failure it stays empty beside the
  // message.
  [actions.GET_SENT_DIGITAL_BILLS_FAILURE]: (state, { payload }: SliceAction<string>) =>
    merge(state, { currentAccountEBillsError: payload, currentAccountEBillsLoading: false }),

  [actions.FORWARD_DIGITAL_BILLS]: changing({ forwardBillsLoading: true }),
  [actions.FORWARD_DIGITAL_BILLS_SUCCESS]: changing({ forwardBillsLoading: false }),
  [actions.FORWARD_DIGITAL_BILLS_FAILURE]: changing({ forwardBillsLoading: false }),

  // The payload is merged as it is, so its key has to match the state field: `email` here,
  // `accounts` in the next handler.
  [actions.SET_EBILL_EMAIL_WORKFLOW]: (state, { payload }: SliceAction<{ email: string[] }>) =>
    merge(state, payload),
  [actions.SET_EBILL_ACCOUNTS_WORKFLOW]: (state, { payload }: SliceAction<{ accounts: Account[] }>) =>
    merge(state, payload),
  [actions.SET_UNSUBSCRIBE_ACCOUNT_MODAL]: (state, { payload }: SliceAction<boolean>) =>
    merge(state, { unsubscribeAccountModal: payload }),
})
