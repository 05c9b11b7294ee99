/*
 * Lets the customer narrow accounts by fields whose options are generated from the accounts in the
 * store. The redux-form values are the shared state: they are read back as the selection, from
 * which options, shown fields and chips are worked out anew. Chips and the clean button change the
 * form directly, while the apply button submits it by name and so ends in apply. The chosen values
 * then go to the flow that opened the screen with a filter of its own, or else to the store.
 */
import { useEffect, useMemo } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { change, reduxForm, submit } from 'redux-form'

import {
  clearUnwantedFilters,
  completeFields,
  type FilterField,
  generateFieldOptions,
  type Selection,
} from '@app/components/accounts/facets'
import { FilterPanel } from '@app/components/FilterPanel'
import { FormField } from '@app/components/forms/FormField'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { AccountFilters } from '@app/store/account/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVCheckList, QVLabel, QVSelect, RadioGroup } from '@kit'
import { QVFieldLabel } from '@kit/QVFieldLabel'

import { getChips, SELECTION_KEYS } from './chips'

declare module '@app/navigation/params' {
  interface RouteParams {
    /** A flow may keep a filter of its own, of some of the fields. */
    AccountsFilter:
      | {
          fields: readonly string[]
          selection: AccountFilters
          onApplyFilters: (chosen: AccountFilters) => void
        }
      | undefined
  }
}

/**
 * The selector, the change and submit actions and the form itself must all use this one name, or
 * they would miss each other's state.
 */
const FILTER_ACCOUNTS = 'FILTER_ACCOUNTS'
const OPTION_TEXTS = { labelContainerStyles: { title: { variant: 'body', weight: 'regular' } } } as const
/**
 * One shared object, so that the selection keeps its identity while the form has no values. A new
 * {} on each render would recompute the memos and run the effect below every time.
 */
const NOTHING: Selection = {}

/** Narrows every list of accounts by what the customer's own accounts have in common. */
export function AccountsFilter({ navigation, route: { params: own } }: ScreenProps<'AccountsFilter'>) {
  const accounts = useAppSelector((state) => state.account.accounts)
  const saved = useAppSelector((state) => state.account.accountFilters)
  const selection: Selection = useAppSelector((state) => state.form[FILTER_ACCOUNTS]?.values) ?? NOTHING
  const dispatch = useAppDispatch()

  const options = useMemo(() => generateFieldOptions(accounts, selection), [accounts, selection])
  // Without a filter of its own the lookup gives undefined, and ?? true keeps all fields. With
  // fields naming two keys, at most those two remain.
  const facets = useMemo(
    () => completeFields(options, selection).filter(({ key }) => own?.fields.includes(key) ?? true),
    [options, own, selection],
  )
  const chips = getChips(selection)

  // Each pass only takes choices away, so this comes to rest.
  useEffect(() => {
    // A change makes a new selection and with it new options, so the effect runs again and can
    // drop a value that only the last removal made unwanted.
    clearUnwantedFilters(options, selection, (key, value) => dispatch(change(FILTER_ACCOUNTS, key, value)))
  }, [dispatch, options, selection])

  // Touches the form alone; nothing reaches the store's filters or the flow before apply. The key
  // stays among the values with null, so readers must take null as nothing chosen.
  const clean = (key: string) => dispatch(change(FILTER_ACCOUNTS, key, null))
  const apply = (values: AccountFilters) => {
    // Returning here leaves the filters saved in the store as they were.
    if (own) {
      // It leads back by itself.
      own.onApplyFilters(values)
      return
    }
    dispatch(accountActions.saveAccountFilters(values))
    navigation.goBack()
  }

  // The clean button goes through SELECTION_KEYS and not through the shown facets. The initial
  // values count when the form mounts; redux-form doesn't reinitialize by default, so a later
  // change of the saved filters leaves the customer's choices alone.
  return (
    <QVErrorBoundary>
      <FilterPanel
        chips={chips.map((chip) => ({ ...chip, onRemove: () => clean(chip.key) }))}
        texts={{
          title: t('AccountsFilter:filterAccounts'),
          selection: t('AccountsFilter:currentSelecction'),
          clean: t('AccountsFilter:cleanFilters'),
          apply: t('AccountsFilter:apply'),
        }}
        onApply={() => dispatch(submit(FILTER_ACCOUNTS))}
        onClean={() => SELECTION_KEYS.forEach(clean)}
        onClose={navigation.goBack}
      >
        <FilterForm facets={facets} initialValues={own?.selection ?? saved} onSubmit={apply} />
      </FilterPanel>
    </QVErrorBoundary>
  )
}

type FormProps = { facets: readonly FilterField[] }

/**
 * Wrapped once, outside any render: wrapping inside AccountsFilter would make a new component type
 * each time and remount the form.
 */
const FilterForm = reduxForm<AccountFilters, FormProps>({ form: FILTER_ACCOUNTS })(function FilterForm({
  facets,
}: FormProps) {
  return (
    <ScrollView
      contentContainerStyle={styles.fields}
      showsVerticalScrollIndicator={false}
      style={styles.form}
    >
      {facets.length === 0 ? <QVLabel colorTheme="gray">{t('Forms:noResults')}</QVLabel> : null}
      {facets.map(({ key, ...field }) => (
        <Facet key={key} name={key} {...field} />
      ))}
    </ScrollView>
  )
})

/** A chosen radio can't be pressed away; its chip does that. */
function Facet({ kind, name, options, title }: Omit<FilterField, 'key'> & { name: string }) {
  // A radio field holds a single value, while the two kinds below share an array of strings.
  if (kind === 'radio') {
    return (
      <FormField
        name={name}
        draw={({ onChange, value }) => (
          <View>
            <QVFieldLabel>{title}</QVFieldLabel>
            <RadioGroup
              keyField="value"
              onOptionChange={onChange}
              options={options}
              radioProps={OPTION_TEXTS}
              selectedOption={value}
            />
          </View>
        )}
      />
    )
  }
  // The select's shared defaults are spread first, so the props written after them win.
  return (
    <FormField<string[]>
      name={name}
      draw={({ onChange, value }) =>
        kind === 'select' ? (
          <QVSelect
            {...QVSELECT_DEFAULT_PROPS}
            multiple
            onChange={onChange}
            options={options}
            title={title}
            value={value}
            withAutoReset={false}
          />
        ) : (
          <QVCheckList
            onChange={onChange}
            options={options}
            selectAllLabel={t('App:selectAll')}
            title={title}
            value={value}
          />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  fields: { gap: 24, padding: 16 },
})
