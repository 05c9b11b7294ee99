/*
 * Lists the chosen files and offers a button that adds more from the enabled sources. `useFiles`
 * supplies the list, the deletion and the functions that pick, while the open state of the sheet
 * is kept here. With a single source the button starts it directly; with several it opens the
 * sheet, where each source has its own button.
 */
import { useState } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { DEFAULT_MAX_SIZE } from '@kit/FileUtils'
import { QVBottomSheet } from '@kit/QVBottomSheet'
import { QVButton } from '@kit/QVButton'
import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { FileBox } from '@kit/Picker/FileBox'
import { PickedFile } from '@kit/Picker/PickedFile'

import { useFiles, type FilesOptions } from './useFiles'

export { bytesFormater } from '@kit/Picker/bytesFormater'
export type { FilesValue } from './useFiles'

type Props = Omit<FilesOptions, 'maxFileByteSize'> & {
  disabled?: boolean
  /**
   * Replaces the default as a whole: `{ camera: true }` switches files off, and the upload button
   * then opens the camera without a sheet.
   */
  enabledInputs?: { camera?: boolean; files?: boolean; gallery?: boolean }
  error?: string | boolean | null
  /**
   * Stands in for a file whose name is missing or empty.
   */
  filePlaceholder?: string
  helpText?: string
  maxFileByteSize?: number
  pickerText?: string
  style?: StyleProp<ViewStyle>
  title?: string
}

const ONLY_FILES = { files: true }

/** Several files from the device, the camera or the gallery. */
export function MultipleFilePicker({
  disabled = false,
  enabledInputs = ONLY_FILES,
  error,
  filePlaceholder,
  helpText,
  maxFileByteSize = DEFAULT_MAX_SIZE,
  pickerText,
  style,
  title,
  ...options
}: Props) {
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  // The limit was taken out of `options` to get its default, so it has to be put back here. The
  // second argument lets the hook close the sheet.
  const { deleteFile, listed, pickFiles, pickPhoto } = useFiles({ ...options, maxFileByteSize }, () =>
    setIsSheetOpen(false),
  )

  const sources = [
    { key: 'camera', label: 'Cámara', Icon: 'IconCamera', start: () => pickPhoto('camera') },
    { key: 'gallery', label: 'Fotos', Icon: 'IconPhoto', start: () => pickPhoto('gallery') },
    { key: 'files', label: 'Archivos', Icon: 'IconFileArrowRight', start: pickFiles },
  ] as const
  // The buttons keep the order of `sources`, whatever the order of the keys in `enabledInputs`.
  const enabled = sources.filter(({ key }) => enabledInputs[key])

  const add = () => {
    // With no source enabled, a press does nothing.
    if (enabled.length > 1) setIsSheetOpen(true)
    else void enabled[0]?.start()
  }

  // Two files can share a name, so the position is part of the key; it is also what `deleteFile`
  // takes. The upload button goes away once the list is full, as with two files and a `maxFiles`
  // of 2, and an undefined `maxFiles` counts as 0.
  return (
    <View style={[styles.column, style]}>
      <QVLabel>{title}</QVLabel>
      <FileBox error={error} helpText={helpText}>
        {listed.length ? (
          listed.map(({ name, size }, position) => (
            <PickedFile
              key={`${name}-${position}`}
              name={name || filePlaceholder}
              onDelete={disabled ? undefined : () => deleteFile(position)}
              size={size ?? 0}
            />
          ))
        ) : (
          <QVIcon colorTheme="accent" name="IconCloudUpload" shade="03" size={64} />
        )}
        {listed.length < (options.maxFiles ?? 0) ? (
          <QVButton
            colorTheme="primary"
            disabled={disabled}
            Icon="IconUpload"
            onPress={add}
            variant="semitransparent"
          >
            Subir archivo
          </QVButton>
        ) : null}
        <QVLabel colorTheme="gray" style={styles.centered} weight="medium">
          {pickerText}
        </QVLabel>
      </FileBox>
      <QVBottomSheet adjustableHeight onClose={() => setIsSheetOpen(false)} visible={isSheetOpen}>
        <View style={styles.column}>
          {enabled.map(({ Icon, key, label, start }) => (
            <QVButton
              colorTheme="secondary"
              Icon={Icon}
              key={key}
              onPress={start}
              size="large"
              variant="shadow"
            >
              {label}
            </QVButton>
          ))}
        </View>
      </QVBottomSheet>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  centered: { textAlign: 'center' },
})
