/*
 * Edits one CUIT text through three numeric inputs. `readCuit` turns the text into parts for
 * display, and an edit in one input is merged with the other two parts, composed into a single
 * text and passed to `onChange`. The error appears on the inputs, but its message stands once
 * below them.
 */
import { useCallback, useId } from 'react'
import { StyleSheet, View, type FocusEvent, type TextInputSubmitEditingEvent } from 'react-native'

import { useComposedValue } from '@kit/QVBaseInputField/useComposedValue'
import { QVFieldLabel } from '@kit/QVFieldLabel'
import { QVTextInput } from '@kit/QVTextInput'
import { formatErrorToValidation, QVValidation } from '@kit/QVValidation'

import {
  composeCuit,
  DOCUMENT_LENGTH,
  isPrefix,
  onlyDigits,
  PREFIX_LENGTH,
  readCuit,
  SUFFIX_LENGTH,
  type CuitParts,
} from './cuit'

/**
 * Stands in for a missing or empty `title`, in the label and in the accessibility labels.
 */
export const TITLE = 'CUIT'

type Props = {
  blurOnSubmit?: boolean
  /** Shown while the value is empty. */
  defaultValue?: string | null
  /**
   * False disables all three inputs, whatever `editableDocument` says.
   */
  editable?: boolean
  /** False keeps the document as it is. */
  editableDocument?: boolean
  /**
   * A string marks the inputs and is shown below them; `true` marks them without a message.
   */
  formError?: string | boolean | null
  onBlur?: () => void
  /**
   * Gets the composed text after each accepted edit, complete or not: a lone prefix 27 arrives as
   * "27--", and three empty parts as an empty text.
   */
  onChange: (value: string) => void
  onFocus?: (event: FocusEvent) => void
  /**
   * Passed to the check digit only, the last of the three inputs.
   */
  onSubmitEditing?: (event: TextInputSubmitEditingEvent) => void
  required?: boolean
  returnKeyType?: 'done' | 'go' | 'next' | 'search'
  title?: string
  value?: string | null
}

/** A tax id in three parts: prefix, document and check digit. */
export function QVCuit({
  blurOnSubmit,
  defaultValue,
  editable = true,
  editableDocument = true,
  formError,
  onBlur,
  onChange,
  onFocus,
  onSubmitEditing,
  required = false,
  returnKeyType = 'done',
  title,
  value,
}: Props) {
  // An empty text falls back to the default before it is split. When the document is locked it is
  // also padded, so 1234567 is shown as 01234567.
  const read = useCallback(
    (text: string) => readCuit(text || defaultValue || '', !editableDocument),
    [defaultValue, editableDocument],
  )
  const [parts, keep] = useComposedValue(value, read)

  const change = (part: keyof CuitParts, text: string) => {
    // A refused prefix changes neither the kept parts nor the caller's value. Typing 4 first, for
    // example, is dropped.
    if (part === 'prefix' && !isPrefix(text)) return
    // The two untouched parts go out as they are shown, so a locked document is reported with its
    // leading zeros.
    const next = { ...parts, [part]: text }
    const composed = composeCuit(next)
    keep(next, composed)
    onChange(composed)
  }

  const name = title || TITLE
  const messageId = useId()
  // Props common to the three inputs. For `formError === true` the error is a single space: it is
  // truthy, so an input gets an error, yet it has no words to show. False, null and empty text
  // become undefined.
  const shared = {
    alwaysShowPlaceholder: true,
    blurOnSubmit,
    error: formError === true ? ' ' : formError || undefined,
    filter: onlyDigits,
    isNarrow: true,
    messageId,
    // The caller's handler is called without the event.
    onBlur: () => onBlur?.(),
    onFocus,
    returnKeyType,
    type: 'numeric',
    // The message stands once, under the three parts.
    validations: [],
    version: 'V1',
  } as const

  return (
    <View>
      <QVFieldLabel required={required} style={styles.title}>
        {name}
      </QVFieldLabel>
      <View style={styles.parts}>
        <View style={styles.edge}>
          <QVTextInput
            {...shared}
            accessibilityLabel={`${name}, prefijo`}
            disabled={!editable}
            maxLength={PREFIX_LENGTH}
            onChange={(text) => change('prefix', text)}
            placeholder="XX"
            value={parts.prefix}
          />
        </View>
        <View style={styles.document}>
          <QVTextInput
            {...shared}
            accessibilityLabel={`${name}, documento`}
            disabled={!editable || !editableDocument}
            error={editableDocument ? shared.error : undefined}
            maxLength={DOCUMENT_LENGTH}
            onChange={(text) => change('documentNumber', text)}
            placeholder="XXXXXXXX"
            value={parts.documentNumber}
          />
        </View>
        <View style={styles.edge}>
          <QVTextInput
            {...shared}
            accessibilityLabel={`${name}, dígito verificador`}
            disabled={!editable}
            maxLength={SUFFIX_LENGTH}
            onChange={(text) => change('suffix', text)}
            onSubmitEditing={onSubmitEditing}
            placeholder="X"
            value={parts.suffix}
          />
        </View>
      </View>
      <QVValidation
        id={messageId}
        style={styles.message}
        validationData={typeof formError === 'string' ? formatErrorToValidation(formError) : undefined}
      />
    </View>
  )
}

/**
 * The flex shares 1, 2 and 1 give the document half of the row.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 8 },
  parts: { flexDirection: 'row', alignItems: 'flex-end', marginTop: 6 },
  edge: { flex: 1 },
  document: { flex: 2, paddingHorizontal: 4 },
  message: { marginTop: 8 },
})
