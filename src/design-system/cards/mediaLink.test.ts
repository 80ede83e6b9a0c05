/*
 * Checks that links to episodes stay in the part of the website where the visitor is.
 */
import { expect, it, vi } from 'vitest'
import { useTexts } from '../../../tests/support/core'
import { mediaLink } from './mediaLink'

// Vitest runs this before the imports, so `mediaLink` already gets the changed `isWebsite`. The
// module's other exports stay real.
vi.mock('@/core/build', async (original) => ({ ...(await original<object>()), isWebsite: true }))

const item = { slug: 'breath', title: 'A calmer breath', seriesSlug: 'calm', season: 2 }

it.each([
  ['/en/education-hub', '/en'],
  ['/customer/education-hub', '/customer'],
])("on the website's page %s, the link to an episode begins with %s", (page, home) => {
  useTexts()
  history.replaceState(null, '', page)
  expect(mediaLink('PODCAST', item, 'en')).toBe(`${home}/education-hub/listen/calm/2/breath`)
  expect(mediaLink('WATCH', item, 'en')).toBe(`${home}/education-hub/watch/calm/breath`)
  expect(mediaLink('SELF-HELP', item, 'en')).toBe(`${home}/self-help/calm/breath`)
})
