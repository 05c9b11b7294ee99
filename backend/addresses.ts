/** Where a customer has products delivered to. */
import { ApiError, definePart, type Routes } from './core'
import type { Values } from './fields'

/**
 * One description used twice: the routes declare their body with it, and `Values` derives the type
 * from it. `as const` keeps `'text'` and `'record'` as literal types instead of widening them to
 * `string`.
 */
const ADDRESS = { address: 'text', complete_address: 'record', person_external_id: 'text' } as const

export type Premise = Values<typeof ADDRESS> & { premise_external_id: string }

const QUILMES = {
  country: 'Argentina',
  postal_code: 'B1878',
  administrative_area_level_1: 'Provincia de Buenos Aires',
  administrative_area_level_2: 'Quilmes',
  administrative_area_level_3: 'Quilmes',
}

export const samplePremises: [Premise, Premise] = [
  {
    premise_external_id: '3301',
    person_external_id: 'PER-5012',
    address: 'Av. Mitre 1480',
    complete_address: {
      ...QUILMES,
      street: 'Av. Mitre',
      street_number: '1480',
      coordinates: { latitude: -34.7203, longitude: -58.2546 },
      alias: 'Casa',
      floor: '2',
      home: 'B',
      reference: 'Portón verde',
    },
  },
  {
    premise_external_id: '3302',
    person_external_id: 'PER-5012',
    address: 'Rivadavia 325',
    complete_address: {
      ...QUILMES,
      street: 'Rivadavia',
      street_number: '325',
      coordinates: { latitude: -34.7222, longitude: -58.2578 },
      alias: 'Trabajo',
    },
  },
]

/**
 * A deep copy, because the routes edit premises in place and the samples must stay as they are.
 */
export const addressesPart = definePart('addresses', () => ({
  premises: structuredClone(samplePremises) as Premise[],
}))

/** An empty area travels as this character. */
const EMPTY = '\u0002'

/**
 * Picks out the three address fields, so no other top-level field of a body reaches the record,
 * and turns the `EMPTY` mark back into an empty string; any other area passes as it came.
 */
const readAddress = ({ address, complete_address, person_external_id }: Values<typeof ADDRESS>) => {
  const { administrative_area_level_2: area } = complete_address
  const areas = area === EMPTY ? { administrative_area_level_2: '' } : {}
  return { address, person_external_id, complete_address: { ...complete_address, ...areas } }
}

const PREMISES = '/api/v1/persons/:person/premises'

export function addresses({ on, state }: Routes) {
  const data = () => state.get(addressesPart)
  // Both the id and the person must match, so another person's address gives the same 404 as one
  // that does not exist.
  const find = ({ id, person }: Record<string, string>) => {
    const found = data().premises.find(
      (one) => one.premise_external_id === id && one.person_external_id === person,
    )
    if (!found) throw new ApiError(404, 'not_found', 'Esa dirección ya no existe.')
    return found
  }
  /** Nobody reaches the addresses of somebody else. */
  const checkPerson = (userId: number, person = '') => {
    // The person id is derived from the user id: user 7 may name only `PER-7` in the path. A
    // missing person becomes an empty string and is refused.
    if (person !== `PER-${userId}`) throw new ApiError(403, 'forbidden', 'No podés ver esas direcciones.')
  }

  on('GET', PREMISES, { job: true }, ({ params, userId }) => {
    checkPerson(userId, params.person)
    return { premises: data().premises.filter((one) => one.person_external_id === params.person) }
  })

  on('POST', PREMISES, { job: true, body: ADDRESS }, ({ body, params, userId }) => {
    checkPerson(userId, params.person)
    const premise_external_id = String(state.nextId())
    data().premises.push({ ...readAddress(body), premise_external_id })
    return { premise_external_id, message: 'Agregamos la dirección.' }
  })

  on('PUT', `${PREMISES}/:id`, { job: true, body: ADDRESS }, ({ body, params, userId }) => {
    checkPerson(userId, params.person)
    // Changes the stored record in place. `readAddress` returns no `premise_external_id`, so the
    // id survives, while `complete_address` is replaced whole and loses the parts the body leaves
    // out.
    Object.assign(find(params), readAddress(body))
    return { message: 'Guardamos los cambios de la dirección.' }
  })

  on('DELETE', `${PREMISES}/:id`, { job: true }, ({ params, userId }) => {
    checkPerson(userId, params.person)
    // Found first, so that an unknown id gives a 404 instead of a filter that removes nothing and
    // reports success.
    const removed = find(params)
    data().premises = data().premises.filter((one) => one !== removed)
    return { message: 'Eliminamos la dirección.' }
  })
}
