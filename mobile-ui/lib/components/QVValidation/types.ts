export const STATUSES = { success: 'success', error: 'error', default: 'default' } as const

export type ValidationStatus = keyof typeof STATUSES

export type ValidationItem = {
  text: string
  status?: ValidationStatus
  /** Draws the status circle before the text; it does unless told otherwise. */
  withIcon?: boolean
}

export type ValidationGroup = {
  title?: string
  status?: ValidationStatus
  items: ValidationItem[]
}

/** A field's error text as the list of messages that `QVValidation` draws. */
export const formatErrorToValidation = (
  text: string,
  options?: Pick<ValidationItem, 'withIcon'>,
): ValidationGroup[] => [{ items: [{ text, status: STATUSES.error, withIcon: options?.withIcon }] }]
