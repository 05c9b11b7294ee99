/** The dialogs of the screen; one of them is open at a time. */
export const modalOptionsStatus = {
  close: '',
  deleteUser: 'deleteUser',
  editAlias: 'editAlias',
  editPassword: 'changePassword',
  editPhone: 'editPhone',
  phoneChangeWarning: 'phoneChangeWarning',
  validatePhone: 'validatePhone',
} as const

export type ModalStatus = (typeof modalOptionsStatus)[keyof typeof modalOptionsStatus]
export type DialogName = Exclude<ModalStatus, ''>
