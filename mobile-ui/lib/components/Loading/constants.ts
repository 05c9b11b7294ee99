import { Easing } from 'react-native'

export const DEFAULT_SPINNER_DURATION = 1800
export const DEFAULT_SPINNER_SIZE = 70
export const DEFAULT_SPINNER_THICKNESS = 3
export const FRAMES = 108
export const easing = Easing.bezier(0.4, 0, 0.7, 1)

const SWING = 150

/** The angles through which one of the two arcs swings during a turn, there and back. */
export function getFrames(index: 0 | 1) {
  const frames = Array.from({ length: FRAMES }, (_, frame) => frame / (FRAMES - 1))
  const swings = frames.map((part) => SWING * easing(part > 0.5 ? 2 - 2 * part : 2 * part))
  return {
    inputRange: frames,
    outputRange: swings.map((swing) => `${index === 0 ? swing - 165 : 345 - swing}deg`),
  }
}
