/*
 * Draws the contact screen as one group of buttons, in the order of the channel list. The
 * configured contacts don't decide which buttons appear: they are searched by key for what a
 * button passes on. A press navigates to the contact option route with the translated title and
 * the entry that was found.
 */
import { ScrollView, StyleSheet } from 'react-native'

import type { ActionIcon } from '@app/components/ActionButton'
import { ActionButtonGroup, type ActionButtonItem } from '@app/components/ActionButtonGroup'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import type { AnyNavigation, ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'

const COMMON_ICON_SIZE = 24
const COMMON_RADIUS = 15

/**
 * Taken once, when the module loads; a list assigned to the configuration later would not reach
 * the buttons.
 */
const { contacts } = UtilityConfiguration.profile.contact
const icons = AssetRegistry.Contacts

/** The channels, and the configured entry that each opens. */
const channels: { key: string; label: TextKey; icon: ActionIcon }[] = [
  { key: 'gasPhone', label: 'Contact:gasPhone', icon: icons['phone-gas'] },
  { key: 'urgencies', label: 'Contact:emergencyPhone', icon: icons.urgencies },
  { key: 'prevention', label: 'Contact:damagePreventionPlan', icon: icons.prevention },
  { key: 'network', label: 'Contact:socialNetworks', icon: icons['social-network'] },
  { key: 'attention', label: 'Contact:attentionCenters', icon: icons.atention },
  { key: 'pic', label: 'Contact:felwickPIC', icon: icons.pic },
]

/**
 * Runs whenever the screen renders, so the labels are translated then and not at module load.
 */
const getActionsButtons = (navigation: AnyNavigation): ActionButtonItem[] =>
  channels.map(({ key, label, icon }) => {
    const title = t(label)
    // The first entry with this key, or undefined if there is none; the button is drawn all the
    // same.
    const options = contacts.find((entry) => entry.key === key)
    return {
      id: key,
      label: title,
      leftIcon: icon,
      leftIconSize: COMMON_ICON_SIZE,
      style: {
        label: { color: AppColors.darkNeutral },
        rightIconStyle: { backgroundColor: AppColors.actionNeutral01 },
      },
      onPress: () => navigation.navigate(ROUTES.ContactOption, { title, options }),
    }
  })

/** How to reach the distributor. */
export const Contact = ({ navigation }: ScreenProps<'Contact'>) => (
  <QVErrorBoundary>
    <ScrollView contentContainerStyle={styles.content}>
      <ActionButtonGroup actions={getActionsButtons(navigation as AnyNavigation)} style={styles.group} />
    </ScrollView>
  </QVErrorBoundary>
)

/**
 * Clipping makes the outer buttons follow the rounded corners of the group.
 */
const styles = StyleSheet.create({
  content: { padding: 16, paddingBottom: 32 },
  group: { borderRadius: COMMON_RADIUS, overflow: 'hidden' },
})
