/*
 * Shows the bills of the current account and leads a press on one of them to a download, the smart
 * bill flow or the details screen. A layout effect starts the loading, the outcome comes back
 * through the store, and draw turns the combined state into skeletons, a refusal, a message or the
 * list. The permission to view the history guards both the request and the drawing, while a
 * refused action on a single bill opens one shared modal.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { Banner } from '@app/components/bills/Banner'
import type { DownloadOptions } from '@app/components/bills/billDownload'
import { DownloadDialog } from '@app/components/bills/DownloadDialog'
import { HistorySkeletons } from '@app/components/bills/HistorySkeletons'
import { useShownAccount } from '@app/components/bills/useShownAccount'
import { NoResults } from '@app/components/NoResults'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Bill } from '@app/services/billTypes'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { BillsHistoryLayout } from './BillsHistoryLayout'

const PROCEDURE_TYPE = 'Forms::Procedure'

/** The bills of the current account. */
export function Bills() {
  const dispatch = useAppDispatch()
  const navigation: AnyNavigation = useNavigation()
  const { account, isChanging } = useShownAccount()
  const { bills, billsError, billsLoading } = useAppSelector((state) => state.bill)
  const formCode = useAppSelector((state) => state.utility.configuration.profile_upgrade_form_code)
  const [isRestrictionVisible, setIsRestrictionVisible] = useState(false)

  const accountId = account?.id
  // Only an explicit false refuses; while the permission is unset the bills are asked for.
  const isRefused = account?.can_view_bill_history === false
  // Depends on both flags as well as on the account. When a change of account ends, isChanging
  // turns false, load becomes a new function and the effect runs it, this time with a request.
  const load = useCallback(() => {
    if (accountId !== undefined && !isRefused && !isChanging) void dispatch(billActions.getBills(accountId))
  }, [accountId, dispatch, isChanging, isRefused])
  // Asked for before anything is drawn: the store may still hold another account's bills.
  useLayoutEffect(load, [load])

  // Runs the action unless the permission is exactly false, in which case the modal explains the
  // refusal.
  const restrict = (isAllowed: boolean | null | undefined, run: () => void) => {
    if (isAllowed === false) setIsRestrictionVisible(true)
    else run()
  }

  const handleDownload = (bill: Bill, options?: DownloadOptions) => {
    if (!account) return
    restrict(account.can_download_bill, () => void dispatch(billActions.downloadBill(account, bill, options)))
  }

  const handleSmartBill = ({ external_id }: Bill) => {
    if (!account) return
    restrict(account.can_view_smart_bill, () => {
      void dispatch(billActions.initSmartBillFlow(external_id, account.client_number, navigation))
    })
  }

  const openBill = (bill: Bill) => {
    // The params differ by version: V0, which an unset version also means, is handed the whole
    // bill, the others just its id and period.
    const isLegacy = (UtilityConfiguration.billDetails.version || 'V0') === 'V0'
    if (!isLegacy) {
      navigation.navigate(ROUTES.BillDetails, { externalId: bill.external_id, period: bill.period })
      return
    }
    // The first generation of the details draws the smart bill.
    restrict(account?.can_view_smart_bill, () => navigation.navigate(ROUTES.BillDetails, { bill }))
  }

  const draw = () => {
    // This check has to come first, or the bills of the account before would show during a change.
    // For a refused account billsLoading is ignored: load asks for nothing then, and a request
    // begun for another account could keep skeletons in place of the refusal.
    if (isChanging || (billsLoading && !isRefused)) return <HistorySkeletons withSubtitle />
    if (isRefused) {
      return (
        <NoResults
          message={t('RestrictionModal:informationDescription')}
          onLinkPress={() => navigation.navigate(ROUTES.UserForm, { formCode, formType: PROCEDURE_TYPE })}
        />
      )
    }
    // An error wins over an empty list in the choice of message, and it also hides bills still
    // held from an earlier load. Without an account the refresh does nothing, because load has no
    // id to ask with.
    if (billsError || !account || bills.length === 0) {
      return (
        <NoResults
          colorTheme="error"
          CustomIcon="IconExclamationCircle"
          message={t(billsError ? 'BillsHistory:messageError' : 'BillsHistory:messageNoBills')}
          onRefresh={load}
        />
      )
    }
    return (
      <BillsHistoryLayout
        bills={bills}
        loading={billsLoading}
        onDownloadBill={handleDownload}
        onOpenBill={openBill}
        onRefresh={load}
        onSmartBillDetail={handleSmartBill}
      />
    )
  }

  return (
    <View style={styles.screen}>
      <Banner />
      <View style={styles.screen}>{draw()}</View>
      <DownloadDialog />
      <RestrictionModal
        visible={isRestrictionVisible}
        onRequestClose={() => setIsRestrictionVisible(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
