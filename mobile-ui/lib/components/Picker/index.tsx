/*
 * Switches a field between two looks according to `fileName`: a card with the picked file, or a
 * button to add one. It neither opens a picker nor keeps the file, so the owner must change
 * `fileName` after `onAdd` or `onDelete`.
 */
import { StyleSheet, View } from 'react-native'

import { Label } from '../Label'
import { QVButton } from '../QVButton'
import type { MarkdownStyles } from '../QVLabel/MarkdownText'
import { useTheme } from '../theme'
import { FileBox } from './FileBox'
import { PickedFile } from './PickedFile'

export type PickerProps = {
  /** Of the button that adds a file. */
  icon: string
  onAdd: () => void
  onDelete: () => void
  /**
   * An empty string counts as no file and brings back the add button.
   */
  fileName?: string
  filePlaceholder?: string
  /**
   * Concerns the delete button of a picked file; the add button is shown regardless.
   */
  showButton?: boolean
  title?: string
  withMarkdownTitle?: boolean
  markdownStyles?: MarkdownStyles
  error?: boolean | string
  /**
   * Greys out the add button, but removes the delete button altogether.
   */
  disabled?: boolean
}

/** The field of a single file: its name with a button that takes it back, or a button that adds one. */
export function Picker({
  icon,
  onAdd,
  onDelete,
  fileName,
  filePlaceholder = 'Agregar archivo',
  showButton = true,
  title,
  withMarkdownTitle,
  markdownStyles,
  error,
  disabled = false,
}: PickerProps) {
  const { forms } = useTheme()
  // No size is passed on, so the card shows the name alone.
  return (
    <View style={styles.picker}>
      {title ? (
        <Label useMarkdown={withMarkdownTitle} {...forms.fieldsTitleProps} markdownStyles={markdownStyles}>
          {title}
        </Label>
      ) : null}
      <FileBox error={error}>
        {fileName ? (
          <PickedFile name={fileName} onDelete={disabled || !showButton ? undefined : onDelete} />
        ) : (
          <QVButton
            colorTheme="primary"
            disabled={disabled}
            Icon={icon}
            variant="semitransparent"
            onPress={onAdd}
          >
            {filePlaceholder}
          </QVButton>
        )}
      </FileBox>
    </View>
  )
}

const styles = StyleSheet.create({ picker: { gap: 8 } })
