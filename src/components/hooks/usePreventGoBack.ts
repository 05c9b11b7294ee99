import { useEffect } from 'react'

import { useNavigation } from '@react-navigation/native'

/** While `prevent` is on, going back leaves the screen where it is; other ways to leave it still work. */
export function usePreventGoBack(prevent: boolean): void {
  const navigation = useNavigation()

  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        if (prevent && event.data.action.type === 'GO_BACK') event.preventDefault()
      }),
    [navigation, prevent],
  )
}
