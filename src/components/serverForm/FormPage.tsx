/*
 * Lays out one page of a form: the title, the place among the steps, the fields, and a bar with
 * the ways back and on. The caller owns the step and passes it in; a change of it sends the page
 * back to the top. Through its ref the page also offers `show`, which scrolls to a view inside the
 * content. Configuration decides on the heading, the card around the fields and the look of the
 * step display.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { FormType } from '@app/services/formTypes'
import { QVButton, QVLabel, Surface } from '@kit'
import { QVProgressBar } from '@kit/QVProgressBar'
import { BAR_HEIGHT } from '@kit/QVTopbar'
import { QVStepper } from '@kit/QVTopbar/Stepper'
import { RETURN } from '@kit/QVWorkflowContainer/V1/BottomActions'
import { KeyboardAvoider } from '@platform/keyboard'

const { customerSupport, form: look } = UtilityConfiguration
const { stagesStepper: hasStages } = customerSupport.procedure

/** What asks for the fields: in steps always, on a single page where it stands on a card. */
function getHeading(hasSteps: boolean, kind?: FormType, name?: string): string | undefined {
  // The name serves as heading when the settings for this kind enable it; an empty or absent name
  // gives the general title.
  if (hasSteps)
    return (kind && customerSupport[kind].newForm.formTitle.enabled && name) || t('Forms:formTitle')
  // Without a heading there is no card either, because the page below draws the card on the
  // strength of the heading.
  if (!look.userFormCardContainer || (kind === 'inquiry' && !look.inquiryTitle.enabled)) return undefined
  return t(kind === 'claim' ? 'Forms:claimsTitle' : 'Forms:formTitle')
}

/**
 * Steps count from 0 inside and from 1 on screen: step 0 of 3 reads "Paso 1 de 3", or marks stage
 * 1 in the stepper.
 */
const Steps = ({ step, steps }: { step: number; steps: number }) =>
  hasStages ? (
    <QVStepper
      currentStage={step + 1}
      stages={Array.from({ length: steps }, (_, index) => ({ id: index + 1 }))}
    />
  ) : (
    <QVLabel colorTheme="gray" variant="small">
      {`Paso ${step + 1} de ${steps}`}
    </QVLabel>
  )

/** Leads the eye to a place of the page. */
export type PageHandle = { show: (place: View) => void }

type Props = {
  /** Where the header doesn't say what this is. */
  title?: string
  /** Nothing is asked for: it shows what was filed. */
  isRead?: boolean
  kind?: FormType
  name?: string
  /** The current one, from 0. */
  step: number
  steps: number
  /**
   * Blocks the way back alone; the button in `next` has to bring its own disabled state.
   */
  disabled?: boolean
  /** The button that leads on, if anything does. */
  next?: ReactNode
  /**
   * Offered from step 1 onwards, so a caller can subtract 1 without falling below 0.
   */
  onBack: () => void
  ref?: Ref<PageHandle>
  children: ReactNode
}

/** A page of a form: where it stands in the whole, its fields, and the way on and back. */
export function FormPage({
  children,
  disabled,
  isRead = false,
  kind,
  name,
  next,
  onBack,
  ref,
  step,
  steps,
  title,
}: Props) {
  const { bottom } = useSafeAreaInsets()
  const scroll = useRef<ScrollView>(null)
  const content = useRef<View>(null)
  // The ScrollView stays mounted between steps and would keep its offset, opening the next step
  // halfway down.
  useEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [step])
  // Made anew on each render, but the refs are read when `show` is called, so it works on the
  // views mounted at that moment.
  useImperativeHandle(ref, () => ({
    // Measures against the content and not the screen, so the result is a scroll offset whatever
    // the current position. A field 300 below the top of the content scrolls to 284, which leaves
    // MARGIN above it.
    show: (place) => {
      if (content.current)
        place.measureLayout(content.current, (_left, top) => scroll.current?.scrollTo({ y: top - MARGIN }))
    },
  }))

  // A single page has no stepper and no progress bar. With several, the bar shows the current step
  // as reached: step 0 of 4 fills a quarter.
  const hasSteps = steps > 1
  // A heading equal to the title isn't written twice, yet it still puts a single page on its card.
  const heading = isRead ? undefined : getHeading(hasSteps, kind, name)
  const fields = (
    <>
      {heading && heading !== title ? (
        <QVLabel variant="large" weight="medium">
          {heading}
        </QVLabel>
      ) : null}
      {children}
    </>
  )

  return (
    <KeyboardAvoider style={styles.wide}>
      {hasSteps && !isRead && !hasStages ? <QVProgressBar styles={BAR} value={(step + 1) / steps} /> : null}
      <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" style={styles.wide}>
        <View ref={content} style={styles.content}>
          {title ? (
            <QVLabel variant="title3" weight="medium">
              {title}
            </QVLabel>
          ) : null}
          {hasSteps ? <Steps step={step} steps={steps} /> : null}
          {heading && !hasSteps ? <Surface style={styles.card}>{fields}</Surface> : fields}
        </View>
      </ScrollView>
      {next || step > 0 ? (
        <Surface position="top" style={[styles.bar, { paddingBottom: 16 + bottom }]}>
          {step > 0 ? (
            <View style={styles.wide}>
              <QVButton disabled={disabled} size="large" variant="text" onPress={onBack}>
                {RETURN}
              </QVButton>
            </View>
          ) : null}
          {next ? <View style={styles.next}>{next}</View> : null}
        </Surface>
      ) : null}
    </KeyboardAvoider>
  )
}

const MARGIN = 16
const BAR = { barContainer: { height: BAR_HEIGHT } }

const styles = StyleSheet.create({
  wide: { flex: 1 },
  content: { gap: 20, padding: 16, paddingTop: 24, paddingBottom: 40 },
  card: { gap: 20, padding: 16, borderRadius: 8 },
  next: { flex: 2 },
  bar: { flexDirection: 'row', gap: 12, padding: 16 },
})
