/*
 * Draws a field's title and, for a required field, a mark beside it in a row. The title is either
 * the kit's label or a component of the caller's, and both get the same look; the mark is a label
 * of its own, so it stays in the error colour whatever the title's theme.
 */
import type { ComponentProps, ComponentType } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { QVLabel } from '@kit/QVLabel'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { hasMarkdown } from './markdown'

/**
 * The leading space is the gap between title and mark, which are two separate texts in a row.
 */
export const REQUIRED_LABEL = ' *'

/** The title sizes that fields offer as `titleVariant`. */
export const TITLE_VARIANTS = { large: 'body', small: 'small' } as const

/**
 * These are the keys, not label variants: 'large' has to be looked up in `TITLE_VARIANTS`, which
 * gives 'body'.
 */
export type TitleVariant = keyof typeof TITLE_VARIANTS

type LabelProps = ComponentProps<typeof QVLabel>

export type TitleComponentProps = Pick<
  LabelProps,
  'colorTheme' | 'dataTestId' | 'variant' | 'weight' | 'withMarkdown'
> & { children?: string }

export type FieldLabelProps = Omit<TitleComponentProps, 'children'> & {
  CustomTitleComponent?: ComponentType<TitleComponentProps>
  required?: boolean
}

type Props = FieldLabelProps & { children?: string; style?: StyleProp<ViewStyle> }

/** The title of a field, with its mark when the field must be filled. */
export function QVFieldLabel({
  children,
  colorTheme,
  CustomTitleComponent,
  dataTestId,
  required = false,
  style,
  variant,
  weight,
  withMarkdown = true,
}: Props) {
  // The title keeps the caller's test id as it is, while the mark gets one derived from it, so
  // tests can tell the two apart.
  const shared = { colorTheme, dataTestId, variant, weight }

  // A custom title is told `withMarkdown` as the caller asked; the kit's label gets it only if the
  // text also holds markup.
  return (
    <View style={[styles.row, style]}>
      <View style={styles.title}>
        {CustomTitleComponent ? (
          <CustomTitleComponent {...shared} withMarkdown={withMarkdown}>
            {children}
          </CustomTitleComponent>
        ) : (
          <QVLabel {...shared} withMarkdown={withMarkdown && hasMarkdown(children)}>
            {children}
          </QVLabel>
        )}
      </View>
      {required ? (
        <QVLabel
          colorTheme="error"
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.required)}
          shade="04"
          style={styles.mark}
          variant={variant}
          weight={weight}
        >
          {REQUIRED_LABEL}
        </QVLabel>
      ) : null}
    </View>
  )
}

/**
 * A long title shrinks and wraps within the row, while the mark keeps its width.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  title: { flexShrink: 1 },
  // Beside the first line of a long title.
  mark: { alignSelf: 'flex-start', flexShrink: 0 },
})
