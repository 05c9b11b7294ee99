/*
 * Draws a list of server-described fields as a result. They arrive in the route parameters and go
 * through a redux-form to ServerFields, with no request made here and no submit handler given.
 */
import { ScrollView, StyleSheet } from 'react-native'
import { reduxForm } from 'redux-form'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import type { ScreenProps } from '@app/navigation/params'
import type { FormField } from '@app/services/formTypes'

/**
 * Whoever navigates here has to bring the fields, as they aren't looked up elsewhere.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    FormResult: { fields: FormField[] }
  }
}

const RESULT_FORM = 'RESULT_FORM'

/**
 * The prop is called formFields and is handed on as fields.
 */
const Result = reduxForm<object, { formFields: readonly FormField[] }>({ form: RESULT_FORM })(
  ({ formFields }) => <ServerFields fields={formFields} />,
)

/** What the backend answered to something that was asked. */
export const FormResult = ({ route }: ScreenProps<'FormResult'>) => (
  <QVErrorBoundary>
    <ScrollView contentContainerStyle={styles.content}>
      <Result formFields={route.params.fields} />
    </ScrollView>
  </QVErrorBoundary>
)

const styles = StyleSheet.create({ content: { padding: 16, paddingTop: 24, paddingBottom: 32 } })
