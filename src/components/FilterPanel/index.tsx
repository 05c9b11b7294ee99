/*
 * Frames a filter screen from top to bottom: a title with a close button, the current choices as
 * removable chips, the caller's questions, and a footer that applies them. It holds no filter
 * state; chips come in as props and each press is reported through a callback, so the caller has
 * to pass new chips for a change to show.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import { QVButton, QVIcon, QVLabel, SeparatorBar } from '@kit'

/**
 * `key` identifies the chip among its neighbours and must be unique in the list; `onRemove`
 * already knows which choice it takes away.
 */
export type FilterChip = { key: string; text: string; onRemove: () => void }

type Props = {
  /**
   * `clean` is never drawn as text. It names the bin button, which shows just an icon, for screen
   * readers.
   */
  texts: { title: string; selection: string; clean: string; apply: string }
  chips: readonly FilterChip[]
  /** There is nothing new to apply. */
  isUnchanged?: boolean
  /**
   * The callbacks are called without arguments: each button wraps its own in an arrow function, so
   * a press event never reaches the caller as a parameter.
   */
  onClean: () => void
  onApply: () => void
  onClose: () => void
  /** The questions, in a scroll view of their own. */
  children: ReactNode
}

/** The frame of a screen that narrows a list: what is chosen above, the choices, and the button that applies them. */
export function FilterPanel({
  texts,
  chips,
  isUnchanged = false,
  onClean,
  onApply,
  onClose,
  children,
}: Props) {
  // Insets are applied by hand here: the top one pads the whole screen, the bottom one just the
  // footer. With a bottom inset of 34 the footer gets 16 + 34 = 50 below its button.
  const { bottom, top } = useSafeAreaInsets()
  // The children sit directly in the column between the chips and the footer, without a wrapper.
  // They have to take up the free height themselves, as a scroll view does, for the footer to stay
  // at the bottom.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.white, paddingTop: top }]}>
      <View style={styles.header}>
        <QVIcon name="IconFilter" size={20} />
        <QVLabel style={styles.title} weight="semibold">
          {texts.title}
        </QVLabel>
        <QVButton
          accessibilityLabel="Cerrar"
          Icon="IconX"
          onPress={() => onClose()}
          size="small"
          variant="text"
        />
      </View>
      <SeparatorBar />
      <View style={styles.header}>
        <QVLabel style={styles.title} variant="title3" weight="semibold">
          {texts.selection}
        </QVLabel>
        <QVButton
          accessibilityLabel={texts.clean}
          disabled={chips.length === 0}
          Icon="IconTrash"
          onPress={() => onClean()}
          size="small"
          variant="text"
        />
      </View>
      <ScrollView
        contentContainerStyle={styles.chips}
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.chipsArea}
      >
        {chips.map(({ key, onRemove, text }) => (
          <QVButton
            key={key}
            accessibilityLabel={`Quitar ${text}`}
            colorTheme="primary"
            Icon="IconX"
            iconPlacement="right"
            onPress={() => onRemove()}
            size="small"
            variant="outlined"
          >
            {text}
          </QVButton>
        ))}
      </ScrollView>
      <SeparatorBar />
      {children}
      <View style={[styles.footer, { paddingBottom: 16 + bottom }]}>
        <QVButton
          colorTheme="primary"
          disabled={isUnchanged}
          Icon="IconCheck"
          onPress={() => onApply()}
          size="large"
        >
          {texts.apply}
        </QVButton>
      </View>
    </View>
  )
}

/**
 * A scroll view grows by default, so `flexGrow: 0` keeps the chips from sharing the height with
 * the questions. The fixed 45 is also held with no chips, so the questions don't jump when the
 * first one appears.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  title: { flex: 1 },
  chipsArea: { flexGrow: 0, height: 45 },
  chips: { alignItems: 'flex-start', gap: 8, paddingHorizontal: 16 },
  footer: { paddingHorizontal: 16, paddingTop: 12 },
})
