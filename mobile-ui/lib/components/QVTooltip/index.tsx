/*
 * Shows content in a transparent modal next to an anchor. A press measures the anchor in window
 * coordinates and opens the modal shortly after; the content's first layout then supplies the
 * box's size. From these two measurements and the window size, each render works out the side and
 * the spots of box and arrow anew. Until both are known the box is laid out but invisible, because
 * its size can only be learned by laying it out.
 */
import { isValidElement, useEffect, useRef, useState, type ReactNode } from 'react'
import {
  Modal,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { Icon } from '../Icon'
import { QVIcon } from '../QVIcon'
import { ARROW_SIZE, placeTooltip, type Box, type Side, type Size, type Spot } from './placement'

export * from './placement'

export type QVTooltipProps = {
  /** The anchor, usually a small help icon. */
  children?: ReactNode
  content?: ReactNode
  /**
   * The intersection keeps editor suggestions for the four sides while accepting other strings,
   * which are treated as 'bottom'.
   */
  position?: Side | (string & {})
  /** Between the anchor and the arrow. */
  offset?: number
  hideArrow?: boolean
  /** Holds the tooltip open from outside. */
  forceVisible?: boolean
  /**
   * Blocks the press only; `forceVisible` still shows the box.
   */
  disabled?: boolean
  /** The anchor doesn't dim while it is pressed. */
  withoutOpacity?: boolean
  onOpen?: () => void
  onClose?: () => void
  styles?: { tooltip?: StyleProp<ViewStyle>; arrow?: StyleProp<ViewStyle> }
  accessibilityLabel?: string
  dataTestId?: string
}

/** Time for the measurements to answer, so that the box appears in its place. */
const OPENING_DELAY = 20

/**
 * Unrotated, the arrow is a triangle pointing up, towards an anchor above the box. The angles turn
 * it clockwise, so a box on the right gets 270 degrees and an arrow pointing left.
 */
const ROTATIONS: Record<Side, string> = { bottom: '0deg', top: '180deg', left: '90deg', right: '270deg' }

/** Moved rather than placed: near an edge of the window, a placed box would be squeezed. */
const moveTo = ({ top, left }: Spot): ViewStyle => ({
  transform: [{ translateX: left }, { translateY: top }],
})

/**
 * Such an anchor has no text for a screen reader to read, so it gets a default label. For other
 * children the label stays undefined and their own text can serve.
 */
const isIcon = (anchor: ReactNode) =>
  isValidElement(anchor) && (anchor.type === QVIcon || anchor.type === Icon)

/** A floating box beside its anchor, opened by a press on it and closed by a press anywhere else. */
export function QVTooltip({
  children,
  content,
  position = 'bottom',
  offset = 5,
  hideArrow = false,
  forceVisible = false,
  disabled = false,
  withoutOpacity = false,
  onOpen,
  onClose,
  styles: givenStyles,
  accessibilityLabel,
  dataTestId,
}: QVTooltipProps) {
  const appWindow = useWindowDimensions()
  const [open, setOpen] = useState(false)
  const [anchor, setAnchor] = useState<Box>({ x: 0, y: 0, width: 0, height: 0 })
  const [tooltip, setTooltip] = useState<Size>({ width: 0, height: 0 })
  const anchorRef = useRef<View>(null)
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Keeps a press made just before unmounting from opening anything afterwards.
  useEffect(() => () => clearTimeout(opening.current), [])

  // The answer arrives through a callback, so the new position is not yet in `anchor` when this
  // returns.
  const measureAnchor = () =>
    anchorRef.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }))

  // Held open from outside, it may have been scrolled since it was laid out.
  useEffect(() => {
    if (forceVisible) {
      anchorRef.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }))
    }
  }, [forceVisible])

  // Measures again on each press, since scrolling moves the anchor without a new layout. `onOpen`
  // runs at once, before the box is visible.
  const handlePress = () => {
    measureAnchor()
    onOpen?.()
    opening.current = setTimeout(() => setOpen(true), OPENING_DELAY)
  }
  // Also serves the system's request to close the modal. While `forceVisible` is true this does
  // not hide the box; the owner has to clear that property in response to `onClose`.
  const handleClose = () => {
    setOpen(false)
    onClose?.()
  }

  const place = placeTooltip({ anchor, tooltip, side: position, offset, hideArrow, appWindow })
  // A width of 0 stands for "not measured yet". The flag hides the box and holds back the arrow,
  // which would otherwise flash at a spot computed from zeros.
  const measured = tooltip.width > 0 && anchor.width > 0
  const raised = place.side === 'top' && styles.raised

  // `collapsable={false}` keeps the wrapper as a native view on Android, which measuring needs. In
  // the box's style list, a `transform` given by the caller would replace the move to its place,
  // while the unmeasured style comes last so that no given opacity can reveal the box early.
  return (
    <>
      <Pressable
        accessibilityLabel={accessibilityLabel ?? (isIcon(children) ? 'Ayuda' : undefined)}
        accessibilityRole="button"
        disabled={disabled}
        hitSlop={12}
        style={({ pressed }) => pressed && !withoutOpacity && styles.pressed}
        onPress={handlePress}
      >
        <View ref={anchorRef} collapsable={false} onLayout={measureAnchor}>
          {children}
        </View>
      </Pressable>
      <Modal
        animationType="fade"
        navigationBarTranslucent
        statusBarTranslucent
        transparent
        visible={forceVisible || open}
        onRequestClose={handleClose}
      >
        <Pressable
          accessibilityLabel="Cerrar"
          accessibilityRole="button"
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={handleClose}
        />
        <View
          style={[styles.tooltip, moveTo(place.box), givenStyles?.tooltip, !measured && styles.unmeasured]}
          testID={dataTestId}
          onLayout={({ nativeEvent: { layout } }) =>
            setTooltip({ width: layout.width, height: layout.height })
          }
        >
          {content}
        </View>
        {!hideArrow && measured && (
          <View pointerEvents="none" style={[styles.arrowHolder, place.arrow]}>
            <View
              style={[styles.arrow, givenStyles?.arrow, { transform: [{ rotate: ROTATIONS[place.side] }] }]}
            >
              <View style={[styles.leftEdge, raised]} />
              <View style={[styles.rightEdge, raised]} />
            </View>
          </View>
        )}
      </Modal>
    </>
  )
}

