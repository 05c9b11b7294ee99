/*
 * Draws the header's bell, which opens the notifications, with a badge for the unread ones. The
 * selector adds the counts of account and user, taking a missing one as zero, and the same
 * shortened text serves both the badge and the accessibility label.
 */
import { useNavigation } from '@react-navigation/native'
import { View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { QVBadge, QVIcon, useTheme } from '@kit'

import { HeaderTouchable } from '../headers/HeaderTouchable'
import type { AppNavigation } from '../params'
import { ROUTES } from '../routes'

const ICON_SIZE = 25
/**
 * Keeps the text within three characters, one for each entry of the offsets below; a higher limit
 * needs more entries there.
 */
const HIGHEST_SHOWN = 99
/** The wider the number, the further left the badge starts. */
const BADGE_LEFT = [12, 8, 0]

/** Unread notifications of the user and of the current account. */
export const notificationsCountSelector = ({ account, auth }: RootState): number =>
  Number(account.currentAccount?.new_notifications ?? 0) + Number(auth.currentUser?.new_notifications ?? 0)

export function NotificationBell({ bellTheme }: { bellTheme: string }) {
  const { navigate } = useNavigation<AppNavigation>()
  const count = useAppSelector(notificationsCountSelector)
  const { NotificationBadge } = useTheme()
  const badge = AppColors.NotificationBadge ?? NotificationBadge
  // A count of 7 starts at offset 12, 42 at 8, and 120 becomes "99+" and starts at 0.
  const text = count > HIGHEST_SHOWN ? `${HIGHEST_SHOWN}+` : String(count)

  return (
    <HeaderTouchable
      accessibilityLabel={count > 0 ? `${t('App:Notifications')}: ${text}` : t('App:Notifications')}
      onPress={() => navigate(ROUTES.Notifications)}
    >
      <View>
        <QVIcon name="IconBell" size={ICON_SIZE} colorTheme={bellTheme} />
        {count > 0 && (
          <QVBadge
            style={{
              position: 'absolute',
              top: -11,
              left: BADGE_LEFT[text.length - 1],
              ...badge,
            }}
          >
            {text}
          </QVBadge>
        )}
      </View>
    </HeaderTouchable>
  )
}
