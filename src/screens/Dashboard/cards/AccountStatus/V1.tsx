/*
 * Condenses the account's status into a single action card whose press, header button and
 * description all follow from the same few flags. useAccountStatus supplies the data, and the
 * helpers in amount decide whether the balance may be shown and which text describes it. From
 * these the component derives one main action, recharge or pay or none, and the header repeats
 * that action or offers a retry after a failed balance.
 */
import dayjs from 'dayjs'
import { View } from 'react-native'

import { canPayRecharges } from '@app/components/payments/cardMethods'
import { formatMoney } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { useAppSelector } from '@app/store/hooks'
import { capitalize } from '@common/text'
import { QVActionCard, type QVActionCardProps, QVLabel } from '@kit'
import { useNavigation } from '@react-navigation/native'

import { getDescription, isAmountWithheld } from './amount'
import { useAccountStatus } from './useAccountStatus'
import { Waves } from './Waves'

/**
 * The prop is optional, so undefined is stripped before the type of one element is taken.
 */
type HeaderAction = NonNullable<QVActionCardProps['headerActions']>[number]

/**
 * Shared by the action hint and the retry button; retry spreads it first and then replaces the
 * icon.
 */
const HEADER_ACTION_BUTTON_TEXT = {
  colorTheme: 'negative',
  Icon: 'IconChevronRight',
  iconPlacement: 'right',
  size: 'small',
  style: { root: { borderRadius: 100 } },
  variant: 'filled',
}

/**
 * A function, so that the colour is read from AppColors at each call and not once when the module
 * loads.
 */
const headerActionIcon = (): Partial<HeaderAction> => ({
  colorTheme: 'neutral',
  Icon: 'IconChevronRight',
  style: { backgroundColor: AppColors.actionNegative04, borderRadius: 100 },
})

/** Leads on; without an `onPress` of its own the icon leaves the press to the card. */
function getHeaderAction(onPress: () => void): HeaderAction {
  const action = { id: 'pay', isPrimary: true }
  return UtilityConfiguration.accountStatus.parameters.withActionHint
    ? { ...action, ...HEADER_ACTION_BUTTON_TEXT, children: t('BillsDetails:actionHint'), onPress }
    : { ...action, ...headerActionIcon() }
}

const LOADING_PROPS: QVActionCardProps['loadingProps'] = {
  strategy: 'internal',
  dataTestId: TEST_IDS.Dashboard.accountStatus.skeletonLoader.container,
  styles: { skeletonContainer: { padding: 16 } },
  items: [
    [
      [
        { height: 5, width: 192 },
        { height: 21, width: 192, marginTop: 16 },
        { height: 8, width: 192, marginTop: 12 },
      ],
      [{ height: 32, width: 32 }],
    ],
  ],
}

/** What the account owes, as one card to press; prepaid accounts are led to their recharge. */
export function AccountStatus() {
  const navigation = useNavigation<AppNavigation>()
  const { account, balance, balanceError, isPayableBalance, loading, message, pay, retry } =
    useAccountStatus()
  const { prepaid_recharge_minimum: minimumAmount, prepaid_recharge_maximum: maximumAmount } = useAppSelector(
    (state) => state.utility.configuration,
  )

  const { base, accountStatus, designTokens, recharge } = UtilityConfiguration
  const { show_negative_balance, show_zero_balance } = base.parameters.general
  const colorTheme = designTokens['balanceToPay-card-theme-text']
  // An account that hasn't arrived yet counts as not prepaid.
  const isPrepaid = Boolean(account?.is_prepaid)
  // True for an error, a null balance, or a zero or credit the tenant hides. It removes the amount
  // and also the way to pay.
  const isWithheld = isAmountWithheld({ balance, balanceError })
  // All three must hold: the tenant's button, a usable way to pay for recharges, and an account
  // whose payments aren't blocked.
  const canRecharge =
    recharge.parameters.rechargeButton.enabled && canPayRecharges() && !account?.payment_blocked

  const openRecharge = () => {
    eventMultitracking(analyticsEvents.INTENCION_DE_RECARGAR)
    navigation.navigate(ROUTES.RechargeWorkflow)
  }
  const payOrNothing = isPayableBalance && !isWithheld ? pay : undefined
  // A prepaid account that can't recharge falls back to paying, if its balance allows it. For a
  // regular account with 120 payable, this is pay; with -5 and credits hidden, the amount is
  // withheld and this is undefined.
  const mainAction = isPrepaid && canRecharge ? openRecharge : payOrNothing
  // Stays undefined without a main action, so the header has no button that leads nowhere.
  const headerAction = mainAction && getHeaderAction(mainAction)
  const retryAction = {
    ...HEADER_ACTION_BUTTON_TEXT,
    id: 'retry',
    isPrimary: true,
    Icon: 'IconRefresh',
    children: t('BillsDetails:retry'),
    onPress: retry,
  }

  // The header has three outcomes: retry for a failed balance on a regular account, the main
  // action's button if there is one, or nothing. Prepaid accounts never get retry, as their
  // description gives the recharge limits whatever the balance says.
  return (
    <QVActionCard
      BackgroundImage={Waves}
      classNames={{ innerContainer: { backgroundColor: AppColors['balanceToPay-card-color-bg'] } }}
      description={getDescription({
        balance,
        balanceError,
        isPrepaid,
        maximumAmount,
        message,
        minimumAmount,
      })}
      descriptionProps={{ colorTheme, variant: 'small' }}
      headerActions={balanceError && !isPrepaid ? [retryAction] : headerAction && [headerAction]}
      loading={loading}
      loadingProps={LOADING_PROPS}
      mainAction={mainAction}
      title={t(isPrepaid ? 'BillsDetails:rechargeTitle' : 'AccountDetails:accountStatus').toUpperCase()}
      titleProps={{ colorTheme, variant: 'xsmall', weight: 'medium' }}
    >
      {isWithheld ? null : (
        <View>
          <QVLabel colorTheme={colorTheme} variant="title1" weight="medium">
            {formatMoney(balance, show_zero_balance, show_negative_balance) || ''}
          </QVLabel>
          {accountStatus.parameters.withDate ? (
            <QVLabel colorTheme={colorTheme} variant="small">
              {capitalize(dayjs().format('MMMM YYYY'))}
            </QVLabel>
          ) : null}
        </View>
      )}
    </QVActionCard>
  )
}
