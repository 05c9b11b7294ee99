/** Digital vouchers, and whatever else a gateway keeps for the customer: listing, reading, adding and handing over. */
import { analyticsEvents } from '@app/services/analytics'
import { SUCCESS } from '@app/services/analytics/vocabulary'
import { orderService, type StoredPaymentMethod, type StoredPaymentMethods } from '@app/services/orderService'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { type Answer, type Callbacks, load, submit } from '../requests'
import type { AppThunk } from '../types'
import { trackUserEvent } from '../userEvents'
import { mergeStoredPaymentMethods } from './mappers'
import { actions, keepError, type Outcome } from './types'

type PageOptions = Callbacks<StoredPaymentMethods> & {
  /** Adds the page to those that are loaded, instead of replacing them. */
  paginated?: boolean
  page?: number
  page_size?: number
  filters?: Record<string, string[]>
}

const getStoredPaymentMethods =
  (
    gateway: string,
    { onAnswer, onDone, onFailure, paginated = false, ...query }: PageOptions = {},
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    dispatch(
      load<StoredPaymentMethods>({
        type: actions.GET_STORED_PAYMENT_METHODS,
        target: 'storedPaymentMethods',
        job: () => orderService.getStoredPaymentMethods(gateway, query),
        toPayload: (data) => {
          const { stored_payment_methods: previous } = getState().order.storedPaymentMethods
          return paginated ? mergeStoredPaymentMethods({ data, page: query.page ?? 1, previous }) : data
        },
        toFailure: keepError,
        onAnswer,
        onDone,
        onFailure,
      }),
    )

type Kept = { gateway: string; id: string }

/** Reads one of them again and again, a voucher as it can be used at the current address. */
const getStoredPaymentMethod = ({ gateway, id }: Kept, callbacks: Callbacks<StoredPaymentMethod> = {}) =>
  load<StoredPaymentMethod>({
    type: actions.GET_STORED_PAYMENT_METHOD,
    target: 'storedPaymentMethod',
    repeats: true,
    job: ({ address }) =>
      orderService.getStoredPaymentMethod({
        gateway,
        id,
        premiseId: address.currentAddress.premise_external_id,
      }),
    toFailure: keepError,
    ...callbacks,
  })

type VoucherEvent = Parameters<typeof trackUserEvent>[0]

/** How a change of a voucher went. */
function track(event: VoucherEvent, data: Record<string, unknown>, answer: Answer<Outcome>) {
  const success = !answer.error
  const message = answer.error ? getErrorMessage(answer.error) : getSuccessMessage(answer.data)
  return trackUserEvent(event, {
    data: { ...data, message, success },
    properties: { ...data, [SUCCESS]: success },
  })
}

/** Adds a voucher by its code, which is a secret: only the backend gets it. */
const addVoucher =
  (
    { code, gateway }: { gateway: string; code: string },
    { onAnswer, ...callbacks }: Callbacks<Outcome> = {},
  ): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.ADD_VOUCHER,
        target: 'addVoucher',
        isQuiet: true,
        // A code works once.
        findDone: 'repeatable',
        job: () => orderService.addVoucher(gateway, code),
        toFailure: keepError,
        onAnswer: (answer) => {
          onAnswer?.(answer)
          dispatch(track(analyticsEvents.ALTA_VALE_DIGITAL_COMPLETADA, { gateway }, answer))
        },
      }),
    )

export type Recipient = { email: string; first_name?: string; name?: string }

type TransferOptions = Callbacks<Outcome> & { eventName: VoucherEvent; hideSnackbar?: boolean }

/** Hands the voucher that is shown to somebody else; one that is on its way already goes to the new recipient. */
const transferPaymentMethod =
  (
    { gateway, values }: { gateway: string; values: Recipient & { token?: string } },
    { eventName, hideSnackbar, onAnswer, ...callbacks }: TransferOptions,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { address, order } = getState()
    const { stored_payment_method_token: token = '' } = order.storedPaymentMethod
    const data = {
      premise_external_id: address.currentAddress.premise_external_id,
      voucher_id: token,
      email: values.email,
      first_name: values.first_name || values.name,
    }
    return dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.TRANSFER_PAYMENT_METHOD,
        target: 'transferPaymentMethod',
        isQuiet: hideSnackbar,
        // Sent twice to one recipient, it is still one voucher.
        findDone: 'repeatable',
        job: () => orderService.transferPaymentMethod({ gateway, token, ...values }),
        toPayload: (outcome) => ({ ...values, ...outcome }),
        toFailure: keepError,
        onAnswer: (answer) => {
          onAnswer?.(answer)
          dispatch(track(eventName, data, answer))
        },
      }),
    )
  }

/** Takes a voucher back that nobody has added yet. */
const cancelTransfer =
  ({ gateway, id }: Kept, { onAnswer, ...callbacks }: Callbacks<Outcome> = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { premise_external_id } = getState().address.currentAddress
    const data = { gateway, voucher_id: id, premise_external_id }
    return dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.CANCEL_TRANSFER,
        target: 'cancelTransfer',
        isQuiet: true,
        findDone: 'repeatable',
        job: () => orderService.cancelTransfer({ gateway, id }),
        toFailure: keepError,
        onAnswer: (answer) => {
          onAnswer?.(answer)
          dispatch(track(analyticsEvents.CANCELAR_TRANSFERENCIA_VALE_DIGITAL_COMPLETADA, data, answer))
        },
      }),
    )
  }

export const voucherActions = {
  getStoredPaymentMethods,
  getStoredPaymentMethod,
  addVoucher,
  transferPaymentMethod,
  cancelTransfer,
}
