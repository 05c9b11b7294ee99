import { useLayoutEffect, useRef, useState } from 'react'
import { Keyboard, type View } from 'react-native'
import { change, getFormValues, type InjectedFormProps, reduxForm } from 'redux-form'

import { RestrictionModal } from '@app/components/RestrictionModal'
import { QV_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { FormField, FormType } from '@app/services/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppDispatch, RootState } from '@app/store/types'
import { isPlainRecord } from '@common/merge'
import { fieldName } from '@forms/values'
import { arrangeFields, dropHidden, getSteps, getVisibility } from '@forms/visibility'
import { QVButton } from '@kit'

import { FormPage, type PageHandle } from './FormPage'
import { ServerFields } from './ServerFields'

type Values = Readonly<Record<string, unknown>>

type Props = {
  formFields: readonly FormField[]
  /** Every field on one page, whatever the choices would hide. */
  showAll?: boolean
  /** The account's profile may fill it in, but not send it. */
  isRestricted?: boolean
  isSending?: boolean
  kind?: FormType
  name?: string
  /** Where the header doesn't say what is being filled in. */
  title?: string
  onSend: (values: Values) => void
}

const NO_FIELDS: readonly FormField[] = []
const NO_VALUES: Values = {}
const useValues = (form: string): Values =>
  useAppSelector((state: RootState) => getFormValues(form)(state) as Values | undefined) ?? NO_VALUES

function Body({
  form,
  formFields: fields,
  handleSubmit,
  invalid,
  isRestricted,
  isSending,
  kind,
  name,
  onSend,
  showAll = false,
  submitFailed,
  title,
}: Props & InjectedFormProps<Values, Props>) {
  const dispatch = useAppDispatch()
  const held = useValues(form)
  // What a choice has hidden was taken back with it, also in another step.
  const values = showAll ? held : dropHidden(fields, held)
  const [{ kept, step }, setPlace] = useState({ kept: NO_VALUES, step: 0 })
  const [isRefused, setIsRefused] = useState(false)

  const { isVisible } = getVisibility(fields, values)
  // A step whose fields the choices have hidden asks for nothing.
  const steps = showAll ? [fields] : getSteps(fields).filter((asked) => asked.some(isVisible))
  const isLast = step >= steps.length - 1
  const hasLink = fields.some((field) => field.type === 'Fields::FormLink' && isVisible(field))

  // Fields take their values along when they leave the screen; what the other steps hold is still needed, and back
  // before the next press, however slow the device.
  useLayoutEffect(() => {
    for (const [field, value] of Object.entries(kept)) dispatch(change(form, field, value))
  }, [dispatch, form, kept])
  const goTo = (next: number) => setPlace({ kept: values, step: next })

  const page = useRef<PageHandle>(null)
  const places = useRef(new Map<FormField, View>())
  const handlePlace = (field: FormField, place: View | null) => {
    if (place) places.current.set(field, place)
    else places.current.delete(field)
  }
  /** What stops a long form may stand far above the button. */
  const showFirst = (problems: Values) => {
    const first = arrangeFields(steps[step] ?? NO_FIELDS).find((field) => problems[fieldName(field)])
    const place = first && places.current.get(first)
    if (place) page.current?.show(place)
  }

  const goOn = () => {
    Keyboard.dismiss()
    const problems: unknown = handleSubmit((filled) => {
      dispatch(snackbar.hide())
      if (!isLast) goTo(step + 1)
      else if (isRestricted) setIsRefused(true)
      else onSend(showAll ? filled : dropHidden(fields, filled))
    })()
    if (isPlainRecord(problems)) showFirst(problems)
  }

  return (
    <>
      <FormPage
        ref={page}
        disabled={isSending}
        kind={kind}
        name={name}
        next={
          hasLink ? undefined : (
            <QVButton
              colorTheme="primary"
              dataTestId="form.send"
              disabled={invalid && submitFailed}
              loading={isSending}
              size="large"
              onPress={goOn}
            >
              {isLast ? t('Forms:send') : t('App:next')}
            </QVButton>
          )
        }
        step={step}
        steps={steps.length}
        title={title}
        onBack={() => goTo(step - 1)}
      >
        <ServerFields
          allFields={fields}
          disabled={isSending}
          fields={steps[step] ?? NO_FIELDS}
          showAll={showAll}
          values={values}
          onPlace={handlePlace}
        />
      </FormPage>
      <RestrictionModal visible={isRefused} onRequestClose={() => setIsRefused(false)} />
    </>
  )
}

/** The fields of a form, step by step where it has sections, and the button that sends it. */
export const FormBody = reduxForm<Values, Props>({
  form: QV_FORM,
  onSubmitFail: (_errors, dispatch: AppDispatch) => {
    dispatch(snackbar.displayError(t('Forms:submitFailed')))
  },
})(Body)
