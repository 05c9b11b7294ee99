/*
 * Lays out photos as a grid of tiles, with an optional tile that opens the camera and a bar for
 * the selected ones. Nothing is stored here: new photos, deletions and changes of the selection
 * are reported through callbacks, and the view changes once the owner passes new props. Taking a
 * photo runs from the permission through the camera to `onPressAddAnotherPhoto`, with failures
 * split between two error callbacks.
 */
import { StyleSheet, View, type ImageSourcePropType } from 'react-native'

import { requestCameraPermission, takePhoto } from '@platform/pickers'

import { QVLabel } from '@kit/QVLabel'
import { moderateHorizontalScale, moderateVerticalScale } from '@kit/utils/scale'

import { AddAnotherPhotoButton } from './AddAnotherPhotoButton'
import { getAddress, needsFiller, togglePhoto, type AlbumPhoto } from './photo'
import { Photo } from './Photo'
import { SelectionBar } from './SelectionBar'
import { tiles } from './tiles'

export { AddAnotherPhotoButton, Photo }
export type { AlbumPhoto }

/**
 * The flag repeats the prop as it was when the camera was opened, so the owner can tell an
 * addition from a photo beyond the limit.
 */
export type NewPhoto = { newImage: { uri: string }; numberOfPhotosInTheAlbumHasExceeded: boolean }

export type PhotoAlbumProps = {
  /** With an address that photo, without one the selected photos. */
  deletePhoto?: (address?: string) => void
  /**
   * Addresses must be unique, as they serve both as React keys and as the identity in the
   * selection.
   */
  images: readonly AlbumPhoto[]
  isItPossibleToAddAnotherPhoto?: boolean
  isOnlyOnePicture?: boolean
  messageErrorPermissionCamera?: string
  numberOfPhotosInTheAlbumHasExceeded?: boolean
  /** Receives a text, or the event of a photo that can't be loaded. */
  onError?: (error: unknown) => void
  onPressAddAnotherPhoto?: (photo: NewPhoto) => void
  onUnknownCameraError?: (error: unknown) => void
  selectedImages: readonly string[]
  /**
   * Governs the bar only; photos can be selected without it.
   */
  selectedMode?: boolean
  selectionMessage?: string
  setSelectedImages?: (addresses: string[]) => void
  sourceCameraImage?: ImageSourcePropType
  sourceEditImage?: ImageSourcePropType
  subTitle?: string
  title?: string
}

/** A grid of photos of the camera. Its owner keeps the photos and the selection. */
export function PhotoAlbum({
  deletePhoto,
  images,
  isItPossibleToAddAnotherPhoto = false,
  isOnlyOnePicture = false,
  messageErrorPermissionCamera,
  numberOfPhotosInTheAlbumHasExceeded = false,
  onError,
  onPressAddAnotherPhoto,
  onUnknownCameraError,
  selectedImages,
  selectedMode = false,
  selectionMessage,
  setSelectedImages,
  sourceCameraImage,
  sourceEditImage,
  subTitle,
  title,
}: PhotoAlbumProps) {
  // Derived from the list, so emptying the selection also ends the mode in which a short press
  // selects.
  const isSelectedMode = selectedImages.length > 0
  // The add tile counts as well: 4 photos and the add tile make 5, and as 5 % 3 is 2 a filler
  // completes the second row. With 5 photos the row is full and none is drawn.
  const tileCount = images.length + (isItPossibleToAddAnotherPhoto ? 1 : 0)

  const openCamera = async () => {
    try {
      const permission = await requestCameraPermission()
      if (permission?.status !== 'granted') {
        // A refused permission is told as text if the owner supplied one; otherwise the other
        // callback is called with undefined, as there is no error object.
        if (messageErrorPermissionCamera) onError?.(messageErrorPermissionCamera)
        else onUnknownCameraError?.(undefined)
        return
      }
      const { assets, didCancel } = await takePhoto()
      const uri = assets?.[0]?.uri
      // Cancelling is no failure, so nothing is reported.
      if (didCancel || !uri) return
      onPressAddAnotherPhoto?.({ newImage: { uri }, numberOfPhotosInTheAlbumHasExceeded })
    } catch (failure) {
      // Only a failure thrown as a string goes to `onError`. Anything else, including an exception
      // from the owner's own callback above, goes to `onUnknownCameraError`.
      if (typeof failure === 'string') onError?.(failure)
      else onUnknownCameraError?.(failure)
    }
  }

  const addPhoto = () => {
    // The selection is dropped before the camera opens, so it stays empty even if no photo is
    // taken.
    setSelectedImages?.([])
    void openCamera()
  }

  // Takes a new photo without deleting the old one; swapping them is left to the owner. The
  // selection is cleared only when the album is at its limit.
  const replacePhoto = () => {
    if (numberOfPhotosInTheAlbumHasExceeded) setSelectedImages?.([])
    void openCamera()
  }

  // The bar calls `deletePhoto` without an address, which means the whole selection, while a
  // photo's viewer passes its own.
  return (
    <View>
      {title ? (
        <QVLabel colorTheme="gray" style={styles.title} variant="subtitle1" weight="semibold">
          {title}
        </QVLabel>
      ) : null}
      {subTitle ? (
        <QVLabel colorTheme="gray" style={styles.subTitle}>
          {subTitle}
        </QVLabel>
      ) : null}
      <View style={styles.grid}>
        {images.map((image) => (
          <Photo
            deletePhoto={deletePhoto}
            image={image}
            isSelectedMode={isSelectedMode}
            key={getAddress(image)}
            onError={onError}
            onLongPressImage={(address) => setSelectedImages?.(togglePhoto(address, selectedImages))}
            selectedImages={selectedImages}
          />
        ))}
        {isItPossibleToAddAnotherPhoto ? (
          <AddAnotherPhotoButton
            disabled={numberOfPhotosInTheAlbumHasExceeded}
            onPress={addPhoto}
            sourceCameraImage={sourceCameraImage}
          />
        ) : null}
        {needsFiller(tileCount) ? <View style={tiles.filler} /> : null}
      </View>
      {selectedMode && isSelectedMode ? (
        <SelectionBar
          message={selectionMessage}
          onDelete={() => deletePhoto?.()}
          onReplace={isOnlyOnePicture ? replacePhoto : undefined}
          sourceEditImage={sourceEditImage}
        />
      ) : null}
    </View>
  )
}

const paddingHorizontal = moderateHorizontalScale(5)

const styles = StyleSheet.create({
  title: { marginBottom: moderateVerticalScale(10), paddingHorizontal },
  subTitle: { marginBottom: moderateVerticalScale(5), paddingHorizontal },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', paddingHorizontal },
})
