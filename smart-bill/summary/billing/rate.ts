/** Which stage of the rate a consumption falls into, and how it is drawn. */

export type Stage = { name: string; range: readonly [from: number, to: number | 'Infinity'] }

const SMALL_DEMAND = 'T1'

export const isSmallDemand = (purchased = ''): boolean => purchased.includes(SMALL_DEMAND)

const endOf = ({ range }: Stage) => (range[1] === 'Infinity' ? Infinity : range[1])

/** The one that the bill names; where it names none, the one that the consumption falls into. */
export const findStage = (
  stages: readonly Stage[],
  consumption?: number,
  category?: string,
): Stage | undefined =>
  stages.find(({ name }) => name === category) ??
  (consumption === undefined ? undefined : stages.find((stage) => endOf(stage) >= consumption))

/** "T1-R3"; rates of larger demands have no stages in their name. */
export function getCurrentRate(purchased = '', category?: string): string {
  if (!isSmallDemand(purchased)) return purchased
  const [rate, ownCategory] = purchased.split('-')
  return [rate, category || ownCategory].filter(Boolean).join('-')
}

/** How much of the stages' bar a consumption fills, from 0 to 1. All stages are drawn equally wide. */
export function getFilledShare(stages: readonly Stage[], stage: Stage | undefined, consumption = 0): number {
  if (!stage) return 0
  const [from] = stage.range
  const end = endOf(stage)
  // An open stage is drawn as if it went half as far again as it starts.
  const width = (end === Infinity ? Math.max(from * 1.5, 1) : end) - from
  const within = Math.min(Math.max((consumption - from) / (width || 1), 0), 1)
  return (stages.indexOf(stage) + within) / stages.length
}

/** What a rate without stages is contracted for; nothing where the consumption has no limit. */
export function getLimit(stage?: Stage): number | undefined {
  const limit = stage ? endOf(stage) : 0
  return limit > 0 && Number.isFinite(limit) ? limit : undefined
}
