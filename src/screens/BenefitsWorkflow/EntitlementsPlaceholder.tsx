/*
 * Draws a pressable card with a picture, a text with a crown, a two-tone separator and a call to
 * action. It holds no state and decides nothing: the whole card is one button, and the caller's
 * onPress determines what follows.
 */
import { Pressable, StyleSheet, View } from 'react-native'

import { QVAsset } from '@app/components/QVAsset'
import { AppTheme } from '@app/components/theme'
import { t } from '@app/i18n'
import { QVIcon, QVLabel, Surface } from '@kit'

/** Stands for what the customer is entitled to, as long as nobody knows who they are. */
export function EntitlementsPlaceholder({ onPress }: { onPress: () => void }) {
  // The colours that have no kit theme name come from AppTheme and are set inline, while the
  // stylesheet below holds only layout.
  const { crownColor, separatorBottomColor, separatorTopColor } = AppTheme.entitlementPlaceholder
  return (
    <Pressable accessibilityRole="button" onPress={onPress}>
      <Surface elevation={2} style={styles.card}>
        <QVAsset
          height={72}
          name="asset-Orders-entitlementCardTop"
          resizeMode="cover"
          style={styles.picture}
        />
        <View style={styles.content}>
          <View style={styles.text}>
            <QVLabel style={styles.label} variant="small">
              {t('BenefitsWorkflow:entitlementsPlaceholderText')}
            </QVLabel>
            <QVIcon iconStyles={{ color: crownColor }} name="IconCrown" size={16} />
          </View>
          <View style={[styles.separator, { backgroundColor: separatorBottomColor }]}>
            <View style={[styles.separatorTop, { backgroundColor: separatorTopColor }]} />
          </View>
          <View style={styles.action}>
            <QVLabel colorTheme="accent" weight="medium">
              {t('BenefitsWorkflow:entitlementsPlaceholderCta')}
            </QVLabel>
            <QVIcon colorTheme="accent" name="IconChevronRight" size={16} />
          </View>
        </View>
      </Surface>
    </Pressable>
  )
}

/**
 * The card needs overflow hidden for its rounded corners to clip the full-width picture. The
 * separator is two bars of the same height, 4, nested so that the top one covers 90% of the width
 * and the bottom colour shows in the last 10%.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%' },
  content: { gap: 12, padding: 16 },
  text: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  label: { flex: 1 },
  separator: { height: 4, borderRadius: 2 },
  separatorTop: { width: '90%', height: 4, borderRadius: 2 },
  action: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
})
