/*
 * Runs `buildDeviceInfo` on sample user agents, and compares the system, browser and manufacturer
 * that it finds.
 */
import { expect, it, vi } from 'vitest'
import { buildDeviceInfo } from './deviceInfo'

// Several samples match more than one pattern, so they also check the order of the tables: the
// Android one contains "Linux", and the Edge one "Chrome" and "Safari".
it.each([
  [
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_2_1 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
    'OS iOS 17.2.1 / Browser WebKit 605.1.15 / Manufacturer Apple',
  ],
  [
    'Mozilla/5.0 (Linux; Android 14; SM-S911B Build/UP1A; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/120.0.6099.43 Mobile Safari/537.36',
    'OS Android 14 / Browser Chrome 120.0.6099.43 / Manufacturer Samsung',
  ],
  [
    'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.2 Safari/605.1.15',
    'OS macOS 10.15.7 / Browser Safari 17.2 / Manufacturer Apple',
  ],
  [
    'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Safari/537.36 Edg/120.0.2210.61',
    'OS Windows 10.0 / Browser Microsoft Edge 120.0.2210.61 / Manufacturer unknown',
  ],
  ['curl', 'OS unknown / Browser unknown / Manufacturer unknown'],
])('finds the system, the browser and the manufacturer in "%s"', (userAgent, info) => {
  vi.stubGlobal('navigator', { userAgent })
  // Only the first digit of the app's version is checked, so a new release doesn't break the test.
  expect(buildDeviceInfo()).toMatch(new RegExp(`^${info} / Product Orvia \\d`))
})
