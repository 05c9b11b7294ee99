import { QVTextInput } from '@kit/QVTextInput'
import type { TextInputV1Props } from '@kit/QVTextInput/V1'

/** A text field of several rows that counts its characters. */
export function QVTextArea(props: TextInputV1Props & { version?: 'V1' }) {
  return <QVTextInput maxRows={4} showCharacterCount {...props} version="V1" />
}
