/*
 * Binds a digits-only text input to a form value that holds both the account number and the bank's
 * name. Each change looks the bank up again with `findEntity` and stores both under the configured
 * keys, and the stored name comes back as the help text.
 */
import type { FieldBinding } from '@kit/QVBaseInputField'
import { onlyDigits } from '@kit/QVCuit/cuit'
import { QVTextInput } from '@kit/QVTextInput'
import type { TextInputV1Props } from '@kit/QVTextInput/V1'

import { findEntity, type Entity } from './findEntity'

/**
 * Limits the input only; a shorter number is still reported and may already name its bank.
 */
export const CBU_LENGTH = 22

/** The number and its bank, under the keys that the field's configuration names. */
export type CBUValue = Record<string, string | undefined>

type Configuration = { entities?: Entity[]; cbu_number_key?: string; cbu_entity_key?: string }

type Props = Omit<TextInputV1Props, 'helpText' | 'maxLength' | 'onBlur' | 'onChange' | 'value'> & {
  field?: { configuration?: Configuration }
  input: Pick<FieldBinding<CBUValue | null>, 'onBlur' | 'onChange' | 'value'>
  version?: 'V1'
}

/** A bank account number that names its bank as it is typed. */
export function QVCBUInput({ field, input, ...textInput }: Props) {
  const {
    cbu_entity_key: entityKey = 'cbu_entity',
    cbu_number_key: numberKey = 'cbu_number',
    entities,
  } = field?.configuration ?? {}
  // An empty form value becomes null, the same value that clearing the text reports.
  const value = input.value || null

  return (
    <QVTextInput
      {...textInput}
      filter={onlyDigits}
      helpText={value?.[entityKey]}
      maxLength={CBU_LENGTH}
      onBlur={() => input.onBlur?.(value)}
      onChange={(text) =>
        input.onChange(text ? { [numberKey]: text, [entityKey]: findEntity(text, entities) } : null)
      }
      value={value?.[numberKey]}
      version="V1"
    />
  )
}
