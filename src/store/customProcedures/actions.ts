import { customProceduresService, type SupplyDebt } from '@app/services/customProceduresService'
import { Polling } from '@app/services/polling'

import { getErrorMessage } from '../messages'
import { abandonRequest, beginRequest } from '../newest'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

const REQUEST = 'customProcedures/accountTotalDebt'

/** What a supply owes in all, which some procedures settle before they go on. */
const getAccountTotalDebt =
  (clientNumber: string | number, gateway: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'accountTotalDebt'
    const isNewest = beginRequest(REQUEST)
    dispatch({ type: actions.GET_ACCOUNT_TOTAL_DEBT, target })
    const { data, error } = await Polling.handle<SupplyDebt>(
      customProceduresService.getTotalDebts(clientNumber, gateway),
    )
    if (!isNewest()) return
    dispatch(
      error
        ? { type: actions.GET_ACCOUNT_TOTAL_DEBT_FAILURE, target, payload: getErrorMessage(error) }
        : { type: actions.GET_ACCOUNT_TOTAL_DEBT_SUCCESS, target, payload: data },
    )
  }

export const customProceduresActionCreators = {
  getAccountTotalDebt,
  cleanAccountTotalDebt: () => {
    abandonRequest(REQUEST)
    return { type: actions.CLEAN_ACCOUNT_TOTAL_DEBT }
  },
}
