/*
 * Shows the claim in progress, or a note that there is none, and lets the customer cancel or
 * reiterate it where the claim permits. Cancelling takes two steps: the button opens a dialog, and
 * accepting that dispatches the cancellation together with the caller's onCancelled. Reiterating
 * hands the whole claim to the store at once. The only state kept here is whether the dialog is
 * open.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { CancelDialog } from '@app/components/FormResponseCard/CancelDialog'
import { FormResponseBadge } from '@app/components/FormResponseBadge'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { FormResponse } from '@app/services/formTypes'
import { actionCreators } from '@app/store/forms/actions'
import { askToReiterate } from '@app/store/forms/reiteration'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { QVButton, QVLabel, SeparatorBar, Surface } from '@kit'

const IDS = TEST_IDS.CustomerSupport.technicalStatusView.lastClaim

/** The claim that the technical service is working on. */
export function LastClaimCard({ claim, onCancelled }: { claim?: FormResponse; onCancelled: () => void }) {
  const dispatch = useAppDispatch()
  const currentAccountId = useAppSelector(({ account }) => account.currentAccount?.id)
  const [isCancelling, setIsCancelling] = useState(false)

  // Stays below the hooks, which React needs in the same order on each render, whether there is a
  // claim or not.
  if (!claim) {
    return (
      <Surface style={styles.card} testID={IDS.card}>
        <QVLabel weight="medium">{t('CustomerSupport:noClaimsInProgressTitle')}</QVLabel>
        <QVLabel colorTheme="gray">{t('CustomerSupport:noClaimInProgress')}</QVLabel>
      </Surface>
    )
  }

  // A claim that doesn't name its account is taken to belong to the current one. The default
  // applies to undefined only, so a null would be kept.
  const {
    account_id: accountId = currentAccountId,
    cancellable,
    created_at,
    external_id,
    form_name,
    id,
    reiterable,
    status,
    status_label,
  } = claim
  // When this comes out empty, the line with the date is left out.
  const createdAt = writeDate(created_at, 'DD/MM/YYYY | HH:mm')
  // A claim with a workflow code can be cancelled whatever its own flag says. The result may be
  // the code itself and not a boolean, so the markup uses it in conditions with an explicit null
  // and doesn't render it.
  const isCancellable = cancellable || claim.workflow_code
  // The dialog closes first, even if no account is known and nothing is sent. The workflow code
  // then decides which action cancels the claim. Mind the arguments: the workflow action takes the
  // claim's id before the account's, the form action the other way round.
  const cancel = () => {
    setIsCancelling(false)
    if (accountId === undefined) return
    void dispatch(
      claim.workflow_code
        ? workflowsActionCreators.cancelWorkflowResponse(id, accountId, onCancelled)
        : actionCreators.cancelFormResponse(accountId, id, 'claim', onCancelled),
    )
  }

  // The separator is drawn only if at least one of the two buttons follows it. The dialog is
  // always mounted and shown through `visible`; closing it without accepting changes nothing but
  // that flag.
  return (
    <Surface style={styles.card} testID={IDS.card}>
      <View style={styles.heading}>
        <QVLabel colorTheme="gray" style={styles.title} variant="small">
          {t('TechnicalStatus:ongoingClaim')}
        </QVLabel>
        <FormResponseBadge status={status} statusLabel={status_label} />
      </View>
      <QVLabel variant="subtitle1" weight="medium">
        {form_name}
      </QVLabel>
      <QVLabel colorTheme="gray" variant="small">
        {t('TechnicalStatus:claimNumber', { claimNumber: external_id })}
      </QVLabel>
      {createdAt ? (
        <QVLabel colorTheme="gray" variant="small">
          {t('TechnicalStatus:claimCreatedAt', { createdAt })}
        </QVLabel>
      ) : null}
      {isCancellable || reiterable ? <SeparatorBar /> : null}
      <View style={styles.actions}>
        {isCancellable ? (
          <QVButton
            accessibilityLabel={t('CustomerSupport:cancelClaim')}
            colorTheme="error"
            dataTestId={IDS.cancel.button}
            variant="text"
            onPress={() => setIsCancelling(true)}
          >
            {t('App:cancel')}
          </QVButton>
        ) : null}
        {reiterable ? (
          <QVButton
            dataTestId={IDS.reiterate.button}
            variant="text"
            onPress={() => dispatch(askToReiterate(claim))}
          >
            {t('CustomerSupport:reiterate')}
          </QVButton>
        ) : null}
      </View>
      <CancelDialog
        type="claim"
        visible={isCancelling}
        onAccept={cancel}
        onClose={() => setIsCancelling(false)}
      />
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, padding: 16, gap: 4 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  actions: { flexDirection: 'row', justifyContent: 'space-around', marginBottom: -8 },
})
