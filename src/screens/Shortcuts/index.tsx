/*
 * Draws a bottom sheet with groups of quick actions, and a search for the assistant above them
 * where the configuration allows it. The account, the user and the shortcuts come from the store
 * and are turned into groups by getButtons, and pressing a button hands it to the runner made by
 * useRunAction. The sheet holds no state of its own: the parent decides whether it is visible, and
 * closing goes back to the parent through onClose. Skeletons stand in for the content while the
 * shortcuts load or the account changes.
 */
import { useMemo } from 'react'
import { StyleSheet, View } from 'react-native'

import { PemoSearch } from '@app/components/assistant'
import { DrawerTitle } from '@app/components/DrawerTitle'
import { QuickAction } from '@app/components/quickActions/QuickAction'
import { useRunAction } from '@app/components/quickActions/QuickActionsRow'
import { QUICK_ACTION_SKELETON_ITEM } from '@app/components/quickActions/skeleton'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { useAppSelector } from '@app/store/hooks'
import { SHORTCUTS_PER_ROW } from '@app/store/shortcuts/destinations'
import { capitalize } from '@common/text'
import { QVDetailDrawer, QVLabel, QVSkeletonLoader, type SkeletonLayout } from '@kit'

import { getButtons } from './groups'

/**
 * Read once when the module loads, since the configuration belongs to the build. The search needs
 * both the chatbot and its own switch to be on.
 */
const { enabled, parameters } = UtilityConfiguration.pemoChatbot
const hasAssistantSearch = enabled && parameters.searchPowerButton.enabled

/** A group's title, and its first buttons. */
const SKELETON_PROPS = {
  alignment: 'center',
  dataTestId: TEST_IDS.footer.shortcuts.skeletonLoader.container,
  items: [
    [[{ width: 100, height: 16, marginRight: 280, marginBottom: 24 }]],
    Array.from({ length: SHORTCUTS_PER_ROW }, () => QUICK_ACTION_SKELETON_ITEM),
  ] as SkeletonLayout,
}

type Props = { visible: boolean; onClose: () => void }

/** The sheet that the middle button of the home tabs opens. */
export function Shortcuts({ visible, onClose }: Props) {
  const account = useAppSelector((state) => state.account.currentAccount)
  const user = useAppSelector((state) => state.auth.currentUser)
  const shortcuts = useAppSelector((state) => state.shortcuts.shortcuts)
  // A change of account counts as loading too, because until it ends the groups below may still be
  // those of the account that is being left.
  const loading = useAppSelector(
    (state) => state.shortcuts.shortcutsLoading || state.account.changeAccountAndViewLoading,
  )
  // The groups are rebuilt only when one of these three values changes, not each time the sheet
  // opens or closes. An input added to getButtons from the store has to join the dependencies, or
  // the sheet would keep old buttons.
  const groups = useMemo(() => getButtons(account, user, shortcuts), [account, shortcuts, user])
  const run = useRunAction(onClose)

  // The build's own buttons carry no id, so their label serves as the key and must be unique
  // within a group. A group without a title is keyed by its position.
  return (
    <QVDetailDrawer
      visible={visible}
      width="100%"
      header={<DrawerTitle title={t('Shortcuts:title')} colorTheme="dark" />}
      styles={{ scrollContainer: styles.scroll }}
      ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
      onClose={onClose}
    >
      <QVSkeletonLoader loading={loading} {...SKELETON_PROPS}>
        {hasAssistantSearch ? (
          <View style={styles.search}>
            <PemoSearch navigateGoBack={ROUTES.Home} onOpen={onClose} />
          </View>
        ) : null}
        {groups.map(({ title, buttons }, index) => (
          <View key={title ?? index} style={styles.group}>
            <QVLabel colorTheme="gray" weight="semibold" style={styles.title}>
              {capitalize(title)}
            </QVLabel>
            <View style={styles.buttons}>
              {buttons.map((button) => (
                <View key={button.id ?? button.label} style={styles.cell}>
                  <QuickAction
                    label={button.label}
                    badge={button.badge}
                    enabled={button.enabled}
                    destination={button.destination}
                    testID={button.testID}
                    iconUri={button.icon}
                    staticIcon={button.Icon}
                    onPress={() => run(button)}
                  />
                </View>
              ))}
            </View>
          </View>
        ))}
      </QVSkeletonLoader>
    </QVDetailDrawer>
  )
}

/**
 * The cells share the full width equally: with four in a row each would take 25%. The row has no
 * gap for that reason, since any space between the cells would push the last one onto the next
 * line. The gap in the group lies between its title and its buttons.
 */
const styles = StyleSheet.create({
  scroll: { marginLeft: 0 },
  search: { paddingHorizontal: 20, paddingTop: 16 },
  group: { gap: 8, paddingTop: 16 },
  title: { marginHorizontal: 20 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: `${100 / SHORTCUTS_PER_ROW}%`, alignItems: 'center' },
})
