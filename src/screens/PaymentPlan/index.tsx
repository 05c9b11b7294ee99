/** The payment plans of the current account, and the way to a new one where its debts allow it. */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { NoResults } from '@app/components/NoResults'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { restrictionMessage } from '@app/components/quickActions/destinations'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { PROCEDURE } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { AccountSelector } from '@app/navigation/TopBar/AccountSelector'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import type { PaymentPlan as Plan } from '@app/services/paymentPlansService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as planActions } from '@app/store/paymentPlan/actions'
import type { AppThunk, RootState } from '@app/store/types'
import { QVButton, QVIcon, QVLabel, QVLoading } from '@kit'

import { getPaymentPlanFormId, PAYMENT_PLAN_FORM_TYPE } from './activation'
import { PaymentPlanCard } from './PaymentPlanCard'
import { getReason } from './reason'

/**
 * Adds this route to the shared map by declaration merging, which is what lets
 * ScreenProps<'PaymentPlan'> type `route.params`. The params may be undefined, so the screen has
 * to read them with `?.`.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    PaymentPlan: { useAccountSelector?: boolean } | undefined
  }
}

type Props = ScreenProps<'PaymentPlan'>

/** The screen before this one has to be back in sight, or the dialog would go with this one. */
const RESTRICTION_DELAY = 500

/**
 * Four flags from two slices count as one state, since the permissions and the client number read
 * below belong to an account that may still be arriving or changing. Boolean() keeps the result a
 * plain true or false.
 */
const areAccountsLoading = ({ account, auth }: RootState) =>
  Boolean(
    auth.loading ||
    account.loadingGetAccount ||
    account.loadingGetAccounts ||
    account.changeAccountAndViewLoading,
  )

/**
 * Only an explicit false forbids. With no current account, or with both flags undefined, this
 * gives true; with can_manage_payment_plan true and can_view_payment_plan false it gives false. It
 * therefore means something only once the accounts have loaded, and usePlans checks that first.
 */
const selectMayManage = ({ account: { currentAccount } }: RootState) =>
  currentAccount?.can_manage_payment_plan !== false && currentAccount?.can_view_payment_plan !== false

/** A new plan starts from nothing: neither a plan that was looked at before nor one left half-way may go on in it. */
const prepareNewPlan = (): AppThunk => (dispatch, getState) => {
  // The state is read when the thunk runs, not when the screen was drawn, so the data belongs to
  // the account that is current at the press. Without a user or an account the fields are passed
  // on as undefined. The clean-up is dispatched before the new data and has to stay first, or it
  // could undo what was just set.
  const { account, auth } = getState()
  const { document_number, document_type, gender } = auth.currentUser ?? {}
  const client_number = account.currentAccount?.client_number
  dispatch(planActions.cleanCurrentPaymentPlanContext())
  dispatch(planActions.setNewPaymentPlanData({ client_number, document_number, document_type, gender }))
}

/**
 * Loads what the screen shows, again for each account. While another screen is on top nothing is loaded: a plan that
 * is being made or paid there lives in the same place.
 */
function usePlans(navigation: Props['navigation']): boolean {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const accountsLoading = useAppSelector(areAccountsLoading)
  const mayManage = useAppSelector(selectMayManage)
  const clientNumber = useAppSelector((state) => state.account.currentAccount?.client_number)
  // A ref and a state with different jobs: `askedFor` changes at once and without a redraw, to
  // stop a second request for the same account, while `loadedFor` changes after the request and
  // has to redraw the screen. Only the last account is remembered, so going from A to B and back
  // to A loads A again.
  const askedFor = useRef<string>(undefined)
  const [loadedFor, setLoadedFor] = useState<string>()
  const isReady = isFocused && !accountsLoading

  useEffect(() => {
    // Waits for the accounts, because the permission of an account that is still changing could
    // send the user away by mistake.
    if (!isReady || mayManage) return
    navigation.goBack()
    // The timer is not tied to the life of this screen: goBack may remove it before the delay is
    // over, and the message is still dispatched to the store.
    setTimeout(() => dispatch(restrictionMessage()), RESTRICTION_DELAY)
  }, [dispatch, isReady, mayManage, navigation])

  useEffect(() => {
    // Coming back from another screen makes `isReady` true again and runs this effect, but the
    // number still matches and nothing is loaded twice. Without a client number both sides are
    // undefined at first, so no request is made either.
    if (!isReady || !mayManage || askedFor.current === clientNumber) return
    // Has to be set before the request goes out, so that a run of the effect while the answer is
    // pending finds the account already asked for.
    askedFor.current = clientNumber
    void dispatch(planActions.loadAccountPlans()).then(() => setLoadedFor(clientNumber))
  }, [clientNumber, dispatch, isReady, mayManage])

  // The effect does nothing on arrival; the inner arrow is its cleanup and clears the current plan
  // when the screen is removed. Being covered by another screen does not trigger it, so the
  // workflow keeps its plan.
  useEffect(() => () => void dispatch(planActions.cleanCurrentPaymentPlanContext()), [dispatch])

  const isLoading = useAppSelector(
    ({ paymentPlan }) => paymentPlan.paymentPlansLoading || paymentPlan.clientDebtInfoLoading,
  )
  // The last comparison covers the drawing right after a change of account, when no loading flag
  // is up yet and the store may still hold the plans of the previous one. With loadedFor 'A' and
  // clientNumber 'B' the screen already counts as loading.
  return isLoading || accountsLoading || loadedFor !== clientNumber
}

