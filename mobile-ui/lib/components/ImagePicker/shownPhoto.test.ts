/*
 * Checks which name and address getShownPhoto finds for each form a value can take: a plain
 * address, a picked photo, a record with its own address key, and null.
 */
import { getShownPhoto } from './shownPhoto'

const source = 'https://fotos/1.jpg'

it.each([
  { because: 'an address', value: source, names: { filePlaceholder: 'Foto' }, name: 'Foto' },
  { because: 'an address without any name', value: source, names: {}, name: undefined },
  { because: 'a picked photo', value: { source, fileName: 'medidor.jpg' }, names: {}, name: 'medidor.jpg' },
  {
    because: 'a record with a key of its own',
    value: { url: source, fileName: 'medidor.jpg' },
    names: { urlKey: 'url' },
    name: 'medidor.jpg',
  },
  { because: 'nothing', value: null, names: { urlKey: 'url', filePlaceholder: 'Foto' }, name: undefined },
])('shows $name for $because', ({ name, names, value }) => {
  // A case with an undefined name expects undefined as the whole result, not an object without a
  // name.
  expect(getShownPhoto(value, names)).toEqual(name && { name, source })
})
