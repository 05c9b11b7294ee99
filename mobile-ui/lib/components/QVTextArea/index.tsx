import { QVTextInput, type QVTextInputProps } from '@kit/QVTextInput'

/** A text field of several rows that counts its characters. */
export function QVTextArea(props: QVTextInputProps) {
  return <QVTextInput version="V1" maxRows={4} showCharacterCount {...props} />
}
