/*
 * Shows one step of a case as a redux-form inside a workflow page. The fields come from the step
 * and the typed values are read back from the store, so that `ServerFields` can draw itself from
 * them. The page's button doesn't read the values: it dispatches a submit by form name, and the
 * form's `onSubmit` then hands them to `onSend` together with the fields.
 */
import { useEffect, useId } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import { destroy, getFormValues, hasSubmitFailed, isInvalid, submit } from 'redux-form'

import { StepIntro } from '@app/components/filing/StepIntro'
import { StepForm } from '@app/components/forms/StepForm'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import { Workflow } from '@app/components/Workflow'
import { t } from '@app/i18n'
import type { CaseStep } from '@app/services/casesService'
import type { FormField } from '@app/services/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { getInitialValues } from '@forms/values'

/**
 * One shared array, so a step without a form passes the same reference at each render rather than
 * a new one.
 */
const NO_FIELDS: readonly FormField[] = []

type Props = {
  step: CaseStep
  /** Nothing else is asked after it. */
  isLast: boolean
  disabled: boolean
  onSend: (values: object, fields: readonly FormField[]) => void
}

export function Step({ disabled, isLast, step, onSend }: Props) {
  const dispatch = useAppDispatch()
  // The form of a step that closes must not empty the next one's.
  const form = `case_${useId()}`
  const values = useAppSelector(
    (state: RootState) => getFormValues(form)(state) as Record<string, unknown> | undefined,
  )
  // Both conditions count. An invalid form that wasn't submitted yet keeps the button enabled, so
  // the first press can bring out the errors; after a refused press it stays disabled until the
  // form is valid.
  const isRefused = useAppSelector((state) => isInvalid(form)(state) && hasSubmitFailed(form)(state))
  const { detailed_description: intro, name } = step
  // A final step with no fields gets an empty form, which can still be submitted and so still
  // reaches `onSend`.
  const fields = step.form?.fields ?? NO_FIELDS

  useEffect(() => () => void dispatch(destroy(form)), [dispatch, form])

  return (
    <>
      <Workflow
        hiddenPrev
        topSafeAreaDisabled
        Component={
          <StepForm
            form={form}
            initialValues={getInitialValues(fields)}
            onSubmit={(filled: object) => onSend(filled, fields)}
          >
            {step.is_final && fields.length === 0 ? null : <ServerFields fields={fields} values={values} />}
          </StepForm>
        }
        disabled={disabled || isRefused}
        handleGoToNextStep={() => {
          Keyboard.dismiss()
          dispatch(submit(form))
        }}
        nextLabel={isLast ? t('App:finish') : undefined}
        scrollAreaStyle={styles.fill}
        title={name}
        version="V1"
      />
      <StepIntro text={intro} title={name} />
    </>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
