/*
 * Checks a label through what it draws: nothing for empty values, the right style for known and
 * unknown names, and links that react only when someone listens. The last cases test the
 * preparation of Markdown text directly, without drawing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'

import { defaultTheme, ThemeProvider } from '../theme'
import { factorScale } from '../utils/scale'
import { QVLabel } from './index'
import { prepareMarkdown } from './MarkdownText'

/**
 * Semibold is the one weight with a family of its own here, so the cases can tell it from the
 * regular family and from no family at all.
 */
const theme = {
  fonts: { fontFamily: 'Regular', customVariants: { semibold: { fontFamily: 'SemiBold' } } },
}
const draw = (label: React.ReactElement) => render(<ThemeProvider theme={theme}>{label}</ThemeProvider>)

describe('a label', () => {
  it.each([0, '', null, false, undefined])('draws nothing for %p', (text) => {
    draw(<QVLabel dataTestId="label">{text}</QVLabel>)
    expect(screen.queryByTestId('label')).toBeNull()
  })

  // Expected colours come from the default palette, as the test's theme sets fonts only. Unknown
  // names fall back to shade '04' of dark and to the size for 16, but an unknown weight yields no
  // family.
  const { Palette } = defaultTheme
  it.each([
    {
      because: 'all is known',
      props: { colorTheme: 'accent', shade: '03', variant: 'small', weight: 'semibold' },
      style: { color: Palette.accent['03'], fontFamily: 'SemiBold', fontSize: factorScale(14) },
    },
    {
      because: 'nothing is known',
      props: { colorTheme: 'brand', shade: '9', variant: 'subtitle3', weight: 'heavy' },
      style: { color: Palette.dark['04'], fontFamily: undefined, fontSize: factorScale(16) },
    },
    {
      because: 'a form field says otherwise, but for the line height',
      props: { field: { configuration: { variant: 'title1' } } },
      style: { fontSize: factorScale(24), lineHeight: factorScale(22), fontFamily: 'Regular' },
    },
  ])('looks right when $because', ({ props, style }) => {
    draw(
      <QVLabel {...props} dataTestId="label">
        5
      </QVLabel>,
    )
    expect(screen.getByTestId('label')).toHaveStyle(style)
  })

  it('opens no link by itself, and tells the one who asked', () => {
    const onLinkPress = jest.fn()
    draw(
      <QVLabel withMarkdown onLinkPress={onLinkPress}>
        {'[pagar](https://example.com)'}
      </QVLabel>,
    )
    fireEvent.press(screen.getByText('pagar'))
    expect(onLinkPress).toHaveBeenCalledWith('https://example.com')

    // `screen` now stands for this second drawing, so the link of the first one can't be found by
    // the query.
    draw(<QVLabel withMarkdown>{'[pagar](https://example.com)'}</QVLabel>)
    expect(screen.queryByRole('link')).toBeNull()
  })
})

// Breaks count in any case and with spaces inside the tag. No line limit is passed, so each break
// gives an empty line, and the rule gets one before it.
it.each([
  ['uno<br>dos< BR / >tres\ncuatro', 'uno\n\ndos\n\ntres\n\ncuatro'],
  ['fin<hr/>', 'fin\n\n---'],
])('prepares %p for Markdown', (text, prepared) => {
  expect(prepareMarkdown(text)).toBe(prepared)
})
