/** The damaged appliances of a claim: a list that grows and shrinks, as one field of the enclosing form. */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { FormField } from '@app/components/forms/FormField'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { FormField as Field } from '@app/services/formTypes'
import type { Validator } from '@common/validators'
import { QVButton, QVLabel, QVModal, QVStatusMessage, Surface } from '@kit'

import {
  type ApplianceRow,
  type DamagedAppliance,
  formattedApplianceToList,
  getApplianceDetails,
  getNewAppliance,
} from './records'

const ICON_SIZE = 32
const NOTHING = '-'

/**
 * Follows the validator convention of undefined for a valid value and a message otherwise. A field
 * that was never touched holds no array and fails just like an empty one.
 */
const isFilled: Validator = (list) =>
  Array.isArray(list) && list.length > 0 ? undefined : t('UserDataForm:requiredField')
/**
 * Kept outside the component so that each render passes the same array.
 */
const REQUIRED = [isFilled]

/**
 * The title serves as the key, so titles must differ within one appliance. An empty value is shown
 * as a dash, which keeps the row in place.
 */
export const ApplianceRows = ({ rows }: { rows: readonly ApplianceRow[] }) =>
  rows.map(({ title, value }) => (
    <View key={title} style={styles.row}>
      <QVLabel colorTheme="gray" variant="small">
        {title}
      </QVLabel>
      <QVLabel>{value || NOTHING}</QVLabel>
    </View>
  ))

type ItemProps = { rows: readonly ApplianceRow[]; onPressDelete: () => void; onPressDetails: () => void }

/**
 * Knows neither its appliance nor its position; the list binds both into the two callbacks.
 */
const Item = ({ rows, onPressDelete, onPressDetails }: ItemProps) => (
  <Surface elevation={2} style={styles.card}>
    <ApplianceRows rows={rows} />
    <View style={styles.buttons}>
      <QVButton colorTheme="error" Icon="IconTrash" variant="text" onPress={onPressDelete}>
        {t('TensionLevels:damagedAppliancesApplianceDelete')}
      </QVButton>
      <QVButton colorTheme="secondary" Icon="IconSearch" variant="text" onPress={onPressDetails}>
        {t('TensionLevels:damagedAppliancesApplianceDetails')}
      </QVButton>
    </View>
  </Surface>
)

type ListProps = {
  appliances: readonly DamagedAppliance[]
  /** What is asked about an appliance. */
  inputFormFields: readonly Field[]
  /** What a card tells, by field key. */
  rows: readonly string[]
  error?: string
  /**
   * Receives the whole new list, not the change alone.
   */
  onChange: (appliances: DamagedAppliance[]) => void
}

/**
 * Draws the appliances that the form holds and keeps no copy of them. Adding and deleting both
 * build a new array and hand it to onChange, and the cards change once the form passes the new
 * value back down. The only state of its own is which card awaits confirmation of its deletion.
 */
function List({ appliances, error, inputFormFields, rows, onChange }: ListProps) {
  const navigation = useNavigation<AppNavigation>()
  // Position of the appliance to delete, which also opens the dialog. Position 0 is valid, so it
  // has to be compared with undefined and not tested for truth.
  const [deleted, setDeleted] = useState<number>()
  const title = t('TensionLevels:newApplianceTitle')

  const add = () =>
    navigation.navigate(ROUTES.DamageAppliancesInputForm, {
      title,
      inputFormFields,
      // The input screen hands its answers back through this callback. The new appliance goes to
      // the end, so the positions of the others stay as they were.
      handleNewAppliance: (values) => onChange([...appliances, getNewAppliance(values, inputFormFields)]),
    })
  const openDetails = (appliance: DamagedAppliance) => {
    // The first detail becomes the title of the screen and is left out of the rows below it, so
    // the order that getApplianceDetails returns matters here. Without any details the title is
    // empty.
    const [type, ...details] = getApplianceDetails(appliance, inputFormFields)
    navigation.navigate(ROUTES.DamageApplianceDetails, { title: type?.value ?? '', appliance: details })
  }
  // Cancelling, confirming and dismissing the dialog all end here.
  const close = () => setDeleted(undefined)

  return (
    <View style={styles.list}>
      {appliances.length === 0 ? (
        <QVStatusMessage
          colorTheme="gray"
          icon="IconDevices2"
          iconProps={{ size: ICON_SIZE }}
          primaryAction={add}
          primaryActionProps={{ Icon: 'IconPlus' }}
          primaryActionText={t('App:add')}
          showBanner={false}
          title={title}
        />
      ) : (
        <>
          {appliances.map((appliance, index) => (
            <Item
              // Two appliances may be alike.
              key={index}
              rows={formattedApplianceToList(appliance, rows, inputFormFields)}
              onPressDelete={() => setDeleted(index)}
              onPressDetails={() => openDetails(appliance)}
            />
          ))}
          <QVButton Icon="IconPlus" size="large" variant="semitransparent" onPress={add}>
            {title}
          </QVButton>
        </>
      )}
      {error ? (
        <QVLabel colorTheme="error" style={styles.error} variant="small">
          {error}
        </QVLabel>
      ) : null}
      <QVModal
        hideCloseButton
        acceptButton={{
          colorTheme: 'error',
          text: t('Base:delete'),
          onPress: () => {
            // Closing first doesn't disturb the filter, since this handler still sees the position
            // from its own render. With position 1 of three, the appliances at 0 and 2 remain.
            // Filtering by position rather than by content spares a second appliance that is
            // exactly alike.
            close()
            onChange(appliances.filter((_, index) => index !== deleted))
          },
        }}
        cancelButton={{ onPress: close }}
        subtitle={t('TensionLevels:flowDamageDialogSubtitle')}
        title={t('TensionLevels:flowDamageDialogTitle')}
        visible={deleted !== undefined}
        onRequestClose={close}
      />
    </View>
  )
}

/**
 * The name ties the list to its value in the enclosing form, and the rest goes on to the list
 * unchanged. While the form has no value yet, the list gets an empty array and shows its
 * invitation to add one.
 */
type FieldProps = Pick<ListProps, 'inputFormFields' | 'rows'> & { name: string }

/** A claim needs one appliance at least. */
export const DamagedAppliancesField = ({ name, ...list }: FieldProps) => (
  <FormField<DamagedAppliance[]>
    name={name}
    validate={REQUIRED}
    draw={({ error, onChange, value }) => (
      <List {...list} appliances={value || []} error={error} onChange={onChange} />
    )}
  />
)

/**
 * Components above may refer to these styles because they read them only when they render, after
 * the module has loaded.
 */
const styles = StyleSheet.create({
  list: { gap: 16 },
  card: { gap: 12, padding: 16, borderRadius: 8 },
  row: { gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  error: { textAlign: 'center' },
})
