/*
 * Offers the accounts the workflow can act on and lets the customer tick some of them. The account
 * records come from the store, are split by whether they have joined the digital bill, and the
 * group that fits the mode becomes the options of a redux-form field. Ticking changes the form
 * only; the workflow screen copies the choice into the ebill store when this step is submitted.
 */
import { useEffect, useMemo } from 'react'
import { type BaseFieldProps, Field } from 'redux-form'

import { AccountsListField, type AccountsListFieldProps } from '@app/components/accounts/AccountsListField'
import { UtilityConfiguration } from '@app/config'
import { UNSUBSCRIBED } from '@app/config/statuses'
import { accountFilter } from '@app/store/account/accounts'
import { actionCreators as ebillActions, canJoinDigitalBill } from '@app/store/ebill/actions'
import { ADHERENCE, type EbillMode } from '@app/store/ebill/modes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { selectedAccountsEBillingWorkflow } from '@common/formFormatters'

import { EBILL_FIELD } from './form'

/** Which accounts join, change their addresses, or leave. */
export function AccountSelection({ mode }: { mode: EbillMode }) {
  const accounts = useAppSelector((state) => state.account.accounts)
  const dispatch = useAppDispatch()

  const { options, oneAccount } = useMemo(() => {
    // Only an explicit false for can_manage_digital_bill excludes an account here; one where the
    // flag is undefined still counts as joined.
    const joined = accounts.filter(
      (account) =>
        account.can_manage_digital_bill !== false && account.adherence_to_digital_bill !== UNSUBSCRIBED,
    )
    const unsubscribed = accounts.filter(canJoinDigitalBill)
    return {
      options: accountFilter(
        mode === ADHERENCE ? unsubscribed : joined,
        UtilityConfiguration.digitalInvoiceManagement,
      ),
      oneAccount: joined.length < 2 || unsubscribed.length < 2,
    }
  }, [accounts, mode])

  // Only a choice that is confirmed from here counts.
  useEffect(() => {
    // Coming back to this step mounts it again and empties the store's list, while the ticks stay
    // in the form.
    dispatch(ebillActions.setEbillAccountsWorkflow([]))
  }, [dispatch])

  return (
    <Field<BaseFieldProps<AccountsListFieldProps>>
      component={AccountsListField}
      name={EBILL_FIELD}
      props={{ options, isEBillItem: true, oneAccount }}
      validate={selectedAccountsEBillingWorkflow}
    />
  )
}
