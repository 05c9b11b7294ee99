/** Identity documents, and the lengths of what forms ask for. */

export const DocumentType = {
  DNI: 'dni',
  CUIT: 'cuit',
  CUIL: 'cuil',
  PASSPORT: 'passport',
  RUT: 'rut',
  RUC: 'ruc',
  CI: 'provincial_ci',
  ID_CARD: 'identity_card',
  ID_CARD_EXTENDED: 'identity_card_extended',
  ENLISTMENT_BOOK: 'enlistment_book',
  CIVIC_NOTEBOOK: 'civic_notebook',
  CERTIFICATE: 'cert_of_document_in_proccess',
  OTHER: 'other',
} as const

/** A date written as "DD/MM/YYYY". */
export const DATE_LENGTH = 10
export const MIN_DNI_LENGTH = 6
export const MAX_DNI_LENGTH = 8
export const MIN_RUT_LENGTH = 8
export const MAX_RUT_LENGTH = 9
export const MIN_NAME_LENGTH = 2
export const MAX_NAME_LENGTH = 255
