/** The question before something that is still open is asked for again. */
import { t } from '@app/i18n'
import { eventMultitracking, getFormEvent, MIXPANEL, REITERATE } from '@app/services/analytics'
import type { FormResponse } from '@app/services/formTypes'

import { actionCreators as alertModal } from '../alertModal/actions'
import type { AppThunk } from '../types'
import { responseActions } from './responses'

type Facts = { category?: number; name?: string; type: string }

/** Only claims have such an event. */
export function trackReiteration({ category, name, type }: Facts): void {
  // A type without an event is left untracked. Otherwise the event's own name is also sent as the
  // property 'name'.
  const event = getFormEvent(REITERATE, type)
  if (!event) return
  eventMultitracking(event, {
    [MIXPANEL]: { name: event, 'form category': category, 'form name': name, 'form type': type },
  })
}

/**
 * Asks first; only the accept button sends anything. The press doesn't close the dialog, since
 * reiterateFormResponse puts its loading dialog up and hides it when done.
 */
export const askToReiterate =
  (response: FormResponse, accountId = response.account_id): AppThunk =>
  (dispatch) => {
    const { id, external_id, form_id, form_name, form_type } = response
    // The request is made per account, so without one not even the question appears.
    if (accountId === undefined) return
    dispatch(
      alertModal.show({
        title: t('CustomerSupport:reiterateTitle'),
        message: t('CustomerSupport:reiterateMessage', { claimNumber: external_id }),
        hideOnAccept: false,
        cancelButton: { text: t('App:close') },
        acceptButton: {
          text: t('CustomerSupport:reiterate'),
          onPress: () => {
            // Counted at the press, so a request that fails afterwards is counted too.
            trackReiteration({ category: form_id, name: form_name, type: form_type })
            void dispatch(responseActions.reiterateFormResponse(accountId, id))
          },
        },
      }),
    )
  }
