/*
 * Draws a raised card with a tinted title bar and puts its children straight below. It adds no
 * padding or separators around them, so the rows bring their own.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel, Surface } from '@kit'

type Props = { title: string; children: ReactNode; testID?: string }

/** What a workflow is about to do, row by row below its title. */
export const SummaryCard = ({ title, children, testID }: Props) => (
  <Surface elevation={2} style={[styles.card, { backgroundColor: AppColors.white }]} testID={testID}>
    <View style={[styles.header, { backgroundColor: AppColors.actionNeutral04 }]}>
      <QVLabel colorTheme="light" variant="subtitle1" weight="semibold">
        {title}
      </QVLabel>
    </View>
    {children}
  </Surface>
)

/**
 * Clipping makes the header's square corners follow the card's radius of 12; without it the tint
 * would show outside the curve.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  header: { paddingHorizontal: 16, paddingVertical: 12 },
})
