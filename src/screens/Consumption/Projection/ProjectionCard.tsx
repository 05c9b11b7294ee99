/*
 * One ratio, read from the first settlement of the projection's first period, decides the colour,
 * background, icon and sentence of the card. The percentage itself is shown without a sign, since
 * the arrow and the colour tell the direction.
 */
import { StyleSheet, View } from 'react-native'

import { StatusBackground } from '@app/components/StatusBackground'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ConsumptionProjectionRecord } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel, Surface } from '@kit'

/**
 * Zero is handled like a missing ratio: the card turns gray and no percentage is drawn.
 */
const getState = (ratio?: number) => {
  if (!ratio)
    return {
      colorTheme: 'gray',
      background: 'light',
      icon: 'IconEyeOff',
      text: t('ProjectionHistory:lastComparisonNull'),
    } as const
  // The text keys follow the judgement and not the sign: consuming more is the "negative" outcome.
  // A ratio of 0.25 gives a warning with an arrow up and "25%", while -0.1 gives a success with an
  // arrow down and "10%".
  return ratio > 0
    ? ({
        colorTheme: 'warning',
        background: 'warning',
        icon: 'IconArrowUpRight',
        text: t('ProjectionHistory:lastComparisonNegative'),
      } as const)
    : ({
        colorTheme: 'success',
        background: 'success',
        icon: 'IconArrowDownRight',
        text: t('ProjectionHistory:lastComparisonPositive'),
      } as const)
}

/** Whether the account is going to consume more than last time. */
export function ProjectionCard({ projection }: { projection?: ConsumptionProjectionRecord }) {
  // Any level may be absent, which ends in the gray state.
  const ratio = projection?.periods?.[0]?.settlements?.[0]?.last_consumption_comparison
  const { background, colorTheme, icon, text } = getState(ratio)
  return (
    <Surface style={styles.card}>
      <StatusBackground variant={background} />
      <QVLabel variant="subtitle1" weight="medium">
        {t('ProjectionHistory:evolution')}
      </QVLabel>
      <View style={styles.row}>
        <View style={[styles.chip, { backgroundColor: AppColors.light02 }]}>
          <QVIcon area colorTheme={colorTheme} name={icon} shade="04" size={16} />
          {ratio ? (
            <QVLabel colorTheme={colorTheme} weight="bold">
              {`${Math.round(Math.abs(ratio) * 100)}%`}
            </QVLabel>
          ) : null}
        </View>
        <QVLabel colorTheme={colorTheme} variant="small">
          {text}
        </QVLabel>
      </View>
    </Surface>
  )
}

/**
 * The hidden overflow clips the status background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 8, overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 4,
    paddingRight: 12,
    borderRadius: 100,
  },
})
