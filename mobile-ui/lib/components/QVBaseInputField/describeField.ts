import { IS_WEB } from '@kit/utils/platform'

type Field = {
  error?: string | boolean | null
  label?: string
  /** The element that holds the field's messages. */
  messageId?: string
  required?: boolean
}

/** How a screen reader presents a field: what it is called, and what is wrong with it. */
export function describeField({ error, label, messageId, required }: Field) {
  if (IS_WEB) {
    return {
      'aria-label': label,
      'aria-describedby': error ? messageId : undefined,
      'aria-invalid': error ? true : undefined,
      'aria-required': required ? true : undefined,
    }
  }
  return {
    accessibilityLabel: label,
    accessibilityHint: typeof error === 'string' && error.trim() ? error : undefined,
  }
}
