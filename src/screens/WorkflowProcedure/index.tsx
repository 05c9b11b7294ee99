/** A procedure that the backend leads: one step at a time, until it says that it is over. */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { HeldStep } from '@app/components/filing/HeldStep'
import { NoResults } from '@app/components/NoResults'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import type { WorkflowRecord } from '@app/services/workflowsService'
import { useAppSelector } from '@app/store/hooks'

import { Step } from './Step'

declare module '@app/navigation/params' {
  interface RouteParams {
    WorkflowProcedure: { title?: string; goToDashboard?: () => void }
  }
}

/** Counts the answers of the backend: each one is drawn anew, also when the same step comes again. */
function useStepNumber(workflow: WorkflowRecord | null): number {
  const [held, setHeld] = useState({ number: 1, workflow })
  if (held.workflow === workflow) return held.number
  const next = { number: held.number + 1, workflow }
  setHeld(next)
  return next.number
}

export function WorkflowProcedure() {
  const { workflow, workflowLoading } = useAppSelector((state) => state.workflows)
  const number = useStepNumber(workflow)
  const isArmed = useIsArmed(number)

  if (!workflow && !workflowLoading) {
    return <NoResults message={t('CustomerSupport:messageFormsError')} style={styles.fill} />
  }
  return (
    <QVErrorBoundary>
      <HeldStep loading={workflowLoading}>
        {workflow ? <Step key={number} isArmed={isArmed} workflow={workflow} /> : null}
      </HeldStep>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
