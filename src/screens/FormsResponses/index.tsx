import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'

import { PagedList } from './PagedList'
import { WholeList } from './WholeList'

/** What the customer has filed of one kind: what is in progress, what is closed, or all. */
export function FormsResponses({ route: { params } }: ScreenProps<'FormsResponses'>) {
  const isPaged = UtilityConfiguration.customerSupport[params.formType].version === 'V1'
  return <QVErrorBoundary>{isPaged ? <PagedList {...params} /> : <WholeList {...params} />}</QVErrorBoundary>
}
