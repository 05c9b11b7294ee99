import { type Artwork } from '../artwork'

export const banners: Record<string, Artwork> = {}
