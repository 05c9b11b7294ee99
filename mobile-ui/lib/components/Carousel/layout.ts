/** An item fills the width, less the neighbours' edges and the gaps before them. */
export const getItemWidth = (contentWidth: number, visibleEdge: number, spacing: number) =>
  visibleEdge > 0 ? contentWidth - 2 * (visibleEdge + spacing) : contentWidth

/** With copies of the last and the first items beyond the ends, a list can go round. */
export const addClones = <Item>(items: readonly Item[], clones: number): Item[] =>
  clones ? [...items.slice(-clones), ...items, ...items.slice(0, clones)] : [...items]

export const toItemIndex = (position: number, count: number, clones: number) =>
  clones
    ? (((position - clones) % count) + count) % count
    : Math.min(Math.max(position, 0), Math.max(count - 1, 0))
