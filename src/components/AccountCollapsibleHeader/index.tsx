import { StyleSheet, View } from 'react-native'
import { QVButton, QVIcon, QVLabel, useTogglableState } from '@kit'

import { Collapsible } from '@kit/Collapsible'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'

import { type CollapsibleRow, getCollapsibleData, type HeaderAccount } from './rows'

export { getCollapsibleData } from './rows'
export type { CollapsibleRow, HeaderAccount } from './rows'

type Props = {
  accountData: HeaderAccount
  getCollapsedData?: (account: HeaderAccount, subscribed: boolean) => CollapsibleRow[]
}

/** The account that a screen works on: its address, and on request what else is known of it. */
export function AccountCollapsibleHeader({ accountData, getCollapsedData = getCollapsibleData }: Props) {
  const [collapsed, toggle] = useTogglableState(true)
  const rows = getCollapsedData(accountData, accountData.adherence_to_digital_bill !== UNSUBSCRIBED)

  return (
    <View
      style={[
        styles.container,
        { backgroundColor: AppColors.actionNeutral05 },
        AppTheme.accountCollapsibleHeader.container,
      ]}
    >
      <Row Icon="IconMapPin" title={t('AccountCollapsibleHeader:address')} subtitle={accountData.address} />
      <Collapsible collapsed={collapsed}>
        <View style={styles.rows}>
          {rows.map((row) => (
            <Row key={row.title} {...row} />
          ))}
        </View>
      </Collapsible>
      <View style={styles.toggle}>
        <QVButton
          variant="text"
          colorTheme="negative"
          Icon={collapsed ? 'IconChevronDown' : 'IconChevronUp'}
          iconPlacement="right"
          onPress={toggle}
        >
          {t(collapsed ? 'AccountCollapsibleHeader:seeMore' : 'AccountCollapsibleHeader:seeLess')}
        </QVButton>
      </View>
    </View>
  )
}

function Row({ Icon, title, subtitle, Component }: CollapsibleRow) {
  return (
    <View style={styles.row}>
      {Icon ? <QVIcon name={Icon} colorTheme="light" shade="01" /> : null}
      <View style={styles.texts}>
        <QVLabel variant="small" colorTheme="light" shade="01">
          {title}
        </QVLabel>
        {Component ? (
          <Component />
        ) : (
          <QVLabel colorTheme="light" shade="01" weight="medium">
            {subtitle}
          </QVLabel>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  container: {
    paddingHorizontal: 16,
    paddingTop: 16,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
  rows: { gap: 12, paddingTop: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, alignItems: 'flex-start' },
  toggle: { alignItems: 'flex-end' },
})
