/*
 * Draws one round icon button per option in a pill and marks the selected one. It keeps no state:
 * a press reports the whole option, and the mark moves only when the parent passes a new selected.
 */
import { StyleSheet, View } from 'react-native'
import { QVButton } from '@kit'

import { AppColors } from '@app/components/theme/colors'

import type { DetailType } from './detailTypes'

type Props = {
  options: readonly DetailType[]
  selected: DetailType
  onPress: (option: DetailType) => void
}

export function DetailToggle({ options, selected, onPress }: Props) {
  return (
    <View accessibilityRole="radiogroup" style={[styles.pill, { backgroundColor: AppColors.white }]}>
      {options.map((option) => {
        // Compared by id, so selected need not be the same object as the one in options.
        const isSelected = option.id === selected.id
        return (
          <QVButton
            key={option.id}
            accessibilityLabel={option.label}
            aria-checked={isSelected}
            Icon={isSelected ? option.activeIcon : option.inactiveIcon}
            style={{ root: [styles.button, isSelected && { backgroundColor: AppColors.primary }] }}
            variant={isSelected ? undefined : 'semitransparent'}
            onPress={() => onPress(option)}
          />
        )
      })}
    </View>
  )
}

/**
 * A radius of 22 makes the 44 by 44 buttons round. The pill is 44 + 2 × 4 = 52 high, so its radius
 * of 30 exceeds half of that and rounds the ends fully.
 */
const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignSelf: 'center', gap: 8, padding: 4, borderRadius: 30 },
  button: { width: 44, height: 44, borderRadius: 22 },
})
