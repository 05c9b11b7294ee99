/*
 * Keeps the order slice: what each request answered, with its loading flag and error, and beside
 * that the draft of the order being made. Most requests share the handlers built from the list of
 * primary actions, while the overrides deal with plain changes of the draft and with requests
 * whose answer is not stored as it came. Draft changes go through changeDraft, so one part can
 * change while the others stay. A simulation's answer ends up in the draft too.
 */
import type { AddressDraft } from '@app/services/addressService'
import type {
  OrderBenefit,
  OrderDraft,
  OrderProduct,
  OrderSimulation,
  StoredPaymentMethod,
} from '@app/services/orderService'
import type { ErrorValue } from '@common/errors'
import { mergeDeep } from '@common/immutable'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { filterProducts } from './mappers'
import { actions, type OrderState, type Raw, type Told } from './types'

/**
 * Cleaning the simulation puts this very object back, address, products and benefits included.
 * Handlers therefore have to copy the draft and never change it in place.
 */
const initialDraft: OrderDraft = {
  premise_external_id: null,
  address: null,
  complete_address: {},
  products: [],
  benefits: [],
  payment_method: {},
  summary_details: { payment_amount: 0 },
}

/**
 * The two groups differ in the type of their errors. Each key also gets a Loading and an Error
 * field, as validateOrder has validateOrderLoading and validateOrderError.
 */
export const initialState: OrderState = {
  ...requestState<Told>({ order: {}, orders: [], simulateOrder: null, generateOrder: null }),
  ...requestState<Raw, ErrorValue>({
    cancelOrder: null,
    validateOrder: false,
    validateDocumentNumber: null,
    paymentMethods: [],
    storedPaymentMethods: {},
    storedPaymentMethod: {},
    benefits: [],
    generatePaymentIdentifier: null,
    payOrder: null,
    addPaymentMethod: null,
    addVoucher: null,
    deletePaymentMethod: null,
    transferPaymentMethod: {},
    cancelTransfer: null,
  }),
  currentStoredPaymentMethod: {},
  currentOrder: initialDraft,
}

/**
 * The merge is shallow: a key that is given replaces its old value whole. With { products: [] }
 * the products go, while address and benefits stay.
 */
const changeDraft = (state: OrderState, changes: Partial<OrderDraft>): OrderState => ({
  ...state,
  currentOrder: { ...state.currentOrder, ...changes },
})

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<OrderState>({
    primaryActions: [
      actions.GET_ORDER,
      actions.GET_ORDERS,
      actions.DELETE_ORDER,
      actions.VALIDATE_ORDER,
      actions.GET_PAYMENT_METHODS,
      actions.GET_STORED_PAYMENT_METHODS,
      actions.GET_STORED_PAYMENT_METHOD,
      actions.GET_BENEFITS,
      actions.SIMULATE_ORDER,
      actions.GENERATE_ORDER,
      actions.GENERATE_PAYMENT_IDENTIFIER,
      actions.PAY_ORDER,
      actions.ADD_PAYMENT_METHOD,
      actions.ADD_VOUCHER,
      actions.DELETE_PAYMENT_METHOD,
      actions.VALIDATE_DOCUMENT_NUMBER,
      actions.TRANSFER_PAYMENT_METHOD,
      actions.CANCEL_TRANSFER,
    ],
    override: {
      // The three address fields change together. A payload with an address alone sets
      // premise_external_id to null and complete_address to {}, so nothing of the previous address
      // is left over.
      [actions.SET_CURRENT_ADDRESS]: (state, { payload = {} }: SliceAction<AddressDraft>) =>
        changeDraft(state, {
          premise_external_id: payload.premise_external_id ?? null,
          address: payload.address ?? null,
          complete_address: payload.complete_address ?? {},
        }),
      [actions.CLEAN_CURRENT_ADDRESS]: (state) =>
        changeDraft(state, { premise_external_id: null, address: null, complete_address: {} }),

      // The new list replaces the old one after filterProducts, so the draft may hold fewer
      // products than were sent.
      [actions.SET_PRODUCT]: (state, { payload = [] }: SliceAction<OrderProduct[]>) =>
        changeDraft(state, { products: filterProducts(payload) }),
      [actions.CLEAN_CURRENT_PRODUCTS]: (state) => changeDraft(state, { products: [] }),

      // Success itself is the answer: the field becomes true whatever the payload holds.
      [actions.VALIDATE_ORDER_SUCCESS]: (state) => ({
        ...state,
        validateOrder: true,
        validateOrderLoading: false,
        validateOrderError: null,
      }),
      // Back to false, so that an earlier success does not outlive a failed check. The loading
      // flag has to fall here as well, or the check would seem to go on.
      [actions.VALIDATE_ORDER_FAILURE]: (state, { payload = null }: SliceAction<ErrorValue | null>) => ({
        ...state,
        validateOrder: false,
        validateOrderLoading: false,
        validateOrderError: payload,
      }),

      // The method is replaced, not merged, so details of the one chosen before do not linger.
      [actions.SET_CURRENT_PAYMENT_METHOD]: (
        state,
        { payload = {} }: SliceAction<OrderDraft['payment_method']>,
      ) => changeDraft(state, { payment_method: payload }),
      [actions.CLEAN_CURRENT_PAYMENT_METHOD]: (state) => changeDraft(state, { payment_method: {} }),
      // This choice lives beside the draft, not in it. Cleaning the simulation leaves it as it is;
      // it needs its own clean action.
      [actions.SET_CURRENT_STORED_PAYMENT_METHOD]: (
        state,
        { payload = {} }: SliceAction<Partial<StoredPaymentMethod>>,
      ) => ({ ...state, currentStoredPaymentMethod: payload }),
      [actions.CLEAN_CURRENT_STORED_PAYMENT_METHOD]: (state) => ({
        ...state,
        currentStoredPaymentMethod: {},
      }),

      // An order takes one benefit: the next one replaces it.
      [actions.SET_CURRENT_BENEFIT]: (state, { payload }: SliceAction<OrderBenefit>) =>
        changeDraft(state, { benefits: payload ? [payload] : [] }),
      [actions.CLEAN_CURRENT_BENEFIT]: (state) => changeDraft(state, { benefits: [] }),

      // Merged into the draft, so parts that the answer leaves out stay. A payment_amount of 1500
      // in summary_details replaces the initial 0, and the chosen address remains.
      [actions.SIMULATE_ORDER_SUCCESS]: (state, { payload }: SliceAction<OrderSimulation>) => ({
        ...state,
        simulateOrderLoading: false,
        simulateOrderError: null,
        currentOrder: mergeDeep<OrderDraft>(state.currentOrder, payload),
      }),
      // Whatever priced the draft before no longer does.
      [actions.CLEAN_CURRENT_SIMULATION]: (state) => ({
        ...state,
        simulateOrderLoading: false,
        currentOrder: initialDraft,
      }),
    },
  }),
)
