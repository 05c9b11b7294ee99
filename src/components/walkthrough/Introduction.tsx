import { type ComponentProps, useEffect, useState } from 'react'

import { userConfigStorage } from '@app/services/storage'

import { Walkthrough } from './Walkthrough'

type Props = Omit<ComponentProps<typeof Walkthrough>, 'walkthroughId' | 'walkthroughKey'> & {
  /** The device notes it under itself once the customer doesn't want to read the pages again. */
  id: string
}

/** What a screen is for, at every visit until the customer has read enough of it. */
export function Introduction({ id, ...walkthrough }: Props) {
  const [isShown, setIsShown] = useState(false)

  useEffect(() => {
    userConfigStorage
      .getViewedOB(id)
      .then((noted) => setIsShown(noted !== id))
      // A device that can't tell would show it at every visit.
      .catch(() => undefined)
  }, [id])

  return isShown ? <Walkthrough {...walkthrough} walkthroughId={id} walkthroughKey={id} /> : null
}
