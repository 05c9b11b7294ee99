import { useAppSelector } from '@app/store/hooks'

/**
 * The account whose history is shown. While another one is becoming current, it is already that one: its brief
 * record has what the header tells, and its lists wait until the change has ended.
 */
export function useShownAccount() {
  const { accounts, currentAccount, currentAccountId, loadingGetAccount } = useAppSelector(
    (state) => state.account,
  )
  const isChanging = loadingGetAccount && currentAccountId !== currentAccount?.id
  const chosen = isChanging ? accounts.find(({ id }) => id === currentAccountId) : undefined
  return { account: chosen ?? currentAccount, isChanging }
}
