/*
 * Builds the dots menu for digital bills from what the customer's accounts and the configuration
 * allow. The component derives the permissions from the store, and `DOT_ACTIONS` turns them into a
 * list that holds only the offered entries. Adding, editing and unsubscribing share one workflow
 * route, which tells them apart by the `isEditable` and `isRemovable` parameters. For a single
 * account the only entry that can remain is unsubscribing, and it opens a dialog through the store
 * instead.
 */
import { DotsMenu, type DotsMenuOption } from '@app/components/DotsMenu'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { t } from '@app/i18n'
import { analyticsEvents, eventMultitracking, MIXPANEL } from '@app/services/analytics'
import { actionCreators as ebillActions } from '@app/store/ebill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import type { RootState } from '@app/store/types'
import { verticalScale } from '@kit'

import { navigationRef } from '../navigationRef'
import type { AnyNavigation } from '../params'
import { ROUTES } from '../routes'
import { TEST_IDS } from '../testIds'

const testIds = TEST_IDS.DigitalInvoiceManagement.manageEBillDotMenu

type Action = DotsMenuOption & { name: string; iconColor: string; iconSize?: number }

/** What can be done about digital bills, by what the customer's accounts allow. */
export const DOT_ACTIONS = (
  add: () => void,
  edit: () => void,
  unsubscribe: () => void,
  canAdd: boolean,
  canEdit: boolean,
  canUnsubscribe: boolean,
  { primary: iconColor }: { primary: string },
  singleAccount = false,
): Action[] =>
  [
    {
      isOffered: canAdd && !singleAccount,
      name: 'add',
      label: t('ManageEbilling:addAccesion'),
      Icon: 'IconPlus',
      testID: testIds.addAccesion,
      action: add,
      iconColor,
    },
    {
      isOffered: canUnsubscribe,
      name: 'file',
      label: t('ManageEbilling:deleteAccesion'),
      Icon: 'IconFileMinus',
      testID: testIds.deleteAccesion,
      action: unsubscribe,
      iconColor,
    },
    {
      isOffered: canEdit && !singleAccount,
      name: 'pencil',
      label: t('ManageEbilling:editAccesion'),
      Icon: 'IconPencil',
      testID: testIds.editAccesion,
      action: edit,
      iconColor,
      iconSize: verticalScale(20),
    },
  ].flatMap(({ isOffered, ...action }) => (isOffered ? [action] : []))

/**
 * An account is left out only on an explicit `false`; an undefined flag counts as manageable. The
 * filter makes a new array on each run, so the selectors below reduce it to a boolean, which
 * compares equal between runs.
 */
const manageable = ({ account }: RootState) =>
  account.accounts.filter(({ can_manage_digital_bill }) => can_manage_digital_bill !== false)

type Props = {
  navigation: AnyNavigation
  /** The screen is about one account: it opens its own dialog instead of the workflow. */
  singleAccount?: boolean
}

export function ManageEBillDotMenu({ navigation, singleAccount = false }: Props) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  // One matching account is enough. A customer with one unsubscribed account and one subscribed
  // account can both add and edit.
  const canAdd = useAppSelector((state) =>
    manageable(state).some((one) => one.adherence_to_digital_bill === UNSUBSCRIBED),
  )
  const canEdit = useAppSelector((state) =>
    manageable(state).some((one) => one.adherence_to_digital_bill !== UNSUBSCRIBED),
  )
  // With no manageable account both flags are false, and the menu disappears altogether.
  if (!canAdd && !canEdit) return null

  const { canSelectMultipleAccounts, isCancelable } = UtilityConfiguration.manageEBilling
  // A function, so that the route name is read when an option is pressed and not when the menu is
  // rendered.
  const place = () => ({ 'Account ID': account?.id, URL: navigationRef.getCurrentRoute()?.name })

  const add = () => {
    eventMultitracking(analyticsEvents.INTENCION_DE_ADHERIR_FACTURA_DIGITAL, {
      [MIXPANEL]: { ...place(), Multiaccount: canSelectMultipleAccounts },
    })
    navigation.navigate(ROUTES.ManageEbillingWorkflow, { account })
  }
  // `isEditable` picks the editing title in the workflow's header; `add` sends neither flag and
  // gets the adhesion title.
  const edit = () => navigation.navigate(ROUTES.ManageEbillingWorkflow, { isEditable: true, account })
  const unsubscribe = () => {
    // Returns before the tracking and the navigation below, so the dialog's path sends no event
    // from here.
    if (singleAccount) {
      dispatch(ebillActions.setEBillUnsubscribeAccountModal(true))
      return
    }
    eventMultitracking(analyticsEvents.INTENCION_DE_DESADHESION_FACTURA_DIGITAL, { [MIXPANEL]: place() })
    navigation.navigate(ROUTES.ManageEbillingWorkflow, { isRemovable: true, account })
  }

  return (
    <DotsMenu
      options={DOT_ACTIONS(
        add,
        edit,
        unsubscribe,
        canAdd,
        canEdit,
        canEdit && isCancelable,
        AppColors,
        singleAccount,
      )}
    />
  )
}
