/** Interbanking payment vouchers, validated, created and deleted. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { ERROR_CODES, existsErrorCode } from '@common/errors'

import { actionCreators as alertActions } from '../alert/actions'
import { getErrorMessage } from '../messages'
import { load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actions, type InterbankingVoucher, type VoucherItem } from './types'

/**
 * Reading, creating and deleting share this key, so they all report on the same voucher in the
 * payment state.
 */
const target = 'interbankingVoucher'
/**
 * A function and not a constant, so the configuration is read at each call. With BALANCE_FORWARD a
 * voucher is for a type of balance, otherwise for a list of items.
 */
const isByConcept = () =>
  UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD

/**
 * The two callbacks let a flow made of steps move by itself instead of through the navigation. The
 * items matter only when vouchers are not made by balance.
 */
type ValidationOptions = {
  goToNextStep?: () => void
  goToPrevStep?: () => void
  items?: readonly VoucherItem[]
}

/**
 * Sends only what the strategy needs: items are ignored for a balance, and balanceType is ignored
 * for items. The creation below uses it too, to find out whether a voucher exists.
 */
const validate = (clientNumber: string, balanceType: string, items: readonly VoucherItem[]) =>
  isByConcept()
    ? paymentService.getInterbankingVoucherBalance({ client_number: clientNumber, balance_type: balanceType })
    : paymentService.getInterbankingVoucherOpen({ client_number: clientNumber, items })

const getInterbankingVoucher = (
  balanceType: string,
  balanceAmount: number,
  clientNumber: string,
  { goToNextStep, goToPrevStep, items = [] }: ValidationOptions = {},
) =>
  load<InterbankingVoucher | null>({
    type: actions.GET_INTERBANKING_VOUCHER,
    target,
    job: () => validate(clientNumber, balanceType, items),
    // The amount and type are not taken from the answer but added from the arguments, so the
    // stored voucher says what it was asked for. A null answer spreads to nothing and leaves just
    // these two.
    toPayload: (answer) => ({ ...answer, balance_amount: balanceAmount, balance_type: balanceType }),
    isQuiet: true,
    onDone: (_, { navigation }) => (goToNextStep ? goToNextStep() : navigation.navigate(ROUTES.Interbanking)),
    // An unprocessable request is a refusal to explain, not a breakdown: the customer goes back
    // and reads an informative alert. The early return keeps the snackbar and goToPrevStep, meant
    // for the other errors, from running as well.
    onFailure: ({ dispatch, error, navigation }) => {
      if (existsErrorCode(ERROR_CODES.UNPROCESSABLE_ENTITY, error)) {
        navigation.goBack()
        const [title, message] = [t('Interbanking:modalTitle'), t('Interbanking:modalBody')]
        dispatch(alertActions.show({ title, message, statusType: 'info' }))
        return
      }
      dispatch(snackbar.displayError(getErrorMessage(error)))
      goToPrevStep?.()
    },
  })

const createInterbankingVoucher = (
  clientNumber: string,
  balanceType: string,
  balanceAmount: number,
  payerCuit: string,
  onCreated?: () => void,
  items: readonly VoucherItem[] = [],
) =>
  submit<InterbankingVoucher | null>({
    type: actions.CREATE_INTERBANKING_VOUCHER,
    target,
    // The payer's identification goes along in both cases; the client number and the amount only
    // with a balance.
    job: () =>
      isByConcept()
        ? paymentService.createInterbankingVoucherBalance({
            client_number: clientNumber,
            payer_cuit: payerCuit,
            balance_amount: balanceAmount,
            balance_type: balanceType,
          })
        : paymentService.createInterbankingVoucherOpen({ payer_cuit: payerCuit, items }),
    // Tells whether a voucher was made after all, by validating again with the same arguments.
    findDone: async () => {
      const answer = await Polling.handle<InterbankingVoucher | null>(
        validate(clientNumber, balanceType, items),
      )
      // An error is passed on, and a non-empty list of vouchers counts as done. With an empty or
      // missing list the result is {}, neither data nor error: nothing was found.
      return answer.error || answer.data?.electronic_payment_vouchers?.length ? answer : {}
    },
    onDone: onCreated,
  })

const deleteInterbankingVoucher = (debtIdentifier: string) =>
  submit<InterbankingVoucher | null>({
    type: actions.DELETE_INTERBANKING_VOUCHER,
    target,
    job: () => paymentService.deleteInterbankingVoucher(debtIdentifier),
    findDone: 'repeatable',
    done: 'FallbackCommonSuccess:default',
    // Leaves the screen of the voucher, which no longer exists.
    onDone: (_, { navigation }) => navigation.goBack(),
  })

export const voucherActions = {
  getInterbankingVoucher,
  createInterbankingVoucher,
  deleteInterbankingVoucher,
  clearInterbankingVoucher: () => ({ type: actions.CLEAR_INTERBANKING_VOUCHER }),
  hideInterbankingModal: () => ({ type: actions.HIDE_INTERBANKING_MODAL }),
}
