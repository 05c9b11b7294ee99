/** How links inside texts behave, everywhere in the app. */
import { InlineLink, type MarkdownRule } from '@kit'

import { closeDialogs } from './dialogs'
import { openUrl } from './safety'
import { getLinkHandler } from './webRoutes'

export * from './safety'
export * from './webRoutes'

const link: MarkdownRule = (node, children, _parents, styles, onLinkPress) => {
  const { href } = node.attributes
  const handlePress = () => {
    const handler = getLinkHandler(href)
    if (handler) {
      // The screen opens below the dialogs, which may hold this very text.
      closeDialogs()
      return handler()
    }
    // Some texts carry a link without an address, which only the text's own screen can follow.
    if (!href && onLinkPress) return onLinkPress('')
    return openUrl(href, onLinkPress)
  }
  return (
    // The text within has the link's look already, its underline too.
    <InlineLink key={node.key} style={[styles.link, { textDecorationLine: 'none' }]} onPress={handlePress}>
      {children}
    </InlineLink>
  )
}

/** Default properties of kit components, for the theme. */
export const COMPONENTS_PROPS = { QVLabel: { rules: { link } } }
