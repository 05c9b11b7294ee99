/*
 * Holds the text lines of a product row as a table that pairs a component with the test for
 * drawing it. The row filters the table with `isDrawn`, then gives the remaining components the
 * whole product, the merged styles and `isLast`. A line puts the gap below itself unless it is the
 * last one drawn, so no space is left over at the end.
 */
import type { ComponentType } from 'react'
import { View } from 'react-native'

import { QVLabel } from '../QVLabel'
import { QVStatus } from '../QVStatus'
import { mergeMultipleStyles } from '../utils/style'
import type { ProductItemStyles } from './styles'
import type { QVProductItemProps } from './types'

type LineProps = QVProductItemProps & { styles: ProductItemStyles; isLast: boolean }

/** Nothing, an empty text and the number 0 are not worth a line. */
export const isPresent = (value?: string | number | null): boolean => Boolean(value)

/**
 * Counts keys, not values: null, undefined and `{}` give false, but `{ label: undefined }` gives
 * true.
 */
export const hasEntries = (record?: object | null): boolean => !!record && Object.keys(record).length > 0

const Title = ({ title, styles, isLast }: LineProps) => (
  <QVLabel weight="medium" style={[styles.title, !isLast && styles.gap]}>
    {title}
  </QVLabel>
)

const AdditionalInfo = ({ additionalInfo, styles, isLast }: LineProps) => (
  <QVLabel variant="xsmall" colorTheme="gray" style={[styles.additionalInfo, !isLast && styles.gap]}>
    {additionalInfo}
  </QVLabel>
)

/**
 * `label` becomes the child and `style` is merged with the line's own container style, so both are
 * taken out before the rest is spread onto `QVStatus`.
 */
function Status({ statusProps = {}, styles, isLast }: LineProps) {
  const { label, style, ...status } = statusProps
  const own = { container: [!isLast && styles.gap, styles.status] }
  return (
    <QVStatus {...status} style={mergeMultipleStyles(own, style)}>
      {label}
    </QVStatus>
  )
}

/**
 * One of the two values is enough for this line, so each is tested again here: a previous amount
 * alone stands without a chip.
 */
const Discount = ({ discount, previousAmount, styles, isLast }: LineProps) => (
  <View style={[styles.amountContainer, !isLast && styles.gap]}>
    {isPresent(discount) ? (
      <View style={styles.discountChip}>
        <QVLabel colorTheme="negative" variant="xsmall" style={styles.discount}>
          {discount}
        </QVLabel>
      </View>
    ) : null}
    {isPresent(previousAmount) ? (
      <QVLabel colorTheme="gray" style={styles.previousAmount}>{`$ ${previousAmount}`}</QVLabel>
    ) : null}
  </View>
)

/**
 * The number 0 gets no line, but the text "0" is not empty and shows as "$ 0".
 */
const Amount = ({ amount, styles, isLast }: LineProps) => (
  <QVLabel weight="medium" variant="subtitle1" style={[styles.amount, !isLast && styles.gap]}>
    {`$ ${amount}`}
  </QVLabel>
)

type Line = {
  key: string
  Component: ComponentType<LineProps>
  isDrawn: (product: QVProductItemProps) => boolean
}

/**
 * The order here is the order on the screen, and `key` serves as the React key, so it must stay
 * unique.
 */
export const leftSectionComponents: Line[] = [
  { key: 'title', Component: Title, isDrawn: ({ title }) => isPresent(title) },
  {
    key: 'additionalInfo',
    Component: AdditionalInfo,
    isDrawn: ({ additionalInfo }) => isPresent(additionalInfo),
  },
  { key: 'status', Component: Status, isDrawn: ({ statusProps }) => hasEntries(statusProps) },
  {
    key: 'discount',
    Component: Discount,
    isDrawn: ({ discount, previousAmount }) => isPresent(discount) || isPresent(previousAmount),
  },
  { key: 'amount', Component: Amount, isDrawn: ({ amount }) => isPresent(amount) },
]
