/*
 * Declares the product request's actions and the state in which its answer is kept.
 */
import type { Product } from '@app/services/productService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions('@@PRODUCT', ['GET_PRODUCTS'])

export type ProductState = RequestState<{ products: Product[] }>
