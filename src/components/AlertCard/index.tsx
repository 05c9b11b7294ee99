/*
 * Draws an alert as a card coloured by its category. The account, the session's ids and the
 * alert's own data go to alertsTypes, and a button appears only if an action comes back. Without a
 * Footer that button fills the strip under the divider; with one, the Footer takes the strip and
 * the button moves up below the message.
 */
import { useNavigation } from '@react-navigation/native'
import { type ComponentType } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import type { AnyNavigation } from '@app/navigation/params'
import type { AccountAlert } from '@app/services/accountTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel } from '@kit'

import { alertsTypes } from './alertTypes'

export { AlertFooter } from './AlertFooter'
export { ALERT_TYPES, alertsTypes } from './alertTypes'

/**
 * These values are the keys of the colour table. A category outside it gets no background colour
 * from the table and a transparent divider.
 */
export const ALERT_CATEGORIES = {
  COMMERCIAL: 'commercial',
  DANGER: 'danger',
  OUTAGE: 'outage',
  SUCCESS: 'success',
  WARNING: 'warning',
} as const

type Colors = { background: string; divider: string }

/** By category. Read while drawing: the palette follows the user's type. */
function getColors(): Record<string, Colors | undefined> {
  // Shared by danger and outage, which therefore look the same.
  const danger = { background: AppColors.actionError04, divider: AppColors.actionError03 }
  return {
    [ALERT_CATEGORIES.COMMERCIAL]: {
      background: AppColors.actionAccent04,
      divider: AppColors.actionAccent03,
    },
    [ALERT_CATEGORIES.DANGER]: danger,
    [ALERT_CATEGORIES.OUTAGE]: danger,
    [ALERT_CATEGORIES.SUCCESS]: {
      background: AppColors.semanticSuccess04,
      divider: AppColors.semanticSuccess05,
    },
    [ALERT_CATEGORIES.WARNING]: {
      background: AppColors.semanticWarning04,
      divider: AppColors.semanticWarning05,
    },
  }
}

type Props = Pick<AccountAlert, 'title' | 'message' | 'category' | 'action_type' | 'meta'> & {
  /** The name of a kit icon. */
  icon?: string
  /**
   * A component, not an element, and rendered without props: whatever it needs, such as the count
   * that AlertFooter takes, has to be bound beforehand. Keep its identity stable between renders,
   * or React mounts it anew each time.
   */
  Footer?: ComponentType
  style?: StyleProp<ViewStyle>
}

/** Something that the account's holder should know, and what can be done about it. */
export function AlertCard({ title, message, category, action_type, meta, icon, Footer, style }: Props) {
  const navigation = useNavigation<AnyNavigation>()
  const dispatch = useAppDispatch()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const { flowId, flowUserId, currentUser } = useAppSelector((state) => state.auth)
  const colors = getColors()
  const background = colors[category?.toLowerCase() ?? '']?.background
  const divider = colors[category ?? '']?.divider

  // Runs on every render, so it may only build the closure; navigation, analytics and dispatching
  // wait for the press.
  const { action, buttonLabel } = alertsTypes({
    actionType: action_type,
    currentAccount,
    dispatch,
    flowId,
    flowUserId,
    meta,
    navigation,
    userId: currentUser?.id,
  })
  // Undefined for an alert that only informs; if there is no Footer either, the whole bottom strip
  // and its divider are left out. The outlined look sets the button off when it stands inside the
  // content.
  const button = action && (
    <QVButton colorTheme="negative" variant={Footer ? 'outlined' : 'text'} onPress={action}>
      {buttonLabel}
    </QVButton>
  )

  return (
    <View style={[styles.card, { backgroundColor: background }, style]}>
      <View style={styles.content}>
        <View style={styles.message}>
          {icon ? <QVIcon name={icon} colorTheme="light" size={32} /> : null}
          <View style={styles.texts}>
            <QVLabel colorTheme="light" variant="subtitle1" weight="medium">
              {title}
            </QVLabel>
            <QVLabel colorTheme="light">{message}</QVLabel>
          </View>
        </View>
        {Footer ? button : null}
      </View>
      {Footer || button ? (
        <View style={[styles.bottom, { borderTopColor: divider ?? 'transparent' }]}>
          {Footer ? <Footer /> : button}
        </View>
      ) : null}
    </View>
  )
}

/**
 * The texts take the width left beside the icon, so long messages wrap instead of pushing out of
 * the row.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 8 },
  content: { gap: 16, padding: 16 },
  message: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, gap: 4 },
  bottom: { borderTopWidth: 1, paddingHorizontal: 16, paddingVertical: 4 },
})
