import { useEffect, useState } from 'react'

import { NoResults } from '@app/components/NoResults'
import { PlusPagosPayment } from '@app/components/payments/gateway/PagePayments'
import { CLAIM } from '@app/config/constants'
import { t } from '@app/i18n'

import { getReceiptItems } from '../receipts'
import type { StepFormProps } from '../types'

/** Hands the workflow's receipts to PlusPagos's page, whose result ends the workflow. */
export function PlusPagos({ context, setFrame, workflow }: StepFormProps) {
  // The gateway takes what the payment began with.
  const [debts] = useState(() => getReceiptItems(context))
  const isPayable = debts.length > 0

  useEffect(() => setFrame({ hidesNext: true, isWhole: isPayable }), [isPayable, setFrame])

  return isPayable ? (
    <PlusPagosPayment
      amount={context.balance}
      debts={debts}
      origin={('origin' in workflow && workflow.origin) || CLAIM}
    />
  ) : (
    <NoResults message={t('PaymentWorkflow:withoutDebts')} />
  )
}
