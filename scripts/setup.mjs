// Installs what is missing before a command runs. Uses Node alone, since nothing may be installed yet.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, lstatSync, readFileSync, writeFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

import { findChromium } from './chromium.mjs'

const root = join(dirname(fileURLToPath(import.meta.url)), '..')
/**
 * Holds the hash of the lock file last installed. It lies inside node_modules, so deleting that
 * folder also forgets the installation.
 */
const marker = join(root, 'node_modules', '.installed')

const [major, minor] = process.versions.node.split('.').map(Number)
// 20.18 is refused, while 20.19 and 21.0 pass.
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Node 20.19 or newer is needed; this is ${process.versions.node}.`)
  process.exit(1)
}

const lock = createHash('sha256')
  .update(readFileSync(join(root, 'package-lock.json')))
  .digest('hex')

/**
 * A missing folder gives undefined instead of an error, and so counts as not shared and gets
 * installed.
 */
const isShared = lstatSync(join(root, 'node_modules'), { throwIfNoEntry: false })?.isSymbolicLink()
// Packages behind a link belong to another copy of the project, which `npm ci` would empty.
if (!isShared && (!existsSync(marker) || readFileSync(marker, 'utf8') !== lock)) {
  console.log('Installing the packages…')
  const install = ['ci', '--no-audit', '--no-fund', '--loglevel=error']
  if (spawnSync('npm', install, { cwd: root, stdio: 'inherit' }).status !== 0) {
    console.error('The packages could not be installed; npm says above why.')
    process.exit(1)
  }
  // Written only after npm succeeded, so a failed installation is tried again next time.
  writeFileSync(marker, lock)
}

if (process.argv.includes('--browser') && !findChromium()) {
  const isRoot = process.getuid?.() === 0
  // Installing needs root and apt-get; where that command is missing, the status is null and the
  // step is skipped.
  const installs = isRoot && spawnSync('apt-get', ['--version']).status === 0
  if (installs) {
    console.log('Installing Chromium…')
    const quiet = {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    }
    spawnSync('apt-get', ['update', '-qq'], quiet)
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], quiet)
  }
  // Looks again instead of judging by apt-get's result, which also covers the case where nothing
  // could be installed.
  if (!findChromium()) {
    console.error('Chromium is needed for the browser tests: install it, or set CHROMIUM_PATH to one.')
    process.exit(1)
  }
}
