/** Documents, camera and gallery: the system asks, the customer chooses. */
import { getDocumentAsync } from 'expo-document-picker'
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker'

/** A document as the system's picker gives it; only its address is certain. */
export type PickedAsset = { uri: string; type?: string; name?: string; size?: number }

type DocumentOptions = { multiple?: boolean; types: string[] }

/** Nothing when the customer cancelled. */
export async function pickDocuments({
  multiple = false,
  types,
}: DocumentOptions): Promise<PickedAsset[] | undefined> {
  const answer = await getDocumentAsync({ base64: false, multiple, type: types })
  return answer.assets?.map(({ mimeType, name, size, uri }) => ({ name, size, type: mimeType, uri }))
}

export type Photo = { uri?: string; type?: string; fileName?: string }

export type ImageLauncherAnswer = { assets?: Photo[]; didCancel?: boolean; errorCode?: string }

export type PermissionAnswer = { status: string }

export const requestCameraPermission = (): Promise<PermissionAnswer> => requestCameraPermissionsAsync()

/** The system's own photo picker shows the app only what is chosen in it, so it needs no permission. */
export const requestGalleryPermission = async (): Promise<PermissionAnswer> => ({ status: 'granted' })

const ONE_PHOTO: ImagePickerOptions = { allowsMultipleSelection: false, mediaTypes: ['images'], quality: 1 }

const toAnswer = ({ assets, canceled }: ImagePickerResult): ImageLauncherAnswer => ({
  didCancel: canceled,
  assets: assets?.map(({ fileName, mimeType, uri }) => ({
    fileName: fileName ?? undefined,
    // Cameras of some makers leave it out.
    type: mimeType ?? 'image/jpeg',
    uri,
  })),
})

export const takePhoto = async () => toAnswer(await launchCameraAsync(ONE_PHOTO))
export const choosePhoto = async () => toAnswer(await launchImageLibraryAsync(ONE_PHOTO))
