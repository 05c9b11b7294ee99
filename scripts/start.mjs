// `npm start`: serves the browser version with the local backend, and builds it anew when something changed.
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'

import { startBackend } from '../backend/server.ts'
import { readBuildKeys } from '../src/config/buildKeyRules.ts'
import { exportApp, root } from './exportApp.mjs'

const DEFAULT_PORT = 4300
const web = join(root, 'dist', 'web')
const stamp = join(root, 'dist', 'web.built')
const SOURCES = [
  'index.ts',
  'app.config.js',
  'package-lock.json',
  'scripts/appConfig.ts',
  'src',
  'common',
  'platform',
  'mobile-ui',
  'forms-engine',
  'smart-bill',
]

const fail = (message, code = 1) => {
  console.error(message)
  process.exit(code)
}

const newest = (path) => {
  const stat = statSync(path)
  if (!stat.isDirectory()) return stat.mtimeMs
  return Math.max(stat.mtimeMs, ...readdirSync(path).map((name) => newest(join(path, name))))
}

/** What the build is made of: the newest source, and the keys that travel inside the app. */
function describeBuild() {
  if (!process.env.ENV_NAME) process.loadEnvFile(join(root, 'development.env'))
  const sources = SOURCES.map((name) => join(root, name)).filter(existsSync)
  const build = [Math.max(...sources.map(newest)), readBuildKeys(process.env)]
  return createHash('sha256').update(JSON.stringify(build)).digest('hex')
}

const port = Number(process.env.PORT ?? DEFAULT_PORT)
if (!Number.isInteger(port) || port < 1 || port > 65535)
  fail(`PORT must be a number from 1 to 65535, not "${process.env.PORT}".`)

let build
try {
  build = describeBuild()
} catch (error) {
  fail(error.message)
}

// Before the build, so that nobody waits a minute to learn that the port is taken.
const { address } = await startBackend({ port, web, log: (line) => console.log(line) }).catch((error) => {
  if (error?.code !== 'EADDRINUSE') throw error
  fail(`Port ${port} is taken. Stop what uses it, or choose another one: PORT=${port + 1} npm start`)
})

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== build) {
  console.log('Building the browser version (about a minute)…')
  const { code, output } = await exportApp('web', web)
  if (code !== 0) fail(output, code)
  writeFileSync(stamp, build)
}

console.log(`
The app is ready: ${address}
Sample customer:  lucia.ferreyra@example.com
Password:         Demo1234

Codes that the backend would send by e-mail or SMS appear here. Ctrl+C stops it.
`)
