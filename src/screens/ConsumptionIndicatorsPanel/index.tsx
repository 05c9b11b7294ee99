/*
 * Shows one translated text as a scrollable column of Markdown labels, split into paragraphs once,
 * when the module loads.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

/**
 * A run of breaks counts as one separator: "a<br><br/>b" gives "a" and "b", with no empty
 * paragraph between.
 */
const PARAGRAPHS = t('ConsumptionIndicators:information').split(/(?:<br ?\/?>)+/)

/** What a carbon footprint is. */
export const ConsumptionIndicatorsPanel = () => (
  <ScrollView contentContainerStyle={styles.content} style={{ backgroundColor: AppColors.light01 }}>
    {PARAGRAPHS.map((paragraph) => (
      <QVLabel key={paragraph} withMarkdown weight="medium">
        {paragraph}
      </QVLabel>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({ content: { gap: 16, padding: 16, paddingTop: 24 } })
