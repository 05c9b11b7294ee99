import { Alert } from 'react-native'

import type { Question } from './types'

export type { Question } from './types'

/** The system's own dialog; false when it is cancelled or dismissed. */
export const askToConfirm = ({ cancelText, confirmText, message, title }: Question): Promise<boolean> =>
  new Promise((resolve) =>
    Alert.alert(
      title,
      message,
      [
        { text: cancelText, style: 'cancel', onPress: () => resolve(false) },
        { text: confirmText, onPress: () => resolve(true) },
      ],
      { cancelable: true, onDismiss: () => resolve(false) },
    ),
  )
