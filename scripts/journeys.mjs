// `npm run e2e [names…]`: builds the browser version and runs the journeys through it.
import { spawnSync } from 'node:child_process'
import { join } from 'node:path'

import { exportApp, quietExpo, root } from './exportApp.mjs'

const web = process.env.E2E_WEB ?? join(root, 'dist', 'web')
if (!process.env.E2E_WEB) {
  const { code, output } = await exportApp('web', web)
  if (code !== 0) {
    console.error(output)
    process.exit(code)
  }
}

const { status } = spawnSync('npx', ['playwright', 'test', ...process.argv.slice(2)], {
  cwd: root,
  env: { ...quietExpo, E2E_WEB: web },
  stdio: 'inherit',
})
process.exitCode = status ?? 1
