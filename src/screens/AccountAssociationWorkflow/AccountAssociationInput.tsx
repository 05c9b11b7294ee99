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
import { isRequired } from '@app/components/auth/rules'
import { TextField } from '@app/components/forms/fields'
import type { ConfiguredField } from '@app/config/types'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined)

/** A field that the tenant wrote itself; its value goes out under its own key. */
const toInput = ({ key = '', title, placeholder, tooltip, helpText }: ConfiguredField): AssociationInput => ({
  key,
  title: textOf(title) ?? key,
  placeholder: textOf(placeholder),
  tooltip: textOf(tooltip),
  helpText: textOf(helpText),
  validate: isRequired,
})

const fieldsOf = (method: string | undefined): (AssociationInput & { name: string })[] => {
  const own = findMethod(method)?.fields
  if (own) return own.map(toInput).map((field) => ({ ...field, name: field.key }))
  const field = inputFields.find(({ key }) => key === method)
  return field ? [{ ...field, name: INPUT_NUMBER_FIELD }] : []
}

/** The number by which the supplies are looked up. */
export function AccountAssociationInput() {
  const method = useAppSelector(getAccountMethod)
  const loading = useAppSelector(({ account }) => account.loadingAccountDetails || account.loadingGetAccounts)
  const fields = useMemo(() => fieldsOf(method), [method])
  const dispatch = useAppDispatch()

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
