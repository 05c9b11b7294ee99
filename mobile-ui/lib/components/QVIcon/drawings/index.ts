import type { Drawing } from './types'

export const ENERGY_ICONS: Record<string, () => Drawing> = {}
