/*
 * Shows an optional title above an optional image and opens the same image in a modal when it is
 * pressed. One state flag drives the modal: the small image sets it, and a press on the large
 * image or a dismissal clears it. Both images share one source object, while the size and style
 * props shape the small one only.
 */
import { useState } from 'react'
import {
  Pressable,
  View,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native'

import { Modal } from '../Modal'
import { QVImage, type QVImageProps } from '../QVImage'
import { QVLabel, type QVLabelProps } from '../QVLabel'
import { verticalScale, WINDOW_HEIGHT } from '../utils/scale'

export type ImageLabelProps = Pick<QVImageProps, 'resizeMode' | 'widthSize' | 'heightSize'> & {
  /** May hold Markdown. */
  title?: string
  /**
   * Spread before the label's own settings, so it can't turn Markdown off, and a `style` in it
   * gives way to `titleStyle`.
   */
  titleProps?: QVLabelProps
  titleStyle?: StyleProp<TextStyle>
  /** The image's address. */
  imageSource?: string
  /**
   * Reaches the small image only; the large one has a fixed style.
   */
  imageStyle?: StyleProp<ImageStyle>
  style?: StyleProp<ViewStyle>
}

/** An image with a title; a press shows it large. */
export function ImageLabel({
  title,
  titleProps,
  titleStyle,
  imageSource,
  imageStyle,
  resizeMode = 'contain',
  widthSize = '100%',
  heightSize,
  style,
}: ImageLabelProps) {
  // Without an address there is no small image to press, so nothing sets this to true and the
  // modal stays closed.
  const [enlarged, setEnlarged] = useState(false)
  const source = { uri: imageSource }

  return (
    <View style={[{ marginVertical: verticalScale(4) }, style]}>
      {!!title && (
        <QVLabel {...titleProps} style={titleStyle} withMarkdown>
          {title}
        </QVLabel>
      )}
      {!!imageSource && (
        <Pressable
          accessibilityLabel="Ampliar imagen"
          accessibilityRole="button"
          onPress={() => setEnlarged(true)}
        >
          <QVImage
            heightSize={heightSize}
            resizeMode={resizeMode}
            source={source}
            style={imageStyle}
            widthSize={widthSize}
          />
        </Pressable>
      )}
      <Modal
        dismissable
        elevation={0}
        style={{ width: '100%', height: WINDOW_HEIGHT - 50, backgroundColor: 'transparent' }}
        visible={enlarged}
        onDismiss={() => setEnlarged(false)}
      >
        <Pressable accessibilityLabel="Cerrar" accessibilityRole="button" onPress={() => setEnlarged(false)}>
          <QVImage
            fullWidth
            resizeMode="contain"
            source={source}
            style={{ height: WINDOW_HEIGHT, marginTop: -65 }}
          />
        </Pressable>
      </Modal>
    </View>
  )
}
