/** What the placeholder of a card shows. */
export type SkeletonOptions = {
  withTitle?: boolean
  withTitleComment?: boolean
  withSubtitle?: boolean
  withRightContent?: boolean
  withRightBottomContent?: boolean
  withRightMiddleContent?: boolean
  withChildren?: boolean
  withChildrenHeight?: number
  withChildrenWidth?: number
  withCollapsible?: boolean
  withOnPress?: boolean
  withNoTopMargin?: boolean
  /** Leaves out the card's own panel. */
  withOutCartStyle?: boolean
}
