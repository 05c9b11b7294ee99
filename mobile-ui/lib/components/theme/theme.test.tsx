/*
 * Draws small labels that read the theme and checks by their text which colours arrive. One test
 * nests providers and a portal, the other changes a theme object between two renders.
 */
import { render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'

import { Portal } from '../Portal'
import { QVLabel } from '../QVLabel'
import { defaultTheme, ThemeProvider, useTheme } from './index'

/**
 * Holds a single shade, so the error colour that the labels show must come from the default theme.
 */
const withAccent = (color: string) => ({ Palette: { accent: { '04': color } } })

function Accent({ name }: { name: string }) {
  const { Palette } = useTheme()
  return (
    <QVLabel>
      {name} {Palette.accent['04']} {Palette.error['04']}
    </QVLabel>
  )
}

const error = defaultTheme.Palette.error['04']

it('gives the nearest theme, laid over the default one, also to what is drawn above the screen', () => {
  const onMount = jest.fn()
  function Mounted() {
    // Runs once per mount: a provider that remounted its children on a new theme would count 2.
    useEffect(() => onMount(), [])
    return null
  }
  const draw = (color: string) => (
    <ThemeProvider theme={withAccent(color)}>
      <Mounted />
      <Accent name="outer" />
      <ThemeProvider theme={withAccent('green')}>
        <Accent name="inner" />
        <Portal>
          <Accent name="portal" />
        </Portal>
      </ThemeProvider>
    </ThemeProvider>
  )
  render(draw('blue'))
  screen.rerender(draw('red'))

  for (const text of [`outer red ${error}`, `inner green ${error}`, `portal green ${error}`]) {
    expect(screen.getByText(text)).toBeOnTheScreen()
  }
  expect(onMount).toHaveBeenCalledTimes(1)
})

it('follows a theme that is completed in place', () => {
  const theme = withAccent('blue')
  const draw = () => (
    <ThemeProvider theme={theme}>
      <Accent name="app" />
    </ThemeProvider>
  )
  render(draw())
  // Same object, new value: comparing by identity would keep showing blue.
  theme.Palette.accent['04'] = 'red'
  screen.rerender(draw())
  expect(screen.getByText(`app red ${error}`)).toBeOnTheScreen()
})
