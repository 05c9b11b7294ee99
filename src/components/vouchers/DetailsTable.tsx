/*
 * Draws a titled card with one row for each entry and a line between rows, none above the first.
 * The header's colour is read from AppColors while rendering and not in the style sheet, because
 * the colour map is changed in place when the user type changes.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { copyText } from '@platform/clipboard'
import { QVButton, QVLabel, SeparatorBar, Surface } from '@kit'

/**
 * The id serves as React key and must be unique within a table. A row without a value, or with an
 * empty one, gets no copy button even if withClipboard is set. The button is announced from the
 * label: "Código:" becomes "Copiar código".
 */
export type DetailsRow = { id: number; label: string; value?: string; withClipboard?: boolean }

/** Labels and values on a card; some can be copied. */
export const DetailsTable = ({ rows, title }: { rows: readonly DetailsRow[]; title: string }) => (
  <Surface elevation={2} style={styles.card}>
    <View style={[styles.header, { backgroundColor: AppColors.actionAccent01 }]}>
      <QVLabel colorTheme="accent" weight="medium">
        {title}
      </QVLabel>
    </View>
    {rows.map(({ id, label, value, withClipboard }, index) => (
      <Fragment key={id}>
        {index > 0 ? <SeparatorBar /> : null}
        <View style={styles.row}>
          <View style={styles.texts}>
            <QVLabel colorTheme="gray" variant="small" weight="medium">
              {label}
            </QVLabel>
            <QVLabel>{value}</QVLabel>
          </View>
          {withClipboard && value ? (
            <QVButton
              accessibilityLabel={`Copiar ${label.replace(':', '').toLowerCase()}`}
              Icon="IconCopy"
              size="small"
              variant="text"
              onPress={() => copyText(value)}
            />
          ) : null}
        </View>
      </Fragment>
    ))}
  </Surface>
)

/**
 * Hiding the overflow clips the header's background to the rounded corners. The texts take the
 * free width, which keeps the button at the right edge.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  header: { paddingHorizontal: 16, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
})
