/** What the customer gets cheaper, and the proof of identity that it takes. */
import { setSubmitFailed, stopSubmit } from 'redux-form'

import { type BenefitProduct, orderService } from '@app/services/orderService'
import { Polling } from '@app/services/polling'
import type { ErrorValue } from '@common/errors'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions, type Outcome } from './types'

type BenefitsAnswer = { products: BenefitProduct[] }

/** The benefits for the draft as it was priced last; with a code, the products that it applies to. */
const getBenefits =
  (
    { benefit_code }: { benefit_code?: string } = {},
    {
      failureCallback,
      successCallback,
    }: {
      successCallback?: (answer: BenefitsAnswer) => void
      failureCallback?: (error: ErrorValue) => void
    } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'benefits'
    const isNewest = beginRequest('order/benefits')
    dispatch({ type: actions.GET_BENEFITS, target })
    const { simulation_external_id } = getState().order.currentOrder
    const answer = await Polling.handle<BenefitsAnswer>(
      orderService.getBenefits({ simulation_external_id, benefit_code }),
    )
    if (!isNewest()) return

    if (answer.error) {
      dispatch({ type: actions.GET_BENEFITS_FAILURE, target, payload: answer.error })
      failureCallback?.(answer.error)
      return
    }
    dispatch({ type: actions.GET_BENEFITS_SUCCESS, target, payload: answer.data.products })
    successCallback?.(answer.data)
  }

/** The field that a refusal is told under. */
const DOCUMENT_FIELD = 'secondary_document_number'

type ValidationOptions = {
  /** The form that asks for the number. */
  formName?: string
  hideSnackbar?: boolean
  successCallback?: (outcome: Outcome) => void
  failureCallback?: (error: ErrorValue) => void
}

/** Has the number of the customer's identity card checked. */
const validateDocumentNumber =
  (
    values: Record<string, unknown>,
    { failureCallback, formName, hideSnackbar = false, successCallback }: ValidationOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'validateDocumentNumber'
    dispatch({ type: actions.VALIDATE_DOCUMENT_NUMBER, target })
    const { currentUser: user } = getState().auth
    const answer = await Polling.handle<Outcome>(
      orderService.validateDocumentNumber({
        person_external_id: user?.person_external_id,
        user: {
          ...values,
          email: user?.email,
          first_name: user?.first_name,
          last_name: user?.last_name,
          document_type: user?.document_type,
          document_number: user?.document_number,
          phones: user?.phones,
          confirmed: user?.confirmed,
          phone_verified: user?.phone_verified,
          updated_profile: user?.updated_profile,
        },
      }),
    )

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.VALIDATE_DOCUMENT_NUMBER_FAILURE, target, payload: answer.error })
      if (formName) {
        dispatch(stopSubmit(formName, { [DOCUMENT_FIELD]: message }))
        dispatch(setSubmitFailed(formName, DOCUMENT_FIELD))
      }
      if (!hideSnackbar) dispatch(snackbar.displayError(message))
      failureCallback?.(answer.error)
      return
    }
    dispatch({ type: actions.VALIDATE_DOCUMENT_NUMBER_SUCCESS, target, payload: answer.data })
    if (!hideSnackbar) dispatch(snackbar.display(getSuccessMessage(answer.data)))
    successCallback?.(answer.data)
  }

export const benefitActions = { getBenefits, validateDocumentNumber }
