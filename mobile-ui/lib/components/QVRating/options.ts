export const RATING_VARIANTS = { FACES: 'faces', STAR: 'star', TEXT: 'text' } as const

const FACES: Record<string, string | undefined> = {
  '1': 'IconMoodSad',
  '2': 'IconMoodConfuzed',
  '3': 'IconMoodEmpty',
  '4': 'IconMoodSmile',
  '5': 'IconMoodHappy',
}

export function getIcon(variant: string, value: string, isSelected: boolean) {
  if (variant === RATING_VARIANTS.STAR) return isSelected ? 'IconStarFilled' : 'IconStar'
  return variant === RATING_VARIANTS.FACES ? FACES[value] : undefined
}

export const getVariant = (variant: string, isSelected: boolean) =>
  isSelected && variant !== RATING_VARIANTS.STAR ? 'outlined' : 'shadow'

/** Stars fill from the start; of faces and texts only the chosen one stands out. */
export const looksSelected = (variant: string, position: number, chosen: number) =>
  variant === RATING_VARIANTS.STAR ? position <= chosen : position === chosen

const GAP = 4
const ONE_ROW = 5

/** Up to five options share a row; more of them stand in two rows of equal boxes. */
export function getOptionSize(count: number, rowWidth: number) {
  if (count <= ONE_ROW) return { flexBasis: 0, flexGrow: 1 }
  const half = Math.ceil(count / 2)
  return { flexBasis: Math.max(0, rowWidth - half * GAP) / half, flexGrow: 0 }
}
