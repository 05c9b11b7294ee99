/**
 * What askToConfirm shows; the browser version leaves both button texts unused.
 */
export type Question = { title: string; message: string; cancelText: string; confirmText: string }
