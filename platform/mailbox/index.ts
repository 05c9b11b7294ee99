import { startActivityAsync } from 'expo-intent-launcher'

const NEW_TASK = 0x10000000

/** Shows the inbox of the device's mail application; the system asks where there are several. */
export const openMailbox = async (): Promise<void> => {
  await startActivityAsync('android.intent.action.MAIN', {
    category: 'android.intent.category.APP_EMAIL',
    flags: NEW_TASK,
  })
}
