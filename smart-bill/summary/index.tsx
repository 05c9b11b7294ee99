/*
 * Puts the bill on screen as a strip of tabs with one scrolling content area, and optionally a
 * floating button that opens a drawer with questions. The chosen tab is kept by its value, not its
 * index, and from it come the selected position, the headers and the content. A choice changes the
 * screen at once, while its report takes a separate path. The bill, texts, assets, formatters and
 * handlers reach the cards through the provider, whereas layouts, stages and flags are passed to
 * the tabs as props.
 */
import { type ComponentType, createRef, type ReactNode, type RefObject, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { QVButton, QVLoading, QVTabs } from '@kit'

import { AIDrawer, type QuestionsState } from './AIDrawer'
import { BillingTab } from './billing'
import type { Stage } from './billing/rate'
import { Consumptions } from './consumptions'
import type { ProgressBarConcept } from './consumptions/limits'
import { type SummaryContextValue, SummaryProvider } from './context'
import { Glossary, type GlossaryState } from './Glossary'
import { AlternativeHeader, Attachment, BillHeader } from './Header'
import { type LayoutEntry, SMARTBILL_TABS, type SmartBillTabOption } from './layout'
import { useDebounced } from './useDebounced'

/** The place of the question button in the guided tour; the tabs have their own names there. */
export const AI_BUTTON = 'aiButton'

export const getTabOptions = (options: readonly SmartBillTabOption[] = []) =>
  options.filter(({ enabled }) => enabled)

/**
 * Without a default findIndex gives -1, which Math.max turns into the first option. The index
 * counts within the list passed in, here the enabled options, so a default tab that is disabled
 * also falls back to the first enabled one.
 */
const getDefaultIndex = (options: readonly SmartBillTabOption[]): number =>
  Math.max(
    options.findIndex(({ defaultSelected }) => defaultSelected),
    0,
  )

export type TourStopProps = {
  name: string
  children?: ReactNode
  /** What the stop is about, where something else draws it. */
  target?: RefObject<View | null>
}

/**
 * The fields of the context arrive flat beside the component's own props. The component takes its
 * own out by name and hands the rest to the provider, so a prop added here must also be named
 * there, or it ends up in the context.
 */
type Props = SummaryContextValue & {
  loading: boolean
  tabOptions: readonly SmartBillTabOption[]
  consumptionLayout: readonly LayoutEntry[]
  billingLayout: readonly LayoutEntry[]
  progressBarConcept: readonly ProgressBarConcept[]
  periodSpan: string
  stages: readonly Stage[]
  ratesTableLink?: string
  hasAutomaticDebit: boolean
  /** The bill's document is on its way. */
  isDownloading: boolean
  glossary: GlossaryState
  /** Absent where the tenant offers no questions. */
  questions?: QuestionsState
  /** In place of the button that opens the questions. */
  FabComponent?: ComponentType<{ onPress: () => void }>
  /** Marks a place that the guided tour stops at. */
  TourStop?: ComponentType<TourStopProps>
  trackTabChange: (tab: string) => void
}

/**
 * Stands in when there is no tour: the question button, passed as a child, is still drawn, while
 * the stops of the tabs have just a target and draw nothing.
 */
const NoTour = ({ children }: TourStopProps) => children

/** The bill in tabs: what was consumed, what is charged, and what it all means. */
export function SmartBillSummary({
  loading,
  tabOptions,
  consumptionLayout,
  billingLayout,
  progressBarConcept,
  periodSpan,
  stages,
  ratesTableLink,
  hasAutomaticDebit,
  isDownloading,
  glossary,
  questions,
  FabComponent,
  TourStop = NoTour,
  trackTabChange,
  ...context
}: Props) {
  const options = getTabOptions(tabOptions)
  const defaultIndex = getDefaultIndex(options)
  const [chosen, setChosen] = useState(options[defaultIndex]?.value)
  // Starts as the tab that is open at first, so that one isn't reported as a change.
  const [tracked, setTracked] = useState(chosen)
  const [areQuestionsOpen, setAreQuestionsOpen] = useState(false)
  // The state's initializer runs once, so the refs stay the same between renders; made anew each
  // time, they would be empty until attached again. They are keyed by tab value and don't depend
  // on the order of the options.
  const [places] = useState(() => ({
    [SMARTBILL_TABS.CONSUMPTIONS]: createRef<View>(),
    [SMARTBILL_TABS.BILLING]: createRef<View>(),
    [SMARTBILL_TABS.GLOSSARY]: createRef<View>(),
  }))

  // A glossary that could not be loaded has nothing to show; choosing its tab again asks for it again.
  const [wasLoadingGlossary, setWasLoadingGlossary] = useState(glossary.loading)
  // State is set during rendering, which React allows when a condition ends it: storing the new
  // flag makes this check false on the next pass, and without that it would loop. The failed
  // glossary is thus left before its content is shown.
  if (glossary.loading !== wasLoadingGlossary) {
    setWasLoadingGlossary(glossary.loading)
    // Only the end of a load that failed counts, and only while the glossary is still open;
    // someone who has moved to another tab stays there.
    if (!glossary.loading && glossary.error && chosen === SMARTBILL_TABS.GLOSSARY) {
      setChosen(options[defaultIndex]?.value)
    }
  }

  const track = useDebounced((tab: typeof chosen) => {
    // Coming back to the tab reported last sends nothing. From consumptions to billing,
    // "billingTab" is sent and remembered, and choosing billing again stops here.
    if (!tab || tab === tracked) return
    trackTabChange(tab)
    setTracked(tab)
  })
  const choose = ({ value }: SmartBillTabOption) => {
    setChosen(value)
    track(value)
  }
  // Each opening is counted, but the list is asked for only while it is empty. A load that brought
  // nothing is therefore tried again at the next opening.
  const openQuestions = () => {
    questions?.trackOpening()
    if (!questions?.list.length) questions?.loadList()
    setAreQuestionsOpen(true)
  }

  // With no enabled option this is -1 and there is no tab: the strip then gets position 0, and the
  // scroll area holds the attachment part without headers or content.
  const index = options.findIndex(({ value }) => value === chosen)
  const tab = options[index]
  // Functions, so that only the chosen tab is built. A new value in SMARTBILL_TABS needs an entry
  // here and among the refs above.
  const content = {
    [SMARTBILL_TABS.CONSUMPTIONS]: () => (
      <Consumptions
        layout={consumptionLayout}
        periodSpan={periodSpan}
        progressBarConcept={progressBarConcept}
      />
    ),
    [SMARTBILL_TABS.BILLING]: () => (
      <BillingTab
        hasAutomaticDebit={hasAutomaticDebit}
        isDownloading={isDownloading}
        layout={billingLayout}
        ratesTableLink={ratesTableLink}
        stages={stages}
      />
    ),
    [SMARTBILL_TABS.GLOSSARY]: () => <Glossary {...glossary} />,
  }

  // Since the scroll area is keyed by the chosen tab, switching mounts it anew, and state kept
  // inside a tab's components is lost with it.
  return (
    <SummaryProvider value={context}>
      <QVLoading loading={loading} style={styles.screen}>
        <View style={styles.screen}>
          <QVTabs
            labelProps={{ weight: 'semibold' }}
            selectedIndex={Math.max(index, 0)}
            tabs={options.map((option) => ({ ...option, walkthrough: { ref: places[option.value] } }))}
            withTabSliding={false}
            onChange={choose}
          />
          {options.map(({ value }) => (
            <TourStop key={value} name={value} target={places[value]} />
          ))}
          {/* Each tab begins at its top. */}
          <ScrollView key={chosen} contentContainerStyle={[styles.content, questions && styles.aboveButton]}>
            {tab?.header ? <BillHeader /> : null}
            {tab?.alternativeHeader ? <AlternativeHeader /> : null}
            <Attachment />
            {tab && content[tab.value]()}
          </ScrollView>
          {questions ? (
            <>
              <View style={styles.button}>
                <TourStop name={AI_BUTTON}>
                  {FabComponent ? (
                    <FabComponent onPress={openQuestions} />
                  ) : (
                    <QVButton
                      accessibilityLabel={context.texts.questions.open}
                      colorTheme="primary"
                      Icon="EnergyIconChatSparkFilled"
                      style={{ root: styles.round }}
                      onPress={openQuestions}
                    />
                  )}
                </TourStop>
              </View>
              <AIDrawer
                {...questions}
                isOpen={areQuestionsOpen}
                onClose={() => {
                  // The drawer stays mounted while closed, so its answers don't go away by
                  // themselves; they are dropped here.
                  setAreQuestionsOpen(false)
                  questions.forgetAnswers()
                }}
              />
            </>
          ) : null}
        </View>
      </QVLoading>
    </SummaryProvider>
  )
}

/**
 * The 104 below the content replaces the usual 32 when the button is there: 16 from the edge, 56
 * for the button and the same 32 on top, so the last card can be scrolled clear of it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  aboveButton: { paddingBottom: 104 },
  button: { position: 'absolute', right: 16, bottom: 16 },
  round: { width: 56, height: 56, borderRadius: 28 },
})
