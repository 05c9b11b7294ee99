import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { FormResponseCard } from '@app/components/FormResponseCard'
import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { getRequestReview } from '@app/components/storeReview'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { formResponseStatus } from '@app/config/constants'
import { t, translate } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { AccountSelector } from '@app/navigation/TopBar/AccountSelector'
import type { FormResponse } from '@app/services/formTypes'
import { actionCreators } from '@app/store/forms/actions'
import { shouldShowWithoutData } from '@app/store/forms/formTypes'
import { askToReiterate } from '@app/store/forms/reiteration'
import { isFormPending, selectResponses } from '@app/store/forms/selectors'
import type { ListedType } from '@app/store/forms/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { capitalizeWord } from '@common/collections'
import { QVLoading } from '@kit'

declare module '@app/navigation/params' {
  interface RouteParams {
    FormsResponses: { formStatus: string; formType: ListedType }
  }
}

const { FINISHED, PENDING } = formResponseStatus

const FAILURES = {
  claim: 'CustomerSupport:messageClaimsError',
  procedure: 'CustomerSupport:messageProceduresError',
} as const

/** The claims or procedures of the current account: those in progress, the closed ones, or all. */
export function FormsResponses({ navigation, route }: ScreenProps<'FormsResponses'>) {
  const { formStatus, formType } = route.params
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { accounts, changeAccountAndViewLoading, currentAccount, loadingGetAccount, loadingGetAccounts } =
    useAppSelector((state) => state.account)
  const accountId = currentAccount?.id
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const filed = useAppSelector((state) => selectResponses(state, formType))
  const isLoading = useAppSelector(({ forms }) => forms[`${formType}FormResponsesLoading`])
  const hasFailed = useAppSelector(({ forms }) => forms[`${formType}FormResponsesError`] !== null)
  const isAllowed = accountId !== undefined || !shouldShowWithoutData(formType, [])

  const reload = useCallback(() => {
    if (!isAllowed) return
    void dispatch(
      actionCreators.getFormResponses(formType, accountId, undefined, {
        quiet: true,
        successCallback: () => getRequestReview(dispatch, preferences),
      }),
    )
  }, [accountId, dispatch, formType, isAllowed, preferences])
  useFocusEffect(reload)

  const shown = filed.filter(
    (response) =>
      (formStatus !== PENDING || isFormPending(response)) &&
      (formStatus !== FINISHED || !isFormPending(response)),
  )

  const openDetails = (response: FormResponse) => {
    const { external_id, field_details, form_id, form_name, id, input_values, status, status_label } =
      response
    if (UtilityConfiguration.customerSupport[formType].showDetailScreen) {
      navigation.navigate(ROUTES.ClaimDetails, {
        details: field_details,
        externalId: external_id,
        formType,
        statusItem: status,
        statusLabel: status_label,
        title: form_name,
      })
      return
    }
    navigation.navigate(ROUTES.UserForm, {
      accountFormId: id,
      formId: form_id,
      inputValues: input_values,
      isFormDetails: true,
      prefetchForm: true,
      title: form_name,
    })
  }
  const openFeedback = (response: FormResponse) => {
    const { account_id, form_id, form_name, id, output_values, status } = response
    navigation.navigate(ROUTES.UserForm, {
      accountFormId: id,
      formAccountId: account_id,
      formData: { id: form_id, name: form_name, output_values },
      formId: form_id,
      formType,
      isFeedbackForm: true,
      statusLabel: status,
      title: form_name,
    })
  }
  const cancel = ({ account_id, form_name, id }: FormResponse) => {
    if (account_id !== undefined)
      void dispatch(actionCreators.cancelFormResponse(account_id, id, formType, form_name))
  }

  const drawNothing = () =>
    hasFailed ? (
      <NoResults message={t(FAILURES[formType])} style={styles.empty} onRefresh={reload} />
    ) : (
      <View style={styles.screen} testID={TEST_IDS.CustomerSupport.formResponseList.withoutData}>
        <NoResults
          message={translate(
            `CustomerSupport:without${capitalizeWord(formType)}s${capitalizeWord(formStatus)}`,
          )}
          style={styles.empty}
        />
      </View>
    )

  return (
    <QVErrorBoundary>
      {accounts.length > 0 ? (
        <View style={[styles.account, { backgroundColor: AppColors.actionNeutral05 }]}>
          <AccountSelector />
        </View>
      ) : null}
      <QVLoading
        loading={
          isLoading ||
          loadingGetAccount ||
          Boolean(loadingGetAccounts) ||
          Boolean(changeAccountAndViewLoading)
        }
        style={styles.screen}
      >
        {shown.length === 0 ? (
          drawNothing()
        ) : (
          <FlatList
            contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
            data={shown}
            keyExtractor={({ id }) => String(id)}
            refreshControl={<RefreshControl refreshing={false} onRefresh={reload} />}
            renderItem={({ index, item }) => (
              <FormResponseCard
                index={index}
                response={item}
                type={formType}
                onCancel={() => cancel(item)}
                onDetails={() => openDetails(item)}
                onFeedback={() => openFeedback(item)}
                onReiterate={() => dispatch(askToReiterate(item))}
              />
            )}
          />
        )}
      </QVLoading>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  account: { paddingHorizontal: 16, paddingBottom: 12 },
  content: { gap: 12, padding: 16 },
  empty: { flex: 1, backgroundColor: 'transparent' },
})
