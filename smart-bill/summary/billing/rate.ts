/** Which stage of the rate a consumption falls into, and how it is drawn. */

export type Stage = { name: string; range: readonly [from: number, to: number | 'Infinity'] }

const SMALL_DEMAND = 'T1'

export const isSmallDemand = (purchased = ''): boolean => purchased.includes(SMALL_DEMAND)

const endOf = ({ range }: Stage) => (range[1] === 'Infinity' ? Infinity : range[1])

export const findStage = (stages: readonly Stage[], consumption?: number): Stage | undefined =>
  consumption === undefined ? undefined : stages.find((stage) => endOf(stage) >= consumption)

/** "T1-R3"; rates of larger demands have no stages in their name. */
export function getCurrentRate(purchased = '', stage?: Stage): string {
  if (!isSmallDemand(purchased)) return purchased
  const [rate, category] = purchased.split('-')
  return [rate, stage?.name || category].filter(Boolean).join('-')
}

/** How much of the stages' bar a consumption fills, from 0 to 1. All stages are drawn equally wide. */
export function getFilledShare(stages: readonly Stage[], consumption: number): number {
  const stage = findStage(stages, consumption)
  if (!stage) return 0
  const [from] = stage.range
  const end = endOf(stage)
  // An open stage is drawn as if it went half as far again as it starts.
  const width = (end === Infinity ? Math.max(from * 1.5, 1) : end) - from
  const within = Math.min(Math.max((consumption - from) / (width || 1), 0), 1)
  return (stages.indexOf(stage) + within) / stages.length
}
