/** One page per component: `pages/<Component>.tsx` exports `<Component>Page`, and opens at `#<Component>`. */
import type { ComponentType } from 'react'

type PageModule = Record<string, ComponentType | undefined>

const files = require.context('./pages', false, /\.tsx$/)

export const PAGES: Record<string, ComponentType | undefined> = Object.fromEntries(
  files.keys().map((file) => {
    const name = file.slice('./'.length, -'.tsx'.length)
    return [name, files<PageModule>(file)[`${name}Page`]]
  }),
)
