/*
 * Lists the options as rows to tick, under an optional box that ticks or clears them together. It
 * holds no state: `chosen` comes in, a row's press goes to `onPress`, and the box sends a complete
 * new list through `onChange`. A changed `chosen` renews `renderItem` and so redraws the rows.
 */
import { useCallback } from 'react'
import { FlatList, StyleSheet, View, type ListRenderItemInfo } from 'react-native'

import { BUTTON_VARIANT, QVCheckBox } from '@kit/QVCheckBox'
import { CheckListRow } from '@kit/QVCheckList/CheckListRow'
import { getCoverage, isChecked } from '@kit/QVCheckList/selection'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { toggleListed, type Option, type SelectValue } from './choice'

type Props = {
  chosen: readonly SelectValue[]
  dataTestId?: string
  multiple: boolean
  onChange: (chosen: SelectValue[]) => void
  onPress(value: unknown): void
  options: readonly Option[]
  selectAllLabel?: string
  showSelectAll: boolean
}

const LOOK = { reversed: true, variant: BUTTON_VARIANT }

/**
 * The index keeps keys apart when two options share a value: 5 at places 0 and 3 gives "5-0" and
 * "5-3".
 */
const keyExtractor = ({ value }: Option, index: number) => `${value}-${index}`

/** The check list of the sheet. It draws only the rows in view, since a select may hold a thousand. */
export function OptionsList({
  chosen,
  dataTestId,
  multiple,
  onChange,
  onPress,
  options,
  selectAllLabel,
  showSelectAll,
}: Props) {
  // FlatList redraws its rows when this function changes, so all that a row reads from the props
  // must be in the list below; without `chosen` the ticks would go stale.
  const renderItem = useCallback(
    ({ index, item }: ListRenderItemInfo<Option>) => (
      <CheckListRow
        {...LOOK}
        dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.option, index)}
        isSimple={!multiple}
        isTicked={isChecked(item, chosen)}
        onPress={onPress}
        option={item}
        style={rowStyle}
      />
    ),
    [chosen, dataTestId, multiple, onPress],
  )

  // Undefined leaves out both the box and its header margin. The coverage is that of the listed
  // options, so a search narrows what the box stands for.
  const coverage = showSelectAll && multiple ? getCoverage(options, chosen) : undefined

  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={options}
      initialNumToRender={14}
      ItemSeparatorComponent={Gap}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyExtractor}
      ListHeaderComponent={
        coverage ? (
          <QVCheckBox
            {...LOOK}
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.selectAll)}
            indeterminate={coverage.isSome}
            onChange={() => onChange(toggleListed(options, chosen))}
            title={selectAllLabel}
            value={coverage.isAll}
          />
        ) : null
      }
      ListHeaderComponentStyle={coverage && styles.header}
      renderItem={renderItem}
      style={styles.list}
    />
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: 16 },
  header: { marginBottom: 8 },
  gap: { height: 8 },
  title: { flex: 1 },
})

const rowStyle = { title: styles.title }
