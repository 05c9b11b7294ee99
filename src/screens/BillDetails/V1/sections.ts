/*
 * Pairs the section names that a tenant's layout can use with their components, and keeps those
 * that suit the record and the chosen view. The screen looks names up in the resulting map while
 * it walks the configured layouts, so the order drawn is the layout's and not the one here.
 */
import type { ComponentType } from 'react'

import { CarouselBanner } from '@app/components/CarouselBanner'
import type { BillDetailsRecord } from '@app/services/billTypes'
import { isEmpty } from '@common/collections'

import { ActionCards } from './ActionCards'
import { BillTable } from './BillTable'
import { ChartDetails } from './ChartDetails'
import { Delinquency } from './Delinquency'
import { DetailToggle } from './DetailToggle'
import { CHART_DETAIL, type DetailTypeId, FLAT_DETAIL, type SectionProps } from './types'

/** The sections that a tenant can order and switch, as far as this bill and the chosen view have them. */
export function getComponents(record: Partial<BillDetailsRecord>, selected: DetailTypeId) {
  const hasRecord = !isEmpty(record)
  // Names are matched exactly, capitals included. billTable does not ask for a record, so the list
  // view still has it after a failed load, while chartDetails drops out.
  const sections: [name: string, isPresent: boolean, Section: ComponentType<SectionProps>][] = [
    ['actionCards', hasRecord, ActionCards],
    ['detailToggle', true, DetailToggle],
    ['chartDetails', hasRecord && selected === CHART_DETAIL, ChartDetails],
    ['billTable', selected === FLAT_DETAIL, BillTable],
    ['CarouselBanner', true, CarouselBanner],
    ['Delinquency', Boolean(record.account?.delinquency), Delinquency],
  ]
  return new Map(sections.flatMap(([name, isPresent, Section]) => (isPresent ? [[name, Section]] : [])))
}
