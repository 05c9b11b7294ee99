/*
 * Draws the address inputs of one workflow step, limited to the fields that the tenant's
 * configuration shows. For the address form that can include a search select. Its typed term goes
 * to the search hook, and a pick goes both to the form, as a bare value, and to the caller, as the
 * whole option. The caller hands that option back as `chosen`, with a `problem` that takes
 * precedence over the form's own error.
 */
import { StyleSheet, View } from 'react-native'

import { TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { required } from '@common/validators'
import { QVLabel, QVSelect } from '@kit'

import { STEPS } from './types'
import { type AddressOption, useAddressSearch } from './useAddressSearch'

const isRequired = [required(t('Forms:requiredField'))]

/**
 * The names serve twice: as form field names and as keys into the tenant's `fields`. The order
 * here is the order on screen.
 */
const TEXTS = {
  [STEPS.ADDRESS_FORM]: [
    { name: 'floor', title: t('AddressWorkflow:floor') },
    { name: 'home', title: t('AddressWorkflow:home'), helpText: t('AddressWorkflow:homeHelpText') },
    { name: 'reference', title: t('AddressWorkflow:reference') },
    { name: 'alias', title: t('AddressWorkflow:alias') },
  ],
  [STEPS.MAP_CONFIRMATION]: [
    { name: 'street', title: t('AddressWorkflow:street'), required: true, validate: isRequired },
    { name: 'street_number', title: t('AddressWorkflow:number'), required: true, validate: isRequired },
  ],
} as const

type SearchProps = {
  chosen?: AddressOption
  onChoose?: (option?: AddressOption) => void
  /** Why nothing can be delivered to the chosen place. */
  problem?: string
}

/** The address by what the customer types of it. */
function AddressSearch({ chosen, onChoose, problem }: SearchProps) {
  const { isAnswered, options: found, setTerm } = useAddressSearch()
  // The chosen one stays on offer, or the field would lose it with the next search.
  const options = chosen ? [chosen, ...found.filter(({ value }) => value !== chosen.value)] : found
  // An empty list means "no matches" just when the current term has been answered; before that the
  // select shows the neutral text.
  const { noMatchesText, noOptionsText } = QVSELECT_DEFAULT_PROPS

  return (
    <FormField
      name="address"
      validate={isRequired}
      draw={({ error, onChange, value }) => (
        <QVSelect
          {...QVSELECT_DEFAULT_PROPS}
          disableFilterOptions
          required
          error={problem ?? error}
          noMatchesText={isAnswered ? noMatchesText : noOptionsText}
          options={options}
          placeholder={t('QvMapView:search')}
          searchPlaceholder={t('QvMapView:search')}
          title={t('AddressWorkflow:address')}
          value={value}
          onChange={(next) => {
            // The select reports a bare value, so the option is looked up in the list on offer; a
            // cleared field yields undefined.
            onChoose?.(options.find((option) => option.value === next))
            onChange(next)
          }}
          onChangeSearchTerm={setTerm}
        />
      )}
    />
  )
}

/** The fields of a step that the tenant asks for. */
export function AddressFields({ step, ...search }: SearchProps & { step: keyof typeof TEXTS }) {
  const { fields } = UtilityConfiguration.addressWorkflow.parameters
  const texts = TEXTS[step].filter(({ name }) => fields[name].show)
  const hasSearch = step === STEPS.ADDRESS_FORM && fields.address.show
  // The search counts as content too: with `address` shown and the four text fields hidden, the
  // step still draws the select.
  if (!hasSearch && texts.length === 0) return <QVLabel>{t('Forms:noResults')}</QVLabel>

  return (
    <View style={styles.fields}>
      {hasSearch ? <AddressSearch {...search} /> : null}
      {texts.map((field) => (
        <TextField key={field.name} {...field} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ fields: { gap: 24 } })
