/** What every step shares that has the customer choose between a few things. */
import { t } from '@app/i18n'
import { required, type Validator } from '@common/validators'
import { QVLabel } from '@kit'

export const isChosen: Validator[] = [required(t('Forms:requiredField'))]

/** Stands below the choices, and is read out when it appears. */
export const ChoiceError = ({ children }: { children?: string | false }) =>
  children ? (
    <QVLabel accessibilityLiveRegion="polite" colorTheme="error" variant="small">
      {children}
    </QVLabel>
  ) : null
