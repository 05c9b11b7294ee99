/*
 * Draws an account as a card: address, city and client number, with an optional arrow and an
 * optional badge for the digital bill. The component keeps no state; everything comes from the
 * account, the theme and the build's configuration. Whether the card can be pressed depends on
 * onPress alone, not on the arrow.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'
import { QVIcon, QVLabel, Surface, Touchable, useTheme } from '@kit'

import { BadgeWithCheckIcon } from '../TopBar/BadgeWithCheckIcon'

/**
 * Read once when the module loads, so a later change of the configuration object does not reach
 * the cards.
 */
const { includeCheckIcon } = UtilityConfiguration.accountConfiguration

type Props = {
  /**
   * Only the client number is required. Without a relationship the third line ends after the
   * number: "N° 42" instead of "N° 42 - Owner".
   */
  account: Pick<Account, 'client_number'> & Partial<Account>
  onPress?: () => void
  /** Says whether the account gets the digital bill. */
  includesBadge?: boolean
  includesArrow?: boolean
  style?: StyleProp<ViewStyle>
  dataTestId?: string
}

/** An account on a card, where digital bills are managed. */
export function SimpleAccountItem({
  account,
  onPress,
  includesBadge = false,
  includesArrow = false,
  style,
  dataTestId,
}: Props) {
  // A theme without this entry gives undefined, and the arrow then stands on a circle without a
  // fill.
  const arrowColor = useTheme().simpleAccountItem?.arrowTouchable?.backgroundColor
  const { address, city, client_number, relationship } = account
  // Any value other than UNSUBSCRIBED counts as adhered, so an account shown with the badge has to
  // bring this field.
  const isAdhered = account.adherence_to_digital_bill !== UNSUBSCRIBED
  // With "account" and client 42 the card gets "account42" and its texts "account42.accountInfo";
  // without dataTestId neither gets an id.
  const testId = dataTestId && `${dataTestId}${client_number}`

  return (
    <Surface style={[styles.card, style]}>
      <Touchable
        accessibilityRole={onPress ? 'button' : undefined}
        disabled={!onPress}
        style={[styles.content, { backgroundColor: AppColors.light01 }]}
        testID={testId}
        onPress={onPress}
      >
        <View style={styles.row}>
          <View style={styles.texts} testID={testId && `${testId}.accountInfo`}>
            <QVLabel variant="subtitle1" weight="semibold">
              {address}
            </QVLabel>
            <QVLabel colorTheme="gray">{city}</QVLabel>
            <QVLabel colorTheme="gray">
              {`N° ${client_number}${relationship ? ` - ${relationship}` : ''}`}
            </QVLabel>
          </View>
          {includesArrow ? (
            <View style={[styles.arrow, { backgroundColor: arrowColor }]}>
              <QVIcon colorTheme="neutral" name="IconChevronRight" size={24} />
            </View>
          ) : null}
        </View>
        {includesBadge ? (
          <BadgeWithCheckIcon
            active={isAdhered}
            Icon={includeCheckIcon && isAdhered ? 'IconCheck' : undefined}
            iconColor="success"
            label={t(isAdhered ? 'AccountConfiguration:subscribed' : 'AccountConfiguration:unsubscribed')}
          />
        ) : null}
      </Touchable>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 8, marginHorizontal: 16, marginBottom: 16 },
  content: { borderRadius: 8, gap: 8, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 4 },
  arrow: { width: 24, height: 24, borderRadius: 12 },
})
