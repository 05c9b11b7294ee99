/*
 * Shows one photo as a tile and, in a modal, at full size. The only state here is whether that
 * modal is open; the selection belongs to the owner and comes in as a list of addresses. A long
 * press toggles the photo in the selection, while a short press toggles or opens depending on
 * whether a selection is under way.
 */
import { useState } from 'react'
import { Image, ImageBackground, Modal, Pressable, StyleSheet, View } from 'react-native'

import { Icon } from '@kit/Icon'
import { moderateHorizontalScale, moderateVerticalScale } from '@kit/utils/scale'

import { DeleteView } from './actions'
import { getAddress, type AlbumPhoto } from './photo'
import { tiles } from './tiles'

type Props = {
  /**
   * Without it the viewer has no delete button.
   */
  deletePhoto?: (address?: string) => void
  image: AlbumPhoto
  /**
   * True as soon as some photo is selected, not only this one.
   */
  isSelectedMode: boolean
  onError?: (error: unknown) => void
  /** Selects the photo, or takes it out of the selection. */
  onLongPressImage: (address: string) => void
  selectedImages: readonly string[]
}

/** A tile of the album, and the photo in full size behind it. */
export function Photo({
  deletePhoto,
  image,
  isSelectedMode,
  onError,
  onLongPressImage,
  selectedImages,
}: Props) {
  // Kept per tile, so each photo has its own viewer.
  const [isOpen, setIsOpen] = useState(false)
  const uri = getAddress(image)
  // The address must be in the same form as in the selection, as it is looked up by plain
  // equality.
  const isSelected = selectedImages.includes(uri)
  const toggle = () => onLongPressImage(uri)
  const close = () => setIsOpen(false)

  // The selected tile uses an `ImageBackground` so that the check mark can lie over the photo. Its
  // `style` goes to the surrounding view, so the image needs the rounding again through
  // `imageStyle`, with the same radius of 5 as the tile.
  return (
    <>
      <Pressable
        accessibilityLabel="Foto"
        accessibilityRole="imagebutton"
        aria-selected={isSelected}
        onLongPress={toggle}
        onPress={isSelectedMode ? toggle : () => setIsOpen(true)}
      >
        {isSelected ? (
          <ImageBackground imageStyle={styles.rounded} onError={onError} source={{ uri }} style={tiles.photo}>
            <SvgIconCheck />
          </ImageBackground>
        ) : (
          <Image onError={onError} source={{ uri }} style={tiles.photo} />
        )}
      </Pressable>
      <Modal animationType="fade" onRequestClose={close} visible={isOpen}>
        <View style={styles.viewer}>
          <View style={[styles.bar, styles.header]}>
            <Pressable
              accessibilityLabel="Volver"
              accessibilityRole="button"
              hitSlop={6}
              onPress={close}
              style={styles.back}
            >
              <Icon color="white" name="arrowleft" size={24} type="antdesign" />
            </Pressable>
          </View>
          <Image resizeMode="cover" source={{ uri }} style={styles.photo} />
          {deletePhoto ? (
            <Pressable
              accessibilityRole="button"
              onPress={() => {
                // The viewer closes first, so it doesn't stay open over the album if the owner
                // asks for confirmation or keeps the photo.
                close()
                // The address tells the owner that this one photo is meant; a call without it
                // stands for the selection.
                deletePhoto(uri)
              }}
              style={[styles.bar, styles.footer]}
            >
              <DeleteView color="white" label="Eliminar" />
            </Pressable>
          ) : null}
        </View>
      </Modal>
    </>
  )
}

/**
 * The mark of a selected photo: a check on a blue disc.
 */
export function SvgIconCheck({ colorIcon = 'white' }: { colorIcon?: string }) {
  return (
    <View style={styles.badge}>
      <Icon color={colorIcon} name="check" size={16} />
    </View>
  )
}

/**
 * The badge's radius of 12 is half its side of 24, which makes it a circle. In the viewer the
 * header and footer take their height from `flexBasis`, and the photo fills what is left between
 * them.
 */
const styles = StyleSheet.create({
  rounded: { borderRadius: 5 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    margin: moderateVerticalScale(10),
    borderRadius: 12,
    backgroundColor: '#4D98FA',
  },
  viewer: { flex: 1 },
  bar: { backgroundColor: '#3A3A3A' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexBasis: moderateHorizontalScale(54),
    paddingLeft: moderateHorizontalScale(15),
  },
  footer: {
    alignItems: 'center',
    justifyContent: 'center',
    flexBasis: moderateHorizontalScale(57),
  },
  back: {
    alignItems: 'center',
    justifyContent: 'center',
    width: moderateHorizontalScale(38),
    height: moderateVerticalScale(38),
    borderRadius: 50,
  },
  photo: { flex: 1 },
})
