/*
 * Shows a panel over the screen in a transparent modal. The caller owns `visible`, and every way
 * of closing only calls `onClose`. `useSlide` takes `visible` and the animation names and returns
 * what is drawn from them: whether the modal is shown, the styles of backdrop, panel and body, and
 * the gestures for pulling and scrolling. The heights of body and content are measured here, to
 * decide whether the body may scroll.
 */
import {
  isValidElement,
  useContext,
  useState,
  type ComponentProps,
  type ReactElement,
  type ReactNode,
} from 'react'
import { Modal, Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'

import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { Label } from '../Label'
import { QVButton } from '../QVButton'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'
import { getWidth, type SwipeDirection } from './slides'
import { styles as own, type DrawerStyles } from './styles'
import { useSlide } from './useSlide'

export { getWidth } from './slides'

/** How the panel comes and goes. */
type DrawerModalProps = {
  animationIn?: string
  animationOut?: string
  /** Null for a panel that no swipe closes. */
  swipeDirection?: SwipeDirection | null
  scrollOffset?: number | null
  /**
   * Handed to `useSlide` as `onHidden`.
   */
  onModalHide?: () => void
}

export type QVDetailDrawerProps = {
  visible: boolean
  /**
   * Called for a swipe, a press outside the panel, the close button and the system's request to
   * close, such as the back button on Android. The caller must answer by setting `visible` to
   * false.
   */
  onClose: () => void
  children?: ReactNode
  /**
   * Also names the modal for screen readers, even when `header` replaces the visible title.
   */
  title?: string
  /**
   * Spread after the drawer's own props, so a `style` in here replaces the title's style instead
   * of adding to it.
   */
  titleProps?: Partial<ComponentProps<typeof Label>>
  /** Takes the place of the title and the close button. */
  header?: ReactElement | null
  /** Draws a close button in the header. */
  iconButton?: boolean
  /**
   * `root` and `icon` are merged last and win over the drawer's own styles and
   * `styles.closeButton`.
   */
  CloseButtonProps?: { variant?: string; colorTheme?: string; root?: ViewStyle; icon?: ViewStyle }
  /**
   * Points or a share of the window: "80%" of 400 is 320, and "250" is read as 250 points.
   */
  width?: string | number
  /**
   * Each entry is added after the drawer's own style for that part, so it can override single
   * properties.
   */
  styles?: DrawerStyles
  ModalProps?: DrawerModalProps
  dataTestId?: string
}

/**
 * Kept outside the component, so the default objects stay the same from render to render.
 */
export const QVDetailDrawerDefaultProps = { titleProps: {}, CloseButtonProps: {} }

/** A panel that slides over the screen; its body scrolls, and a swipe pulls it away. */
export function QVDetailDrawer({
  visible,
  onClose,
  children,
  title,
  titleProps = QVDetailDrawerDefaultProps.titleProps,
  header,
  iconButton = false,
  CloseButtonProps = QVDetailDrawerDefaultProps.CloseButtonProps,
  width,
  styles = {},
  ModalProps,
  dataTestId,
}: QVDetailDrawerProps) {
  // Defaults replace undefined only, so a `swipeDirection` of null gets through and keeps its
  // meaning.
  const {
    animationIn = 'slideInRight',
    animationOut = 'slideOutRight',
    swipeDirection = 'right',
  } = ModalProps ?? {}
  // The modal follows `slide.isShown`, not `visible`, and its own animation is off. Tying it to
  // `visible` would remove the panel before it could slide out.
  const slide = useSlide({
    visible,
    animationIn,
    animationOut,
    swipeDirection,
    onSwipe: onClose,
    onHidden: ModalProps?.onModalHide,
  })
  // Read from the context directly, because `useSafeAreaInsets` throws without a provider. Here
  // the insets are then null and the paddings are left out.
  const insets = useContext(SafeAreaInsetsContext)
  // `useWindowDimensions` renders again when the window changes, so a percentage follows a
  // rotation.
  const panelWidth = getWidth(width, useWindowDimensions().width)
  // Only this entry animation gives the sheet look; other names keep the side panel's styles.
  const isSheet = animationIn === 'slideInUp'

  // A body that has nothing to scroll leaves the finger to the panel.
  const [bodyHeight, setBodyHeight] = useState(0)
  // Infinity leaves scrolling on until the content has been measured. After that it needs more
  // than one point of overflow: content of 640 in a body of 500 scrolls, while 500.5 is taken as
  // rounding and does not.
  const [contentHeight, setContentHeight] = useState(Infinity)

  // A modal has its own native view tree on Android, so the gestures need a root view inside it.
  // The backdrop lies underneath, and the wrappers around the panel are `box-none`: they take no
  // touches themselves, and a press beside the panel reaches the backdrop and closes. One detector
  // covers the whole panel for pulling, the inner one the scrolling body.
  return (
    <Modal
      transparent
      aria-label={title}
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      visible={slide.isShown}
      onRequestClose={() => onClose()}
    >
      <GestureHandlerRootView style={StyleSheet.absoluteFill}>
        <Animated.View style={[StyleSheet.absoluteFill, own.backdrop, slide.backdropStyle]}>
          <Pressable
            accessibilityLabel="Cerrar"
            accessibilityRole="button"
            style={StyleSheet.absoluteFill}
            tabIndex={-1}
            onPress={() => onClose()}
          />
        </Animated.View>
        <View pointerEvents="box-none" style={own.column}>
          <Animated.View
            pointerEvents="box-none"
            style={[own.drawer, styles.drawer, slide.panelStyle]}
            testID={dataTestId}
          >
            <View
              pointerEvents="box-none"
              style={[
                own.container,
                isSheet && own.sheetContainer,
                { paddingTop: insets?.top },
                styles.container,
              ]}
            >
              <GestureDetector gesture={slide.pulling}>
                <View
                  accessibilityViewIsModal
                  style={[
                    own.contentContainer,
                    isSheet && own.sheet,
                    { width: panelWidth },
                    styles.contentContainer,
                  ]}
                >
                  {isValidElement(header) ? (
                    header
                  ) : (
                    <View style={[own.headerContainer, styles.headerContainer]}>
                      {title ? (
                        <Label
                          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.title)}
                          style={[own.title, styles.title]}
                          {...titleProps}
                        >
                          {title}
                        </Label>
                      ) : null}
                      {iconButton ? (
                        <QVButton
                          Icon="IconX"
                          variant={CloseButtonProps.variant ?? 'text'}
                          colorTheme={CloseButtonProps.colorTheme}
                          style={{
                            root: { ...own.closeButton, ...CloseButtonProps.root },
                            icon: {
                              ...own.closeIcon,
                              ...StyleSheet.flatten(styles.closeButton),
                              ...CloseButtonProps.icon,
                            },
                          }}
                          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.close)}
                          onPress={() => onClose()}
                        />
                      ) : null}
                    </View>
                  )}
                  <GestureDetector gesture={slide.scrolling}>
                    <Animated.ScrollView
                      ref={slide.body}
                      bounces={false}
                      keyboardShouldPersistTaps="handled"
                      overScrollMode="never"
                      scrollEnabled={contentHeight > bodyHeight + 1}
                      scrollEventThrottle={16}
                      style={[own.scrollContainer, styles.scrollContainer]}
                      contentContainerStyle={{ paddingBottom: insets?.bottom }}
                      onContentSizeChange={(_, height) => setContentHeight(height)}
                      onLayout={({ nativeEvent }) => setBodyHeight(nativeEvent.layout.height)}
                      onScroll={slide.handleScroll}
                    >
                      <Animated.View style={slide.bodyStyle}>{children}</Animated.View>
                    </Animated.ScrollView>
                  </GestureDetector>
                </View>
              </GestureDetector>
            </View>
          </Animated.View>
        </View>
      </GestureHandlerRootView>
    </Modal>
  )
}
