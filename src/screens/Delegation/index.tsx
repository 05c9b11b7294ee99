/*
 * Shows one of two forms for the current account: one for changing the delegation in the route's
 * parameters, or one for a new delegation if there is none. The new form's values are turned into
 * a request here, while the other form sends its own update. Both sit inside a wrapper that
 * follows the store's sending flag.
 */
import { DelegationForm } from '@app/components/accounts/delegation/DelegationForm'
import { formatValues, type PersonValues } from '@app/components/accounts/delegation/request'
import { FormLoading } from '@app/components/auth/FormLoading'
import { LoadingRender } from '@app/components/LoadableWrapper'
import type { ScreenProps } from '@app/navigation/params'
import type { AccountDelegation } from '@app/services/delegationService'
import { actionCreators as delegationActions } from '@app/store/delegation/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { ModifyDelegation } from './ModifyDelegation'

/**
 * Adds this route to the shared parameter types; the title is required even when no delegation is
 * passed.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** Without a delegation a new one is made. */
    Delegation: { title: string; delegation?: AccountDelegation }
  }
}

/** Lets another person act on the current account, or changes what they may do. */
export function Delegation({ route }: ScreenProps<'Delegation'>) {
  const { delegation } = route.params
  const account = useAppSelector((state) => state.account.currentAccount)
  const isSending = useAppSelector((state) => state.delegation.delegateLoading)
  const dispatch = useAppDispatch()

  // Both forms need the account's id, so nothing is drawn before there is one. The return comes
  // after the hooks, whose order must be the same in each render.
  if (!account) return <LoadingRender />

  // The typed email comes after the spread and so replaces the one that formatValues returns. The
  // account is passed in a list of one.
  const create = (values: PersonValues) => {
    // The address is sent as it was typed.
    const request = { ...formatValues(values, [account]), email: values.email }
    void dispatch(delegationActions.createDelegation(request, account.id))
  }
  return (
    <FormLoading loading={isSending}>
      {delegation ? (
        <ModifyDelegation accountId={account.id} delegation={delegation} />
      ) : (
        <DelegationForm onSubmit={create} />
      )}
    </FormLoading>
  )
}
