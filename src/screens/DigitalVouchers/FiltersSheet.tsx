/*
 * Draws a bottom sheet with toggle chips for the filter groups of the configuration and hands the
 * finished selection to its parent. A tap goes through toggleFilter into the local state
 * `pending`, which is seeded from `applied`. The parent learns of the choice when the button calls
 * onApply; onClose passes no selection along.
 */
import { useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVBottomSheet, QVButton, QVLabel } from '@kit'

import { buildMapFromActive, type Filters, toggleFilter } from './selection'

const { filters: groups } = UtilityConfiguration.digitalVouchers.parameters

/**
 * Being active picks the pair of colours and the press picks within it, so a touch shows in both
 * states: an active chip turns actionAccent03 while pressed, an inactive one gray02.
 */
function getChipColor(isActive: boolean, isPressed: boolean) {
  if (isActive) return isPressed ? AppColors.actionAccent03 : AppColors.actionAccent04
  return isPressed ? AppColors.gray02 : AppColors.light03
}

const FilterChip = ({
  isActive,
  label,
  onPress,
}: {
  isActive: boolean
  label: string
  onPress: () => void
}) => (
  <Pressable
    accessibilityRole="checkbox"
    aria-checked={isActive}
    style={({ pressed }) => [styles.chip, { backgroundColor: getChipColor(isActive, pressed) }]}
    onPress={onPress}
  >
    <QVLabel colorTheme={isActive ? 'light' : 'gray'}>{label}</QVLabel>
  </Pressable>
)

type Props = { applied: Filters; visible: boolean; onApply: (filters: Filters) => void; onClose: () => void }

/** Narrows the list. What is chosen counts once it is applied. */
export function FiltersSheet({ applied, onApply, onClose, visible }: Props) {
  // The map gets an entry for each configured group, so a key in `applied` that has no configured
  // group is left out of what onApply receives. The initialiser runs on mount; to be seeded again,
  // the sheet has to mount anew.
  const [pending, setPending] = useState(() => buildMapFromActive(applied))
  return (
    <QVBottomSheet adjustableHeight visible={visible} onClose={onClose}>
      <View style={styles.groups}>
        {groups.map(({ key, options, title }) => (
          <View key={key} style={styles.group}>
            <QVLabel weight="medium">{title}</QVLabel>
            <View style={styles.chips}>
              {options.map(({ label, value }) => (
                <FilterChip
                  key={value}
                  isActive={pending.get(key)?.has(value) ?? false}
                  label={label}
                  onPress={() => setPending(toggleFilter(pending, key, value))}
                />
              ))}
            </View>
          </View>
        ))}
        <QVButton colorTheme="primary" size="large" onPress={() => onApply(pending)}>
          {t('DigitalVouchers:filterVouchers')}
        </QVButton>
      </View>
    </QVBottomSheet>
  )
}

const styles = StyleSheet.create({
  groups: { gap: 24, paddingBottom: 16 },
  group: { gap: 12 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 16, borderRadius: 20 },
})
