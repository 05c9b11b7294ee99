/*
 * Chooses between the two selects by `version`, strips that prop and passes the rest on; without
 * it the earlier one is drawn. The overloads let the compiler tie the types of `onChange` and
 * `value` to that of the options.
 */
import type { ReactNode } from 'react'

import { SelectV0, type SelectV0Props } from './V0'
import { SelectV1, type SelectV1Props } from './V1'
import type { Option, SelectValue } from './V1/choice'

type Earlier = SelectV0Props & { version?: 'V0' }
export type QVSelectProps = SelectV1Props & { version: 'V1' }

/**
 * Leaves out the four members that are declared again, here and below, in narrower form.
 */
type Typed<Value extends SelectValue> = Omit<QVSelectProps, 'multiple' | 'onChange' | 'options' | 'value'> & {
  options: readonly Option<Value>[]
}
/** What is chosen has the type of the options' values. */
type OneOf<Value extends SelectValue> = Typed<Value> & {
  multiple?: false
  onChange?: (value: Value | null) => void
  value?: Value | '' | null
}
type SomeOf<Value extends SelectValue> = Typed<Value> & {
  multiple: true
  onChange?: (value: Value[] | null) => void
  value?: readonly Value[] | '' | null
}

/** The choice field in the generation that `version` names. */
export function QVSelect(props: Earlier): ReactNode
export function QVSelect<Value extends SelectValue>(props: OneOf<Value>): ReactNode
export function QVSelect<Value extends SelectValue>(props: SomeOf<Value>): ReactNode
/**
 * Takes a `multiple` known only as a boolean, which fits neither of the two above; `onChange` must
 * then handle a value, a list and null.
 */
export function QVSelect(props: QVSelectProps): ReactNode
export function QVSelect(props: Earlier | QVSelectProps) {
  if (props.version === 'V1') {
    const { version: _version, ...field } = props
    return <SelectV1 {...field} />
  }
  const { version: _version, ...field } = props
  return <SelectV0 {...field} />
}
