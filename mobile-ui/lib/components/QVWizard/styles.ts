/*
 * Builds the help card's styles from the palette, the colour theme and the workflow's version. The
 * version decides how far above the lower edge the card and its minimized form lie.
 */
import { StyleSheet } from 'react-native'

import type { KitTheme } from '../theme'
import { IS_IOS } from '../utils/platform'
import { BACKGROUNDS } from './themes'

/** The second version of the workflow has its buttons at the bottom, which the card must leave free. */
const OFFSETS = IS_IOS ? { card: 126, button: 126 } : { card: 72, button: 64 }

export function createStyles({ Palette }: KitTheme, colorTheme: string, workflowVersion: string) {
  // An unknown colour theme gives an empty pair, so the card gets no background instead of failing
  // on the lookup.
  const [theme, shade] = BACKGROUNDS[colorTheme] ?? []
  // With 'V1' the card's bottom is 126 on iOS and 72 elsewhere; with other versions it is 16.
  const aboveButtons = workflowVersion === 'V1'

  // The image's 264 is what the card's 296 leaves inside its padding of 16 on both sides.
  return StyleSheet.create({
    card: {
      position: 'absolute',
      right: 16,
      bottom: aboveButtons ? OFFSETS.card : 16,
      width: 296,
      padding: 16,
      borderRadius: 4,
      backgroundColor: theme && shade && Palette[theme][shade],
    },
    heading: { flexDirection: 'row', alignItems: 'flex-start' },
    title: { flex: 1, marginRight: 8 },
    description: { marginTop: 8, marginBottom: 8 },
    image: { width: 264, height: 180, borderRadius: 4 },
    footer: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-end', marginTop: 8 },
    paging: { flexDirection: 'row', gap: 8 },
    minimized: { position: 'absolute', right: 16, bottom: aboveButtons ? OFFSETS.button : 16, padding: 16 },
  })
}

export const roundButton = { root: { borderRadius: 100 } }
