/** `npm run gallery`: builds the kit's gallery and serves it. Neither of the app's bundles holds any of it. */
import { spawnSync } from 'node:child_process'
import { createReadStream, existsSync, mkdirSync, writeFileSync } from 'node:fs'
import { createServer } from 'node:http'
import { extname, join, normalize } from 'node:path'

const root = join(__dirname, '..')
const folder = process.env.GALLERY_FOLDER ?? join(root, 'dist', 'gallery')
const port = Number(process.env.PORT ?? 4399)

/**
 * The script stands below `#root`, so that element exists by the time the bundle runs. Its address
 * must match the name given to `--bundle-output` below.
 */
const PAGE = `<!doctype html>
<html lang="es">
  <head>
    <meta charset="utf-8" />
    <meta name="viewport" content="width=device-width, initial-scale=1" />
    <title>Kit</title>
    <style>html, body, #root { height: 100%; margin: 0 } #root { display: flex }</style>
  </head>
  <body>
    <div id="root"></div>
    <script src="/gallery.js"></script>
  </body>
</html>
`

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
}

mkdirSync(folder, { recursive: true })
/**
 * Blocks until the bundler has ended, so the page is neither written nor served beside a half-made
 * bundle. Its normal output is dropped; its errors still reach the terminal.
 */
const { status } = spawnSync(
  'npx',
  [
    'expo',
    'export:embed',
    '--platform',
    'web',
    '--dev',
    'false',
    '--entry-file',
    'mobile-ui/gallery/index.tsx',
    '--bundle-output',
    join(folder, 'gallery.js'),
    '--assets-dest',
    folder,
  ],
  {
    cwd: root,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  },
)
// The status is null when a signal ended the command or it could not be started, which counts as a
// failure too.
if (status !== 0) process.exit(status ?? 1)
writeFileSync(join(folder, 'index.html'), PAGE)

// With `--build-only` no server keeps the process alive, so it ends once the files are written.
if (!process.argv.includes('--build-only')) {
  createServer((request, response) => {
    const { pathname } = new URL(request.url ?? '/', 'http://localhost')
    const file = join(folder, normalize(decodeURIComponent(pathname)))
    // An address without a file behind it gets the gallery's page instead of an error, just as `/`
    // does.
    const found = pathname !== '/' && file.startsWith(folder) && existsSync(file)
    const served = found ? file : join(folder, 'index.html')
    // Goes by the file that is sent, not by the address asked for: an unknown path that falls back
    // to `index.html` must still arrive as HTML.
    response.setHeader('content-type', TYPES[extname(served)] ?? 'application/octet-stream')
    createReadStream(served).pipe(response)
  }).listen(port, '127.0.0.1', () => console.log(`The gallery is ready: http://localhost:${port}`))
}
