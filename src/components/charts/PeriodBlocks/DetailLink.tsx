/*
 * Draws a pressable row with an icon and a translated text under a thin top border, and passes the
 * press to the caller without keeping any state.
 */
import { StyleSheet } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVIcon, QVLabel, Touchable } from '@kit'

/** The foot of a card that leads to the figures behind it. */
export const DetailLink = ({ onPress }: { onPress?: () => void }) => (
  <Touchable style={[styles.link, { borderColor: AppColors.light04 }]} onPress={onPress}>
    <QVIcon colorTheme="neutral" name="IconFileText" size={20} />
    <QVLabel colorTheme="neutral" shade="04" weight="semibold">
      {t('ConsumptionHistory:seeDetails')}
    </QVLabel>
  </Touchable>
)

/**
 * The border colour is given at render instead, since these styles are created once, when the
 * module loads.
 */
const styles = StyleSheet.create({
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
})
