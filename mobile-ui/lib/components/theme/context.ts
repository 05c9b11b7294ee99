/*
 * Shares the theme with components; without a provider above them, they get `defaultTheme`.
 */
import { createContext, useContext } from 'react'

import { defaultTheme } from './defaultTheme'
import type { KitTheme } from './types'

export const ThemeContext = createContext(defaultTheme)

export const useTheme = (): KitTheme => useContext(ThemeContext)
