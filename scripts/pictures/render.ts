// Renders the image files of `src/assets` from their drawings:
// `npx tsx scripts/pictures/render.ts [part of a name]`.
import { readFileSync, writeFileSync } from 'node:fs'

import { chromium, type Page } from '@playwright/test'

import { TONES } from '../../src/assets/art/shapes'
import { findChromium } from '../chromium.mjs'
import { type Animation, type Artwork, type Text } from './artwork'
import { encodeGif } from './gif'
import { animations } from './images/animations'
import { backgrounds } from './images/backgrounds'
import { banners } from './images/banners'
import { signs } from './images/signs'
import { situations } from './images/situations'
import { type Pixels } from './palette'
import { encodePng } from './png'
import { toSvg } from './svg'

const ASSETS = 'src/assets'
const FONTS = 'node_modules/@expo-google-fonts/figtree'
/**
 * The name and the number together make the font's path: SemiBold leads to
 * 600SemiBold/Figtree_600SemiBold.ttf.
 */
const FACES = { Regular: 400, Medium: 500, SemiBold: 600, Bold: 700 }

/**
 * The font travels inside the SVG as base64, because an SVG shown as an image cannot load other
 * files.
 */
const fontFace = (weight: keyof typeof FACES) => {
  const file = readFileSync(`${FONTS}/${FACES[weight]}${weight}/Figtree_${FACES[weight]}${weight}.ttf`)
  return `@font-face{font-family:Figtree;font-weight:${FACES[weight]};src:url(data:font/ttf;base64,${file.toString('base64')})}`
}

const writing = (texts: Text[]) => {
  // A set, so that a face used by several texts is embedded once.
  const weights = new Set(texts.map(({ weight = 'Regular' }) => weight))
  return {
    style: `<style>${[...weights].map(fontFace).join('')}</style>`,
    text: texts
      .map(
        ({ text, x, y, size, weight = 'Regular', tone = 'ink' }) =>
          `<text x="${x}" y="${y}" font-family="Figtree" font-weight="${FACES[weight]}" font-size="${size}" fill="${TONES[tone]}">${text}</text>`,
      )
      .join(''),
  }
}

const svgOf = ({ texts = [], ...picture }: Artwork, scale: number) => {
  const svg = toSvg(picture, scale)
  if (texts.length === 0) return svg
  const { style, text } = writing(texts)
  // Relies on toSvg writing a defs element even when there are no gradients. The texts go in last,
  // so they lie above the shapes.
  return svg.replace('<defs>', `<defs>${style}`).replace('</svg>', `${text}</svg>`)
}

type Format = 'pixels' | 'jpeg'

/** What the browser draws: bare pixels, or a finished JPEG. */
const draw = async (page: Page, picture: Artwork, format: Format = 'pixels'): Promise<Pixels> => {
  const { scale = 3, round = false } = picture
  // Whole pixels, since a canvas has no fractions: a side of 33.5 at scale 3 becomes 101.
  const [width, height] = [picture.width, picture.height].map((side) => Math.round(side * scale))
  const base64 = await page.evaluate(
    async ({ svg, width, height, round, format }) => {
      const image = new Image()
      image.src = `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`
      // Drawing before the image is decoded would leave the canvas empty.
      await image.decode()
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      const context = canvas.getContext('2d')
      if (!context) throw new Error('The browser cannot draw')
      // The clip must be set before the image is drawn; what lies outside the circle stays
      // transparent.
      if (round) {
        context.arc(width / 2, height / 2, width / 2, 0, 2 * Math.PI)
        context.clip()
      }
      context.drawImage(image, 0, 0, width, height)
      // Here the result holds the bytes of a finished file, not four bytes per pixel, so it must
      // not reach encodePng.
      if (format === 'jpeg') return canvas.toDataURL('image/jpeg', 0.85).split(',')[1]

      // The result of evaluate is passed between processes as text, so the pixels leave the page
      // as the base64 part of a data address.
      const { data } = context.getImageData(0, 0, width, height)
      const blob = new Blob([data])
      const address = await new Promise<string>((resolve) => {
        const reader = new FileReader()
        reader.addEventListener('load', () => resolve(String(reader.result)))
        reader.readAsDataURL(blob)
      })
      return address.split(',')[1]
    },
    { svg: svgOf(picture, scale), width, height, round, format },
  )
  // The copy gives the bytes a buffer of their own that starts at 0. A Buffer may sit somewhere
  // inside a shared pool, while reduceColors needs an offset divisible by 4.
  return { width, height, data: Uint8Array.from(Buffer.from(base64, 'base64')) }
}

const drawFrames = async (page: Page, { width, height, scale, frames, at }: Animation) => {
  const drawn: Pixels[] = []
  // Four frames are drawn at 0, 0.25, 0.5 and 0.75. The moment 1 is left out, so an animation that
  // ends where it began does not show that picture twice when it loops.
  for (let frame = 0; frame < frames; frame++)
    drawn.push(await draw(page, { width, height, scale, shapes: at(frame / frames) }))
  return drawn
}

const main = async () => {
  const [wanted = ''] = process.argv.slice(2)
  const browser = await chromium.launch({ executablePath: findChromium() })
  const page = await browser.newPage()

  // One object for all groups: a name used twice keeps the picture of the later group.
  const pictures = { ...signs, ...backgrounds, ...banners, ...situations }
  for (const [name, picture] of Object.entries(pictures)) {
    if (!name.includes(wanted)) continue
    // A JPEG's name already carries its ending, while the others get .png added below.
    const jpeg = name.endsWith('.jpeg')
    const drawn = await draw(page, picture, jpeg ? 'jpeg' : 'pixels')
    const file = jpeg ? Buffer.from(drawn.data) : encodePng(drawn)
    writeFileSync(`${ASSETS}/${jpeg ? name : `${name}.png`}`, file)
    console.log(`${name}: ${Math.round(file.length / 1024)} kB`)
  }
  for (const [name, animation] of Object.entries(animations)) {
    if (!name.includes(wanted)) continue
    const file = encodeGif(await drawFrames(page, animation), animation.seconds)
    writeFileSync(`${ASSETS}/${name}.gif`, file)
    console.log(`${name}: ${Math.round(file.length / 1024)} kB`)
  }
  // An open browser would keep this process from ending.
  await browser.close()
}

void main()
