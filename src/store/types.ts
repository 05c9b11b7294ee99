import type { ThunkAction, ThunkDispatch } from 'redux-thunk'

import type { BoundNavigation } from '@app/navigation/navigationRef'

import type { rootReducer } from './rootReducer'
import type { SliceAction } from './slices'

export type { HandlerTable, RequestState, SliceAction, SliceHandler, SliceReducer } from './slices'

export type RootState = ReturnType<typeof rootReducer>

/** An asynchronous action: `(dispatch, getState, navigation) => …`. Dispatching it gives back what it returns. */
export type AppThunk<Result = void> = ThunkAction<Result, RootState, BoundNavigation, SliceAction>

export type AppDispatch = ThunkDispatch<RootState, BoundNavigation, SliceAction>

/** What most asynchronous actions take as their last argument. */
export type ActionOptions<Data = void> = {
  successCallback?: (data: Data) => void
  failureCallback?: (message: string) => void
  trackCallback?: () => void
}
