/*
 * Draws a small centred bar with a bold title under it, closed off by a hairline border. It is
 * presentation only: no gesture is handled here.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { QVLabel } from '@kit'
import type { LabelColorTheme } from '@kit/QVLabel'

import { AppColors } from '@app/components/theme/colors'

const GRAB_BAR = '#A8A8A8'

type Props = {
  /**
   * Goes below the bar, at the container's left padding, as only the bar centres itself.
   */
  title: string
  colorTheme?: LabelColorTheme
  style?: StyleProp<ViewStyle>
  dataTestId?: string
}

/** The head of a drawer that comes from below: the bar that shows it can be pulled away, and its title. */
export function DrawerTitle({ title, colorTheme = 'gray', style, dataTestId }: Props) {
  // The caller's `style` comes last and so wins over both the fixed styles and the border colour.
  return (
    <View style={[styles.container, { borderColor: AppColors.midNeutral }, style]}>
      <View style={styles.bar} />
      <QVLabel colorTheme={colorTheme} dataTestId={dataTestId} variant="subtitle1" weight="bold">
        {title}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  container: {
    width: '100%',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderTopLeftRadius: 40,
    paddingHorizontal: 20,
    paddingBottom: 12,
    gap: 12,
  },
  bar: {
    alignSelf: 'center',
    width: 28,
    height: 4,
    marginTop: 8,
    borderRadius: 5.5,
    backgroundColor: GRAB_BAR,
  },
})
