/*
 * Declares the actions and state of a filter that is edited as a draft and then applied.
 */
import { createActions } from '../slices'

export const actions = createActions(
  '@@FILTER',
  [],
  [
    'SET_UP_TEMP_FILTERS',
    'APPLY_FILTERS',
    'APPLY_FILTERS_COMPLETED',
    'CLEAN_FILTERS',
    'CLEAN_TEMP_FILTERS',
    'APPLY_FIELD_FILTER',
    'APPLY_RANGE_SLIDER_FILTER',
    'APPLY_AUTOMATIC_DEBIT_FILTER',
    'APPLY_LOCATIONS_FILTER',
    'APPLY_SORT_BY_FILTER',
    'APPLY_RATE_FILTER',
  ],
)

export type AmountRange = { min?: number | null; max?: number | null }

export type FilterSet = {
  /** Free text searched in the accounts. */
  formFilter?: string | null
  /**
   * A bound may be null, as at the start, or undefined, when the slider's range left it out;
   * readers must accept both.
   */
  rangeSliderFilter: { rangeMinValue?: number | null; rangeMaxValue?: number | null }
  automaticDebitFilter: string | null
  locationsFilter: string[] | null
  sortByFilter: string | null
  rateFilter: string[] | null
}

export type FilterState = {
  /** What lists are narrowed by. */
  filters: FilterSet
  /** What a form is editing. */
  tempFilters: FilterSet
  /**
   * On from applying until completion is reported, or until the filters are cleaned.
   */
  filtersLoading: boolean
  activeFilters: boolean
}
