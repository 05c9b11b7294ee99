// Copies the outlines of the pictograms that the app's pictures use out of the icon family into one compact
// module: `npx tsx scripts/pictures/iconFamily.ts`. Run it after naming a new one in the picture registry.
import { execFileSync } from 'node:child_process'
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'

const SOURCES = ['src/components/AssetRegistry', 'src/assets/art', 'scripts/pictures']
const FAMILY = 'node_modules/@tabler/icons-react-native/dist/esm/icons'
const TARGET = 'src/assets/art/iconFamily.ts'

type Attributes = Record<string, string>

/**
 * An absent attribute counts as 0, so a `rect` without `rx` gets square corners.
 */
const numbers = (attributes: Attributes, ...names: string[]) =>
  names.map((name) => Number(attributes[name] ?? 0))

/**
 * Turns each kind of SVG element into path data. A tag that has no entry here makes `outlineOf`
 * throw, which ends the run before the target is written.
 */
const outlines: Record<string, (attributes: Attributes) => string> = {
  path: ({ d }) => d,
  circle: (attributes) => {
    const [x, y, r] = numbers(attributes, 'cx', 'cy', 'r')
    // Two half circles from the leftmost point, since a single arc can't end where it began.
    // Center 12, 12 with radius 9 gives `M3 12`, then 18 to the right and 18 back.
    return `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`
  },
  line: (attributes) => {
    const [x1, y1, x2, y2] = numbers(attributes, 'x1', 'y1', 'x2', 'y2')
    return `M${x1} ${y1}L${x2} ${y2}`
  },
  rect: (attributes) => {
    const [x, y, w, h, r] = numbers(attributes, 'x', 'y', 'width', 'height', 'rx')
    // Clockwise from the top left corner. The straight parts are shorter by both radii: width 18
    // with `rx` 2 leaves an edge of 14.
    return `M${x + r} ${y}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${2 * r - w}a${r} ${r} 0 0 1 ${-r} ${-r}v${2 * r - h}a${r} ${r} 0 0 1 ${r} ${-r}`
  },
  // Further pairs of coordinates after an `M` count as lines, so the points can stay as they are.
  polyline: ({ points }) => `M${points}`,
}

const outlineOf = (file: string) => {
  // The module is read as text and not run: what stands between the first `[[` and the last `)`
  // has to be valid JSON.
  const source = readFileSync(file, 'utf8')
  const nodes: [string, Attributes][] = JSON.parse(
    source.slice(source.indexOf('[['), source.lastIndexOf(')')),
  )
  // The outlines are joined into one path, where a leading small `m` would count from the end of
  // the outline before it; hence the capital.
  return nodes
    .map(([tag, attributes]) => outlines[tag](attributes))
    .map((d) => d.trim().replace(/^m/, 'M'))
    .join('')
}

/**
 * `arrow-left` becomes `IconArrowLeft.mjs`.
 */
const fileOf = (name: string) =>
  `${FAMILY}/Icon${name.replace(/(^|-)(\w)/g, (_, __, letter: string) => letter.toUpperCase())}.mjs`

/**
 * Only `.ts` files are searched, so a pictogram named in a `.tsx` file isn't found.
 */
const text = SOURCES.flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => `${folder}/${file}`),
)
  .filter((file) => file.endsWith('.ts') && file !== TARGET && !file.endsWith('/iconFamily.ts'))
  .map((file) => readFileSync(file, 'utf8'))
  .join('\n')

/**
 * Finds names by their spelling in the source: the name must be the first argument, written out in
 * single quotes. One that is passed in a variable is missed.
 */
const named = [...text.matchAll(/\b(?:line|solid|ring|tile|icon|disc)\(\s*'([a-z0-9-]+)'/g)].map(
  ([, name]) => name,
)
/**
 * Sorted and without duplicates, so the result doesn't depend on the order of the files. A name
 * that the family has no file for is left out without a message.
 */
const rows = [...new Set(named)]
  .sort()
  .filter((name) => existsSync(fileOf(name)))
  .map((name) => `  '${name}': '${outlineOf(fileOf(name))}',`)

writeFileSync(
  TARGET,
  `// Made by scripts/pictures/iconFamily.ts. Outlines of Tabler Icons (MIT licence, Paweł Kuna).
export const iconFamily = {
${rows.join('\n')}
}
`,
)
execFileSync('npx', ['oxfmt', TARGET])
