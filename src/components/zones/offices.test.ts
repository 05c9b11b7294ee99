/*
 * Checks the office helpers on small sample records: which searches find an office, and what text
 * comes out of notes and addresses.
 */
import { getAddressLine, informationParser, searchFilter } from './offices'

const office = { id: '1', name: 'Sucursal', address: '9 de Julio 148', city: 'Córdoba' }

it.each([
  ['', true],
  ['JULIO', true],
  ['córdoba', true],
  ['sucursal', true],
  ['Quilmes', false],
])('a search for "%s" finds the office: %s', (searchText, isFound) => {
  expect(searchFilter(searchText)(office)).toBe(isFound)
})

it('reads notes and addresses as the backend writes them', () => {
  expect(informationParser('channel?Lunes a viernes?8 a 13')).toBe('Lunes a viernes\n8 a 13')
  // Without the channel marker, question marks are ordinary punctuation and stay.
  expect(informationParser('¿Con turno? Sí')).toBe('¿Con turno? Sí')
  expect(getAddressLine({ address: 'Alsina 76', city: 'Quilmes' })).toBe('Alsina 76 - Quilmes')
  expect(getAddressLine({ city: 'Quilmes' })).toBe('Quilmes')
  // The empty street is falsy and the two quotes rule out the city, so nothing is joined.
  expect(getAddressLine({ address: '', city: '""' })).toBe('')
})
