/*
 * Draws an account as a radio row: a home icon, the lines from `getAccountData` and a ring that
 * fills when chosen. The row keeps no selection of its own; `active` comes from the list and
 * drives the background, both indicators and the checked state for screen readers.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { ACCOUNT_KEYS } from '@app/config/constants'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/store/account/types'
import { moderateHorizontalScale, QVIcon, QVLabel, Touchable, useTheme } from '@kit'

import { getAccountData } from './accountData'

const { accountItem } = TEST_IDS.AccountSelectionList

/**
 * `onPress` receives the account, so a list can share one handler among its rows. The memo
 * compares props by reference: a handler created anew on each draw would make the row draw again
 * each time.
 */
type Props = { account: Account; active: boolean; onPress: (account: Account) => void }

/** One account to choose. Long lists draw hundreds of these, so a row draws again only when it changes. */
export const AccountItem = memo(function AccountItem({ account, active, onPress }: Props) {
  const { accountSelectionList } = useTheme()
  // The theme's colour comes first, and the app's own stands in where the theme has none. A row
  // that is not active is white in either case.
  const background = active
    ? (accountSelectionList?.accountItem.container ?? AppColors.actionAccent01)
    : AppColors.white

  // The address stands out in semibold and the other lines are small. An empty label becomes a
  // space, so its line still has something to draw.
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      onPress={() => onPress(account)}
      style={[styles.row, { backgroundColor: background }]}
      testID={`${accountItem}${account.client_number}`}
    >
      <HomeIndicator active={active} />
      <View style={styles.data}>
        {getAccountData(account).map(({ key, label, colorTheme }) => (
          <QVLabel
            key={key}
            colorTheme={colorTheme}
            dataTestId={`${accountItem}${key}.${account.client_number}`}
            numberOfLines={1}
            variant={key === ACCOUNT_KEYS.ADDRESS ? undefined : 'small'}
            weight={key === ACCOUNT_KEYS.ADDRESS ? 'semibold' : undefined}
          >
            {label || ' '}
          </QVLabel>
        ))}
      </View>
      <SelectionCircle active={active} />
    </Touchable>
  )
})

/**
 * The shape changes along with the colour, from outline to filled, so the choice does not rest on
 * colour alone.
 */
export function HomeIndicator({ active }: { active: boolean }) {
  return (
    <QVIcon
      colorTheme={active ? 'accent' : 'gray'}
      name={active ? 'IconHomeFilled' : 'IconHome'}
      shade={active ? '05' : '04'}
      size={26}
    />
  )
}

/**
 * Scaled once at load; the ring, the dot and their radii all derive from it, which keeps them
 * round and in proportion.
 */
const RING = moderateHorizontalScale(23)

export function SelectionCircle({ active }: { active: boolean }) {
  const { accountSelectionList } = useTheme()
  const color = active
    ? (accountSelectionList?.accountItem.activeCircle ?? AppColors.AccountSelectionList.selected)
    : AppColors.gray04
  return (
    <View style={[styles.ring, { borderColor: color }]}>
      {active ? <View style={[styles.dot, { backgroundColor: color }]} /> : null}
    </View>
  )
}

/**
 * The border counts within the width. If `RING` were 24, the border of 3 would leave 18 inside,
 * and the dot of 12 would have 3 free on each side.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingVertical: 14 },
  data: { flex: 1, gap: 2 },
  ring: {
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    borderWidth: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dot: { width: RING / 2, height: RING / 2, borderRadius: RING / 4 },
})
