/*
 * Draws responses as cards and decides what their actions do. Filed forms and workflows share the
 * list, and a workflow_code tells them apart: details, feedback and cancelling take another path
 * when it is set. The parent owns the data, so after a cancellation the list is brought up to date
 * by calling onRefresh.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactElement } from 'react'
import { FlatList, RefreshControl, StyleSheet } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { FormResponseCard } from '@app/components/FormResponseCard'
import { UtilityConfiguration } from '@app/config'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { FormResponse } from '@app/services/formTypes'
import { actionCreators } from '@app/store/forms/actions'
import { askToReiterate } from '@app/store/forms/reiteration'
import type { ListedType } from '@app/store/forms/types'
import { useAppDispatch } from '@app/store/hooks'
import { workflowsActionCreators } from '@app/store/workflows/actions'

type Props = {
  responses: readonly FormResponse[]
  type: ListedType
  header?: ReactElement | null
  footer?: ReactElement | null
  /**
   * Used for pulling down and as the callback of both kinds of cancellation.
   */
  onRefresh: () => void
}

/** What was filed, each with what can still be done about it. */
export function ResponseList({ responses, type, header, footer, onRefresh }: Props) {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()

  const openDetails = (response: FormResponse) => {
    // Comes first because workflows are opened through the store, by id and account, and not by
    // the navigation below.
    if (response.workflow_code) {
      void dispatch(workflowsActionCreators.getWorkflowResponse(response.id, response.account_id))
      return
    }
    const { external_id, field_details, form_id, form_name, id, input_values, status, status_label } =
      response
    // The configuration of the type chooses between a screen of details and the form itself,
    // reopened with the values that were filed.
    if (UtilityConfiguration.customerSupport[type].showDetailScreen) {
      navigation.navigate(ROUTES.ClaimDetails, {
        details: field_details,
        externalId: external_id,
        formType: type,
        statusItem: status,
        statusLabel: status_label,
        title: form_name,
      })
      return
    }
    // The response's id goes as accountFormId and the form's as formId; swapping them would point
    // at another record.
    navigation.navigate(ROUTES.UserForm, {
      accountFormId: id,
      formId: form_id,
      inputValues: input_values,
      isFormDetails: true,
      prefetchForm: true,
      title: form_name,
    })
  }
  // Opens the form again so that the customer can answer observations on it.
  const openFeedback = (response: FormResponse) => {
    // A workflow is gone on with where it stopped; only forms have observations by field.
    if (response.workflow_code) {
      openDetails(response)
      return
    }
    // The output_values travel inside formData together with the form's id and name, beside the
    // input values that fill it in.
    const { account_id, form_id, form_name, id, input_values, output_values, status } = response
    navigation.navigate(ROUTES.UserForm, {
      accountFormId: id,
      accountId: account_id,
      formAccountId: account_id,
      formData: { id: form_id, name: form_name, output_values },
      formId: form_id,
      formType: type,
      inputValues: input_values,
      isFeedbackForm: true,
      statusLabel: status,
      title: form_name,
    })
  }
  // The two actions take their arguments in a different order: id first for a workflow, account
  // first for a form.
  const cancel = ({ account_id, id, workflow_code }: FormResponse) => {
    // Both cancellations need the account, so a response without one is left as it is.
    if (account_id === undefined) return
    void dispatch(
      workflow_code
        ? workflowsActionCreators.cancelWorkflowResponse(id, account_id, onRefresh)
        : actionCreators.cancelFormResponse(account_id, id, type, onRefresh),
    )
  }

  // The key joins code and id because the two kinds may share an id: form 7 gives "7", and
  // workflow 7 with code "abc" gives "abc7". The refresh control is fixed at not refreshing, so it
  // shows no lasting spinner; a loading state is up to the parent.
  return (
    <FlatList
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
      data={responses}
      keyExtractor={({ id, workflow_code = '' }) => workflow_code + id}
      ListFooterComponent={footer}
      ListHeaderComponent={header}
      refreshControl={<RefreshControl refreshing={false} onRefresh={onRefresh} />}
      renderItem={({ index, item }) => (
        <FormResponseCard
          index={index}
          response={item}
          type={type}
          onCancel={() => cancel(item)}
          onDetails={() => openDetails(item)}
          onFeedback={() => openFeedback(item)}
          onReiterate={() => dispatch(askToReiterate(item))}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 16 } })
