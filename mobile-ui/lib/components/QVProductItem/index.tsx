/*
 * Draws one product as a row, with the picture and text lines on the left and an optional counter
 * and the quantities on the right. The styles are put together on each render from the theme's
 * palette, the theme's own product styles and the caller's `style`, then handed down to the parts.
 * Which text lines appear is decided by the table in `lines`, whose entries test the product and
 * draw from the same props. The row keeps no state: a press goes straight to the action's
 * `onPress`, and a new quantity has to come back as a prop.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native'

import { ImageIcon } from '../ImageIcon'
import { QVButton } from '../QVButton'
import { QVLabel } from '../QVLabel'
import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { hasEntries, isPresent, leftSectionComponents } from './lines'
import { getQVProductItemStyles, type ProductItemStyles } from './styles'
import type { ActionPropTypes, QVProductItemProps } from './types'

export type { ActionPropTypes, QVProductItemProps } from './types'

const IMAGE_SIZE = 70

/**
 * The defaults apply only where the action leaves `variant` or `size` undefined.
 */
function ActionIcon({
  Icon,
  onPress,
  colorTheme,
  variant = 'semitransparent',
  size = 'small',
  style,
}: ActionPropTypes & { style: ViewStyle }) {
  return (
    <QVButton
      Icon={Icon}
      colorTheme={colorTheme}
      variant={variant}
      size={size}
      style={{ root: style }}
      onPress={onPress}
    />
  )
}

type SelectorProps = Pick<QVProductItemProps, 'action' | 'secondaryAction' | 'selectedQuantity'> & {
  styles: ProductItemStyles
}

/**
 * The secondary action stands left of the number and the main one right of it; an action that is
 * missing or `{}` gets no button. `selectedQuantity` is passed on without `isPresent`, so a 0
 * reaches its label, whereas a `quantity` of 0 gets no box.
 */
function QuantitySelector({ action, secondaryAction, selectedQuantity, styles }: SelectorProps) {
  return (
    <View style={styles.actionsContainer}>
      {hasEntries(secondaryAction) ? (
        <ActionIcon {...secondaryAction} style={{ ...styles.action, ...styles.secondaryActionIcon }} />
      ) : null}
      <QVLabel weight="medium" style={styles.selectedQuantity}>
        {selectedQuantity}
      </QVLabel>
      {hasEntries(action) ? (
        <ActionIcon {...action} style={{ ...styles.action, ...styles.actionIcon }} />
      ) : null}
    </View>
  )
}

/** A line of a list of products: picture, texts and how many of it. */
export function QVProductItem(product: QVProductItemProps) {
  const {
    imageProps,
    counter,
    counterLabelProps,
    quantity,
    quantityLabelProps,
    elevation = 0,
    style,
  } = product
  const theme = useTheme()
  const styles = mergeMultipleStyles(getQVProductItemStyles(theme), theme.QVProductItem, style)
  // Filtering comes before the drawing so that `isLast` counts drawn lines only. With just a title
  // and an amount, the amount has index 1 of 2 and is last: the title keeps its gap below and the
  // amount has none.
  const lines = leftSectionComponents.filter(({ isDrawn }) => isDrawn(product))

  // `hasEntries` returns a plain boolean and narrows no type, hence the extra `imageProps &&` and
  // `counter &&`. An empty `counter` draws nothing and leaves the right side centred instead of
  // spread.
  return (
    <Surface elevation={elevation} style={styles.container}>
      <View style={styles.leftSection}>
        {imageProps && hasEntries(imageProps) ? (
          <ImageIcon size={IMAGE_SIZE} style={StyleSheet.flatten(styles.image)} {...imageProps} />
        ) : null}
        <View style={styles.mainInfo}>
          {lines.map(({ key, Component }, index) => (
            <Component key={key} {...product} styles={styles} isLast={index === lines.length - 1} />
          ))}
        </View>
      </View>
      <View style={[styles.rightSection, hasEntries(counter) && styles.spaceBetween]}>
        {counter && hasEntries(counter) ? (
          <QVLabel variant="small" style={styles.counter} {...counterLabelProps}>
            {`${counter.current}/${counter.limit}`}
          </QVLabel>
        ) : null}
        <View style={styles.quantitiesContainer}>
          {isPresent(quantity) ? (
            <View style={styles.quantityContainer}>
              <QVLabel weight="medium" colorTheme="light" variant="subtitle1" {...quantityLabelProps}>
                {quantity}
              </QVLabel>
            </View>
          ) : null}
          <QuantitySelector
            action={product.action}
            secondaryAction={product.secondaryAction}
            selectedQuantity={product.selectedQuantity}
            styles={styles}
          />
        </View>
      </View>
    </Surface>
  )
}
