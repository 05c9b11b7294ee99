// `npm run bench`: time to the first usable screen beside that of an empty app with the same libraries, the
// signed-in start until the balance stands beside a single job of the same backend, and the size of both bundles.
// All is built and measured in one run, turn by turn, on this machine.
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

import { chromium } from '@playwright/test'

import { findChromium } from './chromium.mjs'
import { exportApp, root, run } from './exportApp.mjs'

const ROUNDS = 15
const AIM = 1.25
/** How often a signed-in start is timed, for each delay of the answers in ms. */
const START_ROUNDS = 5
const DELAYS = [0, 300]
const START_AIM = 1.5

/** What the app's start loads; the empty app loads it too and then shows one line of text. */
const LIBRARIES = [
  'react-native-gesture-handler',
  'react-native-reanimated',
  'react-native-safe-area-context',
  'react-native-keyboard-controller',
  'react-native-svg',
  'react-native-drawer-layout',
  '@react-navigation/native',
  '@react-navigation/stack',
  '@react-navigation/bottom-tabs',
  'redux',
  'redux-thunk',
  'react-redux',
  'redux-form',
  'reselect',
  'apisauce',
  'dayjs',
  'numeral',
  '@ronradtke/react-native-markdown-display',
]

const temporary = mkdtempSync(join(tmpdir(), 'kalvexdigital-bench-'))
const empty = join(temporary, 'empty')

function writeEmptyApp() {
  mkdirSync(empty)
  // Without this app's own bundler settings, which load a library at its first use: here nothing uses them.
  for (const name of ['package.json', 'babel.config.js']) cpSync(join(root, name), join(empty, name))
  symlinkSync(join(root, 'node_modules'), join(empty, 'node_modules'))
  writeFileSync(join(empty, 'app.json'), JSON.stringify({ expo: { name: 'empty', slug: 'empty' } }))
  writeFileSync(
    join(empty, 'index.ts'),
    `${LIBRARIES.map((name) => `import '${name}'`).join('\n')}
import { createElement } from 'react'
import { AppRegistry, Text } from 'react-native'
AppRegistry.registerComponent('empty', () => () => createElement(Text, null, 'Iniciar sesión'))
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') })
`,
  )
}

const bytesOf = (folder) =>
  readdirSync(folder, { recursive: true })
    .filter((name) => /\.(js|hbc)$/.test(name))
    .reduce((sum, name) => sum + statSync(join(folder, name)).size, 0)

const megabytes = (bytes) => `${(bytes / 1024 / 1024).toFixed(1)} MB`

/** Runs in the page, since a test's own looks at it are up to half a second apart. */
const watchForFirstScreen = () => {
  const look = () => {
    if (document.body?.innerText.includes('Iniciar sesión')) globalThis.shownAt = performance.now()
    else requestAnimationFrame(look)
  }
  look()
}

async function timeToFirstScreen(browser, address) {
  const context = await browser.newContext({ viewport: { width: 412, height: 915 } })
  const page = await context.newPage()
  await page.addInitScript(watchForFirstScreen)
  await page.goto(address, { waitUntil: 'commit' })
  const time = await page.waitForFunction(() => globalThis.shownAt)
  const shownAt = await time.jsonValue()
  await context.close()
  return shownAt
}

/** How long a request of the app takes when it is sent alone; of a job, until its result has come. */
async function timeAlone(request) {
  const began = performance.now()
  let answer = await fetch(request.url(), { headers: await request.allHeaders() })
  const { token, url } = await answer.json()
  while (url && (answer.url !== url || answer.status === 202)) {
    if (answer.status === 202) await new Promise((resolve) => setTimeout(resolve, 1000))
    answer = await fetch(url, { headers: { Authorization: token } })
  }
  return performance.now() - began
}

/** From the opening of the app by a signed-in customer until the balance stands, and what it can't go below. */
async function timeSignedInStart(browser, { address, state }) {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } })
  const requests = new Map()
  page.on('request', (request) => requests.set(new URL(request.url()).pathname, request))
  await page.goto(address)
  await page.getByRole('button', { name: 'Iniciar sesión' }).click()
  await page.locator('input').nth(0).fill('lucia.ferreyra@example.com')
  await page.locator('input').nth(1).fill('Demo1234')
  await page.getByRole('button', { name: 'Iniciar sesión' }).last().click()
  await page.getByRole('button', { name: 'Entendido' }).click()

  // Real jobs aren't ready at the first look.
  state.jobTime = 1000
  const times = []
  for (const delay of DELAYS) {
    state.faults.splice(0, state.faults.length, { match: /api|async_request|health/, delay })
    const starts = []
    const floors = []
    for (let round = 0; round < START_ROUNDS; round += 1) {
      const began = performance.now()
      await page.reload({ waitUntil: 'commit' })
      await page.getByText('Estás al día').waitFor()
      starts.push(performance.now() - began)
      floors.push(
        (await timeAlone(requests.get('/health_check/all'))) +
          (await timeAlone(requests.get('/api/v1/users/async'))),
      )
    }
    times.push({ delay, start: Math.min(...starts), floor: Math.min(...floors) })
  }
  await page.close()
  return times
}

const describeStart = ({ delay, floor, start }) =>
  `balance, signed in    ${Math.round(start)} ms with answers after ${delay} ms, a health check and a job ${Math.round(floor)} ms: ${(start / floor).toFixed(2)} times (aim: ${START_AIM})`

const orFail = ({ code, output }) => {
  if (code !== 0) throw new Error(output.slice(-5000))
}

try {
  console.log('Building both apps…')
  writeEmptyApp()
  const folders = {
    app: join(temporary, 'app'),
    android: join(temporary, 'android'),
    empty: join(temporary, 'web'),
  }
  orFail(await exportApp('web', folders.app))
  orFail(await exportApp('android', folders.android))
  orFail(await run('npx', ['expo', 'export', '-p', 'web', '--output-dir', folders.empty], { cwd: empty }))

  const { startBackend } = await import('../backend/server.ts')
  const servers = {
    app: await startBackend({ port: 0, web: folders.app }),
    empty: await startBackend({ port: 0, web: folders.empty }),
  }
  const browser = await chromium.launch({ executablePath: findChromium() })
  const times = { app: [], empty: [] }
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const name of ['empty', 'app']) {
      const time = await timeToFirstScreen(browser, servers[name].address)
      // The first round warms the browser up.
      if (round > 0) times[name].push(time)
    }
  }
  const starts = await timeSignedInStart(browser, servers.app)
  await browser.close()
  await Promise.all(Object.values(servers).map((server) => server.close()))

  // Whatever else the machine does can only add to a time.
  const [app, other] = [Math.min(...times.app), Math.min(...times.empty)]
  console.log(`
first usable screen   ${Math.round(app)} ms, an empty app ${Math.round(other)} ms: ${(app / other).toFixed(2)} times (aim: ${AIM})
${starts.map(describeStart).join('\n')}
browser bundle        ${megabytes(bytesOf(folders.app))}, an empty app ${megabytes(bytesOf(folders.empty))}
Android byte code     ${megabytes(bytesOf(folders.android))}`)
} finally {
  rmSync(temporary, { recursive: true, force: true })
}
