/*
 * Offers the camera, the gallery or a way out in a modal. It keeps no state: the owner decides
 * through `visible` when it shows and learns of each press through the callbacks.
 */
import { StyleSheet, View } from 'react-native'

import { Modal } from '@kit/Modal'
import { QVButton } from '@kit/QVButton'
import { QVLabel } from '@kit/QVLabel'
import { horizontalScale, moderateVerticalScale } from '@kit/utils/scale'

type Props = {
  /**
   * Called by the cancel button and by dismissing the modal, but not after a choice. Whoever
   * handles `openOptionSelected` has to hide the modal too.
   */
  onClose: () => void
  /** True for the camera, false for the gallery. */
  openOptionSelected: (isCamera: boolean) => void
  visible: boolean
}

/** Asks where the photo comes from. */
export function ModalSelectionOption({ onClose, openOptionSelected, visible }: Props) {
  return (
    <Modal dismissable elevation={0} onDismiss={onClose} visible={visible}>
      <QVLabel style={styles.title} weight="bold">
        Seleccionar imagen
      </QVLabel>
      <View style={styles.options}>
        <QVButton onPress={() => openOptionSelected(true)} style={optionStyle} variant="text">
          Tomar una foto
        </QVButton>
        <QVButton onPress={() => openOptionSelected(false)} style={optionStyle} variant="text">
          Elegir desde galería
        </QVButton>
      </View>
      <View style={styles.footer}>
        <QVButton colorTheme="primary" onPress={onClose} style={optionStyle} variant="text">
          CANCELAR
        </QVButton>
      </View>
    </Modal>
  )
}

const styles = StyleSheet.create({
  title: { marginTop: moderateVerticalScale(-5) },
  options: { alignItems: 'flex-start', marginLeft: horizontalScale(5) },
  footer: { alignItems: 'flex-end', width: '100%' },
})

/**
 * Kept out of the StyleSheet because QVButton is given an object with a style under `root`, not a
 * plain style.
 */
const optionStyle = { root: { borderRadius: 5, marginTop: moderateVerticalScale(2) } }
