/*
 * Draws a coloured row with an optional icon, a title above a description, and an optional button.
 * Sizes, colours and text variants come ready-made from `retrieveStyle`, so this component only
 * places the parts and passes on the caller's content. The test ids of the parts are derived from
 * the banner's own.
 */
import { View } from 'react-native'

import { QVButton } from '../QVButton'
import { QVIcon } from '../QVIcon'
import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { partTestId, TEST_ID_CONSTANTS } from '../utils/testIds'
import { retrieveStyle, type BannerStyle } from './styles'

export * from './styles'

export type QVBannerProps = {
  title?: string
  /** The title when there is no `title`. */
  text?: string
  description?: string
  icon?: { name?: string; colorTheme?: string }
  /**
   * The button is drawn whenever this object is given, even without a title. Its variant, colour
   * and size are passed on as they are and don't follow the banner's.
   */
  button?: { title?: string; onPress?: () => void; variant?: string; colorTheme?: string; size?: string }
  colorTheme?: string
  variant?: string
  size?: string
  withMarkdown?: boolean
  style?: BannerStyle
  dataTestId?: string
}

/** A notice inside a screen. */
export function QVBanner({
  title,
  text,
  description,
  icon,
  button,
  colorTheme = 'white',
  variant = 'light',
  size = 'medium',
  withMarkdown = false,
  style,
  dataTestId,
}: QVBannerProps) {
  // The defaults are filled in before this call, so `retrieveStyle` gets a size, a theme and a
  // variant even when the caller names none; unknown words are dealt with there.
  const look = retrieveStyle({ style, size, theme: useTheme(), colorTheme, variant })
  // `icon` is renamed because the prop of the same name is already in scope.
  const { icon: iconId, label, secondaryAction } = TEST_ID_CONSTANTS

  // The title uses `||`, so an empty `title` also gives way to `text`. `withMarkdown` applies to
  // title and description alike. The icon's size comes from the banner's size, while its colour is
  // the caller's alone.
  return (
    <View style={look.bannerStyles} testID={dataTestId}>
      {icon ? (
        <QVIcon
          {...look.iconStyles}
          name={icon.name}
          colorTheme={icon.colorTheme}
          dataTestId={partTestId(dataTestId, iconId)}
        />
      ) : null}
      <View style={look.textContainerStyles}>
        <QVLabel
          {...look.titleStyles}
          withMarkdown={withMarkdown}
          dataTestId={partTestId(dataTestId, 'title', label)}
        >
          {title || text}
        </QVLabel>
        <QVLabel
          {...look.descriptionStyles}
          withMarkdown={withMarkdown}
          dataTestId={partTestId(dataTestId, 'description', label)}
        >
          {description}
        </QVLabel>
      </View>
      {button ? (
        <QVButton
          variant={button.variant}
          colorTheme={button.colorTheme}
          size={button.size}
          style={look.buttonStyles}
          dataTestId={partTestId(dataTestId, 'button', secondaryAction)}
          onPress={button.onPress}
        >
          {button.title}
        </QVButton>
      ) : null}
    </View>
  )
}
