/*
 * Lists the stored digital vouchers page by page, with a sheet to filter them and a form to add
 * one. The applied filters drive everything: useVouchers serialises them, asks the store for the
 * first page whenever they change or the screen gains focus, and turns the stored result into
 * sections. Scrolling to the end asks for the next page. The screen keeps the filters and the open
 * or closed state of both overlays, because the loading view replaces the whole tree below it.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useMemo, useRef, useState } from 'react'
import { Image, SectionList, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { writeDate } from '@app/components/calendarDates'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { PressableRow } from '@app/components/orders/PressableRow'
import { AppColors } from '@app/components/theme/colors'
import { ActionBar, Heading } from '@app/components/vouchers/Page'
import type { Voucher } from '@app/components/vouchers/records'
import { VoucherItem } from '@app/components/vouchers/VoucherItem'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { DIGITAL_VOUCHER_CODE } from '@app/services/payments/constants'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { voucherActions } from '@app/store/order/vouchers'
import { Loading, QVBadge, QVButton, QVLabel } from '@kit'

import { AddVoucher, trackNewVoucher } from './AddVoucher'
import { FiltersSheet } from './FiltersSheet'
import {
  countFilters,
  type Filters,
  getVoucherSections,
  matchesSectionConditions,
  type Section,
  serializeFilters,
} from './selection'

const { filters: groups, pageSize, sectionConditions } = UtilityConfiguration.digitalVouchers.parameters
const INITIAL_PAGE = 1

type NoVouchersProps = { hasFailed: boolean; isFiltered: boolean; onRetry: () => void }

/**
 * A failure wins over active filters, so a failed request is never explained as a search without
 * results. Retry is offered for failures alone.
 */
function NoVouchers({ hasFailed, isFiltered, onRetry }: NoVouchersProps) {
  const [title, description] = hasFailed
    ? [t('DigitalVouchers:vouchersErrorTitle'), t('DigitalVouchers:vouchersErrorDescription')]
    : isFiltered
      ? [t('DigitalVouchers:vouchersFilteredTitle'), t('DigitalVouchers:vouchersFilteredDescription')]
      : [t('DigitalVouchers:vouchersEmptyTitle'), t('DigitalVouchers:vouchersEmptyDescription')]
  return (
    <View style={styles.empty}>
      <Image resizeMode="contain" source={AssetRegistry.Orders.noVouchers} style={styles.picture} />
      <QVLabel style={styles.centered} variant="subtitle1" weight="medium">
        {title}
      </QVLabel>
      <QVLabel colorTheme="gray" style={styles.centered}>
        {description}
      </QVLabel>
      {hasFailed ? (
        <QVButton variant="outlined" onPress={onRetry}>
          {t('WithoutData:update')}
        </QVButton>
      ) : null}
    </View>
  )
}

/** The pages of the customer's vouchers that were asked for here. */
function useVouchers(applied: Filters) {
  const dispatch = useAppDispatch()
  // Memoised by the identity of the map. This object is a dependency of fetchVouchers, so a new
  // one on each render would make the focus effect ask for the first page again and again.
  const filters = useMemo(() => serializeFilters(applied), [applied])
  const { storedPaymentMethods, storedPaymentMethodsError, storedPaymentMethodsLoading } = useAppSelector(
    (state) => state.order,
  )
  // The store may still hold the cards of another gateway.
  const [state, setState] = useState<'waiting' | 'failed' | 'listed'>('waiting')
  // Tells a further page from a fresh load, since the store has one loading flag for both.
  const [isLoadingMore, setIsLoadingMore] = useState(false)

  const fetchVouchers = useCallback(
    (page: number) => {
      // Set before the dispatch, so that the store's loading flag is already read as "more" when a
      // later page starts: page 1 gives false and the full loading view, page 2 gives true and the
      // spinner under the list.
      setIsLoadingMore(page !== INITIAL_PAGE)
      void dispatch(
        voucherActions.getStoredPaymentMethods(DIGITAL_VOUCHER_CODE, {
          paginated: true,
          page,
          page_size: pageSize,
          filters,
          // From here on the stored methods are the answer to a request of this hook, so they may
          // be shown.
          onDone: () => {
            setState('listed')
            setIsLoadingMore(false)
          },
          // A failure after a successful load keeps 'listed', and the vouchers in the store stay
          // on screen. A failure of the first load gives 'failed', which ends the waiting and
          // leaves the list empty, so that NoVouchers can explain it.
          onFailure: () => {
            setState((before) => (before === 'listed' ? before : 'failed'))
            setIsLoadingMore(false)
          },
        }),
      )
    },
    [dispatch, filters],
  )
  // The inner callback changes along with fetchVouchers, so new filters trigger a load while the
  // screen has focus, just as coming back from a voucher's detail does.
  useFocusEffect(useCallback(() => fetchVouchers(INITIAL_PAGE), [fetchVouchers]))

  const { next_page: nextPage, stored_payment_methods: methods } = storedPaymentMethods
  // Before the first success this is an empty list, whatever the store holds. The memo also keeps
  // that empty array the same between renders, so the sections aren't built again. Without
  // matching section conditions the vouchers go into one section whose empty title draws no
  // header.
  const vouchers = useMemo(() => (state === 'listed' ? ((methods ?? []) as Voucher[]) : []), [methods, state])
  const sections = useMemo(
    (): Section[] =>
      matchesSectionConditions(filters, sectionConditions)
        ? getVoucherSections(vouchers)
        : [{ title: '', data: vouchers }],
    [filters, vouchers],
  )
  // 'waiting' counts as loading even before the store has raised its flag. Later the flag decides,
  // except while a further page loads: the list must then stay mounted to keep its scroll
  // position.
  return {
    fetchVouchers,
    // The end of the list can be reached several times during one request, so a running load
    // blocks the next. A missing next page ends the paging.
    fetchMore: () => {
      if (!isLoadingMore && nextPage) fetchVouchers(nextPage)
    },
    hasFailed: storedPaymentMethodsError !== null,
    isLoading: state === 'waiting' || (storedPaymentMethodsLoading && !isLoadingMore),
    isLoadingMore,
    isEmpty: vouchers.length === 0,
    sections,
  }
}

