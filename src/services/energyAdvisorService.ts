/** Advice to save energy at home, by place. */
import { api } from './api'

/**
 * Both images are optional, for places and tips alike, so a screen needs something to show without
 * them.
 */
type Icons = {
  icon_url?: string
  icon_thumb_url?: string
}

export type EnergyPlace = Icons & { id: number; name: string; order?: number }

export type EnergyTip = Icons & {
  id: number
  place_id: number
  title?: string | null
  description: string
  status?: string
  like?: boolean
}

/**
 * Both calls answer directly, without a job; the id of a place from the first is what the second
 * needs.
 */
export const energyAdvisorService = {
  getEnergyPlaces: () => api.get<EnergyPlace[]>('/api/v1/places'),
  getEnergyTips: (placeId: number) => api.get<EnergyTip[]>(`/api/v1/places/${placeId}/tips`),
}
