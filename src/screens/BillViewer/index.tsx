/*
 * Shows a web page over the whole screen, but only if the url begins with http: or https:, in
 * capitals or not. With a missing, empty or other address the screen stays blank.
 */
import { View } from 'react-native'

import type { ScreenProps } from '@app/navigation/params'
import { WebView } from '@platform/webview'

declare module '@app/navigation/params' {
  interface RouteParams {
    BillViewer: { url?: string }
  }
}

/** The page on which a distributor shows a bill. */
export function BillViewer({ route }: ScreenProps<'BillViewer'>) {
  const { url } = route.params
  return (
    <View style={{ flex: 1 }}>
      {url && /^https?:/i.test(url) ? (
        <WebView source={{ uri: url }} style={{ flex: 1 }} dataTestId="billViewer.page" />
      ) : null}
    </View>
  )
}
