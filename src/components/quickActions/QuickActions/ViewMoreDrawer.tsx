import { StyleSheet, View } from 'react-native'

import { DrawerTitle } from '@app/components/DrawerTitle'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVDetailDrawer } from '@kit'

import { QuickActionsRow } from '../QuickActionsRow'
import type { QuickActionItem } from '../types'
import type { ActionsToShow } from './actionsToShow'

type Props = Omit<ActionsToShow, 'mainActions'> & {
  visible: boolean
  loading: boolean
  onClose: () => void
  onSave: (favorites: readonly QuickActionItem[]) => void
}

/** The quick actions that the main row has no room for. */
export function ViewMoreDrawer({ visible, drawerActions, onClose }: Props) {
  return (
    <QVDetailDrawer
      visible={visible}
      width="100%"
      header={
        <DrawerTitle
          title={t('Shortcuts:detailDrawerTitle')}
          style={styles.title}
          dataTestId={TEST_IDS.shortcut.panel.title}
        />
      }
      styles={{ scrollContainer: styles.scroll }}
      ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
      onClose={onClose}
    >
      <View style={styles.content}>
        <QuickActionsRow actions={drawerActions} onClose={onClose} />
      </View>
    </QVDetailDrawer>
  )
}

const styles = StyleSheet.create({
  title: { borderBottomWidth: 0 },
  scroll: { marginLeft: 0 },
  content: { paddingBottom: 24 },
})
