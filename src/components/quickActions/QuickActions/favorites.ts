/*
 * Holds the list logic behind editing favourites, without any state of its own. Membership is
 * changed on two lists, while places live in a separate map by id; orderOf makes that map from a
 * list and inOrder applies it again. The given lists are never changed.
 */
import type { QuickActionItem } from '../types'

export type FavoritesEdition = {
  favoritesActionsList: readonly QuickActionItem[]
  drawerActionsList: readonly QuickActionItem[]
  canAddShortcut: boolean
}

/** Moves an action from the favourites to the others or back, as far as there is room. */
export function addAndRemove(
  id: number | undefined,
  favorites: readonly QuickActionItem[],
  others: readonly QuickActionItem[],
  max: number,
): FavoritesEdition {
  const isIt = (action: QuickActionItem) => action.id === id
  const result = (favoritesActionsList: readonly QuickActionItem[], rest: readonly QuickActionItem[]) => ({
    favoritesActionsList,
    drawerActionsList: rest,
    canAddShortcut: favoritesActionsList.length < max,
  })

  // Favourites are searched first, so an id found there is a removal, which no limit prevents. The
  // action goes to the end of the others.
  const removed = favorites.find(isIt)
  if (removed)
    return result(
      favorites.filter((action) => !isIt(action)),
      [...others, removed],
    )
  const added = others.find(isIt)
  // An unknown id or a full list gives both lists back as they came.
  if (!added || favorites.length >= max) return result(favorites, others)
  return result(
    [...favorites, added],
    others.filter((action) => !isIt(action)),
  )
}

/** The place of each favourite, by its id. */
export type Order = Readonly<Record<string, number>>

const keyOf = ({ id }: QuickActionItem) => String(id)

/**
 * Favourites with the ids 7 and 3 become 7: 0 and 3: 1.
 */
export const orderOf = (favorites: readonly QuickActionItem[]): Order =>
  Object.fromEntries(favorites.map((action, place) => [keyOf(action), place]))

/**
 * An id that the order doesn't know counts as place 0, and equal places keep their order in the
 * list.
 */
export const inOrder = (favorites: readonly QuickActionItem[], order: Order): QuickActionItem[] =>
  favorites.toSorted((one, other) => (order[keyOf(one)] ?? 0) - (order[keyOf(other)] ?? 0))
