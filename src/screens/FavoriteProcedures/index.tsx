/*
 * Shows two groups of buttons: favorite procedures to start, and generated ones to look up. On
 * focus it requests the procedure categories and the filed responses; both come back through the
 * forms state, from which the favorites and the rows are derived while rendering. Every group ends
 * with a general row that leads to the full list, so neither is empty when there are no favorites.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { ActionButtonGroup, type ActionButtonItem } from '@app/components/ActionButtonGroup'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { toParams } from '@app/screens/NewForm/params'
import type { FormSummary } from '@app/services/formTypes'
import { actionCreators } from '@app/store/forms/actions'
import { goToCustomProcedure } from '@app/store/forms/customProcedures'
import { findFavoriteProcedures } from '@app/store/forms/formTypes'
import { selectResponses } from '@app/store/forms/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVIcon, QVLabel, QVLoading } from '@kit'

const ICON_SIZE = 24
/**
 * Read once when the module loads; it decides just about the icons of the headings, not those of
 * the rows.
 */
const { showIcons } = UtilityConfiguration.favoriteProceduresAndClaims

const Heading = ({ icon, text }: { icon: string; text: string }) => (
  <View style={styles.heading}>
    {showIcons ? <QVIcon colorTheme="accent" name={icon} size={20} /> : null}
    <QVLabel weight="semibold">{text}</QVLabel>
  </View>
)

/**
 * The id is left out for the general rows at the end of a group; rows made from data pass theirs
 * as a string.
 */
const row = (label: string, leftIcon: string, onPress: () => void, id?: string): ActionButtonItem => ({
  id,
  label,
  leftIcon,
  leftIconSize: ICON_SIZE,
  onPress,
})

/** The procedures that the customer files most, and those that are under way. */
export function FavoriteProcedures({ navigation }: ScreenProps<'FavoriteProcedures'>) {
  const dispatch = useAppDispatch()
  const { accounts, loadingGetAccount, loadingGetAccounts } = useAppSelector((state) => state.account)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const { categories, categoriesLoading, procedureFormResponsesLoading } = useAppSelector(
    (state) => state.forms,
  )
  // Holds the procedure responses as the selector gives them; the narrowing to favorites happens
  // where the rows are made.
  const responses = useAppSelector((state) => selectResponses(state, 'procedure'))
  // One flag covers the account requests and both form requests, so the screen isn't drawn from
  // half of its data.
  const isLoading =
    categoriesLoading || procedureFormResponsesLoading || loadingGetAccount || Boolean(loadingGetAccounts)

  // The callback has to be memoized: useFocusEffect runs again when it gets a new function, so an
  // inline one would start the requests anew after each render. It runs on focus, and also when
  // the preferences change while the screen is in front.
  useFocusEffect(
    useCallback(() => {
      void dispatch(actionCreators.getCategories({ type: 'procedure' }))
      // Account and status are left undefined, so the request isn't narrowed to the current
      // account or to one state.
      void dispatch(
        actionCreators.getFormResponses('procedure', undefined, undefined, {
          quiet: true,
          // Passed as the success callback, so the question about a store review waits for the
          // responses.
          successCallback: () => getRequestReview(dispatch, preferences),
        }),
      )
    }, [dispatch, preferences]),
  )

  // With at least one favorite the closing row speaks of all procedures; with none it speaks of a
  // new procedure. Both lead to the same place.
  const favorites = findFavoriteProcedures(categories)
  // A custom procedure is opened by its code through the store; the others go to the general form
  // screen with parameters made from the summary.
  const openForm = (form: FormSummary) => {
    if (form.custom) dispatch(goToCustomProcedure(form.code))
    else navigation.navigate(ROUTES.UserForm, toParams(form))
  }
  // The rows of generated procedures use this too, so pressing one opens the whole list and not
  // that single response.
  const openAll = () =>
    navigation.navigate(ROUTES.GeneratedForms, {
      formType: 'procedure',
      title: t('GeneratedForms:proceduresTitle'),
    })

  // There is nothing to show just when accounts and categories are both empty. With no accounts
  // but 3 categories, the groups are still drawn.
  return (
    <QVLoading loading={isLoading} style={styles.screen}>
      <NoResultsWrapper
        error={accounts.length === 0 && categories.length === 0}
        message={t('ProceduresAndClaimsWorkflow:proceduresWithoutData')}
      >
        <ScrollView contentContainerStyle={styles.content}>
          <Heading icon="IconFilePlus" text={t('Forms:generateNewProcedure')} />
          <ActionButtonGroup
            actions={[
              ...favorites.map((form) =>
                row(form.name, 'IconFileText', () => openForm(form), String(form.id)),
              ),
              row(
                t(favorites.length > 0 ? 'Forms:allProcedures' : 'Forms:newProcedure'),
                'IconFilePlus',
                () => navigation.navigate(ROUTES.ProceduresAndClaimsWorkflow, { formType: 'procedure' }),
              ),
            ]}
            style={styles.group}
          />
          <Heading icon="IconFileSearch" text={t('Forms:generatedProcedures')} />
          <ActionButtonGroup
            actions={[
              ...responses
                .filter(({ form_favorite }) => form_favorite)
                .map(({ form_name, id }) => row(form_name, 'IconFileText', openAll, String(id))),
              row(t('GeneratedForms:proceduresTitle'), 'IconFileSearch', openAll),
            ]}
            style={styles.group}
          />
        </ScrollView>
      </NoResultsWrapper>
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 12, padding: 16, paddingBottom: 32 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  group: { borderRadius: 12, marginBottom: 12 },
})
