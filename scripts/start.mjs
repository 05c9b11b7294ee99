// `npm start`: builds the browser version when a source changed, then serves it with the local backend.
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

import { exportApp, root } from './exportApp.mjs'

const DEFAULT_PORT = 4300
const web = join(root, 'dist', 'web')
const stamp = join(root, 'dist', 'web.built')
const SOURCES = ['index.ts', 'app.config.js', 'development.env', 'package-lock.json', 'scripts/appConfig.ts']
const FOLDERS = ['src', 'common', 'platform', 'mobile-ui', 'forms-engine', 'smart-bill']

const newest = (path) => {
  const stat = statSync(path)
  if (!stat.isDirectory()) return stat.mtimeMs
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))))
}

const port = Number(process.env.PORT ?? DEFAULT_PORT)
if (!Number.isInteger(port) || port < 1 || port > 65535) {
  console.error(`PORT must be a number from 1 to 65535, not "${process.env.PORT}".`)
  process.exit(1)
}

const changed = Math.max(...[...SOURCES, ...FOLDERS].map((name) => newest(join(root, name))))
if (!existsSync(stamp) || Number(readFileSync(stamp, 'utf8')) < changed) {
  console.log('Building the browser version (about a minute)…')
  const { code, output } = await exportApp('web', web)
  if (code !== 0) {
    console.error(output)
    process.exit(code)
  }
  writeFileSync(stamp, String(changed))
}

const { startBackend } = await import('../backend/server.ts')

try {
  const { address } = await startBackend({ port, web, log: (line) => console.log(line) })
  console.log(`
The app is ready: ${address}
Sample customer:  lucia.ferreyra@example.com
Password:         Demo1234

Codes that the backend would send by e-mail or SMS appear here. Ctrl+C stops it.
`)
} catch (error) {
  if (error?.code !== 'EADDRINUSE') throw error
  console.error(`Port ${port} is taken. Stop what uses it, or choose another one: PORT=${port + 1} npm start`)
  process.exit(1)
}
