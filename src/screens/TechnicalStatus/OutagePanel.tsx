/*
 * Draws the card that tells whether the supply works. describeOutage turns the outage into a
 * state, colours and texts, and the panel adds the chips and the repair stage for an active outage
 * only. Two local flags open the bottom sheets, one with the full description and one with
 * OutageDetail. The caller's onReload is passed on unchanged to the detail and to the map screen,
 * so a reload from either place runs the same code.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Outage } from '@app/services/accountTypes'
import { QVBottomSheet, QVButton, QVIcon, QVLabel, Surface } from '@kit'

import { describeOutage, isTextTruncated, outageSettings, tellMoment, truncateText } from './outage'
import { OutageDetail } from './OutageDetail'

/**
 * Read once when the module loads, so these settings stay the same for as long as the app runs.
 */
const { map, truncateOutageSubtitle } = outageSettings
const ICON_SIZE = 24

/**
 * Both the chip and its label may shrink, so a long text, such as a moment worded by the backend,
 * gives way within the row instead of pushing past its edge.
 */
const Chip = ({ icon, text }: { icon: string; text: string }) => (
  <View style={[styles.chip, { backgroundColor: AppColors.light02 }]}>
    <QVIcon colorTheme="accent" name={icon} shade="04" size={20} />
    <QVLabel style={styles.text} variant="small">
      {text}
    </QVLabel>
  </View>
)

type Props = { outage?: Outage; onReload: () => void }

/** Whether the supply works, and how far the repair has come. */
export function OutagePanel({ outage, onReload }: Props) {
  const navigation = useNavigation<AppNavigation>()
  // The sheets have separate flags because they open from different buttons and show different
  // content: this one the stages of the repair, the next one the uncut subtitle.
  const [isDetailOpen, setIsDetailOpen] = useState(false)
  const [isTextOpen, setIsTextOpen] = useState(false)
  // Accepts a missing outage and describes it as inactive, so the card has an icon, colours and a
  // title before any outage is known.
  const { background, color, icon, since, state, subtitle, title } = describeOutage(outage)
  // The three values below exist only in this state. A future outage that already has a completion
  // date still shows no chips and no stage.
  const isActive = state === 'active'
  // An empty or missing status gives undefined even when the rest of status_detail is there. This
  // value decides both the stage row, which opens the detail sheet, and the map button, which also
  // needs map.enabled.
  const stage = isActive && outage?.status_detail?.status ? outage.status_detail : undefined
  const completion = isActive ? tellMoment(outage?.completion_at) : undefined
  // A count of 0 hides the chip. The conditions in the markup are ternaries ending in null,
  // because a bare && would hand the 0 itself to React Native, which can't draw a number outside a
  // text element.
  const affected = isActive ? outage?.affected_user_amount : undefined

  // The map receives the reload callback as a route parameter, so it keeps the one that was
  // current when the button was pressed. The text sheet shows the subtitle uncut, while the card
  // may show the shortened one.
  return (
    <Surface style={styles.card} testID={TEST_IDS.CustomerSupport.technicalStatusView.technicalStatus.card}>
      <View style={[styles.status, { backgroundColor: background }]}>
        <QVIcon colorTheme={color} name={icon} shade="04" size={ICON_SIZE} />
        <View style={styles.texts}>
          {title ? <QVLabel weight="medium">{title}</QVLabel> : null}
          {subtitle ? (
            <QVLabel variant="small">{truncateOutageSubtitle ? truncateText(subtitle) : subtitle}</QVLabel>
          ) : null}
          {since ? (
            <QVLabel variant="small" weight="medium">
              {since}
            </QVLabel>
          ) : null}
          {map.enabled && (isTextTruncated(subtitle) || stage) ? (
            <View style={styles.actions}>
              {isTextTruncated(subtitle) ? (
                <QVButton size="small" variant="text" onPress={() => setIsTextOpen(true)}>
                  {t('TechnicalStatus:seeDetail')}
                </QVButton>
              ) : null}
              {stage ? (
                <QVButton
                  colorTheme="primary"
                  Icon="IconMapPin"
                  size="small"
                  onPress={() => navigation.navigate(ROUTES.CutMap, { getTechnicalStatus: onReload })}
                >
                  {t('TechnicalStatus:map')}
                </QVButton>
              ) : null}
            </View>
          ) : null}
        </View>
      </View>
      {completion || affected ? (
        <View style={styles.chips}>
          {completion ? <Chip icon="IconClock" text={completion} /> : null}
          {affected ? <Chip icon="IconUsers" text={String(affected)} /> : null}
        </View>
      ) : null}
      {stage ? (
        <View style={styles.stage}>
          <QVIcon colorTheme="accent" name="IconTruckDelivery" shade="04" size={ICON_SIZE} />
          <View style={styles.texts}>
            <QVLabel weight="medium">{stage.status_label}</QVLabel>
            <QVLabel colorTheme="gray" variant="small">
              {stage.status_description}
            </QVLabel>
          </View>
          <QVButton variant="text" onPress={() => setIsDetailOpen(true)}>
            {t('TechnicalStatus:detail')}
          </QVButton>
        </View>
      ) : null}
      <QVBottomSheet adjustableHeight title={title} visible={isTextOpen} onClose={() => setIsTextOpen(false)}>
        <QVLabel colorTheme="gray">{subtitle}</QVLabel>
      </QVBottomSheet>
      <QVBottomSheet
        adjustableHeight
        scrolleable
        title={t('TechnicalStatus:cutDetail')}
        visible={isDetailOpen}
        onClose={() => setIsDetailOpen(false)}
      >
        <OutageDetail outage={outage} onReload={onReload} />
      </QVBottomSheet>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, padding: 16, gap: 16 },
  status: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  text: { flexShrink: 1 },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 16,
  },
  stage: { flexDirection: 'row', alignItems: 'center', gap: 12 },
})
