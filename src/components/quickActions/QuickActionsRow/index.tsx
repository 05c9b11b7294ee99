/*
 * Draws quick actions as a wrapping row of cells, with a skeleton while they load and empty slots
 * for unused places. A press goes through useRunAction, which joins the action with the
 * navigation, the dispatcher and the account from the store, and then lets the holder close. The
 * editing props that the row doesn't use itself are handed on to the buttons untouched.
 */
import { useNavigation } from '@react-navigation/native'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { TEST_IDS } from '@app/navigation/testIds'
import type { AnyNavigation } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { SHORTCUTS_PER_ROW } from '@app/store/shortcuts/destinations'
import { QVSkeletonLoader } from '@kit'

import { type EditingProps, QuickAction } from '../QuickAction'
import { QuickActionSlots } from '../QuickActionSlots'
import { SKELETON_PROPS } from '../skeleton'
import type { QuickActionItem } from '../types'

/** Runs an action for the current account, and closes what holds it. */
export function useRunAction(onClose?: () => void) {
  const navigation = useNavigation<AnyNavigation>()
  const dispatch = useAppDispatch()
  const accountInContext = useAppSelector((state) => state.account.currentAccount)
  const { flowId, flowUserId, currentUser } = useAppSelector((state) => state.auth)

  // The context is spread last, so its fields win over fields of the same name on the action. An
  // action without onPress does nothing itself but still closes the holder.
  return (action: QuickActionItem) => {
    const context = { accountInContext, dispatch, flowId, flowUserId, navigation, userId: currentUser?.id }
    action.onPress?.({ ...action, ...context })
    // An opener leaves its holder open; any other action calls onClose after its own press has
    // been started.
    if (!action.opener) onClose?.()
  }
}

type Props = EditingProps & {
  actions?: readonly QuickActionItem[]
  loading?: boolean
  isDashboard?: boolean
  dataTestId?: string
  style?: { quickActionsContainer?: StyleProp<ViewStyle> }
  onClose?: () => void
  /** Empty slots stand for what still fits. */
  maxShortcutLength?: number
}

/**
 * Keeps the default's identity the same between renders.
 */
const NO_ACTIONS: readonly QuickActionItem[] = []

/** Quick actions as buttons, four to a line. */
export function QuickActionsRow({
  actions = NO_ACTIONS,
  loading = false,
  isDashboard = false,
  dataTestId,
  style,
  onClose,
  maxShortcutLength = 0,
  ...editing
}: Props) {
  const run = useRunAction(onClose)
  // Has to stay below the hooks, which must run in the same order on each render. While loading,
  // an empty list still draws the skeleton.
  if (actions.length === 0 && !loading) return null

  // The caller's container style is left out on the dashboard. The slots fill up to
  // maxShortcutLength: with 4 and three actions there is one slot, and with the default of 0 the
  // difference is negative and Math.max makes it none.
  return (
    <View
      style={[
        styles.row,
        { backgroundColor: isDashboard ? AppColors.light02 : AppColors.light01 },
        loading && styles.loading,
        !isDashboard && style?.quickActionsContainer,
      ]}
    >
      <QVSkeletonLoader
        {...SKELETON_PROPS}
        loading={loading}
        dataTestId={isDashboard ? TEST_IDS.Dashboard.quickActionsRow.skeletonLoader.container : dataTestId}
      >
        {/* Configured actions have no id, and the order is part of what they are. */}
        {actions.map((action, index) => (
          <View key={action.id ?? `${index}${action.label}`} style={styles.cell}>
            <QuickAction
              {...editing}
              id={action.id}
              label={action.label}
              badge={action.badge}
              enabled={action.enabled}
              destination={action.destination}
              testID={action.testID}
              iconUri={action.icon}
              staticIcon={action.Icon}
              onPress={() => run(action)}
            />
          </View>
        ))}
        <QuickActionSlots length={Math.max(maxShortcutLength - actions.length, 0)} />
      </QVSkeletonLoader>
    </View>
  )
}

/**
 * The cell's width is a share of the row, so four to a line gives 25% and the fifth cell wraps.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', width: '100%', borderRadius: 8 },
  loading: { justifyContent: 'center' },
  cell: { width: `${100 / SHORTCUTS_PER_ROW}%`, alignItems: 'center' },
})
