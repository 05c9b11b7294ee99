/*
 * Draws the card for one appliance category, in a plain form and in one that folds open.
 * CategoryCard holds no state: callers decide what a press does and fill the slots for an action,
 * a mark and content underneath. FoldingCategoryCard builds on it, keeping the open state and
 * putting the loads into the children slot.
 */
import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SvgUri } from 'react-native-svg'

import { asLabel, formatNumberNoDecimals } from '@app/components/formatting'
import { t } from '@app/i18n'
import type { ConsumptionCategory } from '@app/services/smartConsumptionService'
import { QVIcon, QVLabel, SeparatorBar, Surface, Touchable } from '@kit'
import { Collapsible } from '@kit/Collapsible'

import { ApplianceItem } from './ApplianceItem'

/**
 * Sizes both the picture and the box around it. The box is drawn even when a category has no icon
 * or the icon fails to load, so the texts of all cards start at the same distance from the edge.
 */
const ICON_SIZE = 32

/**
 * Leave expanded undefined for a card that doesn't fold: aria-expanded then stays unset, whereas
 * false would announce a closed section.
 */
type Props = {
  category: ConsumptionCategory
  withoutConsumption?: boolean
  onPress: () => void
  disabled?: boolean
  expanded?: boolean
  /** At the right end, beside what can be pressed. */
  action?: ReactNode
  /** At the right end of what can be pressed. */
  mark?: ReactNode
  children?: ReactNode
}

/** A kind of appliances, with how many of them the simulation holds. */
export function CategoryCard({
  category: { icon, selections, title, usage },
  withoutConsumption = false,
  onPress,
  disabled = false,
  expanded,
  action,
  mark,
  children,
}: Props) {
  // Missing selections count as 0, so the text about the number of appliances is shown for an
  // untouched category too.
  const count = selections?.length ?? 0
  // The mark sits inside the Touchable and shares its press. The action sits beside it, so
  // pressing a button there doesn't also call onPress, and it keeps working when the card is
  // disabled.
  return (
    <Surface elevation={2} style={styles.card}>
      <View style={styles.row}>
        <Touchable
          accessibilityRole="button"
          aria-expanded={expanded}
          disabled={disabled}
          style={styles.touchable}
          onPress={onPress}
        >
          <View style={styles.icon}>
            {icon ? (
              <SvgUri height={ICON_SIZE} uri={icon} width={ICON_SIZE} onError={() => undefined} />
            ) : null}
          </View>
          <View style={styles.texts}>
            <QVLabel weight="semibold">{title}</QVLabel>
            {withoutConsumption ? null : (
              <QVLabel weight="semibold">{`${asLabel(formatNumberNoDecimals(usage))} kWh`}</QVLabel>
            )}
            <QVLabel colorTheme="gray" variant="small">
              {t('ConsumptionSimulator:appliancesCount', { count })}
            </QVLabel>
          </View>
          {mark}
        </Touchable>
        {action}
      </View>
      {children}
    </Surface>
  )
}

/** Opens to show the appliances that were loaded. */
export function FoldingCategoryCard({ category }: { category: ConsumptionCategory }) {
  // Each card has its own open state, starting closed, so opening one leaves the others as they
  // are.
  const [isOpen, setIsOpen] = useState(false)
  const selections = category.selections ?? []
  // An empty category can't be opened: its press is disabled and its chevron gets shade 02 instead
  // of 05.
  const isEmpty = selections.length === 0
  return (
    <CategoryCard
      category={category}
      disabled={isEmpty}
      expanded={isOpen}
      mark={
        <QVIcon
          colorTheme="accent"
          name={isOpen ? 'IconChevronUp' : 'IconChevronDown'}
          shade={isEmpty ? '02' : '05'}
        />
      }
      withoutConsumption
      onPress={() => setIsOpen(!isOpen)}
    >
      <Collapsible collapsed={!isOpen}>
        <View style={styles.loads}>
          {selections.map((load) => (
            <View key={load.id}>
              <SeparatorBar />
              <ApplianceItem appliance={load} />
            </View>
          ))}
        </View>
      </Collapsible>
    </CategoryCard>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 12 },
  touchable: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, paddingRight: 8 },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  texts: { flex: 1, gap: 2 },
  loads: { paddingHorizontal: 16 },
})
