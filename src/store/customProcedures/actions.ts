/*
 * Loads the total debt of a supply and clears it again, with one request description shared by
 * both.
 */
import { customProceduresService, type SupplyDebt } from '@app/services/customProceduresService'

import { abandon, load } from '../requests'
import { actions } from './types'

export { actions } from './types'

const REQUEST = { type: actions.GET_ACCOUNT_TOTAL_DEBT, target: 'accountTotalDebt' }

/** What a supply owes in all, which some procedures settle before they go on. */
const getAccountTotalDebt = (clientNumber: string | number, gateway: string) =>
  load<SupplyDebt>({
    ...REQUEST,
    job: () => customProceduresService.getTotalDebts(clientNumber, gateway),
    isQuiet: true,
  })

export const customProceduresActionCreators = {
  getAccountTotalDebt,
  cleanAccountTotalDebt: () => {
    // Comes before the clearing action, so that an answer still on its way doesn't fill the state
    // again.
    abandon(REQUEST)
    return { type: actions.CLEAN_ACCOUNT_TOTAL_DEBT }
  },
}
