import { api } from './api'

/** A shortcut as the backend sends it; the tenant and the account decide which ones there are. */
export type Shortcut = {
  id: number
  name: string
  category?: string
  order?: number
  scope?: string
  channels?: string[]
  destination?: string
  destination_params?: Record<string, unknown>
  enabled?: boolean
  filters?: { userConditions?: Record<string, unknown>[]; accountConditions?: Record<string, unknown>[] }
  /** The name of an icon, or the address of a picture. */
  icon?: string
  description?: string
  /** Of the button that runs it, where the picture alone would not say so. */
  button_text?: string | null
  badge?: { id?: number; name?: string; badge_type?: string; enabled?: boolean } | null
}

export const shortcutsService = {
  getShortcutsList: (clientNumber?: string) =>
    api.get<Shortcut[]>('api/v1/shortcuts', clientNumber ? { client_number: clientNumber } : {}),
  setShortcutPreferences: (preferences: Record<string, unknown>) =>
    api.put<{ preferences: Record<string, unknown> }>('/api/v1/users/preferences', { preferences }),
}
