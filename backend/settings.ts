/** What the development build is made with, so that peers know the same secrets. */
import { readFileSync } from 'node:fs'
import { join } from 'node:path'

export const settings = Object.fromEntries(
  readFileSync(join(__dirname, '..', 'development.env'), 'utf8')
    .split('\n')
    .filter((line) => line.includes('=') && !line.startsWith('#'))
    .map((line) => line.split(/=(.*)/s).slice(0, 2)),
) as Record<string, string>
