/*
 * Draws the texts above a step's content, from tagline to help text, and a banner if it has a
 * text. HeaderText decides for each whether to wrap it in a label. Layout styles and colour names
 * are gathered separately from the same sources, since the names go to the label's colorTheme and
 * not into a style.
 */
import { isValidElement, type ComponentProps } from 'react'
import { View } from 'react-native'

import { QVBanner } from '../../QVBanner'
import { QVLabel } from '../../QVLabel'
import { useTheme } from '../../theme'
import { mergeMultipleStyles } from '../../utils/style'
import { TEST_IDS } from '../../utils/testIds'
import type { HeaderColors, ScreenProps, ScreenStyles, TextOrView } from '../types'
import { headerStyles } from './styles'

type TextProps = Omit<ComponentProps<typeof QVLabel>, 'children'> & { children?: TextOrView }

/**
 * An element is returned as it is, and the label's variant, colour, style and test id are then
 * dropped.
 */
const HeaderText = ({ children, ...label }: TextProps) =>
  isValidElement(children) ? children : <QVLabel {...label}>{children}</QVLabel>

type Props = Pick<
  ScreenProps,
  'banner' | 'helpText' | 'requiredFieldInfo' | 'subtitle' | 'tagline' | 'title' | 'useMarkdown'
> & { style?: ScreenStyles }

/** What the step is about, above its content. */
export function Header({
  tagline,
  title,
  subtitle,
  requiredFieldInfo,
  helpText,
  banner,
  useMarkdown = false,
  style,
}: Props) {
  const { colors: themeColors, QVHeader, QVWorkflowContainer } = useTheme()
  const styles = mergeMultipleStyles(headerStyles, QVHeader, QVWorkflowContainer, style)
  // Later sources win: a titleColor in the caller's style beats the one under QVWorkflowContainer,
  // which beats QVHeader's.
  const colors: HeaderColors = { ...QVHeader, ...QVWorkflowContainer, ...style }
  const ids = TEST_IDS.workflowContainer.header

  // The tagline is put in capitals only as a string, since an element has no toUpperCase. Help
  // text takes the theme's disabled colour only when no source names a colour for it, and
  // styles.helpText comes after that and can still change it.
  return (
    <View style={styles.header}>
      <HeaderText
        variant="small"
        weight="medium"
        colorTheme={colors.taglineColor ?? 'gray'}
        withMarkdown={useMarkdown}
        style={[styles.child, styles.tagline]}
        dataTestId={ids.tagline}
      >
        {typeof tagline === 'string' ? tagline.toUpperCase() : tagline}
      </HeaderText>
      <View>
        <HeaderText
          variant="title3"
          weight="medium"
          colorTheme={colors.titleColor}
          withMarkdown={useMarkdown}
          style={styles.title}
          dataTestId={ids.title}
        >
          {title}
        </HeaderText>
        <HeaderText
          colorTheme={colors.subtitleColor ?? 'gray'}
          withMarkdown={useMarkdown}
          style={[styles.child, styles.subtitle]}
          dataTestId={ids.subtitle}
        >
          {subtitle}
        </HeaderText>
      </View>
      <HeaderText
        variant="small"
        colorTheme={colors.requiredFieldInfoColor ?? 'gray'}
        withMarkdown={useMarkdown}
        style={[styles.child, styles.requiredFieldInfo]}
        dataTestId={ids.requiredFieldInfo}
      >
        {requiredFieldInfo}
      </HeaderText>
      <HeaderText
        variant="small"
        colorTheme={colors.helpTextColor}
        withMarkdown={useMarkdown}
        style={[styles.child, !colors.helpTextColor && { color: themeColors.disabled }, styles.helpText]}
        dataTestId={ids.helpText}
      >
        {helpText}
      </HeaderText>
      {banner?.text ? <QVBanner {...banner} style={{ banner: styles.child }} /> : null}
    </View>
  )
}
