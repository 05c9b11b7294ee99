import { useState } from 'react'

import { Paginator } from '.'
import { clampPage, COMMON_PAGES_SIZE, getLastPage, getPage } from './pages'

const [{ value: SMALLEST }] = COMMON_PAGES_SIZE

/** A list in pages that may get shorter at any time. Where the smallest page holds it all, it needs no pager. */
export function usePager<Item>(items: readonly Item[]) {
  const [chosen, setPage] = useState(0)
  const [size, setSize] = useState(SMALLEST)
  const page = clampPage(chosen, items.length, size)

  return {
    shown: getPage(items, page, size),
    restart: () => setPage(0),
    pager:
      items.length > SMALLEST ? (
        <Paginator
          disabledNextPage={page === getLastPage(items.length, size)}
          disabledPrevPage={page === 0}
          itemsToShow={size}
          pageLenght={items.length}
          selectedPage={page}
          onChangePageSize={setSize}
          onGoToNextPage={() => setPage(page + 1)}
          onGoToPrevPage={() => setPage(page - 1)}
        />
      ) : null,
  }
}
