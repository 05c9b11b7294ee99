/*
 * Draws a round floating button with the assistant's face on a gradient. A press is tracked and
 * then passed on to the parent, which decides what opens.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { GradientFill } from '@app/components/GradientFill'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'
import { Touchable } from '@kit'

/**
 * Sets the circle and the face together; the radius is half of it, 30, which makes the square a
 * full circle.
 */
const SIZE = 60

/** The assistant's face over the explanation, which opens the questions about it. */
export function PemoFAB({ onPress }: { onPress: () => void }) {
  const handlePress = () => {
    eventMultitracking(analyticsEvents.CLICK_EN_BOTON_PEMO, {
      [MIXPANEL]: mixpanelDynamicData(),
      [ORVEL]: generateDataForOrvelEvent(undefined, undefined, undefined),
    })
    onPress()
  }
  return (
    <Touchable
      borderless
      accessibilityLabel={t('AIDrawer:title')}
      style={styles.button}
      onPress={handlePress}
    >
      <View style={styles.circle}>
        <GradientFill angle={0} colors={AppColors.pemo.tone05.gradient} radius={SIZE / 2} />
        <Image resizeMode="contain" source={AssetRegistry.Chatbot.pemoSmartBill} style={styles.face} />
      </View>
    </Touchable>
  )
}

/**
 * The touchable area is 68 wide around a circle of 60, which leaves 4 on each side. The face is as
 * tall as the circle but starts 8 lower, and the hidden overflow cuts off what sticks out.
 */
const styles = StyleSheet.create({
  button: { width: 68, height: 68, alignItems: 'center', justifyContent: 'center' },
  circle: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, overflow: 'hidden' },
  face: { width: SIZE, height: SIZE, marginTop: 8 },
})
