const MARKUP = /[*_`~[\]<&\\\n]|^\s*([#>+-]|\d+[.)])/

/**
 * Most titles are plain words. Telling them apart spares a Markdown tree for each row of a long list.
 */
export const hasMarkdown = (text?: string) => !!text && MARKUP.test(text)

/** A title as a screen reader should say it: without the marks, and links by their text. */
export const toSpokenText = (text?: string) =>
  text
    ?.replace(/!?\[([^\]]*)\]\([^)]*\)/g, '$1')
    .replace(/<[^>]*>/g, ' ')
    .replace(/[*_`~#]+/g, '')
    .replace(/\s+/g, ' ')
    .trim()
