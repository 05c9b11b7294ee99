import { useEffect } from 'react'

import { NoResults } from '@app/components/NoResults'
import { t } from '@app/i18n'

import type { StepFormProps } from '../types'

/** In place of a payment that this app has no gateway for. */
export function Unavailable({ setFrame }: Pick<StepFormProps, 'setFrame'>) {
  useEffect(() => setFrame({ hidesNext: true }), [setFrame])
  return <NoResults message={t('PaymentWorkflow:noPaymentMethodsAvailable')} />
}
