/*
 * Draws one card per measured concept that applies to the bill's rate, with a progress bar, the
 * registered value and its limit, and the excess where there is one. Above them stands a single
 * banner for all the cards. The figures, the variant and the banner's text are settled in the
 * limits module before anything is drawn, so the components here only choose order and colours.
 */
import { StyleSheet, View } from 'react-native'

import { QVButton, QVIcon, QVLabel, QVProgressBar, QVTooltip, SeparatorBar, Surface, useTheme } from '@kit'

import { useSummary } from '../context'
import { type ExceededItem, getBannerText, getInfo, type ProgressBarConcept, VARIANT } from './limits'

function ExceededBanner({ text }: { text?: string }) {
  const { bill, handlers, texts } = useSummary()
  const { Palette } = useTheme()
  const { button, description, title } = texts.consumptions.reiteration
  // Either reason is enough. A bill with reiteration shows the title and description even when no
  // text came, which is the case when just one concept is exceeded; a text without reiteration
  // stands alone, with no title or button.
  if (!bill.reiteration && !text) return null
  return (
    <View style={[styles.banner, { backgroundColor: Palette.error['01'] }]}>
      <QVIcon colorTheme="error" name="IconReceipt2" size={24} />
      <View style={styles.texts}>
        {bill.reiteration ? (
          <>
            <QVLabel variant="subtitle1" weight="medium">
              {title}
            </QVLabel>
            <QVLabel>{description}</QVLabel>
          </>
        ) : null}
        <QVLabel>{text}</QVLabel>
        {bill.reiteration && button ? (
          <QVButton variant="text" onPress={handlers.handleGoToReiteration}>
            {button}
          </QVButton>
        ) : null}
      </View>
    </View>
  )
}

function ProgressBarItem({ item }: { item: ExceededItem }) {
  const { formatters } = useSummary()
  const { Palette } = useTheme()
  const { excess, isExceeded, limit, min, progressValue, registered, title, tooltip, unit, variant } = item
  // Registered value, limit and excess share one unit, the one the bill gives for the registered
  // value.
  const write = (value: number) => `${formatters.numberFormatter(value)} ${unit}`
  // The smaller value goes left and the larger right. With a maximum of 10 and 12 registered the
  // pair is [10, 12] and index 1 marks the 12; with a minimum of 10 and 8 registered it is [8, 10]
  // and index 0 marks the 8. The mark follows the excess stated in the bill, so it relies on that
  // excess agreeing with these two values.
  const values = registered.value >= limit.value ? [limit, registered] : [registered, limit]
  // What went beyond a maximum is the larger value; what fell short of a minimum, the smaller one.
  const wrong = variant === VARIANT.PENALTY ? 0 : variant === VARIANT.EXCEEDED ? 1 : undefined
  // The bar's value is a ratio, not a percentage, and passes 1 when the limit is broken: 12
  // against a maximum of 10 is 1.2, and 8 against a minimum of 10 is turned round to 1.25. It is 0
  // when either value isn't positive.
  return (
    <Surface style={styles.card}>
      <QVLabel colorTheme="gray" variant="small">
        {title}
      </QVLabel>
      <QVProgressBar
        styles={{
          barContainer: {
            height: 12,
            borderRadius: 12,
            backgroundColor: min ? Palette.accent['03'] : Palette.light['04'],
          },
          progressBar: {
            borderRadius: 12,
            backgroundColor: Palette.accent['04'],
            ...(min && variant === VARIANT.DEFAULT && { borderRightWidth: 2, borderRightColor: '#FFFFFF' }),
          },
          overheadBar: { fill: Palette.error['04'], stroke: min ? '#FFFFFF' : 'transparent' },
        }}
        value={progressValue}
      />
      <View style={styles.row}>
        {values.map(({ label, value }, index) => (
          <View key={label} style={index > 0 && styles.end}>
            <QVLabel
              colorTheme={index === wrong ? 'error' : 'gray'}
              variant={index === 0 ? 'title2' : 'title1'}
              weight="medium"
            >
              {write(value)}
            </QVLabel>
            <QVLabel variant="small">{label}</QVLabel>
          </View>
        ))}
      </View>
      {isExceeded ? (
        <>
          <SeparatorBar />
          <View style={styles.row}>
            <QVLabel variant="subtitle2">{excess.label}</QVLabel>
            <View style={styles.excess}>
              {tooltip ? (
                <QVTooltip content={<QVLabel variant="small">{tooltip}</QVLabel>}>
                  <QVIcon colorTheme="error" name="IconInfoCircle" size={24} />
                </QVTooltip>
              ) : null}
              <QVLabel colorTheme="error" variant="subtitle2">
                {write(excess.value)}
              </QVLabel>
            </View>
          </View>
        </>
      ) : null}
    </Surface>
  )
}

/** What was registered, such as power, against its limit. */
export function ProgressBarCard({ concepts }: { concepts: readonly ProgressBarConcept[] }) {
  const { bill } = useSummary()
  // Concepts for other rates are left out here. A bill without a rate gives an empty list, and
  // then only its reiteration can still bring up the banner.
  const items = getInfo(concepts, bill)
  return (
    <View style={styles.items}>
      <ExceededBanner text={getBannerText(items, Boolean(bill.reiteration))} />
      {items.map((item) => (
        <ProgressBarItem key={item.id} item={item} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  items: { gap: 16 },
  card: { gap: 12, padding: 16, borderRadius: 12 },
  banner: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  end: { alignItems: 'flex-end' },
  excess: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
