import { useTheme } from '@kit/theme'

/** The styles that `factory` builds for the current theme. */
export function useThemedStyle<Styles>(factory: (theme: ReturnType<typeof useTheme>) => Styles): Styles {
  return factory(useTheme())
}
