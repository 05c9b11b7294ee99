/*
 * Shows one concept of the bill as a row with its amount, and below it the lines that the amount
 * is made of. Which lines remain after filtering decides everything else: without them the row
 * can't be pressed, has no arrow and renders no collapsible part.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, Touchable, useTheme, useTogglableState } from '@kit'
import { Collapsible } from '@kit/Collapsible'

import { NumberWithSuperIndex } from '../../components/NumberWithSuperIndex'
import { useSmartBill } from '../../context'
import type { ExplainedConcept } from '../../types'

/**
 * Sizes both the icon and the column that holds it, so the two stay equal.
 */
const ARROW_SIZE = 20

/** A concept with its amount; a press shows what it is made of, when it has more than one part to show. */
export function ConceptCard({ concept }: { concept: ExplainedConcept }) {
  const { showZeroConcepts } = useSmartBill().config
  const { Palette } = useTheme()
  // Starts collapsed, and each card keeps its own state, so several can be open at once.
  const [collapsed, toggle] = useTogglableState(true)
  // Lines of 0 stay only when the tenant lists zero concepts. With amounts of 120 and 0, one line
  // is left otherwise, which is still enough to make the row open.
  const lines = (concept.lines ?? []).filter(({ amount }) => showZeroConcepts || amount)
  const hasLines = lines.length > 0
  // `aria-expanded` is left undefined without lines, so that a row with nothing to open isn't
  // announced as collapsed. The arrow's column is rendered even when empty, which keeps the
  // amounts of all cards aligned.
  return (
    <>
      <Touchable
        aria-expanded={hasLines ? !collapsed : undefined}
        disabled={!hasLines}
        style={styles.row}
        onPress={toggle}
      >
        <QVLabel style={styles.title} weight="medium">
          {concept.title}
        </QVLabel>
        <NumberWithSuperIndex colorTheme="accent" variant="title3" weight="semibold">
          {concept.total}
        </NumberWithSuperIndex>
        <View style={styles.arrow}>
          {hasLines ? (
            <QVIcon
              colorTheme="gray"
              name={collapsed ? 'IconChevronDown' : 'IconChevronUp'}
              size={ARROW_SIZE}
            />
          ) : null}
        </View>
      </Touchable>
      {hasLines ? (
        <Collapsible collapsed={collapsed}>
          <View style={[styles.lines, { backgroundColor: Palette.light['02'] }]}>
            {lines.map((line, index) => (
              <View key={`${line.title}-${index}`} style={styles.line}>
                <View style={styles.title}>
                  <QVLabel variant="small">{line.title}</QVLabel>
                  <QVLabel colorTheme="gray" variant="small">
                    {line.description}
                  </QVLabel>
                </View>
                <NumberWithSuperIndex weight="medium">{line.amount}</NumberWithSuperIndex>
              </View>
            ))}
          </View>
        </Collapsible>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 56,
    paddingLeft: 16,
    paddingRight: 12,
    paddingVertical: 12,
  },
  title: { flex: 1 },
  arrow: { width: ARROW_SIZE },
  lines: { gap: 12, padding: 16 },
  line: { flexDirection: 'row', gap: 16 },
})
