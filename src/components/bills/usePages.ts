import { useMemo, useState } from 'react'

import { COMMON_PAGES_SIZE, getLastPage, getPage } from '@app/components/Paginator/pages'

/** The page that comes up when the size of the pages changes. */
type Landing = (page: number, size: number, newSize: number, count: number) => number

export const firstPage: Landing = () => 0

/** The page on which the first record that was in view stands now. */
export const sameRecords: Landing = (page, size, newSize, count) =>
  Math.min(Math.floor((page * size) / newSize), getLastPage(count, newSize))

/** A list in pages; at either end a further step changes nothing. */
export function usePages<Item>(all: readonly Item[], landing: Landing) {
  const [{ page, size }, setPlace] = useState({ page: 0, size: COMMON_PAGES_SIZE[0].value })
  const items = useMemo(() => getPage(all, page, size), [all, page, size])
  const count = all.length

  return {
    items,
    count,
    page,
    size,
    goToPrevious: () => setPlace({ size, page: Math.max(0, page - 1) }),
    goToNext: () => setPlace({ size, page: Math.min(getLastPage(count, size), page + 1) }),
    changeSize: (newSize: number) => setPlace({ size: newSize, page: landing(page, size, newSize, count) }),
  }
}

export type Pages<Item> = ReturnType<typeof usePages<Item>>
