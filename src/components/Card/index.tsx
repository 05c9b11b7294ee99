/*
 * Draws a panel with an optional icon, header and body, and makes it one press target only when it
 * is collapsible or has an `onPress`. Whether it is open lives in `PlainCard`, which hands it to
 * `CardHeader` for the arrow and to `Collapsible` for the body, so the two can't disagree. The
 * exported `Card` wraps this in the skeleton loader, whose functions read the loading flag, the
 * number of placeholders and their options from the card's own props.
 */
import { memo, useState } from 'react'
import { Image, View } from 'react-native'
import { Icon, IS_IOS, QVIcon, QVLabel, Touchable } from '@kit'

import { Collapsible } from '@kit/Collapsible'
import { SkeletonLoaderWrapper } from '@app/components/SkeletonLoaderWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { BadgeWithCheckIcon } from '@app/navigation/TopBar/BadgeWithCheckIcon'

import { createPanelStyle, setCardBorder, setCardLeftBorder, styles } from './styles'
import type { CardProps } from './types'

export { DEFAULT_CARD_MARGIN, setCardBorder, setCardLeftBorder } from './styles'
export type { CardProps } from './types'

/**
 * Shared by the left icon, the header's image and the arrow; `leftImageStyles` can still change it
 * for the image alone.
 */
const ICON_SIZE = 24

const PlainCard = memo(function PlainCard(props: CardProps) {
  const { children, collapsible = false, leftIcon, leftIconColor = 'light', onPress, title, style } = props
  // The prop is only the starting value: from then on the card keeps its own state, and a later
  // change of the prop neither opens nor closes it.
  const [isCollapsed, setIsCollapsed] = useState(props.isCollapsed ?? true)

  // A collapsible card doesn't call `onPress`: it calls `onPressCollapsible` and then flips its
  // state. The callback gets no argument, so it isn't told whether the card opens or closes.
  const handlePress = () => {
    if (!collapsible) {
      if (onPress) onPress()
      return
    }
    props.onPressCollapsible?.()
    setIsCollapsed(!isCollapsed)
  }

  // Later entries win. With both border colours given, the left edge is 6 wide instead of 5 and
  // takes its own colour, and the caller's `style` can override all of it.
  const panelStyle = [
    createPanelStyle(),
    onPress && !props.withoutArrow && styles.pressable,
    props.cardBorderColor && setCardBorder(props.cardBorderColor),
    props.cardLeftBorderColor && setCardLeftBorder(props.cardLeftBorderColor),
    style,
  ]
  // `isCollapsed` comes after the spread so that the header gets the current state and not the
  // starting value in the props.
  const content = (
    <>
      {leftIcon ? <QVIcon name={leftIcon} size={ICON_SIZE} colorTheme={leftIconColor} /> : null}
      <View style={styles.column}>
        {title ? <CardHeader {...props} isCollapsed={isCollapsed} /> : null}
        {collapsible ? <Collapsible collapsed={isCollapsed}>{children}</Collapsible> : children}
        {props.withSocialRateBadge ? (
          <View style={styles.socialRate}>
            <BadgeWithCheckIcon
              label={t('AccountConfiguration:socialRate')}
              Icon="IconCheck"
              iconColor="success"
            />
          </View>
        ) : null}
      </View>
    </>
  )

  // `onPress` may be `false`, which counts as none. With nothing to press, a plain view keeps
  // screen readers from announcing a button.
  if (!collapsible && !onPress) {
    return (
      <View style={panelStyle} testID={props.dataTestId}>
        {content}
      </View>
    )
  }
  // `aria-expanded` stays undefined for a card that doesn't open, or it would be announced as
  // closed.
  return (
    <Touchable
      accessibilityRole="button"
      aria-expanded={collapsible ? !isCollapsed : undefined}
      effectColor={IS_IOS ? AppColors.almostWhite : AppColors.lightGray}
      onPress={handlePress}
      style={panelStyle}
      testID={props.dataTestId}
    >
      {content}
    </Touchable>
  )
})

/**
 * `customTitleProps` is spread after the title's other props, so it can replace the weight, the
 * line limit and the style. `subtitle` may be a boolean, and only a non-empty string is drawn.
 */
function CardHeader(props: CardProps & { isCollapsed: boolean }) {
  const { collapsible, contentStyles, leftImage, rightBottomContent, rightMiddleContent, subtitle } = props
  // Either of these caps the texts at 75% of the width, so that a long title leaves them room;
  // `rightContent` doesn't count.
  const hasSideContent = Boolean(rightMiddleContent || rightBottomContent)
  // The icon takes its colour as a prop, so it is read out of the style that goes to the view
  // around it.
  const arrowColor = props.iconStyle?.color ?? AppColors.white

  return (
    <View style={[styles.header, props.titleStyle]}>
      {leftImage ? (
        <Image source={leftImage} style={[{ width: ICON_SIZE, height: ICON_SIZE }, props.leftImageStyles]} />
      ) : null}
      <View
        style={[
          styles.titles,
          leftImage ? styles.titlesBesideImage : null,
          hasSideContent && styles.narrowTitles,
          props.withRightContainerStyle,
        ]}
      >
        <View style={styles.title}>
          {props.useBadge ? <View style={[styles.dot, { backgroundColor: AppColors.red }]} /> : null}
          <QVLabel
            variant="title3"
            weight={props.boldTitle ? 'bold' : 'regular'}
            numberOfLines={props.customTitleNumberOfLines ?? (props.shortTitle ? 1 : 2)}
            style={[styles.titleLabel, props.titleTextStyle]}
            {...props.customTitleProps}
          >
            {props.title}
          </QVLabel>
          {props.titleTooltipMessage}
        </View>
        {props.titleComment ? (
          <QVLabel colorTheme="gray" variant="small" numberOfLines={props.shortTitleComment ? 1 : 2}>
            {props.titleComment}
          </QVLabel>
        ) : null}
        {typeof subtitle === 'string' && subtitle ? (
          <QVLabel
            colorTheme={props.titleColor ?? (props.blue ? 'neutral' : 'gray')}
            numberOfLines={props.shortSubtitle ? 1 : undefined}
          >
            {subtitle}
          </QVLabel>
        ) : null}
      </View>
      <View style={[styles.right, contentStyles]}>
        {props.rightContent}
        {collapsible ? (
          <View style={props.iconStyle}>
            <Icon
              name={props.isCollapsed ? 'keyboard-arrow-down' : 'keyboard-arrow-up'}
              size={ICON_SIZE}
              color={arrowColor}
            />
          </View>
        ) : null}
      </View>
      {rightBottomContent ? (
        <View style={[styles.rightBottom, contentStyles]}>{rightBottomContent}</View>
      ) : null}
      {rightMiddleContent ? (
        <View style={[styles.rightMiddle, contentStyles]}>{rightMiddleContent}</View>
      ) : null}
    </View>
  )
}

/** The app's general card. While it is loading, placeholders of its own shape stand in its place. */
export const Card = SkeletonLoaderWrapper<CardProps>(
  ({ loading = false }) => loading,
  ({ skeletonLoaders = 1 }) => skeletonLoaders,
  ({ skeletonOptions }) => skeletonOptions,
  undefined,
  true,
)(PlainCard)
