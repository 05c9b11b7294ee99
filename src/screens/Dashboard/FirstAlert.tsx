/*
 * Shows one card for the current account's first alert, or nothing when there is no account, no
 * list or an empty list.
 */
import { useCallback } from 'react'

import { ALERT_CATEGORIES, AlertCard, AlertFooter } from '@app/components/AlertCard'
import { useAppSelector } from '@app/store/hooks'

const icons: Record<string, string | undefined> = {
  [ALERT_CATEGORIES.COMMERCIAL]: 'IconInfoCircle',
  [ALERT_CATEGORIES.DANGER]: 'IconUrgent',
  [ALERT_CATEGORIES.OUTAGE]: 'IconUrgent',
  [ALERT_CATEGORIES.SUCCESS]: 'IconInfoCircle',
  [ALERT_CATEGORIES.WARNING]: 'IconInfoCircle',
}

/** The first alert of the current account, and how many there are. */
export function FirstAlert() {
  const alerts = useAppSelector(({ account }) =>
    account.currentAccount ? account.alerts[account.currentAccount.id] : undefined,
  )
  const count = alerts?.length ?? 0
  // Memoised by count because Footer is passed as a component: a new function on every render
  // would be a new type to React and remount the footer. With 3 alerts the first is shown and the
  // footer gets 3; with 1 there is no footer.
  const Footer = useCallback(() => <AlertFooter alerts={count} />, [count])
  const [first] = alerts ?? []

  return first ? (
    <AlertCard {...first} Footer={count > 1 ? Footer : undefined} icon={icons[first.category ?? '']} />
  ) : null
}
