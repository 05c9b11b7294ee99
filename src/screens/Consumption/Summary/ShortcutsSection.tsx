/*
 * Shows the shortcuts for consumption as a carousel with one entry at a time. The list from the
 * store passes through useConditions and then isOffered, and the position in local state picks an
 * entry of what is left. The arrows move that position around in a circle, and pressing the entry
 * hands it to getDestinationAction together with the account, dispatch and navigation. With
 * nothing to offer, the section doesn't render.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { Platform, StyleSheet, View } from 'react-native'

import { useConditions } from '@app/components/hooks'
import { getDestinationAction } from '@app/components/quickActions'
import { getKnownIcon } from '@app/components/quickActions/icons'
import { ActionImage } from '@app/components/quickActions/QuickAction/ActionImage'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import type { Shortcut } from '@app/services/shortcutsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { MOBILE_ANDROID, MOBILE_IOS, SHORTCUTS_SCOPES } from '@app/store/shortcuts/destinations'
import { QVButton, QVLabel, Touchable } from '@kit'

/**
 * Whatever isn't iOS counts as Android.
 */
const CHANNEL = Platform.OS === 'ios' ? MOBILE_IOS : MOBILE_ANDROID

/**
 * All three have to hold. A shortcut without channels is offered nowhere, as the default is an
 * empty list.
 */
const isOffered = ({ channels = [], enabled, scope }: Shortcut) =>
  Boolean(enabled) && channels.includes(CHANNEL) && scope === SHORTCUTS_SCOPES.CONSUMPTION

/** What the backend offers for consuming less, one thing at a time. */
export function ShortcutsSection() {
  const navigation: AnyNavigation = useNavigation()
  const dispatch = useAppDispatch()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const all = useAppSelector((state) => state.shortcuts.shortcuts)
  // The filters are lifted to the top level, where they win over fields of the same name, so the
  // conditions and isOffered read one flat object.
  const shortcuts = useConditions(all.map((shortcut) => ({ ...shortcut, ...shortcut.filters }))).filter(
    isOffered,
  )
  const [position, setPosition] = useState(0)

  const count = shortcuts.length
  // The remainder keeps the position valid when the list shrinks after a move: position 4 of a
  // list that now has 3 shows index 1. For an empty list the remainder is NaN, which finds nothing
  // and ends the render below.
  const shown = shortcuts[position % count]
  if (!shown) return null
  // Adding count keeps the sum from going negative: one step back from position 0 of 3 is (0 - 1 +
  // 3) % 3, or 2. One step on from 2 leads back to 0.
  const move = (steps: number) => setPosition((position + steps + count) % count)
  // Shared by the icon and the text button. A shortcut with button_text disables its icon, so only
  // one of the two reacts.
  const run = () => getDestinationAction({ ...shown, currentAccount, dispatch, navigation })
  // A single shortcut has nowhere to move to and gets no arrows.
  const arrow = (Icon: string, label: string, steps: number) =>
    count > 1 ? (
      <QVButton accessibilityLabel={label} Icon={Icon} variant="text" onPress={() => move(steps)} />
    ) : null

  return (
    <View style={styles.section}>
      <QVLabel variant="title3" weight="medium">
        {t('Consumption:shortcutsTitle').trim()}
      </QVLabel>
      <QVLabel>{t('Consumption:shortcutsSubtitle')}</QVLabel>
      <View style={styles.row}>
        {arrow('IconChevronLeft', 'Anterior', -1)}
        <View style={styles.shortcut}>
          <Touchable
            borderless
            accessibilityLabel={shown.name}
            disabled={Boolean(shown.button_text)}
            style={styles.icon}
            onPress={run}
          >
            <ActionImage iconUri={getKnownIcon(shown.icon, shown.destination)} />
          </Touchable>
          <QVLabel weight="medium">{shown.name}</QVLabel>
          <QVLabel style={styles.centered} variant="small">
            {shown.description}
          </QVLabel>
          {shown.button_text ? (
            <QVButton variant="semitransparent" onPress={run}>
              {shown.button_text}
            </QVButton>
          ) : null}
        </View>
        {arrow('IconChevronRight', 'Siguiente', 1)}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  shortcut: { flex: 1, alignItems: 'center', gap: 8 },
  icon: { alignItems: 'center', justifyContent: 'center', width: 60, height: 60, borderRadius: 30 },
  centered: { textAlign: 'center' },
})
