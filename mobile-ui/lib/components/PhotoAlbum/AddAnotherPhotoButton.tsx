/*
 * Draws the tile of the album that asks for one more photo: a button around a picture supplied by
 * the caller, without state of its own.
 */
import { Image, Pressable, StyleSheet, type ImageSourcePropType } from 'react-native'

import { moderateHorizontalScale } from '@kit/utils/scale'

import { tiles } from './tiles'

type Props = { disabled?: boolean; onPress: () => void; sourceCameraImage?: ImageSourcePropType }

export function AddAnotherPhotoButton({ disabled = false, onPress, sourceCameraImage }: Props) {
  return (
    <Pressable
      accessibilityLabel="Tomar otra foto"
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      style={[tiles.add, disabled && tiles.addDisabled]}
    >
      <Image source={sourceCameraImage} style={[styles.picture, disabled && styles.disabled]} />
    </Pressable>
  )
}

/**
 * One value for width and height keeps the picture square; when disabled, it fades along with the
 * tile's background.
 */
const side = moderateHorizontalScale(48)

const styles = StyleSheet.create({ picture: { width: side, height: side }, disabled: { opacity: 0.5 } })
