/*
 * Lays out one data row: icon, a top line of prefix, title and badge, then the value, an action
 * and a fold control. A text or number is wrapped in a label, while an element is placed as given.
 * With children, the row also gets a fold area below it, and the control and the area share one
 * `useFold` state.
 */
import type { ComponentProps, ComponentType, ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVBadge } from '../QVBadge'
import { isQVIcon, QVIcon, type QVIconProps } from '../QVIcon'
import { QVLabel, type QVLabelProps } from '../QVLabel'
import { useTheme } from '../theme'
import { FoldArea, FoldControl, useFold } from './Fold'
import { MainAction, type MainActionProps } from './MainAction'

export { ACTION_TYPE, MainAction } from './MainAction'

export const ORIENTATION = { HORIZONTAL: 'horizontal', VERTICAL: 'vertical' } as const

/**
 * A name that is not listed gives undefined, which leaves out the padding or the gap instead of
 * failing.
 */
const PADDING: Record<string, number | undefined> = { small: 8, medium: 16 }
const SPACING = PADDING

export type QVDataElementProps = {
  /**
   * The name of a known icon or a component. A string that `isQVIcon` rejects would be rendered as
   * a component, so names must be known ones.
   */
  Icon?: string | ComponentType<Partial<QVIconProps>>
  iconProps?: Partial<QVIconProps>
  prefix?: string
  prefixProps?: Partial<QVLabelProps>
  title?: string
  titleProps?: Partial<QVLabelProps>
  /**
   * A number shows even when it is 0; an empty text does not.
   */
  badge?: string | number
  badgeProps?: Partial<ComponentProps<typeof QVBadge>>
  /** Shows the badge as a plain marker, whatever `badge` holds. */
  forceShowBadge?: boolean
  /** The value: a text or number, or an element of the caller's. */
  Data?: ReactNode
  /**
   * Applied only when `Data` is a text or a number; an element of the caller's has to carry its
   * own props.
   */
  dataProps?: Partial<QVLabelProps>
  /**
   * Drawn between the value and the fold control.
   */
  action?: MainActionProps
  /** Foldable content under the row. */
  children?: ReactNode
  orientation?: 'horizontal' | 'vertical' | (string & {})
  paddingVertical?: 'small' | 'medium' | (string & {})
  spacing?: 'small' | 'medium' | (string & {})
  /** Draws the row as a panel. */
  area?: boolean
  /**
   * Comes last on the outer view, so it can override the padding and the panel look.
   */
  style?: StyleProp<ViewStyle>
}

/**
 * A plain truth test would hide a count of 0. NaN and infinite numbers are hidden, and so are
 * undefined and empty text.
 */
const isBadgeVisible = (badge?: string | number) =>
  typeof badge === 'number' ? Number.isFinite(badge) : Boolean(badge)

/**
 * An unlisted orientation adds no style, and the parts then stack in a column, the default of
 * React Native.
 */
const orientations: Record<string, ViewStyle | undefined> = {
  horizontal: { flexDirection: 'row', alignItems: 'center' },
  vertical: { flexDirection: 'column' },
}

/** A labelled value in a row. */
export function QVDataElement({
  Icon,
  iconProps,
  prefix,
  prefixProps,
  title,
  titleProps,
  badge,
  badgeProps,
  forceShowBadge = false,
  Data,
  dataProps,
  action,
  children,
  orientation = ORIENTATION.HORIZONTAL,
  paddingVertical = 'medium',
  spacing = 'medium',
  area = false,
  style,
}: QVDataElementProps) {
  const { Palette } = useTheme()
  const padding = PADDING[paddingVertical]
  // The gap above the open content equals the row's own vertical padding: with medium, content 100
  // high opens to 116. The hook runs even without children, to keep the order of hooks.
  const fold = useFold(padding ?? 0)
  const withBadge = forceShowBadge || isBadgeVisible(badge)
  // A badge alone is enough for the top line. Without one, the value stands alone and is not held
  // to 60% of the width.
  const withTopLine = Boolean(prefix || title || withBadge)

  return (
    <View
      style={[
        { paddingVertical: padding },
        area && [styles.area, { backgroundColor: Palette.light['03'] }],
        style,
      ]}
    >
      <View style={[styles.line, { gap: SPACING[spacing] }]}>
        {isQVIcon(Icon) ? <QVIcon colorTheme="gray" name={Icon} {...iconProps} /> : null}
        {Icon && !isQVIcon(Icon) ? <Icon colorTheme="gray" {...iconProps} /> : null}
        <View style={[styles.information, orientations[orientation]]}>
          {withTopLine ? (
            <View style={styles.topLine}>
              <QVLabel colorTheme="gray" {...prefixProps}>
                {prefix}
              </QVLabel>
              <QVLabel colorTheme="gray" {...titleProps} style={[styles.text, titleProps?.style]}>
                {title}
              </QVLabel>
              {withBadge ? (
                <QVBadge colorTheme="accent" {...badgeProps}>
                  {forceShowBadge ? undefined : String(badge)}
                </QVBadge>
              ) : null}
            </View>
          ) : null}
          {typeof Data === 'string' || typeof Data === 'number' ? (
            <QVLabel
              {...dataProps}
              style={[
                withTopLine && orientation === ORIENTATION.HORIZONTAL && styles.valueBeside,
                dataProps?.style,
              ]}
            >
              {String(Data)}
            </QVLabel>
          ) : (
            Data
          )}
        </View>
        {action ? <MainAction {...action} /> : null}
        {children ? <FoldControl fold={fold} /> : null}
      </View>
      {children ? <FoldArea fold={fold}>{children}</FoldArea> : null}
    </View>
  )
}

/**
 * `area` sets no vertical padding, because it is applied after `paddingVertical` and would
 * override it.
 */
const styles = StyleSheet.create({
  area: { paddingLeft: 16, paddingRight: 24, borderRadius: 8 },
  line: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  information: { flex: 1, justifyContent: 'space-between', gap: 8 },
  topLine: { flexDirection: 'row', alignItems: 'center', gap: 8, flexShrink: 1 },
  text: { flexShrink: 1 },
  // An amount stays in one piece; the title beside it wraps instead.
  valueBeside: { flexShrink: 0, maxWidth: '60%' },
})
