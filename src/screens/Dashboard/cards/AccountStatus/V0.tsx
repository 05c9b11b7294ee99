import { ImageBackground, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { NumberWithSuperIndex } from '@app/components/formatting'
import { TextTooltip } from '@app/components/TextTooltip'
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

import { INVALID_AMOUNT } from './amount'
import { useAccountStatus } from './useAccountStatus'

type Part = 'card' | 'body' | 'header' | 'amount' | 'separator' | 'action'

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
  const { balance, balanceError, isPayableBalance, loading, message, pay } = useAccountStatus()
  const theme = useTheme()
  const styles = mergeMultipleStyles(own, theme.dashboard?.accountStatus)
  const { show_negative_balance, show_zero_balance } = UtilityConfiguration.base.parameters.general
  const { showAccountStatusTooltip } = UtilityConfiguration.dashboard.parameters
  const hint = message || balanceError
  const hasNoAmount = balance === null || (balance === 0 && !show_zero_balance)

  return (
    <ImageBackground
      // Or the picture would take its own size, and show only its corner.
      imageStyle={own.picture}
      resizeMode="cover"
      source={require('@app/assets/Dashboard/default/backgroundImage.png')}
      style={styles.card}
    >
      <View style={styles.body}>
        <QVSkeletonLoader loading={loading} {...BODY_SKELETON_PROPS}>
          <View style={styles.header}>
            <QVLabel colorTheme="light" variant="subtitle1">
              {t('AccountDetails:accountStatus')}
            </QVLabel>
            {showAccountStatusTooltip.enabled && hint ? (
              <TextTooltip text={hint}>
                <Icon color="white" name="info-outline" size={TOOLTIP_ICON_SIZE} />
              </TextTooltip>
            ) : null}
          </View>
          {hasNoAmount ? (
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
        <QVButton
          colorTheme="negative"
          disabled={!isPayableBalance}
          Icon="IconChevronRight"
          iconPlacement="right"
          size="large"
          variant="text"
          onPress={pay}
        >
          {t('Base:pay')}
        </QVButton>
      )}
    </ImageBackground>
  )
}

const own = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  body: { gap: 12, padding: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  amount: { alignSelf: 'flex-end' },
  separator: { opacity: 0.25 },
  action: { paddingHorizontal: 16, paddingVertical: 12 },
})
