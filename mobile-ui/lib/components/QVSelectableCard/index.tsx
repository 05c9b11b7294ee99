/*
 * Draws a pressable radio card with an icon, a title, optional texts and a check mark. The caller
 * holds `selected` and learns of a press through `onPress`; the card itself changes nothing.
 * `getStyles` merges the looks for the card and its icon, and `getColorTheme` gives title, tooltip
 * icon and additional info one colour. The one piece of state sits in `LeadingIcon`, which
 * remembers a picture that failed to load.
 */
import { useMemo, useState, type ComponentType, type ReactNode } from 'react'
import { Image, View, type StyleProp, type ViewStyle } from 'react-native'

import { pressWithSpace } from '@kit/QVCheckBox/pressWithSpace'
import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { QVTooltip } from '@kit/QVTooltip'
import { Surface } from '@kit/Surface'
import { useTheme } from '@kit/theme'
import { Touchable } from '@kit/Touchable'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { getStyles, type CardStyles } from './styles'

export const ICON_SIZE = 40

/**
 * Tried in the order `url`, `name`, `Component`. With a `url` and a `name` the picture comes first
 * and the glyph takes over if loading fails.
 */
type CardIcon = {
  url?: string | null
  name?: string
  Component?: ComponentType<{ testID?: string; dataTestId?: string; style?: StyleProp<ViewStyle> }>
  shade?: string
  size?: number
}

/**
 * `additionalInfo` is judged by its keys: {} draws no column, while { title: undefined } draws
 * one.
 */
type Props = {
  /** A second column at the right. */
  additionalInfo?: { title?: string; description?: string }
  appearance?: string
  checkIcon?: boolean
  children?: ReactNode
  dataTestId?: string
  description?: string
  disabled?: boolean
  Icon?: CardIcon
  iconDataTestId?: string
  numberOfLines?: number
  onPress?: () => void
  selected?: boolean
  size?: string
  style?: CardStyles
  titleText?: string
  tooltip?: string
}

/**
 * Selection outranks disabling: a card that is both gets 'accent', not 'gray'.
 */
export function getColorTheme({ disabled, selected }: Pick<Props, 'disabled' | 'selected'>) {
  if (selected) return 'accent'
  return disabled ? 'gray' : 'dark'
}

