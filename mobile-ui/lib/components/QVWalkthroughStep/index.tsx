/*
 * Shows the text box of a guided tour: title, description, page count and the buttons to move on
 * or leave. The component keeps no state; it finds the current step in `stepsConfig` by identifier
 * and takes everything else from its place in that list. Moving and finishing are left to the
 * callbacks, so the box changes once the parent passes another `step`.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVButton } from '../QVButton'
import { QVLabel } from '../QVLabel'

/**
 * Test ids for the single parts, each of them optional.
 */
type TestIds = Partial<
  Record<'title' | 'closeButton' | 'description' | 'previousButton' | 'nextButton', string>
>

/**
 * Identifiers should be unique within `stepsConfig`, since the first match decides the page number
 * and the first and last step are recognised by identifier as well.
 */
export type QVWalkthroughStepProps = {
  /** The tour's current step. */
  step?: { identifier?: string }
  /** All steps of the tour in order; their texts are Markdown. */
  stepsConfig?: readonly { identifier: string; title?: string; description?: string }[]
  /**
   * All four labels are required, as the place in the tour decides which of them is shown.
   */
  buttonTexts: Record<'previous' | 'next' | 'finish' | 'start', string>
  previous: () => void
  next: () => void
  handleFinishWalkthrough: () => void
  /**
   * Background of the box; when it is missing, the box sets no background colour itself.
   */
  colors: { dark04?: string }
  containerStyle?: StyleProp<ViewStyle>
  walkthroughStepTestIds?: TestIds
}

/** What a guided tour says beside the part that it shows. */
export function QVWalkthroughStep({
  step,
  stepsConfig = [],
  buttonTexts,
  previous,
  next,
  handleFinishWalkthrough,
  colors,
  containerStyle,
  walkthroughStepTestIds: testIds = {},
}: QVWalkthroughStepProps) {
  // A missing `step`, an unknown identifier and an empty list all end in -1, as no entry matches.
  const index = stepsConfig.findIndex(({ identifier }) => identifier === step?.identifier)
  // Without texts for the step the close button stays, or the tour's backdrop would lock the screen.
  const entry = index === -1 ? undefined : stepsConfig[index]
  // With an empty list both sides are `undefined` and this is true, as is `isLast`. That has no
  // effect, because the footer that reads them is drawn only when there is an entry.
  const isFirst = entry?.identifier === stepsConfig[0]?.identifier
  const isLast = entry?.identifier === stepsConfig.at(-1)?.identifier
  // Label for every step but the last. In a tour of three the button reads `start`, `next`,
  // `finish`; in a tour of one the step is first and last at once, and the check of `isLast` at
  // the button wins, giving `finish`.
  const mainLabel = isFirst ? buttonTexts.start : buttonTexts.next

  // `containerStyle` comes last and can place the box, which is absolute but has no offsets of its
  // own. The press handlers are wrapped in arrow functions so that the callbacks receive no press
  // event as an argument.
  return (
    <View
      accessibilityViewIsModal
      style={[styles.container, { backgroundColor: colors.dark04 }, containerStyle]}
    >
      <View style={styles.titleContainer}>
        <View style={styles.grow}>
          <QVLabel withMarkdown colorTheme="light" weight="medium" dataTestId={testIds.title}>
            {entry?.title}
          </QVLabel>
        </View>
        <View style={styles.buttons}>
          <QVButton
            variant="text"
            size="small"
            colorTheme="negative"
            Icon="IconX"
            dataTestId={testIds.closeButton}
            onPress={() => handleFinishWalkthrough()}
          />
        </View>
      </View>
      {entry ? (
        <>
          <View style={styles.content}>
            <QVLabel withMarkdown colorTheme="light" variant="small" dataTestId={testIds.description}>
              {entry.description}
            </QVLabel>
          </View>
          <View style={styles.footer}>
            <View style={styles.page}>
              <QVLabel withMarkdown colorTheme="light" variant="small">
                {`${index + 1} de ${stepsConfig.length}`}
              </QVLabel>
            </View>
            <View style={styles.buttons}>
              {isFirst ? null : (
                <QVButton
                  variant="text"
                  size="small"
                  colorTheme="negative"
                  dataTestId={testIds.previousButton}
                  onPress={() => previous()}
                >
                  {buttonTexts.previous}
                </QVButton>
              )}
              <QVButton
                variant="filled"
                size="small"
                colorTheme="negative"
                dataTestId={testIds.nextButton}
                onPress={() => (isLast ? handleFinishWalkthrough() : next())}
              >
                {isLast ? buttonTexts.finish : mainLabel}
              </QVButton>
            </View>
          </View>
        </>
      ) : null}
    </View>
  )
}

/**
 * The width is fixed at 296. `grow` lets the title fill the row and wrap there, keeping the close
 * button at the right edge.
 */
const styles = StyleSheet.create({
  container: { position: 'absolute', width: 296, padding: 16, borderRadius: 4 },
  titleContainer: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  grow: { flex: 1, marginRight: 8 },
  buttons: { flexDirection: 'row', gap: 8 },
  content: { marginBottom: 8 },
  footer: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end', marginTop: 8 },
  page: { alignItems: 'center', justifyContent: 'center' },
})
