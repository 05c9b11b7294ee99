import 'react-native-gesture-handler'

import { AppRegistry } from 'react-native'

import { Index } from '@app/Index'

AppRegistry.registerComponent('kalvexdigital', () => Index)
