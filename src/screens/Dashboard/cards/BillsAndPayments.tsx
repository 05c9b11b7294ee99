/*
 * Draws a fixed dashboard card whose press leads to the same place the last bill card falls back
 * to, through useBillRoutes; it reads no bill data and so has no loading, error or empty state.
 */
import { t } from '@app/i18n'
import { QVActionCard, type QVActionCardProps } from '@kit'

import { useBillRoutes } from './useBillRoutes'

const HEADER_ACTIONS: QVActionCardProps['headerActions'] = [
  { id: 'open', colorTheme: 'neutral', Icon: 'IconChevronRight', isPrimary: true },
]

/** Leads to all bills and payments. */
export function BillsAndPayments() {
  const { goToBillsAndPayments } = useBillRoutes()
  return (
    <QVActionCard
      description={t('App:BillsAndPaymentsDescription')}
      descriptionProps={{ colorTheme: 'gray', variant: 'small' }}
      headerActions={HEADER_ACTIONS}
      mainAction={goToBillsAndPayments}
      title={t('App:BillsAndPaymentsTitle')}
      titleProps={{ variant: 'body', weight: 'medium' }}
    />
  )
}
