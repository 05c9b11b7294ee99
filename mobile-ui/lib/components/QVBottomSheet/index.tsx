/*
 * Draws a modal panel at the bottom of the screen with a title, an optional header button, a body
 * and SheetActions below it. QVBottomSheet holds the Modal, the backdrop and the motion, while
 * Sheet lays out the content and gets the same props whole. The open state lives with the owner: a
 * tap on the backdrop, a system close request or a long or fast swipe down calls `onClose`, and
 * the panel leaves once `visible` turns false. One animated offset from useSheetMotion drives both
 * the slide and the backdrop's fade, and useSheetHeight gives the panel its height.
 */
import { useContext, type ComponentProps, type ReactNode } from 'react'
import { Animated, Modal, Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { KeyboardAvoider } from '@platform/keyboard'
import { QVButton } from '@kit/QVButton'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { toSpokenText } from '@kit/QVFieldLabel/markdown'
import { QVLabel } from '@kit/QVLabel'
import { useTheme } from '@kit/theme'
import { IS_WEB } from '@kit/utils/platform'
import { WIDEST_COLUMN } from '@kit/utils/scale'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { SheetActions, type ButtonProps, type SheetActionsProps } from './SheetActions'
import { useSheetHeight } from './useSheetHeight'
import { useSheetMotion } from './useSheetMotion'

export { ACTION_ALIGNMENTS } from './SheetActions'

export type QVBottomSheetProps = SheetActionsProps & {
  /** The sheet is as high as its content instead of a share of the screen. */
  adjustableHeight?: boolean
  /**
   * Without this text the header has no button at all, even when `onCloseProps` brings its own
   * children.
   */
  buttonText?: string
  children?: ReactNode
  description?: string
  /**
   * Takes the place of `onClose` for the header button only, so a handler given here has to close
   * the sheet itself if the press should do that.
   */
  onButtonPress?: () => void
  onClose?: () => void
  /**
   * Spread after the button's defaults, so an `onPress` in here wins over both `onButtonPress` and
   * `onClose`. Its `children` replace `buttonText`.
   */
  onCloseProps?: Partial<ButtonProps>
  required?: boolean
  scrolleable?: boolean
  title?: string
  /**
   * Spread after the label's defaults, so it can override `required`, `style` or `variant`; the
   * label's text still comes from `title`.
   */
  titleProps?: Partial<ComponentProps<typeof QVFieldLabel>>
  visible?: boolean
  withBodyPadding?: boolean
}

/** A sheet that slides up from the bottom edge. Every way of closing it only asks its owner to do so. */
export function QVBottomSheet(props: QVBottomSheetProps) {
  const { onClose, visible = false } = props
  // `isShown` outlasts `visible`: when the owner closes the sheet, it stays true until the 600 ms
  // slide down has finished. Giving `visible` to the Modal directly would remove the sheet before
  // it could move.
  const { backdropStyle, isShown, sheetStyle, swipe } = useSheetMotion(visible, onClose)
  const { colors } = useTheme()

  return (
    <Modal
      animationType="none"
      aria-label={toSpokenText(props.title)}
      navigationBarTranslucent
      onRequestClose={onClose}
      statusBarTranslucent
      transparent
      visible={isShown}
    >
      <KeyboardAvoider style={styles.screen}>
        <Animated.View {...swipe} pointerEvents="box-none" style={[styles.place, sheetStyle]}>
          <Sheet {...props} />
        </Animated.View>
        {/* Stands after the sheet, whose content is then the first to take the focus. */}
        <Animated.View
          style={[StyleSheet.absoluteFill, { backgroundColor: colors.overlayColor }, backdropStyle]}
        >
          <Pressable
            accessibilityLabel="Cerrar"
            accessibilityRole="button"
            onPress={onClose}
            style={styles.backdrop}
            tabIndex={-1}
          />
        </Animated.View>
      </KeyboardAvoider>
    </Modal>
  )
}

function Sheet(props: QVBottomSheetProps) {
  const {
    adjustableHeight = false,
    buttonText,
    children,
    dataTestId,
    description,
    onButtonPress,
    onClose,
    onCloseProps,
    required = false,
    scrolleable = false,
    title,
    titleProps,
    withBodyPadding = true,
  } = props
  const { Palette } = useTheme()
  // Read from the context and not through the library's hook, which throws without a provider.
  // Here a missing provider only leaves out the margin at the top and the padding at the bottom.
  const insets = useContext(SafeAreaInsetsContext)
  // Undefined for an adjustable sheet; otherwise '70%', or a number while the keyboard is open. On
  // iOS that number is the whole window height, which `maxHeight: '100%'` cuts down to the room
  // the parent has.
  const height = useSheetHeight(adjustableHeight)

  // In a sheet of fixed height the body must grow to push the actions to the bottom. In an
  // adjustable one it keeps to its content, but may shrink once the sheet reaches its maximum
  // height, so that a ScrollView can scroll.
  const fit = adjustableHeight ? styles.fitting : styles.filling
  const padding = withBodyPadding && styles.bodyPadding

  return (
    <View
      accessibilityLabel={toSpokenText(title)}
      accessibilityViewIsModal
      style={[
        styles.sheet,
        {
          backgroundColor: Palette.light['01'],
          height,
          marginTop: insets?.top,
          paddingBottom: insets?.bottom,
        },
      ]}
      testID={dataTestId}
    >
      <View style={styles.handleArea}>
        <View style={[styles.handle, { backgroundColor: Palette.light['04'] }]} />
      </View>
      <View style={styles.header}>
        <View style={styles.titleRow}>
          <QVFieldLabel
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
            required={required}
            style={styles.title}
            variant="subtitle1"
            weight="medium"
            {...titleProps}
          >
            {title}
          </QVFieldLabel>
          {buttonText ? (
            <QVButton
              colorTheme="primary"
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.closeButton)}
              onPress={onButtonPress ?? onClose}
              variant="semitransparent"
              {...onCloseProps}
            >
              {onCloseProps?.children ?? buttonText}
            </QVButton>
          ) : null}
        </View>
        {description ? (
          <QVLabel
            colorTheme="gray"
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.description)}
            variant="small"
          >
            {description}
          </QVLabel>
        ) : null}
      </View>
      {scrolleable ? (
        <ScrollView contentContainerStyle={padding} keyboardShouldPersistTaps="handled" style={fit}>
          {children}
        </ScrollView>
      ) : (
        <View style={[fit, padding]}>{children}</View>
      )}
      <SheetActions {...props} />
    </View>
  )
}

/**
 * `zIndex` in `place` keeps the sheet above the backdrop, which is drawn after it. As `place`
 * fills the screen, its `box-none` pointer events are what let a tap above the sheet reach the
 * backdrop.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  backdrop: { flex: 1 },
  // In a wide browser window the sheet keeps to the app's column.
  place: {
    flex: 1,
    zIndex: 1,
    justifyContent: 'flex-end',
    width: '100%',
    maxWidth: IS_WEB ? WIDEST_COLUMN : undefined,
    alignSelf: 'center',
  },
  sheet: {
    maxHeight: '100%',
    overflow: 'hidden',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  handleArea: { alignItems: 'center', padding: 16 },
  handle: { width: 40, height: 5, borderRadius: 2.5 },
  header: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  title: { flex: 1 },
  bodyPadding: { paddingHorizontal: 16 },
  filling: { flex: 1 },
  fitting: { flexGrow: 0, flexShrink: 1 },
})
