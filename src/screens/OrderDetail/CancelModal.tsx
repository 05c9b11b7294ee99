/*
 * Shows the dialog that asks for a cancellation reason and optional observations. redux-form holds
 * the values and checks the reason, and the parent controls visibility and loading and receives
 * the values through onCancel.
 */
import { View } from 'react-native'
import { type InjectedFormProps, reduxForm } from 'redux-form'

import { SelectField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { required } from '@common/validators'
import { QVModal, QVTextArea } from '@kit'

export const CANCEL_ORDER_FORM = 'CANCEL_ORDER_FORM'
export type CancelValues = { reason: string; observations?: string }

/**
 * Made once, because redux-form registers a field again when its validate array is a different
 * one.
 */
const isRequired = [required(t('Forms:requiredField'))]
/**
 * The reason's text is both label and value, so the text itself is submitted, not the id. Ids and
 * order count from 1 in the configured order.
 */
const OPTIONS = UtilityConfiguration.orders.parameters.cancelReasons.map((name, index) => ({
  id: index + 1,
  label: name,
  order: index + 1,
  value: name,
}))

type Props = {
  loading: boolean
  modalVisible: boolean
  onCancel: (values: CancelValues) => void
  onClose: () => void
}

/** Asks why an order is cancelled. */
function Dialog({
  handleSubmit,
  loading,
  modalVisible,
  onCancel,
  onClose,
  reset,
}: Props & InjectedFormProps<CancelValues, Props>) {
  // The values outlive the dialog, so without the reset the old reason would still be selected at
  // the next opening.
  const goBack = () => {
    reset()
    onClose()
  }
  return (
    <QVModal
      hideCloseButton
      acceptButton={{
        text: t('Orders:cancelOrder'),
        colorTheme: 'error',
        // handleSubmit returns a function, which is called at once without an event. onCancel runs
        // only if validation passes; with no reason chosen, the field shows its error instead.
        onPress: () => handleSubmit(onCancel)(),
      }}
      cancelButton={{ text: t('Base:back'), onPress: goBack, disabled: loading }}
      loading={loading}
      subtitle={t('Orders:selectReasonToCancelOrder')}
      title={t('Orders:cancelOrderTitle')}
      visible={modalVisible}
      onRequestClose={onClose}
    >
      <View style={{ alignSelf: 'stretch', gap: 16 }}>
        <SelectField
          {...QVSELECT_DEFAULT_PROPS}
          required
          name="reason"
          options={OPTIONS}
          title={t('Orders:selectReason')}
          validate={isRequired}
        />
        <FormField
          draw={(binding) => <QVTextArea title={t('Orders:selectReasonTextArea')} {...binding} />}
          name="observations"
        />
      </View>
    </QVModal>
  )
}

/**
 * Values stay in the store under the form's name when the dialog unmounts, until something resets
 * them.
 */
export const CancelModal = reduxForm<CancelValues, Props>({
  form: CANCEL_ORDER_FORM,
  destroyOnUnmount: false,
})(Dialog)
