/** One plan, installment by installment. It comes from the list that is loaded already. */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { CollapsibleBand } from '@app/components/CollapsibleBand'
import { NoResults } from '@app/components/NoResults'
import { Paginator } from '@app/components/Paginator'
import { clampPage, COMMON_PAGES_SIZE, getLastPage, getPage } from '@app/components/Paginator/pages'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import { QVLabel, QVLoading, QVModal } from '@kit'

import { InstallmentCard } from './InstallmentCard'
import { getCreationDate, getTotals } from './plan'
import { PlanActions } from './PlanActions'

/**
 * Both params are required, so whoever navigates here has to supply the title along with the id.
 * This component itself reads only the id.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    PaymentPlanDetail: { paymentPlanId: PaymentPlan['payment_plan_id']; title: string }
  }
}

/**
 * The first page size on offer serves both as the initial size and as the limit above which the
 * paginator appears.
 */
const [{ value: FIRST_SIZE }] = COMMON_PAGES_SIZE

/**
 * Cuts the loaded installments into pages on the device, with no request per page. The paginator
 * depends on FIRST_SIZE and not on the chosen size; otherwise choosing a size that fits the whole
 * list would remove the control needed to go back to a smaller one.
 */
function Installments({ paymentPlan }: { paymentPlan: PaymentPlan }) {
  // Pages count from 0, so the previous button is disabled at 0 and the next one at the result of
  // getLastPage.
  const [page, setPage] = useState(0)
  const [size, setSize] = useState(FIRST_SIZE)
  const installments = paymentPlan.details?.installments_details ?? []
  const { length } = installments
  return (
    <>
      {getPage(installments, page, size).map((installment) => (
        <InstallmentCard key={installment.installment_number} installment={installment} />
      ))}
      {length > FIRST_SIZE ? (
        <Paginator
          selectedPage={page}
          pageLenght={length}
          itemsToShow={size}
          disabledPrevPage={page === 0}
          disabledNextPage={page === getLastPage(length, size)}
          onGoToPrevPage={() => setPage(clampPage(page - 1, length, size))}
          onGoToNextPage={() => setPage(clampPage(page + 1, length, size))}
          onChangePageSize={(newSize) => {
            // The page goes back to the start because its number means something else in another
            // size: with 35 installments, page 3 exists at 10 per page but not at 50.
            setSize(newSize)
            setPage(0)
          }}
        />
      ) : null}
    </>
  )
}

/**
 * Looks the plan up by id in the store on each drawing instead of receiving it as a param, so a
 * reloaded list shows here at once. A plan that is not in the list leads to the message instead of
 * the detail.
 */
export function PaymentPlanDetail({ route }: ScreenProps<'PaymentPlanDetail'>) {
  const { paymentPlanId } = route.params
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const paymentPlan = useAppSelector((state) =>
    state.paymentPlan.paymentPlans.find(({ payment_plan_id: id }) => id === paymentPlanId),
  )
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number ?? '')
  // While one of these is true the whole content gives way to the spinner. That unmounts the list
  // of installments, so its page and size start afresh afterwards.
  const loading = useAppSelector(
    ({ account, paymentPlan: plans }) =>
      plans.cancelPaymentPlanLoading ||
      plans.paymentPlansLoading ||
      plans.paymentPlanCouponLoading === true ||
      plans.clientDebtInfoLoading ||
      account.loadingGetAccount,
  )
  const [isCancelling, setCancelling] = useState(false)
  // Without the title an empty label is still drawn; it fills the row and keeps the actions at the
  // right edge.
  const { showDetailsSubtitle, showDetailsTitle } = UtilityConfiguration.paymentPlan.paymentPlanDetail

  // Keeps the current plan in the store equal to the one on screen, again whenever a reload brings
  // a new object. As a hook it has to stay above the early returns.
  useEffect(() => {
    if (paymentPlan) dispatch(planActions.setCurrentPaymentPlan(paymentPlan))
  }, [dispatch, paymentPlan])

  const close = () => setCancelling(false)
  // Closes the dialog before the request starts. `isCancelling` lives in this component and
  // outlasts the spinner, so the dialog would otherwise be back once loading ends.
  const cancel = () => {
    close()
    void dispatch(planActions.cancelPaymentPlan(paymentPlanId))
  }

  // Checked before the missing plan, or the failure message could flash up while the list is being
  // reloaded.
  if (loading) return <QVLoading loading style={styles.loading} />
  if (!paymentPlan)
    return <NoResults message={t('PaymentPlan:getPaymentPlanFailure')} style={styles.loading} />

  return (
    <QVErrorBoundary>
      <ScrollView bounces={false} style={{ backgroundColor: AppColors.background.appBackgroundColor }}>
        <CollapsibleBand
          first={{ title: t('PaymentPlan:createdAt'), subtitle: getCreationDate(paymentPlan) }}
          rows={getTotals(paymentPlan)}
        />
        <View style={[styles.content, { paddingBottom: bottom + 24 }]}>
          <View style={styles.title}>
            <QVLabel variant="subtitle1" weight="bold" style={styles.text}>
              {showDetailsTitle ? t('PaymentPlanWorkflow:installmentsList') : ''}
            </QVLabel>
            <PlanActions
              clientNumber={clientNumber}
              openCancelModal={() => setCancelling(true)}
              paymentPlan={paymentPlan}
            />
          </View>
          {showDetailsSubtitle ? (
            <QVLabel colorTheme="gray">{t('PaymentPlanWorkflow:subtitleStep5')}</QVLabel>
          ) : null}
          <Installments paymentPlan={paymentPlan} />
        </View>
      </ScrollView>
      <QVModal
        visible={isCancelling}
        title={t('PaymentPlan:cancelPaymentPlanAttempt')}
        onRequestClose={close}
        cancelButton={{ onPress: close }}
        acceptButton={{ text: t('PaymentPlan:void'), onPress: cancel }}
      >
        <QVLabel colorTheme="gray">{t('PaymentPlan:paymentPlanN', { id: paymentPlanId })}</QVLabel>
      </QVModal>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1, justifyContent: 'center' },
  content: { gap: 12, padding: 16 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  text: { flex: 1 },
})
