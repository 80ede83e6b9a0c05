import { defineConfig } from '@playwright/test'
import { findChromium, findWindowlessChromium } from './scripts/chromium.mjs'

// The demo's hours and its specialists' time zone are the server's, and must not differ from machine to machine.
process.env.TZ = 'UTC'

/** Their pages use the camera, the microphone or what a phone opens a document with. */
const wholeBrowser = /(equipment|outside|twoLives|videoSession)\.journey/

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
    trace: 'retain-on-failure',
  },
  projects: [
    {
      name: 'whole browser',
      testMatch: wholeBrowser,
      use: {
        launchOptions: {
          executablePath: findChromium(),
          // A made-up camera and microphone, and calls on a machine without a network.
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
