/*
 * Puts one numeric field and a button into a redux-form form. The button and the keyboard's submit
 * key both run send, which submits by the form's name, so the parent has to pass onSubmit. The
 * button is blocked only while the form is invalid after a failed submit, so a first press can
 * bring up the errors.
 */
import { useMemo } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { TextField } from '@app/components/forms/fields'
import { t } from '@app/i18n'
import { METER_READING, type RecordToRead } from '@app/services/consumptionTypes'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton } from '@kit'

import { CONSUMPTION_PROJECTION, getReadingRules } from './reading'

type Values = { [METER_READING]?: string }
type Props = { record: RecordToRead }

/** Asks for what the meter shows now. */
export const ReadingForm = reduxForm<Values, Props>({ form: CONSUMPTION_PROJECTION })(function ReadingFields({
  invalid,
  record,
  submitFailed,
}: Props & InjectedFormProps<Values, Props>) {
  // Keeps the same rule functions while the record stays the same; new ones on each render could
  // make redux-form register the field again.
  const rules = useMemo(() => getReadingRules(record), [record])
  const dispatch = useAppDispatch()
  const send = () => {
    Keyboard.dismiss()
    dispatch(submit(CONSUMPTION_PROJECTION))
  }
  return (
    <View style={styles.form}>
      <TextField
        helpText={t('ConsumptionProjection:readInstructions')}
        name={METER_READING}
        suffix={t('ConsumptionProjection:kwh')}
        title={t('ConsumptionProjection:activeEnergy')}
        type="numeric"
        onSubmitEditing={send}
        {...rules}
      />
      <QVButton colorTheme="primary" disabled={submitFailed && invalid} size="large" onPress={send}>
        {t('ConsumptionProjection:projectionGenerate')}
      </QVButton>
    </View>
  )
})

const styles = StyleSheet.create({ form: { gap: 16 } })
