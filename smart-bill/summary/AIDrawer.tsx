/*
 * Shows a sheet of questions about the bill, each of which unfolds to its answer. The list,
 * answers, errors and loading flags come in as props, and the sheet itself keeps just which
 * questions are open. Opening a question asks for its answer if there is none yet, and Answer then
 * shows a skeleton, an error or the text, as the props change. If the list can't be loaded, the
 * sheet closes itself.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import {
  QVBottomSheet,
  QVButton,
  QVIcon,
  QVLabel,
  QVLoading,
  QVSkeletonLoader,
  Surface,
  type SkeletonLayout,
  Touchable,
  useTheme,
} from '@kit'
import { Collapsible } from '@kit/Collapsible'

import { useSummary } from './context'

/**
 * The form tells the cases apart: a string is a failure that can be retried, an object says that
 * bills are missing.
 */
type Failure = string | { errorType: string; error: string }

/**
 * What the owner of the data passes in. Ids may be numbers, but the records are keyed by string;
 * JavaScript turns an id of 7 into the key "7", so the lookups work for both.
 */
export type QuestionsState = {
  list: readonly { id: number | string; question?: string }[]
  listLoading: boolean
  listError?: unknown
  /** By question, like their errors and loading flags. */
  answers: Record<string, string | undefined>
  errors?: Record<string, Failure | null | undefined> | null
  /**
   * May be false as a whole, so it has to be tested before a question's flag is read from it.
   */
  loading?: Record<string, boolean | undefined> | false
  loadList: () => void
  ask: (id: number | string) => void
  forgetAnswers: () => void
  trackOpening: () => void
  trackQuestion: (question: string) => void
}

/**
 * Two full lines and a half one, to look like a short paragraph.
 */
const SKELETON: SkeletonLayout = [
  [[{ height: 22, width: '100%' }]],
  [[{ height: 22, width: '100%' }]],
  [[{ height: 22, width: '50%' }]],
]

function GeneratedBy() {
  const { texts } = useSummary()
  return (
    <View style={styles.generated}>
      <QVLabel colorTheme="gray" variant="small">
        {texts.questions.generatedBy}
      </QVLabel>
      <QVIcon colorTheme="neutral" name="IconSparkles" size={18} />
    </View>
  )
}

type AnswerProps = { answer?: string; error?: Failure | null; loading?: boolean; onRetry: () => void }

/**
 * The order of the tests is the order of precedence: loading hides an earlier error or answer, so
 * a retry shows the skeleton at once, and an error hides an answer. With none of the three,
 * nothing is drawn.
 */
function Answer({ answer, error, loading, onRetry }: AnswerProps) {
  const { texts } = useSummary()
  const { Palette } = useTheme()
  if (loading) {
    return (
      <View style={[styles.answer, { backgroundColor: Palette.information['01'] }]}>
        <QVSkeletonLoader items={SKELETON} />
        <GeneratedBy />
      </View>
    )
  }
  // Null and an empty string don't get in here, so typeof can't mistake null for the object form.
  // Missing bills get neutral colours and no retry button.
  if (error) {
    // That a bill is missing is nobody's failure.
    const isMissingBills = typeof error === 'object'
    return (
      <View
        style={[
          styles.answer,
          styles.error,
          { backgroundColor: isMissingBills ? Palette.light['03'] : Palette.error['01'] },
        ]}
      >
        <QVIcon
          colorTheme={isMissingBills ? 'gray' : 'error'}
          name={isMissingBills ? 'IconFileX' : 'IconCircleX'}
          shade="04"
        />
        <QVLabel style={styles.text}>{isMissingBills ? error.error : error}</QVLabel>
        {isMissingBills ? null : (
          <QVButton size="small" variant="text" onPress={onRetry}>
            {texts.questions.retry}
          </QVButton>
        )}
      </View>
    )
  }
  return answer ? (
    <View style={[styles.answer, { backgroundColor: Palette.information['01'] }]}>
      <QVLabel withMarkdown>{answer}</QVLabel>
      <GeneratedBy />
    </View>
  ) : null
}

type Props = QuestionsState & { isOpen: boolean; onClose: () => void }

/** Questions about the bill; opening one asks it. */
export function AIDrawer({ isOpen, onClose, ...questions }: Props) {
  const { answers, ask, errors, list, listError, listLoading, loading, trackQuestion } = questions
  const { texts } = useSummary()
  // Holds the ids of the open questions, of which there may be several at once.
  const [opened, setOpened] = useState<readonly (number | string)[]>([])

  // Forgets which questions were open, so the sheet starts folded the next time. The answers
  // belong to the owner and stay as they are.
  const close = () => {
    onClose()
    setOpened([])
  }
  // Lets the effect call the latest onClose without depending on it. As a dependency, a function
  // created anew on each render would run the effect again each time.
  const closeOnFailure = useEffectEvent(onClose)
  // Waits for the loading to end, so an error left from an earlier attempt doesn't close the sheet
  // while the list is being loaded again.
  const hasFailed = isOpen && Boolean(listError) && !listLoading
  useEffect(() => {
    if (hasFailed) closeOnFailure()
  }, [hasFailed])

  // Folding a question just removes its id. Unfolding it is what asks and tracks, and tracking
  // happens on every unfolding, even with the answer already there.
  const toggle = (id: number | string, question = '') => {
    if (opened.includes(id)) {
      setOpened(opened.filter((other) => other !== id))
      return
    }
    // An answer at hand is reused. A question that failed has none, so folding and unfolding it
    // asks again, just as the retry button does by calling ask directly.
    if (!answers[id]) ask(id)
    trackQuestion(question)
    // A new array, since React skips the render when it gets the same one back.
    setOpened([...opened, id])
  }

  return (
    <QVBottomSheet
      adjustableHeight
      scrolleable
      title={texts.questions.title}
      titleProps={{ variant: 'title3', weight: 'medium' }}
      visible={isOpen}
      onClose={close}
    >
      <QVLoading loading={listLoading} style={styles.loading}>
        <View style={styles.list}>
          {list.map(({ id, question }) => {
            // Works by strict equality, which holds because toggle stores the id just as it stands
            // in the list.
            const isShown = opened.includes(id)
            return (
              <Surface key={id} style={styles.card}>
                <Touchable
                  aria-expanded={isShown}
                  style={styles.question}
                  onPress={() => toggle(id, question)}
                >
                  <QVLabel style={styles.text} weight="medium">
                    {question}
                  </QVLabel>
                  <QVIcon
                    colorTheme="neutral"
                    name={isShown ? 'IconChevronUp' : 'IconChevronDown'}
                    size={24}
                  />
                </Touchable>
                <Collapsible collapsed={!isShown}>
                  <Answer
                    answer={answers[id]}
                    error={errors?.[id]}
                    loading={Boolean(loading && loading[id])}
                    onRetry={() => ask(id)}
                  />
                </Collapsible>
              </Surface>
            )
          })}
        </View>
      </QVLoading>
    </QVBottomSheet>
  )
}

/**
 * The minimum height keeps room for the loading indicator while the list is still empty. The
 * answer has no top margin, as the question's padding already parts them.
 */
const styles = StyleSheet.create({
  loading: { minHeight: 200 },
  list: { gap: 12, paddingVertical: 8 },
  card: { borderRadius: 12, marginHorizontal: 2 },
  question: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, padding: 16 },
  text: { flex: 1 },
  answer: { gap: 8, margin: 16, marginTop: 0, padding: 16, borderRadius: 8 },
  error: { flexDirection: 'row', alignItems: 'center' },
  generated: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
