import type { Routes } from './core'
import { system } from './system'

/** One file per family of endpoints. */
export const families: ((routes: Routes) => void)[] = [system]
