/*
 * Draws one account as a radio row: its address with a badge for the state, its number, and a line
 * of further facts if there are any. A press hands the whole account to the parent, which owns the
 * choice and tells each row through active whether it is the marked one.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { SelectionCircle } from '@app/components/accounts/AccountItem'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { INACTIVE } from '@app/config/statuses'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/store/account/types'
import { writeName } from '@common/text'
import { QVLabel, Touchable } from '@kit'

const { accountItem } = TEST_IDS.AccountSelectionList
/**
 * Compared letter by letter with the state that is shown, so a label in other words or capitals
 * doesn't count as inactive by itself.
 */
const INACTIVE_ACCOUNT = 'Servicio Inactivo'

/**
 * The row is memoised on these props, so onPress should stay the same function between renders; a
 * new one each time would draw every row again.
 */
type Props = { account: Account; active: boolean; onPress: (account: Account) => void }

/** An account to choose, with what tells it from the others of one address. */
export const AccountCard = memo(function AccountCard({ account, active, onPress }: Props) {
  const { address, client_number: number, profile, relationship, status, status_label: label } = account
  // The label goes before the bare status, and an empty label falls back to it as well. With
  // neither, the badge is left out.
  const state = label || status
  // Both are checked because a label can hide the status: a row with the inactive status turns
  // gray under any label, and the inactive label turns it gray under any status.
  const isInactive = status === INACTIVE || state === INACTIVE_ACCOUNT
  // Missing facts are dropped before joining, so no stray separator remains: a relationship
  // without a profile stands alone, and with neither the line isn't drawn.
  const facts = [relationship, profile && `${t('ManageEbilling:profile')} ${profile}`].filter(Boolean)
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={active}
      style={[styles.card, { backgroundColor: active ? AppColors.actionAccent01 : AppColors.white }]}
      testID={`${accountItem}${number}`}
      onPress={() => onPress(account)}
    >
      <SelectionCircle active={active} />
      <View style={styles.facts}>
        <View style={styles.heading}>
          <QVLabel style={styles.address} weight="semibold">
            {writeName(address)}
          </QVLabel>
          {state ? (
            <StatusBadgeItem
              backgroundColor={isInactive ? AppColors.light03 : AppColors.statusBadge.background}
              colorTheme={isInactive ? 'gray' : 'success'}
              value={state}
            />
          ) : null}
        </View>
        <QVLabel colorTheme="gray" variant="small">
          {`${t('Groups:accountNumber')} ${number}`}
        </QVLabel>
        {facts.length > 0 ? (
          <QVLabel colorTheme="gray" variant="small">
            {facts.join(' · ')}
          </QVLabel>
        ) : null}
      </View>
    </Touchable>
  )
})

/**
 * The address takes the free width of its line, so the badge stays at the end and a long address
 * wraps beside it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  facts: { flex: 1, gap: 2 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  address: { flex: 1 },
})