/** What the customer has paid in advance, and may use, give away or add to. */
export function DigitalVouchers({ navigation }: ScreenProps<'DigitalVouchers'>) {
  const dispatch = useAppDispatch()
  const [applied, setApplied] = useState<Filters>(() => new Map())
  const [isFiltering, setIsFiltering] = useState(false)
  const [isAdding, setIsAdding] = useState(false)
  // Used by the footer: once the spinner has its layout, the list scrolls to the end so that it
  // comes into view.
  const list = useRef<SectionList<Voucher, Section>>(null)
  const { isEmpty, ...vouchers } = useVouchers(applied)
  // Counts values, not groups: two statuses and one format give 3. It feeds the badge, the text
  // for an empty list and the check that keeps the filter button.
  const activeCount = countFilters(applied)

  // Has to come after the hooks, whose order must not change between renders. It unmounts the
  // list, FiltersSheet and AddVoucher, so their own state starts afresh once loading ends, while
  // the state declared above survives.
  if (vouchers.isLoading) return <LoadingRender />

  const heading = (
    <Heading
      subtitle={t('DigitalVouchers:digitalVouchersSubtitle')}
      title={t('DigitalVouchers:digitalVouchersTitle')}
    />
  )
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      {isEmpty ? (
        <View style={[styles.screen, styles.content]}>
          {heading}
          <NoVouchers
            hasFailed={vouchers.hasFailed}
            isFiltered={activeCount > 0}
            onRetry={() => vouchers.fetchVouchers(INITIAL_PAGE)}
          />
        </View>
      ) : (
        <SectionList<Voucher, Section>
          ref={list}
          contentContainerStyle={styles.content}
          keyExtractor={({ stored_payment_method_token: token }) => token}
          ListFooterComponent={
            vouchers.isLoadingMore ? (
              <View
                style={styles.more}
                onLayout={() => list.current?.getScrollResponder()?.scrollToEnd({ animated: true })}
              >
                <Loading size={32} />
              </View>
            ) : null
          }
          ListHeaderComponent={heading}
          renderItem={({ item }) => {
            // The row and its chevron share `open`, so both lead to the same detail. The token
            // serves as the id of the route and as the list key, so it must be unique among the
            // listed vouchers.
            const { expires_in: end, stored_payment_method_token: id } = item
            const open = () => navigation.navigate(ROUTES.DigitalVoucherDetail, { id })
            return (
              <PressableRow onPress={open}>
                <VoucherItem
                  action={{ Icon: 'IconChevronRight', onPress: open }}
                  additionalInfo={`Vencimiento: ${writeDate(end) ?? ''}`}
                  elevation={2}
                  voucher={item}
                />
              </PressableRow>
            )
          }}
          renderSectionHeader={({ section: { title } }) =>
            title ? (
              <QVLabel colorTheme="gray" variant="small">
                {title}
              </QVLabel>
            ) : null
          }
          sections={vouchers.sections}
          stickySectionHeadersEnabled={false}
          onEndReached={vouchers.fetchMore}
          onEndReachedThreshold={0.2}
        />
      )}
      <ActionBar>
        <QVButton
          colorTheme="primary"
          Icon="IconPlus"
          size="large"
          onPress={() => {
            dispatch(trackNewVoucher())
            setIsAdding(true)
          }}
        >
          {t('DigitalVouchers:addVoucher')}
        </QVButton>
        {groups.length > 0 && (activeCount > 0 || !isEmpty) ? (
          <QVButton Icon="IconFilter" size="large" variant="outlined" onPress={() => setIsFiltering(true)}>
            <View style={styles.filter}>
              <QVLabel colorTheme="accent" weight="medium">
                {t('DigitalVouchers:filterVouchers')}
              </QVLabel>
              {activeCount > 0 ? <QVBadge>{activeCount}</QVBadge> : null}
            </View>
          </QVButton>
        ) : null}
      </ActionBar>
      <FiltersSheet
        applied={applied}
        visible={isFiltering}
        onApply={(filters) => {
          // isFiltering outlives the loading view, so without this the sheet would open again
          // after the load. The map that arrives is compared by identity: a new one leads to a
          // request for the first page even if its choices are the same.
          setIsFiltering(false)
          setApplied(filters)
        }}
        onClose={() => setIsFiltering(false)}
      />
      {isAdding ? (
        <AddVoucher
          onClose={(hasAdded) => {
            // Closing unmounts AddVoucher, so the next opening starts with fresh state. The list
            // is loaded again from the first page only if something was added.
            setIsAdding(false)
            if (hasAdded) vouchers.fetchVouchers(INITIAL_PAGE)
          }}
        />
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 12, padding: 16 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  picture: { width: 200, height: 160 },
  centered: { textAlign: 'center' },
  more: { alignItems: 'center', padding: 24 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
