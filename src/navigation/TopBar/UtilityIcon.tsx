/*
 * Draws the top bar's logo from the asset registry, fitted undistorted into a fixed box.
 */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { QVImage } from '@kit'

/** The distributor's mark. */
export function UtilityIcon() {
  return (
    <QVImage
      source={AssetRegistry.topBar.UtilityIcon}
      resizeMode="contain"
      style={{ width: 132, height: 36 }}
    />
  )
}
