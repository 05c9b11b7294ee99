import { WorkflowFinalStepTitle } from '@app/components/WorkflowFinalStepTitle'
import { QVIcon } from '@kit'

const Check = () => (
  <QVIcon name="IconCheck" colorTheme="success" size={40} area style={{ alignSelf: 'center' }} />
)

/** Says that it is paid, before anything is read. */
export const SuccessTitle = ({ title }: { title: string }) => (
  <WorkflowFinalStepTitle Icon={Check} title={title} />
)
