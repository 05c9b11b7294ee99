/*
 * Draws a card that opens the generic user form, set up for the keypad binding by its form code
 * and type. Before that it compares the account's prepaid meter number with a configured pattern,
 * and draws nothing when they match.
 */
import { useNavigation } from '@react-navigation/native'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { CLAIM_TYPE } from '@app/store/forms/formTypes'
import { useAppSelector } from '@app/store/hooks'
import { safePattern } from '@common/patterns'
import { QVActionCard, type QVActionCardProps } from '@kit'

/** The code under which the backend keeps the steps of the binding. */
const WF_KEYBOARD_BINDING = 'wf_vinculacion_teclado'

const headerActions: QVActionCardProps['headerActions'] = [
  { id: 'open', colorTheme: 'neutral', Icon: 'IconChevronRight', isPrimary: true },
]

/** Leads to the binding of a prepaid meter's keypad; some meters come with theirs. */
export function KeyboardBinding() {
  const navigation: AnyNavigation = useNavigation()
  const meter = useAppSelector((state) => state.account.currentAccount?.meter_prepaid_number)
  const bound = UtilityConfiguration.recharge.parameters.keyboardBindindMeterRegexp
  // The card is hidden only if there is a pattern, a meter number and a match. With one of them
  // missing, or no usable pattern from safePattern, it is shown. The return comes after the hooks,
  // which have to run on each render.
  if (bound && meter && safePattern(bound)?.test(meter)) return null

  const open = () =>
    navigation.navigate(ROUTES.UserForm, {
      formCode: WF_KEYBOARD_BINDING,
      formType: CLAIM_TYPE,
      name: t('PrepaidAccount:keyboardBindingTitle'),
      // Wrapped in a function, so that the stack is cleaned when the form calls it and not when
      // the form opens.
      goToDashboard: () => goToDashboardWithCleanStack(navigation),
    })

  return (
    <QVActionCard
      description={t('PrepaidAccount:keyboardBindingDescription')}
      descriptionProps={{ colorTheme: 'gray', variant: 'small' }}
      headerActions={headerActions}
      mainAction={open}
      title={t('PrepaidAccount:keyboardBinding')}
      titleProps={{ colorTheme: 'gray', variant: 'subtitle1', weight: 'semibold' }}
    />
  )
}
