/*
 * Lists the accounts in the store as buttons, each leading to the notification preferences of that
 * account. Every account is first reduced to a small description, which both fills the button and
 * travels as the route parameter. An error boundary around each button keeps one failing item from
 * taking the list down.
 */
import { FlatList, StyleSheet } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { Account } from '@app/services/accountTypes'
import { useAppSelector } from '@app/store/hooks'

/** An account as the preferences name it. */
export type AccountOfPreferences = { accountId: number; title: string; subtitle: string; city?: string }

/**
 * A missing address gives an empty title, and a missing relationship gets the text for an
 * unspecified one. The city stays optional, and whoever shows it has to allow for that.
 */
const describe = ({ id, address, city, client_number, relationship }: Account): AccountOfPreferences => ({
  accountId: id,
  title: address ?? '',
  city,
  subtitle: `${t('AccountsList:number')} ${client_number} - ${relationship || t('App:unespecified')}`,
})

/** The accounts, each with preferences of its own. */
export function AccountNotificationManager({ navigation }: ScreenProps<'AccountNotificationManager'>) {
  const accounts = useAppSelector((state) => state.account.accounts)

  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={accounts}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => {
        // The same object is shown here and passed on, so the next screen can name the account
        // without looking it up. Without a city the subtitle is a single line, not one that starts
        // with a blank.
        const account = describe(item)
        const { city, subtitle, title } = account
        return (
          <QVErrorBoundary>
            <ActionButton
              elevation={1}
              label={title}
              style={{ label: { color: AppColors.dark05 }, subtitle: { color: AppColors.gray04 } }}
              subtitle={[city, subtitle].filter(Boolean).join('\n')}
              onPress={() => navigation.navigate(ROUTES.AccountNotificationPreferences, { account })}
            />
          </QVErrorBoundary>
        )
      }}
    />
  )
}

const styles = StyleSheet.create({ content: { gap: 12, padding: 16, paddingBottom: 32 } })
