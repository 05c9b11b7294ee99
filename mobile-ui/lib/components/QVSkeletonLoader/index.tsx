/*
 * Shows pulsing blocks while `loading` holds and the children after that. `getItemsToRender` turns
 * the layout and its repeat count into rows of columns of blocks, which three nested maps draw.
 * Spacing and alignment go to the style functions, and a single opacity from `usePulse` runs
 * through all the blocks.
 */
import type { ReactNode } from 'react'
import { Animated, View, type DimensionValue } from 'react-native'

import { useTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { TEST_IDS } from '../utils/testIds'
import {
  DEFAULT_ITEM_PROPS,
  getItemsToRender,
  type Alignment,
  type SkeletonBlock,
  type SkeletonLayout,
} from './layout'
import { itemStyles, ownStyles, type SkeletonStyles } from './styles'
import { usePulse } from './usePulse'

export { getAlignSelf, getItemsToRender } from './layout'
export type { Alignment, SkeletonLayout } from './layout'
export type { SkeletonStyles } from './styles'

export const DEFAULT_SPACING = 8
export const DEFAULT_BACKGROUND_COLOR = '#E4E6EA'

type PlaceholderProps = {
  items?: SkeletonLayout
  /** How many times the layout is repeated. */
  count?: number
  spacing?: number
  /**
   * The other way round from `height` and `width`: a block's own alignment wins over this one.
   */
  alignment?: Alignment
  /** When given, of every block. */
  height?: DimensionValue
  width?: DimensionValue
  styles?: SkeletonStyles
  dataTestId?: string
}

export type QVSkeletonLoaderProps = PlaceholderProps & { loading?: boolean; children?: ReactNode }

/** Pulsing blocks in the place of content that is still loading. */
export function QVSkeletonLoader({ loading = true, children, ...placeholders }: QVSkeletonLoaderProps) {
  // The placeholders are a component of their own, so the pulse hook lives just while they are
  // mounted; once `loading` is false they unmount and take it along.
  return loading ? <Placeholders {...placeholders} /> : children
}

function Placeholders({
  items,
  count,
  spacing = DEFAULT_SPACING,
  alignment,
  height,
  width,
  styles: overrides,
  dataTestId = TEST_IDS.skeletonLoader,
}: PlaceholderProps) {
  // `container`, `column` and `item` are functions that return a style, so an override for one of
  // them has to be a function too.
  const styles = mergeMultipleStyles(ownStyles, overrides, useTheme().QVSkeletonLoader)
  const opacity = usePulse()

  // `accessible` joins the blocks into one element, so a screen reader says "Cargando" once
  // instead of stepping through them.
  return (
    <View
      accessibilityLabel="Cargando"
      accessibilityRole="progressbar"
      accessible
      style={styles.skeletonContainer}
      testID={dataTestId}
    >
      {getItemsToRender(items, count).map((row, rowIndex) => (
        <View key={rowIndex} style={styles.container(alignment)}>
          {row.map((column, columnIndex) => (
            <View key={columnIndex} style={styles.column(columnIndex, row, spacing)}>
              {column.map((block, blockIndex) => (
                <View key={blockIndex} style={styles.item(block, spacing)}>
                  <SkeletonItem
                    {...block}
                    alignment={block.alignment ?? alignment}
                    height={height ?? block.height}
                    opacity={opacity}
                    width={width ?? block.width}
                  />
                </View>
              ))}
            </View>
          ))}
        </View>
      ))}
    </View>
  )
}

/**
 * The defaults step in when neither the loader nor the block gives a size, as `??` above then
 * yields undefined.
 */
function SkeletonItem({
  alignment,
  height = DEFAULT_ITEM_PROPS.height,
  width = DEFAULT_ITEM_PROPS.width,
  style,
  opacity,
}: SkeletonBlock & { opacity: Animated.Value }) {
  const { Palette } = useTheme()
  const styles = mergeMultipleStyles(itemStyles, style)
  const backgroundColor = Palette.light['04'] ?? DEFAULT_BACKGROUND_COLOR

  // Size, colour and opacity stand last, so they win over the same keys in a block's `style`.
  return <Animated.View style={[styles.skeleton(alignment), { height, width, backgroundColor, opacity }]} />
}
