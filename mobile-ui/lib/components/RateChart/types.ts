/** Lower and upper bound of consumption; an open range has no upper one. */
type Range = readonly [number, number | null]

export type SubStageType = { category: number; name?: string; color?: string; range: Range }

export type StageType = {
  /** Unique within a rate; shown above the stage. */
  group: number
  range: Range
  unit?: string
  sub_rate_stages: readonly SubStageType[]
}

/** In ascending order of consumption. */
export type RateStagesTypes = readonly StageType[]
