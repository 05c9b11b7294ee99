/** The consumption simulator's appliances and rates, and the tips to save energy at home. */
import { ApiError, raw, type Routes } from './core'
import { consumptionLevels, drawIcon, PLACES, sampleCategories } from './sampleEnergy'

/**
 * Used for the addresses handed out and for the route that answers them, so both change together.
 */
const ICONS = '/peers/energy'
const SIMULATORS = '/api/v1/smart_consumptions/consumption_simulators'

export function energy({ on, app }: Routes) {
  // The empty options mean a direct answer without a job, and that a session is required.
  on('GET', `${SIMULATORS}/categories`, {}, ({ origin }) => ({
    consumption_categories: sampleCategories(`${origin}${ICONS}`),
  }))
  on('GET', `${SIMULATORS}/levels`, {}, () => ({ consumption_levels: consumptionLevels }))

  // Built on the origin of the request, so that the icon is asked for at the host by which the app
  // reached the backend. Both sizes are the same drawing.
  const iconOf = (origin: string, icon: string) => {
    const address = `${origin}${ICONS}/${icon}.svg`
    return { icon_url: address, icon_thumb_url: address }
  }

  on('GET', '/api/v1/places', {}, ({ origin }) =>
    PLACES.map(({ name, icon }, index) => ({
      id: index + 1,
      name,
      ...iconOf(origin, icon),
      order: index + 1,
    })),
  )

  on('GET', '/api/v1/places/:id/tips', {}, ({ params, origin }) => {
    // Ids are positions plus one. An id of 0, one past the end or one that isn't a number finds
    // nothing and answers 404.
    const place = PLACES[Number(params.id) - 1]
    if (!place) throw new ApiError(404, 'not_found', 'No encontramos ese lugar.')
    // The tips of place 2 get ids 200, 201 and so on, which stay distinct between places while
    // each has fewer than 100.
    return place.tips.map(([title, description], index) => ({
      id: Number(params.id) * 100 + index,
      place_id: Number(params.id),
      title,
      description,
      ...iconOf(origin, place.icon),
      status: 'active',
      like: false,
    }))
  })

  // Declared on the app itself instead of through `on`, so neither the required headers nor a
  // session are asked for: whatever loads an image by its address needn't send them.
  app.get<{ Params: { name: string } }>(`${ICONS}/:name.svg`, ({ params }, reply) => {
    const icon = drawIcon(params.name)
    return icon ? raw(reply, 'image/svg+xml', icon) : reply.code(404).send()
  })
}
