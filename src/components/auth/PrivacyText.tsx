/*
 * Draws the translated privacy text as markdown below a thin line. The link style is exported so
 * that other texts can share it.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { BOLD_FONT_FAMILY } from '@app/components/theme/fonts'
import { t } from '@app/i18n'

/** Links inside the texts of the sign-in screens. */
export const markdownStyles = {
  link: {
    color: AppColors.actionAccent05,
    fontFamily: BOLD_FONT_FAMILY,
    textDecorationLine: 'none',
  },
} as const

export function PrivacyText() {
  return (
    <View style={[styles.block, { borderTopColor: AppColors.light04 }]}>
      <QVLabel markdownStyles={markdownStyles} variant="small" withMarkdown>
        {t('Auth:privatePolicy')}
      </QVLabel>
    </View>
  )
}

/**
 * Holds the line's width only; its colour is added where the block is drawn.
 */
const styles = StyleSheet.create({
  block: { borderTopWidth: 1, paddingTop: 16 },
})
