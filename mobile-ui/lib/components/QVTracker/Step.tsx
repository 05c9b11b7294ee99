/*
 * Renders one step of the tracker: its oval, title and optional banner, plus the two masks that
 * animate its completion. Each step measures itself and writes its position into a list shared
 * with its siblings, from which it reads the distance to the next one. The completed look applies
 * at once, while the active look waits until the bar from the step before has had time to arrive.
 */
import { useEffect, useState, type Dispatch, type SetStateAction } from 'react'
import { StyleSheet, View } from 'react-native'

import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { QVIcon } from '../QVIcon'
import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { BarMask } from './BarMask'
import { StepMask } from './StepMask'
import { createStepStyles, OVAL_SIZE } from './stepStyles'
import { ACTIVE_STEP_DELAY, COMPLETED_STEP_OPACITY_DURATION } from './timing'
import { ERROR, type StepOverrides, type StepPropTypes } from './types'

/**
 * Also the bar's length while the next step is unmeasured, and for the last step, which has no
 * next one.
 */
const SHORTEST_BAR = 24

type Positions = readonly (number | undefined)[]

type Props = {
  first: boolean
  index: number
  isCompleted: (id: number) => boolean
  isActive: (id: number) => boolean
  stepsPositions: Positions
  setStepsPositions: Dispatch<SetStateAction<Positions>>
  step: StepPropTypes
  style?: StepOverrides
  variant: string
}

/** The current step gets its look once the colour has travelled to it; the first one has none to wait for. */
function useShownActive(active: boolean, isFirst: boolean): boolean {
  const [shownActive, setShownActive] = useState(false)
  // Resetting during render drops the old state before anything is painted, and a step that
  // becomes active again has to wait anew.
  if (!active && shownActive) setShownActive(false)

  useEffect(() => {
    if (!active) return undefined
    const timer = setTimeout(() => setShownActive(true), isFirst ? 0 : ACTIVE_STEP_DELAY)
    // A step that stops being active before the delay is over never gets the active look.
    return () => clearTimeout(timer)
  }, [active, isFirst])

  return active && shownActive
}

/**
 * Completion comes first, so the error colour appears only on the active step, and only once its
 * look is shown.
 */
function getTitleColor(completed: boolean, shownActive: boolean, variant: string) {
  if (completed) return 'gray'
  if (!shownActive) return 'dark'
  return variant === ERROR ? 'error' : 'accent'
}

export function Step({
  first,
  index,
  isCompleted,
  isActive,
  stepsPositions,
  setStepsPositions,
  step,
  style,
  variant,
}: Props) {
  const styles = createStepStyles(useTheme(), variant, style)
  const completed = isCompleted(step.id)
  const active = isActive(step.id)
  const shownActive = useShownActive(active, index === 0)

  const [rowTop, setRowTop] = useState(0)
  const [ovalTop, setOvalTop] = useState(0)
  // The row is measured within its parent and the oval within the row; their sum makes positions
  // comparable between steps.
  const position = rowTop + ovalTop
  // Returning the same list when nothing changed avoids a needless render. Writing past the end
  // leaves holes that read as undefined, which is why `Positions` allows it.
  useEffect(() => {
    // Steps are measured in one go, so each lays its place into the list as it is by then.
    setStepsPositions((positions) =>
      positions[index] === position ? positions : Object.assign([...positions], { [index]: position }),
    )
  }, [index, position, setStepsPositions])

  const opacity = useSharedValue(1)
  useEffect(() => {
    // Completed ovals fade to half opacity; going back restores full opacity without animation.
    opacity.set(completed ? withTiming(0.5, { duration: COMPLETED_STEP_OPACITY_DURATION }) : 1)
  }, [completed, opacity])
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))

  // Distance from this oval's lower edge to the next oval's top: with positions 0 and 60 it is 60
  // less the oval's size. A missing next position counts as 0 and gives a negative result, which
  // the shortest bar replaces.
  const toNext = (stepsPositions[index + 1] ?? 0) - (stepsPositions[index] ?? 0) - OVAL_SIZE

  // `aria-selected` follows `active` directly, so screen readers don't wait for the animation. The
  // bar's `top` is relative to the row, hence `ovalTop` and not `position`.
  return (
    <View
      accessible
      aria-selected={active}
      style={[
        styles.outerContainer,
        completed && styles.completedOuterContainer,
        shownActive && styles.activeOuterContainer,
        !first && own.stepMargin,
      ]}
      onLayout={({ nativeEvent }) => setRowTop(nativeEvent.layout.y)}
    >
      <StepMask stepCompleted={completed} stepActive={active} variant={variant} />
      <BarMask
        stepCompleted={completed}
        height={Math.max(SHORTEST_BAR, toNext)}
        top={ovalTop + OVAL_SIZE}
        variant={variant}
      />
      <Animated.View
        style={[
          styles.container,
          completed && styles.completedContainer,
          shownActive && styles.activeContainer,
          fade,
        ]}
        onLayout={({ nativeEvent }) => setOvalTop(nativeEvent.layout.y)}
      >
        <View
          style={[
            styles.innerContainer,
            completed && styles.completedInnerContainer,
            shownActive && styles.activeInnerContainer,
          ]}
        >
          {shownActive && variant === ERROR ? (
            <QVIcon name="IconX" colorTheme="negative" size={16} style={styles.icon} />
          ) : null}
        </View>
      </Animated.View>
      <View style={styles.textContainer}>
        <QVLabel variant="small" weight="medium" colorTheme={getTitleColor(completed, shownActive, variant)}>
          {step.title}
        </QVLabel>
        {step.banner?.text ? (
          <View style={styles.stepBanner}>
            <QVLabel weight="medium" variant="small" colorTheme={step.banner.colorTheme ?? 'warning'}>
              {step.banner.text}
            </QVLabel>
          </View>
        ) : null}
      </View>
    </View>
  )
}

/**
 * Kept off the first step so that the list starts flush; the gap is part of the next row's
 * measured `y` and so of the bar's length.
 */
const own = StyleSheet.create({ stepMargin: { marginTop: 24 } })
