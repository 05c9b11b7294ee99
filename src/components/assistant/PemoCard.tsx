/*
 * Draws a card with a gradient rim: the frame is filled with one gradient and has a padding of 1,
 * and the card, with a gradient background of its own, covers everything but that edge. A press
 * runs the function from `useAssistant`, which gets the dashboard as the place to go back to.
 */
import { StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { GradientFill } from '@app/components/GradientFill'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { QVActionCard } from '@kit'

import { useAssistant } from './useAssistant'

const ICON_SIZE = 64
const RADIUS = 8

/**
 * Stands at module level so that the card gets the same component on every render; one created
 * inside `PemoCard` would be a new type each time, and React would mount it afresh.
 */
const Background = () => (
  <GradientFill angle={AppColors.pemo.tone01.angle} colors={AppColors.pemo.tone01.gradient} radius={RADIUS} />
)

/** The assistant introduces itself on the dashboard. */
export function PemoCard() {
  const open = useAssistant(ROUTES.Dashboard)
  const { tone02, tone05 } = AppColors.pemo
  return (
    <View style={styles.frame}>
      <GradientFill angle={tone02.angle} colors={tone02.gradient} radius={RADIUS} />
      <QVActionCard
        size="small"
        adornment={{
          type: 'image',
          position: 'right',
          props: { width: ICON_SIZE, height: ICON_SIZE, source: AssetRegistry.Chatbot.pemoDashboardCard },
        }}
        BackgroundImage={Background}
        description={t('Pemo:question')}
        descriptionProps={{ style: { color: AppColors.gray03 }, variant: 'xsmall', weight: 'regular' }}
        mainAction={open}
        title={t('Pemo:greeting')}
        titleProps={{ style: { color: tone05.gradient[0] }, variant: 'subtitle2', weight: 'medium' }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { borderRadius: RADIUS, padding: 1 } })
