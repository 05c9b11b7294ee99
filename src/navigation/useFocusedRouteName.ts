import { useSyncExternalStore } from 'react'

import { navigationRef } from './navigationRef'

const subscribe = (notify: () => void) => navigationRef.container.addListener('state', notify)
const read = () => navigationRef.getCurrentRoute()?.name

/** The innermost route in front, wherever the component stands. */
export const useFocusedRouteName = (): string | undefined => useSyncExternalStore(subscribe, read, read)
