/** What the customer gets cheaper, and the proof of identity that it takes. */
import { setSubmitFailed, stopSubmit } from 'redux-form'

import { type BenefitProduct, orderService } from '@app/services/orderService'

import { getErrorMessage } from '../messages'
import { type Callbacks, load, submit } from '../requests'
import type { AppThunk } from '../types'
import { actions, keepError, type Outcome } from './types'

type BenefitsAnswer = { products?: BenefitProduct[] } | null

/** The benefits for the draft as it was priced last; with a code, the products that it applies to. */
const getBenefits = (
  { benefit_code }: { benefit_code?: string } = {},
  callbacks: Callbacks<BenefitsAnswer> = {},
) =>
  load<BenefitsAnswer>({
    type: actions.GET_BENEFITS,
    target: 'benefits',
    // The list tells in its place that it can't be read; the form for a code stays as it is.
    isQuiet: benefit_code === undefined,
    job: ({ order }) => {
      const { simulation_external_id } = order.currentOrder
      return orderService.getBenefits({ simulation_external_id, benefit_code })
    },
    toPayload: (answer) => answer?.products ?? [],
    toFailure: keepError,
    ...callbacks,
  })

/** The field that a refusal is told under. */
const DOCUMENT_FIELD = 'secondary_document_number'

type ValidationOptions = Callbacks<Outcome> & {
  /** The form that asks for the number. */
  formName?: string
  hideSnackbar?: boolean
}

/** Has the number of the customer's identity card checked. */
const validateDocumentNumber =
  (
    values: Record<string, unknown>,
    { formName, hideSnackbar, onAnswer, ...callbacks }: ValidationOptions = {},
  ): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.VALIDATE_DOCUMENT_NUMBER,
        target: 'validateDocumentNumber',
        isQuiet: hideSnackbar,
        findDone: 'repeatable',
        done: 'FallbackCommonSuccess:default',
        toFailure: keepError,
        job: ({ auth: { currentUser: user } }) =>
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
        onAnswer: (answer) => {
          onAnswer?.(answer)
          if (!answer.error || !formName) return
          dispatch(stopSubmit(formName, { [DOCUMENT_FIELD]: getErrorMessage(answer.error) }))
          dispatch(setSubmitFailed(formName, DOCUMENT_FIELD))
        },
      }),
    )

export const benefitActions = { getBenefits, validateDocumentNumber }
