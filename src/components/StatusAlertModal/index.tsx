/*
 * Shows the alert slice of the store in a modal, so any code that dispatches to that slice can
 * open it. The status type picks a coloured header with a drawing, and closing goes through
 * handleClose, which hides the alert and then tells the owner which survey came with it.
 */
import { StyleSheet, View } from 'react-native'
import { QVLabel, QVModal } from '@kit'

import { t } from '@app/i18n'
import { actionCreators } from '@app/store/alert/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { statusOptions } from './statusOptions'

/** The app-wide dialog that tells how something went. */
export function QVAlert({ onClose }: { onClose?: (survey?: string) => void }) {
  const dispatch = useAppDispatch()
  const { acceptButton, message, statusType, survey, title, visible } = useAppSelector((state) => state.alert)
  const status = statusOptions(statusType)

  // `survey` was read at render, so onClose still gets it whatever hide does to the store.
  const handleClose = () => {
    dispatch(actionCreators.hide())
    onClose?.(survey)
  }

  // An unknown status gives undefined here, and spreading that adds no props, so the modal keeps
  // its plain header.
  const header = status && {
    closeButtonColorTheme: 'negative',
    imageComponent: <status.image />,
    imageStyles: [styles.header, { backgroundColor: status.backgroundColor }],
    style: { imageContainer: styles.image },
  }

  // An onPress supplied with the alert replaces handleClose on the accept button; hide and onClose
  // then don't run from here on that press.
  return (
    <QVModal
      visible={visible}
      onRequestClose={handleClose}
      acceptButton={{
        ...acceptButton,
        text: acceptButton?.text ?? t('App:done'),
        onPress: acceptButton?.onPress ?? handleClose,
      }}
      {...header}
    >
      <View style={styles.body}>
        <QVLabel colorTheme="gray" shade="05" variant="subtitle1" weight="bold" style={styles.text}>
          {title}
        </QVLabel>
        <QVLabel withMarkdown colorTheme="gray" shade="05" variant="subtitle2" style={styles.message}>
          {message}
        </QVLabel>
      </View>
    </QVModal>
  )
}

/**
 * The image's height matches the drawings' 44, and it takes no touches, so it can't block the
 * close button beside it.
 */
const styles = StyleSheet.create({
  header: { borderTopLeftRadius: 15, borderTopRightRadius: 15, paddingVertical: 8 },
  // In one row with the button that closes.
  image: { height: 44, marginTop: -54, marginBottom: 0, pointerEvents: 'none' },
  body: { alignItems: 'center', gap: 12 },
  text: { textAlign: 'center' },
  message: { width: '100%', textAlign: 'center' },
})
