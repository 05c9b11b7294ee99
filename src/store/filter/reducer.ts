/*
 * Keeps two sets of filters, the applied one and a draft. Field actions write to the draft alone;
 * applying copies it over the applied set, and cleaning the draft leaves the applied set as it
 * was.
 */
import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type AmountRange, type FilterSet, type FilterState } from './types'

const NO_FILTERS: FilterSet = {
  formFilter: null,
  rangeSliderFilter: { rangeMinValue: null, rangeMaxValue: null },
  automaticDebitFilter: null,
  locationsFilter: null,
  sortByFilter: null,
  rateFilter: null,
}

export const initialState: FilterState = {
  filters: NO_FILTERS,
  tempFilters: NO_FILTERS,
  filtersLoading: false,
  activeFilters: false,
}

/**
 * Makes a handler that replaces one draft field with the payload. The spread carries the other
 * fields over, so edits made one after another add up.
 */
const edit =
  <Key extends keyof FilterSet>(key: Key) =>
  (state: FilterState, { payload }: SliceAction<FilterSet[Key]>) =>
    merge(state, { tempFilters: { ...state.tempFilters, [key]: payload } })

export const reducer = sliceReducer<FilterState>(initialState, {
  [actions.SET_UP_TEMP_FILTERS]: (state) => merge(state, { tempFilters: state.filters }),
  // Marks the filters active even when the draft is blank; nothing here checks whether a field is
  // set.
  [actions.APPLY_FILTERS]: (state) =>
    merge(state, { filters: state.tempFilters, activeFilters: true, filtersLoading: true }),
  [actions.APPLY_FILTERS_COMPLETED]: (state) => merge(state, { filtersLoading: false }),
  // Also drops the draft and turns both flags off, whatever was loading.
  [actions.CLEAN_FILTERS]: () => initialState,
  [actions.CLEAN_TEMP_FILTERS]: (state) => merge(state, { tempFilters: NO_FILTERS }),
  [actions.APPLY_FIELD_FILTER]: edit('formFilter'),
  // The payload's names differ from the stored ones: { min: 100, max: 500 } becomes {
  // rangeMinValue: 100, rangeMaxValue: 500 }. A missing bound is stored as undefined, not null.
  [actions.APPLY_RANGE_SLIDER_FILTER]: (state, { payload }: SliceAction<AmountRange>) =>
    merge(state, {
      tempFilters: {
        ...state.tempFilters,
        rangeSliderFilter: { rangeMinValue: payload?.min, rangeMaxValue: payload?.max },
      },
    }),
  [actions.APPLY_AUTOMATIC_DEBIT_FILTER]: edit('automaticDebitFilter'),
  [actions.APPLY_LOCATIONS_FILTER]: edit('locationsFilter'),
  [actions.APPLY_SORT_BY_FILTER]: edit('sortByFilter'),
  [actions.APPLY_RATE_FILTER]: edit('rateFilter'),
})
