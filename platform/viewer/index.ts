/** Hands a saved document to another app. */
import { File, Paths } from 'expo-file-system'
import { startActivityAsync } from 'expo-intent-launcher'
import { shareAsync } from 'expo-sharing'
import { Platform } from 'react-native'

const VIEW = 'android.intent.action.VIEW'
const GRANT_READ = 1
/** A missing viewer is reported sooner than this. */
const TAKEN_OVER = 500

const toUri = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`

/** Other apps may read only what lies in the app's own folders. */
function copyForOthers(path: string) {
  const saved = new File(toUri(path))
  const copy = new File(Paths.cache, saved.name)
  saved.copySync(copy, { overwrite: true })
  return copy
}

/** Resolves once a viewer has taken the document, and fails when no app can show it. */
export async function openDocument(path: string): Promise<void> {
  const document = copyForOthers(path)
  if (Platform.OS !== 'android') {
    await shareAsync(document.uri)
    return
  }
  const viewing = startActivityAsync(VIEW, {
    data: document.contentUri,
    flags: GRANT_READ,
    type: document.type || undefined,
  })
  // The activity itself ends only when the customer comes back.
  await Promise.race([viewing, new Promise((resolve) => setTimeout(resolve, TAKEN_OVER))])
}

export const shareDocument = (path: string): Promise<void> => shareAsync(copyForOthers(path).uri)
