/*
 * Draws the given rows in their order inside one titled card, with a line above each row but the
 * first. A row marked isConceptAmount is drawn as a large number, any other as small selectable
 * text. Nothing is filtered here, so a row without a value shows its name alone.
 */
import { StyleSheet, View } from 'react-native'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { SummaryCard } from '@app/components/SummaryCard'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

import type { SummaryRow } from './summary'

/** What is paid, one line for each thing to know about it. */
export const SummaryTable = ({ rows }: { rows: readonly SummaryRow[] }) => (
  <SummaryCard title={t('PaymentWorkflow:paymentSummary')}>
    {rows.map(({ id, isConceptAmount, name, value }, index) => (
      <View
        key={id}
        style={[styles.row, index > 0 && { borderTopWidth: 1, borderTopColor: AppColors.light04 }]}
      >
        <QVLabel colorTheme="gray" weight="bold" variant="small" style={styles.title}>
          {name}
        </QVLabel>
        {isConceptAmount ? (
          <NumberWithSuperIndex enabled={false} variant="subtitle1" weight="bold">
            {value}
          </NumberWithSuperIndex>
        ) : (
          <QVLabel weight="bold" variant="small" style={styles.value} selectable>
            {value}
          </QVLabel>
        )}
      </View>
    ))}
  </SummaryCard>
)

/**
 * Only the value may shrink, so a long one gives way and the name beside it keeps its width.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginHorizontal: 16,
    minHeight: 44,
    paddingVertical: 8,
  },
  title: { flexShrink: 0 },
  value: { flexShrink: 1, textAlign: 'right' },
})
