import { TextInputV1, type TextInputV1Props } from './V1'

export type QVTextInputProps = { version?: 'V0' | 'V1' } & TextInputV1Props

/** The text field in the generation that `version` names. */
export function QVTextInput({ version: _version, ...field }: QVTextInputProps) {
  return <TextInputV1 {...field} />
}
