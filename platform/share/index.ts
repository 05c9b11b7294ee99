/** Texts that leave for another application of the customer's choice. */
import { Share } from 'react-native'

/** Rejected when the device can't share. Whoever closes the sheet without sharing has changed their mind. */
export const shareText = async (title: string, message: string): Promise<void> => {
  await Share.share({ title, message }, { dialogTitle: title })
}
