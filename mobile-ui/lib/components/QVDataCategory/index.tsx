/*
 * Draws a list of data rows under an optional heading, all inside one fold area. `useFold` holds
 * the open state and the measured height; the control in the heading toggles it and the area
 * follows.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVDataElement, type QVDataElementProps } from '../QVDataElement'
import { FoldArea, FoldControl, useFold } from '../QVDataElement/Fold'
import { QVLabel, type QVLabelProps } from '../QVLabel'
import { useTheme } from '../theme'

export type QVDataCategoryProps = {
  /** One data row each; `key` tells them apart. */
  elements: readonly (QVDataElementProps & { key: string | number })[]
  title?: string
  titleProps?: Partial<QVLabelProps>
  /**
   * Counts only together with a title, because the control sits in the heading. Without a control
   * the rows stay open, as the fold starts open.
   */
  collapsable?: boolean
  /** Draws the category as a panel. */
  area?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * Added to the measured height of the rows: rows 100 high make an area of 116, with the 16 free
 * above them.
 */
const TITLE_GAP = 16

/** A titled group of data rows that fold away together. */
export function QVDataCategory({
  elements,
  title,
  titleProps,
  collapsable = true,
  area = false,
  style,
}: QVDataCategoryProps) {
  const { Palette } = useTheme()
  // Called even when nothing can fold, since hooks must run on every render. Without a title there
  // is no gap to keep.
  const fold = useFold(title ? TITLE_GAP : 0)

  return (
    <View style={[area && [styles.area, { backgroundColor: Palette.light['03'] }], style]}>
      {title ? (
        <View style={styles.heading}>
          <QVLabel
            colorTheme="gray"
            weight="medium"
            {...titleProps}
            style={[styles.title, titleProps?.style]}
          >
            {title}
          </QVLabel>
          {collapsable ? <FoldControl fold={fold} /> : null}
        </View>
      ) : null}
      <FoldArea fullWidth fold={fold}>
        {elements.map(({ key, ...element }) => (
          <QVDataElement key={key} {...element} />
        ))}
      </FoldArea>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { padding: 16, borderRadius: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, width: '100%' },
  title: { flexShrink: 1 },
})
