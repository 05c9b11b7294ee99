import { type Artwork } from '../artwork'

export const situations: Record<string, Artwork> = {}
