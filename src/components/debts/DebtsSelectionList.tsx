/** The debts as cards to tick. Presses that the rules refuse are explained at the card. */
import { useState } from 'react'
import { StyleSheet, type StyleProp, View, type ViewStyle } from 'react-native'
import type { WrappedFieldProps } from 'redux-form'

import { CardItem } from '@app/components/CardItem'
import {
  canItemBeSelected,
  getSelectedIndex,
  isInsideSelection,
  isSameDebt,
  multipleSelectionMethod,
  positionsOf,
  singleSelectionMethod,
} from '@app/components/debts/selection'
import { formatMoney } from '@app/components/formatting'
import { DrawerTitle } from '@app/components/DrawerTitle'
import { Paginator } from '@app/components/Paginator'
import { clampPage, COMMON_PAGES_SIZE, getLastPage, getPage } from '@app/components/Paginator/pages'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Debt } from '@app/services/accountTypes'
import { owedAmount } from '@app/services/payments/payload'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { consecutives } from '@common/collections'
import { QVButton, QVDetailDrawer, QVLabel } from '@kit'

import { DebtRows, FoldedDebtRows } from './DebtRows'
import { type DebtRow, getDebtRows, getDebtTitle, getDetailInfo, getPeriod } from './rows'

/**
 * Read once when the module loads, so these settings can't change between renders.
 * useNonConsecutiveWarning is a plain flag, not a hook.
 */
const {
  canDownloadBill,
  canDownloadPaymentVoucher,
  debtSelection,
  debtSelectionAction,
  useNonConsecutiveWarning,
} = UtilityConfiguration.paymentWorkflow.parameters
/**
 * Decides both how a press changes the selection and whether the list may be split into pages.
 */
const isMultiple = debtSelection.multipleSelection.enabled
const isDescending = debtSelection.datePriority.descendingPriority.enabled

/**
 * Made to be rendered by a redux-form field: the selection comes in as input.value and leaves
 * through input.onChange.
 */
type Props = WrappedFieldProps & {
  /**
   * The order matters: the selection rules work with positions in this array, not with positions
   * on the screen.
   */
  debts: readonly Debt[]
  /**
   * When true, only the debts at the selection's edge take a press, and refused presses are
   * explained in a tooltip.
   */
  validateConsecutiveDebts: boolean
  withPaginator?: boolean
  /** Parts of a debt are called and described otherwise than debts. */
  titleOf?: (debt: Debt) => string
  /**
   * Gives the rows inside the card; the details drawer doesn't use it and shows its own fixed set.
   */
  rowsOf?: (debt: Debt) => readonly DebtRow[]
  style?: StyleProp<ViewStyle>
}

/** The one thing that a card offers besides being ticked; this distributor offers none. */
function useDebtAction(showDetails: (debt: Debt) => void) {
  // Called ahead of the early returns, as hooks must run in the same order at each render.
  const dispatch = useAppDispatch()
  // One of the two download settings must be on for either action, even for the one that merely
  // shows details.
  if (!canDownloadBill && !canDownloadPaymentVoucher) return undefined
  if (debtSelectionAction === 'viewDetails') {
    return { label: t('debtSelection:seeDetails'), Icon: 'IconChevronRight', onPress: showDetails }
  }
  if (debtSelectionAction === 'downloadBillPaymentVoucher') {
    return {
      label: t('debtSelection:downloadBillPaymentVoucher'),
      Icon: 'IconDownload',
      onPress: (debt: Debt) =>
        void dispatch(billActions.downloadBillPaymentVoucher(debt.client_number, debt.external_id)),
    }
  }
  // With another action name the cards have no button.
  return undefined
}

