/*
 * Checks how typed form data becomes the record that requests take, and how a second record merged
 * over the first is read back into form values.
 */
import type { SignUpInformation } from '@app/services/authTypes'
import { merge } from '@common/immutable'

import { knownPersonalData, personalRecord } from './personalData'

const typed = { documentNumber: '30111222', phone: '11-45678901', terms: true, enable_notifications: true }

it('sends the telephone with its prefix, and the document with its type', () => {
  expect(personalRecord(typed)).toMatchObject({
    document_type: 'dni',
    document_number: '30111222',
    phones: [{ number: '11-45678901', prefix: '+54', main: true }],
  })
})

it('lets a correction win over what an earlier attempt has left', () => {
  const first = merge({ email: 'ana@example.com', password: 'Clave1234' }, personalRecord(typed))
  const second: SignUpInformation = merge(
    first,
    personalRecord({ ...typed, enable_notifications: false, phone: '' }),
  )
  expect(second).toMatchObject({ email: 'ana@example.com', password: 'Clave1234' })
  // The empty phone gives a record whose phone and phones keys are present but undefined, which
  // lets the merge overwrite the list from the first attempt.
  expect(second.phones).toBeUndefined()
  expect(knownPersonalData(second, null, false)).toMatchObject({
    documentNumber: '30111222',
    enable_notifications: undefined,
    phone: undefined,
    terms: true,
  })
})
