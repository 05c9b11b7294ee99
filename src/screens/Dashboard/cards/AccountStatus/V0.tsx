/*
 * Draws the account's status as a coloured card: waves behind, title and balance in the body, and
 * an action row under a separator. Balance, error, loading flag and the pay and retry handlers
 * come from useAccountStatus; the component keeps no state of its own. While loading, body and
 * action row show skeletons. Afterwards an error wins in both places, putting its text where the
 * amount stands and a retry button where the way to pay would be.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import {
  Icon,
  mergeMultipleStyles,
  QVButton,
  QVLabel,
  QVSkeletonLoader,
  type QVSkeletonLoaderProps,
  SeparatorBar,
  useTheme,
} from '@kit'

import { getSettledText, INVALID_AMOUNT } from './amount'
import { useAccountStatus } from './useAccountStatus'
import { Waves } from './Waves'

/**
 * The same names as the keys of the style sheet at the end, so a new part has to be added in both
 * places before a theme can restyle it.
 */
type Part = 'card' | 'body' | 'header' | 'amount' | 'separator' | 'action' | 'settled'

/**
 * Merges an optional field into the kit's own theme interface. This exists for the type checker
 * alone; at run time the field may be absent, hence the optional chaining where it is read.
 */
declare module '@kit/theme/types' {
  interface KitTheme {
    /** A user type may restyle the card part by part. */
    dashboard?: { accountStatus?: Partial<Record<Part, StyleProp<ViewStyle>>> }
  }
}

const TOOLTIP_ICON_SIZE = 26
const { skeletonLoader } = TEST_IDS.Dashboard.accountStatus

// As high as what they stand for, so that nothing below moves when it arrives.
const BODY_SKELETON_PROPS: QVSkeletonLoaderProps = {
  dataTestId: skeletonLoader.body,
  spacing: 0,
  items: [
    [
      [
        { height: 16, width: 140, marginTop: 0, marginBottom: 8 },
        { height: 12, width: 90, marginTop: 0, marginBottom: 0 },
      ],
    ],
    [[{ height: 21, width: '100%', marginTop: 13, marginBottom: 0 }]],
  ],
}

/**
 * The taller column takes 2 + 21 + 2 = 25; the padding of 12 above and below comes from the action
 * style around it, which makes 49 in all.
 */
const ACTION_SKELETON_PROPS: QVSkeletonLoaderProps = {
  alignment: 'center',
  dataTestId: skeletonLoader.action,
  spacing: 0,
  items: [
    [
      [{ height: 14, width: '100%', marginTop: 2, marginBottom: 2 }],
      [{ height: 21, width: 24, marginTop: 2, marginBottom: 2 }],
    ],
  ],
}

/** What the account owes, on the picture of the user's type, with the way to pay below. */
export function AccountStatus() {
  const { balance, balanceError, isPayableBalance, loading, message, pay, retry } = useAccountStatus()
  const theme = useTheme()
  const styles = mergeMultipleStyles(own, theme.dashboard?.accountStatus)
  const { show_negative_balance, show_zero_balance } = UtilityConfiguration.base.parameters.general
  const { showAccountStatusTooltip } = UtilityConfiguration.dashboard.parameters
  // Covers an unknown balance and a zero the tenant hides, both drawn as a dash. With
  // show_zero_balance off, 0 gives the dash and 120 the number. A credit such as -5 is not caught
  // here: it goes on to NumberWithSuperIndex together with show_negative_balance.
  const hasNoAmount = balance === null || (balance === 0 && !show_zero_balance)
  // Without "as const" these values would widen to plain strings and lose the literal types when
  // spread into the buttons.
  const button = { colorTheme: 'negative', size: 'large', variant: 'text' } as const

  // Called only once loading is over. The error is tested first, so retry is offered even if
  // isPayableBalance happens to be true.
  const action = () => {
    if (balanceError) {
      return (
        <QVButton {...button} Icon="IconRefresh" onPress={retry}>
          {t('BillsDetails:retry')}
        </QVButton>
      )
    }
    // With nothing to pay, a sentence fills the row: a balance of 0 or -5 reads as up to date,
    // null gives the message or the text for missing information, and 120 that can't be paid gives
    // the message or stays blank.
    return isPayableBalance ? (
      <QVButton {...button} Icon="IconChevronRight" iconPlacement="right" onPress={pay}>
        {t('Base:pay')}
      </QVButton>
    ) : (
      <QVLabel colorTheme="light" style={styles.settled}>
        {getSettledText({ balance, message })}
      </QVLabel>
    )
  }

  return (
    <View style={[{ backgroundColor: AppColors['balanceToPay-card-color-bg'] }, styles.card]}>
      <Waves />
      <View style={styles.body}>
        <QVSkeletonLoader loading={loading} {...BODY_SKELETON_PROPS}>
          <View style={styles.header}>
            <QVLabel colorTheme="light" variant="subtitle1">
              {t('AccountDetails:accountStatus')}
            </QVLabel>
            {showAccountStatusTooltip.enabled && message ? (
              <TextTooltip text={message}>
                <Icon color="white" name="info-outline" size={TOOLTIP_ICON_SIZE} />
              </TextTooltip>
            ) : null}
          </View>
          {balanceError ? (
            <QVLabel colorTheme="light">{balanceError}</QVLabel>
          ) : hasNoAmount ? (
            <QVLabel colorTheme="light" style={styles.amount} variant="number1" weight="bold">
              {INVALID_AMOUNT}
            </QVLabel>
          ) : (
            <NumberWithSuperIndex
              colorTheme="light"
              decimalProps={{ variant: 'subtitle1' }}
              showNegativeBalance={show_negative_balance}
              showZeroBalance={show_zero_balance}
              style={{ root: styles.amount }}
              variant="number1"
              weight="bold"
            >
              {balance}
            </NumberWithSuperIndex>
          )}
        </QVSkeletonLoader>
      </View>
      <SeparatorBar style={styles.separator} />
      {loading ? (
        <View style={styles.action}>
          <QVSkeletonLoader {...ACTION_SKELETON_PROPS} />
        </View>
      ) : (
        action()
      )}
    </View>
  )
}

/**
 * Clipping on the card matters because the waves fill it edge to edge and would otherwise cover
 * the rounded corners.
 */
const own = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  body: { gap: 12, padding: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { alignSelf: 'flex-end' },
  separator: { opacity: 0.25 },
  action: { paddingHorizontal: 16, paddingVertical: 12 },
  settled: { paddingHorizontal: 16, paddingVertical: 13, textAlign: 'center' },
})
