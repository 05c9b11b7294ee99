/*
 * Draws the tips it receives as a scrolling column of bordered cards. It loads nothing itself:
 * whoever navigates here must pass the tips, and an empty list leaves the screen blank.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import type { ScreenProps } from '@app/navigation/params'
import type { ApplianceTip } from '@app/services/smartConsumptionService'
import { QVLabel } from '@kit'

/**
 * Adds the route to the shared parameters. They aren't optional, so the screen reads them without
 * a fallback.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** The title stands in the header. */
    ApplianceTips: { title: string; tips: ApplianceTip[] }
  }
}

/** How to use less energy with an appliance. */
export function ApplianceTips({ route }: ScreenProps<'ApplianceTips'>) {
  // Added to the padding at the end of the list, so the last card can scroll clear of the system's
  // bar: an inset of 34 gives 58.
  const { bottom } = useSafeAreaInsets()
  return (
    <ScrollView
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      showsVerticalScrollIndicator={false}
    >
      {route.params.tips.map(({ content, title }, index) => (
        <View
          key={index}
          style={[styles.tip, { backgroundColor: AppColors.white, borderColor: AppColors.light04 }]}
        >
          <QVLabel variant="subtitle1" weight="bold">
            {title}
          </QVLabel>
          <QVLabel>{content}</QVLabel>
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  tip: { gap: 4, padding: 16, borderWidth: 1, borderRadius: 5 },
})
