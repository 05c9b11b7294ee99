/*
 * Shows the buttons and dots below the pages of a dialog. The caller owns the current page: a
 * press reports the wanted index through onMove, and the row changes when the new activeIndex
 * comes back. On the last page the same button calls onClose instead.
 */
import { StyleSheet, View } from 'react-native'

import { Pagination } from '@app/components/Pagination'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVButton } from '@kit'

type Props = {
  /**
   * Counted from 0, so the last page is total - 1.
   */
  activeIndex: number
  total: number
  onMove: (index: number) => void
  onClose: () => void
  /** What the last button says; that all is understood, when absent. */
  continueLabel?: string
  /**
   * The button that closes keeps the id of nextButton, also when there is a single page.
   */
  ids: { nextButton: string; previousButton: string }
}

/** The way through the pages of a dialog; the last step closes it. */
export function PageSteps({ activeIndex, total, onMove, onClose, continueLabel, ids }: Props) {
  const isLast = activeIndex === total - 1
  const close = continueLabel ?? t('App:ok')
  // With one page there is nowhere to move, so the dots and the way back are left out.
  if (total === 1) {
    return (
      <QVButton colorTheme="primary" onPress={onClose} dataTestId={ids.nextButton}>
        {close}
      </QVButton>
    )
  }
  // The left slot is drawn on the first page too, though empty; without it the dots would shift
  // once the back button appears.
  return (
    <View style={styles.steps}>
      <View style={styles.step}>
        {activeIndex > 0 ? (
          <QVButton
            variant="semitransparent"
            colorTheme="primary"
            Icon="IconChevronLeft"
            accessibilityLabel={t('Walkthrough:previous')}
            onPress={() => onMove(activeIndex - 1)}
            dataTestId={ids.previousButton}
          />
        ) : null}
      </View>
      <Pagination activeColor={AppColors.actionAccent04} activeIndex={activeIndex} total={total} />
      <View style={[styles.step, styles.lastStep]}>
        <QVButton
          variant={isLast ? 'filled' : 'semitransparent'}
          colorTheme="primary"
          onPress={isLast ? onClose : () => onMove(activeIndex + 1)}
          dataTestId={ids.nextButton}
        >
          {isLast ? close : t('App:next')}
        </QVButton>
      </View>
    </View>
  )
}

/**
 * Both slots share a minimum width, which keeps the dots in the middle while the labels fit in it.
 */
const styles = StyleSheet.create({
  steps: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  step: { minWidth: 104, alignItems: 'flex-start' },
  lastStep: { alignItems: 'flex-end' },
})
