import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

export const actionCreators = {
  /** Without an argument it opens a closed drawer and closes an open one. */
  drawerToggled: (present?: boolean) => ({ type: actions.DRAWER_TOGGLED, payload: { present } }),
  toggleVisibilityModal:
    (visible: boolean): AppThunk =>
    (dispatch) => {
      dispatch({ type: visible ? actions.OPEN_ABOUT_MODAL : actions.CLOSE_ABOUT_MODAL })
    },
}
