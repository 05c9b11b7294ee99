/** What the configured quick actions do that is more than opening a screen. */
import { openExternalLink } from '@app/components/externalLink'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t, type TextKey } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { ACCOUNT_ID, analyticsEvents, eventMultitracking, MIXPANEL, URL } from '@app/services/analytics'

import { restrictionMessage } from '../destinations'
import type { QuickActionContext, QuickActionFormCodes } from '../types'

/**
 * Nothing is returned, so a caller can't wait for what a press starts.
 */
export type Press = (context: QuickActionContext) => void

export const INQUIRY_TYPE = 'Forms::Inquiry'
export const PROCEDURE_TYPE = 'Forms::Procedure'

/** The drawer that held the button has gone by then: two dialogs at once would block each other. */
const RESTRICTION_DELAY = 500

/**
 * Returns at once and shows the message half a second later, so a test has to move the timers on
 * to see it.
 */
const showRestriction = ({ dispatch }: QuickActionContext) => {
  setTimeout(() => dispatch(restrictionMessage()), RESTRICTION_DELAY)
}

/**
 * The code is read from the context when pressed, as is the title's translation. A context without
 * that code still opens the form, with formCode undefined.
 */
export const openForm =
  (formCode: keyof QuickActionFormCodes, formType: string, title: TextKey): Press =>
  ({ formCode: codes, navigation }) =>
    navigation.navigate(ROUTES.UserForm, { formCode: codes[formCode], formType, title: t(title) })

/**
 * The order of the checks matters: a missing permission stops everything, then an unsubscribed
 * account goes to the workflow for joining, and whatever is left goes to the managing screen.
 */
export const manageDigitalBill: Press = (context) => {
  const { currentAccount: account, navigation, pathname } = context
  // Only an explicit false blocks. Null, undefined or no account at all passes.
  if (account?.can_manage_digital_bill === false) {
    showRestriction(context)
    return
  }
  // Narrows account to one that exists, which is why its id can be read without a guard inside the
  // block.
  if (account?.adherence_to_digital_bill === UNSUBSCRIBED) {
    eventMultitracking(analyticsEvents.INTENCION_DE_ADHERIR_FACTURA_DIGITAL, {
      [MIXPANEL]: { [ACCOUNT_ID]: account.id, [URL]: pathname },
    })
    navigation.navigate(ROUTES.ManageEbillingWorkflow, { account })
    return
  }
  // Also reached without an account, and accountId is then undefined.
  navigation.navigate(ROUTES.ManageEBilling, {
    accountId: account?.id,
    hideCollapsibleHeader: !UtilityConfiguration.manageEBilling.collapsibleHeader,
  })
}

export const manageAutomaticDebit: Press = (context) => {
  // Only the title of the form depends on this; the code and the type of the form are the same
  // either way.
  const isNew = context.currentAccount?.adherence_to_automatic_debit === UNSUBSCRIBED
  openForm(
    'automaticDebit',
    PROCEDURE_TYPE,
    isNew
      ? 'AccountConfiguration:automaticDebitProcedure'
      : 'AccountConfiguration:automaticDebitManagementProcedure',
  )(context)
}

export const openPaymentPlan: Press = (context) => {
  // An account whose permission is null may go on, as with the digital bill.
  if (context.currentAccount?.can_manage_payment_plan === false) {
    showRestriction(context)
    return
  }
  const { useAccountSelector } = UtilityConfiguration.paymentPlan
  context.navigation.navigate(ROUTES.PaymentPlan, { useAccountSelector })
}

/** Some tenants give appointments on a page of their own. */
export const openTurns: Press = ({ navigation }) => {
  // A configured link takes the place of the app's own screen. Its promise is deliberately not
  // awaited.
  const { link } = UtilityConfiguration.turns
  if (link) void openExternalLink(link)
  else navigation.navigate(ROUTES.MyTurns)
}

export const openProcedures: Press = ({ navigation }) =>
  navigation.navigate(
    UtilityConfiguration.favoriteProceduresAndClaims.showFavoritesView
      ? ROUTES.FavoriteProcedures
      : ROUTES.ProceduresTab,
  )

/**
 * The older list opens this screen directly, so a press there doesn't send this event.
 */
export const openConsumption: Press = ({ navigation }) => {
  eventMultitracking(analyticsEvents.VER_HISTORIAL_DE_CONSUMOS)
  navigation.navigate(ROUTES.ConsumptionHistory)
}
