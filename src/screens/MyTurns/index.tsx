import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { PENDING, turnsActionCreators } from '@app/store/turns/actions'
import { QVButton, QVLabel } from '@kit'

import { CancelModal, ConfirmationModal } from './dialogs'
import { NextTurns } from './NextTurns'

/** The customer's appointments at the commercial offices. */
export function MyTurns({ navigation }: ScreenProps<'MyTurns'>) {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const { bottom } = useSafeAreaInsets()
  const turns = useAppSelector((state) => state.turns)
  const [turnToCancel, setTurnToCancel] = useState<number | null>(null)

  const load = () => void dispatch(turnsActionCreators.getUserTurns(PENDING))
  useEffect(() => {
    void dispatch(turnsActionCreators.getUserTurns(PENDING))
  }, [dispatch])

  /** Without an appointment to move, a new one is booked. */
  const book = (turnToMove: number | null) => {
    dispatch(turnsActionCreators.setModifyTurnId(turnToMove))
    navigation.navigate(ROUTES.NewTurn)
  }

  // While one of these runs, the cards would offer to change what is being changed.
  const isBusy =
    turns.getUserTurnsLoading ||
    turns.createUserTurnLoading ||
    turns.modifyTurnLoading ||
    turns.cancelTurnLoading

  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      style={{ backgroundColor: AppColors.white }}
    >
      <View style={styles.header}>
        <QVLabel style={styles.text} variant="title2" weight="medium">
          {t('Turns:myTurnsTitle')}
        </QVLabel>
        <QVLabel colorTheme="gray" style={styles.text}>
          {t('Turns:myTurnsSubtitle')}
        </QVLabel>
        <QVButton colorTheme="primary" size="large" onPress={() => book(null)}>
          {t('Turns:newTurnRequest')}
        </QVButton>
      </View>
      <NextTurns
        error={turns.getTurnsError}
        loading={Boolean(isBusy)}
        reloadForm={load}
        turns={turns.userTurns}
        onPressModifyTurn={book}
        onPressRemoveTurn={setTurnToCancel}
      />
      <CancelModal turnId={turnToCancel} onClose={() => setTurnToCancel(null)} />
      <ConfirmationModal visible={turns.confirmationModalVisible && isFocused} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: 40, paddingHorizontal: 16, paddingTop: 24 },
  header: { alignItems: 'center', gap: 16 },
  text: { textAlign: 'center' },
})
