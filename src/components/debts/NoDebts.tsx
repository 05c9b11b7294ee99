/*
 * Takes the place of the list when nothing is owed: a success message and a button that leaves
 * navigation to the caller.
 */
import { NoResults } from '@app/components/NoResults'
import { t } from '@app/i18n'
import { QVButton } from '@kit'

export const NoDebts = ({ onLeave }: { onLeave: () => void }) => (
  <NoResults
    message={t('PaymentWorkflow:withoutDebts')}
    CustomIcon="IconCheck"
    colorTheme="success"
    style={{ backgroundColor: 'transparent' }}
  >
    <QVButton variant="text" size="large" onPress={onLeave}>
      {t('PaymentWorkflow:back')}
    </QVButton>
  </NoResults>
)
