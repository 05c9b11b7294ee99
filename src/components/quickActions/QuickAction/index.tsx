/*
 * Turns the data of one shortcut into a pressable button. The auth state supplies the ids for
 * analytics, and the icon is resolved from the given name and the destination before ActionImage
 * draws it. The editing props decide together whether a disabled action can be pressed, whether
 * the corner holds a badge or an edit mark, and where a press leads. A press is tracked first and
 * then goes to onPress or to editActionList, never to both.
 */
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'
import { useAppSelector } from '@app/store/hooks'
import { getRoute } from '@app/store/shortcuts/destinations'
import { QVBadge, QVIcon, QVLabel, Touchable } from '@kit'

import { getKnownIcon } from '../icons'
import { BUTTON_SIZE, buttonConfig } from '../sizes'
import type { QuickActionItem } from '../types'
import { ActionImage, isDrawnByName } from './ActionImage'

/** From the backend's badge types to the kit's colours. */
const BADGE_TYPES: Record<string, string | undefined> = { info: 'information', default: 'information' }

const MARK_SIZE = 24
/**
 * For pictures that can't fade by themselves; the others get the disabled flag through
 * ActionImage.
 */
const FADED_OPACITY = 0.4

/**
 * The rows of buttons take these props too and pass them on to their buttons.
 */
export type EditingProps = {
  editableQuickActionEnabled?: boolean
  /** The button stands for an action that is not a favourite. */
  isAddition?: boolean
  /**
   * Whether one more favourite fits. It matters only for additions, since a removal needs no room.
   */
  canAddFavoriteShortcut?: boolean
  /** Adds the action to the favourites, or removes it. */
  editActionList?: (id?: number) => void
}

type Props = EditingProps &
  Pick<QuickActionItem, 'id' | 'label' | 'badge' | 'enabled' | 'destination' | 'testID'> & {
    iconUri?: string
    /**
     * What ActionImage falls back on when the resolved icon gives it nothing to draw.
     */
    staticIcon?: QuickActionItem['Icon']
    onPress?: () => void
    styles?: Partial<Record<'container' | 'actionContainer' | 'action', StyleProp<ViewStyle>>>
  }

/** A round button with its name below it. While favourites are edited, a press adds or removes it. */
export function QuickAction({
  id,
  label,
  badge,
  enabled = true,
  destination,
  testID,
  iconUri: givenIcon,
  staticIcon,
  onPress,
  styles: given = {},
  editableQuickActionEnabled: isEditing = false,
  isAddition = false,
  canAddFavoriteShortcut: hasRoom = false,
  editActionList,
}: Props) {
  const { flowId, flowUserId, currentUser } = useAppSelector((state) => state.auth)
  const iconUri = getKnownIcon(givenIcon, destination)
  // While favourites are edited, an action that is switched off must still take presses, or it
  // could be neither added nor removed.
  const disabled = !enabled && !isEditing
  // With the favourites full, an addition loses its mark and its press changes nothing, while a
  // favourite can still be removed.
  const canEdit = hasRoom || !isAddition
  const showsMark = isEditing && canEdit
  // Both stand at the same corner.
  const showsBadge = badge?.enabled && !showsMark

  // Sends the click with its place on the page. The destination is reported as its route where
  // getRoute finds one, else as it was given, else as an empty text.
  const track = ({ nativeEvent }: GestureResponderEvent) => {
    const data = {
      shortcut_destination: getRoute(destination) ?? destination ?? '',
      shortcut_enabled: !disabled,
      shortcut_name: label ?? '',
      shortcut_position: { x: nativeEvent.pageX, y: nativeEvent.pageY },
    }
    eventMultitracking(analyticsEvents.CLICK_EN_ATAJO, {
      [MIXPANEL]: { ...mixpanelDynamicData(), ...data },
      [ORVEL]: mergeObjects({ data }, generateDataForOrvelEvent(flowId, currentUser?.id, flowUserId)),
    })
  }
  // Tracking doesn't depend on the mode: a press while editing is reported too, even one that
  // finds no room. In editing mode onPress is not called, so choosing favourites never opens an
  // action.
  const press = (event: GestureResponderEvent) => {
    track(event)
    if (!isEditing) onPress?.()
    else if (canEdit) editActionList?.(id)
  }

  // Line breaks in a label are meant for the screen, so the accessibility label gets spaces
  // instead. The suffix of the test id tells a button that adds from one that removes.
  return (
    <View style={[styles.container, given.container]}>
      <Touchable
        borderless
        accessibilityRole="button"
        accessibilityLabel={label.replaceAll('\n', ' ')}
        disabled={disabled}
        style={styles.touchable}
        testID={isEditing && testID ? `${testID}${isAddition ? '.add' : '.remove'}` : testID}
        onPress={press}
      >
        <View
          style={[
            styles.circle,
            !buttonConfig.fullSizeImage && { borderWidth: 1, borderColor: AppColors.separatorBar.color },
            disabled && !isDrawnByName({ iconUri, staticIcon }) && { opacity: FADED_OPACITY },
            given.actionContainer,
          ]}
        >
          <View style={[styles.face, { backgroundColor: AppColors.light01 }, given.action]}>
            <ActionImage iconUri={iconUri} staticIcon={staticIcon} disabled={disabled} />
          </View>
        </View>
        <QVLabel
          variant="small"
          colorTheme={disabled ? 'gray' : 'dark'}
          numberOfLines={buttonConfig.numberOfLines}
          style={styles.label}
        >
          {label}
        </QVLabel>
        {showsBadge ? (
          <View style={styles.badge}>
            <QVBadge colorTheme={BADGE_TYPES[badge.badge_type ?? ''] ?? BADGE_TYPES.default}>
              {badge.name}
            </QVBadge>
          </View>
        ) : null}
        {showsMark ? (
          <View style={styles.mark}>
            <QVIcon
              name={isAddition ? 'IconCirclePlusFilled' : 'IconCircleXFilled'}
              size={MARK_SIZE}
              colorTheme={isAddition ? 'success' : 'error'}
              shade="04"
            />
          </View>
        ) : null}
      </Touchable>
    </View>
  )
}

/**
 * Badge and mark start at the centre plus this distance less 12, that is 12 inside the button's
 * right edge. The mark is 24 wide, so its middle lies exactly on that edge.
 */
const CENTRE_TO_EDGE = BUTTON_SIZE / 2
const WIDTH = BUTTON_SIZE + buttonConfig.buttonOffset
/** Beyond the button's own cell there is room for a long word. */
const LABEL_OVERHANG = 10

/**
 * The label's negative margins and its maximum width belong together: 10 more on each side makes
 * the width 20 more than WIDTH.
 */
const styles = StyleSheet.create({
  container: { width: WIDTH, alignItems: 'center', margin: 8 },
  touchable: { width: '100%', alignItems: 'center', gap: 4 },
  circle: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  face: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: buttonConfig.buttonRadius,
  },
  label: {
    maxWidth: WIDTH + 2 * LABEL_OVERHANG,
    marginHorizontal: -LABEL_OVERHANG,
    textAlign: 'center',
  },
  badge: { position: 'absolute', top: -10, left: '50%', marginLeft: CENTRE_TO_EDGE - 12, zIndex: 2 },
  mark: { position: 'absolute', top: -8, left: '50%', marginLeft: CENTRE_TO_EDGE - 12, zIndex: 2 },
})
