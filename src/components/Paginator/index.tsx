/*
 * Draws the controls of a paged list and leaves the paging to its caller. The size, the page and
 * the disabled arrows all come in as props, and each press or choice goes out through a callback;
 * nothing changes here until new props arrive. The sizes on offer are first cut to the length of
 * the list by getPageSizeOptions.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVIcon, QVLabel, QVSelect, Touchable } from '@kit'

import { QVSELECT_DEFAULT_PROPS } from '@app/components/selectProps'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'

import { COMMON_PAGES_SIZE, getPageSizeOptions, type PageSizeOption } from './pages'

/**
 * Leaves a margin of 6 on each side within the arrow's box of 36.
 */
const ARROW_SIZE = 24

type Props = {
  /** Counted from 0. */
  selectedPage: number
  /** Number of items in the whole list. */
  pageLenght: number
  /** Current page size. */
  itemsToShow: number
  /**
   * Expected from small to large, since the list is cut after the first size that holds all items.
   */
  pageOptions?: PageSizeOption[]
  /** Replaces the text that tells the number of items. */
  amountTextPage?: string
  /**
   * Gets the option's value, not its label: with 7 items the second common size reads 7 but passes
   * 10.
   */
  onChangePageSize?: (size: number) => void
  onGoToPrevPage?: () => void
  onGoToNextPage?: () => void
  /**
   * The row does not compare selectedPage with the length, so the caller must disable the arrows
   * at both ends. Otherwise the callbacks are called there too.
   */
  disabledPrevPage?: boolean
  disabledNextPage?: boolean
}

/** The row under a paged list: page size, number of items, and the way to the other pages. */
export function Paginator({
  selectedPage,
  pageLenght,
  itemsToShow,
  pageOptions = COMMON_PAGES_SIZE,
  amountTextPage,
  onChangePageSize,
  onGoToPrevPage,
  onGoToNextPage,
  disabledPrevPage = false,
  disabledNextPage = false,
}: Props) {
  // A caller's own pageOptions should be the same array from render to render, or the options are
  // built again each time. The default is one constant and meets this.
  const options = useMemo(() => getPageSizeOptions(pageOptions, pageLenght), [pageOptions, pageLenght])

  // The page is counted from 0 in the props and shown from 1. An empty amountTextPage is kept as
  // it is and hides the count; only an absent one gives the usual text.
  return (
    <View style={styles.row}>
      <View style={styles.group}>
        <QVSelect
          {...QVSELECT_DEFAULT_PROPS}
          accessibilityLabel={t('App:pageSize')}
          clearable={false}
          options={options}
          value={itemsToShow}
          onChange={(size) => onChangePageSize?.(Number(size))}
          style={selectStyles}
          dataTestId={TEST_IDS.paginator.select}
        />
        <QVLabel colorTheme="gray">{amountTextPage ?? `de ${pageLenght}`}</QVLabel>
      </View>
      <View style={styles.group}>
        <Arrow
          icon="IconChevronLeft"
          label={t('App:previousPage')}
          disabled={disabledPrevPage}
          onPress={onGoToPrevPage}
          dataTestId={TEST_IDS.paginator.prevButton}
        />
        <View style={[styles.page, { backgroundColor: AppColors.actionAccent01 }]}>
          <QVLabel colorTheme="accent" weight="semibold" dataTestId={TEST_IDS.paginator.page}>
            {selectedPage + 1}
          </QVLabel>
        </View>
        <Arrow
          icon="IconChevronRight"
          label={t('App:nextPage')}
          disabled={disabledNextPage}
          onPress={onGoToNextPage}
          dataTestId={TEST_IDS.paginator.nextButton}
        />
      </View>
    </View>
  )
}

type ArrowProps = {
  icon: string
  /**
   * Read out by screen readers, as the button shows nothing but an icon.
   */
  label: string
  disabled: boolean
  onPress?: () => void
  dataTestId: string
}

/**
 * The hitSlop of 4 on each side widens the touch area from 36 to 44. A disabled arrow also gets a
 * paler icon, while its background stays the same.
 */
function Arrow({ icon, label, disabled, onPress, dataTestId }: ArrowProps) {
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={[styles.arrow, { backgroundColor: AppColors.actionNeutral01 }]}
      testID={dataTestId}
    >
      <QVIcon
        name={icon}
        size={ARROW_SIZE}
        colorTheme={disabled ? 'light' : 'neutral'}
        shade={disabled ? '04' : '05'}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  group: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  arrow: { width: 36, height: 36, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  page: { width: 28, height: 28, borderRadius: 6, alignItems: 'center', justifyContent: 'center' },
})

/**
 * Handed to the select as a plain object and kept outside the component, so it is the same one on
 * each render.
 */
const selectStyles = { width: 84 }
