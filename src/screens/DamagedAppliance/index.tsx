/** One damaged appliance of a claim: to describe it, and to read it again. */
import { ScrollView, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { ApplianceRows } from '@app/components/damagedAppliances'
import type { ApplianceRow } from '@app/components/damagedAppliances/records'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import { DAMAGED_APPLIANCES_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { FormField } from '@app/services/formTypes'
import { useAppDispatch } from '@app/store/hooks'
import { mapResponseValues } from '@forms/values'
import { QVButton, QVLabel, Surface } from '@kit'
import { KeyboardAvoider } from '@platform/keyboard'

/**
 * Keyed by form field name inside the form, and by field key once mapResponseValues has been
 * applied.
 */
type Values = Record<string, unknown>

/**
 * The input route hands its result back through a callback in its parameters, while the details
 * route only carries rows to display.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    DamageAppliancesInputForm: {
      title: string
      /**
       * Used twice: to draw the inputs and to translate the submitted values back to field keys,
       * so both must come from the same list.
       */
      inputFormFields: readonly FormField[]
      /** Gets what was filled in by field key. */
      handleNewAppliance: (values: Values) => void
    }
    /**
     * The rows arrive ready to show; the details screen passes them to ApplianceRows unchanged.
     */
    DamageApplianceDetails: { title: string; appliance: readonly ApplianceRow[] }
  }
}

/**
 * The screen's own prop, beside those reduxForm injects; onSubmit is not listed because reduxForm
 * accepts it itself.
 */
type Props = { formFields: readonly FormField[] }

/**
 * Wrapped once at module level. Wrapping inside the screen would make a new component type on each
 * render, which remounts the form and makes inputs lose focus.
 */
const ApplianceForm = reduxForm<Values, Props>({ form: DAMAGED_APPLIANCES_FORM })(function Body({
  form,
  formFields,
}: Props & InjectedFormProps<Values, Props>) {
  // The button sits outside the fields and submits remotely: dispatching submit with the form's
  // name makes redux-form run the onSubmit given to ApplianceForm, provided validation passes.
  const dispatch = useAppDispatch()
  // Added to the bar's bottom padding so the button clears the system area: an inset of 34 gives
  // 16 + 34 = 50.
  const { bottom } = useSafeAreaInsets()
  return (
    <KeyboardAvoider style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <QVLabel variant="title3" weight="medium">
          {t('TensionLevels:newApplianceFormTitle')}
        </QVLabel>
        <ServerFields fields={formFields} />
      </ScrollView>
      <Surface position="top" style={{ padding: 16, paddingBottom: 16 + bottom }}>
        <QVButton colorTheme="primary" Icon="IconPlus" size="large" onPress={() => dispatch(submit(form))}>
          {t('TensionLevels:newApplianceTitle')}
        </QVButton>
      </Surface>
    </KeyboardAvoider>
  )
})

/**
 * Both parameters are destructured without a fallback, so this route cannot be opened without
 * them.
 */
export function DamageAppliancesInputForm({
  navigation,
  route: {
    params: { handleNewAppliance, inputFormFields },
  },
}: ScreenProps<'DamageAppliancesInputForm'>) {
  // Runs after a submit that passed validation. The values are handed over before going back, so
  // the caller has the appliance by the time its screen returns.
  const handleSubmit = (values: Values) => {
    handleNewAppliance(mapResponseValues(values, inputFormFields))
    if (navigation.canGoBack()) navigation.goBack()
  }
  // The fields go in as formFields and the handler as onSubmit, which is the one the remote submit
  // triggers.
  return <ApplianceForm formFields={inputFormFields} onSubmit={handleSubmit} />
}

/**
 * Read only: no form and no store, just the rows from the route inside a card.
 */
export const DamageApplianceDetails = ({ route }: ScreenProps<'DamageApplianceDetails'>) => (
  <ScrollView contentContainerStyle={styles.content}>
    <Surface elevation={1} style={styles.card}>
      <ApplianceRows rows={route.params.appliance} />
    </Surface>
  </ScrollView>
)

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 24, padding: 16, paddingTop: 24, paddingBottom: 40 },
  card: { gap: 16, padding: 16, borderRadius: 8 },
})
