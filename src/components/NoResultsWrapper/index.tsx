import type { ReactNode } from 'react'

import { NoResults, type NoResultsProps } from '@app/components/NoResults'

type Props = NoResultsProps & { error?: unknown; message?: string; children?: ReactNode }

const FILL = { flex: 1, backgroundColor: 'transparent' }

/** Shows that there is nothing, or that it failed, in place of its content. */
export function NoResultsWrapper({ error, message, children, ...rest }: Props) {
  if (!error) return children
  return <NoResults style={FILL} {...rest} message={message} />
}
