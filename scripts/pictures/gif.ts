/*
 * Writes a list of frames as one looping GIF. `reduceColors` brings all frames down to one shared
 * palette, which is stored once, and gives each frame as indexes into it; `compress` then packs
 * those indexes frame by frame. The first frame's size is written for every frame, so all must
 * have the same.
 */
import { type Pixels, reduceColors } from './palette'

const COLORS = 256
const LAST_CODE = 4095

/** The variable-length codes of the GIF format, in blocks of up to 255 bytes. */
const compress = (indexes: Uint8Array): Buffer => {
  const bytes: number[] = []
  const [clear, end] = [COLORS, COLORS + 1]
  let [bits, held, width, next] = [0, 0, 9, end + 1]
  let known = new Map<number, number>()

  // Codes are 9 to 12 bits wide and fill the bytes from the lowest bit up; what doesn't fill a
  // byte waits in `held` for the next code.
  const write = (code: number) => {
    held |= code << bits
    bits += width
    for (; bits >= 8; bits -= 8) {
      bytes.push(held & 255)
      held >>>= 8
    }
  }

  write(clear)
  let prefix = indexes[0]
  for (const index of indexes.subarray(1)) {
    // One number for "known run plus next color", unique because an index stays below 256: run 258
    // followed by color 3 is 66051.
    const longer = prefix * COLORS + index
    const code = known.get(longer)
    if (code !== undefined) {
      prefix = code
      continue
    }
    write(prefix)
    // Codes can't exceed 12 bits. Once 4095 is taken, the clear code tells the reader to forget
    // its table, and both sides start again at 9 bits.
    if (next > LAST_CODE) {
      write(clear)
      known = new Map()
      ;[width, next] = [9, end + 1]
    } else {
      // Widens just before code 512, 1024 or 2048 is given out. The reader builds its table one
      // step behind, so an earlier or later change would garble all that follows.
      if (next === 1 << width) width++
      known.set(longer, next++)
    }
    prefix = index
  }
  write(prefix)
  write(end)
  if (bits > 0) bytes.push(held & 255)

  const blocks: Buffer[] = []
  for (let start = 0; start < bytes.length; start += 255) {
    const block = bytes.slice(start, start + 255)
    blocks.push(Buffer.from([block.length, ...block]))
  }
  return Buffer.concat([Buffer.from([8]), ...blocks, Buffer.from([0])])
}

const short = (value: number) => [value & 255, value >>> 8]

/** An endless animation; every frame covers the last one. */
export const encodeGif = (frames: Pixels[], seconds: number): Buffer => {
  const [{ width, height }] = frames
  const { colors, indexed } = reduceColors(frames)
  const table = Buffer.alloc(COLORS * 3)
  colors.forEach((color, index) =>
    table.set([color & 255, (color >>> 8) & 255, (color >>> 16) & 255], index * 3),
  )
  // Hundredths of a second, in whole numbers: 2 seconds over 16 frames are 12.5, stored as 13, so
  // the loop lasts 2.08 seconds.
  const delay = short(Math.round((seconds * 100) / frames.length))

  return Buffer.concat([
    Buffer.from('GIF89a', 'latin1'),
    Buffer.from([...short(width), ...short(height), 0xf7, 0, 0]),
    table,
    Buffer.from([0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0', 'latin1'), 3, 1, 0, 0, 0]),
    ...indexed.flatMap((indexes) => [
      Buffer.from([0x21, 0xf9, 4, 4, ...delay, 0, 0]),
      Buffer.from([0x2c, 0, 0, 0, 0, ...short(width), ...short(height), 0]),
      compress(indexes),
    ]),
    Buffer.from([0x3b]),
  ])
}
