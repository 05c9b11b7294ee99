/*
 * Draws a kit icon by its name in one of two looks. The plain look is the icon alone, tinted with
 * the primary colour where the configuration asks for it. The full-size look takes its gradient
 * from the theme, paints it as a circle as large as the button and lays a slightly smaller face
 * with the icon on top, so that only a thin ring stays visible.
 */
import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, LinearGradient, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { QVIcon, useTheme } from '@kit'

import { BUTTON_SIZE, ICON_SIZE } from '../sizes'

/** The ring around the icon is half as wide on each side. */
const RING = 3
/**
 * Two hex digits appended to a colour as its alpha: 0x66 is 102, and 102 / 255 is 0.4, the same as
 * FADED_OPACITY. This needs theme colours written as # and six digits.
 */
const FADED = '66'
const FADED_OPACITY = 0.4

type Props = { icon?: string; fullSizeImage?: boolean; actionIsDisabled?: boolean }

/** A kit icon, plain or inside a ring of the distributor's colours. */
export function QuickActionIconRenderer({ icon, fullSizeImage = false, actionIsDisabled = false }: Props) {
  // In a browser the ids of SVG gradients are shared by the whole page, so each ring needs an id
  // of its own.
  const gradient = `ring${useId()}`
  const { quickAction } = useTheme()

  if (!fullSizeImage) {
    const usesPrimary = UtilityConfiguration.shortcuts.parameters.colorConfig.enabled
    return (
      <QVIcon
        name={icon}
        size={ICON_SIZE}
        colorTheme="accent"
        iconStyles={usesPrimary ? { color: AppColors.primary } : undefined}
      />
    )
  }

  // The names of the theme's keys decide the order of the colours. They are spread evenly: three
  // colours stand at 0, 0.5 and 1. A single colour stands at 0, because the divisor is never less
  // than 1.
  const colors = Object.entries(quickAction ?? {})
    .filter(([name]) => name.startsWith('gradient'))
    .toSorted(([one], [other]) => one.localeCompare(other))
    .map(([, color]) => (actionIsDisabled ? `${color}${FADED}` : color))

  return (
    <View style={styles.ring}>
      <Svg width={BUTTON_SIZE} height={BUTTON_SIZE} style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id={gradient} x1="0" y1="0" x2="1" y2="1">
            {colors.map((color, index) => (
              <Stop key={index} offset={index / Math.max(colors.length - 1, 1)} stopColor={color} />
            ))}
          </LinearGradient>
        </Defs>
        <Circle cx="50%" cy="50%" r="50%" fill={`url(#${gradient})`} />
      </Svg>
      <View style={[styles.face, { backgroundColor: AppColors.light01 }]}>
        <QVIcon
          name={icon}
          size={ICON_SIZE / 2}
          colorTheme="accent"
          style={actionIsDisabled && { opacity: FADED_OPACITY }}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ring: { width: BUTTON_SIZE, height: BUTTON_SIZE, alignItems: 'center', justifyContent: 'center' },
  face: {
    width: BUTTON_SIZE - RING,
    height: BUTTON_SIZE - RING,
    borderRadius: BUTTON_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
