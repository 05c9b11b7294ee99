/*
 * Checks that findAsset follows hyphen-joined keys to a picture, and gives undefined for a bare
 * group, an unknown key, an inherited name such as `constructor` or a wrong prefix.
 */
import { AssetRegistry } from '@app/components/AssetRegistry'

import { findAsset } from './findAsset'

it.each([
  ['asset-Orders-noBenefits', AssetRegistry.Orders.noBenefits],
  ['asset-alertTriangle', AssetRegistry.alertTriangle],
  ['asset-Auth-utilityLogo', AssetRegistry.Auth['utility-logo']],
  ['asset-Commons', undefined],
  ['asset-TopBar-chevron-up-outline', undefined],
  ['asset-Profile-LogOutIcon', undefined],
  ['asset-constructor', undefined],
  ['asset-', undefined],
  ['assetOrders-noBenefits', undefined],
  ['Asset-Orders-noBenefits', undefined],
  ['IconLogout', undefined],
])('%s', (name, picture) => {
  // toBe compares by identity, so the registry's own entry must come back.
  expect(findAsset(name)).toBe(picture)
})
