import { useNavigation } from '@react-navigation/native'
import { type ReactNode, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import type { DotsMenuOption } from '@app/components/DotsMenu'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { AccountGroup } from '@app/services/accountTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch } from '@app/store/hooks'
import { QVLabel, QVModal } from '@kit'

import { DetailGroupCard } from './DetailGroupCard'

/**
 * What can be done with a group, and the dialog that one of it opens. The dialog belongs to the screen in front: the
 * system may take the screens behind it off the window, and their dialogs with them.
 */
export function useGroupActions(
  group?: AccountGroup,
  /** Leaves a screen that belonged to the group. */
  onDeleted?: () => void,
): { options: DotsMenuOption[]; dialog: ReactNode } {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const [asksDeletion, setAsksDeletion] = useState(false)
  const close = () => setAsksDeletion(false)

  const options = useMemo((): DotsMenuOption[] => {
    if (!group) return []
    const edit = () =>
      navigation.navigate(ROUTES.CreateAndEditGroup, {
        title: t('Groups:editGroup'),
        accountIds: group.client_numbers,
        name: group.group_name,
        prevGroupName: group.group_name,
        editing: true,
        id: group.group_id,
      })
    return [
      { label: t('Groups:editGroup'), Icon: 'IconPencil', action: edit },
      { label: t('Groups:deleteGroup'), Icon: 'IconTrash', action: () => setAsksDeletion(true) },
    ]
  }, [group, navigation])

  const remove = () => {
    close()
    if (group) void dispatch(accountActions.deleteUserGroup(group.group_id, onDeleted))
  }

  const dialog = group ? (
    <QVModal
      acceptButton={{ colorTheme: 'error', onPress: remove, text: t('Base:delete') }}
      cancelButton={{ onPress: close }}
      onRequestClose={close}
      title={t('Groups:deleteGrouping')}
      visible={asksDeletion}
    >
      <View style={styles.content}>
        <QVLabel colorTheme="gray">{t('Groups:deleteGroupingDescription')}</QVLabel>
        <DetailGroupCard groupName={group.group_name} totalAccounts={group.total_accounts} />
      </View>
    </QVModal>
  ) : null

  return { options, dialog }
}

const styles = StyleSheet.create({ content: { gap: 24, paddingBottom: 16 } })
