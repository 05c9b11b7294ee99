/*
 * Tells how sending the claim ended and offers the way on. Success leaves a single action,
 * leaving; anything else puts retry first and leaving second. The parent owns the outcome and both
 * callbacks, and this view only maps them to texts, colours and buttons.
 */
import { t } from '@app/i18n'
import { QVLoading, QVStatusMessage } from '@kit'

const ICON_SIZE = 32

export type Outcome = { status: 'success' | 'failure'; title?: string; message?: string }

type Props = { loading: boolean; outcome?: Outcome; onLeave: () => void; onRetry: () => void }

/** Whether the claim arrived. Without an outcome nobody knows that it did, and it can be sent again as it is. */
export function Summary({ loading, outcome, onLeave, onRetry }: Props) {
  // A missing outcome counts as not successful, so retry is offered then too.
  const isSuccess = outcome?.status === 'success'
  const title = isSuccess ? t('FormSuccess:claimDone') : t('TensionLevels:submitFormFailure')
  const leave = t('TensionLevels:summaryGoBack')
  const actions = isSuccess
    ? { primaryAction: onLeave, primaryActionText: leave }
    : {
        primaryAction: onRetry,
        primaryActionText: t('Base:retry'),
        secondaryAction: onLeave,
        secondaryActionText: leave,
      }
  // An empty title in the outcome falls back to the default one; a missing message leaves the
  // description undefined.
  return (
    <QVLoading loading={loading} style={{ flex: 1 }}>
      <QVStatusMessage
        colorTheme={isSuccess ? 'success' : 'error'}
        description={outcome?.message}
        icon={isSuccess ? 'IconCheck' : 'IconX'}
        iconProps={{ size: ICON_SIZE }}
        {...actions}
        showBanner={false}
        style={{ container: { flex: 1, justifyContent: 'center' } }}
        title={outcome?.title || title}
      />
    </QVLoading>
  )
}
