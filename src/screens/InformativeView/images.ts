/*
 * Finds a bundled picture by its configured number; the paths are written out because Metro must
 * know each required asset when it bundles.
 */
import type { ImageSourcePropType } from 'react-native'

/**
 * The order is the numbering: 1 or '1' gives the first picture and 7 the last, while 0, 8 or a
 * missing number gives undefined.
 */
const images: ImageSourcePropType[] = [
  require('@app/assets/Links/informativeImage01.png'),
  require('@app/assets/Links/informativeImage02.png'),
  require('@app/assets/Links/informativeImage03.png'),
  require('@app/assets/Links/informativeImage04.png'),
  require('@app/assets/Links/informativeImage05.png'),
  require('@app/assets/Links/informativeImage06.png'),
  require('@app/assets/Links/informativeImage07.png'),
]

/** Configured pages name their pictures by number, from 1. */
export const informativeImage = (image?: number | string): ImageSourcePropType | undefined =>
  images[Number(image) - 1]
