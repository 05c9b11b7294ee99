/*
 * Checks how an image derives its height from answers that arrive late, out of order or without a
 * usable size. `Image.getSize` is replaced by a mock that stores each callback by address, so the
 * test decides when to answer.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Image } from 'react-native'

import { QVImage } from './index'

const answers: Record<string, (width: number, height: number) => void> = {}
const getSize = jest.spyOn(Image, 'getSize').mockImplementation((address, answer) => {
  answers[address] = answer
  return undefined
})

const draw = (uri: string) => (
  <QVImage source={{ uri }} testID="image" widthSize={230} onGetSize={() => undefined} />
)

it('takes its height from the image that it shows now, asked for once', () => {
  render(draw('old'))
  expect(screen.getByTestId('image')).toHaveStyle({ width: 230, height: 230 })

  // 460 by 300 drawn 230 wide gives 300 * 230 / 460 = 150. The late answer for the old address and
  // the one with a width of 0 must not change that.
  screen.rerender(draw('new'))
  act(() => answers.new(460, 300))
  act(() => answers.old(100, 100))
  act(() => answers.new(0, 300))
  screen.rerender(draw('new'))

  expect(screen.getByTestId('image')).toHaveStyle({ width: 230, height: 150 })
  expect(getSize).toHaveBeenCalledTimes(2)
})
