import { useEffect, useState } from 'react'

import { Walkthrough } from '@app/components/walkthrough'
import { WALKTHROUGH_ID, WALKTHROUGH_KEY, WALKTHROUGH_PAGES } from '@app/components/walkthrough/welcomePages'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { userConfigStorage } from '@app/services/storage'
import { useAppSelector } from '@app/store/hooks'

type Props = {
  /** The customer has read it, now or earlier. */
  onDone: () => void
}

/** What the app is for, until the customer doesn't want to read it again. */
export function WelcomeWalkthrough({ onDone }: Props) {
  const isPremium = useAppSelector((state) => state.auth.currentUser?.premium === true)
  const [isShown, setIsShown] = useState(false)

  useEffect(() => {
    userConfigStorage
      .getViewedOB(WALKTHROUGH_KEY)
      .then((id) => (id === WALKTHROUGH_ID ? onDone() : setIsShown(true)))
      // A device that can't tell would show it at every start.
      .catch(onDone)
  }, [onDone])

  if (!isShown) return null
  return (
    <Walkthrough
      checkBoxLabel={t('Walkthrough:dontShowAgain')}
      minHeight={0.45}
      onClose={onDone}
      pages={WALKTHROUGH_PAGES(UtilityConfiguration.base.parameters.premium.enabled && isPremium)}
      showAlwaysCheckbox
      walkthroughId={WALKTHROUGH_ID}
      walkthroughKey={WALKTHROUGH_KEY}
    />
  )
}
