/*
 * Checks how a picture is placed in its box, which of the app's banners are shown and opened, and
 * when the backend's banners are requested. Picture measuring, network answers and the opening of
 * links are replaced, so the tests decide what comes back.
 */
import type { ReactElement } from 'react'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'
import { Provider } from 'react-redux'

import { AppTheme } from '@app/components/theme'
import { createAppStore } from '@app/store'
import { ThemeProvider } from '@kit'
import { openAddress } from '@platform/links'
import { network } from '@platform/testing/network'

import { placeImage } from './AlignedImage'
import { CarouselBannerV0 } from './V0'
import { CarouselBannerV1 } from './V1'

jest.mock('@platform/links', () => ({ openAddress: jest.fn(async () => undefined) }))

/**
 * A store can be handed in so that its state outlives one render; otherwise each call starts with
 * a new one.
 */
const show = (card: ReactElement, store = createAppStore()) =>
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>{card}</Provider>
    </ThemeProvider>,
  )

// Every picture measures 300 by 100, a ratio of 3, and the answer comes at once.
beforeEach(() => {
  network.reset()
  jest.spyOn(Image, 'getSize').mockImplementation((_address, settle) => settle?.(300, 100))
})

// The box is 400 by 150. By height, a ratio of 2 gives 150 × 2 = 300, narrower than the box, so
// `left` yields to the centre; a ratio of 4 gives 600 and `left` holds. By width, 400 equals the
// box and isn't smaller, so `left` holds too.
it.each([
  { fixed: 'height', ratio: 2, align: 'left', width: 300, alignItems: 'center' },
  { fixed: 'height', ratio: 4, align: 'left', width: 600, alignItems: 'flex-start' },
  { fixed: 'width', ratio: 4, align: 'left', width: 400, alignItems: 'flex-start' },
] as const)(
  'places a picture of $ratio by its fixed $fixed',
  ({ fixed, ratio, align, width, alignItems }) => {
    const placed = placeImage({ width: 400, height: 150 }, ratio, {
      fixedDimension: fixed,
      horizontalAlign: align,
    })
    expect(placed).toMatchObject({ size: { width }, alignItems })
  },
)

// The first set asks for a prepaid account and is passed over. Both banners of the second are
// pressed, but only the `https` address may reach `openAddress`.
it('shows the first set that applies, and opens only what has a link', () => {
  const sets = [
    {
      accountConditions: [{ is_prepaid: true }],
      images: [{ id: 1, bannerNumber: 1, href: 'https://a.example' }],
    },
    {
      images: [
        { id: 2, bannerNumber: 2, href: 'https://b.example' },
        { id: 3, bannerNumber: 3, href: 'javascript:alert(1)' },
      ],
    },
  ]
  show(<CarouselBannerV0 sets={sets} />)
  for (const banner of screen.getAllByRole('button')) fireEvent.press(banner)
  expect(jest.mocked(openAddress).mock.calls).toEqual([['https://b.example']])
})

// Each number is the total of requests after that mount. The failed first answer leaves the code
// unknown, so the second mount asks again; the empty list it gets counts as known, so the third
// asks nothing.
it('asks for a code until it is known, and stays away without banners', async () => {
  const path = '/api/v1/carrousels/inicio'
  network.answer('GET', path, { status: 500 }, { body: { carrousel: { elements: [] } } })
  const store = createAppStore()
  for (const asked of [1, 2, 2]) {
    const { unmount } = show(<CarouselBannerV1 code="inicio" label="Novedades" />, store)
    // Lets the request settle before the counts are read, with React applying the updates inside
    // `act`.
    await act(() => new Promise((resolve) => setTimeout(resolve, 20)))
    expect(network.requests).toHaveLength(asked)
    expect(screen.queryByText('Novedades')).toBeNull()
    unmount()
  }
})
