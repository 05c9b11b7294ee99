/** Flat drawings need few colours: a table of 256 makes their files a third as large. */
export type Pixels = { width: number; height: number; data: Uint8Array }
export type Indexed = { colors: Uint32Array; indexes: Uint8Array }

type Counted = { color: number; count: number }

/**
 * Bit offsets of a pixel's bytes: read as one little-endian number, red is lowest and opacity
 * highest, so opacity divides boxes just as a colour does.
 */
const CHANNELS = [0, 8, 16, 24]
const channel = (color: number, shift: number) => (color >>> shift) & 255

const widest = (box: Counted[]) => {
  const ranges = CHANNELS.map((shift) => {
    let [low, high] = [255, 0]
    for (const { color } of box) {
      low = Math.min(low, channel(color, shift))
      high = Math.max(high, channel(color, shift))
    }
    return high - low
  })
  const range = Math.max(...ranges)
  return { range, shift: CHANNELS[ranges.indexOf(range)] }
}

const pixelsOf = (box: Counted[]) => box.reduce((sum, { count }) => sum + count, 0)

/** Each box of similar colours is shown as its most frequent one, so that flat areas keep their exact colour. */
export const reduceColors = (
  pictures: Pixels[],
  size = 256,
): { colors: Uint32Array; indexed: Uint8Array[] } => {
  // Reads the same memory as one number per pixel; the constructor throws unless byteOffset is a
  // multiple of 4.
  const views = pictures.map(({ data }) => new Uint32Array(data.buffer, data.byteOffset, data.length / 4))
  const counts = new Map<number, number>()
  for (const view of views) for (const color of view) counts.set(color, (counts.get(color) ?? 0) + 1)

  let boxes: Counted[][] = [[...counts].map(([color, count]) => ({ color, count }))]
  while (boxes.length < size) {
    const scored = boxes.map((box) => ({ box, ...widest(box), pixels: pixelsOf(box) }))
    // The root dampens size: a range of 100 over 400 pixels scores 2000 and beats a range of 10
    // over 10,000 pixels, which scores 1000.
    const next = scored.reduce((best, box) =>
      box.range * Math.sqrt(box.pixels) > best.range * Math.sqrt(best.pixels) ? box : best,
    )
    // A best range of 0 means that no box has two colours left to part, so the table may stay
    // shorter than size.
    if (next.range === 0) break
    const sorted = next.box.toSorted((a, b) => channel(a.color, next.shift) - channel(b.color, next.shift))
    const [low, high] = [sorted[0], sorted[sorted.length - 1]].map(({ color }) => channel(color, next.shift))
    // Cuts halfway through the range, not at the median: 10, 20 and 200 have the midpoint 105, so
    // 200 goes alone. As low and high differ, neither half is empty.
    const middle = sorted.findIndex(({ color }) => channel(color, next.shift) > (low + high) / 2)
    boxes = boxes.filter((box) => box !== next.box)
    boxes.push(sorted.slice(0, middle), sorted.slice(middle))
  }

  // Indexes are stored as bytes, so size must not exceed 256.
  const places = new Map<number, number>()
  const colors = Uint32Array.from(
    boxes.map((box, index) => {
      for (const { color } of box) places.set(color, index)
      return box.reduce((best, entry) => (entry.count > best.count ? entry : best)).color
    }),
  )
  return { colors, indexed: views.map((view) => Uint8Array.from(view, (color) => places.get(color) ?? 0)) }
}
