import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'

import { Touchable } from '@kit'

const SIZE = 44

type Props = Pick<ComponentProps<typeof Touchable>, 'accessibilityLabel' | 'children' | 'onPress'>

/** A round button around an icon of a header, large enough for a thumb. */
export const HeaderTouchable = (props: Props) => (
  <Touchable borderless accessibilityRole="button" style={styles.round} {...props} />
)

const styles = StyleSheet.create({
  round: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
