import { View } from 'react-native'

import { Input } from '../Input'
import { Label } from '../Label'
import type { MarkdownStyles } from '../QVLabel/MarkdownText'
import { useTheme } from '../theme'
import { Touchable } from '../Touchable'

export type PickerProps = {
  /** Of the button that adds a file. */
  icon: string
  onAdd: () => void
  onDelete: () => void
  fileName?: string
  filePlaceholder?: string
  showButton?: boolean
  title?: string
  withMarkdownTitle?: boolean
  markdownStyles?: MarkdownStyles
  error?: boolean | string
  disabled?: boolean
}

/** The older file field: the chosen file's name, and a button that adds or deletes it. */
export function Picker({
  icon,
  onAdd,
  onDelete,
  fileName,
  filePlaceholder,
  showButton = true,
  title,
  withMarkdownTitle,
  markdownStyles,
  error,
  disabled = false,
}: PickerProps) {
  const { colors, fonts, forms, Palette, picker } = useTheme()
  return (
    <>
      {!!title && (
        <Label useMarkdown={withMarkdownTitle} {...forms.fieldsTitleProps} markdownStyles={markdownStyles}>
          {title}
        </Label>
      )}
      <View style={{ width: '100%' }}>
        <Touchable
          accessibilityLabel={fileName || filePlaceholder}
          // Its own button does the same, and no button can hold another one.
          accessibilityRole={showButton ? 'none' : 'button'}
          borderless
          disabled={disabled}
          style={{ borderRadius: 4 }}
          tabIndex={showButton ? -1 : 0}
          onPress={onAdd}
        >
          <Input
            backgroundColor="transparent"
            containerStyle={{ width: '100%' }}
            disabledTextStyles={{ color: disabled ? colors.disabled : fonts.fontColor }}
            editable={false}
            error={error}
            focusable={false}
            placeholder={filePlaceholder}
            placeholderTextColor={disabled ? colors.disabled : Palette.gray['04']}
            // The whole field is one button, so a press on the text must reach it.
            pointerEvents="none"
            trailingIcon={
              showButton
                ? {
                    accessibilityLabel: fileName ? 'Eliminar archivo' : 'Agregar archivo',
                    color: picker.iconColor,
                    disabled,
                    name: fileName ? 'delete' : icon,
                    onPress: fileName ? onDelete : onAdd,
                  }
                : undefined
            }
            value={fileName}
          />
        </Touchable>
      </View>
    </>
  )
}
