import { Polling } from '@app/services/polling'
import { type Product, productService } from '@app/services/productService'

import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

/** What can be delivered to the address of the order that is being put together. */
const getProducts =
  ({ failureCallback }: { failureCallback?: () => void } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'products'
    const isNewest = beginRequest('product/products')
    dispatch({ type: actions.GET_PRODUCTS, target })
    const { auth, order } = getState()
    const answer = await Polling.handle<{ products: Product[] }>(
      productService.getProducts(
        auth.currentUser?.person_external_id,
        order.currentOrder.premise_external_id ?? undefined,
      ),
    )
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_PRODUCTS_FAILURE, target, payload: message })
      failureCallback?.()
      return
    }
    dispatch({ type: actions.GET_PRODUCTS_SUCCESS, target, payload: answer.data.products })
  }

export const actionCreators = { getProducts }
