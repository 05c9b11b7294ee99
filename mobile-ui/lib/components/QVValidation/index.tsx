/*
 * Lists validation messages in groups, each with an optional title and rows made of a status
 * circle and a text. `QVValidation` lays out the groups and derives a test id for each part from
 * the outer one; `Message` draws a single row. Both look up their colours by status in the mapper
 * tables, with `default` standing in for a missing status.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { useTheme } from '@kit/theme'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import type { ValidationGroup, ValidationItem } from './types'

export { formatErrorToValidation, STATUSES } from './types'
export type { ValidationGroup, ValidationItem, ValidationStatus } from './types'

/**
 * Maps a status to a label's `colorTheme`. `default` turns into gray, so the status can't simply
 * be passed through.
 */
export const STATUS_COLOR_MAPPER = { success: 'success', error: 'error', default: 'gray' } as const

/**
 * Theme and shade of the circle behind the icon, used as two keys into the palette: `error` reads
 * `Palette.error['01']`.
 */
export const ICON_STATUS_COLOR_MAPPER = {
  success: { colorTheme: 'success', shade: '01' },
  error: { colorTheme: 'error', shade: '01' },
  default: { colorTheme: 'light', shade: '04' },
} as const

/**
 * There is no entry for `default`: such a row shows an empty circle. The status has to be narrowed
 * to the two keys before the lookup.
 */
export const ICON_MAPPER = { success: 'IconCheck', error: 'IconX' } as const

const ICON_SIZE = 15

type Props = {
  /**
   * Null, undefined and an empty list all render nothing.
   */
  validationData?: readonly ValidationGroup[] | null
  dataTestId?: string
  /** Lets the field name its messages to a screen reader. */
  id?: string
  style?: StyleProp<ViewStyle>
}

/** The messages under a field. They are read out as they appear, so that nobody has to look for them. */
export function QVValidation({ dataTestId, id, style, validationData }: Props) {
  if (!validationData?.length) return null

  // `styles.groups` comes after the caller's style, so the gap of 16 between groups can't be
  // overridden from outside.
  return (
    <View accessibilityLiveRegion="polite" id={id} style={[style, styles.groups]} testID={dataTestId}>
      {validationData.map((group, groupIndex) => {
        // Ids are nested by index: the group's id is the base for its title and items, and an
        // item's id for its icon and text.
        const groupId = partTestId(dataTestId, `group_${groupIndex}`)

        return (
          <View key={groupIndex} style={styles.group}>
            {group.title ? (
              <QVLabel
                colorTheme={STATUS_COLOR_MAPPER[group.status ?? 'default']}
                dataTestId={partTestId(groupId, TEST_ID_CONSTANTS.title)}
                variant="small"
              >
                {group.title}
              </QVLabel>
            ) : null}
            <View style={styles.items}>
              {group.items.map((item, itemIndex) => (
                <Message dataTestId={partTestId(groupId, `item_${itemIndex}`)} item={item} key={itemIndex} />
              ))}
            </View>
          </View>
        )
      })}
    </View>
  )
}

/**
 * Draws one row. Its test id may be missing, as the outer one is optional.
 */
function Message({ dataTestId, item }: { dataTestId?: string; item: ValidationItem }) {
  const { Palette } = useTheme()
  // The defaults also apply to keys that are present but `undefined`. `formatErrorToValidation`
  // relies on this: without options it passes `withIcon: undefined`, and the circle is still
  // drawn.
  const { status = 'default', text, withIcon = true } = item
  // A status outside the table at run time gives `undefined` here; the check in the style then
  // leaves the circle without a background instead of throwing.
  const circle = ICON_STATUS_COLOR_MAPPER[status]

  return (
    <View style={styles.item}>
      {withIcon ? (
        <View
          style={[styles.circle, circle && { backgroundColor: Palette[circle.colorTheme][circle.shade] }]}
        >
          {status === 'success' || status === 'error' ? (
            <QVIcon
              colorTheme={status}
              dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
              name={ICON_MAPPER[status]}
              size={ICON_SIZE}
            />
          ) : null}
        </View>
      ) : null}
      <QVLabel
        colorTheme={STATUS_COLOR_MAPPER[status]}
        dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.text)}
        style={styles.text}
        variant="small"
      >
        {text}
      </QVLabel>
    </View>
  )
}

/**
 * The circle's radius is half its width of 20, which leaves room around the icon of 15. `flex: 1`
 * gives the text the rest of the row, so that long messages wrap beside the circle.
 */
const styles = StyleSheet.create({
  groups: { gap: 16 },
  group: { gap: 12 },
  items: { gap: 8 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1 },
})
