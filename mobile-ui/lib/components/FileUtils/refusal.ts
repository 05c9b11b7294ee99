export const UNREADABLE_FILE = 'No se pudo obtener el archivo'

/** Why a file isn't taken, in words for the customer. What other errors say is for developers. */
export class FileRefusal extends Error {}

/** The text of a failure, to be shown. */
export const getFailureText = (failure: unknown) =>
  failure instanceof FileRefusal ? failure.message : UNREADABLE_FILE
