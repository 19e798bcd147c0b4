import { availableParallelism } from 'node:os'
import { defineConfig } from '@playwright/test'
import { findBrowser } from './scripts/lib/browser.mjs'

/** Journeys run where it is noon now: what happened in the last hours was today. Such zones have their signs reversed. */
const hoursPastNoon = new Date().getUTCHours() - 12
const noonZone = `Etc/GMT${hoursPastNoon < 0 ? '' : '+'}${hoursPastNoon}`

/** Journeys through the built app, each worker with a sandbox of its own. */
export default defineConfig({
  testDir: 'e2e',
  outputDir: 'dist/journeys',
  timeout: 120_000,
  expect: { timeout: 10_000 },
  // Each waits more than it computes, and takes about half a core.
  workers: availableParallelism() < 8 ? 4 : 8,
  fullyParallel: true,
  retries: process.env.CI ? 1 : 0,
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    timezoneId: noonZone,
    // What cannot be pressed by then never will be. Without a limit it holds up the journey to its very end.
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    // Recording costs as much again as the journey itself.
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findBrowser(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        '--disable-quic',
      ],
    },
  },
})
