/** The steps of a claim about a bill. */
import dayjs from 'dayjs'

import { type SmartBillStep, stepsByCharType } from '@app/components/smartBill/steps'
import { t } from '@app/i18n'
import type { SmartBill } from '@app/services/billTypes'
import { type ClaimedLine, CLAIMS, type ClaimType } from '@app/services/commercialClaimService'

/** Names under which the store keeps what the steps ask. */
export const COMMERCIAL_CLAIM_PERIOD_SELECTION = 'COMMERCIAL_CLAIM_PERIOD_SELECTION'
export const COMMERCIAL_CLAIM_PAY_OR_CLAIM = 'COMMERCIAL_CLAIM_PAY_OR_CLAIM'
export const COMMERCIAL_CLAIM_TYPE = 'COMMERCIAL_CLAIM_TYPE'
export const COMMERCIAL_CLAIM_BILLING_CONCEPTS = 'COMMERCIAL_CLAIM_BILLING_CONCEPTS'
export const COMMERCIAL_CLAIM_CONSUMPTION_VALUES = 'COMMERCIAL_CLAIM_CONSUMPTION_VALUES'
export const COMMERCIAL_CLAIM_COMMENTS = 'COMMERCIAL_CLAIM_COMMENTS'

export const PERIOD_SELECTION = 'periodSelection'
export const CONTINUE_CLAIM_FIELD = 'continueClaimField'
export const CLAIM_TYPE_FIELD = 'claimTypeField'
export const LINES_FIELD = 'claimedLines'
export const READING_FIELD = 'lectura_actual'
export const COMMENTS_FIELD = 'comments'

export type ClaimStep = {
  id: 'period' | 'explanation' | 'payOrClaim' | 'type' | 'concepts' | 'reading' | 'comments' | 'result'
  title?: string
  subtitle?: string
  /** A step without a form only has something to read. */
  formName?: string
  /** Explains one side of the bill. */
  Explanation?: SmartBillStep['Component']
}

const step = (id: ClaimStep['id'], formName?: string, title?: string, subtitle?: string): ClaimStep => ({
  id,
  formName,
  title,
  subtitle,
})

/** The bill is explained as far as there are steps for the account's kind of chart. */
export const selectSteps = (chartType?: string | null, claimType?: ClaimType | null): ClaimStep[] => [
  step(
    'period',
    COMMERCIAL_CLAIM_PERIOD_SELECTION,
    t('CommercialClaim:periodSelectionTitle'),
    t('CommercialClaim:claimExplanation'),
  ),
  ...stepsByCharType(chartType).map(({ Component, subtitle, title }) => ({
    ...step('explanation', undefined, title, subtitle),
    Explanation: Component,
  })),
  step(
    'payOrClaim',
    COMMERCIAL_CLAIM_PAY_OR_CLAIM,
    t('CommercialClaim:afterBillTitle'),
    t('CommercialClaim:afterBillSubtitle'),
  ),
  step('type', COMMERCIAL_CLAIM_TYPE, t('CommercialClaim:claimTypeTitle')),
  claimType === CLAIMS.CONSUMPTION
    ? step('reading', COMMERCIAL_CLAIM_CONSUMPTION_VALUES, t('CommercialClaim:consumptionValuesTitle'))
    : step('concepts', COMMERCIAL_CLAIM_BILLING_CONCEPTS, t('CommercialClaim:billingConceptsTitle')),
  step('comments', COMMERCIAL_CLAIM_COMMENTS, t('CommercialClaim:commentsTitle')),
  step('result'),
]

export const formatPeriod = (period: string): string =>
  t('CommercialClaim:periodDate', { date: dayjs(period, ['YYYYMM', 'YYYY-MM']).format('MM - YY') })

/** What can be disputed in a bill: the lines of its concepts, or a concept that has none. */
export const getClaimableLines = ({ detail }: SmartBill): ClaimedLine[] =>
  (detail?.concepts ?? []).flatMap(({ lines = [], title: concept, total }) =>
    lines.length > 0
      ? lines.map(({ amount, title }) => ({ concept, title, amount }))
      : [{ concept, title: concept, amount: total }],
  )
