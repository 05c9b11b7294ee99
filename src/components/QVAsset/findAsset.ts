import { AssetRegistry, type Drawing, type ImageHandle, isImage } from '@app/components/AssetRegistry'
import { isPlainRecord } from '@common/merge'

const PREFIX = 'asset-'

/** Pictures that are asked for under a name which their own key, with its hyphen, could never have. */
const ALIASES: Record<string, string[] | undefined> = {
  'asset-Auth-utilityLogo': ['Auth', 'utility-logo'],
}

const isDrawing = (value: unknown): value is Drawing => typeof value === 'function'

/** The picture that the registry holds under an "asset-" name. */
export const findAsset = (name: string): Drawing | ImageHandle | undefined => {
  if (!name.startsWith('asset')) return undefined

  const path = Object.hasOwn(ALIASES, name) ? ALIASES[name] : name.replace(PREFIX, '').split('-')
  const found = path?.reduce<unknown>(
    (group, key) => (isPlainRecord(group) && Object.hasOwn(group, key) ? group[key] : undefined),
    AssetRegistry,
  )
  return isDrawing(found) || isImage(found) ? found : undefined
}
