/*
 * Shows a help card that can be paged through, folded into a round button or closed. Two pieces of
 * state drive it: which of the three forms is shown, and the page index, which a reducer moves.
 * Each change of form goes through `changeTo`, which also resets the page. Colours are looked up
 * from the variant by the theme helpers, which are exported again from here.
 */
import { useReducer, useState } from 'react'
import { View, type ImageSourcePropType } from 'react-native'

import { QVButton } from '../QVButton'
import { QVImage } from '../QVImage'
import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { createStyles, roundButton } from './styles'
import { DEFAULT_PROPS, getButtonMinimizedTheme, getButtonTheme, getLabelTheme } from './themes'

export * from './themes'

/**
 * The values double as the reducer's actions; the type below is derived from them, so a new entry
 * also needs a case in `turnPage`.
 */
export const ACTIONS = { NEXT: 'next', PREVIOUS: 'previous', RESET: 'reset' } as const
type Action = (typeof ACTIONS)[keyof typeof ACTIONS]

/**
 * Every setting is optional. Without `steps` an open card still appears, with empty texts and no
 * paging.
 */
export type WizardConfig = {
  enabled?: boolean
  /** The help pages; their texts are Markdown. */
  steps?: readonly { title?: string; description?: string }[]
  /** The pages' pictures by page index, from 0. */
  images?: Readonly<Record<number, ImageSourcePropType | undefined>>
  variant?: string
  colorTheme?: string
  onCloseCallback?: () => void
  /** The version of the workflow container that the card lies over. */
  workflowVersion?: string
}

/**
 * Does no range check. The index stays within the pages because the buttons that send these
 * actions are drawn only where a further page exists in their direction.
 */
function turnPage(page: number, action: Action): number {
  switch (action) {
    case ACTIONS.NEXT:
      return page + 1
    case ACTIONS.PREVIOUS:
      return page - 1
    case ACTIONS.RESET:
      return 0
  }
}

/** A few pages of help over the lower right corner of a task; it folds into a question mark. */
export function QVWizard({
  steps = [],
  images = {},
  variant = DEFAULT_PROPS.variant,
  colorTheme = 'dark',
  workflowVersion = 'V0',
  onCloseCallback,
}: WizardConfig) {
  const styles = createStyles(useTheme(), colorTheme, workflowVersion)
  // Nothing leads back from `closed`: within the same mounted component the card stays away, while
  // `folded` can be opened again.
  const [state, setState] = useState<'open' | 'folded' | 'closed'>('open')
  const [page, dispatch] = useReducer(turnPage, 0)

  // An opened card starts with its first page again.
  const changeTo = (next: typeof state) => {
    setState(next)
    dispatch(ACTIONS.RESET)
  }
  // The callback runs on closing only, not on folding, and after the state change has been
  // requested.
  const close = () => {
    changeTo('closed')
    onCloseCallback?.()
  }

  // The early returns have to stay below all hooks, since React needs the same hooks in the same
  // order on each render.
  if (state === 'closed') return null
  if (state === 'folded') {
    return (
      <View style={styles.minimized}>
        <QVButton
          Icon="IconQuestionMark"
          accessibilityLabel="Abrir ayuda"
          colorTheme={getButtonMinimizedTheme(variant)}
          style={roundButton}
          onPress={() => changeTo('open')}
        />
      </View>
    )
  }

  // The fallback covers an index without a page, as with an empty `steps`, where destructuring
  // `undefined` would throw.
  const { title, description } = steps[page] ?? {}
  // Pictures are matched by page index, not by step, so reordering `steps` means renumbering
  // `images`. A page without an entry shows no picture.
  const image = images[page]
  // Props shared by the card's buttons; each button adds its own variant.
  const button = { size: 'small', colorTheme: getButtonTheme(variant) }
  const text = { variant: 'small', colorTheme: getLabelTheme(variant), withMarkdown: true }

  // The footer needs at least two pages. With three, index 0 shows "1 de 3" and only the forward
  // button, index 1 both buttons, and index 2 "3 de 3" with only the way back.
  return (
    <View style={styles.card}>
      <View style={styles.heading}>
        <View style={styles.title}>
          <QVLabel withMarkdown weight="medium" colorTheme={getButtonTheme(variant)}>
            {title}
          </QVLabel>
        </View>
        <QVButton
          {...button}
          variant="text"
          Icon="IconChevronDown"
          accessibilityLabel="Minimizar ayuda"
          onPress={() => changeTo('folded')}
        />
        <QVButton {...button} variant="text" Icon="IconX" accessibilityLabel="Cerrar ayuda" onPress={close} />
      </View>
      <View style={styles.description}>
        <QVLabel {...text}>{description}</QVLabel>
      </View>
      {image ? <QVImage source={image} style={styles.image} /> : null}
      {steps.length > 1 ? (
        <View style={styles.footer}>
          <QVLabel {...text}>{`${page + 1} de ${steps.length}`}</QVLabel>
          <View style={styles.paging}>
            {page > 0 ? (
              <QVButton {...button} variant="text" onPress={() => dispatch(ACTIONS.PREVIOUS)}>
                Atras
              </QVButton>
            ) : null}
            {page < steps.length - 1 ? (
              <QVButton {...button} variant="filled" onPress={() => dispatch(ACTIONS.NEXT)}>
                Siguiente
              </QVButton>
            ) : null}
          </View>
        </View>
      ) : null}
    </View>
  )
}
