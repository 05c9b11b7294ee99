/*
 * Draws one tip as a card of fixed height, with its description cut after a few lines. The
 * description is laid out twice, once cut and once whole but unseen, and the two measured heights
 * land in state. When the whole one is taller, a button appears that calls onSeeMore; sharing and
 * opening are left to the parent.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { EnergyIcon } from '@app/components/EnergyIcon'
import { t } from '@app/i18n'
import type { EnergyTip as Tip } from '@app/services/energyAdvisorService'
import { QVButton, QVLabel, Surface, verticalScale } from '@kit'

/**
 * The carousel that holds the cards uses this height as well. The card itself is lower by a margin
 * above and one below, so that card and margins together fill it exactly.
 */
export const CAROUSEL_HEIGHT = verticalScale(360)
const MARGIN = verticalScale(18)
/** Of a description; the rest is read in a dialog. */
const LINE_COUNT = 5

type Props = { tip: Tip; onShare: () => void; onSeeMore: () => void }

export function EnergyTip({ tip: { description, icon_url, title }, onShare, onSeeMore }: Props) {
  const [shownHeight, setShownHeight] = useState(0)
  const [wholeHeight, setWholeHeight] = useState(0)
  // The spare 1 absorbs rounding between the two layouts: 100 against 100.5 isn't cut, 100 against
  // 160 is. Both heights start at 0, so there is no button before a measurement is in.
  const isCut = wholeHeight > shownHeight + 1

  return (
    <Surface elevation={2} style={styles.card}>
      <EnergyIcon address={icon_url} />
      {title ? (
        <QVLabel variant="subtitle1" weight="bold">
          {title}
        </QVLabel>
      ) : null}
      <View style={styles.description}>
        <View onLayout={({ nativeEvent }) => setShownHeight(nativeEvent.layout.height)}>
          <QVLabel colorTheme="gray" numberOfLines={LINE_COUNT}>
            {description}
          </QVLabel>
        </View>
        {/* The whole text, unseen: only its height tells whether something was cut. */}
        <View
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          pointerEvents="none"
          style={styles.measure}
          onLayout={({ nativeEvent }) => setWholeHeight(nativeEvent.layout.height)}
        >
          <QVLabel colorTheme="gray" numberOfLines={0}>
            {description}
          </QVLabel>
        </View>
      </View>
      <View style={styles.actions}>
        <QVButton Icon="EnergyIconShare" variant="semitransparent" onPress={onShare} />
        {isCut ? (
          <QVButton variant="text" onPress={onSeeMore}>
            {t('EnergyAdvisor:seeMore')}
          </QVButton>
        ) : null}
      </View>
    </Surface>
  )
}

/**
 * The unseen copy is absolute, so it adds no height to the card, and its left and right of 0 make
 * it wrap at the same width as the visible text. Without that the two heights couldn't be
 * compared.
 */
const styles = StyleSheet.create({
  card: {
    height: CAROUSEL_HEIGHT - 2 * MARGIN,
    gap: 12,
    marginVertical: MARGIN,
    padding: 20,
    borderRadius: 20,
  },
  description: { flex: 1 },
  measure: { position: 'absolute', left: 0, right: 0, opacity: 0 },
  actions: { flexDirection: 'row', justifyContent: 'space-between' },
})
