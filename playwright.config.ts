/*
 * Runs the `*.spec.ts` journeys under `e2e` side by side in the Chromium that `findChromium`
 * finds, on a phone-sized touch screen with Argentine language and time zone. Environment
 * variables may replace the output folder, the number of workers and the report.
 */
import { availableParallelism } from 'node:os'

import { defineConfig } from '@playwright/test'

import { findChromium } from './scripts/chromium.mjs'

/**
 * Two processors stay free where there are enough, but two workers run at least: 8 give 6, and 2
 * still give 2.
 */
export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.spec.ts',
  outputDir: process.env.E2E_OUTPUT ?? 'test-results',
  fullyParallel: true,
  workers: Number(process.env.E2E_WORKERS ?? Math.max(2, availableParallelism() - 2)),
  timeout: 60_000,
  expect: { timeout: 15_000 },
  reporter: process.env.E2E_REPORT ? [['line'], ['json', { outputFile: process.env.E2E_REPORT }]] : 'line',
  use: {
    viewport: { width: 412, height: 915 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: 'es-AR',
    timezoneId: 'America/Argentina/Buenos_Aires',
    screenshot: 'only-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      // The address bar, which nobody sees here, would cost each journey seconds before its first step.
      args: ['--disable-features=WebUIOmniboxPopup,WebUIOmniboxAimPopup,WebUIOmniboxFullPopup'],
    },
  },
})
