/** The bill's record, made ready for its table and its chart. */
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { BillConcept, BillDetailsRecord } from '@app/services/billTypes'
import { capitalize } from '@common/text'

/**
 * Reads the palette at each call, not once at import, so the chart gets the colours that AppColors
 * holds at that moment.
 */
const getColors = () => [
  AppColors.chartSolidVariant1,
  AppColors.chartSolidVariant2,
  AppColors.chartSolidVariant3,
  AppColors.chartSolidVariant4,
  AppColors.chartSolidVariant5,
  AppColors.chartSolidVariant6,
  AppColors.chartSolidVariant7,
  AppColors.chartSolidVariant8,
  AppColors.chartSolidVariant9,
  AppColors.chartSolidVariant10,
]

/** Some backends write titles in capitals. */
export const formatConcepts = (concepts: BillConcept[]): BillConcept[] =>
  UtilityConfiguration.billDetails.parameters.formatDetailsConceptText.enabled
    ? concepts.map((concept) => ({ ...concept, title: capitalize(concept.title) }))
    : concepts

/**
 * A missing total counts as 0, and 0 counts as a charge, so such concepts stay in the first group.
 */
const isCredit = ({ total = 0 }: BillConcept) => total < 0

/**
 * Accepts an empty record: both lists come out empty, some texts become '-' and the other fields
 * stay undefined. The table and the chart share one ordered list, so entry n of graph.data belongs
 * to entry n of table.concepts. Totals of 100, -20 and 50 become 100, 50 and -20 in both, since
 * each filter keeps the order it finds.
 */
export function dataMapper(record: Partial<BillDetailsRecord>) {
  const { account } = record
  const all = formatConcepts(record.concepts ?? [])
  // What is in the customer's favour comes after what is charged.
  const concepts = [...all.filter((concept) => !isCredit(concept)), ...all.filter(isCredit)]
  // The colours are dealt out by position and start over after the tenth: index 10 gives 10 % 10 =
  // 0, the first colour again.
  const colors = getColors()

  return {
    table: {
      address: account?.address ?? '-',
      amount: record.total_amount,
      clientNumber: account?.client_number,
      concepts,
      documentType: record.document_type,
      externalId: record.external_id ?? '-',
      firstExpiration: record.first_expiration_on,
      holderName: account?.holder_name ?? '-',
      issuedOn: record.issued_on,
      lastReading: record.last_reading,
      lastReadingAt: record.last_reading_at,
      normalizedRate: account?.normalized_rate ?? '-',
      period: record.period,
      secondExpiration: record.second_expiration_on,
      status: record.status,
      statusLabel: record.status_label,
      taxCondition: account?.tax_condition,
    },
    graph: {
      data: concepts.map(({ title, total = 0 }, index) => ({
        color: colors[index % colors.length],
        label: title,
        value: total,
      })),
      total: { value: record.total_amount },
    },
  }
}

/**
 * Taken from the mapper's result, so a field added there reaches the section props without a
 * second declaration.
 */
export type BillTableData = ReturnType<typeof dataMapper>['table']
export type BillGraphData = ReturnType<typeof dataMapper>['graph']
