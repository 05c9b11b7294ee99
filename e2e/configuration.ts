/** Other tenants' configuration, for journeys through features that this distributor has switched off. */
import type { Page } from '@playwright/test'

/** The configuration as it stands in the built app, and what to put in its place. */
type Changes = Record<string, string>

const MAIN_SCRIPT = /\/index-\w+\.js$/

/** Call it before the app is opened. A text that the build doesn't hold is an error, so that no journey tries less than it says. */
export async function changeConfiguration(page: Page, changes: Changes) {
  await page.route('**/_expo/static/js/web/*.js', async (route) => {
    const response = await route.fetch()
    let body = await response.text()
    for (const [held, wanted] of Object.entries(changes)) {
      // The configuration is part of the script that starts the app; the others may repeat some of it.
      if (MAIN_SCRIPT.test(route.request().url()) && !body.includes(held))
        throw new Error(`The built app has no ${held}`)
      body = body.replaceAll(held, wanted)
    }
    await route.fulfill({ response, body })
  })
}
