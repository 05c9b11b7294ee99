/*
 * Turns the chosen association method into the text fields that ask for its values. The method's
 * name comes from the store, `fieldsOf` finds the fields that belong to it, and the name given to
 * each field decides under which key its value lands in the form.
 */
import { useEffect, useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { change } from 'redux-form'

import { type AssociationInput, inputFields } from '@app/components/accounts/association/inputFields'
import {
  ACCOUNT_ASSOCIATION_FORM,
  ACCOUNT_METHOD_FIELD,
  DEFAULT_ACCOUNT_METHOD,
  findMethod,
  getAccountMethod,
  HAS_ONLY_ONE_ASSOCIATION_METHOD,
  INPUT_NUMBER_FIELD,
} from '@app/components/accounts/association/methods'
import { QVAsset } from '@app/components/QVAsset'
import { TextField } from '@app/components/forms/fields'
import type { AssociationField } from '@app/config/types'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getFieldRules } from '@forms/checks'
import { QVLoading } from '@kit'

const PICTURE_SIZE = 230

/**
 * Presents the tenant's field as a required text field, the shape that `getFieldRules` takes; the
 * result is spread over the input, after its texts.
 */
const rulesOf = ({ key, normalizers, validations }: AssociationField) =>
  getFieldRules({
    id: key,
    key,
    type: 'Fields::Text',
    required: true,
    field_normalizers: normalizers,
    field_validations: validations,
  })

/** A field that the tenant wrote itself; its value goes out under its own key. */
const toInput = (field: AssociationField): AssociationInput => ({
  key: field.key,
  title: field.title ?? field.key,
  placeholder: field.placeholder,
  tooltip: field.tooltip?.includes('asset') ? (
    <QVAsset name={field.tooltip} height={PICTURE_SIZE} resizeMode="contain" width={PICTURE_SIZE} />
  ) : (
    field.tooltip
  ),
  helpText: field.helpText,
  ...rulesOf(field),
})

/**
 * A method with `fields` gives one input for each, named by its own key: `a` and `b` fill two form
 * values. Otherwise there is a single input, and its value goes under `INPUT_NUMBER_FIELD`
 * whatever its key is. A name that matches nothing gives an empty list, so no field is drawn.
 */
const fieldsOf = (name: string | undefined): (AssociationInput & { name: string })[] => {
  const method = findMethod(name)
  if (method?.fields) return method.fields.map(toInput).map((field) => ({ ...field, name: field.key }))
  // A number that has no form of its own is asked for by the name of its method.
  const field =
    inputFields.find(({ key }) => key === name) ??
    (method && toInput({ key: method.name, title: method.label }))
  return field ? [{ ...field, name: INPUT_NUMBER_FIELD }] : []
}

/** The number by which the supplies are looked up. */
export function AccountAssociationInput() {
  const method = useAppSelector(getAccountMethod)
  const loading = useAppSelector(({ account }) => account.loadingAccountDetails || account.loadingGetAccounts)
  // Keeps the same field objects until the method changes, so that typing doesn't hand new rules
  // to the fields at each render.
  const fields = useMemo(() => fieldsOf(method), [method])
  const dispatch = useAppDispatch()

  // With a single method the step that would set it is left out, so it is set here. That happens
  // after the first render, which may still have no fields; the change in the store then brings
  // them.
  useEffect(() => {
    if (HAS_ONLY_ONE_ASSOCIATION_METHOD)
      dispatch(change(ACCOUNT_ASSOCIATION_FORM, ACCOUNT_METHOD_FIELD, DEFAULT_ACCOUNT_METHOD))
  }, [dispatch])

  return (
    <QVLoading loading={loading} style={styles.loading}>
      <View style={styles.fields}>
        {fields.map(({ key, ...field }) => (
          <TextField
            {...field}
            key={key}
            dataTestId={`${TEST_IDS.AccountAssociationWorkflow.accountAssociationInput}${key}`}
            required
          />
        ))}
      </View>
    </QVLoading>
  )
}

const styles = StyleSheet.create({ fields: { width: '100%', gap: 16 }, loading: { minHeight: 360 } })
