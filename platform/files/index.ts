/** Documents that the app saves for the customer, in the device's downloads folder. */
import { Directory, File, Paths } from 'expo-file-system'
import { PermissionsAndroid, Platform } from 'react-native'

export { readContent, toBase64, type Content } from './content'

const PUBLIC_DOWNLOADS = '/storage/emulated/0/Download'

/** Up to Android 9 saving needs a permission. Android 10 lets no app write there by path. */
const LAST_WITH_PERMISSION = 28
const WITHOUT_PATHS = 29

const androidVersion = Platform.OS === 'android' ? Number(Platform.Version) : undefined

const toPath = (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, '')).replace(/\/$/, '')
const toUri = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`

export const DOWNLOAD_FOLDER =
  androidVersion === undefined || androidVersion === WITHOUT_PATHS
    ? toPath(Paths.document.uri)
    : PUBLIC_DOWNLOADS

type Rationale = { title: string; message: string; buttonPositive: string }

/** Whether documents may be saved; asks the customer where the system wants that. */
export async function requestDownloadPermission(rationale: Rationale): Promise<boolean> {
  if (androidVersion === undefined || androidVersion > LAST_WITH_PERMISSION) return true
  const { READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS
  // The system shows one question for both.
  if (await PermissionsAndroid.check(WRITE_EXTERNAL_STORAGE)) return true
  const explained = await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE, rationale)
  if (explained !== PermissionsAndroid.RESULTS.GRANTED) return false
  const answers = await PermissionsAndroid.requestMultiple([READ_EXTERNAL_STORAGE, WRITE_EXTERNAL_STORAGE])
  return Object.values(answers).every((answer) => answer === PermissionsAndroid.RESULTS.GRANTED)
}

export const fileExists = async (path: string): Promise<boolean> => new File(toUri(path)).exists

type SaveOptions = { type?: string; /** Replaces a file of the same name. */ overwrite?: boolean }

/** Saves base64 content; fails with "already exists" rather than touch an earlier file. */
export async function saveFile(path: string, base64: string, options: SaveOptions = {}): Promise<void> {
  const known = new File(toUri(path))
  if (known.exists && !options.overwrite) throw new Error(`"${path}" already exists`)

  const slash = path.lastIndexOf('/')
  const folder = new Directory(toUri(path.slice(0, slash)))
  const file = known.exists ? known : folder.createFile(path.slice(slash + 1), options.type ?? null)
  file.write(base64, { encoding: 'base64' })
}
