import { useState } from 'react'
import type { ImageLoadEvent } from 'react-native'

/** Width divided by height of a picture that has loaded; starts anew with each picture. */
export function useImageRatio(address: string | undefined) {
  const [loaded, setLoaded] = useState<{ address?: string; ratio: number }>()
  const handleLoad = ({ nativeEvent }: ImageLoadEvent) => {
    const { width, height } = nativeEvent.source ?? {}
    if (width && height) setLoaded({ address, ratio: width / height })
  }
  return [loaded?.address === address ? loaded?.ratio : undefined, handleLoad] as const
}