/**
 * Shown when the account has a reason against a plan and no plans to list. Configuration picks one
 * of two forms: a general text with a button that opens the request form, or the reason itself
 * without a button. Links inside the text lead to a new procedure in both.
 */
function Refusal({ navigation, reason }: Pick<Props, 'navigation'> & { reason: string }) {
  const formCode = useAppSelector((state) => state.utility.configuration.payment_plan_form_code)
  const canAsk = UtilityConfiguration.paymentPlan.activationRequestButton.enabled
  return (
    <View style={styles.block} testID="paymentPlan.refusal">
      <QVIcon name="IconReceiptOff" size={64} colorTheme="warning" area style={{ alignSelf: 'center' }} />
      <QVLabel variant="title3" weight="bold" style={styles.centred}>
        {t('PaymentPlan:feasabilityFail')}
      </QVLabel>
      <QVLabel
        colorTheme="gray"
        withMarkdown
        style={styles.centred}
        markdownStyles={{ textgroup: { textAlign: 'center' } }}
        onLinkPress={() => navigation.navigate(ROUTES.NewProcedure, { type: PROCEDURE })}
      >
        {canAsk ? t('PaymentPlan:errorMessage') : reason}
      </QVLabel>
      {canAsk ? (
        <QVButton
          colorTheme="negative"
          variant="shadow"
          onPress={() =>
            navigation.navigate(ROUTES.UserForm, {
              formCode: getPaymentPlanFormId(formCode),
              formType: PAYMENT_PLAN_FORM_TYPE,
            })
          }
        >
          {t('PaymentPlan:request')}
        </QVButton>
      ) : null}
    </View>
  )
}

/**
 * Only the title depends on `hasPlans`; the subtitle and the button stay the same. What a press
 * does is left to the parent, which has to prepare the store before it navigates.
 */
function NewPlan({ hasPlans, onPress }: { hasPlans: boolean; onPress: () => void }) {
  return (
    <View style={styles.block}>
      <QVLabel variant="title3" weight="bold" style={styles.centred}>
        {t(
          hasPlans ? 'PaymentPlan:createPaymentPlanTitle' : 'PaymentPlan:createPaymentPlanTitleWhitoutPlans',
        )}
      </QVLabel>
      <QVLabel
        colorTheme="gray"
        withMarkdown
        style={styles.centred}
        markdownStyles={{ textgroup: { textAlign: 'center' } }}
      >
        {t('PaymentPlan:createPaymentPlanSubtitle')}
      </QVLabel>
      <QVButton
        colorTheme="primary"
        Icon="IconPlus"
        size="large"
        onPress={onPress}
        dataTestId="paymentPlan.new"
      >
        {t('PaymentPlan:newPaymentPlan').trim()}
      </QVButton>
    </View>
  )
}

type PlansProps = Pick<Props, 'navigation'> & { plans: readonly Plan[]; reason: string | null }

/**
 * When an account has plans but may not open another, the refusal block is not drawn, so the
 * tooltip beside the title is where the reason can be read. It sits inside the title row and
 * disappears with it. getReason shortens a reason that is a JSON map: {"debt":"Too old"} becomes
 * "Too old".
 */
