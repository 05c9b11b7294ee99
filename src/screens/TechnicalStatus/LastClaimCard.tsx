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
import { useAppDispatch } from '@app/store/hooks'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { QVButton, QVLabel, SeparatorBar, Surface } from '@kit'

const IDS = TEST_IDS.CustomerSupport.technicalStatusView.lastClaim

/** The claim that the technical service is working on. */
export function LastClaimCard({ claim, onCancelled }: { claim?: FormResponse; onCancelled: () => void }) {
  const dispatch = useAppDispatch()
  const [isCancelling, setIsCancelling] = useState(false)

  if (!claim) {
    return (
      <Surface style={styles.card} testID={IDS.card}>
        <QVLabel weight="medium">{t('CustomerSupport:noClaimsInProgressTitle')}</QVLabel>
        <QVLabel colorTheme="gray">{t('CustomerSupport:noClaimInProgress')}</QVLabel>
      </Surface>
    )
  }

  const {
    account_id,
    cancellable,
    created_at,
    external_id,
    form_name,
    id,
    reiterable,
    status,
    status_label,
  } = claim
  const createdAt = writeDate(created_at, 'DD/MM/YYYY | HH:mm')
  const cancel = () => {
    setIsCancelling(false)
    if (account_id !== undefined) {
      void dispatch(
        claim.workflow_code
          ? workflowsActionCreators.cancelWorkflowResponse(id, account_id, onCancelled)
          : actionCreators.cancelFormResponse(account_id, id, 'claim', form_name, onCancelled),
      )
    }
  }

  return (
    <Surface style={styles.card} testID={IDS.card}>
      <View style={styles.heading}>
        <QVLabel style={styles.title} weight="medium">
          {t('TechnicalStatus:ongoingClaim')}
        </QVLabel>
        <FormResponseBadge status={status} statusLabel={status_label} />
        {cancellable || claim.workflow_code ? (
          <QVButton
            accessibilityLabel={t('CustomerSupport:cancelClaim')}
            colorTheme="error"
            dataTestId={IDS.cancel.button}
            Icon="IconTrash"
            variant="text"
            onPress={() => setIsCancelling(true)}
          />
        ) : null}
      </View>
      <QVLabel>{form_name}</QVLabel>
      <QVLabel colorTheme="gray" variant="small">
        {t('TechnicalStatus:claimNumber', { claimNumber: external_id })}
      </QVLabel>
      {createdAt ? (
        <QVLabel colorTheme="gray" variant="small">
          {t('TechnicalStatus:claimCreatedAt', { createdAt })}
        </QVLabel>
      ) : null}
      {reiterable ? (
        <View style={styles.action}>
          <SeparatorBar />
          <QVButton
            dataTestId={IDS.reiterate.button}
            variant="text"
            onPress={() => dispatch(askToReiterate(claim))}
          >
            {t('CustomerSupport:reiterate')}
          </QVButton>
        </View>
      ) : null}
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
  action: { gap: 4, marginTop: 12, marginBottom: -8 },
})
