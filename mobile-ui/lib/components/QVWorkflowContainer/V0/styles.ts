import { StyleSheet } from 'react-native'

import { verticalScale } from '../../utils/scale'

export const BAR_HEIGHT = verticalScale(10)

export const styles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    backgroundColor: 'white',
    borderWidth: 1,
    borderColor: '#e2e2e2',
    borderRadius: 20,
    paddingHorizontal: 16,
  },
  header: { width: '100%', alignItems: 'center', overflow: 'hidden', marginBottom: verticalScale(30) },
  // Half of the bar is cut off by the header, so that it lies along the card's upper edge.
  barContainer: { height: BAR_HEIGHT, marginTop: -BAR_HEIGHT / 2, marginBottom: 25 - BAR_HEIGHT / 2 },
  stepsHandler: {
    flexDirection: 'row',
    width: '100%',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  bottomStepContainer: { width: '100%', alignItems: 'center', overflow: 'hidden', marginTop: 'auto' },
})
