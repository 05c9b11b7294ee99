/*
 * Chooses between two generations of the text field by `version`: 'V1' gets the current one, a
 * missing version or 'V0' the earlier one. `version` is taken off first, so neither field receives
 * it.
 */
import type { ReactNode } from 'react'

import { TextInputV0, type TextInputV0Props } from './V0'
import { TextInputV1, type TextInputV1Props } from './V1'

type Earlier = TextInputV0Props & { version?: 'V0' }
export type QVTextInputProps = TextInputV1Props & { version: 'V1' }

/** The text field in the generation that `version` names. */
export function QVTextInput(props: Earlier): ReactNode
export function QVTextInput(props: QVTextInputProps): ReactNode
export function QVTextInput(props: Earlier | QVTextInputProps) {
  if (props.version === 'V1') {
    const { version: _version, ...field } = props
    return <TextInputV1 {...field} />
  }
  const { version: _version, ...field } = props
  return <TextInputV0 {...field} />
}
