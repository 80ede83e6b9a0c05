import { defineConfig } from '@playwright/test'
import { findChromium, findWindowlessChromium } from './scripts/chromium.mjs'

// The demo data uses the server's time zone, which has to be the same on every machine.
process.env.TZ = 'UTC'

/** These tests need the full Chromium: its small headless version has no camera and can't open documents. */
const wholeBrowser = /(deviceEvents|equipment|firstSession|videoSession)\.journey/

export default defineConfig({
  testDir: 'tests/journeys',
  testMatch: '*.journey.ts',
  globalSetup: './tests/journeys/buildIfOld.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  workers: 4,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    contextOptions: { reducedMotion: 'reduce' },
    locale: 'en-GB',
    timezoneId: 'Europe/Bucharest',
    testIdAttribute: 'data-tst',
    // Pictures and copies of the page at every step would take a third of the time. `--trace on` records them.
    trace: { mode: 'retain-on-failure', screenshots: false, snapshots: false },
    screenshot: 'only-on-failure',
  },
  projects: [
    {
      name: 'whole browser',
      testMatch: wholeBrowser,
      use: {
        launchOptions: {
          executablePath: findChromium(),
          // The options provide a fake camera and microphone, and allow calls on a machine without a network.
          args: ['--use-fake-device-for-media-stream', '--allow-loopback-in-peer-connection'],
        },
      },
    },
    {
      name: 'screens',
      testIgnore: wholeBrowser,
      use: { launchOptions: { executablePath: findWindowlessChromium() } },
    },
  ],
})
