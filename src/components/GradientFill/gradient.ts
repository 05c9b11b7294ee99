import { AppColors } from '@app/components/theme/colors'

const colorOf = (name: string): string | undefined => {
  const color = Object.entries(AppColors).find(([key]) => key === name)?.[1]
  return typeof color === 'string' ? color : undefined
}

/** Colour codes as they are, names of the palette as their colours, and the palette's own gradient without either. */
export function getGradientColors(colors?: readonly string[] | null): string[] {
  if (!colors?.length) {
    return Object.entries(AppColors).flatMap(([key, color]) =>
      key.includes('gradientColor') && typeof color === 'string' ? [color] : [],
    )
  }
  return colors[0].startsWith('#') ? [...colors] : colors.flatMap((name) => colorOf(name) ?? [])
}

/** The ends of a line at this angle through a box of percentages: 0 points to the right, -45 to the upper right. */
export function getGradientLine(angle: number) {
  const radians = (angle * Math.PI) / 180
  const [x, y] = [Math.cos(radians) * 50, Math.sin(radians) * 50]
  return { x1: `${50 - x}%`, y1: `${50 - y}%`, x2: `${50 + x}%`, y2: `${50 + y}%` }
}
