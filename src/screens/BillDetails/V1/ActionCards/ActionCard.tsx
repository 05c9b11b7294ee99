/*
 * Draws a pressable card from plain props: an icon or image beside or above the texts, and a
 * spinner or icon on the right. The gradient border isn't a border style: the outer box has a thin
 * padding, a gradient is drawn behind, and the opaque content covers all but that rim. The card
 * keeps no state, so loading, disabled and tagged come from the caller.
 */
import type { ComponentProps } from 'react'
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native'
import { Loading, QVIcon, QVLabel, Touchable } from '@kit'

import { GradientFill } from '@app/components/GradientFill'
import { AppColors } from '@app/components/theme/colors'
import { TEST_IDS } from '@app/navigation/testIds'

type IconProps = Pick<ComponentProps<typeof QVIcon>, 'colorTheme' | 'shade'> & { name: string; size: number }

export type ActionCardProps = {
  id: string
  title: string
  titleProps?: Partial<ComponentProps<typeof QVLabel>>
  subtitle?: string
  iconLeft?: IconProps | { isImage: true; source: ImageSourcePropType; size: number }
  iconRight?: IconProps
  /** The left icon stands above the texts. */
  iconTop?: boolean
  large?: boolean
  borderGradient?: boolean
  /** Colour codes or names of the palette; its own gradient when there are none. */
  borderGradientColors?: readonly string[]
  /**
   * Goes to the gradient alone, so it has no effect without borderGradient; -45 when left out.
   */
  angle?: number
  /** A strip along the left edge. */
  tag?: boolean
  disabled?: boolean
  /**
   * Blocks presses as disabled does, but doesn't fade the card, and puts a spinner in place of the
   * right icon.
   */
  loading?: boolean
  onClick?: () => void
}

const RADIUS = 8
/**
 * Width of the visible rim. It is also taken off the content's radius, 8 - 2 = 6, so that the
 * inner corners run parallel to the outer ones.
 */
const BORDER = 2

function LeftIcon({ icon }: { icon: NonNullable<ActionCardProps['iconLeft']> }) {
  // The presence of the isImage key, not its value, tells the two shapes apart, and TypeScript
  // narrows the type by it.
  if (!('isImage' in icon)) return <QVIcon {...icon} />
  return <Image source={icon.source} resizeMode="contain" style={{ width: icon.size, height: icon.size }} />
}

/** Something that can be done with the bill, as a large button. */
export function ActionCard({
  id,
  title,
  titleProps,
  subtitle,
  iconLeft,
  iconRight,
  iconTop = false,
  large = false,
  borderGradient = false,
  borderGradientColors,
  angle = -45,
  tag = false,
  disabled = false,
  loading = false,
  onClick,
}: ActionCardProps) {
  // Later siblings are painted over earlier ones, so the gradient comes before the content and the
  // tag comes last. titleProps are spread after the defaults and can replace the variant or the
  // weight.
  return (
    <Touchable
      accessibilityRole="button"
      aria-busy={loading}
      disabled={disabled || loading}
      style={[styles.card, { backgroundColor: AppColors.light01 }, disabled && styles.disabled]}
      testID={`${TEST_IDS.billDetails.actionCard}.${id}`}
      onPress={onClick}
    >
      {borderGradient ? <GradientFill angle={angle} colors={borderGradientColors} radius={RADIUS} /> : null}
      <View style={[styles.content, { backgroundColor: AppColors.light01 }]}>
        <View style={[styles.main, iconTop && styles.stacked]}>
          {iconLeft ? <LeftIcon icon={iconLeft} /> : null}
          <View style={styles.texts}>
            <QVLabel variant={large ? 'title3' : 'subtitle1'} weight="medium" {...titleProps}>
              {title}
            </QVLabel>
            <QVLabel colorTheme="gray" variant="subtitle2">
              {subtitle}
            </QVLabel>
          </View>
        </View>
        <View style={styles.right}>
          {loading ? <Loading color={AppColors.actionAccent04} size={24} /> : null}
          {iconRight && !loading ? <QVIcon {...iconRight} /> : null}
        </View>
      </View>
      {tag ? <View style={[styles.tag, { backgroundColor: AppColors.actionAccent04 }]} /> : null}
    </Touchable>
  )
}

/**
 * overflow clips the square tag to the rounded corners. The height of right equals the spinner's
 * 24, so that box stays as high with a spinner, an icon or nothing.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: RADIUS,
    padding: BORDER,
    elevation: 2,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
    overflow: 'hidden',
  },
  disabled: { opacity: 0.6 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: RADIUS - BORDER,
    padding: 14,
  },
  main: { flexDirection: 'row', alignItems: 'center', gap: 20, width: '80%' },
  stacked: { flexDirection: 'column', alignItems: 'flex-start', gap: 16 },
  texts: { flexShrink: 1, gap: 4 },
  right: { height: 24, justifyContent: 'center' },
  tag: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 4 },
})
