/** What every journey stands on: a fresh backend of its own, and the rule that nothing fails unseen. */
import { join } from 'node:path'

import { expect, type Page, test as base } from '@playwright/test'

import { type Backend, startBackend } from '../backend/server'

export { expect }

export const CUSTOMER = { email: 'lucia.ferreyra@example.com', password: 'Demo1234' }

/** One pixel. */
export const PHOTO = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
)

/** What the backend signs its sessions with; only the secure store and one header may hold it. */
const ACCESS_TOKEN = /local-\d+-[\da-f-]{36}/

type Fixtures = {
  /** The backend of this journey alone: read what it received, change what it answers. */
  backend: Backend
  /** Messages of console errors that this journey provokes on purpose. */
  expectedErrors: RegExp[]
}

export const test = base.extend<Fixtures>({
  backend: async ({}, use) => {
    const web = process.env.E2E_WEB ?? join(__dirname, '..', 'dist', 'web')
    const backend = await startBackend({ port: 0, web })
    await use(backend)
    await backend.close()
    expect(backend.state.badRequests, 'requests that the backend refused').toEqual([])
  },

  expectedErrors: [[], { option: true }],

  baseURL: async ({ backend }, use) => use(backend.address),

  page: async ({ page, expectedErrors }, use) => {
    const problems: string[] = []
    page.on('pageerror', (error) => problems.push(String(error.stack ?? error)))
    const leaks: string[] = []
    const watch = (place: string, text: string | null) => {
      if (text && ACCESS_TOKEN.test(text)) leaks.push(`${place}: ${text.slice(0, 200)}`)
    }
    page.on('console', (message) => watch('log', message.text()))
    page.on('request', (request) => {
      // The chat's page signs the customer in by its address.
      if (!request.url().includes('/peers/chat/')) watch('address', request.url())
      watch('report', request.postData())
    })
    await use(page)
    // A journey may end on a page of another origin, which has no storage of the app.
    watch('plain storage', await page.evaluate(() => JSON.stringify(localStorage)).catch(() => null))
    expect(leaks, 'access tokens where others could read them').toEqual([])
    const unexpected = problems.filter(
      (problem) => !expectedErrors.some((expected) => expected.test(problem)),
    )
    expect(unexpected, 'uncaught errors of the app').toEqual([])
  },
})

/** Signs in, whatever comes then. */
export async function startSignIn(page: Page, email = CUSTOMER.email) {
  await page.goto('/')
  await page.getByRole('button', { name: 'Iniciar sesión' }).click()
  await page.locator('input').nth(0).fill(email)
  await page.locator('input').nth(1).fill(CUSTOMER.password)
  await page.getByRole('button', { name: 'Iniciar sesión' }).last().click()
}

/** Signs in, and puts the news of the day away. */
export async function signIn(page: Page, email = CUSTOMER.email) {
  await startSignIn(page, email)
  await page.getByRole('button', { name: 'Entendido' }).click()
}

/** Presses a provider's button and answers on the page that it opens. */
export async function answerProvider(page: Page, provider: string, answer: string) {
  const opened = page.waitForEvent('popup')
  await page.getByRole('button', { name: provider, exact: true }).last().click()
  // The page closes with the answer, so the press must not wait for what comes after it.
  const choice = (await opened).getByText(answer)
  await choice.evaluate((button: HTMLElement) => void setTimeout(() => button.click()))
}
