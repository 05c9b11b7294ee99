/** Form codes that a screen of the app serves, instead of a form of the backend. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Destination } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Account } from '@app/services/accountTypes'

import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { CLAIM_TYPE } from './formTypes'

/**
 * Undefined is part of the value type so that a lookup with an unknown code has to be handled.
 * Each entry is a function, so its destination is built from the account of that moment.
 */
type Table = Readonly<Record<string, ((account: Account | null | undefined) => Destination) | undefined>>

const TABLE: Table = {
  // Without an account the screen gets an empty list rather than a list holding undefined.
  add_e_bill_adherence: (account) => ({
    name: ROUTES.EBillingAdherence,
    params: { accounts: account ? [account] : [], fromUserProfile: true },
  }),
  modify_e_bill_adherence: (account) => ({
    name: ROUTES.ManageEBilling,
    params: { accountId: account?.id, procedureRedirection: true },
  }),
  form_123123: () => ({ name: ROUTES.CommercialClaim }),
  form_992: () => ({ name: ROUTES.TensionLevels }),
  // Unlike the other entries, this one opens the general form screen, handing it the same code
  // along with a claim type and a translated title.
  wf_servicio_tecnico_ruzi: () => ({
    name: ROUTES.UserForm,
    params: {
      formCode: 'wf_servicio_tecnico_ruzi',
      formType: CLAIM_TYPE,
      name: t('PrepaidAccount:keyboardBindingTitle'),
    },
  }),
  solicitud_nuevo_medidor: () => ({ name: ROUTES.CustomNewNisForm }),
}

/**
 * The own-property check keeps a code such as "constructor" from finding what every object
 * inherits. An undefined or unknown code gives undefined.
 */
export const findCustomProcedure = (
  code: string | undefined,
  account: Account | null | undefined,
): Destination | undefined =>
  code !== undefined && Object.hasOwn(TABLE, code) ? TABLE[code]?.(account) : undefined

/** Opens the screen of a form that the backend marks as the app's own. */
export const goToCustomProcedure =
  (code: string | undefined): AppThunk =>
  (dispatch, getState, navigation) => {
    // With the setting off, even a code from the table ends in the error message below.
    const destination = UtilityConfiguration.createForm.hasCustomProcedures
      ? findCustomProcedure(code, getState().account.currentAccount)
      : undefined
    if (destination) navigation.navigate(destination)
    else dispatch(snackbar.displayError(t('CustomerSupport:formNotFound')))
  }
