/*
 * Renders the options of a menu as a virtualised list and decides which rows are marked. A press
 * goes from the row to `press`, which hands the option's own action, or else `onPress`, to
 * `handleOptionPress`; the parent runs it and decides about closing. Rows are redrawn through
 * `renderItem`, whose identity changes with the query and the selection.
 */
import { useCallback, useState, type ComponentType } from 'react'
import { FlatList, type ListRenderItemInfo } from 'react-native'

import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { MenuOption } from './MenuOption'
import type { ListViewProps, MenuOptionProps, SelectOption } from './types'

type Selection = Pick<ListViewProps, 'isMultiple' | 'query' | 'selectedOption'> & {
  firstOption?: SelectOption
}

/** While a term is typed, the first match is the one marked. */
export function isSelected(option: SelectOption, selection: Selection) {
  // A multiple choice compares values, a single one compares ids, strictly: `3` doesn't match
  // `'3'`. Without the check for a missing id, an option that has none would count as chosen while
  // `selectedOption` is undefined.
  const { firstOption, isMultiple, query, selectedOption } = selection
  if (isMultiple) return Array.isArray(selectedOption) && selectedOption.includes(option.value)
  if (option.id === undefined || option.id === null) return false
  return option.id === (query ? firstOption?.id : selectedOption)
}

const keyExtractor = (option: SelectOption, index: number) => String(option.id ?? index)

/** The options of an open menu. */
export function ListView<Option extends SelectOption>(props: ListViewProps<Option>) {
  const {
    dataTestId,
    filteredOptions,
    handleOptionPress,
    isMultiple,
    ItemSeparatorComponent,
    ListEmptyComponent,
    maxHeight,
    MenuOptionComponent,
    onPress,
    propStyles,
    query,
    selectedOption,
    usableWindowHeight,
    windowHeight,
  } = props
  // Worked out once, on mounting. In a window 900 high with 804 usable, no `maxHeight` gives
  // min(300, 804) = 300, and a `maxHeight` of 1000 is cut to 804.
  const [style] = useState(() => ({
    maxHeight: Math.min(maxHeight || windowHeight / 3, usableWindowHeight),
  }))
  const firstOption = filteredOptions[0]

  const press = useCallback(
    (option: Option) => handleOptionPress(option.action ?? (() => onPress?.(option)), option.value),
    [handleOptionPress, onPress],
  )

  const renderItem = useCallback(
    ({ index, item }: ListRenderItemInfo<Option>) => {
      // `false` as well as undefined picks the default row.
      const Row: ComponentType<MenuOptionProps<Option>> = MenuOptionComponent || MenuOption
      return (
        <Row
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.option, index)}
          item={item}
          label={item.label}
          onPress={press}
          selected={isSelected(item, { firstOption, isMultiple, query, selectedOption })}
          styles={propStyles}
        />
      )
    },
    [MenuOptionComponent, dataTestId, firstOption, isMultiple, press, propStyles, query, selectedOption],
  )

  return (
    <FlatList
      data={filteredOptions}
      initialNumToRender={12}
      ItemSeparatorComponent={ItemSeparatorComponent}
      keyboardShouldPersistTaps="always"
      keyExtractor={keyExtractor}
      ListEmptyComponent={ListEmptyComponent}
      renderItem={renderItem}
      style={style}
      testID={dataTestId}
    />
  )
}
