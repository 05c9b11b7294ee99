/*
 * Draws a message strip with the buttons for the selected photos below it, and hands each press to
 * the caller. It goes through `Portal`, so that the bar can leave the album's own layout and lie
 * over the screen. It keeps no selection and doesn't know which photos are meant.
 */
import { Pressable, StyleSheet, View, type ImageSourcePropType } from 'react-native'

import { Portal } from '@kit/Portal'
import { QVLabel } from '@kit/QVLabel'
import { moderateVerticalScale, WINDOW_WIDTH } from '@kit/utils/scale'

import { DeleteView, ReplaceView } from './actions'

type Props = {
  message?: string
  onDelete: () => void
  /** The single allowed photo can be taken anew. */
  onReplace?: () => void
  /**
   * Used by the replace button only, so it has no effect without `onReplace`.
   */
  sourceEditImage?: ImageSourcePropType
}

/** What can be done with the selected photos, at the bottom of the screen. */
export function SelectionBar({ message, onDelete, onReplace, sourceEditImage }: Props) {
  return (
    <Portal>
      <View style={styles.bar}>
        <View style={styles.message}>
          <QVLabel colorTheme="light">{message}</QVLabel>
        </View>
        <View style={styles.buttons}>
          {onReplace ? (
            <Pressable accessibilityRole="button" onPress={onReplace} style={styles.button}>
              <ReplaceView color="#3A3A3A" label="Remplazar" sourceEditImage={sourceEditImage} />
            </Pressable>
          ) : null}
          <Pressable accessibilityRole="button" onPress={onDelete} style={styles.button}>
            <DeleteView color="#3A3A3A" label="Eliminar" />
          </Pressable>
        </View>
      </View>
    </Portal>
  )
}

/**
 * An absolutely placed view would shrink to its content, hence the explicit window width.
 * `space-evenly` centres a lone delete button and spreads the two when replacing is possible too.
 */
const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, width: WINDOW_WIDTH },
  message: {
    alignItems: 'center',
    justifyContent: 'center',
    height: moderateVerticalScale(27),
    backgroundColor: '#4D98FA',
  },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    paddingHorizontal: 60,
    backgroundColor: '#E4E6EA',
  },
  button: { height: moderateVerticalScale(58), justifyContent: 'center' },
})
