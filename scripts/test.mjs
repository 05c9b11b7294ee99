// `npm test`: everything that must hold before a change lands, closing with one line of counts.
import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

import { exportApp, quietExpo, root, run } from './exportApp.mjs'

const temporary = mkdtempSync(join(tmpdir(), 'kalvexdigital-'))
const web = join(temporary, 'web')
const counts = { passed: 0, failed: 0 }

/**
 * A missing or broken report gives undefined, so a tool that crashed early counts as zero tests
 * here and step decides by its exit code.
 */
const readReport = (path) => {
  try {
    return JSON.parse(readFileSync(path, 'utf8'))
  } catch {
    return undefined
  }
}

/** Runs one step and adds what it counted; a step without counts of its own is one check. */
async function step(name, work, count) {
  const began = Date.now()
  const { code, output } = await work()
  const counted = count?.() ?? { passed: 0, failed: 0 }
  // A failing exit code must show in the counts: 40 passed tests with code 1 become 40 passed and
  // 1 failed. A formatting check that succeeds has no counts and adds 1 passed.
  if (counted.passed + counted.failed === 0 || (code !== 0 && counted.failed === 0)) {
    counted[code === 0 ? 'passed' : 'failed'] += 1
  }
  counts.passed += counted.passed
  counts.failed += counted.failed
  const seconds = Math.round((Date.now() - began) / 1000)
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`)
  if (code !== 0) console.log(output.slice(-20_000))
  return code === 0
}

/** The generated native project: made in a copy, since the tool also writes into the folder it runs in. */
async function generateNativeProject() {
  const copy = join(temporary, 'native')
  // Matches whole folder names: /android is left out, /src/androidIcons is kept. The root's own
  // path is cut off first, so a project lying under a folder called dist is still copied.
  const left = /(^|\/)(node_modules|dist|\.git|\.expo|android|test-results)(\/|$)/
  cpSync(root, copy, { recursive: true, filter: (path) => !left.test(path.slice(root.length)) })
  // A link lends the copy the packages without copying them.
  symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'))
  return run('npx', ['expo', 'prebuild', '-p', 'android', '--no-install'], { cwd: copy })
}

const jestReport = join(temporary, 'unit.json')
const journeysReport = join(temporary, 'journeys.json')

// These four run side by side, and their lines appear in the order they finish.
await Promise.all([
  step('formatting', () => run('npx', ['oxfmt', '--check', '.'])),
  step('lint and import rules', () => run('npx', ['oxlint', '--deny-warnings'])),
  step('types', () => run('npx', ['tsc', '--noEmit', '-p', 'tsconfig.json'])),
  step('types of the browser version', () => run('npx', ['tsc', '--noEmit', '-p', 'tsconfig.web.json'])),
])

await step(
  'unit tests',
  () => run('npx', ['jest', '--ci', '--json', `--outputFile=${jestReport}`]),
  () => {
    const report = readReport(jestReport)
    return { passed: report?.numPassedTests ?? 0, failed: report?.numFailedTests ?? 0 }
  },
)

/**
 * The journeys run against this build, so they are left out when it fails; that failure is already
 * counted.
 */
const hasWeb = await step('browser version', () => exportApp('web', web))
await step('Android byte code', () => exportApp('android', join(temporary, 'android')))
await step('native Android project', generateNativeProject)

if (hasWeb) {
  await step(
    'journeys in the browser',
    () =>
      run('npx', ['playwright', 'test'], {
        env: { ...quietExpo, E2E_WEB: web, E2E_REPORT: journeysReport },
      }),
    () => {
      // A flaky test failed first and passed when repeated, so it counts as passed. Skipped tests
      // are not counted.
      const stats = readReport(journeysReport)?.stats
      return { passed: (stats?.expected ?? 0) + (stats?.flaky ?? 0), failed: stats?.unexpected ?? 0 }
    },
  )
}

// Comes last, as the builds and reports read above lie in this folder.
rmSync(temporary, { recursive: true, force: true })
console.log(`\n${counts.passed} passed, ${counts.failed} failed`)
// Sets the code without stopping at once, so that pending output is still written.
process.exitCode = counts.failed > 0 ? 1 : 0
