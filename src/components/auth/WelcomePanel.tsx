/*
 * Fills the screen with a background picture and lays a rounded panel with the given children at
 * its lower edge. The configuration decides on the panel's shadow: it has one only while the new
 * experience is off.
 */
import type { ReactNode } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { QVRoundView } from '@kit/QVRoundView'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'

/** The unified flow's picture, and in front of it a panel from below with the ways on. */
export function WelcomePanel({ children }: { children: ReactNode }) {
  // The larger of inset and 24 becomes the panel's lower padding: an inset of 34 gives 34, and 0
  // gives 24.
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.actionAccent05 }]}>
      <Image
        resizeMode="cover"
        source={AssetRegistry.Auth['new-welcome-background']}
        style={styles.background}
      />
      <QVRoundView
        styles={{
          outerContainer: styles.panelOuter,
          innerContainer: [styles.panel, { paddingBottom: Math.max(bottom, 24) }],
        }}
        withShadow={!UtilityConfiguration.auth.newExperience.enabled}
      >
        {children}
      </QVRoundView>
    </View>
  )
}

/**
 * The picture is positioned absolutely and takes no room, so `flex-end` moves the panel alone,
 * which is as high as its content.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  background: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  panelOuter: { flex: 0, flexBasis: 'auto', backgroundColor: 'transparent' },
  panel: { height: 'auto', gap: 24, paddingHorizontal: 16, paddingTop: 32 },
})
