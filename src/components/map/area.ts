import { UtilityConfiguration } from '@app/config'
import type { Point } from '@platform/maps'

/** Counts the edges that lie east of the point: inside, they are odd. */
export function isPointInPolygon({ latitude, longitude }: Point, polygon: readonly Point[]): boolean {
  const crossed = polygon.filter((end, index) => {
    const start = polygon.at(index - 1) ?? end
    if (end.latitude <= latitude === start.latitude <= latitude) return false
    const share = (latitude - end.latitude) / (start.latitude - end.latitude)
    return longitude < end.longitude + (start.longitude - end.longitude) * share
  })
  return crossed.length % 2 === 1
}

const { concessionPolygon, concessionPolygonActived } = UtilityConfiguration.mapConfig

/** Where the distributor serves; nothing where it doesn't matter. */
export const concessionArea: readonly Point[] | undefined =
  concessionPolygonActived && concessionPolygon.length > 0 ? concessionPolygon : undefined

export const isServed = (point: Point): boolean => !concessionArea || isPointInPolygon(point, concessionArea)
