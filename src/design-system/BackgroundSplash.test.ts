/*
 * Renders the splash on the server and in the test's page, and looks for its SVG rings in each
 * result.
 */
import { createSSRApp, h } from 'vue'
import { renderToString } from 'vue/server-renderer'
import { expect, it, vi } from 'vitest'
import { mountApp } from '../../tests/support/mountApp'
import BackgroundSplash from './BackgroundSplash.vue'
import { installUiFramework } from './installUiFramework'

const props = { color1: 'red', color2: 'blue' }

it('draws its rings only in the browser, and none for an unknown type', async () => {
  const app = createSSRApp(() => h(BackgroundSplash, props as never, () => 'Hello'))
  app.use({ install: installUiFramework })
  // The lookahead fails the match if "svg" stands anywhere in the first line, before or after
  // "Hello".
  expect(await renderToString(app)).toMatch(/^(?!.*svg).*Hello/)
  expect((await mountApp(BackgroundSplash, { props })).find('svg').exists()).toBe(true)

  // The mock keeps the expected warning out of the test's output and records it for the comparison
  // below.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const unknown = await mountApp(BackgroundSplash, {
    props: { ...props, type: 'wave' },
    slots: { default: 'Hello' },
  })
  expect(unknown.text()).toBe('Hello')
  expect(unknown.find('svg').exists()).toBe(false)
  expect(warn.mock.calls).toEqual([
    ["Invalid value for property 'type', got 'wave', expected {'banner'|'card'}."],
  ])
})
