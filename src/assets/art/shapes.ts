// What pictures are made of. Everything is a path, so that one small component can draw all of them.
import { flatColors } from '@app/components/theme/fixedColors'

/** The few colours of the pictures: the distributor's own, lighter ones of the same family, and signal colours. */
export const TONES = {
  ink: flatColors.actionNeutral04,
  steel: flatColors.actionNeutral03,
  accent: flatColors.actionAccent04,
  leaf: flatColors.actionAccent03,
  mint: flatColors.actionAccent02,
  dew: flatColors.actionAccent01,
  sea: '#6FA8BE',
  mist: flatColors.identitySolidTone1,
  haze: '#DCEBF1',
  fog: '#EEF5F8',
  clay: '#DDBFAC',
  sand: flatColors.identitySolidTone2,
  shell: '#FAF3EE',
  coral: flatColors.identitySolidTone3,
  amber: flatColors.chartSolidVariant7,
  gold: '#FFD98A',
  slate: '#646464',
  ash: '#C9C9C9',
  cloud: '#E7E7E7',
  white: flatColors.white,
  black: flatColors.black,
  success: '#3F8411',
  lime: '#EEF9E6',
  ember: '#D55E00',
  cream: '#FFF9E6',
  error: flatColors.actionError04,
  warning: '#A86600',
  info: '#037C96',
  navy: '#0F3D6B',
  royal: '#0E59A3',
  sky: '#4B83BA',
  ice: '#C3D5E8',
  frost: '#E6EEF5',
  skin: '#E9B999',
  tan: '#C98F6B',
  hair: '#3B2F2F',
  violet: '#5D2FEF',
  azure: '#2F79EF',
  cyan: '#00BAFF',
  lilac: '#E4E8FD',
} as const

export type Tone = keyof typeof TONES

/**
 * "tint" is the colour that a screen may choose for the picture; a pair is a gradient, from corner to corner;
 * a colour code is for the signs of others, which have colours of their own.
 */
export type Paint = Tone | 'tint' | `#${string}` | readonly [Tone, Tone]

/** The colour of a paint that is no gradient. */
export const colorOf = (paint: Exclude<Paint, readonly unknown[]>, tint: string): string => {
  if (paint === 'tint') return tint
  return isTone(paint) ? TONES[paint] : paint
}

const isTone = (paint: string): paint is Tone => Object.hasOwn(TONES, paint)

export type Shape = {
  d: string
  fill?: Paint
  stroke?: Paint
  strokeWidth?: number
  dash?: string
  opacity?: number
  transform?: string
}

export type Picture = {
  width: number
  height: number
  /** The width at which it is drawn while a screen gives none; its own width when absent. */
  size?: number
  /** The colour of tinted shapes while a screen chooses none. */
  tint?: Tone
  shapes: readonly Shape[]
}

const round = (value: number) => Math.round(value * 100) / 100

export const oval = (x: number, y: number, rx: number, ry: number) =>
  `M${round(x - rx)} ${y}a${rx} ${ry} 0 1 0 ${round(2 * rx)} 0a${rx} ${ry} 0 1 0 ${round(-2 * rx)} 0z`

export const circle = (x: number, y: number, radius: number) => oval(x, y, radius, radius)

export const box = (x: number, y: number, width: number, height: number, radius = 0) => {
  const r = Math.min(radius, width / 2, height / 2)
  const [across, down] = [round(width - 2 * r), round(height - 2 * r)]
  return r === 0
    ? `M${x} ${y}h${width}v${height}h${-width}z`
    : `M${round(x + r)} ${y}h${across}a${r} ${r} 0 0 1 ${r} ${r}v${down}a${r} ${r} 0 0 1 ${-r} ${r}h${-across}a${r} ${r} 0 0 1 ${-r} ${-r}v${-down}a${r} ${r} 0 0 1 ${r} ${-r}z`
}

/** Moves, sizes and turns a group of shapes. */
export const place = (shapes: readonly Shape[], x: number, y: number, scale = 1, turn = 0): Shape[] => {
  const own = [
    `translate(${round(x)} ${round(y)})`,
    scale === 1 ? '' : `scale(${scale})`,
    turn === 0 ? '' : `rotate(${turn})`,
  ]
    .filter(Boolean)
    .join(' ')
  return shapes.map((shape) => ({
    ...shape,
    transform: shape.transform ? `${own} ${shape.transform}` : own,
  }))
}
