/*
 * Pins down how addresses are found in strings, records and lists: repeats within a record count
 * once, and picked files yield none.
 */
import { getAddresses } from './StoredFiles'

const A = 'https://files.example/a'
const B = 'https://files.example/b'

it.each([
  { value: A, addresses: [A] },
  { value: { foto: A, tipo: 'png', miniatura: A }, addresses: [A] },
  { value: [{ fotos_0: A }, { fotos_1: B }], addresses: [A, B] },
  { value: { files: [{ uri: A }] }, addresses: [], because: 'it is only picked' },
  { value: null, addresses: [] },
])('finds $addresses in $value', ({ value, addresses }) => {
  expect(getAddresses(value)).toEqual(addresses)
})
