import type { ErrorInfo, ReactElement, ReactNode } from 'react'

import { errorReporter } from '@app/services/logger'

import { ErrorBoundary } from './ErrorBoundary'
import { AppErrorFallback, ErrorFallback } from './fallbacks'

type Props = {
  children?: ReactNode
  /** Set where no screen stands around the content: the way out is then to draw it again. */
  outOfBoundary?: boolean
}

const report = (error: unknown, { componentStack }: ErrorInfo) =>
  errorReporter.error(error instanceof Error ? error : String(error), { componentStack })

/** Keeps a failure while drawing to the part of the app that it stands around. */
export function QVErrorBoundary({ children, outOfBoundary = false }: Props) {
  return (
    <ErrorBoundary FallbackComponent={outOfBoundary ? AppErrorFallback : ErrorFallback} onError={report}>
      {children}
    </ErrorBoundary>
  )
}

/** A navigator's `screenLayout`: a screen that fails while it is drawn takes nothing else down with it. */
export const withinBoundary = ({ children }: { children: ReactElement }) => (
  <QVErrorBoundary>{children}</QVErrorBoundary>
)
