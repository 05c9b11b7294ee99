/*
 * Draws the checkbox for the terms or, when the store holds an error from loading them, a message
 * with a retry button. Retrying only dispatches the load again; the error in the store decides
 * what is drawn, so the box comes back once that error is cleared.
 */
import { type ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'

import { CheckField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { t } from '@app/i18n'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel } from '@kit'

function TermsFailure() {
  const dispatch = useAppDispatch()
  return (
    <View style={styles.failure}>
      <QVLabel accessibilityRole="alert">{t('EInvoiceAdherence:termsFailure')}</QVLabel>
      <QVButton
        Icon="IconRefresh"
        size="small"
        variant="text"
        onPress={() => void dispatch(ebillActions.getEBillingTermsAndConditions())}
      >
        {t('BillsDetails:retry')}
      </QVButton>
    </View>
  )
}

/** The box that accepts the terms of the digital bill. Nobody accepts what couldn't be loaded: it is asked for again. */
export function TermsField(props: ComponentProps<typeof CheckField>) {
  const hasFailed = useAppSelector((state) => state.ebill.termsAndConditionsError)
  // The message is drawn under the name and rules of the box, so that a rule asking for acceptance
  // stays with the form while there is nothing to tick.
  return hasFailed ? (
    <FormField<boolean> draw={() => <TermsFailure />} name={props.name} validate={props.validate} />
  ) : (
    <CheckField {...props} />
  )
}

const styles = StyleSheet.create({ failure: { alignItems: 'flex-start', gap: 4 } })
