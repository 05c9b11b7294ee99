/*
 * Asks for confirmation before an address or a whole account leaves the digital bill and, where
 * the configuration wants it, for a reason too. With a reason, accepting submits the form by its
 * name, and the form's onSubmit hands the answer to onConfirm; without one, onConfirm is called at
 * once. The modal neither removes anything nor closes itself: the parent steers it through
 * visible, loading and refusal.
 */
import { Keyboard, StyleSheet, View } from 'react-native'
import { reduxForm, submit } from 'redux-form'

import { SelectField } from '@app/components/forms/fields'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { useAppDispatch } from '@app/store/hooks'
import { required } from '@common/validators'
import { QVLabel, QVModal } from '@kit'

/**
 * Ties the mounted form to the submit action that accept dispatches; both must use the same name,
 * or accepting would reach no form.
 */
const REASON_FORM = 'REASON_DISENGAGEMENT'
const REASON_FIELD = 'reason_disengagement'

const { reasonForDisengagement } = UtilityConfiguration.ebill
/**
 * The id is the position counted from 1, as text: the first reason gets '1', the third '3'. It
 * replaces an id from the configuration and shifts when the order there changes. This runs on
 * import, so the list must exist even where no reason is asked.
 */
const reasons = reasonForDisengagement.reasons.map((reason, index) => ({ ...reason, id: String(index + 1) }))
/**
 * Made once, outside the component, so that each render passes the same validator; redux-form
 * registers a field again when its validators change.
 */
const reasonRules = [required('Campo obligatorio')]

type ReasonValues = { [REASON_FIELD]?: string }

/** Some tenants ask why a customer leaves the digital bill; there nobody leaves without an answer. */
const ReasonForm = reduxForm<ReasonValues>({ form: REASON_FORM })(function ReasonForm() {
  return (
    <SelectField
      {...QVSELECT_DEFAULT_PROPS}
      name={REASON_FIELD}
      options={reasons}
      placeholder={t('ManageEbilling:digitalBillAdherenceReassonDisengagementPlaceholder')}
      required
      title={t('ManageEbilling:digitalBillAdherenceReassonDisengagementTitle')}
      validate={reasonRules}
    />
  )
})

type Props = {
  /** The whole account leaves, not one of its addresses. */
  isAccount: boolean
  visible: boolean
  /**
   * Locks both buttons while the removal is under way, so that a second press can't confirm it
   * again.
   */
  loading: boolean
  /** Why the addresses stay. */
  refusal?: string
  /**
   * The reason is left out where none is asked.
   */
  onConfirm: (reason?: string) => void
  onClose: () => void
}

/** Asks before bills stop coming to an address. */
export function RemovalModal({ isAccount, visible, loading, refusal, onConfirm, onClose }: Props) {
  const dispatch = useAppDispatch()
  const asksReason = reasonForDisengagement.enabled

  const accept = () => {
    Keyboard.dismiss()
    // Submitting is only an action: the form with this name reacts to it, runs its rules and calls
    // its onSubmit if they find no error. A failed rule therefore never gets as far as onConfirm.
    if (asksReason) dispatch(submit(REASON_FORM))
    else onConfirm()
  }

  return (
    <QVModal
      acceptButton={{
        colorTheme: 'error',
        disabled: loading,
        onPress: accept,
        text: t(isAccount ? 'ManageEbilling:confirmUnsubscription' : 'ManageEbilling:confirmDelete'),
      }}
      cancelButton={{ disabled: loading, onPress: onClose }}
      modalStyles={{ innerContainer: styles.card }}
      onRequestClose={onClose}
      title={t(isAccount ? 'ManageEbilling:unsubscribeAccountTitle' : 'ManageEbilling:deleteEmailTitle')}
      visible={visible}
    >
      <View style={styles.content}>
        <QVLabel colorTheme="gray">
          {t(isAccount ? 'ManageEbilling:unsubscribeAccount' : 'ManageEbilling:deleteEmail')}
        </QVLabel>
        {asksReason ? (
          <ReasonForm onSubmit={(values: ReasonValues) => onConfirm(values[REASON_FIELD])} />
        ) : null}
        {refusal ? (
          <QVLabel accessibilityRole="alert" colorTheme="error">
            {refusal}
          </QVLabel>
        ) : null}
      </View>
    </QVModal>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 5 },
  content: { gap: 16, paddingBottom: 16 },
})
