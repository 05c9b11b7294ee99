/*
 * Draws a raised card whose title opens and closes the body under it. The card owns that state,
 * and the chevron, the body and the corners of the press area all follow it. `preventRipple`
 * decides how much takes presses: the title alone, or the title and the body together.
 */
import { type ComponentType, type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { QVIcon, QVLabel, SeparatorBar, Surface, Touchable } from '@kit'

import { Collapsible } from '@kit/Collapsible'
import { AppColors } from '@app/components/theme/colors'

type Props = {
  title: string
  /**
   * Not drawn when `CustomContent` is given.
   */
  content?: string
  /** Draws the body in place of `content`. */
  CustomContent?: ComponentType
  /** Called after each opening and closing. */
  onPress?: () => void
  /** Makes the whole card one area without ripple: a press on the open body closes it too. */
  preventRipple?: boolean
  style?: {
    outerContainer?: StyleProp<ViewStyle>
    /**
     * Surrounds the title and the body with `preventRipple`, otherwise the title alone.
     */
    touchableContainer?: StyleProp<ViewStyle>
    titleContainer?: StyleProp<ViewStyle>
    title?: StyleProp<TextStyle>
    icon?: StyleProp<ViewStyle>
    content?: StyleProp<ViewStyle>
  }
}

/** A title that opens the text under it. */
export function CollapsibleCard({
  title,
  content,
  CustomContent,
  onPress,
  preventRipple = false,
  style = {},
}: Props) {
  // No prop sets this, so each mount starts closed and the parent can't open the card.
  const [collapsed, setCollapsed] = useState(true)

  // `onPress` runs in the same press, before the card renders its new state, and isn't told what
  // that state is.
  const handlePress = () => {
    setCollapsed(!collapsed)
    onPress?.()
  }

  // The title's width of 80% leaves room for the chevron's box, so a long title wraps instead of
  // pushing it out.
  const header = (
    <View style={[styles.titleContainer, style.titleContainer]}>
      <QVLabel weight="medium" style={[styles.title, style.title]}>
        {title}
      </QVLabel>
      <View style={[styles.icon, { backgroundColor: AppColors.light03 }, style.icon]}>
        <QVIcon name={collapsed ? 'IconChevronDown' : 'IconChevronUp'} size={24} colorTheme="neutral" />
      </View>
    </View>
  )
  // The separator is inside the collapsible part, so a closed card shows no line under its title.
  const body: ReactNode = (
    <Collapsible collapsed={collapsed}>
      <SeparatorBar />
      <View style={[styles.content, style.content]}>
        {CustomContent ? <CustomContent /> : <QVLabel colorTheme="gray">{content}</QVLabel>}
      </View>
    </Collapsible>
  )
  // While open, the lower corners are squared so that the press area meets the separator without a
  // rounded gap.
  const touchable = [styles.touchable, !collapsed && styles.open, style.touchableContainer]

  // In the second form the body lies outside the touchable, so the ripple stays on the title and a
  // press on the text doesn't close the card.
  return (
    <Surface elevation={1} style={[styles.outer, style.outerContainer]}>
      {preventRipple ? (
        <Pressable
          accessibilityRole="button"
          aria-expanded={!collapsed}
          onPress={handlePress}
          style={touchable}
        >
          {header}
          {body}
        </Pressable>
      ) : (
        <>
          <Touchable aria-expanded={!collapsed} onPress={handlePress} style={touchable}>
            {header}
          </Touchable>
          {body}
        </>
      )}
    </Surface>
  )
}

/**
 * `open` undoes only the two lower corners of the radius of 12; the upper ones stay round.
 */
const styles = StyleSheet.create({
  outer: { borderRadius: 12, marginVertical: 6 },
  touchable: { borderRadius: 12 },
  open: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  titleContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: 16,
  },
  title: { width: '80%' },
  icon: { borderRadius: 8, padding: 4 },
  content: { padding: 16 },
})
