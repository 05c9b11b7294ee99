/*
 * Draws a card with one labelled switch for each key of the preference set, and reports what the
 * customer switches to the parent. It keeps no state: the value of a switch comes from the props,
 * so the parent has to pass the changed set back. A warning may go out before a change, but it
 * doesn't hold the change back.
 */
import { StyleSheet, View } from 'react-native'

import { translate } from '@app/i18n'
import type { PreferenceSet } from '@app/services/notificationService'
import { QVLabel, QVLoading, QVSwitch, SeparatorBar, Surface, useTheme } from '@kit'

export type PreferenceChange = { accountId?: number; preferences: PreferenceSet }

type Props = {
  preferences?: PreferenceSet
  loading?: boolean
  accountId?: number
  /** The customer's own preferences: turning a category on for one account is no use while it is off there. */
  userPreferences?: PreferenceSet
  showWarning?: () => void
  onChangeStatus: (change: PreferenceChange) => void
}

/** One switch for each kind of notification. */
export function NotificationHeader({
  preferences = {},
  loading = false,
  accountId,
  userPreferences,
  showWarning,
  onChangeStatus,
}: Props) {
  const look = useTheme().notificationsConfig?.notificationOption
  // The rows follow the order of the keys, and a category that the set lacks gets no switch.
  const categories = Object.keys(preferences)

  const change = (category: string, isOn: boolean) => {
    // Only turning on can warn, and only where userPreferences is given; a category missing there
    // counts as off.
    if (isOn && userPreferences && !userPreferences[category]) showWarning?.()
    // The whole set goes out, not just the changed key: with { a: true, b: false }, turning b on
    // reports { a: true, b: true }.
    onChangeStatus({ accountId, preferences: { ...preferences, [category]: isOn } })
  }

  return (
    <Surface elevation={1} style={styles.card}>
      <QVLoading loading={loading} style={styles.loading}>
        {categories.map((category, index) => {
          // The text's key is made from the category, so a new category needs its own Label text.
          const label = translate(`ManageNotifications:${category}Label`)
          const isOn = preferences[category] === true
          return (
            <View key={category}>
              {index > 0 ? <SeparatorBar /> : null}
              <View style={[look?.container, styles.option]}>
                <QVLabel style={styles.label}>{label}</QVLabel>
                <QVSwitch
                  accessibilityLabel={label}
                  input={{ value: isOn, onChange: (value) => change(category, value === true) }}
                  style={isOn ? look?.onSwitchContainer : look?.offSwitchContainer}
                />
              </View>
            </View>
          )
        })}
      </QVLoading>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { minHeight: 130, paddingHorizontal: 16, borderRadius: 12 },
  loading: { minHeight: 130 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, paddingVertical: 12 },
  label: { flex: 1 },
})
