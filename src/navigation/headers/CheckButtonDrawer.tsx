/*
 * Shows a back arrow and a title, and below them the accounts that the workflow concerns. The
 * title follows the route's parameters, while the accounts and emails come from the `ebill` store.
 * With two or more accounts a button opens the `DrawerResume` list; with one, an address badge
 * takes its place. Whether the drawer is open is local state, set by the button and cleared by the
 * drawer's `onClose`.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { useAppSelector } from '@app/store/hooks'
import { QVButton, QVLabel } from '@kit'

import { navigationRef } from '../navigationRef'
import { type AnyRoute, paramsOf } from '../params'
import { AddressBadge } from './AddressBadge'
import { DrawerResume } from './DrawerResume'

/**
 * Editing is tested first, so it wins if both flags are set. With neither flag the title is the
 * one for adhesions, which is how the menu's `add` action opens the workflow.
 */
const titleOf = ({ isEditable, isRemovable }: Record<string, unknown>) => {
  if (isEditable) return t('ManageEbilling:multipleEditions')
  return isRemovable ? t('ManageEbilling:multipleUnsubscriptions') : t('ManageEbilling:multipleAdhesions')
}

/**
 * Route parameters are untyped, so anything but a non-null object counts as no account. The
 * address itself is not checked.
 */
const withAddress = (account: unknown): { address?: string } | undefined =>
  typeof account === 'object' && account !== null ? account : undefined

export function IconWIthLabel({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <QVButton colorTheme="negative" Icon="IconCircleCheck" style={{ root: styles.chosen }} onPress={onPress}>
      {label}
    </QVButton>
  )
}

/** The digital bill's workflow names in its header the accounts that it is about. */
export function CheckButtonDrawer({ route }: { route: AnyRoute }) {
  const { email: emails, accounts } = useAppSelector((state) => state.ebill)
  const [isOpen, setIsOpen] = useState(false)
  const params = paramsOf(route)
  const label = `${accounts.length} ${t('CheckButtonDrawer:multipleAccounts')}`
  const hasSeveral = accounts.length > 1
  // The route's account goes before the first one in the store. With neither, `account` is
  // undefined and no badge is drawn. With three accounts in the store this value goes unused,
  // since the button shows instead.
  const account = withAddress(params.account) ?? accounts[0]
  const backgroundColor = AppColors.headerWithAddressBadge.containerBackgroundColor

  return (
    <SafeAreaView edges={['left', 'right']} style={{ backgroundColor }}>
      <View style={[styles.block, !hasSeveral && styles.compact]}>
        <View style={styles.row}>
          <QVButton
            accessibilityLabel={t('Base:back')}
            Icon="IconArrowLeft"
            variant="text"
            onPress={() => navigationRef.goBack()}
          />
          <QVLabel style={styles.title} variant="subtitle1" weight="bold">
            {titleOf(params)}
          </QVLabel>
        </View>
        {hasSeveral ? <IconWIthLabel label={label} onPress={() => setIsOpen(true)} /> : null}
        {!hasSeveral && account ? <AddressBadge accountInContext={account} form="header" /> : null}
      </View>
      <DrawerResume
        emails={emails}
        label={label}
        options={accounts}
        visible={isOpen}
        onClose={() => setIsOpen(false)}
      />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  block: { gap: 8, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  compact: { paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  chosen: { alignSelf: 'flex-start', borderRadius: 4, paddingVertical: 4 },
})
