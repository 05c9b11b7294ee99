/** What can be done with the plan now: one thing as a button, several as a menu. */
import { StyleSheet, View } from 'react-native'

import { MenuOption } from '@app/components/MenuOption'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import { generatePlanDocumentName } from '@app/store/paymentPlan/names'
import { QVButton, QVIcon, QVLabel, QVMenu, SeparatorBar } from '@kit'

import { getPlanActions, type PlanActionId } from './plan'

/**
 * The Record type makes the compiler ask for a label whenever an action is added. Two actions,
 * coupon and download, share one text and differ in what they run.
 */
const labels: Record<PlanActionId, TextKey> = {
  cancel: 'PaymentPlan:cancelPaymentPlan',
  confirm: 'PaymentPlan:confirmPaymentPlan',
  coupon: 'PaymentPlan:downloadCoupon',
  pay: 'PaymentPlan:payPaymentPlan',
  download: 'PaymentPlan:downloadCoupon',
}

type Props = { clientNumber: string; openCancelModal: () => void; paymentPlan: PaymentPlan }

/**
 * getPlanActions decides which actions the plan allows; this component turns each id into a label,
 * a handler and a test id. The number of results then picks the form: nothing, a button or a menu.
 */
export function PlanActions({ clientNumber, openCancelModal, paymentPlan }: Props) {
  const dispatch = useAppDispatch()
  const { payment_plan_id: planId } = paymentPlan
  // Runs after a coupon was fetched successfully, and reloads the account's plans only where
  // configuration asks for it. The download action does not pass it on.
  const refresh = () => {
    if (UtilityConfiguration.paymentPlan.paymentMethods.coupon.withRefreshCurrentPaymentPlan.enabled) {
      void dispatch(planActions.getPaymentPlans(clientNumber))
    }
  }
  const open = (params?: { confirmAction: boolean }) => {
    // The workflow goes on with the plan that is current.
    dispatch(planActions.setCurrentPaymentPlan(paymentPlan))
    navigationRef.navigate(ROUTES.PaymentPlanWorkflow, params)
  }
  // Every id needs a handler here, even if the current plan does not offer it. The handlers are
  // built on each drawing, so they close over the plan and client number of that moment.
  const run: Record<PlanActionId, () => void> = {
    cancel: openCancelModal,
    // Confirming and paying open the same workflow; this parameter is what tells them apart, as
    // paying passes none.
    confirm: () => open({ confirmAction: true }),
    coupon: () =>
      void dispatch(planActions.getPaymentPlanCoupon(planId, clientNumber, { successCallback: refresh })),
    pay: () => open(),
    // Uses the same request as the coupon, but gives the file a name made from the plan's id and
    // leaves out the callback.
    download: () =>
      void dispatch(
        planActions.getPaymentPlanCoupon(planId, clientNumber, {
          fileName: generatePlanDocumentName(planId),
        }),
      ),
  }
  const options = getPlanActions(paymentPlan).map((id) => ({
    id,
    label: t(labels[id]),
    action: run[id],
    testID: `paymentPlan.action.${id}`,
  }))
  // Undefined when the list is empty, which the next check relies on to draw nothing.
  const [single] = options

  if (!single) return null
  if (options.length === 1) {
    // The download button shows just an icon, so the accessibility label is what still names it
    // for screen readers.
    const isDownload = single.id === 'download'
    return (
      <QVButton
        accessibilityLabel={single.label}
        colorTheme="primary"
        size="small"
        Icon={isDownload ? 'IconDownload' : undefined}
        onPress={single.action}
        dataTestId={single.testID}
      >
        {isDownload ? undefined : single.label}
      </QVButton>
    )
  }
  return (
    <QVMenu
      options={options}
      MenuOptionComponent={MenuOption}
      ItemSeparatorComponent={SeparatorBar}
      horizontalOffset={-130}
      dataTestId="paymentPlan.actions"
    >
      <View style={[styles.anchor, { backgroundColor: AppColors.actionAccent04 }]}>
        <QVLabel colorTheme="light" weight="medium">
          {t('PaymentPlan:actions')}
        </QVLabel>
        <QVIcon name="IconChevronDown" size={20} colorTheme="light" />
      </View>
    </QVMenu>
  )
}

const styles = StyleSheet.create({
  anchor: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 40,
    paddingHorizontal: 16,
    borderRadius: 8,
  },
})
