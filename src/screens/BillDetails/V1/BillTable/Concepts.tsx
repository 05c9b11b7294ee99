/*
 * Lists the bill's concepts as rows of title and amount, with the subconcepts of each beneath it.
 * A missing list of subconcepts counts as empty, and an empty title becomes a dash. Keys join the
 * title with the position, since titles may repeat or be absent.
 */
import { StyleSheet, View } from 'react-native'
import { QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { numberFormatter } from '@app/i18n/numbers'
import type { BillConcept } from '@app/services/billTypes'

/**
 * The format comes from the tenant's configuration and is read on each call; a missing amount is
 * passed on to the formatter as it is.
 */
const write = (amount?: number) =>
  numberFormatter(amount).format(UtilityConfiguration.base.parameters.formatter.amount)

/** Each concept with its amount, and what it is made of. */
export function Concepts({ concepts }: { concepts: readonly BillConcept[] }) {
  // Colour only: the line's width comes from the styles, 1 above a concept and a hairline above a
  // part.
  const rule = { borderColor: AppColors.light04 }
  return (
    <View style={{ backgroundColor: AppColors.light01 }}>
      {concepts.map(({ title, total, subconcepts = [] }, index) => (
        <View key={`${title}-${index}`} style={[styles.concept, rule]}>
          <View style={styles.row}>
            <QVLabel style={styles.title} weight="medium">
              {title || '-'}
            </QVLabel>
            <QVLabel weight="medium">{write(total)}</QVLabel>
          </View>
          {subconcepts.map((part, position) => (
            <View key={`${part.title}-${position}`} style={[styles.row, styles.part, rule]}>
              <QVLabel colorTheme="gray" style={styles.title} variant="subtitle2">
                {part.title || '-'}
              </QVLabel>
              <QVLabel variant="subtitle2" weight="medium">
                {write(part.amount)}
              </QVLabel>
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  concept: { borderTopWidth: 1, gap: 12, padding: 16 },
  row: { flexDirection: 'row', gap: 8 },
  part: { borderTopWidth: StyleSheet.hairlineWidth, paddingTop: 12 },
  title: { flex: 1 },
})
