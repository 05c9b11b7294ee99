/*
 * Joins an anchor with a modal list of options. A press measures the anchor in the window, stores
 * that layout and only then opens; the list is first drawn invisible, reports its own size, and
 * `placeMenu` turns both measures into a position. What is typed becomes `query`, which either
 * filters the options here or is only passed on to the caller. A chosen option runs before the
 * menu closes, and a multiple choice leaves it open.
 */
import { isValidElement, useCallback, useMemo, useRef, useState, type ReactNode } from 'react'
import { Modal, Pressable, StyleSheet, useWindowDimensions, View, type LayoutChangeEvent } from 'react-native'

import { getIconLabel } from '@kit/QVIcon/accessibility'
import { QVSearchField } from '@kit/QVSearchField'
import { useTheme } from '@kit/theme'
import { generateLayoutMeasuresObject, getShadow } from '@kit/utils/style'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { Attribution } from './Attribution'
import { filterByQuery } from './filter'
import { ListView } from './ListView'
import { placeMenu } from './placement'
import type { QVMenuProps, SelectOption } from './types'

export { MenuOption } from './MenuOption'
export type { MenuOptionProps, MenuStyles, QVMenuProps, SelectOption } from './types'

const TOUCH_MARGIN = 10

/** An anchor of nothing but an icon has no text to be called by. */
const getAnchorLabel = (anchor: ReactNode) =>
  isValidElement<{ name?: string }>(anchor) ? getIconLabel(anchor.props.name) : undefined

const NOWHERE = generateLayoutMeasuresObject(0, 0, 0, 0)

