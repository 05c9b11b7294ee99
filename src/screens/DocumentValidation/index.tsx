/*
 * Asks for an identity document and has the store validate it, then moves on to the e-mail step.
 * The submit button sits in the frame's footer and finds the form by its name; the values go from
 * there to `submit`, which dispatches the validation and navigates from its success callback.
 */
import { reduxForm } from 'redux-form'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { DocumentFields } from '@app/components/auth/DocumentFields'
import { FormLoading } from '@app/components/auth/FormLoading'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { DNI } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

const FORM = 'DOCUMENT_VALIDATION'

type Values = { documentType: string; documentNumber: string }

/**
 * Wrapped once at module level: doing so inside the screen would create a new component type on
 * each render and mount the fields again.
 */
const Form = reduxForm<Values>({ form: FORM })(function DocumentView() {
  return (
    <AuthFrame
      footer={<SubmitButton form={FORM} label={t('DocumentValidation:submissionText')} />}
      subtitle={t('DocumentValidation:subtitle')}
      title={t('DocumentValidation:title')}
    >
      <DocumentFields canChooseType={UtilityConfiguration.auth.userRecovery.canChooseDocumentType} />
    </AuthFrame>
  )
})

/**
 * Gives documentType a value from the start, so one is submitted even if the customer never picks
 * a type.
 */
const initialValues = { documentType: DNI }

/** "Am I registered?": the document tells. */
export function DocumentValidation({ navigation }: ScreenProps<'DocumentValidation'>) {
  const loading = useAppSelector((state) => Boolean(state.auth.userRecoveryDocumentValidationLoading))
  const dispatch = useAppDispatch()

  const submit = (values: Values) =>
    void dispatch(
      auth.userRecoveryDocumentValidation(values, {
        successCallback: () => navigation.navigate(ROUTES.EmailValidation),
      }),
    )

  return (
    <QVErrorBoundary>
      <FormLoading loading={loading}>
        <Form initialValues={initialValues} onSubmit={submit} />
      </FormLoading>
    </QVErrorBoundary>
  )
}
