/** Where the bars of the rate's stages end, and where a consumption stands on them. In shares of their row. */
import type { RateStage, SubRateStage } from '../../types'

const MIN_STAGE_SHARE = 0.2
/** How much further than its start an open stage is drawn. */
const OPEN_RANGE = 200

export const getSubRateStages = (stages: readonly RateStage[]): SubRateStage[] =>
  stages.flatMap(({ sub_rate_stages }) => sub_rate_stages)

/** By the number of categories that they hold, but none too narrow to read. */
export function getStageShares(stages: readonly RateStage[]): number[] {
  const total = getSubRateStages(stages).length || 1
  const wanted = stages.map(({ sub_rate_stages }) =>
    Math.max(sub_rate_stages.length / total, MIN_STAGE_SHARE),
  )
  const sum = wanted.reduce((all, share) => all + share, 0)
  return wanted.map((share) => share / sum)
}

/** The categories of a stage are equally wide, so a consumption is placed within its category. */
export function getIndicatorPosition(value: number, stages: readonly RateStage[]): number {
  const shares = getStageShares(stages)
  const bars = stages.flatMap(({ sub_rate_stages }, index) =>
    sub_rate_stages.map(({ range }) => ({ range, share: (shares[index] ?? 0) / sub_rate_stages.length })),
  )
  let position = 0
  for (const { range, share } of bars) {
    const [from, to] = range
    if (!to || value <= to) {
      const width = (to || from + OPEN_RANGE) - from
      return position + share * Math.min(Math.max((value - from) / (width || 1), 0), 1)
    }
    position += share
  }
  return 1
}
