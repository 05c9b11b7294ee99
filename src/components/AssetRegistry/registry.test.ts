/*
 * Guards the registry's contents by counting its leaves by kind, and checks on a copy that user
 * types can be switched back and forth.
 */
import { deepCopy, isPlainRecord, mergeInPlace } from '@common/merge'

import { baseMap } from './baseMap'
import { AssetRegistry, isImage } from './index'
import { overrides, premiumPictures } from './overrides'

/**
 * A wrapped picture file is not a plain record, so it counts as one leaf and is not taken apart.
 */
const leaves = (node: unknown): unknown[] =>
  isPlainRecord(node) ? Object.values(node).flatMap(leaves) : [node]

const count = (node: unknown) => {
  const all = leaves(node)
  return {
    images: all.filter(isImage).length,
    drawings: all.filter((leaf) => typeof leaf === 'function').length,
    names: all.filter((leaf) => typeof leaf === 'string').length,
  }
}

it('holds every picture that screens and configuration data may ask for', () => {
  expect(count(baseMap)).toEqual({ images: 136, drawings: 386, names: 0 })
  expect(count(overrides)).toEqual({ images: 2, drawings: 23, names: 13 })
  expect(count(premiumPictures)).toEqual({ images: 2, drawings: 23, names: 8 })
  // The sums add up, 136 + 2 images and 386 + 23 drawings, so the default set adds leaves without
  // replacing one of the base map.
  expect(count(AssetRegistry)).toEqual({ images: 138, drawings: 409, names: 13 })
  expect(Object.keys(AssetRegistry)).toHaveLength(59)
})

it('takes the pictures of a user type and gives them back', () => {
  // Merging changes its target, so a copy keeps the shared registry intact.
  const registry = deepCopy(AssetRegistry)
  const { background } = registry.topBar

  mergeInPlace(registry, premiumPictures)
  expect(registry.topBar.background).toBe(premiumPictures.topBar.background)
  expect(registry.Profile.quickActions.NewAccount).toBe(premiumPictures.Profile.quickActions.NewAccount)

  mergeInPlace(registry, overrides)
  expect(registry.topBar.background).toBe(background)
  expect(registry.Profile.quickActions.NewAccount).toBe('IconSquarePlus')
  // The premium icon stays, because the default set has no entry to put in its place.
  expect(registry.topBar.KalvexIcon).toBe(premiumPictures.topBar.KalvexIcon)
})
