/*
 * Lets the customer pick, preview, enlarge and remove one photo. The photo itself belongs to the
 * owner: it comes in through `value`, and picks and removals go out through `onChange`. The only
 * state held here is which dialog is open. A pick runs from the choice dialog through the
 * permission and the launcher to reading the content and checking its size, and failures on the
 * way are reported as a text to `onError`.
 */
import { useState, type ComponentProps } from 'react'
import {
  Image,
  Pressable,
  StyleSheet,
  View,
  type ImageProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import type { Button } from '@kit/Button'
import {
  ADD_ICON,
  DEFAULT_MAX_SIZE,
  getContentSize,
  getPhoto,
  retrieveFile,
  UNREADABLE_FILE,
  FileRefusal,
  getFailureText,
} from '@kit/FileUtils'
import { Modal } from '@kit/Modal'
import { Picker, type PickerProps } from '@kit/Picker'
import { QVLabel } from '@kit/QVLabel'
import { verticalScale, WINDOW_HEIGHT } from '@kit/utils/scale'

import { ModalSelectionOption } from './ModalSelectionOption'
import { getShownPhoto, type ImageValue, type PhotoValue } from './shownPhoto'

export { ModalSelectionOption }
export type { ImageValue, PhotoValue }

/**
 * The caller may change a button's title and looks but not its press, which this component sets
 * last.
 */
type ModalButton = Omit<ComponentProps<typeof Button>, 'onPress'>

type Props = Pick<
  PickerProps,
  'error' | 'filePlaceholder' | 'markdownStyles' | 'title' | 'withMarkdownTitle'
> & {
  /** Hands over where the photo is, without reading it. */
  avoidRetrieveFile?: boolean
  /**
   * Used for the small preview, not for the enlarged photo.
   */
  defaultSource?: ImageProps['defaultSource']
  deleteImageModalAcceptButton?: ModalButton
  deleteImageModalCancelButton?: ModalButton
  deleteImageModalText?: string
  deleteImageModalTitle?: string
  editable?: boolean
  /**
   * Left out, it is 10 MB; 0 turns the check off. It isn't applied with `avoidRetrieveFile`, since
   * the size is known only after reading.
   */
  maxFileByteSize?: number
  /**
   * Gets null for a removal, and otherwise the address and file name, with `file` added unless
   * `avoidRetrieveFile` is set.
   */
  onChange?: (value: PhotoValue | null) => void
  onError: (message: string) => void
  /**
   * Called in place of `onChange` and `onError` when the content is too large, with both numbers
   * in bytes.
   */
  onMaxSizeError: (size: number, maxSize: number) => void
  style?: StyleProp<ViewStyle>
  unknownFilename?: string
  /** Where an object value holds the photo's address. */
  urlKey?: string
  value?: ImageValue
}

/**
 * One value for all three dialogs, so two of them can't be open together; undefined means none.
 */
type OpenDialog = 'choice' | 'removal' | 'viewer'

/** One photo from the camera or the gallery, with a preview. */
export function ImagePicker({
  avoidRetrieveFile = false,
  defaultSource,
  deleteImageModalAcceptButton,
  deleteImageModalCancelButton,
  deleteImageModalText,
  deleteImageModalTitle,
  editable = true,
  filePlaceholder,
  maxFileByteSize = DEFAULT_MAX_SIZE,
  onChange,
  onError,
  onMaxSizeError,
  style,
  unknownFilename,
  urlKey,
  value,
  ...field
}: Props) {
  const [dialog, setDialog] = useState<OpenDialog>()
  // Worked out from `value` on each render, so a picked photo appears only once the owner passes
  // it back. It is undefined when no name can be found, and then there is no preview either.
  const photo = getShownPhoto(value, { filePlaceholder, unknownFilename, urlKey })
  const close = () => setDialog(undefined)

  // A failed read and an empty one end in the same refusal, so the code below can count on having
  // content.
  const read = async (source: string, type?: string) => {
    const content = await retrieveFile(source, type).catch(() => undefined)
    if (!content) throw new FileRefusal(UNREADABLE_FILE)
    return content
  }

  const openOptionSelected = async (isCamera: boolean) => {
    // The choice closes before the camera or gallery is asked for, and also when the pick then
    // fails or is cancelled.
    close()
    // The field may have become read-only while the choice was open.
    if (!editable) return
    try {
      const picked = await getPhoto(isCamera ? 'camera' : 'gallery')
      // A cancelled pick leaves the present value alone and reports nothing.
      if (!picked) return
      const { fileName, type, uri: source } = picked
      if (avoidRetrieveFile) {
        onChange?.({ source, fileName })
        return
      }
      // The content may be a JPEG copy, while `source` and `fileName` still describe the photo as
      // picked.
      const file = await read(source, type)
      const size = getContentSize(file)
      // With the default limit, 10485760 bytes still pass and 10485761 don't.
      if (maxFileByteSize && size > maxFileByteSize) onMaxSizeError(size, maxFileByteSize)
      else onChange?.({ source, fileName, file })
    } catch (failure) {
      // A FileRefusal keeps its own wording, such as the one for a denied permission; any other
      // error gets the general text.
      onError(getFailureText(failure))
    }
  }

  // The viewer also needs `photo`, so it disappears if the owner clears the value while it is
  // open.
  return (
    <View style={[styles.column, style]}>
      <Picker
        {...field}
        disabled={!editable}
        fileName={photo?.name ?? ''}
        filePlaceholder={filePlaceholder}
        icon={ADD_ICON}
        onAdd={() => setDialog('choice')}
        onDelete={() => setDialog('removal')}
        showButton={editable}
      />
      {photo ? (
        <Pressable
          accessibilityLabel={`Ver ${photo.name}`}
          accessibilityRole="imagebutton"
          onPress={() => setDialog('viewer')}
          style={styles.preview}
        >
          <Image
            defaultSource={defaultSource}
            resizeMode="contain"
            source={{ uri: photo.source }}
            style={styles.photo}
          />
        </Pressable>
      ) : null}
      <Modal
        acceptButton={{
          title: 'Aceptar',
          ...deleteImageModalAcceptButton,
          // Only reports the removal; the preview stays until the owner passes a value without the
          // photo.
          onPress: () => {
            onChange?.(null)
            close()
          },
        }}
        cancelButton={{ title: 'Cancelar', ...deleteImageModalCancelButton, onPress: close }}
        title={deleteImageModalTitle}
        visible={dialog === 'removal'}
      >
        <QVLabel>{deleteImageModalText}</QVLabel>
      </Modal>
      <Modal
        dismissable
        elevation={0}
        onDismiss={close}
        style={styles.viewer}
        visible={dialog === 'viewer' && !!photo}
      >
        <Pressable accessibilityLabel="Cerrar" accessibilityRole="button" onPress={close}>
          <Image resizeMode="contain" source={{ uri: photo?.source }} style={styles.enlarged} />
        </Pressable>
      </Modal>
      <ModalSelectionOption
        onClose={close}
        openOptionSelected={openOptionSelected}
        visible={dialog === 'choice'}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  column: { marginVertical: verticalScale(4) },
  preview: { width: '100%', height: 250, paddingTop: verticalScale(5) },
  photo: { width: '100%', height: '100%' },
  viewer: { height: WINDOW_HEIGHT - 50, backgroundColor: 'transparent' },
  enlarged: { width: '100%', height: WINDOW_HEIGHT, marginTop: -65 },
})
