import { StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { headerArea, pictureHeader } from '@app/components/dialogStyles'
import { AppColors } from '@app/components/theme/colors'
import { describeTime } from '@app/components/turns/describeTime'
import { t } from '@app/i18n'
import { turnsActionCreators } from '@app/store/turns/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel, QVModal } from '@kit'

const { confirmed: Confirmed } = AssetRegistry.Turns

type CancelProps = { turnId: number | null; onClose: () => void }

/** Asks before an appointment is given up. */
export function CancelModal({ turnId, onClose }: CancelProps) {
  const dispatch = useAppDispatch()
  const turn = useAppSelector((state) => state.turns.userTurns.find(({ id }) => id === turnId))
  const cancel = () => {
    if (turnId !== null) void dispatch(turnsActionCreators.cancelTurn(turnId))
    onClose()
  }
  return (
    <QVModal
      acceptButton={{ colorTheme: 'error', text: t('Turns:cancellationAcceptButton'), onPress: cancel }}
      cancelButton={{ text: t('Base:exit'), onPress: onClose }}
      subtitle={t('Turns:cancellationTurnModalDescription')}
      title={t('Turns:cancellationTurnModalTitle')}
      visible={turnId !== null}
      onRequestClose={onClose}
    >
      {turn ? <QVLabel weight="medium">{`${turn.procedure_name}, ${describeTime(turn)}`}</QVLabel> : null}
    </QVModal>
  )
}

/** What to keep in mind about the appointment that was just booked or moved. */
export function ConfirmationModal({ visible }: { visible: boolean }) {
  const dispatch = useAppDispatch()
  const { turn_forms: procedures = [], turns_procedure_requirements_url: requirementUrl } = useAppSelector(
    (state) => state.utility.configuration,
  )
  const procedureId = useAppSelector((state) => state.turns.createdTurnProcedureId)
  const isAlsoOnline = procedures.some(({ form_ov, value }) => form_ov && value === procedureId)
  const close = () => dispatch(turnsActionCreators.hideConfirmationModal())

  return (
    <QVModal
      acceptButton={{ text: t('App:done'), onPress: close }}
      closeButtonColorTheme="negative"
      imageComponent={<Confirmed height={170} />}
      imageStyles={[headerArea, { backgroundColor: AppColors.semanticSuccess05 }]}
      style={pictureHeader}
      subtitle={t(
        requirementUrl
          ? 'Turns:confirmationRequirementModalDescription'
          : 'Turns:confirmationModalDescription',
      )}
      title={t('Turns:confirmationModalTitle')}
      visible={visible}
      onRequestClose={close}
    >
      {requirementUrl ? (
        <QVLabel withMarkdown colorTheme="gray">
          {t('Turns:confirmationModalLink', { confirmationUrl: requirementUrl })}
        </QVLabel>
      ) : null}
      {isAlsoOnline ? (
        <View style={[styles.notice, { backgroundColor: AppColors.semanticInformation01 }]}>
          <QVLabel colorTheme="information">{t('Turns:ovAvailableProcedureMessageReminder')}</QVLabel>
        </View>
      ) : null}
    </QVModal>
  )
}

const styles = StyleSheet.create({ notice: { padding: 16, borderRadius: 8 } })
