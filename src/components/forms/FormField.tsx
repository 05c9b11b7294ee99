import type { ReactElement } from 'react'
import { type BaseFieldProps, Field, type WrappedFieldProps } from 'redux-form'

import type { Normalizer } from '@common/normalizers'
import type { Validator } from '@common/validators'

/** How an input takes part in a form. */
export type Binding<Value = string> = {
  /** The empty text while there is none. */
  value: Value | ''
  onChange: (value: unknown) => void
  onBlur: () => void
  /** Told only after the customer has left the field, or tried to send the form. */
  error?: string
}

export type FieldOfForm = {
  name: string
  /** The first failing check speaks. Keep the list outside the component: a new list registers the field anew. */
  validate?: Validator[]
  normalize?: Normalizer
}

/** Leaving a field normalizes too, there without a value; what came of it would replace the field's own. */
const keepingNone =
  (normalize: Normalizer): Normalizer =>
  (value, ...others) =>
    value === undefined ? undefined : normalize(value, ...others)

type Props = { draw: (binding: Binding<never>) => ReactElement }

function Bound({ input, meta, draw }: WrappedFieldProps & Props) {
  return draw({
    value: input.value,
    onChange: input.onChange,
    // Without a value the form keeps what it has; inputs hand over events, which are none.
    onBlur: () => input.onBlur(undefined),
    error: meta.touched ? meta.error : undefined,
  })
}

/**
 * A field of the enclosing form, drawn by any input:
 *
 *   <FormField name="email" draw={(binding) => <QVTextInput title={t('Forms:email')} {...binding} />} />
 */
export function FormField<Value = string>({
  draw,
  normalize,
  ...field
}: FieldOfForm & { draw: (binding: Binding<Value>) => ReactElement }) {
  return (
    <Field<BaseFieldProps<Props>>
      {...field}
      component={Bound}
      normalize={normalize && keepingNone(normalize)}
      props={{ draw }}
    />
  )
}
