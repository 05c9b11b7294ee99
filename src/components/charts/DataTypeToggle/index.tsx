/*
 * Offers options as a row of tab buttons, optionally scrolling and paired with a menu of the same
 * options. The choice itself belongs to the parent: a button and the menu both report through
 * `onPress`, and `selected` comes back as a prop. Each button records its place on layout, and the
 * row uses these places to bring the chosen one into view. While the menu is open the buttons are
 * blank and disabled.
 */
import { type ComponentType, useCallback, useEffect, useId, useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel } from '@kit'
import { moderateHorizontalScale } from '@kit/utils/scale'

import { RoundSelector, type RoundSelectorOption } from '../RoundSelector'

/** The side margin of the histories, against which the menu opens. */
export const historicContainerHorizontalPadding = 15

export type ToggleOption = RoundSelectorOption & {
  /**
   * Has to be unique: it identifies the selected option and is the key under which a button's
   * place is kept.
   */
  id: string
  label: string
  /** Drawn in the button. */
  icon?: ComponentType
}

const FADE = 24
/** Of a button in a row that scrolls. */
const WIDE = 88

/** Over the end of a row that goes on. */
function Fade() {
  // Gradients are referred to by id, so each instance needs one of its own to avoid picking up
  // another's.
  const id = `fade${useId()}`
  return (
    <Svg height="100%" pointerEvents="none" style={styles.fade} width={FADE}>
      <Defs>
        <LinearGradient id={id} x1="0" x2="1">
          <Stop offset="0" stopColor={AppColors.light01} stopOpacity={0} />
          <Stop offset="1" stopColor={AppColors.light01} stopOpacity={1} />
        </LinearGradient>
      </Defs>
      <Rect fill={`url(#${id})`} height="100%" width={FADE} />
    </Svg>
  )
}

/**
 * Generic, so that the parent gets its own option type back in `onPress`.
 */
type Props<Option extends ToggleOption> = {
  options: Option[]
  /**
   * Only the id is compared, so it needn't be the same object as the one in the options.
   */
  selected?: Pick<Option, 'id'>
  onPress: (option: Option) => void
  /** For more options than fit: the buttons scroll, and a menu lists them all. */
  withSelector?: boolean
}

/** Chooses what a consumption chart shows. */
export function DataTypeToggle<Option extends ToggleOption>({
  options,
  selected,
  onPress,
  withSelector = false,
}: Props<Option>) {
  const [isMenuOpen, setIsMenuOpen] = useState(false)
  // Stays null without the selector, as no scroll view is rendered then, and scrolling does
  // nothing.
  const row = useRef<ScrollView>(null)
  // The left edge of each button within the row, by option id. It is a ref because a new
  // measurement needn't render anything.
  const places = useRef<Record<string, number>>({})

  // The menu may choose what has scrolled out of sight.
  const chosen = selected?.id ?? ''
  // Stops one button's minimum width short of the chosen one, so that its neighbour on the left
  // stays in view: a button at 188 puts the row at 100. Its identity changes with the chosen id,
  // which is what makes the effect below run again.
  const show = useCallback(
    () => row.current?.scrollTo({ x: (places.current[chosen] ?? 0) - WIDE, animated: false }),
    [chosen],
  )
  useEffect(show, [show])

  const buttons = options.map((option) => {
    const { id, label, icon: Drawing, disabled = false } = option
    // With the menu open no button is marked, which also removes the highlight behind the blank
    // labels.
    const isSelected = id === selected?.id && !isMenuOpen
    return (
      <Pressable
        key={id}
        accessibilityLabel={label}
        accessibilityRole="tab"
        aria-selected={isSelected}
        disabled={disabled || isMenuOpen}
        style={[styles.button, withSelector && styles.wide, isSelected && styles.selected]}
        onLayout={({ nativeEvent }) => {
          // The effect can run before the buttons have been measured, so the chosen one scrolls
          // again once its place is known. The place has to be stored first, as `show` reads it.
          places.current[id] = nativeEvent.layout.x
          if (id === chosen) show()
        }}
        onPress={() => onPress(option)}
      >
        {Drawing ? <Drawing /> : null}
        <QVLabel
          colorTheme={isSelected && !disabled ? 'accent' : 'gray'}
          numberOfLines={1}
          variant="small"
          weight={isSelected ? 'semibold' : 'regular'}
        >
          {isMenuOpen ? '' : label}
        </QVLabel>
      </Pressable>
    )
  })

  // Here the buttons share the available width, with no scrolling, fade or menu.
  if (!withSelector)
    return (
      <View accessibilityRole="tablist" style={styles.bar}>
        {buttons}
      </View>
    )
  // The row scrolls beneath the fade, which lets touches through. The menu's open state is
  // mirrored here because the buttons depend on it.
  return (
    <View style={styles.row}>
      <View style={styles.scroll}>
        <ScrollView
          horizontal
          ref={row}
          contentContainerStyle={styles.filling}
          showsHorizontalScrollIndicator={false}
        >
          <View accessibilityRole="tablist" style={[styles.bar, styles.filling]}>
            {buttons}
          </View>
        </ScrollView>
        <Fade />
      </View>
      <View style={styles.separator} />
      <RoundSelector
        borderless
        hideLabel
        accessibilityLabel="Elegir qué mostrar"
        options={options}
        propStyles={{ menu: { right: moderateHorizontalScale(historicContainerHorizontalPadding + 8) } }}
        value={selected?.id}
        withKeySelector={false}
        onChange={(option) => onPress(option as Option)}
        onClose={() => setIsMenuOpen(false)}
        onOpen={() => setIsMenuOpen(true)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  scroll: { flexShrink: 1, width: 320 },
  bar: {
    flexDirection: 'row',
    padding: 4,
    gap: 4,
    borderRadius: 12,
    backgroundColor: AppColors.light01,
  },
  filling: { flexGrow: 1 },
  fade: { position: 'absolute', top: 0, bottom: 0, right: 0 },
  // As wide as its label asks, so that none is cut on a small phone.
  button: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: AppColors.actionNegative05,
  },
  wide: { minWidth: WIDE },
  selected: { backgroundColor: AppColors.actionAccent01 },
  separator: { width: 1, height: 24, backgroundColor: AppColors.gray02 },
})
