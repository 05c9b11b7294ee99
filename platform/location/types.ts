import type { Point } from '@platform/maps/types'

export type PositionProblem = 'refused' | 'unavailable' | 'timeout'
export type PositionAnswer =
  | { point: Point; problem?: undefined }
  | { point?: undefined; problem: PositionProblem }

/** What the system's question for the permission says. */
export type PermissionTexts = { title: string; message: string; accept: string; refuse: string }
