import { useState } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { DEFAULT_MAX_SIZE } from '@kit/FileUtils'
import { QVBottomSheet } from '@kit/QVBottomSheet'
import { QVButton } from '@kit/QVButton'
import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { useTheme } from '@kit/theme'

import { UploadedFiles } from './UploadedFiles'
import { useFiles, type FilesOptions } from './useFiles'

export { bytesFormater } from './bytesFormater'
export type { FilesValue } from './useFiles'

type Props = Omit<FilesOptions, 'maxFileByteSize'> & {
  disabled?: boolean
  enabledInputs?: { camera?: boolean; files?: boolean; gallery?: boolean }
  error?: string | boolean | null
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
  const { Palette } = useTheme()
  const [isSheetOpen, setIsSheetOpen] = useState(false)
  const { deleteFile, listed, pickFiles, pickPhoto } = useFiles({ ...options, maxFileByteSize }, () =>
    setIsSheetOpen(false),
  )

  const sources = [
    { key: 'camera', label: 'Cámara', Icon: 'IconCamera', start: () => pickPhoto('camera') },
    { key: 'gallery', label: 'Fotos', Icon: 'IconPhoto', start: () => pickPhoto('gallery') },
    { key: 'files', label: 'Archivos', Icon: 'IconFileArrowRight', start: pickFiles },
  ] as const
  const enabled = sources.filter(({ key }) => enabledInputs[key])

  const add = () => {
    if (enabled.length > 1) setIsSheetOpen(true)
    else void enabled[0]?.start()
  }

  return (
    <View style={[styles.column, style]}>
      <QVLabel>{title}</QVLabel>
      <View
        style={[
          styles.box,
          error
            ? { borderColor: Palette.error['04'], borderWidth: 2 }
            : { borderColor: Palette.light['05'], borderStyle: 'dashed', borderWidth: 1 },
        ]}
      >
        {listed.length ? (
          listed.map(({ name, size }, position) => (
            <UploadedFiles
              disabled={disabled}
              key={`${name}-${position}`}
              name={name || filePlaceholder}
              onDelete={() => deleteFile(position)}
              size={size}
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
      </View>
      <QVLabel colorTheme="gray">{helpText}</QVLabel>
      {error ? (
        <View accessibilityLiveRegion="polite" style={styles.error}>
          <View style={[styles.errorMark, { backgroundColor: Palette.error['01'] }]}>
            <QVIcon colorTheme="error" name="IconX" size={16} />
          </View>
          <QVLabel colorTheme="error" style={styles.errorText} variant="small">
            {error}
          </QVLabel>
        </View>
      ) : null}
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
  box: { alignItems: 'center', gap: 16, width: '100%', padding: 16, borderRadius: 4 },
  centered: { textAlign: 'center' },
  error: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  errorMark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    marginRight: 8,
  },
  errorText: { flex: 1 },
})