/** An element that opens a list of options beside it when it is pressed. */
export function QVMenu<Option extends SelectOption>({
  accessibilityLabel,
  autoCompletePlaceholder,
  avoidOverlappingAnchor,
  children,
  dataTestId,
  disabled = false,
  filterOptions,
  fullWidth,
  horizontalOffset = 0,
  isMultiple,
  ItemSeparatorComponent,
  ListEmptyComponent,
  maxHeight,
  MenuOptionComponent,
  onClose,
  onOpen,
  onPress,
  onQueryChange,
  options,
  selectedOption,
  styles: given,
  verticalOffset = 0,
  withAutocomplete,
  withGoogleAttribution,
  withoutOpacity,
}: QVMenuProps<Option>) {
  const { Palette } = useTheme()
  const window = useWindowDimensions()
  const anchor = useRef<View>(null)
  const [anchorLayout, setAnchorLayout] = useState(NOWHERE)
  const [listSize, setListSize] = useState({ width: 0, height: 0 })
  const [isOpen, setIsOpen] = useState(false)
  const [query, setQuery] = useState('')

  // Measured at every press, since scrolling may have moved the anchor. The state is set inside
  // the callback because the measures arrive later than the call. Without a mounted anchor nothing
  // opens.
  const open = () =>
    anchor.current?.measureInWindow((x, y, width, height) => {
      setAnchorLayout(generateLayoutMeasuresObject(x, y, width, height))
      setIsOpen(true)
      onOpen?.()
    })

  // The back button, a touch outside and a single choice all end here, so `onClose` hears of each.
  const close = useCallback(() => {
    setIsOpen(false)
    // Options that the caller loaded for a term stay with that term.
    if (filterOptions) setQuery('')
    onClose?.()
  }, [filterOptions, onClose])

  // The callback runs first, so `onPress` or the option's action comes before `onClose`. Memoised
  // because the list builds its row handler from it, and a new identity would redraw the rows.
  const handleOptionPress = useCallback(
    (run: () => void) => {
      run()
      if (!isMultiple) close()
    },
    [close, isMultiple],
  )

  const changeQuery = (next: string) => {
    setQuery(next)
    onQueryChange?.(next)
  }

  // With `filterOptions` the term narrows the options; otherwise they show as given, and it is for
  // the caller to change them in answer to `onQueryChange`.
  const filteredOptions = useMemo(
    () => (filterOptions ? filterByQuery(options ?? [], query) : (options ?? [])),
    [filterOptions, options, query],
  )

  // Runs again when filtering changes the list's height, and the menu is then placed anew.
  const measureList = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height, width } = nativeEvent.layout
    setListSize({ height, width })
  }

  const place = placeMenu({
    anchor: anchorLayout,
    avoidOverlappingAnchor,
    fullWidth,
    horizontalOffset,
    list: listSize,
    verticalOffset,
    window,
  })
  // Four of the given styles belong to the list and its rows; the rest style the anchor. A new
  // list style must be taken out here too, or it would end up on the anchor.
  const { menu, menuOptionBase, menuOptionSelected, searchContainer, ...anchorStyle } = given ?? {}
  // Depends on the two members and not on `given`, which a caller may build anew at each render;
  // the memoised rows would then be drawn again each time.
  const rowStyles = useMemo(
    () => ({ menuOptionBase, menuOptionSelected }),
    [menuOptionBase, menuOptionSelected],
  )

  // The `View` around the children takes no touches, so a button used as an anchor can't swallow
  // the press.
  return (
    <>
      <Pressable
        accessibilityLabel={accessibilityLabel ?? getAnchorLabel(children)}
        accessibilityRole="button"
        aria-expanded={isOpen}
        disabled={disabled}
        hitSlop={TOUCH_MARGIN}
        onPress={open}
        ref={anchor}
        style={({ pressed }) => [
          fullWidth && styles.fullWidth,
          anchorStyle,
          pressed && !withoutOpacity && styles.pressed,
        ]}
        testID={dataTestId}
      >
        <View pointerEvents="none">{children}</View>
      </Pressable>
      <Modal
        animationType="fade"
        navigationBarTranslucent
        onRequestClose={close}
        statusBarTranslucent
        transparent
        visible={isOpen}
      >
        <View
          onLayout={measureList}
          style={[
            styles.menu,
            { backgroundColor: Palette.light['01'] },
            getShadow({ level: 2 }),
            place,
            menu,
            // Before it is measured the list would be seen to jump to its place.
            { opacity: listSize.height ? 1 : 0 },
          ]}
        >
          {withAutocomplete ? (
            <View style={[styles.search, searchContainer]}>
              <QVSearchField
                dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.searchInput)}
                onChange={changeQuery}
                placeholder={autoCompletePlaceholder}
                size="small"
                value={query}
                variant="gray"
              />
            </View>
          ) : null}
          <ListView
            dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.list)}
            filteredOptions={filteredOptions}
            handleOptionPress={handleOptionPress}
            isMultiple={isMultiple}
            ItemSeparatorComponent={ItemSeparatorComponent}
            ListEmptyComponent={ListEmptyComponent}
            maxHeight={maxHeight}
            MenuOptionComponent={MenuOptionComponent}
            onPress={onPress}
            propStyles={rowStyles}
            query={query}
            selectedOption={selectedOption}
            usableWindowHeight={window.height - 2 * USABLE_MARGIN}
            windowHeight={window.height}
          />
          {withGoogleAttribution ? (
            <Attribution dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.attribution)} />
          ) : null}
        </View>
        {/* Stands after the list, which is then the first to take the focus. */}
        <Pressable
          accessibilityLabel="Cerrar"
          accessibilityRole="button"
          onPress={close}
          style={StyleSheet.absoluteFill}
          tabIndex={-1}
        />
      </Modal>
    </>
  )
}

/**
 * Kept free above and below: a window 800 high leaves 800 - 2 * 48 = 704 for the list. It is read
 * only while rendering, so it may be declared after the component.
 */
const USABLE_MARGIN = 48

/**
 * `zIndex` holds the list over the closing `Pressable`, which comes later and fills the modal;
 * without it a touch on an option would close the menu. `overflow` clips the rows to the rounded
 * corners.
 */
const styles = StyleSheet.create({
  fullWidth: { width: '100%' },
  pressed: { opacity: 0.5 },
  menu: {
    position: 'absolute',
    zIndex: 1,
    borderRadius: 8,
    minWidth: 160,
    overflow: 'hidden',
    paddingVertical: 4,
  },
  search: { paddingHorizontal: 8, paddingVertical: 4 },
})
