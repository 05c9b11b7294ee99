import 'react-native-gesture-handler'

import { AppRegistry, Platform } from 'react-native'

import { Index } from '@app/Index'

const NAME = 'kalvexdigital'

AppRegistry.registerComponent(NAME, () => Index)

// Android's native shell starts the app by its name; in the browser nobody else does.
if (Platform.OS === 'web') {
  AppRegistry.runApplication(NAME, { rootTag: document.getElementById('root') })
}
