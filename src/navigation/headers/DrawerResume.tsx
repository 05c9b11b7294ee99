/*
 * Lists the chosen accounts, or the chosen email addresses, in a drawer that slides up from the
 * bottom. It holds no state: the caller owns `visible` and has to clear it in `onClose`, or the
 * drawer stays open. Which list appears depends on `emailsVisible` alone, not on which of the two
 * is filled.
 */
import { StyleSheet, View } from 'react-native'

import { DrawerTitle } from '@app/components/DrawerTitle'
import { AppColors } from '@app/components/theme/colors'
import type { Account } from '@app/services/accountTypes'
import type { DrawerStyles } from '@kit/QVDetailDrawer/styles'
import { horizontalScale, QVDetailDrawer, QVLabel, Surface } from '@kit'

import { SimpleAccountItem } from './SimpleAccountItem'

type Props = {
  /**
   * Null, undefined and empty lists all give a drawer with a title and no rows. The rows are keyed
   * by `client_number`, so it has to be unique within the list.
   */
  options?: readonly Account[] | null
  /**
   * Each address is its row's key and must not repeat. Rows are numbered from one: the address at
   * index 0 is headed "Email 1".
   */
  emails?: readonly string[] | null
  /** Lists the addresses instead of the accounts. */
  emailsVisible?: boolean
  label: string
  visible: boolean
  onClose: () => void
}

/** What was chosen so far in a workflow of the digital bill. */
export function DrawerResume({ options, emails, emailsVisible = false, label, visible, onClose }: Props) {
  return (
    <QVDetailDrawer
      header={<DrawerTitle title={label} />}
      ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
      styles={drawerStyles}
      visible={visible}
      width="100%"
      onClose={onClose}
    >
      <View style={styles.list}>
        {emailsVisible
          ? emails?.map((email, index) => (
              <Surface
                key={email}
                elevation={3}
                style={[styles.email, { borderColor: AppColors.separatorBar.color }]}
              >
                <QVLabel weight="bold">{`Email ${index + 1}`}</QVLabel>
                <QVLabel colorTheme="gray">{email}</QVLabel>
              </Surface>
            ))
          : options?.map((account) => (
              <SimpleAccountItem key={account.client_number} account={account} style={styles.account} />
            ))}
      </View>
    </QVDetailDrawer>
  )
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: horizontalScale(20), paddingTop: 4, paddingBottom: 16 },
  email: { borderRadius: 8, borderWidth: StyleSheet.hairlineWidth, gap: 4, marginBottom: 12, padding: 16 },
  account: { marginHorizontal: 0 },
})

/**
 * Only the top corners are rounded, because the lower edge meets the bottom of the screen.
 */
const drawerStyles = {
  contentContainer: {
    maxHeight: '50%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
    paddingHorizontal: 0,
  },
  headerContainer: { padding: 0 },
  scrollContainer: { marginTop: 10 },
} satisfies DrawerStyles
