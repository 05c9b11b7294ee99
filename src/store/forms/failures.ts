/** What happens when a form, a list or an action on a filed form fails. */
import { CLAIM, PROCEDURE } from '@app/config/constants'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { isHomeTab } from '@app/navigation/homeTabs'
import type { ActionNavigation } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'

import { actionCreators as statusModal } from '../alert/actions'
import type { StatusModalPayload } from '../alert/types'
import { getErrorMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'

/** Where a claim or a procedure ends: the home tab of its kind, where this tenant has one. */
export function backToHome(navigation: ActionNavigation, isClaim: boolean): void {
  const tab = isClaim ? ROUTES.TechnicalService : ROUTES.ProceduresTab
  goToDashboardWithCleanStack(navigation, isHomeTab(tab) ? { name: tab } : {})
}

export const listedType = (isClaim: boolean) => (isClaim ? CLAIM : PROCEDURE)

type Failure = {
  type: string
  target: string
  error: unknown
  /** Kept beside the message. */
  details?: object
  /** Tells it in a dialog too. */
  modal?: Partial<StatusModalPayload>
}

export const fail =
  ({ type, target, error, details, modal }: Failure): AppThunk =>
  (dispatch) => {
    const message = getErrorMessage(error)
    dispatch({ type, target, payload: { message, ...details } })
    if (modal) {
      dispatch(
        statusModal.show({
          message,
          statusType: 'error',
          ...modal,
          title: modal.title ?? t('CustomerSupport:defaultError'),
        }),
      )
    }
    dispatch(snackbar.displayError(message))
  }
