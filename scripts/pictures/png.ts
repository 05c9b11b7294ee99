/*
 * Turns RGBA pixels into a PNG: the palette step gives a colour table and one index per pixel, and
 * each part is wrapped in a chunk with its length and checksum. The format wants the table before
 * its opacities, and both before the image data.
 */
import { crc32, deflateSync } from 'node:zlib'

import { type Pixels, reduceColors } from './palette'

/**
 * The length counts the data alone, while the checksum covers the type as well.
 */
const chunk = (type: string, data: Uint8Array) => {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data])
  const length = Buffer.alloc(4)
  length.writeUInt32BE(data.length)
  const check = Buffer.alloc(4)
  check.writeUInt32BE(crc32(body))
  return Buffer.concat([length, body, check])
}

/** A PNG file with a table of colours. */
export const encodePng = (pixels: Pixels): Buffer => {
  const { width, height } = pixels
  const { colors, indexed } = reduceColors([pixels])
  const [indexes] = indexed

  const header = Buffer.alloc(13)
  header.writeUInt32BE(width, 0)
  header.writeUInt32BE(height, 4)
  header.set([8, 3, 0, 0, 0], 8)

  // Each row starts with a filter byte, left at 0 for no filter: at width 3, row 1 begins at byte
  // 4 and its pixels at byte 5.
  const rows = Buffer.alloc((width + 1) * height)
  for (let row = 0; row < height; row++)
    rows.set(indexes.subarray(row * width, (row + 1) * width), row * (width + 1) + 1)

  const table = Uint8Array.from(
    [...colors].flatMap((color) => [color & 255, (color >>> 8) & 255, (color >>> 16) & 255]),
  )
  const opacity = Uint8Array.from(colors, (color) => color >>> 24)

  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', header),
    chunk('PLTE', table),
    ...(opacity.some((value) => value < 255) ? [chunk('tRNS', opacity)] : []),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', new Uint8Array()),
  ])
}
