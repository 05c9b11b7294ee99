/** The accounts' filter of the procedures: edited aside, then applied as a whole or dropped. */
import { reset } from 'redux-form'

import type { AppThunk } from '../types'
import { actions, type AmountRange } from './types'

export { actions } from './types'

const ACCOUNTS_FILTER_FORM = 'AccountsFilterForm'
const FREE_TEXT_FIELD = 'input_text_filter'

const cleanTempFilters = () => ({ type: actions.CLEAN_TEMP_FILTERS })

/**
 * The order matters: the reducer copies the draft into the applied filters, and only then may the
 * draft be emptied. Swapped, blank filters would be applied. The loading flag that this raises
 * stays on until `applyFiltersCompleted` is dispatched.
 */
const applyFilters = (): AppThunk => (dispatch, _getState, navigation) => {
  dispatch({ type: actions.APPLY_FILTERS })
  dispatch(cleanTempFilters())
  navigation.goBack()
}

/**
 * Returns the slice to its initial state and also resets the form, whose typed values redux-form
 * keeps outside this slice. With `stayOnScreen` the user remains where they are.
 */
const cleanFilters =
  (stayOnScreen = false): AppThunk =>
  (dispatch, _getState, navigation) => {
    dispatch({ type: actions.CLEAN_FILTERS })
    dispatch(cleanTempFilters())
    dispatch(reset(ACCOUNTS_FILTER_FORM))
    if (!stayOnScreen) navigation.goBack()
  }

const goBack = (): AppThunk => (dispatch, _getState, navigation) => {
  dispatch(cleanTempFilters())
  navigation.goBack()
}

export const actionCreators = {
  // Has to run before editing starts, since applying replaces the whole set: a draft that began
  // blank would wipe filters applied earlier.
  setUpTempFilters: () => ({ type: actions.SET_UP_TEMP_FILTERS }),
  cleanTempFilters,
  applyFilters,
  applyFiltersCompleted: () => ({ type: actions.APPLY_FILTERS_COMPLETED }),
  cleanFilters,
  goBack,
  // A form submitted without text gives an undefined payload, which clears the text filter.
  applyFieldFilter: (values?: { [FREE_TEXT_FIELD]?: string }) => ({
    type: actions.APPLY_FIELD_FILTER,
    payload: values?.[FREE_TEXT_FIELD],
  }),
  applyRangeSliderFilter: (range: AmountRange) => ({
    type: actions.APPLY_RANGE_SLIDER_FILTER,
    payload: range,
  }),
  applyAutomaticDebitFilter: (state: string) => ({
    type: actions.APPLY_AUTOMATIC_DEBIT_FILTER,
    payload: state,
  }),
  applyRateFilter: (rates: string[]) => ({ type: actions.APPLY_RATE_FILTER, payload: rates }),
  applySortByFilter: (order: string) => ({ type: actions.APPLY_SORT_BY_FILTER, payload: order }),
  applyLocationFilter: (localities: string[]) => ({
    type: actions.APPLY_LOCATIONS_FILTER,
    payload: localities,
  }),
}
