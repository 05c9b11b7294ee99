/*
 * Shows one concept of a bill as a header with title and total, above a list of lines that opens
 * and closes. The only state is whether the card is collapsed; it starts closed, and each card
 * keeps its own, so several can be open at once. Amounts go through writeAmount, which puts the
 * minus sign before the currency.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVIcon, QVLabel, Touchable } from '@kit'

import { Collapsible } from '@kit/Collapsible'
import { AppColors } from '@app/components/theme/colors'
import type { SmartBillConcept } from '@app/services/billTypes'

import { writeAmount } from './amounts'

const ICON_SIZE = 12

/** A concept of the bill with its amount; a press shows what it is made of. */
export function ConceptCard({ concept }: { concept: SmartBillConcept }) {
  // A concept without lines gets an empty list, so its header still reacts to a press but opens
  // onto nothing.
  const { title, total, lines = [] } = concept
  const [collapsed, setCollapsed] = useState(true)
  // Line keys include the index because two lines may share a title. Their amounts use "$ " with a
  // space, unlike the total: -50 starts with "-$ " in a line and with "-$" in the header.
  return (
    <View style={[styles.card, { borderColor: AppColors.light04 }]}>
      <Touchable
        accessibilityRole="button"
        aria-expanded={!collapsed}
        style={styles.header}
        onPress={() => setCollapsed(!collapsed)}
      >
        <View style={styles.titleRow}>
          <QVLabel style={styles.title} weight="semibold">
            {title}
          </QVLabel>
          <QVIcon name={collapsed ? 'IconChevronDown' : 'IconChevronUp'} size={ICON_SIZE} />
        </View>
        <QVLabel variant="title3" weight="semibold">
          {writeAmount(total)}
        </QVLabel>
      </Touchable>
      <Collapsible collapsed={collapsed}>
        <View style={styles.lines}>
          {lines.map((line, index) => (
            <View key={`${line.title}-${index}`} style={styles.line}>
              <QVLabel style={styles.lineTitle} variant="small">
                {line.title}
              </QVLabel>
              <QVLabel variant="small" weight="semibold">
                {writeAmount(line.amount, '$ ')}
              </QVLabel>
            </View>
          ))}
        </View>
      </Collapsible>
    </View>
  )
}

/**
 * The titles may shrink, so a long one wraps instead of pushing the icon or the amount out of the
 * row.
 */
const styles = StyleSheet.create({
  card: { borderBottomWidth: StyleSheet.hairlineWidth },
  header: { gap: 4, paddingVertical: 12 },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  lines: { gap: 8, paddingBottom: 16 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  lineTitle: { flexShrink: 1, maxWidth: '80%' },
})
