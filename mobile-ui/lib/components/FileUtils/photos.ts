/*
 * Gets one photo from the camera or the gallery, asking for the permission first. The source picks
 * a row of a table with its launcher, its permission request and its refusal text, so both run
 * through the same steps. A cancelled choice gives undefined, while a denied permission or an
 * answer without an address throws a FileRefusal.
 */
import {
  choosePhoto,
  requestCameraPermission,
  requestGalleryPermission,
  takePhoto,
  type PermissionAnswer,
  type Photo,
} from '@platform/pickers'

import { FileRefusal, UNREADABLE_FILE } from './refusal'

export type PhotoSource = 'camera' | 'gallery'

const SOURCES = {
  camera: {
    launch: takePhoto,
    refusal: 'Son necesarios permisos para utilizar la cámara',
    requestPermission: requestCameraPermission,
  },
  gallery: {
    launch: choosePhoto,
    refusal: 'Son necesarios permisos para acceder a tus fotos',
    requestPermission: requestGalleryPermission,
  },
}

const isGranted = async (request: () => Promise<PermissionAnswer>) => {
  try {
    return (await request()).status === 'granted'
  } catch {
    // A question that could not be asked was not answered with yes.
    return false
  }
}

export type PickedPhoto = Photo & { uri: string }

/** One photo, or nothing when the customer cancelled. */
export async function getPhoto(source: PhotoSource): Promise<PickedPhoto | undefined> {
  const { launch, refusal, requestPermission } = SOURCES[source]
  if (!(await isGranted(requestPermission))) throw new FileRefusal(refusal)

  // A launch that rejects becomes an answer without photos, so it ends in the same refusal as a
  // missing address.
  const answer = await launch().catch(() => ({ didCancel: false, assets: [], errorCode: undefined }))
  // A plain Error, so getFailureText shows its general text and not the code.
  if (answer.errorCode) throw new Error(answer.errorCode)
  if (answer.didCancel) return undefined

  const [photo] = answer.assets ?? []
  if (!photo?.uri) throw new FileRefusal(UNREADABLE_FILE)
  return { ...photo, uri: photo.uri }
}
