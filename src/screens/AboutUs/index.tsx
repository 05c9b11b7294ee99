/*
 * Lists the configured entries in their own order and closes with a card for the installed
 * version. That last card gets neither icon nor address, so it is drawn without a link.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { APP_VERSION } from '@app/services/appInformation'

import { AboutUsCard } from './AboutUsCard'

/** The distributor's own pages, and the installed version. */
export function AboutUs() {
  // Without `items` only the version card is left. Titles serve as React keys below, so two
  // entries must not share one.
  const { items = [] } = UtilityConfiguration.profile.aboutUs
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      {items.map((card) => (
        <AboutUsCard key={card.title} card={card} />
      ))}
      <AboutUsCard
        card={{
          title: t('AboutUs:version'),
          subtitle: APP_VERSION,
          dataTestId: TEST_IDS.AboutUs.versionCard,
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, gap: 12, padding: 16 } })
