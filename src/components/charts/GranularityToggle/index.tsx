import { StyleSheet, View } from 'react-native'

import type { Granularity } from '@app/services/consumptionTypes'

import { RoundSelector, type RoundSelectorOption } from '../RoundSelector'
import { Action } from './Action'

export { Action } from './Action'

export type GranularityLevel = {
  granularity: Granularity
  options?: RoundSelectorOption[]
  selectedValue?: string
  onChange: (value: string) => void
  /** Of the button that leads to this level, which `actionLabel` describes. */
  Icon: string
  actionLabel: string
  /** What is chosen here, where nothing is yet. */
  placeholder: string
}

type Props = {
  /** From the coarsest to the finest. */
  selectorOptions: GranularityLevel[]
  selectedGranularity: Granularity
  onChangeGranularity?: (granularity: Granularity) => void
  /** Keeps from going into more detail. */
  hideGranularityToggle?: boolean
}

/** Chooses what a chart shows at its granularity, and leads to the coarser and the finer one. */
export function GranularityToggle({
  selectorOptions,
  selectedGranularity,
  onChangeGranularity,
  hideGranularityToggle = false,
}: Props) {
  const index = selectorOptions.findIndex(({ granularity }) => granularity === selectedGranularity)
  const current = selectorOptions[index]
  const [coarser, finer] = [selectorOptions[index - 1], selectorOptions[index + 1]]
  const toAction = (level?: GranularityLevel) => ({
    Icon: level?.Icon,
    accessibilityLabel: level?.actionLabel,
    onPress: () => level && onChangeGranularity?.(level.granularity),
  })
  const canRefine = Boolean(finer?.options?.length) && !hideGranularityToggle

  return (
    <View style={styles.row}>
      {selectorOptions.length > 1 ? <Action {...toAction(coarser)} hidden={!coarser} /> : null}
      <RoundSelector
        options={current?.options ?? []}
        placeholder={current?.placeholder}
        style={styles.selector}
        value={current?.selectedValue}
        onChange={(value) => current?.onChange(String(value))}
      />
      {selectorOptions.length > 1 ? <Action {...toAction(finer)} hidden={!canRefine} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, paddingVertical: 12 },
  selector: { minWidth: 200, justifyContent: 'center' },
})