export function DebtsSelectionList({
  debts,
  input,
  meta,
  style,
  validateConsecutiveDebts,
  withPaginator = true,
  titleOf = getDebtTitle,
  rowsOf = (debt) => getDebtRows(debt),
}: Props) {
  const dispatch = useAppDispatch()
  // redux-form hands over an empty string while a field has no value, so whatever isn't an array
  // counts as nothing selected.
  const selection: Debt[] = Array.isArray(input.value) ? input.value : []
  // The last refused press. The id ties the text to one card, so a new refusal moves the tooltip
  // there instead of opening a second one.
  const [refusal, setRefusal] = useState<{ id: string; text: string }>()
  // The debt whose details are open in the drawer; undefined keeps it closed.
  const [detailed, setDetailed] = useState<Debt>()
  const [size, setSize] = useState(COMMON_PAGES_SIZE[0].value)
  const [page, setPage] = useState(0)
  const action = useDebtAction(setDetailed)

  // A lone debt gets no check box, though its card still takes presses.
  const hasSeveral = debts.length > 1
  // A pager for a single page would only stand in the way.
  const isPaged = withPaginator && isMultiple && debts.length > COMMON_PAGES_SIZE[0].value
  // Where the oldest must be paid first, it is the first one that the customer sees.
  const ordered = validateConsecutiveDebts && !isDescending ? debts.toReversed() : debts
  // Pages are cut from the reordered copy. toReversed leaves debts itself untouched, which the
  // position lookups below rely on.
  const shown = isPaged ? getPage(ordered, page, size) : ordered
  // Counted in debts, not in what is shown. With five debts, no descending priority and two
  // selected, the edge is 5 - 2 = 3: a press at 3 unticks that debt, and one at 2 adds the next
  // older one.
  const edge = getSelectedIndex(selection, debts, isDescending)

  const toggle = (debt: Debt) => {
    // Looked up by id in the full list, because the index on the screen is off as soon as the list
    // is reversed or paged.
    const position = debts.findIndex((other) => isSameDebt(other, debt))
    if (!canItemBeSelected(validateConsecutiveDebts, position, edge, isDescending)) {
      // With the edge at 3 of five debts and no descending priority, a press at 4 is inside the
      // selection and gets the text on newer debts, while one at 1 lies beyond it and gets the
      // text on older debts.
      const text = isInsideSelection(position, edge, isDescending)
        ? t('PaymentWorkflow:newerDebtsTooltip')
        : t('PaymentWorkflow:olderDebtsTooltip')
      // The form's value stays as it was; only the tooltip opens.
      setRefusal({ id: debt.external_id, text })
      return
    }
    // A press that is accepted also clears an explanation left at another card.
    setRefusal(undefined)
    // Both methods take the same arguments. The single one ignores the old selection, so pressing
    // the selected debt again keeps it selected rather than clearing it.
    const next = (isMultiple ? multipleSelectionMethod : singleSelectionMethod)(selection, debt)
    // Judged on the selection as it will be after the press. This only warns: the new selection is
    // passed on either way.
    if (useNonConsecutiveWarning && !consecutives(positionsOf(next, debts))) {
      dispatch(snackbar.displayInfo(t('PaymentWorkflow:nonConsecutiveWarningText')))
    }
    input.onChange(next)
  }

  return (
    <View style={[styles.list, style]}>
      {meta.submitFailed && Boolean(meta.error) && (
        <QVLabel colorTheme="error" weight="medium" accessibilityLiveRegion="polite">
          {meta.error}
        </QVLabel>
      )}
      {shown.map((debt) => {
        const position = debts.findIndex((other) => isSameDebt(other, debt))
        // A required debt shows as ticked whatever the form's value holds, and its card is
        // disabled so that it can't be unticked.
        const isSelected = debt.required === true || selection.some((held) => isSameDebt(held, debt))
        return (
          <CardItem
            key={debt.external_id}
            elevation={1}
            isWhollyPressable
            selected={isSelected}
            showCheckBox={hasSeveral}
            disabled={debt.payable === false || debt.required === true}
            disabledStyle={
              debt.required === true ||
              !canItemBeSelected(validateConsecutiveDebts, position, edge, isDescending)
            }
            header={
              <QVLabel variant="subtitle1" weight="semibold">
                {titleOf(debt)}
              </QVLabel>
            }
            label={`${titleOf(debt)}, ${formatMoney(owedAmount(debt))}`}
            onPress={() => toggle(debt)}
            useTooltip={validateConsecutiveDebts}
            tooltipVisible={refusal?.id === debt.external_id}
            tooltipMessage={refusal?.text}
            closeTooltip={() => setRefusal(undefined)}
            testID={`debtsSelection.${debt.external_id}`}
          >
            <FoldedDebtRows rows={rowsOf(debt)} title={titleOf(debt)} />
            {action && (
              <QVButton
                variant="text"
                Icon={action.Icon}
                iconPlacement="right"
                disabled={!debt.downloadable}
                onPress={() => action.onPress(debt)}
              >
                {action.label}
              </QVButton>
            )}
          </CardItem>
        )
      })}
      {isPaged && (
        <Paginator
          selectedPage={page}
          pageLenght={debts.length}
          itemsToShow={size}
          disabledPrevPage={page === 0}
          disabledNextPage={page === getLastPage(debts.length, size)}
          onGoToPrevPage={() => setPage(clampPage(page - 1, debts.length, size))}
          onGoToNextPage={() => setPage(clampPage(page + 1, debts.length, size))}
          onChangePageSize={(newSize) => {
            setSize(newSize)
            // The old page may not exist with the new size: of 12 debts, page index 2 holds the
            // last two at five per page, but ten per page leaves only the indexes 0 and 1.
            setPage(0)
          }}
        />
      )}
      <QVDetailDrawer
        visible={detailed !== undefined}
        onClose={() => setDetailed(undefined)}
        width="100%"
        header={<DrawerTitle title={(detailed && getPeriod(detailed)) ?? ''} />}
        ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
      >
        {detailed && <DebtRows rows={getDetailInfo(detailed)} />}
      </QVDetailDrawer>
    </View>
  )
}

const styles = StyleSheet.create({ list: { gap: 16 } })
