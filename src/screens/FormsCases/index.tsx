/*
 * Chooses how claims and procedures are offered when they are handled as cases. The version
 * configured for procedures decides for both types: V0 goes straight to CustomerSupport, while
 * other versions first load the case categories and go on just if there are some. In that second
 * path the categories are read again on focus.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { StyleSheet } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { CustomerSupport } from '@app/screens/CustomerSupport'
import type { CaseType } from '@app/services/casesService'
import { actionCreators } from '@app/store/cases/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

const { parameters } = UtilityConfiguration.cases

/** Only where there is something to begin, with or without an account. */
function WhereOffered({ type }: { type: CaseType }) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector(({ account }) => account.currentAccount?.id)
  const { caseCategories: categories, caseCategoriesError: error } = useAppSelector(({ cases }) => cases)

  // Memoized for useFocusEffect, which would otherwise reload after each render. A change of
  // account or type makes a new one and so a new read.
  const reload = useCallback(
    () => void dispatch(actionCreators.getCaseCategories({ accountId, type })),
    [accountId, dispatch, type],
  )
  useFocusEffect(reload)

  // Checked first: after a failure the categories may still be unset, and the loading state below
  // would hide the error.
  if (error) return <NoResults message={error} style={styles.fill} onRefresh={reload} />
  // An empty list is an answer and gets a message without retry; unset categories mean that the
  // answer is still awaited.
  if (categories?.length === 0) {
    return <NoResults message={t('CustomerSupportCases:messageNoProcedure')} style={styles.fill} />
  }
  // The spread comes first, so allowWithoutAccounts is true here whatever the configuration says.
  return (
    <QVLoading loading={!categories} style={styles.fill}>
      <CustomerSupport formType={type} settings={{ ...parameters[type], allowWithoutAccounts: true }} />
    </QVLoading>
  )
}

/** Claims or procedures of a distributor that handles each as a case. */
export const FormsCases = ({ formType }: { formType: CaseType }) =>
  parameters.procedure.version === 'V0' ? (
    <CustomerSupport formType={formType} settings={parameters[formType]} />
  ) : (
    <WhereOffered type={formType} />
  )

export const ProcedureCases = () => <FormsCases formType="procedure" />
export const ClaimCases = () => <FormsCases formType="claim" />

const styles = StyleSheet.create({ fill: { flex: 1 } })
