/*
 * Draws two overlapping ellipses as an absolutely placed backdrop, coloured by the variant; a
 * variant without an entry draws nothing.
 */
import { StyleSheet } from 'react-native'
import Svg, { Ellipse } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'

const getColors = (): Partial<Record<string, { near: string; far: string }>> => ({
  light: { near: AppColors.light02, far: AppColors.light03 },
  success: { near: AppColors.semanticSuccess01, far: AppColors.semanticSuccess02 },
  warning: { near: AppColors.semanticWarning01, far: AppColors.semanticWarning02 },
})

/** Two waves in the lower right corner of a card, in the colour of what the card says. */
export function StatusBackground({ variant = 'light' }: { variant?: string }) {
  const colors = getColors()[variant]
  // The far ellipse reaches x = 326 + 172 = 498 in a box 315 wide, so only part of it shows. The
  // near one comes second and lies on top. Without a kept ratio, the box stretches to any card.
  return colors ? (
    <Svg height="100%" preserveAspectRatio="none" style={styles.corner} viewBox="0 0 315 153">
      <Ellipse cx={326} cy={76} fill={colors.far} rx={172} ry={140} />
      <Ellipse cx={176} cy={186} fill={colors.near} rx={172} ry={140} />
    </Svg>
  ) : null
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', right: 0, bottom: 0, width: '65%' },
})
