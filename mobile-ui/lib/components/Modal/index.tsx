/*
 * Lays a card with a title, a body and buttons inside an `Overlay`. Whether it is open stays with
 * the caller: a press outside or on a button changes nothing here, it just runs the handler that
 * was passed in. The overlay reports the end of its transitions into `settled`, which together
 * with `visible` decides when the card has its shadow.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { KeyboardAvoider } from '@platform/keyboard'

import { Button, TEXT, type ButtonProps } from '../Button'
import { Overlay } from '../Overlay'
import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { TransitionText } from '../Transition'
import { horizontalScale, verticalScale } from '../utils/scale'

export type ModalProps = {
  visible?: boolean
  title?: string
  children?: ReactNode
  /**
   * Null or left out draws no button. Its own `color` and `mode` win over the defaults.
   */
  cancelButton?: ButtonProps | null
  /**
   * Its `secondary` is overruled, because that prop is set after the spread.
   */
  acceptButton?: ButtonProps | null
  /** A press outside the card calls `onDismiss`. */
  dismissable?: boolean
  onDismiss?: () => void
  overlayColor?: string
  elevation?: number
  /**
   * Cannot change the card's minimum and maximum width, which are applied after it.
   */
  style?: StyleProp<ViewStyle>
}

/** The older dialog: a card with a title, a body and up to two text buttons. */
export function Modal({
  visible = false,
  title,
  children,
  cancelButton,
  acceptButton,
  dismissable = false,
  onDismiss,
  overlayColor,
  elevation = 2,
  style,
}: ModalProps) {
  const { modal } = useTheme()
  // Tested together with `visible`, so that the shadow goes as soon as closing begins instead of
  // staying until the next report.
  const [settled, setSettled] = useState(false)

  return (
    <Overlay
      dismissable={dismissable}
      global
      overlayColor={overlayColor}
      style={styles.layer}
      visible={visible}
      onDismiss={onDismiss}
      onTransitionEnd={setSettled}
    >
      <View pointerEvents="box-none" style={styles.area}>
        {/* The shadow waits for the card, or it would show through while both fade in. */}
        <Surface elevation={visible && settled ? elevation : 0} style={[styles.card, style, styles.widths]}>
          <KeyboardAvoider>
            {!!title && <TransitionText big text={title} visible={visible} />}
            <View style={styles.body}>{children}</View>
            <View style={styles.buttons}>
              {cancelButton && <Button color={modal.cancel} mode={TEXT} {...cancelButton} />}
              {acceptButton && (
                <Button color={modal.accept} mode={TEXT} {...acceptButton} secondary={false} />
              )}
            </View>
          </KeyboardAvoider>
        </Surface>
      </View>
    </Overlay>
  )
}

/**
 * The widths are shares of `area`, not of the screen: in a layer 400 wide, `area` takes 380 and
 * the card between 304 and 361.
 */
const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  area: { alignItems: 'center', justifyContent: 'flex-end', width: '95%' },
  widths: { minWidth: '80%', maxWidth: '95%' },
  card: {
    paddingHorizontal: horizontalScale(16),
    paddingVertical: verticalScale(16),
    borderRadius: 4,
  },
  body: { paddingVertical: verticalScale(8) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
})
