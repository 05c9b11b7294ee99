/*
 * Lists the visible fields of a form or of one step, in arranged order, each with the options that
 * the present choices leave it. A message takes the place of the list when there are no fields or
 * the first one is a table without rows.
 */
import { StyleSheet, View } from 'react-native'

import { t } from '@app/i18n'
import type { FormField } from '@app/services/formTypes'
import { arrangeFields, getVisibility } from '@forms/visibility'
import { QVLabel } from '@kit'

import { hasNoRows } from './displays'
import type { FieldProps } from './fieldProps'
import { ServerField } from './ServerField'

type Props = {
  fields: readonly FormField[]
  /** The whole form, when `fields` is one step of it. */
  allFields?: readonly FormField[]
  values?: Readonly<Record<string, unknown>>
  disabled?: boolean
  /** Also what the choices so far would hide. */
  showAll?: boolean
  onPlace?: FieldProps['onPlace']
}

const NO_VALUES = {}

/** The fields of the enclosing form, one below the other. */
export function ServerFields({
  fields,
  allFields = fields,
  values = NO_VALUES,
  disabled = false,
  showAll = false,
  onPlace,
}: Props) {
  // Worked out over the whole form, since a choice made in another step may hide a field of this
  // one.
  const { isVisible, optionsOf } = getVisibility(allFields, values)
  const shown = arrangeFields(fields).filter((field) => showAll || isVisible(field))

  // Looks at the fields given, not at those shown: a step whose fields are all hidden stays blank
  // without the message.
  if (fields.length === 0 || hasNoRows(fields[0]))
    return <QVLabel style={styles.empty}>{t('Forms:noResults')}</QVLabel>
  return (
    <View style={styles.fields}>
      {shown.map((field) => (
        <ServerField
          key={field.id}
          allFields={allFields}
          disabled={disabled}
          field={field}
          onPlace={onPlace}
          options={optionsOf(field)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  fields: { gap: 24 },
  empty: { margin: 16, textAlign: 'center' },
})
