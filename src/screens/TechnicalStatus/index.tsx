/*
 * Shows the supply status of the current account together with its open claim, if there is one.
 * Gaining focus calls reload, which starts two requests; their results come back through the
 * store, where the selectors pick them up and render either a panel or a failure card. The same
 * reload serves the retry buttons, the outage panel and a cancelled claim. An open claim also
 * hides the button for making a new one.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { getRequestReview, useTopbarColorsForGradient } from '@app/components/hooks'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { ListButtons } from '@app/screens/CustomerSupport/ListButtons'
import { NoAccounts } from '@app/screens/CustomerSupport/NoAccounts'
import { useNewForm } from '@app/screens/CustomerSupport/useNewForm'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as formActions } from '@app/store/forms/actions'
import { findOngoingTechnicalClaim, selectResponses } from '@app/store/forms/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { AppThunk } from '@app/store/types'
import { QVLoading, QVRoundView } from '@kit'

import { FailedCard } from './FailedCard'
import { LastClaimCard } from './LastClaimCard'
import { OutagePanel } from './OutagePanel'

const IDS = TEST_IDS.CustomerSupport.technicalStatusView

/** The supply of the current account, and the claim about it that is still open. */
export function TechnicalStatus() {
  const dispatch = useAppDispatch()
  // The stored id comes first, and the id of the loaded account is used only when that is null or
  // undefined. With neither, the screen shows NoAccounts.
  const accountId = useAppSelector(({ account }) => account.currentAccountId ?? account.currentAccount?.id)
  // The selector returns the slice itself. Building a new object inside it would look like a
  // change after unrelated store updates and cause needless renders.
  const { technicalStatus, technicalStatusError, technicalStatusLoading } = useAppSelector(
    ({ account }) => account,
  )
  // Undefined while the account isn't in the list. reload then sends an empty list of client
  // numbers instead of a list holding undefined.
  const clientNumber = useAppSelector(
    ({ account }) => account.accounts.find(({ id }) => id === accountId)?.client_number,
  )
  const claim = useAppSelector((state) => findOngoingTechnicalClaim(selectResponses(state, 'claim')))
  const { claimFormResponsesError, claimFormResponsesLoading, formsLoading } = useAppSelector(
    ({ forms }) => forms,
  )
  // Its open function goes to the button and its restriction to the modal at the end. Both must
  // come from this one call to share their state.
  const newClaim = useNewForm('claim')
  const { endColor, solidColor, startColor } = useTopbarColorsForGradient()

  // Its identity matters: the focus effect depends on it, so a new account or client number loads
  // the data again while the screen is in view. Adding a dependency here adds a reason to reload.
  const reload = useCallback(() => {
    // Needed because the hooks run before the NoAccounts return below, so focus calls this even
    // when there is no account.
    if (accountId === undefined) return
    // Neither request is awaited, so the status and the claims load side by side, and a failure of
    // one doesn't keep the other from starting.
    void dispatch(accountActions.getTechnicalStatus(accountId))
    void dispatch(
      // On a later page, or beside those of other accounts, the open claim would be missed.
      formActions.getFormResponses('claim', accountId, 'pending', {
        filter: { client_numbers: clientNumber ? [clientNumber] : [] },
        quiet: true,
        // offerReview reads the preferences from the store when it runs. Taking them from a
        // selector would make them a dependency of reload, and storing the review date would then
        // start another round of requests.
        successCallback: () => dispatch(offerReview()),
      }),
    )
  }, [accountId, clientNumber, dispatch])

  // The inner useCallback is required: useFocusEffect runs again whenever it gets a new function,
  // so an inline one would reload after each render.
  useFocusEffect(
    useCallback(() => {
      // Counted on each run of the effect, so a change of account while the screen is focused
      // sends the event again, as a new visit does.
      eventMultitracking(analyticsEvents.INGRESO_SERVICIO_TECNICO)
      reload()
    }, [reload]),
  )

  // Must stay below the hooks, since React needs them called in the same order on each render.
  if (accountId === undefined) return <NoAccounts />
  // The two errors are handled apart: a failed status replaces only the outage panel, and failed
  // claims replace only the last claim's card. The loading view covers both until the three flags
  // are down.
  return (
    <QVErrorBoundary>
      <QVRoundView
        endColor={endColor}
        startColor={startColor}
        styles={{ outerContainer: { backgroundColor: solidColor } }}
      >
        <QVLoading
          loading={technicalStatusLoading || claimFormResponsesLoading || formsLoading}
          style={styles.loading}
        >
          <ScrollView
            bounces={false}
            contentContainerStyle={styles.content}
            showsVerticalScrollIndicator={false}
          >
            {technicalStatusError ? (
              <FailedCard message={technicalStatusError} onRetry={reload} />
            ) : (
              <OutagePanel outage={technicalStatus.outage} onReload={reload} />
            )}
            {claimFormResponsesError ? (
              <FailedCard message={t('CustomerSupport:messageClaimsError')} onRetry={reload} />
            ) : (
              <LastClaimCard claim={claim} onCancelled={reload} />
            )}
            <ListButtons dataTestId={CLAIMS_PREFIX} type="claim" />
            {claim ? null : (
              <ActionButton
                dataTestId={IDS.claims.new}
                elevation={1}
                label={t('CustomerSupport:newClaim')}
                LeftIcon="IconFilePlus"
                leftIconSize={24}
                style={{ mainContainer: styles.rounded }}
                onPress={newClaim.open}
              />
            )}
          </ScrollView>
        </QVLoading>
        <RestrictionModal {...newClaim.restriction} />
      </QVRoundView>
    </QVErrorBoundary>
  )
}

/** Storing the date of a review changes the preferences, which is no reason to load the screen anew. */
const offerReview = (): AppThunk => (dispatch, getState) =>
  void getRequestReview(dispatch, getState().auth.currentUser?.preferences)

/** The rows append their own names. */
const CLAIMS_PREFIX = IDS.claims.all.replace(/all$/, '')

const styles = StyleSheet.create({
  loading: { flex: 1 },
  content: { gap: 16, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 32 },
  rounded: { borderRadius: 12 },
})
