import { View } from 'react-native'

export function Index() {
  return <View style={{ flex: 1, backgroundColor: '#eee' }} />
}
