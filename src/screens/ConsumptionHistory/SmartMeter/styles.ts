import { StyleSheet } from 'react-native'

import { historicContainerHorizontalPadding } from '@app/components/charts/DataTypeToggle'

/** Of the three tabs alike. */
export const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingHorizontal: historicContainerHorizontalPadding,
    paddingTop: 4,
    paddingBottom: 32,
  },
  loading: { flex: 1, minHeight: 300 },
  blocks: { gap: 16 },
})
