/*
 * Maps a backend status word to the background colour of its chip. The word is lower-cased, looked
 * up in groups that each share one palette tone, and the tone is then read from the theme's
 * palette.
 */
import type { ColorShade, ColorTheme, KitTheme } from '../theme'

type Tone = [theme: ColorTheme, shade: ColorShade]

const ERROR: Tone = ['error', '01']

/**
 * Words must be written in lower case here, since the incoming status is lower-cased before an
 * exact comparison. If a word stood in two groups, the earlier one would win.
 */
const GROUPS: { tone: Tone; words: string[] }[] = [
  {
    tone: ['success', '01'],
    words: [
      'active',
      'approved',
      'cobrada',
      'factura cobrada',
      'finished',
      'pagado',
      'subscribed_from_utility',
    ],
  },
  { tone: ERROR, words: ['inactive', 'canceled', 'unsubscribed', 'cancelled'] },
  {
    tone: ['warning', '01'],
    words: [
      'observed',
      'payment_in_progress',
      'pending_offline_payment',
      'pending_payment',
      'impaga',
      'on_hold',
    ],
  },
  { tone: ['information', '01'], words: ['pending', 'in_progress'] },
  { tone: ['light', '04'], words: ['completed', 'draft', 'por vencer'] },
]

/** The colour of a status word's chip; an unknown word looks like an error. */
export function statusPropsMapper(status: string | null | undefined, { Palette }: KitTheme) {
  // For example, 'ACTIVE' becomes 'active', is found in the first group and gives
  // `Palette.success['01']`. A null status becomes an empty word, which no group holds.
  const word = status?.toLowerCase() ?? ''
  const [theme, shade] = GROUPS.find(({ words }) => words.includes(word))?.tone ?? ERROR
  return { backgroundColor: Palette[theme][shade] }
}