/** A card that stands for one choice among a few. */
export function QVSelectableCard({
  additionalInfo = {},
  appearance = 'white',
  checkIcon = true,
  children,
  dataTestId,
  description,
  disabled = false,
  Icon,
  iconDataTestId,
  numberOfLines,
  onPress,
  selected = false,
  size = 'medium',
  style,
  titleText,
  tooltip,
}: Props) {
  const theme = useTheme()
  // A `style` written inline by the caller is a new object at each render and makes the merge run
  // again; a constant one lets the memo hold.
  const styles = useMemo(
    () => getStyles({ appearance, size, style, theme }),
    [appearance, size, style, theme],
  )
  // Checks `disabled` itself because `pressWithSpace` gets the same handler and isn't told of the
  // prop.
  const press = () => {
    if (!disabled) onPress?.()
  }

  const colorTheme = getColorTheme({ disabled, selected })
  const testId = (...parts: string[]) => partTestId(dataTestId, ...parts)
  // Renamed since `description`, `titleText` and `tooltip` would clash with the props of the same
  // names.
  const { additionalInfo: info, description: line, titleText: title, tooltip: help } = TEST_ID_CONSTANTS

  // Later entries win in the style list, so `disabledContainer` goes over `selectedContainer`.
  // Unless the theme or `style` says otherwise, a white card that is both has the transparent
  // border of the disabled style, not the accent one; a gray card keeps its accent colours, as its
  // disabled style sets just a width.
  return (
    <Surface style={styles.outerContainer}>
      <Touchable
        {...pressWithSpace(press)}
        accessibilityRole="radio"
        aria-checked={selected}
        disabled={disabled}
        onPress={press}
        style={[
          styles.appearance,
          selected && styles.selectedContainer,
          disabled && styles.disabledContainer,
          styles.size,
        ]}
        testID={dataTestId}
      >
        <View style={styles.container}>
          <LeadingIcon
            colorTheme={colorTheme}
            icon={Icon}
            styles={styles}
            testId={testId(TEST_ID_CONSTANTS.icon)}
            testIdOfComponent={iconDataTestId}
          />
          <View style={styles.textContainer}>
            <View style={[styles.column, styles.leftColumn]}>
              <View style={[styles.titleAndTooltip, selected && styles.selectedTitleAndTooltip]}>
                <QVLabel
                  colorTheme={colorTheme}
                  dataTestId={testId(title)}
                  numberOfLines={numberOfLines}
                  style={[{ flexShrink: 1 }, !!tooltip && styles.titleMargin]}
                  variant="subtitle1"
                  weight="medium"
                >
                  {titleText}
                </QVLabel>
                {tooltip ? (
                  <QVTooltip
                    content={
                      <QVLabel dataTestId={testId(help, TEST_ID_CONSTANTS.content)}>{tooltip}</QVLabel>
                    }
                    dataTestId={testId(help)}
                    position="top"
                  >
                    <QVIcon colorTheme={colorTheme} name="IconHelp" />
                  </QVTooltip>
                ) : null}
              </View>
              {description ? (
                <QVLabel
                  colorTheme={selected ? 'accent' : 'gray'}
                  dataTestId={testId(line)}
                  numberOfLines={numberOfLines}
                  style={styles.description}
                >
                  {description}
                </QVLabel>
              ) : null}
            </View>
            {Object.keys(additionalInfo).length ? (
              <View style={styles.column}>
                <QVLabel
                  colorTheme={colorTheme}
                  dataTestId={testId(info, TEST_ID_CONSTANTS.title)}
                  style={styles.additionalInfo}
                >
                  {additionalInfo.title}
                </QVLabel>
                <QVLabel
                  colorTheme={colorTheme}
                  dataTestId={testId(info, line)}
                  style={[styles.description, styles.additionalInfo]}
                >
                  {additionalInfo.description}
                </QVLabel>
              </View>
            ) : null}
          </View>
          {children}
          {selected && checkIcon ? (
            <QVIcon
              colorTheme="accent"
              dataTestId={testId(TEST_ID_CONSTANTS.checkIcon)}
              name="IconCheck"
              style={styles.checkIcon}
            />
          ) : null}
        </View>
      </Touchable>
    </Surface>
  )
}

type LeadingIconProps = {
  colorTheme: string
  icon?: CardIcon
  styles: CardStyles
  testId?: string
  testIdOfComponent?: string
}

/** A picture from an address; a glyph or a component where there is none, or it can't be loaded. */
function LeadingIcon({ colorTheme, icon, styles, testId, testIdOfComponent }: LeadingIconProps) {
  // Holds the address rather than a flag, so that a new one gets its own try: after "a" fails, a
  // change to "b" differs from the stored "a" and the picture is drawn.
  const [failedUrl, setFailedUrl] = useState<string>()
  // Has to stay below `useState`, as React needs the same hooks in the same order at each render.
  if (!icon) return null
  const { Component, name, shade, size = ICON_SIZE, url } = icon

  // Null, an empty string and the failed address all fall through to the glyph or component.
  // `styles.image` comes after the size and can override it.
  if (url && url !== failedUrl) {
    return (
      <View style={styles.icon}>
        <Image
          accessible={false}
          onError={() => setFailedUrl(url)}
          resizeMode="contain"
          source={{ uri: url }}
          style={[{ width: size, height: size }, styles.image]}
          testID={testId}
        />
      </View>
    )
  }
  if (name) {
    return (
      <QVIcon
        colorTheme={colorTheme}
        dataTestId={testId}
        name={name}
        shade={shade}
        size={size}
        style={styles.icon}
      />
    )
  }
  // `iconDataTestId` counts for a component alone; picture and glyph use the card's own id. `size`
  // and `shade` aren't passed on, so the component sets its own.
  return Component ? <Component style={styles.icon} testID={testIdOfComponent ?? testId} /> : null
}
