import { AppColors } from '@app/components/theme/colors'

/** A name of the palette as its colour; any other text is a colour itself. */
const colorOf = (name: string): string => {
  const color = Object.entries(AppColors).find(([key]) => key === name)?.[1]
  return typeof color === 'string' ? color : name
}

/** The colours of a gradient, and the palette's own one where none are given. */
export function getGradientColors(colors?: readonly string[] | null): string[] {
  if (!colors?.length) {
    return Object.entries(AppColors).flatMap(([key, color]) =>
      key.includes('gradientColor') && typeof color === 'string' ? [color] : [],
    )
  }
  return colors.map(colorOf)
}

/** The ends of a line at this angle through a box of percentages: 0 points up, 90 to the right. */
export function getGradientLine(angle: number) {
  const radians = (angle * Math.PI) / 180
  const [x, y] = [Math.sin(radians) * 50, -Math.cos(radians) * 50]
  return { x1: `${50 - x}%`, y1: `${50 - y}%`, x2: `${50 + x}%`, y2: `${50 + y}%` }
}
