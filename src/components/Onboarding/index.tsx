/*
 * Leads through the introduction one step at a time. The index is the single source for the
 * picture, the texts and the progress; the button and a fling to the left raise it through
 * handleNext, a fling to the right and the back button lower it through handleBack. Going on from
 * the last step calls onFinish, and the parent then decides through visible whether this stays on
 * screen.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { Directions, Gesture, GestureDetector } from 'react-native-gesture-handler'
import { SafeAreaView } from 'react-native-safe-area-context'
import { QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { onBackPress } from '@platform/backButton'

import { ProgressBar } from './ProgressBar'

export type OnboardingStep = {
  /**
   * The highlighted part stands on a line of its own, in the accent colour.
   */
  title: { base: string; highlighted?: string }
  description: string
  /** The number of a picture. */
  image?: number | string
}

const IMAGES = [
  require('@app/assets/Onboarding/image01.png'),
  require('@app/assets/Onboarding/image02.png'),
  require('@app/assets/Onboarding/image03.png'),
]

/**
 * Counts from 1, and takes the number as text too: '2' gives the second picture. A number outside
 * 1 to 3, or text that is no number, falls back to the first.
 */
export const getImage = (image: number | string) => IMAGES[Number(image) - 1] ?? IMAGES[0]

type Props = { onboardingSteps: readonly OnboardingStep[]; onFinish: () => void; visible: boolean }

/**
 * Introduces the app, once, to a customer who has just signed in. It stands where the screens will be, not in a
 * dialog of its own, so that messages still show over it.
 */
export function QVOnboarding({ onboardingSteps, onFinish, visible }: Props) {
  const [index, setIndex] = useState(0)
  const [wasFinished, setWasFinished] = useState(!visible)
  const lastIndex = onboardingSteps.length - 1
  // Read before the check of visible, so the list must have a step even while nothing is shown.
  // Progress divides by lastIndex and therefore needs two; four steps give 0, 33.3, 66.7 and 100.
  const { title, description, image } = onboardingSteps[index]

  const handleNext = () => {
    // Keeps a further press or fling on the last step from calling onFinish again.
    if (wasFinished) return
    if (index < lastIndex) {
      setIndex(index + 1)
      return
    }
    setWasFinished(true)
    onFinish()
  }
  const handleBack = () => setIndex(Math.max(0, index - 1))

  // Sees the index of the latest render, so the effect need not subscribe anew at each step.
  const pressBack = useEffectEvent(handleBack)
  useEffect(() => {
    if (!visible) return
    // What onBackPress returns becomes the effect's cleanup, run when visible changes or the
    // component goes away.
    return onBackPress(() => {
      pressBack()
      return true
    })
  }, [visible])

  // The first fling recognised cancels the other. Both handlers set React state, so runOnJS keeps
  // them on the JavaScript thread.
  const flings = Gesture.Race(
    Gesture.Fling().direction(Directions.LEFT).runOnJS(true).onEnd(handleNext),
    Gesture.Fling().direction(Directions.RIGHT).runOnJS(true).onEnd(handleBack),
  )

  // Has to come after the hooks, which must run in the same order on each render.
  if (!visible) return null
  return (
    <GestureDetector gesture={flings}>
      <SafeAreaView style={[styles.fill, { backgroundColor: AppColors.light01 }]}>
        <View style={styles.picture}>
          {image ? <Image resizeMode="cover" source={getImage(image)} style={styles.image} /> : null}
        </View>
        <View style={styles.texts}>
          <View>
            <QVLabel variant="title3" weight="medium" style={styles.text}>
              {title.base}
            </QVLabel>
            <QVLabel variant="title3" weight="medium" colorTheme="accent" style={styles.text}>
              {title.highlighted || ' '}
            </QVLabel>
          </View>
          <QVLabel colorTheme="gray" style={[styles.text, styles.description]}>
            {description}
          </QVLabel>
        </View>
        <ProgressBar
          handleNext={handleNext}
          isLastStep={index === lastIndex}
          onboardingWasFinished={wasFinished}
          progress={(index / lastIndex) * 100}
        />
      </SafeAreaView>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  picture: { flex: 1 },
  image: { width: '100%', height: '100%' },
  texts: { alignItems: 'center', gap: 12, paddingTop: 24, paddingBottom: 56 },
  text: { textAlign: 'center' },
  description: { width: '70%' },
})
