/*
 * Shows options as cards of which one can be selected, and reports a press with the option's
 * value. The selection is the owner's: a card counts as selected when its value equals `value`,
 * and nothing is remembered here. The `vertical` variant places the cards side by side with the
 * picture above the text; otherwise they lie below each other with the picture beside it. Each
 * part's style is a default with the caller's style of the same name laid over it.
 */
import { View, type ImageSourcePropType, type ViewStyle } from 'react-native'

import { ImageIcon } from '../ImageIcon'
import { QVLabel } from '../QVLabel'
import { Touchable } from '../Touchable'
import { horizontalScale, verticalScale } from '../utils/scale'
import { mergeMultipleStyles } from '../utils/style'

export const IMAGE_SIZE = 44

export type ImageRadioOption = {
  /**
   * Serves as the React key, so it must be unique among the options.
   */
  id: number
  name?: string
  description?: string
  /**
   * What `onChange` hands over and what is compared with the selection; two options with the same
   * value would both look selected.
   */
  value: string
  configuration?: {
    image_url?: string
    /**
     * Decides whether a picture from an address is drawn at all, also on an unselected card. With
     * this but no `image_url`, the picture shows only while the card is selected.
     */
    selected_image_url?: string
    /**
     * The same rule for bundled images: without it, `UnselectedImageComponent` isn't drawn either.
     * It is independent of the addresses, so an option with both kinds shows two pictures.
     */
    SelectedImageComponent?: ImageSourcePropType
    UnselectedImageComponent?: ImageSourcePropType
  } | null
}

export type ImageRadioProps = {
  options: readonly ImageRadioOption[]
  /**
   * Null, undefined or a value that no option has leaves every card unselected.
   */
  value?: string | null
  onChange: (value: string) => void
  /** Shows the choice without letting it be changed. */
  disabled?: boolean
  title?: string
  /**
   * `transparent_background` keeps a selected card's text dark. It doesn't change the background
   * itself, which comes from the `selected` style.
   */
  variant?: { vertical?: boolean; transparent_background?: boolean }
  /** Laid over the styles of the same names. */
  style?: { [Part in keyof typeof defaultStyles]?: ViewStyle }
}

/**
 * The keys are also the names that the `style` prop accepts, so renaming one here changes what
 * callers may pass. The border of 0.6 in `verticalTouchable` and the shadow of 1.4 in the outline
 * below add up to 2 and have to change together.
 */
const defaultStyles = {
  container: { alignItems: 'center', justifyContent: 'center' },
  innerContainer: { alignItems: 'center', width: '100%', padding: 34 },
  verticalInnerContainer: { flexDirection: 'row', alignItems: 'stretch' },
  touchable: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#F7F7F9',
    paddingVertical: verticalScale(24),
    paddingHorizontal: horizontalScale(24),
    borderRadius: 4,
    marginTop: verticalScale(32),
    width: '100%',
  },
  verticalTouchable: {
    flexDirection: 'column',
    alignItems: 'center',
    marginHorizontal: 5,
    width: '50%',
    borderColor: '#C9C9C9',
    borderWidth: 0.6,
  },
  selected: { backgroundColor: '#037C96' },
  touchableInnerContainer: { flexDirection: 'row', alignItems: 'center' },
  touchableInnerContainerVertical: { alignItems: 'center' },
  labels: { margin: 15, marginLeft: horizontalScale(35), maxWidth: 150 },
  verticalLabels: { paddingTop: 20, maxWidth: 150 },
  label: { paddingBottom: verticalScale(5), paddingLeft: horizontalScale(15) },
  verticalLabel: { paddingBottom: verticalScale(5) },
} as const satisfies Record<string, ViewStyle>

/** As wide as a border of 2, without moving what the card holds. */
const selectedOutline: ViewStyle = { borderColor: '#037C96', boxShadow: '0px 0px 0px 1.4px #037C96' }

/** A choice among large cards with a picture, a name and a description. */
export function ImageRadio({
  options,
  value,
  onChange,
  disabled = false,
  title,
  variant,
  style,
}: ImageRadioProps) {
  const styles = mergeMultipleStyles(defaultStyles, style)
  // Turned into a real boolean, because the variant may be missing and the flag is used inside
  // style arrays.
  const vertical = !!variant?.vertical

  return (
    <View style={styles.container}>
      <QVLabel>{title}</QVLabel>
      <View
        accessibilityRole="radiogroup"
        style={[styles.innerContainer, vertical && styles.verticalInnerContainer]}
      >
        {options.map(({ id, name, description, value: own, configuration }) => {
          // Later styles win: a vertical card first gets the full width of `touchable` and then
          // the 50% of `verticalTouchable`, and the mark of the selection comes last. Vertical
          // cards are marked by an outline, the others by a filled background.
          const isSelected = own === value
          // Light text needs the strong background, which only cards below each other have.
          const isOnColor = isSelected && !vertical && !variant?.transparent_background
          // For example, a selected card in the default layout gets light text, while the same
          // card with `vertical` keeps dark text, as its background stays pale.
          const colorTheme = isOnColor ? 'light' : 'dark'
          const labelStyle = vertical ? styles.verticalLabel : styles.label
          return (
            <Touchable
              key={id}
              accessibilityRole="radio"
              aria-checked={isSelected}
              disabled={disabled}
              style={[
                styles.touchable,
                vertical && styles.verticalTouchable,
                isSelected && (vertical ? selectedOutline : styles.selected),
              ]}
              onPress={() => onChange(own)}
            >
              <View
                style={vertical ? styles.touchableInnerContainerVertical : styles.touchableInnerContainer}
              >
                {!!configuration?.selected_image_url && (
                  <ImageIcon
                    image={isSelected ? configuration.selected_image_url : configuration.image_url}
                    size={IMAGE_SIZE}
                    withUri
                  />
                )}
                {!!configuration?.SelectedImageComponent && (
                  <ImageIcon
                    image={
                      isSelected
                        ? configuration.SelectedImageComponent
                        : configuration.UnselectedImageComponent
                    }
                    size={IMAGE_SIZE}
                  />
                )}
                <View style={vertical ? styles.verticalLabels : styles.labels}>
                  <QVLabel colorTheme={colorTheme} style={labelStyle} variant="subtitle1">
                    {name}
                  </QVLabel>
                  <QVLabel colorTheme={colorTheme} style={labelStyle} variant="subtitle2">
                    {description}
                  </QVLabel>
                </View>
              </View>
            </Touchable>
          )
        })}
      </View>
    </View>
  )
}
