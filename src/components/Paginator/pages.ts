export type PageSizeOption = { id: number; label: string; value: number }

export const COMMON_PAGES_SIZE: PageSizeOption[] = [
  { id: 1, label: '5', value: 5 },
  { id: 2, label: '10', value: 10 },
]

/** Page sizes beyond the first one that shows the whole list are not worth offering. */
export const getPageSizeOptions = (options: PageSizeOption[], length: number): PageSizeOption[] => {
  const last = options.findIndex(({ value }) => value >= length)
  if (last < 0) return options
  return options
    .slice(0, last + 1)
    .map(({ id, value }) => ({ id, value, label: String(Math.min(value, length)) }))
}

/** Index of the last page, counted from 0. */
export const getLastPage = (length: number, size: number) => Math.max(0, Math.ceil(length / size) - 1)

/** Keeps a page in the list, for example after a larger page size left fewer pages. */
export const clampPage = (page: number, length: number, size: number) =>
  Math.max(0, Math.min(page, getLastPage(length, size)))

/** What one page of a list shows. */
export const getPage = <Item>(items: readonly Item[], page: number, size: number): Item[] =>
  items.slice(size * page, size * (page + 1))
