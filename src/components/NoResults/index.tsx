/*
 * Draws a centred replacement for missing content: a picture, a text, and on request a refresh
 * button, the caller's children and a header strip. The picture is chosen first, then placed in
 * the view with the texts, and the last step decides whether that view scrolls and whether the
 * header stands above it. Sizes and colours come from getStyles.
 */
import type { ReactNode } from 'react'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  type StyleProp,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { QVButton, QVIcon, QVLabel } from '@kit'
import type { LabelColorTheme, QVLabelProps } from '@kit/QVLabel'

import { AppTheme } from '@app/components/theme'
import { t } from '@app/i18n'

import { DEFAULT_COLOR_THEME, DEFAULT_ICON_SIZE, getStyles } from './styles'

export { BACKGROUND_COLOR, COLORS_MAPPER, DEFAULT_COLOR_THEME, DEFAULT_ICON_SIZE, getStyles } from './styles'

export type NoResultsProps = {
  message?: string
  messageProps?: Partial<QVLabelProps>
  textStyle?: StyleProp<TextStyle>
  /**
   * Not drawn when onLinkPress is given, since that branch has a single label.
   */
  subtitle?: string
  subtitleProps?: Partial<QVLabelProps>
  subtitleStyle?: StyleProp<TextStyle>
  /** Makes the message Markdown whose links call this; the other text properties then don't count. */
  onLinkPress?: (address: string) => void
  /** Offers a button that tries again. */
  onRefresh?: () => void
  /** Name of a kit icon, drawn in a tinted circle. */
  CustomIcon?: string
  /**
   * Takes the place of image, but yields to CustomIcon.
   */
  CustomImage?: ReactNode
  image?: ImageSourcePropType
  colorTheme?: LabelColorTheme
  scrollable?: boolean
  /**
   * Needed for trademarkImage to appear, because that is drawn inside the header.
   */
  withHeader?: boolean
  trademarkImage?: ImageSourcePropType
  trademarkStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** What a screen shows when it has nothing else to show. */
export function NoResults({
  message,
  messageProps,
  textStyle,
  subtitle,
  subtitleProps,
  subtitleStyle,
  onLinkPress,
  onRefresh,
  CustomIcon,
  CustomImage,
  image = require('@app/assets/WithoutData/default.png'),
  colorTheme = DEFAULT_COLOR_THEME,
  scrollable = false,
  withHeader = false,
  trademarkImage,
  trademarkStyle,
  style,
  children,
}: NoResultsProps) {
  const styles = getStyles(colorTheme, AppTheme.appUpdate)
  // An empty message gets the translated default too, which ?? would let through as a blank.
  const text = message || t('WithoutData:noData')

  // CustomIcon wins over CustomImage, and that over image. Null counts as no CustomImage, whereas
  // false is kept and draws nothing.
  const picture = CustomIcon ? (
    <View style={styles.circle}>
      <QVIcon name={CustomIcon} size={DEFAULT_ICON_SIZE} colorTheme={colorTheme} />
    </View>
  ) : (
    (CustomImage ?? <Image source={image} resizeMode="contain" style={styles.image} />)
  )

  // The caller's style comes after the container's own, so it can override the background or flex.
  // Likewise textStyle and subtitleStyle win over the centring, while a style inside messageProps
  // or subtitleProps is replaced.
  const view = (
    <View style={[styles.container, style]}>
      {picture}
      {onLinkPress ? (
        <QVLabel withMarkdown onLinkPress={onLinkPress} style={styles.text}>
          {text}
        </QVLabel>
      ) : (
        <>
          <QVLabel {...messageProps} style={[styles.text, textStyle]}>
            {text}
          </QVLabel>
          <QVLabel {...subtitleProps} style={[styles.text, subtitleStyle]}>
            {subtitle}
          </QVLabel>
        </>
      )}
      {onRefresh ? (
        <QVButton colorTheme="primary" size="large" onPress={onRefresh}>
          {t('WithoutData:update')}
        </QVButton>
      ) : null}
      {children}
    </View>
  )

  // The header stays outside the ScrollView and so does not move with the content.
  return (
    <>
      {withHeader ? (
        <View style={styles.header}>
          {trademarkImage ? (
            <Image source={trademarkImage} resizeMode="contain" style={[styles.trademark, trademarkStyle]} />
          ) : null}
        </View>
      ) : null}
      {scrollable ? <ScrollView contentContainerStyle={styles.scroll}>{view}</ScrollView> : view}
    </>
  )
}
