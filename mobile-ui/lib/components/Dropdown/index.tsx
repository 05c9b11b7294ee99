/*
 * Opens a menu beside an anchor and scales it in and out. When `visible` turns true, a timer
 * measures the anchor and the menu in the window, `calculateOrigin` chooses where the menu goes,
 * and `place` keeps that for drawing. The first opening measures twice before `scale` starts to
 * grow; later ones start after one successful measurement. Dismissing the overlay, choosing an
 * item with `dismissOnSelect` and a cleared `visible` all end in `close`.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import {
  Animated,
  Easing,
  ScrollView,
  View,
  type DimensionValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { useEffectOnlyOnUpdates } from '../hooks/useEffectOnlyOnUpdates'
import type { LabelProps } from '../Label'
import { Overlay } from '../Overlay'
import { Surface } from '../Surface'
import { TransformView, type TransformOrigin } from '../TransformView'
import { NATIVE_DRIVER } from '../utils/platform'
import { generateLayoutMeasuresObject, type LayoutMeasures } from '../utils/style'
import { MenuItem, type DropdownItem, type PressedItem } from './MenuItem'
import { calculateOrigin, getMenuOffset } from './placement'

export type { DropdownItem } from './MenuItem'

/**
 * In milliseconds. The overlay's times follow from it: it lasts 125, and waits 292 while `visible`
 * is set.
 */
export const DURATION = 500
export const EASING = Easing.bezier(0.4, 0, 0.2, 1)
const RETRY_DELAY = 200

export type DropdownProps<Item extends DropdownItem> = {
  /** Drawn in place; the menu opens beside it. */
  anchor: ReactNode
  items: readonly Item[]
  /** The corner or edge of itself that the menu grows out of, where there is room. */
  origin: TransformOrigin
  /** The part of the window that the menu stays within. */
  boundary: { height: number; width: number }
  visible?: boolean
  onItemPress: (item: PressedItem<Item>) => void
  /** Asks the owner to close the menu. */
  onDismiss?: () => void
  dismissOnSelect?: boolean
  additionalHeight?: number
  elevation?: number
  maxHeight?: DimensionValue
  menuStyle?: StyleProp<ViewStyle>
  itemLabelProps?: LabelProps
}

/**
 * Stands in until the first measurement; its width of 0 lets the items fill the menu.
 */
const NOWHERE = generateLayoutMeasuresObject(0, 0, 0, 0)

/**
 * A missing view rejects, which `show` answers with another try after `RETRY_DELAY`.
 */
const measure = (view: View | null): Promise<LayoutMeasures> =>
  new Promise((resolve, reject) => {
    if (!view) return reject(new Error("Ref wasn't instantiated"))
    view.measureInWindow((...frame) => resolve(generateLayoutMeasuresObject(...frame)))
  })

