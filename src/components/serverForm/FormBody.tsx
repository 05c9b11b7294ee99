import { useEffect, useRef, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { change, getFormValues, type InjectedFormProps, reduxForm } from 'redux-form'

import { RestrictionModal } from '@app/components/RestrictionModal'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import { QV_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { FormField } from '@app/services/formTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppDispatch, RootState } from '@app/store/types'
import { getSteps, getVisibility } from '@forms/visibility'
import { QVButton, QVLabel, Surface } from '@kit'
import { KeyboardAvoider } from '@platform/keyboard'

type Values = Record<string, unknown>

type Props = {
  formFields: readonly FormField[]
  /** Shown again as it was sent. */
  isReadOnly: boolean
  /** Every field on one page, whatever the choices would hide. */
  showAll: boolean
  /** The account's profile may fill it in, but not send it. */
  isRestricted: boolean
  isSending: boolean
  /** Where the header doesn't say what is being filled in. */
  title?: string
  onSend: (values: Values) => void
}

const NO_VALUES: Values = {}
const useValues = (form: string): Values =>
  useAppSelector((state: RootState) => getFormValues(form)(state) as Values | undefined) ?? NO_VALUES

function Body(props: Props & InjectedFormProps<Values, Props>) {
  const {
    form,
    formFields: fields,
    handleSubmit,
    invalid,
    isReadOnly,
    isRestricted,
    isSending,
    onSend,
  } = props
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const values = useValues(form)
  const [{ kept, step }, setPlace] = useState({ kept: NO_VALUES, step: 0 })
  const [isRefused, setIsRefused] = useState(false)
  const scroll = useRef<ScrollView>(null)

  const steps = props.showAll ? [[...fields]] : getSteps(fields)
  const isLast = step >= steps.length - 1
  const { isVisible } = getVisibility(fields, values)
  const hasLink = fields.some((field) => field.type === 'Fields::FormLink' && isVisible(field))

  // Fields take their values along when they leave the screen; what the other steps hold is still needed.
  useEffect(() => {
    for (const [name, value] of Object.entries(kept)) dispatch(change(form, name, value))
    scroll.current?.scrollTo({ y: 0, animated: false })
  }, [dispatch, form, kept])
  const goTo = (next: number) => setPlace({ kept: values, step: next })

  const goOn = () =>
    handleSubmit((sent) => {
      dispatch(snackbar.hide())
      if (!isLast) goTo(step + 1)
      else if (isRestricted) setIsRefused(true)
      else onSend(sent)
    })()

  return (
    <KeyboardAvoider style={styles.screen}>
      <ScrollView
        ref={scroll}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        style={styles.screen}
      >
        {props.title ? (
          <QVLabel variant="title3" weight="medium">
            {props.title}
          </QVLabel>
        ) : null}
        {steps.length > 1 ? (
          <QVLabel colorTheme="gray" variant="small">
            {`Paso ${step + 1} de ${steps.length}`}
          </QVLabel>
        ) : null}
        <ServerFields
          allFields={fields}
          disabled={isReadOnly || isSending}
          fields={steps[step] ?? NO_FIELDS}
          showAll={props.showAll}
          values={values}
        />
      </ScrollView>
      {(isReadOnly && isLast) || hasLink ? null : (
        <Surface position="top" style={[styles.bar, { paddingBottom: 16 + bottom }]}>
          {step > 0 ? (
            <QVButton disabled={isSending} size="large" variant="outlined" onPress={() => goTo(step - 1)}>
              {t('App:back')}
            </QVButton>
          ) : null}
          <View style={styles.screen}>
            <QVButton
              colorTheme="primary"
              dataTestId="form.send"
              disabled={invalid && props.submitFailed}
              loading={isSending}
              size="large"
              onPress={() => {
                Keyboard.dismiss()
                goOn()
              }}
            >
              {isLast ? t('Forms:send') : t('App:next')}
            </QVButton>
          </View>
        </Surface>
      )}
      <RestrictionModal visible={isRefused} onRequestClose={() => setIsRefused(false)} />
    </KeyboardAvoider>
  )
}

const NO_FIELDS: readonly FormField[] = []

/** The fields of a form, step by step where it has sections, and the button that sends it. */
export const FormBody = reduxForm<Values, Props>({
  form: QV_FORM,
  onSubmitFail: (_errors, dispatch: AppDispatch) => {
    dispatch(snackbar.displayError(t('Forms:submitFailed')))
  },
})(Body)

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 20, padding: 16, paddingTop: 24, paddingBottom: 40 },
  bar: { flexDirection: 'row', gap: 12, padding: 16 },
})
