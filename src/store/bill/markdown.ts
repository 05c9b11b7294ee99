/** The backend's answers and descriptions, written for other readers than the app's Markdown renderer. */

/** The `errorType` of a question that lacks the bills it needs. */
export const NOT_ENOUGH_BILLS_ERROR_TYPE = 'notEnoughBills'

export const MARKDOWN_FORMATTING = {
  BR_TAG_REGEX: /<br\s*\/?>/gi,
  CARRIAGE_RETURN_REGEX: /\r\n?/g,
  HR_TAG_REGEX: /<\s*hr\s*\/?>/gi,
  /** The renderer joins plain line breaks; behind one of these nothing is joined. */
  LINE_BREAK_MARK: '\n\u200B',
  LINE_BREAKS_REGEX: /\n+/g,
  LIST_ITEM_REGEX: /^\s*[-*+]\s+/,
  NORMALIZED_HR: '\n\n---',
} as const

const { LINE_BREAK_MARK, LINE_BREAKS_REGEX, LIST_ITEM_REGEX } = MARKDOWN_FORMATTING

const marks = (count: number) => LINE_BREAK_MARK.repeat(count)
const isListItem = (line: string) => LIST_ITEM_REGEX.test(line)

/** Items of a list stand apart by one empty line, and another one closes the list. */
const formatList = (text: string) =>
  text.replace(LINE_BREAKS_REGEX, (run, offset: number) => {
    const [next = ''] = text.slice(offset + run.length).split('\n', 1)
    if (isListItem(next)) return `${marks(run.length - 1)}\n\n`
    const previous = text.slice(text.lastIndexOf('\n', offset - 1) + 1, offset)
    return isListItem(previous) ? `\n\n${marks(run.length)}` : marks(run.length)
  })

export function markdownFormat(value?: string | number | null): string {
  const text = String(value ?? '')
    .replace(MARKDOWN_FORMATTING.CARRIAGE_RETURN_REGEX, '\n')
    .replace(MARKDOWN_FORMATTING.BR_TAG_REGEX, LINE_BREAK_MARK)
  const formatted = isListItem(text)
    ? formatList(text)
    : text.replace(LINE_BREAKS_REGEX, (run) => marks(run.length))
  return (
    formatted
      // A tag's mark holds a line feed itself, which has been marked once more.
      .replace(/\u200B+/g, '\u200B')
      .replace(MARKDOWN_FORMATTING.HR_TAG_REGEX, MARKDOWN_FORMATTING.NORMALIZED_HR)
  )
}
