/*
 * Lets the customer edit the procedure filters as a draft and saves them only on request. The
 * applied filters in the account state become the initial values of a redux-form form; the fields,
 * the chips and the clean button all change that form's values, which are read back from the store
 * to draw the panel. Applying dispatches a submit by form name, redux-form answers by calling
 * `apply`, and that saves the values and leaves. Closing skips this step, so the applied filters
 * stay as they were.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { change, reduxForm, submit } from 'redux-form'

import { FilterPanel } from '@app/components/FilterPanel'
import { FormField } from '@app/components/forms/FormField'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVCheckList, QVLabel, QVSelect, QVSwitch } from '@kit'

import { getChoices, isSameFilter, type ProcedureFilters, withoutValue } from './filters'

/**
 * Ties together the form's registration, the `change` and `submit` actions and the selector of its
 * values. All of them must use the same name, or the panel would act on a form that is not there.
 */
const FILTER_PROCEDURES = 'FILTER_PROCEDURES'
/**
 * Stands for the values while the store has none for this form, as on the first render, before
 * `Questions` has mounted and registered it.
 */
const NOTHING: ProcedureFilters = {}
const { filters: switches } = UtilityConfiguration.customerSupport.procedure

/** Narrows the list of the customer's procedures, wherever it is loaded from then on. */
export function ProceduresFilter({ navigation }: ScreenProps<'ProceduresFilter'>) {
  const dispatch = useAppDispatch()
  const accounts = useAppSelector((state) => state.account.accounts)
  const applied: ProcedureFilters = useAppSelector((state) => state.account.procedureFilters)
  const listed = useAppSelector((state) => state.forms.procedureFormResponses)
  const values: ProcedureFilters = useAppSelector((state) => state.form[FILTER_PROCEDURES]?.values) ?? NOTHING

  // The stored responses may be a plain array, which carries no `meta`. The groups are then
  // undefined and the question about them is left out.
  const groups = Array.isArray(listed) ? undefined : listed.meta?.filters?.group_external_keys
  // One address may have several meters.
  const addresses = new Set(accounts.flatMap(({ address }) => address || []))
  // A filter that is switched off gets an empty list, and `getChoices` drops empty lists, so
  // neither its question nor its chips appear. Accounts without an address add no option: two
  // accounts at one address and a third with none give a single option.
  const choices = getChoices({
    selectedAccounts: switches.accounts.enabled
      ? [...addresses].map((address) => ({ label: address, value: address }))
      : [],
    groupExternalKeys: switches.groupExternalKeys.enabled ? (groups ?? []) : [],
  })
  // Touches the form's draft only; the applied filters change in `apply`.
  const set = (key: string, value: unknown) => dispatch(change(FILTER_PROCEDURES, key, value))

  // Called by redux-form with the form's values once the submit action arrives, not directly by
  // the panel.
  const apply = (filters: ProcedureFilters) => {
    dispatch(accountActions.saveProcedureFilters(filters))
    navigation.goBack()
  }

  // A chip falls back to the raw value when no option matches it, so a filter saved earlier can
  // still be seen and removed after its option has gone. `isSameFilter` ignores a switch that is
  // off: `{ scopes: false }` against an applied `{}` counts as unchanged.
  return (
    <QVErrorBoundary>
      <FilterPanel
        chips={choices.flatMap(({ key, options }) =>
          (values[key] ?? []).map((value) => ({
            key: `${key}.${value}`,
            text: options.find((option) => option.value === value)?.label ?? value,
            onRemove: () => set(key, withoutValue(values[key], value)),
          })),
        )}
        isUnchanged={isSameFilter(applied, values)}
        texts={{
          title: t('ProceduresFilter:filterProcedures'),
          selection: t('ProceduresFilter:currentSelection'),
          clean: t('ProceduresFilter:clearSelection'),
          apply: t('ProceduresFilter:apply'),
        }}
        onApply={() => dispatch(submit(FILTER_PROCEDURES))}
        onClean={() => Object.keys(values).forEach((key) => set(key, null))}
        onClose={navigation.goBack}
      >
        <Questions choices={choices} initialValues={applied} onSubmit={apply} />
      </FilterPanel>
    </QVErrorBoundary>
  )
}

type QuestionsProps = { choices: ReturnType<typeof getChoices> }

/**
 * Wrapped once at module level, because wrapping during a render would make a new component type
 * each time and remount the fields. The form has no submit button of its own: `onSubmit` runs when
 * the panel dispatches `submit` with this form's name.
 */
const Questions = reduxForm<ProcedureFilters, QuestionsProps>({ form: FILTER_PROCEDURES })(
  function Questions({ choices }: QuestionsProps) {
    // The key decides the control: accounts use a select, the remaining list a check list. The
    // switch needs a boolean, so a value that is unset or was cleaned to null is passed as false.
    return (
      <ScrollView contentContainerStyle={styles.questions} style={styles.area}>
        {choices.map(({ key, options }) => (
          <FormField<string[]>
            key={key}
            name={key}
            draw={({ onChange, value }) =>
              key === 'selectedAccounts' ? (
                <QVSelect
                  {...QVSELECT_DEFAULT_PROPS}
                  multiple
                  options={options}
                  title={t('Forms:accountSelection')}
                  value={value}
                  withAutoReset={false}
                  onChange={onChange}
                />
              ) : (
                <QVCheckList
                  options={options}
                  selectAllLabel={t('App:selectAll')}
                  title={t('Forms:procedureSelection')}
                  value={value}
                  onChange={onChange}
                />
              )
            }
          />
        ))}
        {switches.scopes.enabled ? (
          <FormField<boolean>
            name="scopes"
            draw={({ onChange, value }) => (
              <View style={styles.switch}>
                <QVLabel style={styles.area}>{t('Forms:hideUserProcedures')}</QVLabel>
                <QVSwitch
                  accessibilityLabel={t('Forms:hideUserProcedures')}
                  input={{ onChange, value: value || false }}
                />
              </View>
            )}
          />
        ) : null}
      </ScrollView>
    )
  },
)

/**
 * `area` serves twice: it lets the scroll view fill the panel, and the label push the switch to
 * the far edge.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  questions: { gap: 24, padding: 16 },
  switch: { flexDirection: 'row', alignItems: 'center', gap: 16 },
})
