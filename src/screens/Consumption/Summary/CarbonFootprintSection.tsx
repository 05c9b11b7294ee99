/*
 * Shows the carbon footprint of one billed period: a sentence with its total, a sideways row of
 * cards with its equivalences, and a way into the history of that metric. The total and the cards
 * are read from the same record through readConcept, with the selectors that the configuration
 * lists. Without a total the whole section stays away, while a missing equivalence only loses its
 * own card. Cards and history button share Frame, which draws the gradient border.
 */
import { useNavigation } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { GradientFill } from '@app/components/GradientFill'
import { useConditions } from '@app/components/hooks'
import { openHistory } from '@app/components/charts/openHistory'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { type ConceptRecord, METRICS } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel, Touchable } from '@kit'

import { readConcept } from './values'

const { carbonFootprint, redirectToCarbonFootprintHistory } = UtilityConfiguration.consumption.parameters

/**
 * The border is no border style: the gradient lies behind, and the body covers it except for the
 * padding of the frame, so the gradient shows as an edge of BORDER on each side. The body grows to
 * fill a card of fixed height, which keeps that edge even.
 */
const Frame = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.frame, style]}>
    <GradientFill
      angle={45}
      colors={[AppColors.baseSuccessGradientStart, AppColors.baseSuccessGradientEnd]}
      radius={RADIUS}
    />
    <View style={[styles.body, { backgroundColor: AppColors.light02 }]}>{children}</View>
  </View>
)

/** What the last period weighs for the climate, in things of every day. */
export function CarbonFootprintSection({ lastPeriod }: { lastPeriod: ConceptRecord }) {
  const navigation: AnyNavigation = useNavigation()
  // Stays above the early return, since React needs the same hooks in the same order on each
  // render.
  const kpis = useConditions(carbonFootprint.kpis)
  const footprint = readConcept(lastPeriod, carbonFootprint.concept)
  // Older backends don't tell it.
  if (footprint.value === undefined) return null
  // What readConcept returns is spread last, so its value and text win over fields of the same
  // name in the selector, while label and icon come through from there. Comparing with undefined
  // keeps an equivalence of 0 on the screen.
  const equivalences = kpis
    .map((kpi) => ({ ...kpi, ...readConcept(lastPeriod, kpi) }))
    .filter(({ value }) => value !== undefined)

  return (
    <View style={styles.section}>
      <QVLabel variant="title3" weight="medium">
        {t('Consumption:carbonFootprintTitle')}
      </QVLabel>
      <QVLabel>{t('Consumption:carbonFootprintSubtitle', { total: footprint.text })}</QVLabel>
      {equivalences.length > 0 ? (
        <ScrollView horizontal contentContainerStyle={styles.cards} showsHorizontalScrollIndicator={false}>
          {equivalences.map(({ label, icon, text }) => (
            <Frame key={label} style={styles.card}>
              <View style={styles.row}>
                <View style={styles.texts}>
                  <QVLabel colorTheme="gray" variant="small" weight="semibold">
                    {label}
                  </QVLabel>
                  <QVLabel variant="title3" weight="medium">
                    {text}
                  </QVLabel>
                </View>
                <QVIcon colorTheme="success" name={icon} shade="03" size={34} />
              </View>
            </Frame>
          ))}
        </ScrollView>
      ) : null}
      {redirectToCarbonFootprintHistory.enabled ? (
        <Frame>
          <Touchable
            accessibilityLabel={t('Consumption:carbonFootprintButton')}
            style={styles.row}
            onPress={() => openHistory(navigation, METRICS.CARBON_FOOTPRINT)}
          >
            <QVLabel style={styles.texts} weight="medium">
              {t('Consumption:carbonFootprintButton')}
            </QVLabel>
            <QVIcon colorTheme="success" name="IconChevronRight" size={24} />
          </Touchable>
        </Frame>
      ) : null}
    </View>
  )
}

const RADIUS = 8
/**
 * Also taken off the radius of the body: 8 outside and 2 of border leave 6 inside, so that both
 * curves run parallel around the corners.
 */
const BORDER = 2

const styles = StyleSheet.create({
  section: { gap: 12 },
  cards: { gap: 8 },
  card: { width: 222, height: 122 },
  frame: { padding: BORDER, borderRadius: RADIUS },
  body: { flexGrow: 1, justifyContent: 'center', borderRadius: RADIUS - BORDER },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
})