const EDGE_COLOR = 'rgba(0, 0, 0, 0.1)'

const styles = StyleSheet.create({
  pressed: { opacity: 0.2 },
  backdrop: { cursor: 'auto' },
  tooltip: {
    position: 'absolute',
    top: 0,
    left: 0,
    maxWidth: 250,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 8,
    backgroundColor: 'white',
    boxShadow: '0px 2px 10px rgba(0, 0, 0, 0.23)',
  },
  unmeasured: { opacity: 0 },
  arrowHolder: { position: 'absolute', width: ARROW_SIZE, height: ARROW_SIZE },
  arrow: {
    width: ARROW_SIZE,
    height: ARROW_SIZE,
    borderLeftWidth: ARROW_SIZE / 2,
    borderRightWidth: ARROW_SIZE / 2,
    borderBottomWidth: ARROW_SIZE,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: 'white',
  },
  leftEdge: {
    position: 'absolute',
    top: 0.5,
    left: -3,
    width: 1,
    height: ARROW_SIZE,
    backgroundColor: EDGE_COLOR,
    transform: [{ rotate: '25deg' }],
  },
  rightEdge: {
    position: 'absolute',
    top: 5.5,
    left: -3.5,
    width: ARROW_SIZE,
    height: 1,
    backgroundColor: EDGE_COLOR,
    transform: [{ rotate: '65deg' }],
  },
  raised: { elevation: 1 },
})
