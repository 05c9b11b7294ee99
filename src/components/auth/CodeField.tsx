import { type ComponentProps, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'

import { TextField } from '@app/components/forms/fields'
import { onlyNumbers } from '@common/normalizers'
import type { InputFieldHandle } from '@kit/QVBaseInputField'

type Props = Pick<ComponentProps<typeof TextField>, 'maxLength' | 'required' | 'title' | 'validate'>

/** A code that is read off a message: there is nothing else to do, so the keyboard opens at once. */
export function CodeField(props: Props) {
  const field = useRef<InputFieldHandle>(null)
  useEffect(() => field.current?.focus(), [])

  return (
    <TextField
      {...props}
      inputRef={field}
      name="code"
      normalize={onlyNumbers}
      style={styles}
      type="numeric"
    />
  )
}

const styles = StyleSheet.create({ input: { fontSize: 24, letterSpacing: 12, textAlign: 'center' } })
