/*
 * Drives `MultipleFilePicker` through its upload button, with the platform's picker and file
 * reading mocked so that each test decides which documents come back. `Owner` keeps the value as a
 * form would, hands it back to the picker and can reset it to null. The tests then compare the
 * listed names and the recorded callbacks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useState } from 'react'

import { pickDocuments } from '@platform/pickers'

import { QVButton } from '../QVButton'
import { MultipleFilePicker, type FilesValue } from './index'

// The name decides the outcome: `roto.csv` cannot be read, `enorme.csv` turns out to have 101
// bytes, one above the limit of 100, and other names have 10.
jest.mock('@platform/files', () => ({
  readContent: async (uri: string) => {
    if (uri === 'roto.csv') throw new Error('unreadable')
    const size = uri === 'enorme.csv' ? 101 : 10
    return { size, type: 'text/csv', data: { size, type: 'text/csv' } }
  },
}))
jest.mock('@platform/images', () => ({ encodeAsJpeg: jest.fn() }))
jest.mock('@platform/pickers', () => ({ pickDocuments: jest.fn() }))

/**
 * `size` is what the picker claims; left out, the size is known only from the content.
 */
const document = (name: string, size?: number) => ({ uri: name, name, size, type: 'text/csv' })

const onError = jest.fn()
const onMaxSizeError = jest.fn()
const onChange = jest.fn()

function Owner({ maxFiles = 2 }) {
  const [value, setValue] = useState<FilesValue | null>(null)
  return (
    <>
      <QVButton onPress={() => setValue(null)}>Restablecer</QVButton>
      <MultipleFilePicker
        maxFileByteSize={100}
        maxFiles={maxFiles}
        onChange={(next) => {
          // Records the number of files alone, which keeps the expected calls short.
          onChange(next?.files?.length ?? 0)
          setValue(next)
        }}
        onError={onError}
        onMaxSizeError={onMaxSizeError}
        value={value}
      />
    </>
  )
}

async function pick(...documents: ReturnType<typeof document>[]) {
  // Files are the one source enabled by default, so the press goes to the picker without a sheet.
  // The async `act` lets the mocked promises settle before the test goes on.
  jest.mocked(pickDocuments).mockResolvedValue(documents)
  await act(async () => fireEvent.press(screen.getByText('Subir archivo')))
}

beforeAll(() => {
  // The platform's own file needs its native side.
  Object.assign(globalThis, {
    File: class {
      constructor(
        readonly parts: unknown,
        readonly name: string,
      ) {}
    },
  })
})
beforeEach(() => jest.clearAllMocks())

it('goes on after a document that is refused', async () => {
  render(<Owner />)
  // One document for each outcome: unreadable, too large once read, too large by its claimed size,
  // and accepted. The good one comes last, so it is listed only if the refusals before it did not
  // end the loop.
  await pick(document('roto.csv'), document('enorme.csv'), document('grande.csv', 101), document('uno.csv'))
  expect(onError.mock.calls).toEqual([['No se pudo obtener el archivo']])
  expect(onMaxSizeError.mock.calls).toEqual([[100], [100]])
  expect(screen.getByText('uno.csv')).toBeTruthy()
  expect(onChange.mock.calls).toEqual([[1]])
})

it('says that documents were left out only when they were', async () => {
  render(<Owner />)
  await pick(document('uno.csv'), document('dos.csv'))
  // Two documents fill the two places exactly, so nothing was left out.
  expect(onError).not.toHaveBeenCalled()
  fireEvent.press(screen.getByLabelText('Eliminar uno.csv'))
  await pick(document('dos.csv'), document('tres.csv'), document('cuatro.csv'))
  expect(onError.mock.calls).toEqual([['Algunos archivos no se agregaron por superar el máximo permitido']])
  // Each accepted document makes its own call: 1 and 2 for the first pick, 1 after the deletion,
  // and 2 for the single place that was free.
  expect(onChange.mock.calls.flat()).toEqual([1, 2, 1, 2])
})

it('forgets its files when the form is reset', async () => {
  render(<Owner />)
  await pick(document('uno.csv'))
  fireEvent.press(screen.getByText('Restablecer'))
  expect(screen.queryByText('uno.csv')).toBeNull()
  await pick(document('dos.csv'))
  // The second 1 shows that counting starts again after the reset; a remembered file would have
  // made it 2.
  expect(onChange.mock.calls.flat()).toEqual([1, 1])
})
