import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { actions, type ProductState } from './types'

export const initialState: ProductState = requestState({ products: [] })

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<ProductState>({
    primaryActions: [actions.GET_PRODUCTS],
    override: {
      // What could be delivered to an earlier address says nothing about this one.
      [actions.GET_PRODUCTS_FAILURE]: (_state, { payload = null }: SliceAction<string | null>) => ({
        products: [],
        productsLoading: false,
        productsError: payload,
      }),
    },
  }),
)
