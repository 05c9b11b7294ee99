/*
 * Lays out a title and a close button at opposite ends of a row. Callers can adjust both parts of
 * the look, because `titleProps` and `containerStyle` are applied after the defaults and win over
 * them.
 */
import type { ComponentProps } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'

import { t } from '@app/i18n'
import { QVButton, QVLabel } from '@kit'

type Props = {
  title: string
  back: () => void
  /**
   * `children` is left out because the text comes from `title`.
   */
  titleProps?: Omit<ComponentProps<typeof QVLabel>, 'children'>
  containerStyle?: StyleProp<ViewStyle>
}

/** A large title with a button that closes the screen. */
export function AlternativeHeader({ title, back, titleProps, containerStyle }: Props) {
  return (
    <View
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          paddingHorizontal: 24,
          paddingTop: 48,
          paddingBottom: 32,
        },
        containerStyle,
      ]}
    >
      <QVLabel variant="title3" {...titleProps}>
        {title}
      </QVLabel>
      <QVButton Icon="IconX" variant="text" accessibilityLabel={t('Base:back')} onPress={back} />
    </View>
  )
}
