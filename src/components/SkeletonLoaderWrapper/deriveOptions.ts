import { withCapital } from '@common/text'

import type { SkeletonOptions } from './types'

const WITH_CHILDREN_HEIGHT = 'withChildrenHeight'

/** A placeholder shows a bar for everything that its card was given: `title` asks for `withTitle`, and so on. */
export const deriveOptions = (props: object): SkeletonOptions => {
  const derived = Object.entries(props).map(([name, value]) => {
    const option = `with${withCapital(name)}`
    return [option, option === WITH_CHILDREN_HEIGHT ? value : true]
  })
  return { ...props, ...Object.fromEntries(derived) }
}
