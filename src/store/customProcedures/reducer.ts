/*
 * Holds the total debt with its loading flag and error; cleaning puts back the whole initial
 * state, so these go together with the figure.
 */
import { primaryActionHandlers, requestState, sliceReducer } from '../slices'
import { actions, type CustomProceduresState } from './types'

export const initialState: CustomProceduresState = requestState({ accountTotalDebt: null })

export const reducer = sliceReducer<CustomProceduresState>(
  initialState,
  primaryActionHandlers({
    primaryActions: [actions.GET_ACCOUNT_TOTAL_DEBT],
    override: { [actions.CLEAN_ACCOUNT_TOTAL_DEBT]: () => initialState },
  }),
)
