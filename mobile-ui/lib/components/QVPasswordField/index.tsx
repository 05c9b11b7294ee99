/*
 * Chooses between two password fields by `version`, with the earlier one when it is left out. The
 * overloads tie each version to its own props.
 */
import type { ReactNode } from 'react'

import { PasswordFieldV0, type PasswordFieldV0Props } from './V0'
import { PasswordFieldV1, type PasswordFieldV1Props } from './V1'

type Earlier = PasswordFieldV0Props & { version?: 'V0' }
type Current = PasswordFieldV1Props & { version: 'V1' }

/** The password field in the generation that `version` names. */
export function QVPasswordField(props: Earlier): ReactNode
export function QVPasswordField(props: Current): ReactNode
export function QVPasswordField(props: Earlier | Current) {
  // The comparison narrows the union, so `field` holds the props of one generation.
  if (props.version === 'V1') {
    const { version: _version, ...field } = props
    return <PasswordFieldV1 {...field} />
  }
  const { version: _version, ...field } = props
  return <PasswordFieldV0 {...field} />
}