/** An element that opens a menu beside itself. */
export function Dropdown<Item extends DropdownItem>({
  anchor,
  items,
  origin,
  boundary,
  visible = false,
  onItemPress,
  onDismiss,
  dismissOnSelect = false,
  additionalHeight = 0,
  elevation = 8,
  maxHeight,
  menuStyle,
  itemLabelProps,
}: DropdownProps<Item>) {
  const anchorRef = useRef<View>(null)
  const menuRef = useRef<View>(null)
  // Stays true after the first successful measurement, also across closings.
  const positioned = useRef(false)
  // Allows one `onDismiss` for each opening; the effect resets it when `visible` turns true. When
  // the owner clears `visible` by itself, `onDismiss` is still called once, so it must bear a menu
  // that is already dismissed.
  const asked = useRef(false)
  const [scale] = useState(() => new Animated.Value(0))
  const [place, setPlace] = useState({ anchor: NOWHERE, menu: NOWHERE, origin, outbound: true })
  // The surface gets its elevation only while this is true. `close` clears it before the menu
  // shrinks.
  const [raised, setRaised] = useState(false)

  // Growing starts at once; shrinking waits a sixteenth of the duration, about 31 ms.
  const animate = (toValue: 0 | 1) =>
    Animated.timing(scale, {
      toValue,
      delay: toValue ? 0 : DURATION / 16,
      duration: DURATION,
      easing: EASING,
      useNativeDriver: NATIVE_DRIVER,
    }).start()

  // As an effect event it reads the latest `origin`, `boundary` and `place`, while the effect that
  // calls it depends on `visible` alone and does not measure anew when those change.
  const settle = useEffectEvent((layouts: { anchor: LayoutMeasures; menu: LayoutMeasures }) => {
    const choice = calculateOrigin(layouts, origin, place.origin, {
      height: boundary.height,
      additionalHeight,
    })
    setPlace({ ...layouts, ...choice })
  })
  const open = useEffectEvent(() => animate(1))

  const close = () => {
    // The owner answers by clearing `visible`, which must not ask it a second time.
    if (!onDismiss || asked.current) return
    asked.current = true
    onDismiss()
    setRaised(false)
    animate(0)
  }

  useEffect(() => {
    if (!visible) return undefined
    let timer: ReturnType<typeof setTimeout>
    // Cleared on cleanup, so a measurement that comes back after closing neither places the menu
    // nor plans another try.
    let current = true
    asked.current = false

    const show = async () => {
      const wasPositioned = positioned.current
      try {
        const [anchorFrame, menuFrame] = await Promise.all([
          measure(anchorRef.current),
          measure(menuRef.current),
        ])
        if (!current) return
        settle({ anchor: anchorFrame, menu: menuFrame })
        positioned.current = true
        if (wasPositioned) return open()
      } catch {
        // The menu is not laid out yet.
      }
      // The first measurement puts the menu in its place, where it is measured once more.
      if (current) timer = setTimeout(show, RETRY_DELAY)
    }
    timer = setTimeout(show, 0)
    return () => {
      current = false
      clearTimeout(timer)
    }
  }, [visible])
  useEffectOnlyOnUpdates(() => {
    if (!visible) close()
  }, [visible])

  // Half of what the boundary leaves beyond one and a half anchors: with a height of 800 and an
  // anchor of 40 it is (800 - 60) / 2 = 370. A result of 0 becomes undefined, which means no
  // limit.
  const ownMaxHeight = (boundary.height - 1.5 * place.anchor.height) / 2 || undefined
  // Shared by both nested views, so that the horizontal and the vertical scale run on one value
  // and from one origin.
  const transform = {
    animation: scale,
    endValue: 1,
    origin: place.origin,
    pointerEvents: 'box-none',
    startValue: 0,
  } as const

  return (
    <>
      <View ref={anchorRef} collapsable={false}>
        {anchor}
      </View>
      <Overlay
        delay={visible ? Math.round((DURATION / 3) * 1.75) : 0}
        dismissable
        duration={Math.round(DURATION / 4)}
        global
        overlayColor="transparent"
        visible={visible}
        onDismiss={close}
        onTransitionEnd={setRaised}
      >
        <View
          ref={menuRef}
          collapsable={false}
          pointerEvents="box-none"
          style={[
            { position: 'absolute', maxHeight: maxHeight ?? ownMaxHeight },
            getMenuOffset(place, place),
          ]}
        >
          <TransformView {...transform} style={{ flexShrink: 1 }} transform="scaleX">
            <TransformView {...transform} style={{ flexShrink: 1 }} transform="scaleY">
              <Surface
                elevation={raised ? elevation : 0}
                style={[{ flexShrink: 1, borderRadius: 4 }, menuStyle]}
              >
                <ScrollView accessibilityRole="menu" keyboardShouldPersistTaps="handled">
                  {items.map((item) => (
                    <MenuItem
                      key={item.id}
                      item={item}
                      itemWidth={place.anchor.width}
                      labelProps={itemLabelProps}
                      onPress={(pressed) => {
                        // The owner hears of the choice before it is asked to close.
                        onItemPress(pressed)
                        if (dismissOnSelect) close()
                      }}
                    />
                  ))}
                </ScrollView>
              </Surface>
            </TransformView>
          </TransformView>
        </View>
      </Overlay>
    </>
  )
}