function GeneratedPlans({ navigation, plans, reason }: PlansProps) {
  const { canViewGeneratedPaymentPlansLabel, generatedPaymentPlansTooltip } = UtilityConfiguration.paymentPlan
  const openDetail = (paymentPlanId: Plan['payment_plan_id']) =>
    navigation.navigate(ROUTES.PaymentPlanDetail, {
      paymentPlanId,
      title: t('PaymentPlan:paymentPlanN', { id: paymentPlanId }),
    })
  return (
    <View style={styles.plans}>
      {canViewGeneratedPaymentPlansLabel ? (
        <View style={styles.title}>
          <QVLabel variant="subtitle1" weight="bold">
            {t('PaymentPlan:generatedPaymentPlans')}
          </QVLabel>
          {generatedPaymentPlansTooltip && reason ? (
            <TextTooltip text={getReason(reason)}>
              <QVIcon name="IconInfoCircle" size={20} colorTheme="accent" />
            </TextTooltip>
          ) : null}
        </View>
      ) : null}
      {plans.map((plan) => (
        <PaymentPlanCard key={plan.payment_plan_id} paymentPlan={plan} onGoToPlanDetail={openDetail} />
      ))}
    </View>
  )
}

/**
 * Chooses what to show from three facts: whether the answers are known, the reason against a new
 * plan, and whether there are plans. With no reason the offer of a new plan appears, above the
 * list if there is one; with a reason and no plans, the refusal; with a reason and two plans, just
 * the list, if configuration lets it be seen.
 */
export function PaymentPlan({ navigation, route }: Props) {
  const dispatch = useAppDispatch()
  const { bottom } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  const isLoading = usePlans(navigation)
  const plans = useAppSelector((state) => state.paymentPlan.paymentPlans)
  // Null means that nothing speaks against a new plan. Any text is an answer too, which is why
  // `isKnown` accepts either a reason or loaded debts, but not a failed list of plans.
  const reason = useAppSelector((state) => state.paymentPlan.clientDebtInfoError)
  const failure = useAppSelector((state) => state.paymentPlan.paymentPlansError)
  // Without the list nobody can tell whether there is a plan already.
  const isKnown = useAppSelector(
    ({ paymentPlan }) =>
      paymentPlan.paymentPlansError === null &&
      (paymentPlan.clientDebtInfoError !== null || paymentPlan.clientDebtInfo.debts !== undefined),
  )
  const hasPlans = plans.length > 0
  const { accountSelector, container } = AppTheme.paymentPlan.paymentPlanScreen

  // The store is prepared before the navigation, so the workflow does not open on data from an
  // earlier plan. Tracking is started without waiting for it and does not hold the user back.
  const openNewPlan = () => {
    void eventMultitracking(analyticsEvents.INTENCION_GENERAR_PLAN_DE_PAGO)
    dispatch(prepareNewPlan())
    navigation.navigate(ROUTES.PaymentPlanWorkflow)
  }

  return (
    <QVErrorBoundary>
      {route.params?.useAccountSelector ? (
        <View style={[styles.account, { backgroundColor: AppColors.actionNeutral05 }, accountSelector]}>
          <AccountSelector />
        </View>
      ) : null}
      <ScrollView
        bounces={false}
        style={container}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
      >
        <QVLoading loading={isLoading} style={{ marginTop: height / 4 }}>
          {isKnown ? null : (
            <NoResults
              CustomIcon="IconWifiOff"
              message={getErrorMessage(failure, t('PaymentPlan:unreachable'))}
              onRefresh={() => void dispatch(planActions.loadAccountPlans())}
              style={styles.unknown}
            />
          )}
          {isKnown && reason !== null && !hasPlans ? (
            <Refusal navigation={navigation} reason={reason} />
          ) : null}
          {isKnown && reason === null ? <NewPlan hasPlans={hasPlans} onPress={openNewPlan} /> : null}
          {UtilityConfiguration.paymentPlan.canViewGeneratedPlans && hasPlans ? (
            <GeneratedPlans navigation={navigation} plans={plans} reason={reason} />
          ) : null}
        </QVLoading>
      </ScrollView>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  account: { paddingHorizontal: 16, paddingBottom: 12 },
  content: { flexGrow: 1, gap: 32, padding: 16, paddingTop: 24 },
  block: { alignItems: 'center', alignSelf: 'center', gap: 16, width: '90%', paddingVertical: 8 },
  centred: { textAlign: 'center' },
  unknown: { backgroundColor: 'transparent' },
  plans: { gap: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
