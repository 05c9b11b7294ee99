/*
 * Shows a modal dialog: a card with optional picture, heading, scrolling body and two buttons, or
 * a spinner in its place. `QVModal` mounts `Dialog` only while visible; `Dialog` owns the modal,
 * the backdrop and the rule that loading blocks closing, and `Card` lays out the content. The back
 * button and the backdrop pass through `requestClose`, while the card's close button calls
 * `onRequestClose` directly. Nothing here hides the dialog by itself: the owner must set `visible`
 * to false.
 */
import type { ComponentProps, ReactElement, ReactNode } from 'react'
import {
  Image,
  Keyboard,
  Modal,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { KeyboardAvoider } from '@platform/keyboard'

import { QVButton } from '../QVButton'
import { QVLabel } from '../QVLabel'
import { QVLoading } from '../QVLoading'
import { SeparatorBar } from '../SeparatorBar'
import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { partTestId, TEST_ID_CONSTANTS, TEST_IDS } from '../utils/testIds'
import { fixedStyles, styles as own, type ModalStyles } from './styles'

/**
 * An empty object still gives a button, with the default text and theme; null or undefined gives
 * none.
 */
export type ModalButton = {
  text?: string
  onPress?: () => void
  disabled?: boolean
  /** What it does is on its way. */
  loading?: boolean
  /**
   * Without it the accept button uses `primary` and the cancel button `secondary`.
   */
  colorTheme?: string
}

export type QVModalProps = {
  visible: boolean
  /** Asked by the system's back button, a touch outside the card and the close button. */
  onRequestClose?: () => void
  /**
   * Also names the modal for screen readers.
   */
  title?: string
  subtitle?: string
  /**
   * May replace the grey theme but not the test id, which is set after it.
   */
  subtitleProps?: Partial<ComponentProps<typeof QVLabel>>
  children?: ReactNode
  acceptButton?: ModalButton | null
  cancelButton?: ModalButton | null
  imageComponent?: ReactElement | null
  imageStyles?: StyleProp<ViewStyle>
  backgroundImg?: ImageSourcePropType
  backgroundStyles?: StyleProp<ImageStyle>
  /** The card shows only a spinner and `loadingText`, and can't be closed. */
  loading?: boolean
  loadingText?: string
  hideCloseButton?: boolean
  closeButtonColorTheme?: string
  closeButtonVariant?: string
  /**
   * The bar is left out in any case when there is no button to separate.
   */
  hideSeparatorBar?: boolean
  /** A touch outside the card does nothing. */
  disableTouchable?: boolean
  /**
   * Laid over the background from the styles; only undefined leaves that one in place.
   */
  modalBackgroundColor?: string
  /**
   * Comes after the `innerContainer` of the merged styles, on the card and on the spinner's box
   * alike.
   */
  modalStyles?: { innerContainer?: StyleProp<ViewStyle> }
  style?: ModalStyles
  dataTestId?: string
}

const noop = () => {}

/** A dialog over a dimmed screen. */
export function QVModal({ visible, ...properties }: QVModalProps) {
  // Unmounting on close drops the state held in the children, so each opening starts afresh.
  return visible ? <Dialog {...properties} /> : null
}

function Dialog({
  onRequestClose = noop,
  loading = false,
  loadingText,
  disableTouchable = false,
  modalBackgroundColor,
  modalStyles,
  style,
  dataTestId = TEST_IDS.modal,
  ...content
}: Omit<QVModalProps, 'visible'>) {
  const styles = mergeMultipleStyles(own, useTheme().simpleButton, style)
  const card = [styles.innerContainer, modalStyles?.innerContainer]

  // The back button and the backdrop still respond while loading, so the block has to be made
  // here.
  const requestClose = () => {
    if (!loading) onRequestClose()
  }
  // The keyboard goes away even when loading keeps the dialog open.
  const handleTouchOutside = () => {
    Keyboard.dismiss()
    requestClose()
  }

  // The backdrop is a sibling drawn before the card, so touches on the card don't reach it. While
  // loading, `QVLoading` unmounts `Card`, so its close button can take the unguarded
  // `onRequestClose`; state kept in the children is lost then too.
  return (
    <Modal
      visible
      transparent
      aria-label={content.title}
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      testID={dataTestId}
      onRequestClose={requestClose}
    >
      <KeyboardAvoider style={styles.keyboardAvoidingView}>
        <View
          style={[
            disableTouchable ? styles.viewContainer : styles.childView,
            styles.modalBackground,
            modalBackgroundColor !== undefined && { backgroundColor: modalBackgroundColor },
          ]}
        >
          {disableTouchable ? null : (
            <Pressable
              accessible={false}
              style={StyleSheet.absoluteFill}
              tabIndex={-1}
              testID={partTestId(dataTestId, 'backdrop')}
              onPress={handleTouchOutside}
            />
          )}
          <QVLoading loading={loading} message={loadingText} style={[card, styles.loading]}>
            <Surface elevation={3} style={card}>
              <Card {...content} dataTestId={dataTestId} styles={styles} onRequestClose={onRequestClose} />
            </Surface>
          </QVLoading>
        </View>
      </KeyboardAvoider>
    </Modal>
  )
}

type CardProps = Omit<QVModalProps, 'visible' | 'onRequestClose'> & {
  onRequestClose: () => void
  styles: typeof own
}

/**
 * Title, subtitle and children scroll; the bar and the buttons stand outside the `ScrollView` and
 * don't scroll away with a long body. The two buttons only run their own `onPress`, so a caller
 * who wants the dialog gone afterwards must see to it there.
 */
function Card({
  onRequestClose,
  title,
  subtitle,
  subtitleProps,
  children,
  acceptButton,
  cancelButton,
  imageComponent,
  imageStyles,
  backgroundImg,
  backgroundStyles,
  hideCloseButton = false,
  closeButtonColorTheme,
  closeButtonVariant = 'text',
  hideSeparatorBar = false,
  dataTestId,
  styles,
}: CardProps) {
  // The arrow keeps the press event from being handed to the caller.
  const closeButton = hideCloseButton ? null : (
    <QVButton
      Icon="IconX"
      variant={closeButtonVariant}
      colorTheme={closeButtonColorTheme}
      style={{ root: styles.closeButton }}
      dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.closeButton)}
      onPress={() => onRequestClose()}
    />
  )
  // With an `imageComponent` the button stands in that block instead, so it isn't drawn twice.
  const headingButton = backgroundImg || imageComponent ? null : closeButton

  // The heading row also appears without a title when it has to carry the close button.
  return (
    <>
      {backgroundImg ? (
        <Image source={backgroundImg} resizeMode="stretch" style={[fixedStyles.picture, backgroundStyles]} />
      ) : null}
      {imageComponent ? (
        <View style={[styles.content, imageStyles]}>
          {closeButton}
          <View style={styles.imageContainer}>{imageComponent}</View>
        </View>
      ) : null}
      <ScrollView
        bounces={false}
        keyboardShouldPersistTaps="handled"
        style={fixedStyles.body}
        contentContainerStyle={styles.content}
      >
        {title || headingButton ? (
          <View style={[styles.headerContainer, title && styles.closeButtonContainer]}>
            <QVLabel
              variant="title3"
              weight="medium"
              style={styles.title}
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
            >
              {title}
            </QVLabel>
            {headingButton}
          </View>
        ) : null}
        <QVLabel
          colorTheme="gray"
          {...subtitleProps}
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.subtitle)}
        >
          {subtitle}
        </QVLabel>
        {children}
      </ScrollView>
      {hideSeparatorBar || !(cancelButton || acceptButton) ? null : <SeparatorBar />}
      <View style={styles.buttonsContainer}>
        {cancelButton ? (
          <QVButton
            variant="text"
            colorTheme={cancelButton.colorTheme ?? 'secondary'}
            disabled={cancelButton.disabled}
            style={{ root: fixedStyles.button }}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.cancelButton)}
            onPress={cancelButton.onPress}
          >
            {cancelButton.text ?? 'Cancelar'}
          </QVButton>
        ) : null}
        {acceptButton ? (
          <QVButton
            colorTheme={acceptButton.colorTheme ?? 'primary'}
            disabled={acceptButton.disabled}
            loading={acceptButton.loading}
            style={{ root: fixedStyles.button }}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.acceptButton)}
            onPress={acceptButton.onPress}
          >
            {acceptButton.text ?? 'Aceptar'}
          </QVButton>
        ) : null}
      </View>
    </>
  )
}
