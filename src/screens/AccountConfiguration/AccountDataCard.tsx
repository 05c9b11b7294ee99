/*
 * Shows an account's data as a card of rows, with a button below for deleting the account.
 * `getAccountInfo` supplies the rows; a row with `items` sets them side by side, any other goes
 * straight to `AccountItem`. There the row's `action` decides whether the whole row can be
 * pressed, and `RowControl` draws what stands at its end. Nothing is changed here: presses go to
 * the callbacks from the props.
 */
import { Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useConditions } from '@app/components/hooks'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'
import { QVButton, QVIcon, QVLabel, QVTooltip, SeparatorBar, Surface, Touchable } from '@kit'

import { type Badge, type DataRow, getAccountInfo, type RowAction } from './rows'

const testIds = TEST_IDS.AccountConfiguration.accountDataCard
const { manageEBilling } = UtilityConfiguration
/**
 * Kept outside the component so that `useConditions` gets the same array at each render.
 */
const BILL_MANAGEMENT = [manageEBilling]

type Props = {
  /**
   * With `null` the rows are made from an empty object, so the card is still drawn.
   */
  account: Account | null
  /** What the rows lead to. */
  actions: Record<RowAction, () => void>
  onDeleteAccount: () => void
}

/** What the distributor knows of an account, and the ways to change it. */
export function AccountDataCard({ account, actions, onDeleteAccount }: Props) {
  // Both the conditions for this account and the `enabled` setting have to hold. The hook stands
  // first on purpose of order: behind the `&&` it would be skipped whenever the setting is off,
  // and hooks must run at every render.
  const managesBill = useConditions(BILL_MANAGEMENT, account).length > 0 && manageEBilling.enabled
  const rows = getAccountInfo(account ?? {}, managesBill)

  // Separators go before each row but the first, so three rows have two. A row without `items` has
  // its `detail` as key, so no two of them may share one.
  return (
    <View style={styles.column}>
      <Surface elevation={2} style={[styles.card, { backgroundColor: AppColors.white }]}>
        {rows.map((row, index) => (
          <Fragment key={'items' in row ? row.key : row.detail}>
            {index > 0 ? <SeparatorBar /> : null}
            {'items' in row ? (
              <>
                <View style={styles.sideBySide}>
                  {row.items.map((item) => (
                    <View key={item.detail} style={styles.half}>
                      <AccountItem {...item} actions={actions} />
                    </View>
                  ))}
                </View>
                {row.link ? (
                  <View style={styles.link} testID={testIds.link}>
                    <QVLabel colorTheme="neutral" withMarkdown>
                      {row.link}
                    </QVLabel>
                  </View>
                ) : null}
              </>
            ) : (
              <AccountItem {...row} actions={actions} />
            )}
          </Fragment>
        ))}
      </Surface>
      <QVButton
        colorTheme="error"
        dataTestId={TEST_IDS.AccountConfiguration.deleteAccount.button}
        onPress={onDeleteAccount}
        variant="text"
      >
        {t('AccountConfiguration:deleteAccount')}
      </QVButton>
    </View>
  )
}

type ItemProps = DataRow & Pick<Props, 'actions'>

function AccountItem({ actions, ...row }: ItemProps) {
  const { action, badge, detail, testIdModifier = '', value } = row
  const control = <RowControl {...row} actions={actions} />
  // A badge takes the place of the value line and needs a value itself. An action without a value
  // leaves the line out as well. In the remaining cases an empty value is drawn as a space, which
  // keeps the line's height.
  const content = (
    <>
      <View style={styles.texts}>
        <QVLabel dataTestId={`${testIds.label}${testIdModifier}`} weight="semibold">
          {detail}
        </QVLabel>
        {badge && value ? <StateBadge {...badge} value={value} /> : null}
        {badge || (action && !value) ? null : (
          <QVLabel colorTheme="gray" dataTestId={`${testIds.value}${testIdModifier}`}>
            {value || ' '}
          </QVLabel>
        )}
      </View>
      {control}
    </>
  )
  // For these two the whole row is the button, and the control at its end is only a sign. The
  // alias row stays a plain view, because its pencil is a button of its own.
  if (action === 'manageBill' || action === 'manageDelegations') {
    return (
      <Touchable onPress={actions[action]} style={styles.row} testID={`${testIds.button}${testIdModifier}`}>
        {content}
      </Touchable>
    )
  }
  return <View style={styles.row}>{content}</View>
}

/**
 * The order of the cases matters: the alias gets its pencil button, any other action a chevron
 * without a press handler, and only a row without an action can get the help tooltip.
 */
function RowControl({ action, actions, detail, help, testIdModifier = '' }: ItemProps): ReactNode {
  if (action === 'editAlias') {
    return (
      <QVButton
        accessibilityLabel={t('AccountConfiguration:alias')}
        colorTheme="primary"
        dataTestId={`${testIds.button}${testIdModifier}`}
        Icon="IconPencil"
        onPress={actions.editAlias}
        size="small"
        variant="text"
      />
    )
  }
  if (action) {
    return (
      <View style={styles.way}>
        {action === 'manageDelegations' ? (
          <QVLabel colorTheme="neutral" weight="medium">
            {t('AccountConfiguration:manage')}
          </QVLabel>
        ) : null}
        <QVIcon colorTheme="neutral" name="IconChevronRight" size={24} />
      </View>
    )
  }
  if (!help) return null
  return (
    <QVTooltip accessibilityLabel={`Ayuda: ${detail}`} content={<QVLabel>{help}</QVLabel>} position="top">
      <View style={styles.help}>
        <QVIcon colorTheme="neutral" name="IconHelp" size={24} />
      </View>
    </QVTooltip>
  )
}

/**
 * `backgroundColor` is a key of `AppColors`, not a colour itself. Without a `shade` no label props
 * are passed at all, rather than an undefined shade.
 */
const StateBadge = ({
  backgroundColor,
  colorTheme,
  shade,
  Icon,
  testIdModifier,
  value,
}: Badge & { value: string }) => (
  <StatusBadgeItem
    backgroundColor={AppColors[backgroundColor]}
    colorTheme={colorTheme}
    Icon={Icon}
    labelProps={shade ? { shade } : undefined}
    testID={`${testIds.status}${testIdModifier}`}
    value={value}
  />
)

/**
 * `overflow: 'hidden'` clips the rows to the card's rounded corners, and `half` gives the items of
 * a shared row equal widths.
 */
const styles = StyleSheet.create({
  column: { gap: 16 },
  card: { borderRadius: 12, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  texts: { flex: 1, gap: 4 },
  sideBySide: { flexDirection: 'row' },
  half: { flex: 1 },
  link: { paddingHorizontal: 16, paddingBottom: 12 },
  way: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  help: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
})
