/*
 * Describes what a product row accepts; as every field is optional, the row decides from the
 * values themselves which parts to draw.
 */
import type { ImageIconProps } from '../ImageIcon'
import type { QVLabelProps } from '../QVLabel'
import type { QVStatusProps } from '../QVStatus'
import type { ProductItemStyles } from './styles'

type TextOrNumber = string | number | null

/**
 * `{}` fits this type too, and the row treats it as no action.
 */
export type ActionPropTypes = {
  Icon?: string
  onPress?: () => void
  variant?: string
  size?: string
  colorTheme?: string
}

export type QVProductItemProps = {
  title?: string | null
  additionalInfo?: string | null
  statusProps?: QVStatusProps & { label?: string }
  /** Amounts come as the texts to show. */
  discount?: TextOrNumber
  previousAmount?: TextOrNumber
  amount?: TextOrNumber
  imageProps?: ImageIconProps
  counter?: { current?: number; limit?: number }
  counterLabelProps?: Partial<QVLabelProps>
  quantity?: number | null
  quantityLabelProps?: Partial<QVLabelProps>
  selectedQuantity?: number | null
  action?: ActionPropTypes
  secondaryAction?: ActionPropTypes
  elevation?: number
  /**
   * Parts can be overridden one by one, under the same names as in the default styles.
   */
  style?: { [Part in keyof ProductItemStyles]?: ProductItemStyles[Part] }
}
