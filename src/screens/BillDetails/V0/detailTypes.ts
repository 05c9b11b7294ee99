import { AssetRegistry } from '@app/components/AssetRegistry'

export const FLAT_DETAIL = 'flat_detail'
export const CHART_DETAIL = 'chart_detail'

const pictures = AssetRegistry.BillDetails

/** The two ways to look at a bill: as a list, and as a chart. */
export const detailTypes = [
  {
    id: FLAT_DETAIL,
    label: 'Ver como lista',
    inactiveIcon: pictures['file-primary'],
    activeIcon: pictures['file-white'],
  },
  {
    id: CHART_DETAIL,
    label: 'Ver como gráfico',
    inactiveIcon: pictures['chart-primary'],
    activeIcon: pictures['chart-white'],
  },
] as const

export type DetailType = (typeof detailTypes)[number]
